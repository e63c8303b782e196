/*
 * Searches the wall grid breadth first from one cell, so the first visit to a cell is also the
 * shortest way to it. The constructor does the whole search; StepsTo and Next then read the two
 * arrays it filled.
 */
#include "ways.h"
#include <glm/common.hpp>

int Ways::CellOf(vec2 place) {
  const Cells& cells = Walls();
  glm::ivec2 at = glm::ivec2(glm::floor(place)) - glm::ivec2(cells.left, cells.bottom);
  bool inside = at.x >= 0 && at.y >= 0 && at.x < cells.width && at.y < cells.height;
  return inside ? at.y * cells.width + at.x : -1;
}
Ways::Ways(vec2 place) {
  const Cells& cells = Walls();
  const int count = static_cast<int>(cells.solid.size()), start = CellOf(place);
  if (start < 0) return;
  back.assign(count, -1);
  steps.assign(count, -1);
  // The start is its own predecessor, because a back of 0 or more marks a cell as visited.
  back[start] = start, steps[start] = 0;
  std::vector<int> open{start};
  for (size_t i = 0; i < open.size(); ++i)
    for (int step : {1, -1, cells.width, -cells.width}) {
      int from = open[i], to = from + step;
      if (to < 0 || to >= count || back[to] >= 0) continue;
      back[to] = from, steps[to] = steps[from] + 1;
      if (!cells.solid[to]) open.push_back(to);   // a way may end at a wall: doors are in one
    }
}
int Ways::StepsTo(vec2 place) const {
  int cell = CellOf(place);
  // Both arrays stay empty when the start lies outside the grid or the object was made by default,
  // so every place then gives -1.
  return cell < 0 || cell >= static_cast<int>(steps.size()) ? -1 : steps[cell];
}
vec2 Ways::Next(vec2 place) const {   // the middle of the second cell of the way
  if (StepsTo(place) < 2) return place;
  // Follows the way backwards from the goal: with 5 steps it passes the cells at 5, 4 and 3 and
  // stops at the one with 2.
  int cell = CellOf(place);
  while (steps[cell] > 2) cell = back[cell];
  return vec2(cell % Walls().width + Walls().left, cell / Walls().width + Walls().bottom) + 0.5f;
}
