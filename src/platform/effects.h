// Moving decoration without any weight in the game.
#pragma once
#include <string>
#include <vector>
#include <glm/vec4.hpp>
#include "platform/component.h"

class Particles : public Component {
 public:
  std::string effect;                              // described by particles("fire", { ... }) in content
  bool playing = true;
  void Play();
  void Stop();                                     // those in the air finish
};

class Line : public Component {
 public:
  std::vector<vec2> points;                        // in the object's own coordinates
  float width = 0.1f;
  glm::vec4 color{1};
};

class Trail : public Component {                   // drawn behind the object as it moves
 public:
  float seconds = 0.3f, width = 0.2f;
  glm::vec4 color{1};
};
