// A picture in the world. What is drawn is what the fields say at the end of the step. A drawing with a shadow stands on its
// object's place, any other has its middle there.
#pragma once
#include <glm/vec4.hpp>
#include <memory>
#include <string>
#include "platform/drawing/shown.h"
#include "platform/drawing/smoothed.h"

class SpriteRenderer : public Component, public Shown<SpriteRenderer> {
 public:
  std::string picture;   // "world/torch"; "": nothing is drawn
  glm::vec4 color{1};
  std::string material;       // a look from content, such as "HitMat"; "": as drawn
  int order = 0;              // below 0 lies on the floor, above 0 over everybody; else by depth
  float self = 0.15f;         // the share that ignores the lights
  vec2 scale{1};              // of the picture alone: children keep their size
  float spin = 0, flat = 1;   // degrees a second; flat: the height of a circle that lies on the floor

 protected:
  void Enable() override;
  void Disable() override { Hide(); }

 private:
  friend class WorldPainter;
  Smoothed place;
};

// A picture made of named parts, posed by the Animator beside it or above it.
class Figure : public SpriteRenderer {
 public:
  Figure();
  ~Figure() override;
  std::string held;   // a second picture in the front hand: the bow
  glm::vec4 heldColor{1};
  float aim = 0;   // degrees above the horizon, while it shoots

 private:
  friend class WorldPainter;
  void Enable() override;
  std::unique_ptr<class FigureMotion> motion;
};
