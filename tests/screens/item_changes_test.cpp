// What the player does to an item in the bag's popups.
#include "belongings.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/json.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"
#include "screens/hud/main_center_ui.h"
#include "test_game.h"

struct ItemChanges : testing::Test {
  TestGame game;
  // The game has to run for a moment before the managers below are asked for; the order of the
  // members sees to that.
  InventoryManager& bag = (game.Run(0.1), the<InventoryManager>());
  PlayerInfo& hero = the<PlayerInfo>();
  InventoryUI& screen = the<InventoryUI>();

  // Opens the bag only if the menu is closed, so a second touch keeps the tab. The place is looked
  // up each time, because items move up when one before them is gone.
  void Touch(const ItemPtr& item) {
    if (!the<MainCenterUI>().panelOn) {
      the<MainCenterUI>().SetOptionPanelOn(true);
      the<MainCenterUI>().SetForceTab(MainCenterUI::Bag);
    }
    screen.TouchIcon(bag.GetItemInfoIndex(item));
  }
  int Jewels(ItemCode jewel) const { return bag.GetTotalJewelNum(jewel); }
};

TEST_F(ItemChanges, TheBagGrowsForVyre) {
  hero.GetVyres(100);
  screen.SetPlusSlotPopupOn();
  screen.ClickPlusSlot();
  EXPECT_EQ(bag.GetMaxInvenNum(), 35);
  EXPECT_EQ(hero.GetHaveVyres(), 0);
  EXPECT_FALSE(screen.plusSlotPopupOn);
  screen.SetPlusSlotPopupOn();
  // The first slot cost all 100 Vyre, so this purchase is refused and the popup stays.
  screen.ClickPlusSlot();
  EXPECT_TRUE(screen.plusSlotPopupOn) << "it costs 300 now";
  EXPECT_EQ(bag.GetMaxInvenNum(), 35);
  // The largest bag, written as saved and then loaded. The popup is still open from the refusal
  // above, and two more calls must leave it shut.
  Preferences::SetInt("InvenPlusSlot", 54);
  bag.SetPlusSlotLvWithPP();
  screen.SetPlusSlotPopupOn();
  screen.SetPlusSlotPopupOn();
  EXPECT_FALSE(screen.plusSlotPopupOn) << "there is no larger bag";
}

TEST_F(ItemChanges, NewGradesKeepWhatIsLocked) {
  ItemPtr ring = Put(80, Gear(ItemCode::Ring0000, Legend, 0));
  ring->costGold = 1'000'000, ring->costVyre = 300;
  ring->itemOptionGrades[0] = 5, ring->itemOptionGrades[1] = 4;
  Touch(ring);
  hero.GetGolds(300'000);
  // Two locks and the new roll make three parts of 60, a fifth of costVyre each. 179 is one too
  // few, and a refusal must take no gold either.
  hero.GetVyres(179);
  screen.ChangeGradeThisItem();
  screen.SetLockOption(0);
  screen.SetLockOption(1);
  screen.ChangeGradeOkButton();
  EXPECT_EQ(hero.GetHaveGolds(), 300'000) << "three parts cost 180 Vyre";
  hero.GetVyres(1);
  screen.ChangeGradeOkButton();
  EXPECT_EQ(hero.GetHaveGolds() + hero.GetHaveVyres(), 0);
  EXPECT_EQ(ring->itemOptionGrades[0], 5);
  EXPECT_EQ(ring->itemOptionGrades[1], 4);
  screen.SetLockOption(0);
  // The grade of 5 is no longer locked. The purse is empty by now, yet the warning comes all the
  // same.
  screen.ChangeGradeOkButton();
  EXPECT_TRUE(FindInScene("Canvas2/WarningLegendPanel")->ActiveSelf()) << "a legendary grade could be lost";
  screen.SetItemGradeResetPopupOff();
  ring->SetLock(true);
  // A locked item does not even open the popup.
  screen.ChangeGradeThisItem();
  EXPECT_FALSE(screen.gradeResetPopupOn);
}

TEST_F(ItemChanges, JewelsChangeTheItemThatWasChosen) {
  // The jewels go in first and so lie before the gear: the ring moves from place 3 to 2 and then
  // to 1 as they are used up. Whoever kept the old place would change the wrong item or none.
  Put(1, ItemCode::JewelOfPotential, 1);   // used up, it lets the bag move up
  Put(1, ItemCode::JewelOfEvolution, 1);
  ItemPtr other = Put(50, Gear(ItemCode::Necklace0000, Unique, 0)), ring = Put(50, Gear(ItemCode::Ring0000, Unique, 0));
  Touch(ring);
  screen.ClickJewelPopup(0);
  screen.ClickUseJewel();
  screen.CheckButtonInJewelPopup();
  screen.CancelJewelPopup();
  EXPECT_EQ(ring->plusOptionNum, 1);
  screen.ClickJewelPopup(3);
  screen.ClickUseJewel();
  screen.CheckButtonInJewelPopup();
  EXPECT_EQ(ring->ThisItemRarity(), 3);
  // The necklace keeps its rarity of 2 and has no added option.
  EXPECT_EQ(other->ThisItemRarity() + other->plusOptionNum, 2);
  EXPECT_EQ(bag.GetCurInvenNum(), 2);
  game.Run(0.1);
  game.Restart();
  // The ring is at 1 now, behind the necklace, and its added option was saved.
  EXPECT_EQ(the<InventoryManager>().GetItemInfo(1)->plusOptionNum, 1);
}

TEST_F(ItemChanges, SomeJewelsLeaveTheChoice) {
  // The jewels lie in the warehouse and not in the bag, and can be used from there.
  the<StorageManager>().GetItem(ItemInfo::New(1, ItemCode::JewelOfChance, 2));
  ItemPtr ring = Put(50, Gear(ItemCode::Ring0000, Legend, 0));
  // The whole item as text, so that a change to any saved part of it shows.
  auto options = [&] { return ring->ToJson().dump(); };
  std::string before = options();
  Touch(ring);
  screen.ClickJewelPopup(5);
  screen.ClickUseJewel();
  screen.CancelJewelPopup();
  EXPECT_TRUE(screen.jewelPopupOn) << "first he has to choose";
  EXPECT_EQ(options(), before);
  screen.ClickSetBeforeOption();
  EXPECT_EQ(options(), before);
  screen.ClickUseJewel();
  screen.ClickSetChangeOption();
  EXPECT_NE(options(), before);
  // Keeping the old options costs a jewel as well: two uses, two jewels.
  EXPECT_EQ(Jewels(ItemCode::JewelOfChance), 0);
  screen.CancelJewelPopup();
  EXPECT_FALSE(screen.jewelPopupOn);
}

TEST_F(ItemChanges, FiftyJewelsMakeAStrongerOne) {
  // One short of three exchanges: 149 / 50 gives 2, and 49 are left over.
  Put(1, ItemCode::JewelOfFate, 149);
  ItemPtr ring = Put(50, Gear(ItemCode::Ring0000, Legend, 0));
  Touch(ring);
  screen.ClickJewelPopup(2);
  screen.SetUpgradeJewelPanel(true);
  auto slider = FindInScene("Canvas2/UpgradeJewelPanel/Popup/Slider")->Get<Slider>();
  EXPECT_EQ(slider->most, 2);
  slider->most = 2199;   // a rich one
  game.Run(0.3);
  game.Tap(Key::DownArrow);
  for (int i = 0; i < 2; ++i) game.Tap(Key::RightArrow);
  // The slider starts at 1, so two steps make 3.
  EXPECT_EQ(slider->value, 3) << "by keys, too, he can have as many as he wants";
  // Held for two seconds it has to speed up, as single steps would take far too long to get past
  // 400.
  PressKey(Key::RightArrow, true);
  game.Run(2);
  PressKey(Key::RightArrow, false);
  EXPECT_GT(slider->value, 400) << "and soon";
  // Back to what he really has, since the exchange takes its number from the slider.
  slider->value = slider->most = 2;
  screen.SetUpgradeJewelOkButton();
  EXPECT_EQ(Jewels(ItemCode::JewelOfFate), 49);
  EXPECT_EQ(Jewels(ItemCode::JewelOfChance), 2);
}
