/*
 * Sums lights at the corners of a grid over the seen box, and reads a place by blending the four
 * corners around it. Begin has to come first, since it sizes the grid and fills it with the
 * ambient light; Add then puts lamps on top, and At reads. Limited needs no grid: it holds a sum's
 * brightness under a ceiling.
 */
#include "platform/drawing/light_grid.h"
#include <algorithm>
#include <cmath>

void LightGrid::Begin(Box seen, vec3 ambient, float share) {
  lamps = share;
  from = glm::floor(seen.low / kCell) * kCell;
  const vec2 size = glm::ceil((seen.high - from) / kCell) + 2.f;
  columns = static_cast<int>(size.x), rows = static_cast<int>(size.y);
  corners.assign(static_cast<size_t>(columns) * rows, {ambient, vec3(0)});
}

void LightGrid::Add(vec2 at, float radius, vec3 color, float power,
                    float halo) {   // a pool 0.82 as high as wide, and a round halo in the air
  power *= lamps, halo *= lamps;
  const vec2 c = (at - from) / kCell;
  const float r = radius / kCell;
  const int x0 = std::max(0, static_cast<int>(c.x - r)), x1 = std::min(columns, static_cast<int>(c.x + r) + 1);
  const int y0 = std::max(0, static_cast<int>(c.y - r)), y1 = std::min(rows, static_cast<int>(c.y + r) + 1);
  for (int y = y0; y < y1; ++y)
    for (int x = x0; x < x1; ++x) {
      const float dx = (static_cast<float>(x) - c.x) / r, dy = (static_cast<float>(y) - c.y) / r;
      // Reaches 0 at the full radius sideways and at 0.82 of it up and down. The max keeps corners
      // further out from losing light.
      const float pool = std::max(0.f, 1 - dx * dx - dy * dy / 0.67f);
      Sum& sum = corners[static_cast<size_t>(y) * columns + x];
      sum.light += color * (pool * pool * power);
      if (halo <= 0) continue;
      const float air = std::max(0.f, 1 - 2.2f * std::sqrt(dx * dx + dy * dy));
      sum.halo += color * (air * air * halo);
    }
}

LightGrid::Sum LightGrid::At(vec2 unit) const {
  // Stops short of the last corner, so that the next column and row exist: with 10 columns p.x is
  // at most 8.99, which mixes corners 8 and 9.
  const vec2 p = glm::clamp((unit - from) / kCell, vec2(0), vec2(columns, rows) - 1.01f);
  const int x = static_cast<int>(p.x), y = static_cast<int>(p.y);
  const float u = p.x - static_cast<float>(x), v = p.y - static_cast<float>(y);
  const Sum *a = &corners[static_cast<size_t>(y) * columns + x], *b = a + columns;
  auto mix = [&](vec3 Sum::*f) { return (a[0].*f * (1 - u) + a[1].*f * u) * (1 - v) + (b[0].*f * (1 - u) + b[1].*f * u) * v; };
  return {mix(&Sum::light), mix(&Sum::halo)};
}

vec3 LightGrid::Limited(vec3 l, float self) {
  const float top = 1.9f - 0.75f * std::min(1.f, self / 0.15f);
  // With self 0, a strongest channel of 1.9 gives m = 1 and comes out near 1.6. Black gives m = 0
  // and stays as it is.
  float m = std::max({l.r, l.g, l.b}) / top;
  m *= m;
  return l / std::sqrt(std::sqrt(1 + m * m));
}
