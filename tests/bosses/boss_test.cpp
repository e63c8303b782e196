/*
 * Lets the hero meet bosses, their projectiles and the lords of other worlds in simulated time,
 * and checks when blows fall, how many land and what remains after a death. Bosses adds meeting a
 * boss and waiting for its skill to the common Fight fixture, and Lords adds entering a world and
 * waiting for a named skill. The tests step the game until a condition holds or time runs out.
 * Many conditions heal the hero whenever they are asked, so that a long wait doesn't kill him.
 */
#include "bosses/dark_rune_info.h"
#include "bosses/enemy_fire_ball.h"
#include "bosses/enemy_hit_area.h"
#include "bosses/enemy_illusion_attack.h"
#include "bosses/enemy_snow_ball.h"
#include "bosses/final_boss.h"
#include "bosses/grim_reapers.h"
#include "bosses/purple_shooter.h"
#include "bosses/skilled_monster_action.h"
#include "core/directions.h"
#include "core/stage_manager.h"
#include "fight.h"
#include "hero/body/char_controller.h"
#include "monsters/boss_monster_info.h"
#include "monsters/chest_info.h"
#include "monsters/creation_object.h"
#include "monsters/monster_manager.h"
#include "platform/devices/storage.h"
#include "platform/drawing/animator.h"
#include "platform/drawing/sprite_renderer.h"

struct Bosses : Fight {
  // The offset is counted from place, which the tests also use as the hero's spot.
  SkilledMonsterAction& Meet(const std::string& name, vec2 from, int power = 0) {
    return Fight::Meet<SkilledMonsterAction>(name, place + from, power);
  }
  bool WaitForSkill(SkilledMonsterAction& boss) {
    // Gives up after 60 seconds. The healing inside the condition keeps him alive until the skill
    // begins.
    return game.RunUntil(
        [&] {
          hero.RecoveryHP(1000, false);
          return boss.skillOn;
        },
        60);
  }
};

TEST_F(Bosses, AMiddleBossChargesAndSavesItsSkill) {
  auto& boss = Meet("TowerBoss0000", {5, 0});
  EXPECT_TRUE(game.RunUntil([&] { return boss.attackOn && boss.nowSuperArmor; }, 6));
  vec2 there = boss.object().Position();
  // Ten times the push that breaks the skill further down, yet under super armour it must not
  // count.
  boss.PushMonster({30000, 0});   // nothing moves it now
  EXPECT_FALSE(boss.pushed);
  EXPECT_TRUE(game.RunUntil([&] { return hero.GetCurHP() < hero.GetMaxHP(); }, 3)) << "it went through him from " << there.x;
  // No skill may begin while the counter is below 7.
  while (boss.delayCnt < 7) {
    EXPECT_FALSE(boss.skillOn);
    game.Run(0.1);
  }
  EXPECT_TRUE(WaitForSkill(boss));
  game.Run(1.6);   // it has thrown, its armour is down
  boss.PushMonster({3000, 0});
  EXPECT_FALSE(boss.skillOn) << "a push ends it";
}

TEST_F(Bosses, ASnowballHurtsOncePushesOnAndBursts) {
  // Lies 2 units to the right of him and is sent left, so it has to roll over him.
  auto& ball = Copy("Prefabs/SnowBall", *FindInScene("Effects"), place + vec2(2, 0.5f));
  ball.Get<EnemySnowBall>()->SetAttack(10, {-1, 0});
  game.Run(0.6);
  EXPECT_EQ(hero.GetCurHP(), hero.GetMaxHP()) << "it lies armed";
  // Brings the time to 1.1 seconds: the hit must fall between 0.6 and here.
  game.Run(0.5);
  int rolled = hero.GetCurHP();
  EXPECT_LT(rolled, hero.GetMaxHP());
  EXPECT_TRUE(the<CharController>().frozenIng);
  game.Run(0.4);
  // At least, not equal, so that regained points don't fail the test. A second hit would.
  EXPECT_GE(hero.GetCurHP(), rolled);
  game.Run(2);
  EXPECT_FALSE(ball.Active());
}

TEST_F(Bosses, NobodyIsSafeFromBallsUnderAWall) {
  Alone();
  // The balls start 4 units to his left, and each has 2 seconds to reach him there.
  const vec2 stands = UnderAWall();
  for (const char* path : {"Prefabs/EnemyFireBall", "Prefabs/EnemyWarlockBall", "Prefabs/EnemyRedFallower"}) {
    auto& ball = Copy(path, *FindInScene("Effects"), stands + vec2(-4, 0.5f));
    ball.Get<EnemyFireBall>()->SetAttack(10, 1);
    EXPECT_TRUE(game.RunUntil([&] { return hero.GetCurHP() < hero.GetMaxHP(); }, 2)) << path;
    ball.Destroy();
    // Time, place and health are put back so that the next ball meets the same hero.
    game.Run(2);
    hero.object().SetPosition(stands);
    hero.RecoveryHP(1000, false);
  }
}

TEST_F(Bosses, WallsEndWhatTheDarkLordThrows) {
  Alone();
  hero.object().SetPosition(middle - vec2(5, 0));   // out of its way
  for (const char* path : {"Prefabs/DarkLordSpear", "Prefabs/DarkLordBullet"}) {
    SCOPED_TRACE(path);
    auto& shot = Copy(path, *FindInScene("Effects"), middle);
    shot.Get<EnemyIllusionAttack>()->SetAttack(10, {0, 1});
    // First it must fly more than 3 units up. Otherwise a shot that ended at its start would pass
    // the checks below.
    ASSERT_TRUE(game.RunUntil([&] { return shot.Position().y > middle.y + 3; }, 2));
    EXPECT_TRUE(game.RunUntil([&] { return shot.Find("EndEffect")->Active(); }, 0.6));
    EXPECT_LT(shot.Position().y, middle.y + 12);
    shot.Destroy();
  }
}

TEST_F(Bosses, OneCastHurtsOnce) {
  // The three areas share this list of who was struck, which makes them one cast.
  auto struck = std::make_shared<HitList>();
  for (int i = 0; i < 3; ++i)
    Copy("Prefabs/EnemySpikeGround", *FindInScene("Effects"), place + vec2(0, 0.5f)).Get<EnemyHitArea>()->SetAttack(10, {100, 0}, struck);
  game.Run(0.4);
  EXPECT_EQ(hero.GetCurHP(), hero.GetMaxHP()) << "it warns first";
  game.Run(0.2);
  int once = hero.GetMaxHP() - hero.GetCurHP();
  EXPECT_GT(once, 0);
  // With an attack of 10, a loss under 20 points to one blow and not to three.
  EXPECT_LT(once, 20);
}

TEST_F(Bosses, ATowersFallIsRecordedEvenIfItsFloorIsLeftAtOnce) {
  auto& boss = Meet("TowerBoss0002", {8, 0});
  EXPECT_EQ(boss.mInfo->Get<BossMonsterInfo>()->bossName, "Master of the Old Keep");
  boss.mInfo->DeadMonster();
  game.Run(0.1);
  // The fall isn't counted yet after 0.1 seconds. Switching the boss off, as leaving its floor
  // does, must count it at once.
  EXPECT_EQ(Preferences::GetInt("KilledMonster"), 0);
  boss.object().SetActive(false);
  EXPECT_EQ(Preferences::GetInt("KilledMonster"), 1);

  auto& last = Meet("TowerBoss1202", {8, 0});
  last.mInfo->DeadMonster();
  game.Run(1.5);
  // The number of the tower is stored while the boss is still active.
  EXPECT_EQ(Preferences::GetInt("LastClearTowerBoss"), 12);
  game.Run(1);
  last.object().SetActive(false);
  // The second boss adds exactly one, although it was switched off long after its death.
  EXPECT_EQ(Preferences::GetInt("KilledMonster"), 2);
}

// ---- when, how far and how often each hurts a hero who doesn't move
TEST_F(Bosses, TheLongerABossDrawsBackTheLaterItsBlowFalls) {
  static constexpr struct {
    const char* boss;
    // Seconds, of which the test takes off 0.22 to get the moment of the hit.
    double windUp;
  } rows[] = {{"TowerBoss0002", 1.45}, {"TowerBoss0102", 1.2}, {"TowerBoss0302", 1.75}, {"TowerBoss0502", 1.3},  {"TowerBoss0802", 1.1},
              {"TowerBoss1202", 1.5},  {"OtherBoss0000", 1.9}, {"OtherBoss0300", 1.85}, {"OtherBoss0400", 1.65}, {"OtherBoss0801", 1.5}};
  for (auto& row : rows) {
    SCOPED_TRACE(row.boss);
    auto& boss = Meet(row.boss, {2, 0});
    ASSERT_TRUE(game.RunUntil([&] { return boss.attackOn; }, 5));
    // He stands 1.6 units to the left of wherever the boss has stopped to strike.
    Blows blows = Feel(boss, boss.attackOn, 2, boss.object().Position() - vec2(1.6f, 0));
    EXPECT_EQ(blows.hits, 1);
    // For 1.45 the blow is expected at 1.23 seconds, and 1.18 to 1.28 will do.
    EXPECT_NEAR(blows.first, row.windUp - 0.22, 0.05);
    boss.object().Destroy();
  }
}

TEST_F(Bosses, EverySkillHurtsInItsMoment) {
  static constexpr struct {
    const char* boss;
    // How far apart the two stand when the skill begins.
    float away;
    double first, last;   // between these seconds comes the first hit
    int least, most;      // hits
  } rows[] = {
      {"TowerBoss0002", 4, 2.95, 3.1, 5, 5},   // the spike, then four of the fire's five
      {"TowerBoss0102", 4, 1.85, 2.1, 1, 1},   // he dashes
      {"TowerBoss0202", 6, 2.4, 3.4, 3, 3},     {"TowerBoss0302", 5, 1.3, 1.45, 1, 1},
      {"TowerBoss0402", 6, 2.9, 3.05, 4, 4},    {"TowerBoss0502", 5, 2.2, 3, 1, 1},
      {"TowerBoss0602", 6, 2.5, 2.9, 10, 43},   {"TowerBoss0702", 5, 1.5, 1.9, 1, 1},
      {"TowerBoss0802", 5, 0.9, 1.1, 4, 4},     {"TowerBoss1002", 6, 4.1, 5.2, 1, 13},
      {"TowerBoss1102", 6, 1, 1.8, 5, 6},       {"TowerBoss1202", 4, 4.9, 5.4, 6, 12},   // some at once
      {"OtherBoss0000", 6, 2.8, 4.3, 5, 5},     {"OtherBoss0100", 4, 2.75, 2.9, 1, 12},
      {"OtherBoss0200", 2.4f, 1.35, 1.5, 9, 9},   // four of the snow, five of the waves
      {"OtherBoss0400", 6, 3, 3.6, 5, 6},       {"OtherBoss0800", 3, 1.6, 1.75, 1, 1},
      {"OtherBoss0300", 3, 3.4, 3.55, 1, 9},   // the shake; then its shooter
  };
  Alone();
  for (auto& row : rows) {
    SCOPED_TRACE(row.boss);
    auto& boss = Meet(row.boss, {3, 0}, 5);
    // Half to either side of place: with 6 units the boss stands 3 to the left and the hero 3 to
    // the right.
    const vec2 half(row.away / 2, 0);
    ASSERT_TRUE(game.RunUntil(
        [&] {
          // Keeps the counter high enough for a skill, without lowering it if it is higher
          // already.
          boss.delayCnt = std::max(boss.delayCnt, 35);
          // Both are put back at every step, so the distance is exact at the moment the skill
          // starts.
          boss.object().SetPosition(place - half);
          hero.object().SetPosition(place + half);
          hero.RecoveryHP(1000, false);
          return boss.skillOn;
        },
        30));
    Blows blows = Feel(boss, boss.skillOn, 11, place + half);
    EXPECT_GE(blows.first, row.first);
    EXPECT_LE(blows.first, row.last);
    EXPECT_GE(blows.hits, row.least);
    EXPECT_LE(blows.hits, row.most);
    boss.object().Destroy();
    hero.object().SetPosition(place);
    // Gives what this boss has thrown time to end before the next one is measured.
    game.Run(3);
  }
}

// Whoever stands still and shoots holds nobody off for long.
TEST_F(Bosses, EveryBossAttacksAnArcherWhoStays) {
  // Eight bosses of other worlds, joined below by one for each of the 13 towers.
  std::vector<std::string> bosses{"OtherBoss0000", "OtherBoss0100", "OtherBoss0200", "OtherBoss0300",
                                  "OtherBoss0400", "OtherBoss0800", "OtherBoss0801", "OtherBoss1100"};
  // Pads the tower to two digits: 3 gives TowerBoss0302 and 12 gives TowerBoss1202.
  for (int tower = 0; tower < 13; ++tower)
    bosses.push_back("TowerBoss" + std::string(tower < 10 ? "0" : "") + std::to_string(tower) + "02");
  Alone();
  // Held down through all the fights and let go only after the last.
  PressKey(Key::Space, true);
  for (auto& name : bosses) {
    SCOPED_TRACE(name);
    auto& boss = Meet(name, {6, 0}, 1);
    EXPECT_TRUE(game.RunUntil(
        [&] {
          hero.RecoveryHP(1000, false);
          // He is set back at every step, so no push can carry him out of reach.
          hero.object().SetPosition(place);
          return boss.attackOn || boss.skillOn;
        },
        15));
    boss.object().Destroy();
  }
  PressKey(Key::Space, false);
}

TEST_F(Bosses, TheSwordsOfAFallenKnightDontHangOn) {
  Alone();
  auto& knight = Meet("OtherBoss0400", {6, 0}, 1);
  ASSERT_TRUE(WaitForSkill(knight));
  // Lets the skill run for 2 seconds, so that swords are out when he dies.
  game.Run(2);
  knight.mInfo->DeadMonster();
  game.Run(2.5);
  // Other things may remain among the effects. Only active ones that carry an illusion attack
  // count.
  for (auto& thrown : FindInScene("Effects")->Children()) EXPECT_FALSE(thrown->Active() && thrown->Get<EnemyIllusionAttack>());
}

TEST_F(Bosses, AHitInTimeKeepsTheHealerFromHealing) {
  Alone();
  // The first push comes early enough to stop the healing, the second too late.
  for (double hit : {1.0, 3.6}) {   // then it wears its armour
    auto& healer = Meet("OtherBoss0802", {6, 0});
    ASSERT_TRUE(WaitForSkill(healer));
    // Half its health leaves room to see the healing, which would bring it to 0.8.
    healer.mInfo->curHP = healer.mInfo->maxHP.Scaled(0.5);
    game.Run(hit);
    healer.PushMonster({900, 0});
    // Both rounds end 4 seconds after the skill began, whenever the push came.
    game.Run(4 - hit);
    EXPECT_NEAR(healer.mInfo->GetCurHpPercent(), hit < 3.5 ? 0.5 : 0.8, 0.01);
    EXPECT_EQ(healer.skillOn, hit > 3.5) << "then it rests for some seconds";
    healer.object().Destroy();
  }
}

TEST_F(Bosses, WhoAppearsBesideTheHeroLeavesHimRoomByAWallAndInADoorway) {
  Alone();
  const auto& rooms = the<MonsterManager>();
  auto& boss = Fight::Meet<SkilledMonsterAction>("TowerBoss0802", middle, 1);
  // One place is 1 unit inside the left wall, the other 2 units beyond the right edge of the room,
  // in the doorway.
  for (float x : {rooms.GetRoomMinPos(floor.firstPos).x + 1, rooms.GetRoomMaxPos(floor.firstPos).x + 2}) {
    const vec2 stands(x, middle.y);
    int leaps = 0;
    for (double passed = 0; passed < 40; passed += kStepSeconds) {
      boss.object().SetPosition(middle);
      hero.object().SetPosition(stands);
      hero.RecoveryHP(1000, false);
      game.Run(kStepSeconds);
      // The boss was put in the middle just before this step, so a distance of 1 or more means
      // that it has leapt.
      if (glm::distance(boss.object().Position(), middle) < 1) continue;
      ++leaps;
      EXPECT_GT(glm::distance(boss.object().Position(), stands), 1.9f);
    }
    // Without enough leaps the check on the distance would have proved little.
    EXPECT_GE(leaps, 4);
  }
}

// A hit takes a small share, and a new phase begins with a show in which nothing hurts.
TEST_F(Bosses, TheDarkLordFightsInPhases) {
  auto lord = Meet("OtherBoss0700", {6, 0}, 1).mInfo->Get<FinalBossMonsterInfo>();
  game.Run(3);
  // Strikes for his whole health, yet the first phase has to outlast more than 15 of these.
  auto hit = [&] { lord->Strike(lord->maxHP); };
  int hits = 0;
  for (; lord->nowPhase == 0; ++hits) hit();
  EXPECT_GT(hits, 15);
  EXPECT_TRUE(game.RunUntil(
      [&] {
        hero.RecoveryHP(1000, false);
        return lord->changePhasing;
      },
      20));   // it ends its skill first
  auto before = lord->GetCurHpPercent();
  // The same blow that took a share before must take nothing during the show.
  hit();
  EXPECT_EQ(lord->GetCurHpPercent(), before);
  EXPECT_EQ(lord->Find("body/Img")->Get<Figure>()->picture, "monster/OtherBoss0700-1") << "he has grown horns";

  vec2 there = lord->object().Position();   // at last he dodges
  int steps = 0;
  EXPECT_TRUE(game.RunUntil(
      [&] {
        hero.RecoveryHP(1000, false);
        if (lord->nowPhase < 2 || ++steps % 8 == 0) hit();
        // exchange gives back the place of the step before and keeps the new one. More than 3
        // units between two steps is a dodge, not a walk.
        vec2 before = std::exchange(there, lord->object().Position());
        return lord->nowPhase == 2 && lord->changePhasing && glm::distance(before, there) > 3;
      },
      60));
}

// ---- the lords in their own halls
struct Lords : Bosses {
  FinalBossMonsterInfo& Enter(int world, int phase = 0, int difficulty = 0) {
    StageTables::OtherWorld there{static_cast<OtherWorldType>(world), 1, difficulty};
    // ChangeStage refuses a world that isn't the set target, so this has to come first.
    the<StageManager>().SetOtherInfo(there);
    the<StageManager>().ChangeStage(there);
    game.Run(0.2);
    auto lord = FindInScene("Monsters")->GetInChildren<FinalBossMonsterInfo>();
    // The phase is set directly, so a test of a later phase needn't fight through the earlier
    // ones.
    lord->amountPower = 1, lord->nowPhase = phase;   // nobody dies of waiting
    lord->Get<SkilledMonsterAction>()->SpecialMonsterPatternOn();
    return *lord;
  }
  void Clear() {   // of the monsters that it has called
    // Only the final boss stays. The rest are switched off, not killed.
    for (auto& monster : the<MonsterManager>().GetActiveMonsters({0, 0}))
      if (!monster->Get<FinalBossMonsterInfo>()) monster->SetActive(false);
  }
  bool Casts(FinalBossMonsterInfo& lord, const char* skill) {
    auto pose = lord.GetInChildren<Animator>();
    // Waits up to 300 seconds, since other skills may come before the wanted one. The counter is
    // held at 20 so that they follow quickly.
    return game.RunUntil(
        [&] {
          Clear();
          hero.RecoveryHP(1000, false);
          lord.Get<SkilledMonsterAction>()->delayCnt = 20;
          return pose->Plays(skill);
        },
        300);
  }
};

TEST_F(Lords, WhatTheyHaveRaisedFallsWithThem) {
  for (int world : {7, 9}) {
    SCOPED_TRACE(world);
    auto& lord = Enter(world, 1);
    // Counts the active ones among the effects, as a fallen one may still hang there switched off.
    auto stand = [] {
      int all = 0;
      for (auto& thing : FindInScene("Effects")->AllInChildren<CountedMonsterInfo>()) all += thing->object().Active();
      return all;
    };
    // More than two must stand before he dies, else there would be nothing to fall with him.
    EXPECT_TRUE(game.RunUntil([&] { return Clear(), hero.RecoveryHP(1000, false), stand() > 2; }, 300));
    lord.DeadMonster();
    game.Run(2.2);
    EXPECT_EQ(stand(), 0);
    // Seals that they had laid on the hero must be gone as well.
    EXPECT_FALSE(hero.GetSealStatus(1) || hero.GetSealStatus(2));
    EXPECT_TRUE(lord.object().Active() && lord.GetInChildren<Animator>()->Alpha() == 1) << "he lies there";
  }
}

TEST_F(Lords, TheDragonHowlsThenSignsAppearThenMonsters) {
  auto& dragon = Enter(9);
  ASSERT_TRUE(Casts(dragon, "Summon"));
  // The three moments below are measured from this one start, so they also prove the order.
  const double began = GameTime();
  // Gives -1 when nothing happens within 5 seconds, which fails the comparison.
  auto after = [&](const std::function<bool()>& happens) { return game.RunUntil(happens, 5) ? GameTime() - began : -1; };
  EXPECT_NEAR(after([&] { return dragon.Find("Howl")->Active(); }), 2.15, 0.05);
  EXPECT_NEAR(after([] { return FindInScene("Effects/SummonMonsterEffect(Clone)")->Active(); }), 2.3, 0.05);
  // More than one, because the dragon itself is counted. Casts has switched the others off.
  EXPECT_NEAR(after([] { return the<MonsterManager>().GetActiveMonsters({0, 0}).size() > 1; }), 2.5, 0.05);
}

TEST_F(Lords, SkillsHurtTheDragonMoreWhereNothingElseWould) {
  auto& dragon = Enter(9);
  game.Run(1.2);
  // Difficulty and the share of the usual damage that gets through.
  for (auto [difficulty, share] : std::map<int, double>{{0, 0.9}, {3, 0.3}, {5, 0.1}, {6, 1}, {7, 1}}) {
    SCOPED_TRACE(difficulty);
    dragon.difficultItem = difficulty;
    double least = 1;   // the others were critical
    for (int hit = 0; hit < 12; ++hit) {
      // Refilled before each blow, so that the twelve can be compared.
      dragon.curHP = dragon.maxHP;
      dragon.Strike(dragon.maxHP, {0, 0}, {.skill = true});
      least = std::min(least, 1 - dragon.GetCurHpPercent());
    }
    // At difficulty 3 a plain hit takes 0.04 * 0.3 = 0.012 of its health, give or take 0.00045.
    EXPECT_NEAR(least, 0.04 * share, 0.0015 * share);
  }
}

TEST_F(Lords, TheDragonFillsItsHall) {
  auto& dragon = Enter(9, 1);
  auto& rooms = the<MonsterManager>();
  const vec2 low = rooms.GetRoomMinPos({0, 0}), far = low + vec2(3, 7.5f);   // on the middle of five lines of swords
  auto& action = *dragon.Get<SkilledMonsterAction>();

  ASSERT_TRUE(Casts(dragon, "TwoHandShake"));   // three shakes, each once
  dragon.amountPower = 5;
  // The watch lasts 5.6 seconds, and the first of the three hits has to fall between 2.6 and 3.0.
  Blows shakes = Feel(action, action.skillOn, 5.6, far);
  EXPECT_EQ(shakes.hits, 3);
  EXPECT_NEAR(shakes.first, 2.8, 0.2);
  dragon.isAlive = true;

  ASSERT_TRUE(Casts(dragon, "HandUpAndDown2"));   // three times four lines of five: between two of them one strikes him, once
  action.DisableSkill();                          // no bombs
  // One hit for each of the three waves. He stands 0.95 higher than before, between two lines.
  EXPECT_EQ(Feel(action, action.skillOn, 8, far + vec2(0, 0.95f)).hits, 3);
  dragon.isAlive = true;

  ASSERT_TRUE(Casts(dragon, "Shout"));   // it throws him to the far wall and leaves him one point
  // Starts 6 units to the left of the dragon, so the throw has to carry him on towards the left
  // wall.
  hero.object().SetPosition(dragon.object().Position() - vec2(6, 0));
  game.Run(2.4);
  EXPECT_EQ(hero.GetCurHP(), 1);
  EXPECT_LT(hero.object().Position().x, low.x + 6);
}

// Five arrows a second don't keep him from his skills, as far as they fly.
TEST_F(Lords, TheDarkLordFightsOnUnderFire) {
  auto& lord = Enter(7);
  auto& action = *lord.Get<SkilledMonsterAction>();
  int skills = 0;
  bool was = false;
  // At one arrow every ten steps and five a second, 3000 steps are a minute.
  for (int step = 0; step < 3000; ++step) {
    hero.RecoveryHP(1000, false);
    // His health is filled up again, so the arrows can neither kill him nor wear him down.
    lord.curHP = lord.maxHP;
    if (step % 10 == 0 && glm::distance(lord.object().Position(), hero.object().Position()) < 14) lord.Strike(1, {-900, 0});
    game.Run(kStepSeconds);
    // Counts beginnings only: a skill that is still on from the step before adds nothing.
    skills += action.skillOn && !was;
    was = action.skillOn;
  }
  EXPECT_GE(skills, 4);
}

TEST_F(Bosses, ARuneFallsAfterFiveHitsHoweverStrong) {
  auto rune = Copy("Prefabs/Monster/DarkRune2", *FindInScene("Effects"), place + vec2(6, 0)).Get<DarkRuneInfo>();
  rune->SetRune(1);
  // Still alive before each of the five, however much the last one dealt. It counts hits, not
  // damage.
  for (int hit = 0; hit < 5; ++hit) {
    EXPECT_TRUE(rune->isAlive);
    rune->Strike(1000000, {0, 0}, {.skill = true});
  }
  EXPECT_FALSE(rune->isAlive);
}

TEST_F(Bosses, ACrystalSealsTheSkillsWhileItStands) {
  auto crystal = Copy("Prefabs/Monster/DragonCrystal0", *FindInScene("Effects"), place + vec2(6, 0)).Get<DragonCrystalInfo>();
  crystal->SetSealMonster(3);
  EXPECT_TRUE(hero.GetSealStatus(1));
  // Twenty blows of 1 are enough to break it, and the seal must go with it.
  for (int hit = 0; hit < 20; ++hit) crystal->Strike(1);
  EXPECT_FALSE(hero.GetSealStatus(1));
}

TEST_F(Bosses, EighteenReapersStandInTheRoomOfDeath) {
  StageTables::OtherWorld there{OtherWorldType::OtherWorld8, 1, 0};
  the<StageManager>().SetOtherInfo(there);
  the<StageManager>().ChangeStage(there);
  game.Run(0.1);
  // The monsters are listed anew in each round, so new reapers are struck too. Those at a quarter
  // or less are spared, since another blow could kill them. At an exact fifth per hit, one goes
  // from 1 to 0.8, 0.6, 0.4 and 0.2 and passes all three marks.
  for (int hit = 0; hit < 12; ++hit)   // each splits at three quarters, half and a quarter
    for (auto& monster : the<MonsterManager>().GetActiveMonsters({0, 0}))
      if (auto reaper = monster->Get<RedGrimReaperMonsterInfo>(); reaper && reaper->GetCurHpPercent() > 0.25f)
        reaper->Strike(reaper->maxHP.Scaled(0.2));
  auto standing = the<MonsterManager>().GetActiveMonsters({0, 0});
  EXPECT_EQ(std::ranges::count_if(standing, [](auto& monster) { return bool(monster->template Get<RedGrimReaperMonsterInfo>()); }), 18);
}

TEST_F(Bosses, WhoeverFellsThemHasClearedTheirWorld) {
  auto& monsters = the<MonsterManager>();
  for (int world = 6; world < 10; ++world) {
    SCOPED_TRACE(world);
    StageTables::OtherWorld there{static_cast<OtherWorldType>(world), 1, 0};
    the<StageManager>().SetOtherInfo(there);
    the<StageManager>().ChangeStage(there);
    game.Run(0.1);
    // The world must start uncleared, or the wait below would prove nothing.
    EXPECT_FALSE(the<StageManager>().ClearConditionMonNumZero());
    // Listed before the blows, so reapers that split off aren't struck in the same round.
    auto standing = monsters.GetActiveMonsters({0, 0});   // a reaper that is split brings no more to count
    for (auto& monster : standing)
      if (auto reaper = monster->Get<RedGrimReaperMonsterInfo>()) reaper->Strike(reaper->maxHP.Scaled(0.3));
    auto chests = [] { return FindInScene("Monsters")->AllInChildren<SpecialTreasureChestInfo>().size(); };
    EXPECT_EQ(chests(), 0u);
    // Listed again, because the reapers that have split off must die too.
    for (auto& monster : monsters.GetActiveMonsters({0, 0}))
      if (auto boss = monster->Get<BossMonsterInfo>()) boss->DeadMonster();
    EXPECT_TRUE(game.RunUntil(
        [&] {
          hero.RecoveryHP(1000, false);
          return the<StageManager>().ClearConditionMonNumZero();
        },
        3));
    // Only world 8 answers its clear with a chest.
    EXPECT_EQ(chests(), world == 8 ? 1u : 0u);
  }
}

// Four gates hold the lord's shield. Each that falls lets something out.
TEST_F(Bosses, TheLordsOfOtherWorldsWakeWhenTheirGatesFall) {
  auto& stages = the<StageManager>();
  auto& monsters = the<MonsterManager>();
  for (int world = 0; world < 5; ++world) {
    SCOPED_TRACE(world);
    StageTables::OtherWorld there{static_cast<OtherWorldType>(world), 1, 0};
    stages.SetOtherInfo(there);
    stages.ChangeStage(there);
    // The condition is never true, so this runs the full half second and heals the hero at every
    // step.
    game.RunUntil([&] { return hero.RecoveryHP(1000, false), false; }, 0.5);
    Ref<OtherWorldBossMonsterInfo> lord;
    for (auto& monster : monsters.GetActiveMonsters({0, 0}))
      if (auto info = monster->Get<OtherWorldBossMonsterInfo>()) lord = info;
    ASSERT_TRUE(lord);
    lord->Strike(1000);
    // While the shield is on, a blow of 1000 takes nothing.
    EXPECT_EQ(lord->curHP, lord->maxHP);
    vec2 stands = lord->object().Position();
    // The force acts on its body directly, not through a push, and still mustn't move it.
    lord->Get<Body>()->AddForce({100000, 0});
    game.Run(0.1);
    EXPECT_EQ(lord->object().Position(), stands) << "its shield pins it";
    int gates = 0;
    for (auto& monster : monsters.GetActiveMonsters({0, 0}))
      if (auto gate = monster->Get<CreationObjectMonsterInfo>()) {
        gate->DeadMonster();
        ++gates;
      }
    EXPECT_EQ(gates, 4);
    EXPECT_TRUE(lord->GetNowShieldOn()) << "its parts break a second later";
    game.RunUntil([&] { return hero.RecoveryHP(1000, false), false; }, 1.1);
    EXPECT_FALSE(lord->GetNowShieldOn());
    // What came out of the gates has to be felled too, so the lord alone doesn't clear the world.
    EXPECT_GT(stages.clearConditionMonNum, 1);
    // The shield is down now, but even a blow of its whole health must not kill it.
    lord->Strike(lord->maxHP);
    EXPECT_TRUE(lord->IsAlive()) << "a hit takes a small share";
  }
}

TEST_F(Bosses, TheUnknownBeingLeavesAShooterBehind) {
  auto& boss = Meet("OtherBoss0300", {4, 0});
  ASSERT_TRUE(WaitForSkill(boss));
  Ref<PurpleShooterMonsterInfo> shooter;
  ASSERT_TRUE(game.RunUntil(
      [&] {
        hero.RecoveryHP(1000, false);
        // The assignment keeps the shooter that ends the wait, for the checks below.
        return bool(shooter = FindInScene("Monsters")->GetInChildren<PurpleShooterMonsterInfo>());
      },
      6));
  // Three hundredths of the boss's health: 10000 would give 300.
  EXPECT_EQ(shooter->maxHP, boss.mInfo->maxHP.Scaled(0.03));
  // With the boss gone, any further loss must come from its shooter.
  boss.object().Destroy();
  EXPECT_TRUE(game.RunUntil([&] { return hero.GetCurHP() < hero.GetMaxHP(); }, 5)) << "it shoots";
  vec2 there = shooter->object().Position();
  // Twice its health is sure to fell it, while the strong push must not move it from its place.
  shooter->Strike(shooter->maxHP * 2, {9000, 0}, {.freezes = true});
  EXPECT_FALSE(shooter->IsAlive());
  EXPECT_EQ(shooter->object().Position(), there);
}
