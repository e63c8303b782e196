/*
 * Puts small objects made from models into a walled hall, lets the game run for a few steps and
 * checks what the physics has told or done. Meetings sits on each object that Make returns and
 * counts the callbacks, so results are read there or from position, velocity and path. The hall
 * takes the place of the floor's walls, so it is set only once the floor is built.
 */
#include "platform/bodies/physics.h"
#include "platform/bodies/body.h"
#include "platform/bodies/physics_world.h"
#include "platform/objects/content.h"
#include "test_game.h"

namespace {
// The counts are never reset, so the tests compare running totals.
struct Meetings : Component {
  int entered = 0, left = 0, walls = 0;
  bool hidesOther = false;
  void TriggerEnter(Collider& other) override {
    ++entered;
    if (hidesOther) other.object().SetActive(false);
  }
  void TriggerExit(Collider&) override { ++left; }
  void CollisionEnter(Collider& other, vec2) override { walls += other.Tagged("World"); }
};
COMPONENT(Meetings, FIELDS(), OPERATIONS());

struct PhysicsTest : testing::Test {
  TestGame game;
  PhysicsTest() {    // a free hall of 20 x 10 units between walls, far from the floor
    game.Run(0.1);   // the floor is built
    // The block starts at (1000, 1000) and is solid at first. Clearing columns 1 to 20 and rows 1
    // to 10 leaves a border of one cell, so the free space runs from 1001 to 1021 in x and from
    // 1001 to 1011 in y.
    Cells cells{1000, 1000, 22, 12, std::vector<uint8_t>(22 * 12, 1)};
    for (int y = 1; y <= 10; ++y)
      for (int x = 1; x <= 20; ++x) cells.solid[y * 22 + x] = 0;
    SetWalls(cells);
  }
  Object& Make(ContactKind kind, vec2 at, float radius = 0.5f, bool withBody = false) {
    auto value = [](auto v) { return Value(static_cast<double>(v)); };
    auto type = [](const char* name) { return TypeInfo::Find(name); };
    ObjectModel model{.name = "thing"};
    if (withBody) model.components.push_back({type("Body"), {}});
    model.components.push_back(
        {type("Collider"),
         {{type("Collider")->FindField("kind"), value(static_cast<int>(kind))}, {type("Collider")->FindField("radius"), value(radius)}}});
    model.components.push_back({type("Meetings"), {}});
    return Content::Current().Make(model, *FindInScene("Objects"), "thing", at);
  }
  static Meetings& Seen(Object& o) { return *o.Get<Meetings>(); }
};

TEST_F(PhysicsTest, EveryOverlapIsToldOnceAndEndsAtOnce) {
  Object &radar = Make(ContactKind::Radar, {1010, 1005}, 3), &target = Make(ContactKind::MonsterHurt, {1011, 1005});
  game.Run(0.06);
  EXPECT_EQ(Seen(radar).entered, 1);
  EXPECT_EQ(Seen(target).entered, 1);
  // Lets a lasting overlap be told once more without an exit in between: entered rises to 2, left
  // stays 0.
  radar.Get<Collider>()->Rearm();
  game.Run(0.04);
  EXPECT_EQ(Seen(radar).entered, 2);
  EXPECT_EQ(Seen(radar).left, 0);
  target.SetActive(false);   // both sides hear of it inside this call
  EXPECT_EQ(Seen(radar).left, 1);
  target.SetActive(true);
  game.Run(0.02);
  EXPECT_EQ(Seen(radar).entered, 3);
  target.SetPosition({1018, 1005});
  game.Run(0.02);
  EXPECT_EQ(Seen(radar).left, 2);
  target.SetPosition({1010, 1005});
  // Now the target is switched off from within the enter callback; its exit has to arrive all the
  // same.
  Seen(radar).hidesOther = true;
  game.Run(0.02);
  EXPECT_EQ(Seen(radar).left, 3);
}

TEST_F(PhysicsTest, KindsThatDoNotMeetPass) {
  Object &shot = Make(ContactKind::Shot, {1010, 1005}), &hero = Make(ContactKind::PlayerHurt, {1010, 1005});
  game.Run(0.04);
  EXPECT_EQ(Seen(shot).entered + Seen(hero).entered, 0);
}

TEST_F(PhysicsTest, BodiesStopAtWallsAndFastOnesMissNothing) {
  Object &walker = Make(ContactKind::Solid, {1018, 1005}, 0.4f, true), &arrow = Make(ContactKind::Shot, {1002, 1003}, 0.1f, true);
  Object& target = Make(ContactKind::MonsterHurt, {1005.2f, 1003}, 0.05f);
  arrow.Get<Body>()->SetVelocity({80, 0});   // 1.6 units a step, past a target of 0.1
  for (int i = 0; i < 50; ++i) {
    // Set anew before each step, so he keeps pushing. The contact still counts once, and he rests
    // a radius before the wall: 1021 - 0.4 = 1020.6.
    walker.Get<Body>()->SetVelocity({6, 0});
    game.Run(0.02);
  }
  EXPECT_NEAR(walker.Position().x, 1020.6f, 0.03f);
  EXPECT_EQ(Seen(walker).walls, 1);
  EXPECT_EQ(Seen(target).entered, 1);
}

TEST_F(PhysicsTest, ForcesActForOneStep) {
  Object& thing = Make(ContactKind::Solid, {1005, 1005}, 0.4f, true);
  thing.Get<Body>()->SetMass(2);
  thing.Get<Body>()->AddForce({300, 0});
  game.Run(0.02);
  // 300 / 2 gives an acceleration of 150, and 0.02 s of it a speed of 3.
  EXPECT_NEAR(thing.Get<Body>()->Velocity().x, 3, 0.01f);
}

TEST_F(PhysicsTest, PathsLeadAroundWallsInALaterStep) {
  Cells cells = Walls();
  for (int y = 1; y <= 9; ++y) cells.solid[y * 22 + 10] = 1;   // a wall with a gap at the top
  SetWalls(cells);
  Object& asker = Make(ContactKind::Solid, {1005, 1002});
  Path path;
  RequestPath(Seen(asker), {1005.5f, 1002.5f}, {1015.5f, 1002.5f}, [&](const Path& p) { path = p; });
  EXPECT_TRUE(path.points.empty());
  game.Run(0.02);
  ASSERT_FALSE(path.points.empty());
  EXPECT_EQ(path.points.back(), vec2(1015.5f, 1002.5f));
  for (vec2 p : path.points) EXPECT_FALSE(Walls().Solid(static_cast<int>(p.x), static_cast<int>(p.y)));
  // Row 10 was the gap. The callback still has to come, now with error set.
  cells.solid[10 * 22 + 10] = 1;   // now nothing leads there
  SetWalls(cells);
  RequestPath(Seen(asker), {1005.5f, 1002.5f}, {1015.5f, 1002.5f}, [&](const Path& p) { path = p; });
  game.Run(0.02);
  EXPECT_TRUE(path.error);
}

TEST_F(PhysicsTest, ACrowdThatIsPushedHardStaysBetweenTheWalls) {
  std::vector<Object*> crowd;
  // 19 columns by 9 rows are 171 places, so later bodies start on top of earlier ones.
  for (int i = 0; i < 300; ++i) crowd.push_back(&Make(ContactKind::Solid, {1001.5f + i % 19, 1001.5f + i / 19 % 9}, 0.35f, true));
  const vec2 ways[] = {{1, 0}, {-1, -1}, {0, 1}, {1, -1}};   // walls and corners
  for (int push = 0; push < 40; ++push) {
    // Each way lasts ten pushes: the first at 90, which is 1.8 units in 0.02 s, the other nine at
    // 6.
    for (Object* one : crowd) one->Get<Body>()->SetVelocity(ways[push / 10] * (push % 10 ? 6.0f : 90.0f));
    game.Run(0.1);
    for (Object* one : crowd) {
      const vec2 at = one->Position();
      ASSERT_TRUE(at.x > 1001 && at.x < 1021 && at.y > 1001 && at.y < 1011) << "at " << at.x << ", " << at.y << " after push " << push;
    }
  }
}
}   // namespace
