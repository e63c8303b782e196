/*
 * Plays one timed slime floor from entry to the way home: the clock starts at 30 s, an item adds
 * 7, and the result popup stops time until Escape leads back to the tower.
 */
#include "core/stage_manager.h"
#include "hero/body/player_info.h"
#include "monsters/monster_info.h"
#include "monsters/monster_manager.h"
#include "platform/devices/input.h"
#include "screens/hud/char_control_ui.h"
#include "stages/slime_monster_regen_system.h"
#include "test_game.h"

TEST(SlimeRun, PaysLastsAsLongAsItsClockAndLeadsHome) {
  TestGame game;
  game.Run(0.5);
  auto& stages = the<StageManager>();
  auto& hero = the<PlayerInfo>();
  StageManager::OtherWorld world{StageManager::OtherWorldType::SlimeWorld01, 1, 0};
  // ChangeStage enters another world only if the same one was set as pending before.
  stages.SetOtherInfo(world);
  stages.ChangeStage(world);
  auto run = SlimeMonsterRegenSystem::Running();
  EXPECT_FLOAT_EQ(run->GetNowCounter(), 30);
  game.Run(5);
  auto& monsters = the<MonsterManager>();
  EXPECT_GT(monsters.GetNowAmountMonsterNum({0, 0}), 60);
  run->SetPlusSecItem(7, hero.object().Position());
  game.Run(0.1);
  EXPECT_FLOAT_EQ(run->GetMaxTime(), 37);
  EXPECT_FALSE(run->ValidateAndAddTime(8));

  for (auto& slime : monsters.GetActiveMonsters({0, 0})) slime->Get<MonsterInfo>()->DeadMonster();
  EXPECT_GT(hero.GetLevel(), 1);
  hero.SetAmountHP();
  // The condition is asked before each step, so it also heals him each time and he lives until the
  // clock runs out. 45 s is more than the 37 it can last.
  EXPECT_TRUE(game.RunUntil([&] { return hero.RecoveryHP(1000, false), the<CharControlUI>().slimeResultPopupOn; }, 45));
  EXPECT_EQ(TimeScale(), 0);
  game.Tap(Key::Space);
  EXPECT_TRUE(the<CharControlUI>().slimeResultPopupOn) << "he still shot at the slimes";
  game.Run(2);
  game.Tap(Key::Escape);
  game.Run(1.5);
  EXPECT_FALSE(stages.nowStatusInOtherWorld);
  EXPECT_FALSE(SlimeMonsterRegenSystem::Running());
  EXPECT_EQ(TimeScale(), 1);
}
