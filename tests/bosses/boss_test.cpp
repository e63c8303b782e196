#include "bosses/dark_rune_info.h"
#include "bosses/enemy_hit_area.h"
#include "bosses/enemy_snow_ball.h"
#include "bosses/final_boss.h"
#include "bosses/grim_reapers.h"
#include "bosses/purple_shooter.h"
#include "bosses/skilled_monster_action.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "monsters/boss_monster_info.h"
#include "monsters/chest_info.h"
#include "monsters/creation_object.h"
#include "monsters/monster_manager.h"
#include "platform/devices/storage.h"
#include "platform/drawing/sprite_renderer.h"
#include "test_game.h"

struct Bosses : testing::Test {
  TestGame game;
  PlayerInfo& hero = (game.Run(0.1), the<PlayerInfo>());
  vec2 place = hero.object().Position();

  SkilledMonsterAction& Meet(const std::string& name, vec2 from, int power = 0) {   // 0: its own
    auto& boss = Copy("Prefabs/Monster/" + name, *FindInScene("Monsters"), place + from);
    auto info = boss.Get<MonsterInfo>();
    info->SetMonster(false, false);
    if (power > 0) info->amountPower = power;
    ivec2 room = the<DungeonGenerationSystem>().firstPos;
    info->SetRoom(room.x, room.y);
    auto action = boss.Get<SkilledMonsterAction>();
    action->SpecialMonsterPatternOn();
    action->SetPattern(true);
    return *action;
  }
  bool WaitForSkill(SkilledMonsterAction& boss) {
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
  boss.PushMonster({30000, 0});   // nothing moves it now
  EXPECT_FALSE(boss.pushed);
  EXPECT_TRUE(game.RunUntil([&] { return hero.GetCurHP() < hero.GetMaxHP(); }, 3)) << "it went through him from " << there.x;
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
  auto& ball = Copy("Prefabs/SnowBall", *FindInScene("Effects"), place + vec2(2, 0.5f));
  ball.Get<EnemySnowBall>()->SetAttack(10, {-1, 0});
  game.Run(0.6);
  EXPECT_EQ(hero.GetCurHP(), hero.GetMaxHP()) << "it lies armed";
  game.Run(0.5);
  int rolled = hero.GetCurHP();
  EXPECT_LT(rolled, hero.GetMaxHP());
  EXPECT_TRUE(the<CharController>().frozenIng);
  game.Run(0.4);
  EXPECT_GE(hero.GetCurHP(), rolled);
  game.Run(2);
  EXPECT_FALSE(ball.Active());
}

TEST_F(Bosses, OneCastHurtsOnce) {
  auto struck = std::make_shared<HitList>();
  for (int i = 0; i < 3; ++i)
    Copy("Prefabs/EnemySpikeGround", *FindInScene("Effects"), place + vec2(0, 0.5f)).Get<EnemyHitArea>()->SetAttack(10, {100, 0}, struck);
  game.Run(0.4);
  EXPECT_EQ(hero.GetCurHP(), hero.GetMaxHP()) << "it warns first";
  game.Run(0.2);
  int once = hero.GetMaxHP() - hero.GetCurHP();
  EXPECT_GT(once, 0);
  EXPECT_LT(once, 20);
}

TEST_F(Bosses, ATowersFallIsRecordedEvenIfItsFloorIsLeftAtOnce) {
  auto& boss = Meet("TowerBoss0002", {8, 0});
  EXPECT_EQ(boss.mInfo->Get<BossMonsterInfo>()->bossName, "Master of the Old Keep");
  boss.mInfo->DeadMonster();
  game.Run(0.1);
  EXPECT_EQ(Preferences::GetInt("KilledMonster"), 0);
  boss.object().SetActive(false);
  EXPECT_EQ(Preferences::GetInt("KilledMonster"), 1);

  auto& last = Meet("TowerBoss1202", {8, 0});
  last.mInfo->DeadMonster();
  game.Run(1.5);
  EXPECT_EQ(Preferences::GetInt("LastClearTowerBoss"), 12);
  game.Run(1);
  last.object().SetActive(false);
  EXPECT_EQ(Preferences::GetInt("KilledMonster"), 2);
}

// Each hurts the hero who stands near it with its skill, and comes to its end.
TEST_F(Bosses, EveryBossHasASkillThatHurts) {
  for (int tower = 0; tower < 13; ++tower)
    for (int kind = 0; kind < 3; ++kind) {
      char name[24];
      std::snprintf(name, sizeof name, "TowerBoss%02d%02d", tower, kind);
      SCOPED_TRACE(name);
      auto& boss = Meet(name, {3, 0});
      bool hurt = false;
      for (int cast = 0; cast < 4 && !hurt; ++cast) {
        ASSERT_TRUE(WaitForSkill(boss));
        for (double t = 0; t < 6 && !hurt; t += 0.02) {
          hero.RecoveryHP(1000, false);
          game.Run(0.02);
          hurt = hero.GetCurHP() < hero.GetMaxHP();
        }
        EXPECT_TRUE(game.RunUntil(
            [&] {
              hero.RecoveryHP(1000, false);
              return !boss.skillOn;
            },
            8));
      }
      bool calls = name == std::string("TowerBoss0101") || name == std::string("TowerBoss0902");
      EXPECT_TRUE(hurt || calls);
      boss.object().Destroy();
      hero.object().SetPosition(place);
    }
}

TEST_F(Bosses, TheLastBossesHurt) {
  for (const char* name : {"OtherBoss0600", "OtherBoss0700", "OtherBoss0800", "OtherBoss0801", "OtherBoss0900", "OtherBoss1000"}) {
    SCOPED_TRACE(name);
    auto& boss = Meet(name, {1.5f, 0}, 5);
    bool hurt = false;
    EXPECT_TRUE(game.RunUntil(
        [&] {
          hurt = hurt || hero.GetCurHP() < hero.GetMaxHP();
          hero.RecoveryHP(1000, false);
          return hurt;
        },
        60));
    boss.object().Destroy();
    game.Run(8);   // what it threw lands
    hero.object().SetPosition(place);
  }
}

// A hit takes a small share, and a new phase begins with a show in which nothing hurts.
TEST_F(Bosses, TheDarkLordFightsInPhases) {
  auto lord = Meet("OtherBoss0700", {6, 0}, 1).mInfo->Get<FinalBossMonsterInfo>();
  game.Run(3);
  auto hit = [&] { lord->TakenDamage(lord->maxHP, {0, 0}, false, false, nullptr); };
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
  hit();
  EXPECT_EQ(lord->GetCurHpPercent(), before);
  EXPECT_EQ(lord->Find("body/Img")->Get<Figure>()->picture, "monster/OtherBoss0700-1") << "he has grown horns";

  vec2 there = lord->object().Position();   // at last he dodges
  EXPECT_TRUE(game.RunUntil(
      [&] {
        hero.RecoveryHP(1000, false), hit();
        vec2 before = std::exchange(there, lord->object().Position());
        return lord->nowPhase == 2 && lord->changePhasing && glm::distance(before, there) > 3;
      },
      60));
}

TEST_F(Bosses, ARuneFallsAfterFiveHitsHoweverStrong) {
  auto rune = Copy("Prefabs/Monster/DarkRune2", *FindInScene("Effects"), place + vec2(6, 0)).Get<DarkRuneInfo>();
  rune->SetRune(1);
  for (int hit = 0; hit < 5; ++hit) {
    EXPECT_TRUE(rune->isAlive);
    rune->TakenDamage(1000000, {0, 0}, true, false, nullptr);
  }
  EXPECT_FALSE(rune->isAlive);
}

TEST_F(Bosses, ACrystalSealsTheSkillsWhileItStands) {
  auto crystal = Copy("Prefabs/Monster/DragonCrystal0", *FindInScene("Effects"), place + vec2(6, 0)).Get<DragonCrystalInfo>();
  crystal->SetSealMonster(3);
  EXPECT_TRUE(hero.GetSealStatus(1));
  for (int hit = 0; hit < 20; ++hit) crystal->TakenDamage(1, {0, 0}, false, false, nullptr);
  EXPECT_FALSE(hero.GetSealStatus(1));
}

TEST_F(Bosses, EighteenReapersStandInTheRoomOfDeath) {
  StageTables::OtherWorld there{OtherWorldType::OtherWorld8, 1, 0};
  the<StageManager>().SetOtherInfo(there);
  the<StageManager>().ChangeStage(there);
  game.Run(0.1);
  for (int hit = 0; hit < 12; ++hit)   // each splits at three quarters, half and a quarter
    for (auto& monster : the<MonsterManager>().GetActiveMonsters({0, 0}))
      if (auto reaper = monster->Get<RedGrimReaperMonsterInfo>(); reaper && reaper->GetCurHpPercent() > 0.25f)
        reaper->TakenDamage(reaper->maxHP.Scaled(0.2), {0, 0}, false, false, nullptr);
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
    EXPECT_FALSE(the<StageManager>().ClearConditionMonNumZero());
    auto standing = monsters.GetActiveMonsters({0, 0});   // a reaper that is split brings no more to count
    for (auto& monster : standing)
      if (auto reaper = monster->Get<RedGrimReaperMonsterInfo>())
        reaper->TakenDamage(reaper->maxHP.Scaled(0.3), {0, 0}, false, false, nullptr);
    auto chests = [] { return FindInScene("Monsters")->AllInChildren<SpecialTreasureChestInfo>().size(); };
    EXPECT_EQ(chests(), 0u);
    for (auto& monster : monsters.GetActiveMonsters({0, 0}))
      if (auto boss = monster->Get<BossMonsterInfo>()) boss->DeadMonster();
    EXPECT_TRUE(game.RunUntil(
        [&] {
          hero.RecoveryHP(1000, false);
          return the<StageManager>().ClearConditionMonNumZero();
        },
        3));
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
    game.RunUntil([&] { return hero.RecoveryHP(1000, false), false; }, 0.5);
    Ref<OtherWorldBossMonsterInfo> lord;
    for (auto& monster : monsters.GetActiveMonsters({0, 0}))
      if (auto info = monster->Get<OtherWorldBossMonsterInfo>()) lord = info;
    ASSERT_TRUE(lord);
    lord->TakenDamage(1000, {0, 0}, false, false, nullptr);
    EXPECT_EQ(lord->curHP, lord->maxHP);
    int gates = 0;
    for (auto& monster : monsters.GetActiveMonsters({0, 0}))
      if (auto gate = monster->Get<CreationObjectMonsterInfo>()) gate->DeadMonster(), ++gates;
    EXPECT_EQ(gates, 4);
    EXPECT_TRUE(lord->GetNowShieldOn()) << "its parts break a second later";
    game.RunUntil([&] { return hero.RecoveryHP(1000, false), false; }, 1.1);
    EXPECT_FALSE(lord->GetNowShieldOn());
    EXPECT_GT(stages.clearConditionMonNum, 1);
    lord->TakenDamage(lord->maxHP, {0, 0}, false, false, nullptr);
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
        return bool(shooter = FindInScene("Monsters")->GetInChildren<PurpleShooterMonsterInfo>());
      },
      6));
  EXPECT_EQ(shooter->maxHP, boss.mInfo->maxHP.Scaled(0.03));
  boss.object().Destroy();
  EXPECT_TRUE(game.RunUntil([&] { return hero.GetCurHP() < hero.GetMaxHP(); }, 5)) << "it shoots";
  vec2 there = shooter->object().Position();
  shooter->TakenDamage(shooter->maxHP * 2, {9000, 0}, false, true, nullptr);
  EXPECT_FALSE(shooter->IsAlive());
  EXPECT_EQ(shooter->object().Position(), there);
}
