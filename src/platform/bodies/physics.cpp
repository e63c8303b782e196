#include "platform/bodies/physics_world.h"
#include "platform/bodies/wall_outlines.h"
#include "platform/objects/scene_state.h"

// The rarer kind looks for the more common one; both get the events.
static constexpr uint32_t Bit(ContactKind kind) { return 1u << static_cast<int>(kind); }
static constexpr uint32_t kWalls = 1u << 31;
static constexpr std::array<uint32_t, kKinds> kLooksFor = [] {
  using enum ContactKind;
  std::array<uint32_t, kKinds> looks{};
  looks[static_cast<int>(MonsterHit)] = Bit(PlayerHurt) | Bit(AllyHurt);
  looks[static_cast<int>(Shot)] = Bit(MonsterHurt);
  looks[static_cast<int>(WallProbe)] = kWalls;
  looks[static_cast<int>(Radar)] = Bit(MonsterHurt) | Bit(PickUp);
  looks[static_cast<int>(RoomBox)] = Bit(Solid);
  looks[static_cast<int>(Zone)] = Bit(Solid);
  return looks;
}();

bool IsLookedFor(ContactKind kind) {
  static constexpr uint32_t any = [] {
    uint32_t all = 0;
    for (uint32_t looks : kLooksFor) all |= looks;
    return all;
  }();
  return any & Bit(kind);
}

static Physics* currentPhysics = nullptr;
Physics& Physics::Current() { return *currentPhysics; }

Physics::Physics() : world(std::make_unique<World>()) { currentPhysics = this; }
Physics::~Physics() { currentPhysics = nullptr; }

void Physics::SetWalls(Cells cells) {
  World& w = *world;
  if (w.wallBody) w.bodies.DestroyBody(w.wallBody);
  w.cells = std::move(cells);
  b2BodyDef still;
  w.wallBody = w.bodies.CreateBody(&still);
  for (auto& loop : WallOutlines(w.cells)) {
    b2ChainShape chain;
    chain.CreateLoop(loop.data(), static_cast<int32>(loop.size()));
    b2FixtureDef fixture;
    fixture.shape = &chain, fixture.friction = 0;
    w.wallBody->CreateFixture(&fixture);
  }
}
const Cells& Physics::Walls() const { return world->cells; }
void SetWalls(Cells cells) { Physics::Current().SetWalls(std::move(cells)); }
const Cells& Walls() { return Physics::Current().Walls(); }

// ---- how far a blow reaches
// What meets b, wherever b is put: the outermost point of a, less the one of b that touches it there.
Outline Physics::Reach(const Collider& blow, const Collider& hurt, vec2 way) {
  Collider::State a, b;
  a.Make(blow);
  b.Make(hurt);
  auto outermost = [](const WorldShape& shape, vec2 to) {
    vec2 found = FromBox(shape.points[0]);
    for (int i = 1; i < shape.count; ++i)
      if (const vec2 p = FromBox(shape.points[i]); glm::dot(p - found, to) > 0) found = p;
    return found + shape.radius * to;
  };
  const vec2 feet = hurt.body()->object().Position();
  Outline outline;
  for (int i = 0; i < Outline::kPoints; ++i) {
    const vec2 to = Outline::Facing(i), flown = glm::dot(way, to) > 0 ? way : vec2(0);
    outline[i] = outermost(a.shape, to) + flown - (outermost(b.shape, -to) - feet);
  }
  return outline;
}

// ---- a step
void Physics::Step() {
  MoveBodies();
  FindOverlaps();
  Deliver();
}

// Box2D's own guard against flying through walls looks at every contact of a crowd for each that touches a wall. Walls are cells here,
// so a look at those on the way is enough: who would end in one, pushed by others or too fast, stays before it.
static vec2 BeforeWalls(const Cells& cells, vec2 from, vec2 to) {
  constexpr float look = 0.3f;
  const int looks = static_cast<int>(glm::distance(from, to) / look) + 1;
  if (cells.Solid(from)) return to;
  vec2 free = from;
  for (int i = 1; i <= looks; ++i) {
    const vec2 next = glm::mix(from, to, static_cast<float>(i) / static_cast<float>(looks));
    if (cells.Solid(next)) return free;
    free = next;
  }
  return to;
}

void Physics::MoveBodies() {
  for (Body* body : world->moving) {
    if (body->placed != body->object().Moved()) {   // moved by the game: the body jumps there
      if (body->object().Local().scale != body->shapesFor) body->FollowScale();
      body->solid->SetTransform(ToBox(body->object().Position()), 0);
    }
    body->from = FromBox(body->solid->GetPosition());
  }
  const bool rebounds = std::ranges::any_of(world->moving, &Body::bouncy);   // these need Box2D's own guard
  world->bodies.SetContinuousPhysics(rebounds);
  world->bodies.Step(kStepSeconds, 4, 2);
  for (Body* body : world->moving) {
    const bool kept = !body->bouncy && body->solid->GetFixtureList();   // a shot without a solid shape flies through walls
    const vec2 moved = FromBox(body->solid->GetPosition()), now = kept ? BeforeWalls(world->cells, body->from, moved) : moved;
    if (now != moved) body->solid->SetTransform(ToBox(now), 0);
    body->flew = now - body->from;
    if (body->flew != vec2(0)) body->object().SetPosition(now);
    body->placed = body->object().Moved();
  }
}

void Physics::FindOverlaps() {
  World& w = *world;
  ++w.step;
  std::erase_if(w.pairs, [](const Pair& pair) { return !pair.told; });   // parted by a switch since the last step
  w.Index(w.pairs.size());
  for (Collider* c : w.colliders) {
    Collider::State& state = *c->state;
    if (state.placed == c->object().Moved()) continue;
    b2Vec2 was = state.shape.points[0];
    state.Make(*c);
    constexpr float ahead = 3;   // room on the way: whoever walks on is sorted in anew three times less often
    if (state.proxy >= 0) w.trees[static_cast<int>(c->kind)].MoveProxy(state.proxy, state.shape.box, ahead * (state.shape.points[0] - was));
  }
  struct Query {
    World& w;
    Collider* looking;
    b2DynamicTree* tree;
    bool QueryCallback(int32 proxy) {
      auto other = static_cast<Collider*>(tree->GetUserData(proxy));
      if (other->state->body && other->state->body == looking->state->body) return true;   // one body's own never meet
      const WorldShape &a = looking->state->shape, &b = other->state->shape;
      if (b2TestOverlap(a.box, b.box) && Overlap(a, b)) w.Meet(looking, other);
      return true;
    }
  };
  for (Collider* c : w.colliders) {
    uint32_t looksFor = kLooksFor[static_cast<int>(c->kind)];
    if (looksFor & kWalls && w.TouchesWall(c->state->shape)) w.Meet(c, &w.walls);
    for (int kind = 0; kind < kKinds; ++kind)
      if (looksFor & 1u << kind) {
        Query query{w, c, &w.trees[kind]};
        w.trees[kind].Query(&query, c->state->shape.box);
      }
  }
  for (const Pair& pair : w.pairs)
    if (pair.step != w.step && pair.told) w.events.push_back({pair.a, pair.b, pair.a->state->armed, pair.b->state->armed, false});
}

// Handlers create, hide and re-arm: what was switched off meanwhile gets no more events.
void Physics::Deliver() {
  World& w = *world;
  std::vector<Event> events;
  events.swap(w.events);
  auto valid = [](const Event& e) {
    return e.a && e.b && e.a->state && e.b->state && e.a->state->armed == e.armedA && e.b->state->armed == e.armedB;
  };
  for (const Event& e : events) {
    if (!valid(e)) continue;
    Collider &a = *e.a, &b = *e.b;
    bool isNew;
    Pair& pair = w.Find(&a, &b, isNew);
    if (pair.told != e.enter) a.state->touching += e.enter ? 1 : -1, b.state->touching += e.enter ? 1 : -1;
    pair.told = e.enter;
    Tell(a, b, e.enter);
    if (&b != &w.walls && valid(e)) Tell(b, a, e.enter);
  }
  std::vector<WallHit> hits;
  hits.swap(w.wallHits);
  for (const WallHit& hit : hits)
    if (hit.collider)
      for (size_t i = 0; hit.collider && i < hit.collider->object().Components().size(); ++i) {
        Component& c = *hit.collider->object().Components()[i];
        Guarded(c, "CollisionEnter", [&] { c.CollisionEnter(w.walls, hit.point); });
      }
}

void Physics::Tell(Collider& to, Collider& other, bool enter) {
  if (Scene::Current().ending) return;
  Ref<Collider> from = &other;
  auto tell = [&](Object& object) {
    for (size_t i = 0; from && object.Alive() && i < object.Components().size(); ++i) {
      Component& c = *object.Components()[i];
      if (!c.woken || !(c.type->uses & (enter ? Component::kEnter : Component::kExit))) continue;
      if (enter) Guarded(c, "TriggerEnter", [&] { c.TriggerEnter(other); });
      else Guarded(c, "TriggerExit", [&] { c.TriggerExit(other); });
    }
  };
  Ref<Object> bodyObject = to.state->body ? &to.state->body->object() : nullptr;
  Object& own = to.object();
  tell(own);
  if (bodyObject && bodyObject.get() != &own) tell(*bodyObject);
}

void Physics::PartFromAll(Collider& c) {
  std::vector<Ref<Collider>> others;
  for (Pair& pair : world->pairs) {
    if (!pair.told || (pair.a != &c && pair.b != &c)) continue;
    pair.told = false;
    --pair.a->state->touching, --pair.b->state->touching;
    others.push_back(pair.a == &c ? pair.b : pair.a);
  }
  for (auto& other : others) {
    if (other && other.get() != &world->walls) Tell(*other, c, false);
    if (other) Tell(c, *other, false);
  }
}
