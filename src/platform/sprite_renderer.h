// A picture in the world. What is drawn is what the fields say at the end of the step.
#pragma once
#include <string>
#include <glm/vec4.hpp>
#include "platform/component.h"

class SpriteRenderer : public Component {
 public:
  std::string picture;                             // "world/torch"; "": nothing is drawn
  glm::vec4 color{1};
  std::string material;                            // a look from content, such as "HitMat"; "": as drawn
  int order = 0;                                   // first by this, then by depth
  float self = 0.15f;                              // the share that ignores the lights
  vec2 scale{1};                                   // of the picture alone: children keep their size
};

// A picture made of named parts, posed by the Animator beside it.
class Figure : public SpriteRenderer {
 public:
  Figure() { self = 0.4f; }
  std::string held;                                // a second picture in the front hand: the bow
  float aim = 0;                                   // degrees above the horizon, while it shoots
};
