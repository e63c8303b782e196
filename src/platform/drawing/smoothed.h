// Where a thing is between the last two steps. Only drawing uses this.
#pragma once
#include <glm/geometric.hpp>
#include "platform/objects/object.h"

class Smoothed {
 public:
  static constexpr float kJump = 2.5f;   // units a step: what moves further was put there, and is not smoothed
  void Begin() { fresh = true; }         // it has just been shown
  void StepDone(const Affine& place) { was = fresh ? place.at : now.at, now = place, fresh = false; }
  float Walked() const {
    const float way = glm::distance(was, now.at);
    return way < kJump ? way : 0;
  }
  Affine At(float between) const {
    Affine place = now;
    if (Walked() > 0) place.at = was + (now.at - was) * between;
    return place;
  }

 private:
  vec2 was{0};
  Affine now;
  bool fresh = true;
};
