/*
 * Moves the bodies with Box2D, then finds by itself which colliders overlap, and tells components
 * of enters and exits. Box2D handles only the solid contacts; the rest is looked up in one tree
 * for each contact kind and remembered as pairs from step to step. Events are queued during the
 * search and delivered after it, stamped with the armed count of both colliders, so that a switch
 * in between makes them void. Bodies and colliders enter flat lists when enabled and keep their
 * place in index; on leaving, the last entry fills the gap.
 */
#include "platform/physics.h"
#include <array>
#include <box2d/box2d.h>
#include <box2d/b2_distance.h>
#include <box2d/b2_dynamic_tree.h>
#include "platform/scene_state.h"

// The rarer kind looks for the more common one; both get the events.
static constexpr uint32_t Bit(ContactKind kind) { return 1u << static_cast<int>(kind); }
// Lies above the bits of the 11 kinds, so that walls fit in the same mask and the loop over the
// trees never meets it.
static constexpr uint32_t kWalls = 1u << 31;
static constexpr int kKinds = 11;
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

static b2Vec2 ToBox(vec2 v) { return {v.x, v.y}; }
static vec2 FromBox(b2Vec2 v) { return {v.x, v.y}; }

// One point with a radius is a circle, two are a capsule, more without a radius a polygon. Points
// beyond b2_maxPolygonVertices are dropped, and Bound needs at least one.
struct WorldShape {                                // convex points in the world, rounded by a radius
  int count = 0;
  float radius = 0;
  b2Vec2 points[b2_maxPolygonVertices];
  b2AABB box;
  void Add(vec2 p) {
    if (count < b2_maxPolygonVertices) points[count++] = ToBox(p);
  }
  void Bound() {
    b2Vec2 low = points[0], high = points[0];
    for (int i = 1; i < count; ++i) low = b2Min(low, points[i]), high = b2Max(high, points[i]);
    box.lowerBound = low - b2Vec2(radius, radius), box.upperBound = high + b2Vec2(radius, radius);
  }
};

static bool Overlap(const WorldShape& a, const WorldShape& b) {
  if (a.count == 1 && b.count == 1) {
    float reach = a.radius + b.radius;
    // Circles that merely touch don't overlap: radii 1 and 2 at distance 3 compare 9 < 9.
    return b2DistanceSquared(a.points[0], b.points[0]) < reach * reach;
  }
  b2DistanceInput in;
  in.proxyA.Set(a.points, a.count, a.radius), in.proxyB.Set(b.points, b.count, b.radius);
  in.transformA.SetIdentity(), in.transformB.SetIdentity();
  in.useRadii = true;
  b2SimplexCache cache;
  // Tells b2Distance that there is no earlier result to start from; otherwise it would read the
  // uninitialised cache.
  cache.count = 0;
  b2DistanceOutput out;
  b2Distance(&out, &cache, &in);
  return out.distance < 10 * b2_epsilon;
}

struct Collider::State {
  int index = -1;                                  // among those that take part
  int32 proxy = -1;
  uint32_t id = 0;
  uint32_t placed = 0;                             // Object::Moved when the shape was made
  uint32_t armed = 1;                              // raised at every switch: events from before it are void
  int touching = 0;
  int wallContacts = 0;
  Body* body = nullptr;
  WorldShape shape;
  b2Fixture* fixture = nullptr;

  // Explicit points win over a size, and a size over a radius. A circle stays a circle under
  // uneven scale: it takes the longer of the two axes.
  void Make(const Collider& c) {
    const Affine& world = c.object().World();
    shape.count = 0, shape.radius = 0;
    placed = c.object().Moved();
    if (!c.points.empty()) {
      for (vec2 p : c.points) shape.Add(world * (p + c.offset));
    } else if (c.size.x > 0) {
      for (vec2 corner : {vec2{-1, -1}, vec2{1, -1}, vec2{1, 1}, vec2{-1, 1}}) shape.Add(world * (c.offset + corner * c.size * 0.5f));
    } else {
      shape.Add(world * c.offset);
      shape.radius = c.radius * std::max(std::hypot(world.a, world.b), std::hypot(world.c, world.d));
      vec2 flew = body ? body->flew : vec2(0);
      // With radius 0.2 and a flight of 0.5 in one step, 0.25 > 0.04 holds, and the circle becomes
      // a capsule from the old centre to the new one. Otherwise it could pass a thin target
      // between two steps. Setting placed to 0 has the shape made again next step, even if the
      // object then rests.
      if (glm::dot(flew, flew) > shape.radius * shape.radius) {   // fast: the whole way counts, this once
        shape.Add(FromBox(shape.points[0]) - flew);
        placed = 0;
      }
    }
    shape.Bound();
  }
};

// ---- walls: one outline round each block of solid cells, so that nothing catches between two of them
static std::vector<std::vector<b2Vec2>> Outlines(const Cells& cells) {
  // The ways are right, up, left, down, so adding 1 turns left. The direction of the loops
  // matters: Box2D's chains collide on their right side only, which is the open one here.
  static constexpr int dx[4] = {1, 0, -1, 0}, dy[4] = {0, 1, 0, -1};
  int width = cells.width + 1, height = cells.height + 1;
  std::vector<uint8_t> edges(static_cast<size_t>(width) * height);      // by corner: a bit for each way on, the solid side on the left
  auto at = [&](int x, int y) -> uint8_t& { return edges[static_cast<size_t>(y) * width + x]; };
  auto solid = [&](int x, int y) { return cells.Solid(x + cells.left, y + cells.bottom); };
  for (int y = 0; y < cells.height; ++y)
    for (int x = 0; x < cells.width; ++x) {
      // A lone cell at (0, 0) marks right at (0, 0), up at (1, 0), left at (1, 1) and down at (0,
      // 1): one loop, counter-clockwise.
      if (!solid(x, y)) continue;
      if (!solid(x, y - 1)) at(x, y) |= 1;
      if (!solid(x + 1, y)) at(x + 1, y) |= 2;
      if (!solid(x, y + 1)) at(x + 1, y + 1) |= 4;
      if (!solid(x - 1, y)) at(x, y + 1) |= 8;
    }
  std::vector<std::vector<b2Vec2>> loops;
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x)
      while (at(x, y)) {
        int way = 0;
        while (!(at(x, y) & 1 << way)) ++way;
        int first = way, cx = x, cy = y;
        std::vector<b2Vec2> loop;
        while (at(cx, cy) & 1 << way) {
          at(cx, cy) &= static_cast<uint8_t>(~(1 << way));
          cx += dx[way], cy += dy[way];
          int next = way;
          for (int turn : {1, 0, 3})               // left first: blocks that touch at a corner stay apart
            if (int to = (way + turn) & 3; at(cx, cy) & 1 << to) { next = to; break; }
          // Only turns become points, so a row of three cells gives four corners, just like a
          // single cell.
          if (next != way) loop.push_back({static_cast<float>(cx + cells.left), static_cast<float>(cy + cells.bottom)});
          way = next;
        }
        // Whether the outline turns at its starting corner is known only now, once the last way
        // is.
        if (way != first) loop.push_back({static_cast<float>(x + cells.left), static_cast<float>(y + cells.bottom)});
        if (loop.size() > 2) loops.push_back(std::move(loop));
      }
  return loops;
}

struct Pair { Collider *a, *b; uint32_t armedA, armedB, step; bool told; };
struct Event { Ref<Collider> a, b; uint32_t armedA, armedB; bool enter; };
struct WallHit { Ref<Collider> collider; vec2 point; };

struct Physics::World : b2ContactListener {
  b2World bodies{{0, 0}};
  std::array<b2DynamicTree, kKinds> trees;
  std::vector<Body*> moving;
  std::vector<Collider*> colliders;
  std::vector<Pair> pairs;
  std::vector<uint32_t> pairAt;                    // a hash table over them: place + 1
  std::vector<Event> events;
  std::vector<WallHit> wallHits;
  Cells cells;
  b2Body* wallBody = nullptr;
  Object wallObject{"Walls"};
  Collider walls;
  uint32_t step = 0, ids = 0;

  // The order of the two counts: the one that looks comes first, in the hash as in Find. The walls
  // keep id 0, as ids are handed out from 1.
  static size_t Hash(const Collider* a, const Collider* b) { return a->state->id * 0x9E3779B1u ^ b->state->id * 0x85EBCA6Bu; }
  // Builds the table anew from pairs. Its size is a power of two, so that the mask can wrap a
  // place, and at least twice the room, so that probing reaches an empty slot: room for 40 needs
  // 80 and gets 128. It never shrinks.
  void Index(size_t room) {
    size_t size = 64;
    while (size < room * 2) size *= 2;
    pairAt.assign(std::max(size, pairAt.size()), 0);
    for (size_t i = 0; i < pairs.size(); ++i) {
      size_t k = Hash(pairs[i].a, pairs[i].b) & (pairAt.size() - 1);
      while (pairAt[k]) k = (k + 1) & (pairAt.size() - 1);
      pairAt[k] = static_cast<uint32_t>(i + 1);
    }
  }
  // Needs a table, so Index must have run before the first call. The reference points into pairs
  // and holds only until the next pair is added.
  Pair& Find(Collider* a, Collider* b, bool& isNew) {
    size_t k = Hash(a, b) & (pairAt.size() - 1);
    for (; pairAt[k]; k = (k + 1) & (pairAt.size() - 1)) {
      Pair& pair = pairs[pairAt[k] - 1];
      if (pair.a == a && pair.b == b) return isNew = false, pair;
    }
    isNew = true;
    pairs.push_back({a, b, 0, 0, 0, false});
    // The 33rd pair is too many for 64 slots: Index(66) makes 256 and enters the new pair along
    // with the rest.
    if (pairs.size() * 2 > pairAt.size()) Index(pairs.size() * 2);
    else pairAt[k] = static_cast<uint32_t>(pairs.size());
    return pairs.back();
  }
  // Called for each overlap in each step. The step number marks the pair as still together; an
  // event follows only if the pair is new or one side was armed again since.
  void Meet(Collider* a, Collider* b) {
    bool isNew;
    Pair& pair = Find(a, b, isNew);
    uint32_t armedA = a->state->armed, armedB = b->state->armed;
    pair.step = step;
    if (!isNew && pair.armedA == armedA && pair.armedB == armedB) return;
    pair.armedA = armedA, pair.armedB = armedB;
    events.push_back({a, b, armedA, armedB, true});
  }
  bool TouchesWall(const WorldShape& s) const {
    // Rounds down, not towards zero: -0.5 lies in cell -1, where a plain cast would give 0.
    for (int y = static_cast<int>(std::floor(s.box.lowerBound.y)); y <= std::floor(s.box.upperBound.y); ++y)
      for (int x = static_cast<int>(std::floor(s.box.lowerBound.x)); x <= std::floor(s.box.upperBound.x); ++x) {
        if (!cells.Solid(x, y)) continue;
        WorldShape cell;
        for (vec2 corner : {vec2{0, 0}, vec2{1, 0}, vec2{1, 1}, vec2{0, 1}}) cell.Add(vec2(x, y) + corner);
        if (Overlap(s, cell)) return true;
      }
    return false;
  }

  // ---- Box2D tells of solid contacts: with the walls, one event while any edge touches
  static Collider* AtWall(b2Contact* contact) {
    auto *a = contact->GetFixtureA(), *b = contact->GetFixtureB();
    bool wallIsA = a->GetBody()->GetType() == b2_staticBody, wallIsB = b->GetBody()->GetType() == b2_staticBody;
    // Exactly one side must be static, the walls' body; contacts between two moving bodies are
    // left to Box2D alone.
    if (wallIsA == wallIsB) return nullptr;
    return reinterpret_cast<Collider*>((wallIsA ? b : a)->GetUserData().pointer);
  }
  void BeginContact(b2Contact* contact) override {
    Collider* c = AtWall(contact);
    // Counts the edges being touched and reports only the step from 0 to 1. A body sliding from
    // one edge onto the next is not reported again until it has left them all.
    if (!c || c->state->wallContacts++) return;
    b2WorldManifold manifold;
    contact->GetWorldManifold(&manifold);
    // Only noted here, as Box2D's world is locked during its step and handlers may want to create
    // or destroy bodies. Deliver passes it on.
    wallHits.push_back({c, FromBox(manifold.points[0])});
  }
  void EndContact(b2Contact* contact) override {
    if (Collider* c = AtWall(contact)) --c->state->wallContacts;
  }
};

static Physics* current = nullptr;
Physics& Physics::Current() { return *current; }

Physics::Physics() : world(std::make_unique<World>()) {
  current = this;
  world->bodies.SetContactListener(world.get());
  world->bodies.SetAllowSleeping(false);
  world->wallObject.tag = "World";
  // The walls stand in as the second collider of wall pairs. They join no tree and no list, but
  // Hash, Meet and Deliver read their state, so it is made by hand.
  world->walls.owner = &world->wallObject;
  world->walls.state = std::make_unique<Collider::State>();
}
Physics::~Physics() { current = nullptr; }

void Physics::SetWalls(Cells cells) {
  World& w = *world;
  if (w.wallBody) w.bodies.DestroyBody(w.wallBody);
  w.cells = std::move(cells);
  b2BodyDef still;
  w.wallBody = w.bodies.CreateBody(&still);
  for (auto& loop : Outlines(w.cells)) {
    b2ChainShape chain;
    chain.CreateLoop(loop.data(), static_cast<int32>(loop.size()));
    b2FixtureDef fixture;
    fixture.shape = &chain, fixture.friction = 0;
    // Box2D clones the shape, so the chain may go at the end of the loop.
    w.wallBody->CreateFixture(&fixture);
  }
}
const Cells& Physics::Walls() const { return world->cells; }
void SetWalls(Cells cells) { Physics::Current().SetWalls(std::move(cells)); }
const Cells& Walls() { return Physics::Current().Walls(); }

// ---- a step
void Physics::Step() {
  // The order matters: FindOverlaps needs the flight that MoveBodies measures, and the handlers
  // run last, when neither Box2D nor the search is walking its lists.
  MoveBodies();
  FindOverlaps();
  Deliver();
}

void Physics::MoveBodies() {
  for (Body* body : world->moving) {
    if (body->placed != body->object().Moved()) {  // moved by the game: the body jumps there
      vec2 scale = body->object().Local().scale;
      if (scale != body->shapesFor) body->MakeShapes();
      body->solid->SetTransform(ToBox(body->object().Position()), 0);
    }
    // Read after the jump, so that being put elsewhere by the game doesn't count as flight and
    // sweep a circle across the room.
    body->from = FromBox(body->solid->GetPosition());
  }
  world->bodies.Step(kStepSeconds, 8, 3);
  for (Body* body : world->moving) {
    vec2 now = FromBox(body->solid->GetPosition());
    body->flew = now - body->from;
    if (body->flew != vec2(0)) body->object().SetPosition(now);
    // Read after SetPosition, so that the body's own movement isn't taken for one by the game in
    // the next step.
    body->placed = body->object().Moved();
  }
}

void Physics::FindOverlaps() {
  World& w = *world;
  ++w.step;
  std::erase_if(w.pairs, [](const Pair& pair) { return !pair.told; });        // parted by a switch since the last step
  // Erasing has shifted the pairs, so the places in the table no longer fit.
  w.Index(w.pairs.size());
  // All shapes are brought up to date before the first query, so that no collider is compared with
  // a place from the step before.
  for (Collider* c : w.colliders) {
    Collider::State& state = *c->state;
    if (state.placed == c->object().Moved()) continue;
    b2Vec2 was = state.shape.points[0];
    state.Make(*c);
    w.trees[static_cast<int>(c->kind)].MoveProxy(state.proxy, state.shape.box, state.shape.points[0] - was);
  }
  struct Query {
    World& w;
    Collider* looking;
    b2DynamicTree* tree;
    bool QueryCallback(int32 proxy) {
      auto other = static_cast<Collider*>(tree->GetUserData(proxy));
      if (other->state->body && other->state->body == looking->state->body) return true;   // one body's own never meet
      const WorldShape &a = looking->state->shape, &b = other->state->shape;
      // The trees keep boxes with a margin, so a proxy they report may still be apart: the exact
      // boxes are tried first, then the shapes.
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
  // Pairs not met in this step have parted. They stay in the list until Deliver clears told, and
  // are erased at the start of the next search.
  for (const Pair& pair : w.pairs)
    if (pair.step != w.step && pair.told) w.events.push_back({pair.a, pair.b, pair.a->state->armed, pair.b->state->armed, false});
}

// Handlers create, hide and re-arm: what was switched off meanwhile gets no more events.
void Physics::Deliver() {
  World& w = *world;
  std::vector<Event> events;
  events.swap(w.events);
  auto valid = [](const Event& e) {
    // A Ref to a collider that is gone reads as null. A changed armed count means it was switched
    // or armed again after the event was queued.
    return e.a && e.b && e.a->state && e.b->state && e.a->state->armed == e.armedA && e.b->state->armed == e.armedB;
  };
  for (const Event& e : events) {
    if (!valid(e)) continue;
    Collider &a = *e.a, &b = *e.b;
    bool isNew;
    Pair& pair = w.Find(&a, &b, isNew);
    // A pair armed again gets a second enter while it is already told; touching must not count it
    // twice.
    if (pair.told != e.enter) a.state->touching += e.enter ? 1 : -1, b.state->touching += e.enter ? 1 : -1;
    // Must come before Tell: if the handler switches a collider off, PartFromAll finds the pair by
    // told and sends the exit that belongs to this enter.
    pair.told = e.enter;
    Tell(a, b, e.enter);
    // Checked again, because the first side's handlers may have removed or switched off either
    // collider.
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
  // Handlers may destroy the other collider or change the list of components, so both are looked
  // at again before each call.
  Ref<Collider> from = &other;
  auto tell = [&](Object& object) {
    for (size_t i = 0; from && object.Alive() && i < object.Components().size(); ++i) {
      Component& c = *object.Components()[i];
      if (!c.woken || !(c.type->uses & (enter ? Component::kEnter : Component::kExit))) continue;
      if (enter) Guarded(c, "TriggerEnter", [&] { c.TriggerEnter(other); });
      else Guarded(c, "TriggerExit", [&] { c.TriggerExit(other); });
    }
  };
  // Fetched before the first handler runs, since that may destroy the collider. A body further up
  // the tree hears of it too, but an object that holds both is told once.
  Ref<Object> bodyObject = to.state->body ? &to.state->body->object() : nullptr;
  Object& own = to.object();
  tell(own);
  if (bodyObject && bodyObject.get() != &own) tell(*bodyObject);
}

void Physics::PartFromAll(Collider& c) {
  // Works in two passes: the pairs are all marked and counted down before a handler runs, as
  // handlers may part other pairs in turn. The Refs then show which of the others still exist.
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

// ---- bodies
vec2 Body::Velocity() const { return solid ? FromBox(solid->GetLinearVelocity()) : vec2(0); }
void Body::SetVelocity(vec2 v) {
  if (solid) solid->SetLinearVelocity(ToBox(v));
}
void Body::AddForce(vec2 force) {
  if (solid) solid->ApplyForceToCenter(ToBox(force), true);
}
void Body::SetDamping(float d) {
  damping = d;
  if (solid) solid->SetLinearDamping(d);
}
void Body::SetMass(float m) {
  mass = m;
  // Box2D takes a mass of 0 for 1, so the least is 0.001: a massless body stays light.
  b2MassData data{std::max(m, 1e-3f), {0, 0}, 0};
  if (solid) solid->SetMassData(&data);
}

void Body::Wake() {
  b2BodyDef def;
  def.type = b2_dynamicBody, def.fixedRotation = true, def.allowSleep = false;
  // Made disabled: it takes part only from Enable on, which also puts it where the object then is.
  def.linearDamping = damping, def.enabled = false, def.position = ToBox(object().Position());
  solid = Physics::Current().world->bodies.CreateBody(&def);
  MakeShapes();
}
void Body::MakeShapes() {
  static constexpr uint16 kWallBit = 1, kBodyBit = 2, kCrowdBit = 4;
  shapesFor = object().Local().scale;
  vec2 grown = glm::abs(shapesFor);
  for (Component* c : object().Components()) {
    auto collider = dynamic_cast<Collider*>(c);
    if (!collider || collider->kind != ContactKind::Solid) continue;
    if (!collider->state) collider->state = std::make_unique<Collider::State>();
    b2Fixture*& fixture = collider->state->fixture;
    if (fixture) solid->DestroyFixture(fixture), fixture = nullptr;
    if (!collider->on) continue;
    // The offset keeps the sign of the scale and the sizes don't: mirrored by -1, an offset of 0.3
    // becomes -0.3 and the radius stays positive.
    vec2 middle = collider->offset * shapesFor;
    b2CircleShape circle;
    b2PolygonShape box;
    circle.m_radius = collider->radius * grown.x, circle.m_p = ToBox(middle);
    if (collider->size.x > 0) box.SetAsBox(collider->size.x * grown.x / 2, collider->size.y * grown.y / 2, ToBox(middle), 0);
    b2FixtureDef def;
    def.shape = collider->size.x > 0 ? static_cast<b2Shape*>(&box) : &circle;
    def.density = 0, def.friction = 0, def.restitution = bouncy ? 1 : 0, def.restitutionThreshold = 0;
    def.filter.categoryBits = crowds ? kCrowdBit : kBodyBit;
    // Box2D lets two shapes collide only if each accepts the other. So crowding bodies push each
    // other, while the rest meet nothing but walls.
    def.filter.maskBits = crowds ? kWallBit | kCrowdBit : kWallBit;
    def.userData.pointer = reinterpret_cast<uintptr_t>(collider);
    fixture = solid->CreateFixture(&def);
  }
  SetMass(mass);                                   // shapes without density would leave it at one
}
void Body::Enable() {
  auto& moving = Physics::Current().world->moving;
  index = static_cast<int>(moving.size());
  moving.push_back(this);
  placed = 0, flew = vec2(0);
  solid->SetTransform(ToBox(object().Position()), 0);
  solid->SetEnabled(true);
}
void Body::Disable() {
  auto& moving = Physics::Current().world->moving;
  // The last body takes this one's place. Its index is set first and the own one cleared at the
  // end, which also works when this is the last.
  moving.back()->index = index;
  moving[index] = moving.back();
  moving.pop_back();
  index = -1, flew = vec2(0);
  solid->SetLinearVelocity({0, 0});
  solid->SetEnabled(false);
}
void Body::Destroyed() {
  if (solid) Physics::Current().world->bodies.DestroyBody(solid);
  solid = nullptr;
  // The fixtures went with the body; a pointer left behind would make a later MakeShapes destroy
  // them again.
  for (Component* c : object().Components())
    if (auto collider = dynamic_cast<Collider*>(c); collider && collider->state) collider->state->fixture = nullptr;
}

// ---- colliders
Collider::Collider() = default;
Collider::~Collider() = default;
Ref<Body> Collider::body() const { return GetInParents<Body>(); }
bool Collider::Tagged(std::string_view tag) const { return object().Tagged(tag); }

void Collider::Enable() {
  if (!state) state = std::make_unique<State>();
  // Given once and kept through later switches, because the hash of existing pairs depends on it.
  // MakeShapes may have made the state earlier, without an id.
  if (!state->id) state->id = ++Physics::Current().world->ids;
  state->body = GetInParents<Body>().get();
  if (on) Join();
}
void Collider::Disable() { Leave(); }

void Collider::Join() {
  Physics::World& w = *Physics::Current().world;
  state->index = static_cast<int>(w.colliders.size());
  w.colliders.push_back(this);
  // Raised on joining as on leaving, so that a pair remembered from before counts as a new
  // meeting.
  ++state->armed;
  state->Make(*this);
  state->proxy = w.trees[static_cast<int>(kind)].CreateProxy(state->shape.box, this);
}
void Collider::Leave() {
  // Already out, or never in: Disable after SetOn(false) ends here.
  if (!state || state->index < 0) return;
  Physics::World& w = *Physics::Current().world;
  w.trees[static_cast<int>(kind)].DestroyProxy(state->proxy);
  w.colliders.back()->state->index = state->index;
  w.colliders[state->index] = w.colliders.back();
  w.colliders.pop_back();
  state->index = -1;
  ++state->armed;
  // Comes last because it runs handlers, which should find the collider already out of the tree
  // and the list.
  if (state->touching) Physics::Current().PartFromAll(*this);
}

void Collider::SetOn(bool o) {
  if (on == o) return;
  on = o;
  // Solid shapes follow the switch even while the object is hidden, so the body's fixtures are
  // right when it is shown again.
  if (kind == ContactKind::Solid) ShapeChanged();
  if (!state || !object().Active()) return;
  if (on) Join();
  else Leave();
}
void Collider::Rearm() {
  // What still overlaps gets a fresh enter at the next search, without an exit in between.
  if (state && state->index >= 0) ++state->armed;
}
void Collider::ShapeChanged() {
  if (!state) return;
  // Has the next search make the shape anew though the object hasn't moved. A body's fixtures are
  // not made in the search, so they are replaced at once.
  state->placed = 0;
  auto own = Get<Body>();
  if (kind == ContactKind::Solid && own && own->solid) own->MakeShapes();
}
void Collider::SetRadius(float r) { radius = r, ShapeChanged(); }
void Collider::SetSize(vec2 s) { size = s, ShapeChanged(); }
void Collider::SetOffset(vec2 o) { offset = o, ShapeChanged(); }

COMPONENT(Body, FIELDS(mass, damping, bouncy, crowds), OPERATIONS());
COMPONENT(Collider, FIELDS(kind, radius, size, points, offset, on), OPERATIONS());
