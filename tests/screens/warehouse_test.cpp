/*
 * Moves items between the hero's bag and the tabs of the warehouse, and checks how much fits, what
 * gets marked and how a further tab is bought. The tests fill bag and tabs straight through their
 * managers and then open the panel. One item is moved by touching it and pressing ClickTrade in
 * the popup; marked items go together, with ClickStoreItems into the tab and ClickRetrieveItems
 * back. Keys and a pad take the same paths, with the question about buying a tab in between.
 */
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "screens/bag/inventory_ui.h"
#include "screens/town/storage_ui.h"
#include "test_game.h"

namespace {
struct Warehouse : testing::Test {
  TestGame game;
  // The run comes first, as the references here and below are looked up in the order of
  // declaration.
  StorageUI& screen = (game.Run(0.1), the<StorageUI>());
  InventoryManager& bag = the<InventoryManager>();
  StorageManager& tabs = the<StorageManager>();
  InventoryUI& popup = the<InventoryUI>();

  void Put(ItemCode item, int count = 1) { bag.GetItem(ItemInfo::New(5, item, count), false); }
  // Rings don't stack, so each takes a place of its own. A tab has 60 places.
  void FillTab(int places) {
    for (int i = 0; i < places; ++i) tabs.GetItem(ItemInfo::New(1, ItemCode::Ring0000, 1));
  }
};

TEST_F(Warehouse, MovesAsManyAsThereIsRoomFor) {
  Put(ItemCode::HpPotion0, 500);
  // One place holds 9999 at most, so 120 more fit onto 9879 and 500 - 120 = 380 stay in the bag.
  // The 59 rings take the other places, which rules out a second stack.
  tabs.GetItem(ItemInfo::New(1, ItemCode::HpPotion0, 9879));
  FillTab(59);
  screen.SetStoragePanel(true);
  screen.TouchIcon(0);
  popup.ClickTrade();
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::HpPotion0), 380);
  EXPECT_EQ(tabs.GetItemAmountNum(ItemCode::HpPotion0, 0), 9999);
  screen.TouchIcon(0);   // now it is full
  popup.ClickTrade();
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::HpPotion0), 380);
  // A trade that can move nothing leaves the popup open.
  EXPECT_TRUE(popup.itemDetailPopupOn);
}

// With 58 of 60 places taken, two bows can be marked and the third touch does nothing. The two
// land in places 58 and 59, from where they are fetched back.
TEST_F(Warehouse, TakesOnlyWhatFits) {
  FillTab(58);
  for (int i = 0; i < 3; ++i) Put(ItemCode::Bow0000 + i);
  screen.SetStoragePanel(true);
  screen.SetSelectedModeWithInventory();
  for (int i = 0; i < 3; ++i) screen.TouchIcon(i);
  EXPECT_EQ(screen.bag.selectItems.size(), 2u);
  screen.ClickStoreItems();
  EXPECT_EQ(bag.GetCurInvenNum(), 1);
  EXPECT_TRUE(tabs.IsFull(0));
  screen.SetSelectedModeWithStorage();
  screen.TouchIconWithStoragePanel(58);
  screen.TouchIconWithStoragePanel(59);
  screen.ClickRetrieveItems();
  EXPECT_EQ(bag.GetCurInvenNum(), 3);
  EXPECT_EQ(tabs.GetCurInvenNum(0), 58);
}

TEST_F(Warehouse, SelectsTheTickedKinds) {
  Put(ItemCode::Bow0000);
  Put(ItemCode::HpPotion0, 3);
  Put(ItemCode::EvilStone00, 2);
  Put(ItemCode::Ring0000);
  screen.SetStoragePanel(true);
  screen.SetSelectedModeWithInventory();
  screen.TouchIcon(0);
  screen.ClickSelectAll();
  EXPECT_EQ(screen.bag.selectItems.size(), 3u) << "potions and materials, and the bow that he marked himself";
  // A change of the ticks clears the whole selection. Select all then finds three items again,
  // this time with the bow among the ticked kinds; the ring stays out both times.
  screen.ClickSelectItemType(0);   // weapons too
  EXPECT_TRUE(screen.bag.selectItems.empty());
  screen.ClickSelectAll();
  EXPECT_EQ(screen.bag.selectItems.size(), 3u);
}

TEST_F(Warehouse, NothingIsStoredBehindAQuestion) {
  Put(ItemCode::HpPotion0);
  screen.SetStoragePanel(true);
  // The question about the second tab takes the keys while it is open, so the last S stores
  // nothing. Escape closes it and keeps the marks, and the next S stores the potion.
  for (Key key : {Key::S, Key::A, Key::Digit2, Key::S}) game.Tap(key);   // marks all, asks for another tab
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::HpPotion0), 1);
  game.Tap(Key::Escape);
  game.Tap(Key::S);
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::HpPotion0), 0);
}

TEST_F(Warehouse, APadMovesThroughTheQuestionAboutATab) {
  game.PlugPad();
  screen.SetStoragePanel(true);
  game.Tap(PadButton::DpadDown);   // the second tab
  // The focus has to move into the question and stay visible there.
  game.Tap(PadButton::DpadRight);
  EXPECT_TRUE(FindInScene("Canvas/StoragePanel/BuyStoragePopup/Popup/BuyItem")->ActiveSelf()) << "it doesn't ask for money now";
  EXPECT_TRUE(FocusShown());
}

TEST_F(Warehouse, APadBuysNoTabByChance) {
  game.PlugPad();
  screen.SetStoragePanel(true);
  // Exactly the price of the second tab, so a purchase by mistake would show as 0.
  the<PlayerInfo>().GetVyres(5000);
  for (auto button : {PadButton::DpadDown, PadButton::South, PadButton::South, PadButton::DpadDown, PadButton::DpadDown, PadButton::South})
    game.Tap(button);   // he only wants to go down in his bag
  EXPECT_EQ(the<PlayerInfo>().GetHaveVyres(), 5000);
  EXPECT_FALSE(screen.buyStoragePopupOn);
}

TEST_F(Warehouse, TheSecondTabIsBoughtForVyre) {
  auto& hero = the<PlayerInfo>();
  hero.GetVyres(4999);
  screen.SetStoragePanel(true);
  screen.ClickChangeStorageNumber(1);
  screen.BuyStorageVyreOk();
  EXPECT_EQ(tabs.nowSelectStorageNum, 0);
  hero.GetVyres(1);
  // The refusal at 4999 leaves tab 1 as the one asked about, so the same call works once the last
  // Vyre is there, without another click on the tab.
  screen.BuyStorageVyreOk();
  EXPECT_EQ(hero.GetHaveVyres(), 0);
  EXPECT_EQ(tabs.nowSelectStorageNum, 1);
  screen.SetStoragePanel(false);
  game.Restart();
  game.Run(0.1);
  // Looked up again, since tabs was taken before the restart.
  EXPECT_TRUE(the<StorageManager>().GetStoragePossible(1));
}
}   // namespace
