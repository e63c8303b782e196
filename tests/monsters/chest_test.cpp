/*
 * Plays with treasure chests on a running game: opening them by hand, with an advertisement or by
 * force, and reading what they hold. Stand finds the chest of the current floor and puts the hero
 * one unit to its left, so it has to run again after a change of stage. Contents are read from the
 * chest before it opens and then compared with the gold and keys that turn up in the scene. The
 * last case copies a special chest out of a prefab and gives it several lives.
 */
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/loot/drop_item_info.h"
#include "monsters/monster_manager.h"
#include "platform/widgets/widget.h"
#include "screens/hud/treasure_chest_ui.h"
#include "screens/store/ad_service.h"
#include "screens/store/in_app_purchase_manager.h"
#include "screens/store/rewarded_ads_button.h"
#include "test_game.h"

namespace {
struct Chests : testing::Test {
  TestGame game;
  TreasureChestUI& popup = the<TreasureChestUI>();
  PlayerInfo& hero = the<PlayerInfo>();
  Ref<TreasureChestInfo> chest;
  void SetUp() override { Stand(); }
  void Stand() {   // beside this floor's chest
    game.Run(0.5);
    auto& floor = the<DungeonGenerationSystem>();
    // The chest is listed among the active monsters of its room; others there lack a
    // TreasureChestInfo and are passed over.
    for (auto& monster : the<MonsterManager>().GetActiveMonsters(floor.treasurePos))
      if (auto found = monster->Get<TreasureChestInfo>()) chest = found;
    ASSERT_TRUE(chest);
    hero.object().SetPosition(chest->object().Position() - vec2(1, 0));
    hero.SetDivine(true);
    game.Run(0.3);
  }
  int Break(bool skill) {   // how many hits it took; a critical one counts for one more
    int hits = 0;
    // The cap of 300 ends the loop if the chest doesn't break, and the caller's range check then
    // fails.
    for (; chest->IsAlive() && hits < 300; ++hits) {
      BigInt before = chest->curHP;
      chest->Strike(BigInt(1'000'000), {0, 0}, {.skill = skill});
      // The size of the blow must not matter: a million costs 1 point, or 2 with a skill, and a
      // critical hit one more, so 1 to 3 in all.
      BigInt cost = before - chest->curHP, plain = skill ? 2 : 1;
      EXPECT_TRUE(cost == plain || cost == plain + 1);
    }
    return hits;
  }
  int Dropped(ItemCode item) {
    int number = 0;
    // The comparison adds 0 or 1 for each drop, and one without an item counts as 0.
    for (auto& drop : FindInScene("Effects")->AllInChildren<DropItemInfo>()) number += drop->itemInfo && drop->itemInfo->item == item;
    return number;
  }
  bool Shown(const std::string& part) { return FindInScene("Canvas/TreasureChestPanel/Popup/Popup/" + part)->Active(); }
};

TEST_F(Chests, ARewardedAdvertisementAddsTheSecondList) {
  the<CharController>().GetItemFunc();
  ASSERT_TRUE(popup.treasureChestPanelOn);
  EXPECT_TRUE(Shown("MenuButtons/AdsBt"));
  size_t basic = chest->GetHaveBasicItemInfo().size();
  // The basic list fills the boxes from the left: with two items, boxes 0 and 1 are shown, 2 and 3
  // hidden.
  for (size_t i = 0; i < 4; ++i) EXPECT_EQ(Shown("Contents/Content0/ItemBox" + std::to_string(i)), i < basic);
  popup.ClosePanel();   // and nothing is lost
  the<CharController>().GetItemFunc();
  FindInScene("Canvas/TreasureChestPanel/Popup/Popup/MenuButtons/AdsBt")->Get<RewardedAdsButton>()->ShowAd();
  // Twice the length of the advertisement is the limit for the reward to arrive.
  ASSERT_TRUE(game.RunUntil([&] { return popup.adsCheck; }, 2 * the<AdService>().seconds));
  EXPECT_FALSE(Shown("MenuButtons/AdsBt"));
  // The gold to expect is summed before the button is pressed, because the chest dies with that
  // click.
  BigInt gold = hero.GetHaveGolds(), least = 0;
  for (auto* sets : {&chest->GetHaveBasicItemInfo(), &chest->GetHavePlusItemInfo()})
    for (auto& [item, num] : *sets)
      if (item <= ItemCode::GoldSet2) least += num;
  popup.ClickGetButton();
  EXPECT_FALSE(popup.treasureChestPanelOn);
  EXPECT_FALSE(chest->IsAlive());
  the<CharController>().GetItemFunc();   // it is empty now
  EXPECT_FALSE(popup.treasureChestPanelOn);
  game.Run(4);
  // Here the sum is a lower bound, while opening without the advertisement must give the exact
  // amount.
  EXPECT_GE(hero.GetHaveGolds(), gold + least);
  EXPECT_FALSE(chest->object().Active());
}

TEST_F(Chests, OpenedByHandTheyGiveTheFirstListOnly) {
  BigInt gold = hero.GetHaveGolds(), first = 0;
  // Counting gold this way relies on the order of ItemCode: whatever comes up to GoldSet2 is taken
  // as gold.
  for (auto& [item, num] : chest->GetHaveBasicItemInfo())
    if (item <= ItemCode::GoldSet2) first += num;
  the<CharController>().GetItemFunc();
  popup.ClickGetButton();
  // Looked for before the game runs on, while a dropped key would still be lying there.
  EXPECT_EQ(Dropped(ItemCode::RedKey), 0);
  game.Run(4);
  EXPECT_EQ(hero.GetHaveGolds(), gold + first);
}

TEST_F(Chests, BreakAfterTheirHitsAndPayOnce) {
  int hits = Break(false);
  // At 1 point a hit, 250 points would take 250 hits; critical ones cost 2 and bring the number
  // down. With skills the cost doubles, so the limits below are halved to 100 and 125.
  EXPECT_TRUE(hits > 200 && hits <= 250) << hits;
  int keys = Dropped(ItemCode::RedKey);
  EXPECT_EQ(keys, 1);
  // The chest is already dead: neither another blow, nor a second death, nor opening by force may
  // drop another key.
  chest->Strike(5);
  chest->DeadMonster();
  chest->ForceKillAndOpen(true);
  EXPECT_EQ(Dropped(ItemCode::RedKey), keys);
  the<StageManager>().ChangeStage(StageTables::Tower{TowerType::Tower0, 1, 0});
  // The new floor has a chest of its own, so the reference must be fetched again before the next
  // round of hits.
  Stand();
  hits = Break(true);
  EXPECT_TRUE(hits > 100 && hits <= 125) << hits;
}

TEST_F(Chests, HoldWhatEveryDifficultyGives) {
  auto& stages = the<StageManager>();
  for (int difficulty = 0; difficulty < 8; ++difficulty) {
    stages.tower = {TowerType::Tower6, 1, difficulty};
    // The number of basic items may lie anywhere from 2 to 4, so one filling proves little; 200 of
    // them are checked at each difficulty.
    for (int i = 0; i < 200; ++i) {
      // Fills the same chest anew for the difficulty set just above, without changing the floor.
      chest->SetMonster(false, true);
      size_t basic = chest->GetHaveBasicItemInfo().size();
      EXPECT_TRUE(basic >= 2 && basic <= 4);
      EXPECT_EQ(chest->GetHavePlusItemInfo().size(), 4u);
      for (auto* sets : {&chest->GetHaveBasicItemInfo(), &chest->GetHavePlusItemInfo()})
        for (auto& [item, num] : *sets) {
          EXPECT_GT(num, 0);
          EXPECT_NE(ItemInfo::GetItemPath(item), "Unknown/None");
        }
    }
  }
  stages.tower = {TowerType::Tower0, 1, 0};
  chest->SetMonster(false, true);
  EXPECT_EQ(chest->haveGolds, 163);
}

TEST_F(Chests, TheSpecialOneTakesTwentyHits) {
  auto& floor = the<DungeonGenerationSystem>();
  Object& special = Copy("Prefabs/Monster/SpecialTreasureChest", *FindInScene("Monsters"));
  special.SetPosition(hero.object().Position() + vec2(1, 0));
  auto info = special.Get<SpecialTreasureChestInfo>();
  for (int difficulty = 0; difficulty < 8; ++difficulty) {
    the<StageManager>().tower.difficult = difficulty;
    info->SetRoom(floor.treasurePos.x, floor.treasurePos.y);
    info->SetMonster(false, true);
    EXPECT_GE(info->GetHaveItemInfo().size(), 4u);
    // Nineteen skill hits must leave it alive and the next one must end it, at every difficulty.
    for (int i = 0; i < 19; ++i) info->Strike(5, {0, 0}, {.skill = true});
    EXPECT_TRUE(info->IsAlive());
    info->Strike(5, {0, 0}, {.skill = true});
    EXPECT_FALSE(info->IsAlive());
    // Its list is emptied by its death, so SetMonster has to fill it again in the next round.
    EXPECT_TRUE(info->GetHaveItemInfo().empty());
  }
  game.Run(3);
}
}   // namespace
