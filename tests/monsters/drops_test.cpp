// How often enemies leave what, and that they leave what belongs to their tower.
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/bag/duration_system.h"
#include "hero/effect_manager.h"
#include "hero/loot/drop_item_info.h"
#include "monsters/monster_info.h"
#include "platform/devices/storage.h"
#include "test_game.h"

struct Drops : testing::Test {
  TestGame game;
  void SetUp() override {
    the<StageManager>().ChangeStage(StageTables::Tower{TowerType::Tower3, 1, 0});
    game.Run(0.1);
  }
  std::map<std::string, int> Kill(const std::string& name, int times) {   // equipment is counted by its rarity
    auto& floor = the<DungeonGenerationSystem>();
    // A single copy serves for all the kills; SetMonster gives it a new life each time round.
    auto enemy = Copy("Prefabs/Monster/" + name, *FindInScene("Monsters"), floor.RoomCenter(floor.firstPos)).Get<MonsterInfo>();
    std::map<std::string, int> left;
    for (int i = 0; i < times; ++i) {
      enemy->SetMonster(false, true);
      enemy->SetRoom(floor.firstPos.x, floor.firstPos.y);
      enemy->DeadMonster();
      for (auto& drop : FindInScene("Effects")->AllInChildren<DropItemInfo>()) {
        // Other children may carry a DropItemInfo with no item in it.
        if (!drop->itemInfo) continue;
        const bool equipment = drop->itemInfo->itemType == ItemType::Equipment;
        ++left[equipment ? "rarity " + std::to_string(drop->itemInfo->ThisItemRarity()) : NameOf(drop->itemInfo->item)];
        // The last two digits of an equipment's code must be 3 here, as SetUp goes to Tower3: 303
        // would pass, 304 would not.
        EXPECT_TRUE(!equipment || static_cast<int>(drop->itemInfo->item) % 100 == 3) << "it is another tower's";
      }
      // Takes this kill's drops off the scene; otherwise the next round would count them again.
      the<EffectManager>().AllDisableEffectsWithStageEnd();
    }
    return left;
  }
};

TEST_F(Drops, ComeAsOftenAsTheirKindAllows) {
  constexpr int kills = 4000;
  struct {
    const char* enemy;
    bool luck;   // a potion: a fifth more
    std::map<std::string, double> percent;
  } cases[] = {{"TowerMon0300", false, {{"EvilStone03", 1.25}, {"rarity 0", 0.4}}},
               {"TowerMon0302", false, {{"EvilStone03", 22}, {"rarity 0", 6.25}, {"rarity 1", 5.25}, {"HpPotion1", 0.55}}},
               {"TowerMon0302", true, {{"EvilStone03", 26.4}, {"rarity 0", 7.5}, {"rarity 1", 6.3}}}};
  // The case with the potion comes last, since nothing here takes its effect away again.
  for (auto& c : cases) {
    SCOPED_TRACE(c.enemy);
    if (c.luck) the<DurationSystem>().SetValueAndCheckDuration(DurationSystem::CheckType::DropPotion);
    auto left = Kill(c.enemy, kills);
    // The allowance is three times the root of the expected number: 1.25 percent of 4000 kills is
    // 50, give or take about 21. The potion's figures are the plain ones times 1.2, as 22 becomes
    // 26.4. A kind that didn't drop at all reads as 0 from the map.
    for (auto& [what, percent] : c.percent) EXPECT_NEAR(left[what], kills * percent / 100, 3 * std::sqrt(kills * percent / 100)) << what;
  }
}

// A master's legends grow likelier with every one that didn't come.
TEST_F(Drops, WhatWasLongWaitedForComesAndTheWaitBeginsAnew) {
  const char* legends[] = {"Bow0303", "Armor0303", "Head0303", "Shoes0303", "Ring0303", "Earring0303"};
  // Each legend keeps its own counter under its name; at 100 all six must come with the next kill.
  for (auto legend : legends) Preferences::SetInt(legend, 100);
  EXPECT_EQ(Kill("TowerBoss0302", 1)["rarity 3"], 6);
  for (auto legend : legends) EXPECT_EQ(Preferences::GetInt(legend), 0) << legend;
  const int came = Kill("TowerBoss0302", 1)["rarity 3"];
  int waited = 0;
  for (auto legend : legends) waited += Preferences::GetInt(legend);
  // The first kill left the counters at 0, so the sum comes from this kill alone. A legend that
  // came stays at 0 and one that didn't gains 3: if two came, four waited and the sum is 12.
  EXPECT_EQ(waited, 3 * (6 - came));
}
