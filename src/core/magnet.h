// Something flies to whoever draws it, faster and faster.
#pragma once
#include <algorithm>
#include "core/directions.h"
#include "platform/objects/scene.h"

struct Magnet {
  Ref<Object> target;         // the hero once it has gone
  float pace, most, growth;   // units a step

  bool Pull(Object& thing) {   // one step; false: it has arrived
    constexpr float near = 0.7f;
    vec2 way = (target ? target : FindInScene("Player"))->Position() - thing.Position();
    thing.SetPosition(thing.Position() + Unit(way) * pace);
    pace = std::min(pace * growth, std::max(pace, most));
    return glm::length(way) > near;
  }
};
