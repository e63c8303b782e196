/*
 * Remembers which colliders overlap and queues the events that Physics::Deliver hands out. Meet is
 * called for each overlap found in a step and queues an enter if the pair is new or a side was
 * armed again. Find looks pairs up in pairAt, a hash table with linear probing. Box2D's contacts
 * with walls take a separate way, through BeginContact into wallHits.
 */
#include "platform/bodies/physics_world.h"

Physics::World::World() {
  bodies.SetContactListener(this);
  bodies.SetAllowSleeping(false);
  wallObject.tag = "World";
  walls.owner = &wallObject;
  // The walls never go through Collider::Enable, yet pairs and events read the state of both
  // sides.
  walls.state = std::make_unique<Collider::State>();
}

// ---- pairs
void Physics::World::Index(size_t room) {
  // A power of two lets a mask replace the modulo, and at most half the slots fill, so probing
  // always meets an empty one. Room for 100 pairs makes 256 slots.
  size_t size = 64;
  while (size < room * 2) size *= 2;
  pairAt.assign(std::max(size, pairAt.size()), 0);
  for (size_t i = 0; i < pairs.size(); ++i) {
    size_t k = pairs[i].a->state->Hash(*pairs[i].b->state) & (pairAt.size() - 1);
    while (pairAt[k]) k = (k + 1) & (pairAt.size() - 1);
    // Stored plus one, because 0 marks an empty slot.
    pairAt[k] = static_cast<uint32_t>(i + 1);
  }
}
Pair& Physics::World::Find(Collider* a, Collider* b, bool& isNew) {
  size_t k = a->state->Hash(*b->state) & (pairAt.size() - 1);
  for (; pairAt[k]; k = (k + 1) & (pairAt.size() - 1)) {
    Pair& pair = pairs[pairAt[k] - 1];
    if (pair.a == a && pair.b == b) {
      isNew = false;
      return pair;
    }
  }
  isNew = true;
  pairs.push_back({a, b, 0, 0, 0, false});
  // With 64 slots the 33rd pair rebuilds the table, and Index enters the new pair along with the
  // rest.
  if (pairs.size() * 2 > pairAt.size()) Index(pairs.size() * 2);
  else pairAt[k] = static_cast<uint32_t>(pairs.size());
  return pairs.back();
}
void Physics::World::Meet(Collider* a, Collider* b) {
  bool isNew;
  Pair& pair = Find(a, b, isNew);
  uint32_t armedA = a->state->armed, armedB = b->state->armed;
  pair.step = step;
  // An overlap that merely goes on only has its step renewed; a pair whose step falls behind gets
  // its exit in FindOverlaps.
  if (!isNew && pair.armedA == armedA && pair.armedB == armedB) return;
  pair.armedA = armedA, pair.armedB = armedB;
  events.push_back({a, b, armedA, armedB, true});
}
bool Physics::World::TouchesWall(const WorldShape& s) const {
  // Cells are unit squares named by their lower corner: a box from 0.4 to 1.2 looks at 0 and 1.
  for (int y = static_cast<int>(std::floor(s.box.lowerBound.y)); y <= std::floor(s.box.upperBound.y); ++y)
    for (int x = static_cast<int>(std::floor(s.box.lowerBound.x)); x <= std::floor(s.box.upperBound.x); ++x) {
      if (!cells.Solid(x, y)) continue;
      WorldShape cell;
      for (vec2 corner : {vec2{0, 0}, vec2{1, 0}, vec2{1, 1}, vec2{0, 1}}) cell.Add(vec2(x, y) + corner);
      if (Overlap(s, cell)) return true;
    }
  return false;
}

// ---- solid contacts
Collider* Physics::World::AtWall(b2Contact* contact) {
  auto *a = contact->GetFixtureA(), *b = contact->GetFixtureB();
  bool wallIsA = a->GetBody()->GetType() == b2_staticBody, wallIsB = b->GetBody()->GetType() == b2_staticBody;
  // Neither is a wall when two crowd bodies push each other.
  if (wallIsA == wallIsB) return nullptr;
  return reinterpret_cast<Collider*>((wallIsA ? b : a)->GetUserData().pointer);
}
void Physics::World::BeginContact(b2Contact* contact) {
  Collider* c = AtWall(contact);
  // Counts every wall contact but reports only the first, until all have ended and the count is
  // back at zero.
  if (!c || c->state->wallContacts++) return;
  b2WorldManifold manifold;
  contact->GetWorldManifold(&manifold);
  wallHits.push_back({c, FromBox(manifold.points[0])});
}
void Physics::World::EndContact(b2Contact* contact) {
  if (Collider* c = AtWall(contact)) --c->state->wallContacts;
}
