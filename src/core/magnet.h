// Something flies to whoever draws it, faster and faster.
#pragma once
#include <algorithm>
#include "core/directions.h"
#include "platform/objects/scene.h"

struct Magnet {
  Ref<Object> target;         // the hero once it has gone
  float pace, most, growth;   // units a step; it grows until it has reached most
  float far = -1;             // before its last step; -1: it has not begun

  bool Pull(Object& thing) {   // one step; false: it has arrived
    constexpr float near = 0.7f;
    vec2 way = (target ? target : FindInScene("Player"))->Position() - thing.Position();
    if (far < 0) far = glm::length(way);
    if (far <= near) return false;
    far = glm::length(way);
    thing.SetPosition(thing.Position() + Unit(way) * pace);
    if (pace < most) pace *= growth;
    return true;
  }
};
