// Moving decoration without any weight in the game.
#pragma once
#include <glm/vec4.hpp>
#include <string>
#include <vector>
#include "platform/bodies/body.h"
#include "platform/drawing/shown.h"
#include "platform/drawing/smoothed.h"

bool HasEffect(const std::string& name);

// Described by particles("fire", { ... }) in content: see effects.cpp for the fields. Each time it is shown it begins anew.
class Particles : public Component, public Shown<Particles> {
 public:
  std::string effect;
  bool playing = true;
  int order = 0;   // above 0: over everybody, as what reaches through a crowd must be
  void Play();
  void Stop();   // those in the air finish

 private:
  friend class WorldPainter;
  struct Particle {
    int layer;
    vec2 at, was, speed;
    float age, life, size, angle, spin;
  };
  void Enable() override;
  void Disable() override;
  void Step();   // only where there is a picture
  void Emit(int layer, int count);

  std::vector<Particle> particles;
  std::vector<float> due;   // by layer: the part of a particle that is due
  float age = 0;
  Smoothed place;
  Ref<Body> bearer;
};

class Line : public Component, public Shown<Line> {
 public:
  std::vector<vec2> points;   // in the object's own coordinates
  float width = 0.1f;
  glm::vec4 color{1};

 private:
  void Enable() override { Show(this); }
  void Disable() override { Hide(); }
};

class Trail : public Component, public Shown<Trail> {   // drawn behind the object as it moves
 public:
  float seconds = 0.3f, width = 0.2f;
  float jagged = 0;   // units to the side: lightning
  glm::vec4 color{1};

 private:
  friend class WorldPainter;
  void Enable() override { past.clear(), Show(this); }
  void Disable() override { Hide(); }
  void Step();              // only where there is a picture
  std::vector<vec2> past;   // newest first, one a step
};
