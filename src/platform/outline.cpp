/*
 * Geometry on an outline given by kPoints rim points, one for each evenly spaced direction, and
 * the line through its middle.
 */
#include "platform/outline.h"

vec2 Outline::Facing(int point) {
  static const auto all = [] {
    std::array<vec2, kPoints> round;
    for (int i = 0; i < kPoints; ++i) round[i] = {std::cos(glm::radians(360.f * static_cast<float>(i) / kPoints)), std::sin(glm::radians(360.f * static_cast<float>(i) / kPoints))};
    return round;
  }();
  return all[point % kPoints];
}
bool Outline::Has(vec2 place) const {
  // The step of 27 must share no factor with kPoints, or some directions would never be tested.
  for (int i = 0, k = 0; i < kPoints; ++i, k = (k + 27) % kPoints)               // all around at once: what is far outside is soon told
    if (glm::dot(place - rim[k], Facing(k)) >= 0) return false;
  return true;
}
float Outline::Around() const {
  float length = 0;
  for (int i = 0; i < kPoints; ++i) length += glm::distance(rim[i], (*this)[i + 1]);
  return length;
}

MiddleLine::MiddleLine(const Outline& rim) {
  constexpr int opposite = Outline::kPoints / 2, aside = opposite / 2;
  auto width = [&](int i) { return glm::dot(rim[i] - rim[i + opposite], Outline::Facing(i)); };
  auto middle = [&](int i) { return Outline::Facing(i) * glm::dot(rim[i] + rim[i + opposite], Outline::Facing(i)) * 0.5f; };
  int narrow = 0;
  // Only a clearly smaller width, by more than 0.01, wins, so near ties keep the earlier
  // direction.
  for (int i = 1; i < opposite; ++i)
    if (width(i) < width(narrow) - 0.01f) narrow = i;
  const int wide = narrow + aside;
  center = middle(narrow) + middle(wide), along = Outline::Facing(wide), half = std::max(0.f, width(wide) - width(narrow)) / 2;
}
vec2 MiddleLine::Towards(vec2 rim, float share) const {
  return glm::mix(center + along * glm::clamp(glm::dot(rim - center, along), -half, half), rim, share);
}
