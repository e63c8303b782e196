/*
 * Tells whether two convex, rounded shapes overlap: directly for two circles or a circle and an
 * upright rectangle, through b2Distance for the rest. Bound must have run before, since the short
 * ways rely on upright and box.
 */
#include "platform/bodies/world_shape.h"
#include <algorithm>
#include <box2d/b2_distance.h>

void WorldShape::Bound() {
  // At least one point must be there, as count isn't looked at.
  b2Vec2 low = points[0], high = points[0];
  for (int i = 1; i < count; ++i) low = b2Min(low, points[i]), high = b2Max(high, points[i]);
  upright = count == 4 && radius == 0 &&
            std::all_of(points, points + 4, [&](b2Vec2 p) { return (p.x == low.x || p.x == high.x) && (p.y == low.y || p.y == high.y); });
  box.lowerBound = low - b2Vec2(radius, radius), box.upperBound = high + b2Vec2(radius, radius);
}

static bool Overlap(const b2AABB& box, b2Vec2 middle, float radius) {
  const b2Vec2 nearest = b2Clamp(middle, box.lowerBound, box.upperBound);
  return b2DistanceSquared(nearest, middle) <= radius * radius;
}
bool Overlap(const WorldShape& a, const WorldShape& b) {
  if (a.count == 1 && b.count == 1) {
    float reach = a.radius + b.radius;
    return b2DistanceSquared(a.points[0], b.points[0]) < reach * reach;
  }
  if (a.upright && b.count == 1) return Overlap(a.box, b.points[0], b.radius);
  if (b.upright && a.count == 1) return Overlap(b.box, a.points[0], a.radius);
  b2DistanceInput in;
  in.proxyA.Set(a.points, a.count, a.radius);
  in.proxyB.Set(b.points, b.count, b.radius);
  // The points already lie in the world, so neither shape is moved.
  in.transformA.SetIdentity();
  in.transformB.SetIdentity();
  in.useRadii = true;
  b2SimplexCache cache;
  cache.count = 0;
  b2DistanceOutput out;
  b2Distance(&out, &cache, &in);
  // The radii are already taken off; shapes that overlap give 0.
  return out.distance < 10 * b2_epsilon;
}
