// Directions as unit vectors and as angles: degrees, counter-clockwise from the right.
#pragma once
#include <cmath>
#include <glm/glm.hpp>

inline glm::vec2 Unit(glm::vec2 v) {   // zero for what has no length
  float length = glm::length(v);
  return length > 1e-5f ? v / length : glm::vec2(0);
}
inline float AngleOf(glm::vec2 v) { return glm::degrees(std::atan2(v.y, v.x)); }
inline glm::vec2 Towards(float angle) { return {std::cos(glm::radians(angle)), std::sin(glm::radians(angle))}; }
