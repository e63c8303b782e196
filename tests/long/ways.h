// The shortest ways from one place to every other, over the floor's free cells.
#pragma once
#include <glm/vec2.hpp>
#include <vector>
#include "platform/bodies/walls.h"

class Ways {
 public:
  Ways() = default;
  explicit Ways(vec2 start);
  int StepsTo(vec2 place) const;   // -1: no way
  vec2 Next(vec2 place) const;     // where to walk now to get there

 private:
  static int CellOf(vec2 place);
  std::vector<int> back, steps;   // of each cell: the one before it, and how far it is
};
