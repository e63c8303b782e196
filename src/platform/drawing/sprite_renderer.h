// A picture in the world. What is drawn is what the fields say at the end of the step. A drawing with a shadow stands on its
// object's place, any other has its middle there.
#pragma once
#include <glm/vec4.hpp>
#include <memory>
#include <string>
#include "platform/bodies/body.h"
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
  std::string rim;            // a look: it shines all round its shape
  bool through = false;       // seen through whoever stands before it: the hero
  bool crowns = false;        // hangs over the top of its bearer's drawing, as wide as he is large: a health bar
  float spin = 0, flat = 1;   // degrees a second; flat: the height of a circle that lies on the floor

 protected:
  void Enable() override;
  void Disable() override { Hide(); }

 private:
  friend class WorldPainter;
  Smoothed place;
  Ref<Body> bearer;   // who carries it: what hangs high on him is drawn before him
};

// A picture made of named parts, posed by the Animator beside it or above it.
class Figure : public SpriteRenderer {
 public:
  Figure();
  ~Figure() override;
  std::string held;   // a second picture in the front hand: the bow
  glm::vec4 heldColor{1};
  float aim = 0;    // degrees above the horizon, while it shoots
  float tall = 0;   // how far its head reaches above its feet; 0 until it was drawn

 private:
  friend class WorldPainter;
  void Enable() override;
  std::unique_ptr<class FigureMotion> motion;
  std::string drawn;   // its picture, or the one before, until the new one is ready
};
