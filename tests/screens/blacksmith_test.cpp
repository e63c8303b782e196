/*
 * Tests how gear is upgraded at the smith's panel by driving the panel's own methods and reading
 * back levels, purse, bag and the texts on screen. The usual order is to fill purse and bag, open
 * the panel, pick an item by its icon and then upgrade it. Icon 0 is the worn bow, and equipment
 * in the bag follows from 1. The "HighLevel" preference is set first wherever the height an item
 * may reach matters.
 */
#include "belongings.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/learnt/skill_manager.h"
#include "platform/devices/storage.h"
#include "platform/drawing/animator.h"
#include "platform/widgets/widget.h"
#include "screens/hud/char_control_ui.h"
#include "screens/town/upgrade_item_ui.h"
#include "test_game.h"

// Members are initialised in the order they stand in, so the game has already run for 0.1 s,
// inside the first initialiser, when the three references are looked up.
struct Blacksmith : testing::Test {
  TestGame game;
  InventoryManager& bag = (game.Run(0.1), the<InventoryManager>());
  PlayerInfo& hero = the<PlayerInfo>();
  UpgradeItemUI& smith = the<UpgradeItemUI>();
  // The panel's icons count equipment only, while the bag counts everything. With a stack of
  // stones ahead of two rings, the rings are icons 1 and 2, though they lie in slots 1 and 2 only
  // by chance of there being one stack. The item must be in the bag, since finding it is what ends
  // the loop.
  void Touch(const ItemPtr& item) {   // the bow he wears is the first one
    int place = 1;
    for (int n = 0; bag.GetItemInfo(n) != item; ++n) place += bag.GetItemInfo(n)->itemType == ItemType::Equipment;
    smith.TouchIcon(place);
  }
  // A bar that is switched off reads as an empty text.
  std::string Bar(int n) const {
    auto bar = FindInScene("Canvas/UpgradeItemPanel/PopupUpgradeItem/Cost/CostBar" + std::to_string(n));
    return bar->ActiveSelf() ? bar->Find("Text")->Get<Text>()->text : "";
  }
};

TEST_F(Blacksmith, GoesAFewLevelsBeyondTheBestFloor) {
  Preferences::SetInt("HighLevel", 50);
  hero.GetGolds(1'000'000'000);
  hero.GetVyres(1'000'000'000);
  // The rings differ in rarity alone, so the different limits, 50 + 3 and 50 + 9, can come from
  // nothing else.
  ItemPtr rare = Put(50, Gear(ItemCode::Ring0000, Rare, 0)), legend = Put(50, Gear(ItemCode::Ring0000, Legend, 0));
  smith.SetUpgradeItemPanel(true);
  for (auto [item, highest] : {std::pair{rare, 53}, {legend, 59}}) {
    Touch(item);
    // Stops at the first refusal. The purse is filled far beyond need, so that the level and not
    // the money sets the end.
    while (smith.TryUpgradeOnce()) {}
    EXPECT_EQ(item->GetItemLevel(), highest);
  }
}

TEST_F(Blacksmith, MakesANewcomersBowStronger) {
  hero.GetGolds(10000);
  smith.SetUpgradeItemPanel(true);
  smith.TouchIcon(0);
  EXPECT_NE(Bar(0), "-");
  EXPECT_TRUE(smith.TryUpgradeOnce());
}

TEST_F(Blacksmith, TakesStonesForHighLevelsAndKeepsTheChosenItem) {
  Put(1, ItemCode::ReinforceStone, 3);
  // Two equal rings of equal level: only the pointers tell them apart, which is what shows a
  // mix-up at the end.
  ItemPtr first = Put(200, ItemCode::Ring0000), chosen = Put(200, ItemCode::Ring0000);
  BigInt price = UpgradeItemUI::GetGoldMultiplier(200, chosen->GetCostGold(0));
  hero.GetGolds(price * 2);
  hero.GetVyres(5000);
  smith.SetUpgradeItemPanel(true);
  Touch(chosen);
  EXPECT_EQ(Bar(0).find("<color=#F14E4B>"), 0u) << "three times the price is shown, though half of it is taken";
  EXPECT_EQ(Bar(1), "1,000");
  EXPECT_EQ(Bar(2), "1");
  EXPECT_TRUE(smith.TryUpgradeOnce());
  // Multiplied before it is divided, because 150 / 100 alone would be 1 in whole numbers. Of twice
  // the price, half a price is left.
  EXPECT_EQ(hero.GetHaveGolds(), price * 2 - price * 150 / 100);
  EXPECT_EQ(hero.GetHaveVyres(), 4000);
  hero.GetGolds(price * 100);
  EXPECT_TRUE(smith.TryUpgradeOnce());   // level 201 takes the second stone, 202 would take two
  EXPECT_FALSE(smith.TryUpgradeOnce());
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::ReinforceStone), 1);
  // One stone was left and this makes two, the number that level 202 takes.
  Put(1, ItemCode::ReinforceStone, 1);
  EXPECT_TRUE(smith.TryUpgradeOnce()) << "the stack is gone and the bag has moved up";
  EXPECT_EQ(chosen->GetItemLevel(), 203);
  EXPECT_EQ(first->GetItemLevel(), 200);
}

TEST_F(Blacksmith, ShowsAMarkWhileHeCanHelpAndRepeatsWhileTheButtonIsHeld) {
  auto Marked = [] { return FindInScene("Town/BlacksmithNPC(Clone)/Exclamation")->ActiveSelf(); };
  using Slot = EquipmentManager::EquipmentSlot;
  hero.GetGolds(1000);
  // The mark is read only after this call, which is therefore repeated after every change of purse
  // or bow.
  smith.StageStartCheckPossibleUpgrade();
  EXPECT_FALSE(Marked()) << "the first bow is worth nothing";
  hero.UseGold(1000);
  ItemPtr bow = Put(1, ItemCode::Bow0000);
  the<EquipmentManager>().EquipItem(Slot::Weapon0, bow);
  smith.StageStartCheckPossibleUpgrade();
  EXPECT_FALSE(Marked());
  hero.GetGolds(1'000'000);
  smith.StageStartCheckPossibleUpgrade();
  EXPECT_TRUE(Marked());
  Preferences::SetInt("HighLevel", 60);
  auto power = hero.GetAmountAttackPower(0);
  smith.SetUpgradeItemPanel(true);
  smith.TouchIcon(0);
  int level = bow->GetItemLevel();
  // The press itself gives the first level. Holding on gives one more within 0.7 s and another by
  // 1.15 s, and the second after the release must give none.
  smith.OnUpgradeButtonDown();
  EXPECT_EQ(bow->GetItemLevel(), level + 1);
  game.Run(0.7);
  EXPECT_EQ(bow->GetItemLevel(), level + 2);
  game.Run(0.45);
  EXPECT_EQ(bow->GetItemLevel(), level + 3);
  smith.OnUpgradeButtonUp();
  game.Run(1);
  EXPECT_EQ(bow->GetItemLevel(), level + 3);
  EXPECT_GT(hero.GetAmountAttackPower(0), power);
}

TEST_F(Blacksmith, MakesTheSkillOfTheWornBowStrongerToo) {
  auto& skills = the<SkillManager>();
  Preferences::SetInt("HighLevel", 60);
  hero.GetGolds(1'000'000'000);
  the<EquipmentManager>().EquipItem(EquipmentManager::EquipmentSlot::Weapon0, Put(9, ItemCode::Bow0000));
  auto costs = [&] {
    game.RunUntil([&] { return skills.CheckSkillDelayZero(0) && the<CharController>().PossibleUseSkill(); }, 20);
    // Mana is filled up before it is measured, and no time passes between the two readings, so the
    // difference is the skill's cost alone.
    hero.RecoveryMP(1000, false);
    int mana = hero.GetCurMP();
    skills.UseSkill(0);
    return mana - hero.GetCurMP();
  };
  int before = costs();
  // Had the skill not been cast, the cost would be 0 and the comparison at the end would prove
  // nothing.
  ASSERT_GT(before, 0);
  smith.SetUpgradeItemPanel(true);
  smith.TouchIcon(0);
  ASSERT_TRUE(smith.TryUpgradeOnce());
  smith.SetUpgradeItemPanel(false);
  EXPECT_GT(costs(), before) << "from level 10 on";
}

TEST_F(Blacksmith, OnlyWhatRoseShines) {
  Preferences::SetInt("HighLevel", 60);
  hero.GetGolds(1'000'000'000);
  ItemPtr rises = Put(10, ItemCode::Ring0000), other = Put(20, ItemCode::Armor0000);
  smith.SetUpgradeItemPanel(true);
  Touch(rises);
  ASSERT_TRUE(smith.TryUpgradeOnce());
  // The same label serves whichever item is chosen, so growth begun for one item could carry over
  // to the next.
  auto level = FindInScene("Canvas/UpgradeItemPanel/PopupUpgradeItem/Item0/Level")->Get<Text>();
  game.Run(0.1);
  EXPECT_GT(level->grown, 1);
  Touch(other);
  game.Run(0.04);
  EXPECT_EQ(level->text, "Lv.20");
  EXPECT_EQ(level->grown, 1) << "it is another item";
  for (auto& animator : level->object().Parent()->AllInChildren<Animator>()) EXPECT_TRUE(animator->Plays("Rest"));
}
