/*
 * Checks the drop lists of the other worlds, the chances that follow counts kept in Preferences,
 * and the curve that compresses reward levels. Chances asks for its list again at each call, so a
 * count written in between shows without a restart.
 */
#include <map>
#include "core/reward_levels.h"
#include "items/item_info.h"
#include "platform/devices/storage.h"
#include "screens/town/monster_drop_item_info.h"
#include "test_game.h"

using World = OtherWorldType;

static std::map<std::string, int> Chances(World world, int difficult) {
  std::map<std::string, int> chances;
  // A name that is listed twice keeps the chance of its last entry.
  for (auto& drop : the<MonsterDropItemInfo>().GetDropItemList(world, difficult)) chances[NameOf(drop.item->item)] = drop.perMul100;
  return chances;
}

TEST(DropLists, FollowWorldAndDifficulty) {
  TestGame game;
  game.Run(0.1);
  auto level = [](World world, int difficult) {
    return the<MonsterDropItemInfo>().GetDropItemList(world, difficult)[0].item->GetItemLevel();
  };
  EXPECT_EQ(level(World::OtherWorld6, 0), 65);
  EXPECT_EQ(level(World::OtherWorld6, 4), 260);
  EXPECT_EQ(level(World::OtherWorld6, 7), 311);
  EXPECT_TRUE(Chances(World::OtherWay, 0).empty());

  Preferences::SetInt("GoldenCrystal", 3);
  Preferences::SetInt("312025", 2);
  EXPECT_EQ(Chances(World::OtherWorld6, 0)["GoldenCrystal"], 600);
  EXPECT_EQ(Chances(World::OtherWorld8, 1)["Necklace1202"], 400) << "counted under the number of a code without a name";
  // Asked with count, because [] would add a missing name with 0 and hide whether it was listed.
  EXPECT_EQ(Chances(World::OtherWorld7, 1).count("DemonsFang"), 1u) << "listed with no chance yet";
  EXPECT_EQ(Chances(World::OtherWorld7, 1).count("DemonsEmblem"), 0u);

  auto slimes = Chances(World::SlimeWorld00, 0);
  EXPECT_EQ(slimes["SlimeJelly00"], 1215);
  EXPECT_EQ(slimes["SlimeJelly41"], 15);
  EXPECT_EQ(slimes["SlimeArtifact00"], 2000);
}

TEST(DropLists, RewardLevelsGrowSlowerAndSlower) {
  // From 200 to 301 the result gains 50, about a half for each level; from 400 to 912 it gains 87,
  // about a sixth.
  for (auto& [level, found] : {std::pair{0, 1}, {200, 200}, {301, 250}, {302, 250}, {400, 280}, {912, 367}})
    EXPECT_EQ(CompressLevel(level), found) << level;
}
