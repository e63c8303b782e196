#pragma once
#include <glm/vec3.hpp>
#include "platform/component.h"

// A round pool of light on the floor.
class Light2D : public Component {
 public:
  float radius = 5, intensity = 1, halo = 0;
  glm::vec3 color{1, 0.58f, 0.16f};
};

// The light that is everywhere; one in the scene, on "GlobalLight".
class AmbientLight : public Component {
 public:
  float intensity = 1;
  glm::vec3 color{0.36f, 0.42f, 0.66f};
};
