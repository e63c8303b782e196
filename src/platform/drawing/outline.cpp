/*
 * Works on an area given by rim points, where point i is paired with the direction Facing(i). Has
 * asks whether a place lies behind the rim in all those directions, which fits an area without
 * dents. MiddleLine measures widths along the same directions to find the area's long axis.
 */
#include "platform/drawing/outline.h"

// ---- the area
vec2 Outline::Facing(int point) {
  static const auto all = [] {
    std::array<vec2, kPoints> round;
    for (int i = 0; i < kPoints; ++i) {
      const float turn = glm::radians(360.f * static_cast<float>(i) / kPoints);
      round[i] = {std::cos(turn), std::sin(turn)};
    }
    return round;
  }();
  return all[point % kPoints];
}
void Outline::Move(vec2 by) {
  for (vec2& point : rim) point += by;
}
bool Outline::Has(vec2 place) const {
  // The stride reaches all points only while it shares no factor with kPoints. A place right on
  // the edge counts as outside.
  constexpr int stride = 27;   // asks all around at once: what is far outside is soon told
  for (int i = 0; i < kPoints; ++i) {
    const int point = i * stride % kPoints;
    if (glm::dot(place - rim[point], Facing(point)) >= 0) return false;
  }
  return true;
}
float Outline::Around() const {
  float length = 0;
  for (int i = 0; i < kPoints; ++i) length += glm::distance(rim[i], (*this)[i + 1]);
  return length;
}

// ---- its middle
// Where the area is narrowest, its middle line runs across.
MiddleLine::MiddleLine(const Outline& rim) {
  constexpr int opposite = Outline::kPoints / 2, aside = opposite / 2;
  auto width = [&](int i) { return glm::dot(rim[i] - rim[i + opposite], Outline::Facing(i)); };
  auto middle = [&](int i) { return Outline::Facing(i) * glm::dot(rim[i] + rim[i + opposite], Outline::Facing(i)) * 0.5f; };
  int narrow = 0;
  // Half the directions are enough, as opposite ones have the same width. The 0.01 keeps near ties
  // at the earlier direction.
  for (int i = 1; i < opposite; ++i)
    if (width(i) < width(narrow) - 0.01f) narrow = i;
  const int wide = narrow + aside;
  center = middle(narrow) + middle(wide);
  along = Outline::Facing(wide);
  // An area of 10 by 4 gives 3, so the line stops 2 short of either end; a round one gives 0, a
  // mere point.
  half = std::max(0.f, width(wide) - width(narrow)) / 2;
}
vec2 MiddleLine::Towards(vec2 rim, float share) const {
  const float place = glm::clamp(glm::dot(rim - center, along), -half, half);
  return glm::mix(center + along * place, rim, share);
}
