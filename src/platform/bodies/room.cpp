/*
 * Walks a straight way in steps of at most 0.04 units and gives the last place whose circle of
 * free room reaches into no solid cell.
 */
#include "platform/bodies/room.h"
#include "platform/bodies/walls.h"

static bool HasRoom(vec2 place, float room) {
  for (int y = static_cast<int>(std::floor(place.y - room)); y <= std::floor(place.y + room); ++y)
    for (int x = static_cast<int>(std::floor(place.x - room)); x <= std::floor(place.x + room); ++x) {
      vec2 cell(x, y), nearest = glm::clamp(place, cell, cell + vec2(1));
      if (Walls().Solid(x, y) && glm::distance(place, nearest) < room) return false;
    }
  return true;
}
vec2 LastFree(vec2 from, vec2 to, float room) {
  const int steps = static_cast<int>(std::ceil(glm::distance(from, to) / 0.04f));
  // The start isn't tested itself: it comes back when the first step is already too close.
  vec2 free = from;
  for (int i = 1; i <= steps; ++i) {
    vec2 place = glm::mix(from, to, static_cast<float>(i) / static_cast<float>(steps));
    if (!HasRoom(place, room)) break;
    free = place;
  }
  return free;
}
