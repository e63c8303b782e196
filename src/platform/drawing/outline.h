// A convex area by its rim. Each point lies outermost in its own direction: the first to the right, the others counter-clockwise.
#pragma once
#include <array>
#include <glm/glm.hpp>
using glm::vec2;

class Outline {
 public:
  static constexpr int kPoints = 64;
  static vec2 Facing(int point);
  vec2& operator[](int point) { return rim[point % kPoints]; }
  vec2 operator[](int point) const { return rim[point % kPoints]; }
  void Move(vec2 by);
  bool Has(vec2 place) const;
  float Around() const;   // units

 private:
  std::array<vec2, kPoints> rim;
};

// What an area fills from: a point in a circle, nearly the whole length of a beam.
class MiddleLine {
 public:
  explicit MiddleLine(const Outline&);
  vec2 Towards(vec2 rim, float share) const;   // 0: on the line, 1: on the rim

 private:
  vec2 center, along;
  float half;
};
