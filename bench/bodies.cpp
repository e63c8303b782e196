// 450 monsters that chase the hero must step in under 2 ms spread over a floor, and in 4 ms in one room.
// Beside each stand the same bodies in bare Box2D: what no game code can be faster than.
#include <benchmark/benchmark.h>
#include <box2d/box2d.h>
#include "bench_game.h"
#include "platform/bodies/collider.h"
#include "platform/bodies/wall_outlines.h"
#include "platform/objects/content.h"
#include "platform/objects/random.h"
#include "platform/objects/scene.h"

namespace {
constexpr float kRadius = 0.35f, kSpeed = 3;
// Velocity of length kSpeed towards a point, or zero within 0.01 of it, where normalize would
// divide by a length near zero. From (0, 0) to (3, 4) it gives (0.6, 0.8) * 3 = (1.8, 2.4).
vec2 Way(vec2 from, vec2 to) { return glm::length(to - from) > 0.01f ? glm::normalize(to - from) * kSpeed : vec2(0); }

struct Chaser : Component {   // decides twice a second, as monsters do
  vec2 goal{0};
  void Wake() override { ChaseRoutine(); }
  Routine ChaseRoutine() {
    while (true) {
      Get<Body>()->SetVelocity(Way(object().Position(), goal));
      // -1 mirrors the figure when it moves right; standing still counts as moving left.
      object().SetScale({Get<Body>()->Velocity().x > 0 ? -1 : 1, 1});
      co_await Seconds(0.5f);
    }
  }
};
COMPONENT(Chaser, FIELDS(), OPERATIONS());

// Fields are looked up in the registered type, so a component given fields has to be registered
// under exactly this name.
ComponentModel Part(const char* type, std::vector<std::pair<const char*, Value>> fields) {
  ComponentModel part{TypeInfo::Find(type), {}};
  for (auto& [name, value] : fields) part.fields.push_back({part.type->FindField(name), value});
  return part;
}
ObjectModel Monster() {
  ObjectModel monster{.name = "Monster", .tag = "Monster"};
  auto kind = [](ContactKind k) { return static_cast<double>(k); };
  monster.components = {Part("Body", {{"crowds", true}}),
                        Part("Collider", {{"kind", kind(ContactKind::Solid)}, {"radius", static_cast<double>(kRadius)}}),
                        Part("Chaser", {})};
  monster.children.push_back({.name = "HitBox",
                              .tag = "MonsterHitBox",
                              .components = {Part("Collider", {{"kind", kind(ContactKind::MonsterHurt)}, {"radius", 0.45}})}});
  monster.children.push_back(
      {.name = "AttackBox", .components = {Part("Collider", {{"kind", kind(ContactKind::MonsterHit)}, {"radius", 0.5}})}});
  return monster;
}

// Free places, all over the floor or in its first room. There all run to one point, as they do when the hero stands still.
struct Places {
  std::vector<vec2> at, goal;
};
// Draws cells until enough of them are free, so Walls() must already hold a floor with free cells,
// or the loop never ends. One cell may be drawn twice; those bodies start on the same point.
Places Choose(bool oneRoom, size_t monsters) {
  const Cells& cells = Walls();
  Places places;
  const int width = oneRoom ? 24 : cells.width, height = oneRoom ? 24 : cells.height;
  while (places.at.size() < monsters) {
    int x = cells.left + RandomInt(0, width), y = cells.bottom + RandomInt(0, height);
    if (cells.Solid(x, y)) continue;
    places.at.push_back(vec2(x, y) + 0.5f);
    // at and goal grow together and share one index. In one room the first monster's goal is its
    // own place, so Way gives it zero until others push it off.
    places.goal.push_back(oneRoom ? places.at.front() : places.at.back() + vec2(RandomFloat(-8, 8), RandomFloat(-8, 8)));
  }
  return places;
}

void InTheGame(benchmark::State& state) {
  BenchGame game;
  for (int i = 0; i < 10; ++i) game.Step();
  Places places = Choose(state.range(0), state.range(1));
  ObjectModel monster = Monster();
  for (int i = 0; i < state.range(1); ++i)
    Content::Current().Make(monster, *FindInScene("Monsters"), "Monster", places.at[i]).Get<Chaser>()->goal = places.goal[i];
  // Untimed, so that the crowd is already on its way when measuring begins.
  for (int i = 0; i < 100; ++i) game.Step();
  for (auto _ : state) game.Step();
}

// The game lives only in the inner block: it supplies the places and the wall outlines and is
// destroyed before the timed steps, which run just the steering and the Box2D world.
void InBareBox2D(benchmark::State& state) {
  Places places;
  b2World world({0, 0});
  world.SetAllowSleeping(false);
  {
    BenchGame game;
    for (int i = 0; i < 10; ++i) game.Step();
    places = Choose(state.range(0), state.range(1));
    b2BodyDef still;
    for (auto& line : WallOutlines(Walls())) {
      b2ChainShape chain;
      // CreateLoop copies the points and CreateFixture clones the shape, so both locals may go
      // after each turn.
      chain.CreateLoop(line.data(), static_cast<int32>(line.size()));
      world.CreateBody(&still)->CreateFixture(&chain, 0);
    }
  }
  std::vector<b2Body*> bodies;
  for (vec2 at : places.at) {
    b2BodyDef def;
    def.type = b2_dynamicBody, def.fixedRotation = true, def.position = {at.x, at.y};
    b2CircleShape circle;
    circle.m_radius = kRadius;
    bodies.push_back(world.CreateBody(&def));
    bodies.back()->CreateFixture(&circle, 1);
  }
  int step = 0;
  auto next = [&] {
    for (size_t i = 0; i < bodies.size(); ++i) {
      // Spreads the decisions: each body steers once in 25 steps, body 3 at steps 22, 47 and so
      // on. With 450 bodies that makes 18 in each step.
      if ((step + i) % 25) continue;
      b2Vec2 at = bodies[i]->GetPosition();
      vec2 way = Way({at.x, at.y}, places.goal[i]);
      bodies[i]->SetLinearVelocity({way.x, way.y});
    }
    world.Step(kStepSeconds, 8, 3);
    ++step;
  };
  for (int i = 0; i < 100; ++i) next();
  for (auto _ : state) next();
}
// Both benchmarks take the same four argument pairs, so their rows compare directly.
void Crowds(benchmark::internal::Benchmark* all) {
  all->ArgNames({"oneRoom", "monsters"})->ArgsProduct({{0, 1}, {450, 1600}})->Unit(benchmark::kMillisecond);
}
BENCHMARK(InTheGame)->Apply(Crowds);
BENCHMARK(InBareBox2D)->Apply(Crowds);
}   // namespace
