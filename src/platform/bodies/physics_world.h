// What physics keeps between steps. Only physics.cpp, body.cpp and collider.cpp look into it.
#pragma once
#include <array>
#include <box2d/b2_dynamic_tree.h>
#include "platform/bodies/physics.h"
#include "platform/bodies/world_shape.h"
#include "platform/objects/object.h"

constexpr int kKinds = static_cast<int>(ContactKind::Zone) + 1;

bool IsLookedFor(ContactKind);   // else its colliders only look for others, and stand in no tree

struct Collider::State {
  int index = -1;   // among those that take part
  int32 proxy = -1;
  uint32_t id = 0;
  uint32_t placed = 0;   // Object::Moved when the shape was made
  uint32_t armed = 1;    // raised at every switch: events from before it are void
  int touching = 0;
  int wallContacts = 0;
  Body* body = nullptr;
  WorldShape shape;
  b2Fixture* fixture = nullptr;

  void Make(const Collider&);
  size_t Hash(const State& other) const { return id * 0x9E3779B1u ^ other.id * 0x85EBCA6Bu; }
};

struct Pair {
  Collider *a, *b;
  uint32_t armedA, armedB, step;
  bool told;
};
struct Event {
  Ref<Collider> a, b;
  uint32_t armedA, armedB;
  bool enter;
};
struct WallHit {
  Ref<Collider> collider;
  vec2 point;
};

struct Physics::World : b2ContactListener {
  World();
  b2World bodies{{0, 0}};
  std::array<b2DynamicTree, kKinds> trees;
  std::vector<Body*> moving;
  std::vector<Collider*> colliders;
  std::vector<Event> events;
  std::vector<WallHit> wallHits;
  Cells cells;
  b2Body* wallBody = nullptr;
  Object wallObject{"Walls"};
  Collider walls;
  uint32_t step = 0, ids = 0;

  // ---- who overlaps whom
  std::vector<Pair> pairs;
  std::vector<uint32_t> pairAt;   // a hash table over them: place + 1
  void Index(size_t room);
  Pair& Find(Collider* a, Collider* b, bool& isNew);
  void Meet(Collider* a, Collider* b);
  bool TouchesWall(const WorldShape&) const;

  // ---- Box2D tells of solid contacts: with the walls, one event while any edge touches
  static Collider* AtWall(b2Contact*);
  void BeginContact(b2Contact*) override;
  void EndContact(b2Contact*) override;
};
