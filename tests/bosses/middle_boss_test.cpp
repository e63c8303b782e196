// When, how far and how often the skills of the middle bosses hurt, and that nobody is safe from them by standing and shooting.
#include "bosses/skilled_monster_action.h"
#include "fight.h"
#include "platform/drawing/danger.h"

// Ties a boss and the hero to fixed places until the boss begins its skill, then has the base
// class record the blows. The tests create a boss with Meet, hand it to FeelSkill and destroy it
// themselves.
struct MiddleBosses : Fight {
  SkilledMonsterAction& Meet(const std::string& name, vec2 at) { return Fight::Meet<SkilledMonsterAction>(name, at, 10); }
  // What a hero feels who stands there, whatever pushes him; from a quarter of a second on, somewhere else.
  Blows FeelSkill(SkilledMonsterAction& boss, vec2 bossAt, vec2 heroAt, vec2 then) {
    // Each pass plays one step. Both are put back before it, so neither walking nor pushes change
    // the distance from which the skill begins. The loop has no limit and ends only when skillOn
    // is set.
    while (!boss.skillOn) {
      if (boss.attackOn) {
        boss.SetPattern(false);   // not now
        boss.SetPattern(true);
      }
      boss.delayCnt = 30;
      boss.object().SetPosition(bossAt);
      hero.object().SetPosition(heroAt);
      HitInThisStep();
    }
    // The function given to Feel says where he belongs at each moment, and it holds copies of both
    // places. With the same place twice he stands still; with two he has left by 0.23 seconds.
    return Feel(boss, boss.skillOn, 4, [=](double passed) { return passed < 0.23 ? heroAt : then; });
  }
};

TEST_F(MiddleBosses, TheirSkillsHurtInTimeAndInReach) {
  // It is compared like any other time, so a case without blows passes only if blows.first is
  // within 0.05 of -1.
  constexpr double never = -1;
  struct {
    const char *boss, *skill;
    // Both are offsets from the boss: with the boss 4 left of the middle, {4.6, 0} puts him 0.6
    // right of it.
    vec2 hero, then;   // where he stands when it begins, and from a quarter of a second on
    double first;
    int times;
  } cases[] = {
      {"TowerBoss0001", "stamp", {4.6f, 0}, {4.6f, 0}, 1.14, 1},  {"TowerBoss0001", "stamp", {0, -4.6f}, {0, -4.6f}, 1.14, 1},
      {"TowerBoss0001", "stamp", {3, 0}, {5.2f, 0}, never, 0},    {"TowerBoss0401", "swing", {4.1f, 0}, {4.1f, 0}, 0.68, 1},
      {"TowerBoss0401", "swing", {0, 4.1f}, {0, 4.1f}, 0.68, 1},  {"TowerBoss0401", "swing", {3, 0}, {4.8f, 0}, never, 0},
      {"TowerBoss0100", "three strikes", {3, 0}, {3, 0}, 0.8, 3}, {"TowerBoss0201", "shocks", {2.3f, 0}, {2.3f, 0}, 0.85, 1},
      {"TowerBoss0201", "shocks", {7, 0}, {7, 0}, 1.05, 1},       {"TowerBoss0201", "shocks", {5, 0}, {5, 2}, never, 0},
      {"TowerBoss0301", "breath", {7, 0}, {7, 0}, 0.7, 1},        {"TowerBoss0301", "breath", {9.4f, 0}, {9.4f, 0}, never, 0},
      {"TowerBoss0301", "breath", {3, 0}, {3, 2.5f}, never, 0},   {"TowerBoss0300", "snowball", {4, 0}, {4, 0}, 1.4, 1},
      {"TowerBoss0300", "snowball", {4, 0}, {4, 2.5f}, never, 0}, {"TowerBoss0200", "bounce ball", {4, 0}, {4, 0}, 1.22, 1},
      {"TowerBoss0900", "illusion", {5, 0}, {5, 0}, 0.68, 1},     {"TowerBoss0900", "illusion", {5, 0}, {5, 2}, never, 0},
      {"TowerBoss0400", "bounce", {5, 0}, {5, 0}, 0.78, 1},       {"TowerBoss0400", "bounce", {2, 4}, {8, 0}, 0.98, 1},
      {"TowerBoss0400", "bounce", {2, 4}, {11, 5}, never, 0},     {"TowerBoss0400", "bounce", {2, 4}, {4, 0}, never, 0},
  };
  for (auto& c : cases) {
    SCOPED_TRACE(std::string(c.skill) + " at " + std::to_string(c.then.x) + ", " + std::to_string(c.then.y));
    vec2 from = middle - vec2(4, 0);
    auto& boss = Meet(c.boss, from);
    Blows blows = FeelSkill(boss, from, from + c.hero, from + c.then);
    EXPECT_NEAR(blows.first, c.first, 0.05);
    EXPECT_EQ(blows.hits, c.times);
    boss.object().Destroy();
    // Two seconds pass before the next case, so that less of this skill reaches into it.
    game.Run(2);
  }
}

// He sees the warning, needs a quarter of a second to react and then walks straight up or down.
// None of the next 40 steps may hurt him, and each way is tried against a new boss.
TEST_F(MiddleBosses, WhoWalksAtOnceComesOutOfTheirCharge) {
  Alone();
  for (Key way : {Key::UpArrow, Key::DownArrow}) {
    // The walk of the round before has moved him, so he is put back to keep the 3 between him and
    // the boss.
    hero.object().SetPosition(place);
    auto& boss = Meet("TowerBoss0000", place + vec2(3, 0));
    auto lane = boss.Find("AttackBox")->Get<Danger>();
    ASSERT_TRUE(game.RunUntil([&] { return lane->IsShown(); }, 5));
    game.Run(0.25);   // until he has seen it
    PressKey(way, true);
    for (int step = 0; step < 40; ++step) EXPECT_FALSE(HitInThisStep());
    // Without this the up key would still be down when the second round presses the down key.
    PressKey(way, false);
    boss.object().Destroy();
  }
}

TEST_F(MiddleBosses, TheirBallsRollAlongAWall) {
  Alone();
  // The boss is 3.5 to the left and 0.7 lower, so the way to him rises by one in five, towards the
  // wall he stands under.
  const vec2 stands = UnderAWall(), from = stands - vec2(3.5f, 0.7f);
  for (const char* name : {"TowerBoss0200", "TowerBoss0300"}) {
    auto& boss = Meet(name, from);
    EXPECT_EQ(FeelSkill(boss, from, stands, stands).hits, 1) << name;
    boss.object().Destroy();
    game.Run(2);
  }
}

// Doorways are open, and it dashes further than its room is wide.
TEST_F(MiddleBosses, TheBouncerStaysInItsRoom) {
  // This has length 1 and points from the middle to the next room, so 3 and 5 along it put him in
  // line with the open doorway.
  vec2 door = glm::normalize(floor.RoomCenter(floor.GetNextRoom(floor.firstPos)) - middle);
  for (float away : {3.0f, 5.0f}) {
    auto& boss = Meet("TowerBoss0400", middle);
    FeelSkill(boss, middle, middle + door * away, middle + door * away);
    // Without signs, one limit serves all four directions: an end at (-2, -9.6) gives 9.6 and
    // fails. What the hero felt does not matter here.
    vec2 from = glm::abs(boss.object().Position() - middle);
    EXPECT_LT(std::max(from.x, from.y), 9.5f);
    boss.object().Destroy();
  }
}

// With his back to the lowest wall, a landing place behind him would have a y below 0. The same
// boss uses its skill eight times, and FeelSkill puts both back before each one.
TEST_F(MiddleBosses, TheThiefNeverLeapsBehindTheOuterWall) {
  Alone();
  PressKey(Key::DownArrow, true);
  game.Run(3);
  PressKey(Key::DownArrow, false);
  const vec2 stands = hero.object().Position(), from = stands + vec2(0, 4);
  // If he did not get down to the wall, there would be room behind him and the test would prove
  // nothing, so it stops here.
  ASSERT_LT(stands.y, 0.5f);   // the lowest wall there is
  auto& boss = Meet("TowerBoss0800", from);
  for (int skill = 0; skill < 8; ++skill) {
    boss.SetPattern(true);
    FeelSkill(boss, from, stands, stands);
    EXPECT_GT(boss.object().Position().y, 0);
  }
}

// His arrows push and hold them, but never off.
TEST_F(MiddleBosses, AttackWhoeverStandsAndShoots) {
  floor.DisableMagicCircle();   // nobody else to shoot at, and nobody who helps
  floor.knightNPC0->SetActive(false);
  floor.knightNPC1->SetActive(false);
  int soon = 0;   // long before their skill is due
  // Thirteen towers with two kinds each make 26 bosses. Tower 4 with kind 1 gives TowerBoss0401.
  for (int tower = 0; tower < 13; ++tower)
    for (int kind = 0; kind < 2; ++kind) {
      char name[24];
      std::snprintf(name, sizeof name, "TowerBoss%02d%02d", tower, kind);
      hero.object().SetPosition(middle + vec2(4, 0));
      auto& boss = Meet(name, middle - vec2(4, 0));
      // A million life points keep the arrows from killing it before it has had its 15 seconds to
      // attack.
      boss.mInfo->maxHP = boss.mInfo->curHP = 1000000;
      PressKey(Key::Space, true);
      const double began = GameTime();
      bool attacked = game.RunUntil(
          [&] {
            // This runs whenever the condition is checked, so that he survives to go on shooting.
            hero.RecoveryHP(1000, false);
            return boss.attackOn || boss.skillOn;
          },
          15);
      PressKey(Key::Space, false);
      EXPECT_TRUE(attacked) << name;
      // A comparison adds 1 or 0. A boss that lets all 15 seconds pass adds nothing.
      soon += GameTime() - began < 4;
      EXPECT_LT(boss.mInfo->GetCurHpPercent(), 1) << name << " was never hit";
      boss.object().Destroy();
      game.Run(1);
    }
  EXPECT_GE(soon, 18);
}
