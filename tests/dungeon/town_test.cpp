/*
 * Each test starts its own game, lets it run for a tenth of a second so that the start room is
 * built, and then looks at what the town puts there: shop, circle, goddess, quest marks and health
 * bars. The dungeon system is asked for the figures, while the stage manager decides which floor
 * is entered. Where progress matters it is written to the preferences first, because the stage
 * change reads it.
 */
#include <set>
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/player_info.h"
#include "monsters/monster_info.h"
#include "monsters/monster_manager.h"
#include "platform/devices/storage.h"
#include "test_game.h"

using Tower = StageManager::Tower;

TEST(Town, IsOpenUpToOneTowerBeyondTheLastBossBeaten) {
  TestGame game;
  game.Run(0.1);
  auto& dungeon = the<DungeonGenerationSystem>();
  struct {
    int beaten;
    Tower at;
    bool open, goddess;
  } cases[] = {{0, {TowerType::Tower1, 1, 0}, true, false},
               {0, {TowerType::Tower2, 1, 0}, false, false},
               {4, {TowerType::Tower5, 1, 0}, true, false},
               {12, {TowerType::Tower0, 1, 1}, true, true},
               {12, {TowerType::Tower1, 1, 1}, false, false}};
  // With 0 bosses beaten the town is open in Tower1 and closed in Tower2; with 4 it is still open
  // in Tower5. The progress has to be stored before ChangeStage, which settles what is switched
  // on.
  for (auto& c : cases) {
    Preferences::SetInt("LastClearTowerBoss", c.beaten);
    the<StageManager>().ChangeStage(c.at);
    SCOPED_TRACE(c.beaten);
    EXPECT_EQ(dungeon.shopNPC->ActiveSelf(), c.open);
    EXPECT_EQ(dungeon.yellowMagicCircle->ActiveSelf(), c.open);
    EXPECT_EQ(dungeon.goddessNPC->ActiveSelf(), c.goddess);
    EXPECT_EQ(dungeon.magicRoomPos != DungeonGenerationSystem::kNoRoom, c.open);
  }
}

TEST(Town, TheQuestGiversMarksGiveWayToACompleteQuest) {
  TestGame game;
  game.Run(0.1);
  auto& dungeon = the<DungeonGenerationSystem>();
  auto marks = [&] {
    return std::pair{dungeon.questNPC->Find("Question")->ActiveSelf(), dungeon.questNPC->Find("Exclamation")->ActiveSelf()};
  };
  // 1 shows the question mark and 2 the exclamation mark. A 1 that comes after a 2 changes
  // nothing, and 0 clears both.
  dungeon.QuestNpcMarkOn(1);
  EXPECT_EQ(marks(), (std::pair{true, false}));
  dungeon.QuestNpcMarkOn(2);
  dungeon.QuestNpcMarkOn(1);
  EXPECT_EQ(marks(), (std::pair{false, true}));
  dungeon.QuestNpcMarkOn(0);
  EXPECT_EQ(marks(), (std::pair{false, false}));
}

TEST(Town, TheCircleHealsATenthEveryTwoSeconds) {
  TestGame game;
  game.Run(0.1);
  auto& dungeon = the<DungeonGenerationSystem>();
  auto& hero = the<PlayerInfo>();
  hero.object().SetPosition(dungeon.GetRoomAreaMinPos(dungeon.firstPos));
  game.Run(2);   // the circle forgets him
  hero.TakenDamage(hero.GetMaxHP() / 2, {0, 0}, false, -1);
  int tenth = hero.GetMaxHpPer(0.1f), before = hero.GetCurHP();
  // The hero needs more than three tenths missing; otherwise full health would cut the healing
  // short and the sums below would not hold.
  ASSERT_LT(before, hero.GetMaxHP() - 3 * tenth);
  hero.object().SetPosition(dungeon.yellowMagicCircle->Position());
  game.Run(0.1);
  EXPECT_EQ(hero.GetCurHP(), before + tenth);
  game.RunUntil([&] { return hero.GetCurHP() >= before + 2 * tenth; }, 2.1);
  EXPECT_GE(hero.GetCurHP(), before + 2 * tenth);
}

TEST(Town, TheCircleServesMonstersToo) {
  TestGame game;
  game.Run(0.1);
  auto& dungeon = the<DungeonGenerationSystem>();
  auto& monsters = the<MonsterManager>();
  monsters.CreateNormalMonsterTargetPos(dungeon.firstPos, dungeon.GetRoomAreaMinPos(dungeon.firstPos), false);
  auto goblin = monsters.GetActiveMonsters(dungeon.firstPos).back()->Get<MonsterInfo>();
  game.Run(0.1);
  goblin->curHP = 1;
  goblin->object().SetPosition(dungeon.yellowMagicCircle->Position());
  game.Run(0.1);
  EXPECT_EQ(goblin->curHP, 1 + goblin->maxHP / 10);
}

TEST(Town, HealthBarsEmptyTowardsTheSameSideWhicheverWayTheirOwnersLook) {
  TestGame game;
  game.Run(0.1);
  auto& dungeon = the<DungeonGenerationSystem>();
  std::set<bool> turned;
  for (int floor = 0; floor < 8; ++floor) {
    the<StageManager>().ChangeStage(Tower{TowerType::Tower0, 1, 0});
    game.Run(1.5);
    // Both facings must turn up within the eight visits, or the check of the bars would have
    // proved nothing about a mirrored owner.
    turned.insert(dungeon.puppetNPC->Mirrored());
    for (auto* one : {&dungeon.puppetNPC, &dungeon.knightNPC0, &dungeon.knightNPC1}) EXPECT_FALSE((*one)->Find("HealthBar")->Mirrored());
  }
  EXPECT_EQ(turned.size(), 2u);
}
