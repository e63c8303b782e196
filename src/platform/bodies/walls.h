// The floor's solid cells, each 1 x 1 unit: all together one collider, tagged "World". And the ways between them.
#pragma once
#include <cmath>
#include <functional>
#include <vector>
#include "platform/objects/component.h"

struct Cells {   // row by row from the lower left cell, which may be negative
  int left = 0, bottom = 0, width = 0, height = 0;
  std::vector<uint8_t> solid;
  bool Holds(int x, int y) const { return x >= left && y >= bottom && x < left + width && y < bottom + height; }
  bool Solid(int x, int y) const {   // what lies outside is free
    return Holds(x, y) && solid[static_cast<size_t>(y - bottom) * width + (x - left)];
  }
  bool Solid(vec2 place) const { return Solid(static_cast<int>(std::floor(place.x)), static_cast<int>(std::floor(place.y))); }
  bool Free(vec2 place) const {   // inside
    const int x = static_cast<int>(std::floor(place.x)), y = static_cast<int>(std::floor(place.y));
    return Holds(x, y) && !Solid(x, y);
  }
};
void SetWalls(Cells);
const Cells& Walls();

// A way around the walls, in world points. The answer comes in a later step, never inside the call, and not at all once the asker is gone.
struct Path {
  bool error = false;
  std::vector<vec2> points;
};
void RequestPath(Component& asker, vec2 from, vec2 to, std::function<void(const Path&)> answer);
