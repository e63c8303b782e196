/*
 * Draws numbers and points in ranges. They all rest on Share, which uses up scripted values first
 * and then asks the seeded generator. An empty range returns before Share and uses up nothing.
 */
#include "platform/objects/random.h"
#include <algorithm>
#include <cmath>
#include <deque>
#include <random>

static std::mt19937_64 source;
static std::deque<double> scripted;

void SeedRandom(uint64_t seed) {
  source.seed(seed);
  scripted.clear();
}
void ScriptRandom(std::initializer_list<double> shares) { scripted.assign(shares); }

static double Share(double steps) {   // 0 to 1; 1 itself only from a script or, once in 2^53 draws, here
  if (scripted.empty()) return static_cast<double>(source() >> 11) / steps;
  double share = scripted.front();
  scripted.pop_front();
  return share;
}

int RandomInt(int low, int end) {
  if (end <= low) return low;
  double range = static_cast<double>(end) - low;
  // For 0 to 6 a share of 0.5 gives 3. A share of 1 would give 6, so min holds it at 5.
  return static_cast<int>(low + std::min(std::floor(Share(0x1p53) * range), range - 1));
}
float RandomFloat(float low, float high) {
  if (high <= low) return low;
  return static_cast<float>(low + Share(0x1p53 - 1) * (static_cast<double>(high) - low));
}
glm::vec2 RandomInBox(glm::vec2 low, glm::vec2 high) { return {RandomFloat(low.x, high.x), RandomFloat(low.y, high.y)}; }
glm::vec2 RandomInCircle() {
  // Without the root, points would crowd at the centre: a quarter of the area lies within half the
  // radius.
  float angle = RandomFloat(0, 6.2831853f), distance = std::sqrt(RandomFloat(0, 1));
  return {distance * std::cos(angle), distance * std::sin(angle)};
}
