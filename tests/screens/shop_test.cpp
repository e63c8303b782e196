/*
 * Trades with the town shop and the dark trader and checks their stock, the prices, the hero's
 * money and his bag. A single trade takes two steps: a touch on an icon picks the item, and
 * ClickTrade in the popup carries it out. Several items are marked in selection mode instead and
 * sold together by ClickSellBt. Both shops are a ShopPanel with two halves, shop and bag, and an
 * item's place in a half has to be looked up there before it can be touched.
 */
#include "belongings.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"
#include "screens/town/dark_shop_ui.h"
#include "screens/town/shop_ui.h"
#include "test_game.h"

namespace {
struct Shops : testing::Test {
  TestGame game;
  // The game must have run before the shop is looked up. Members are initialised in the order they
  // are declared, so the comma here runs it ahead of the references below as well; moving this
  // line down would break that.
  ShopUI& shop = (game.Run(0.1), the<ShopUI>());
  DarkShopUI& dark = the<DarkShopUI>();
  InventoryManager& bag = the<InventoryManager>();
  InventoryUI& popup = the<InventoryUI>();
  PlayerInfo& hero = the<PlayerInfo>();

  // Writes the tower straight into StageManager without a change of stage, then has both shops
  // make up their goods again. The plus set comes before the items.
  void Stock(StageTables::Tower stage) {
    the<StageManager>().tower = stage;
    for (ShopPanel* one : {static_cast<ShopPanel*>(&shop), static_cast<ShopPanel*>(&dark)}) {
      one->SetStageShopItemsPlusSet();
      one->SetStageShopItems();
    }
  }
  // Where two items share a code the first one wins. 999 means that the item isn't shown, so a
  // result below 999 reads as "in stock"; as an index it would be out of range.
  static int Place(const ShopPanel::Half& half, ItemCode item) {
    for (size_t n = 0; n < half.shown.size(); ++n)
      if (half.shown[n]->item == item) return static_cast<int>(n);
    return 999;
  }
  int Count(const ShopPanel::Half& half, EquipmentType type) const {
    return static_cast<int>(std::ranges::count_if(half.shown, [&](auto& item) { return item->equipType == type; }));
  }
};

TEST_F(Shops, HaveStockForEveryStage) {
  // Jewelry is the sum of rings and earrings, which leaves open how the three are shared out
  // between the two kinds.
  struct {
    int floor, perKind, jewelry;
  } cases[] = {{1, 1, 0}, {2, 2, 3}, {3, 3, 3}};
  for (auto& c : cases) {
    Stock({TowerType::Tower0, c.floor, 0});
    shop.SetShopPanel(true);
    EXPECT_EQ(Count(shop.shop, EquipmentType::Weapon), c.perKind);
    EXPECT_EQ(Count(shop.shop, EquipmentType::Ring) + Count(shop.shop, EquipmentType::Earring), c.jewelry);
    EXPECT_LT(Place(shop.shop, ItemCode::ReloadAds), 999);
    shop.SetShopPanel(false);
  }
  // 8 difficulties and 13 towers in two shops make 208 panels, each opened on floor 1.
  for (int difficulty = 0; difficulty < 8; ++difficulty)
    for (int tower = 0; tower < 13; ++tower) {
      Stock({static_cast<TowerType>(tower), 1, difficulty});
      for (ShopPanel* one : {static_cast<ShopPanel*>(&shop), static_cast<ShopPanel*>(&dark)}) {
        one->SetShopPanel(true);
        EXPECT_GE(one->shop.shown.size(), 15u);
        for (auto& item : one->shop.shown) EXPECT_NE(item->GetItemPath(), "Unknown/None") << NameOf(item->item);
        one->SetShopPanel(false);
      }
    }
}

TEST_F(Shops, WhatWasSoldComesBackAsItWas) {
  hero.GetGolds(1'000'000);
  hero.GetVyres(1000);
  ItemPtr ring = Put(20, Gear(ItemCode::Ring0000, Unique, 3));
  // For the 20 given to Put this is -0.001 + 0.10005 = 0.09905. Gold and Vyre are worked out
  // separately, and the casts drop the fraction of each.
  const double share = 20 * -0.00005 + 0.10005;   // about a tenth
  const auto gold = static_cast<int64_t>(share * static_cast<double>(ring->GetCostGold(0)));
  const int vyres = static_cast<int>(share * static_cast<double>(ring->GetCostVyre(0)));
  // A ring whose Vyre share rounds down to 0 would leave the Vyre half of the test empty.
  ASSERT_GT(vyres, 0);
  shop.SetShopPanel(true);
  shop.TouchIcon(Place(shop.bag, ring->item));
  popup.ClickTrade();
  EXPECT_EQ(hero.GetHaveGolds(), 1'000'000 + gold);
  EXPECT_EQ(hero.GetHaveVyres(), 1000 + vyres);
  EXPECT_EQ(bag.GetItemInfoIndex(ring), -1);
  // View 4 lists what was sold, and the ring is alone in it. Buying it back costs exactly what the
  // sale brought, so both purses return to their first amounts.
  shop.SetShopItemTypeView(4);
  ASSERT_EQ(shop.shop.shown.size(), 1u);
  shop.TouchIconWithShopPanel(0);
  popup.ClickTrade();
  EXPECT_EQ(hero.GetHaveGolds(), 1'000'000);
  EXPECT_EQ(hero.GetHaveVyres(), 1000);
  EXPECT_GE(bag.GetItemInfoIndex(ring), 0) << "the very same ring";
}

// One trade buys as many as the gold allows: 1250 / 200 gives 6 potions for 1200, and the shop's
// stock falls by the same 6. The 50 gold left don't pay for another, so the second trade changes
// nothing.
TEST_F(Shops, SellAsManyPotionsAsHeCanPay) {
  Stock({TowerType::Tower0, 1, 0});
  hero.GetGolds(1250);   // a small potion costs 200
  shop.SetShopPanel(true);
  int place = Place(shop.shop, ItemCode::HpPotion0);
  int64_t stock = shop.shop.shown[place]->GetItemOptionValue(ItemOption::Number);
  BigInt before = hero.GetHaveGolds();
  shop.TouchIconWithShopPanel(place);
  popup.ClickTrade();
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::HpPotion0), 6);
  EXPECT_EQ(hero.GetHaveGolds(), before - 1200);
  EXPECT_EQ(shop.shop.shown[Place(shop.shop, ItemCode::HpPotion0)]->GetItemOptionValue(ItemOption::Number), stock - 6);
  shop.TouchIconWithShopPanel(place);   // no money is left
  popup.ClickTrade();
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::HpPotion0), 6);
}

TEST_F(Shops, SellWhatWasChosenAndKeepWhatIsLocked) {
  ItemPtr locked = Put(5, ItemCode::Ring0000), plain = Put(5, ItemCode::Ring0000 + 1), unique = Put(5, Gear(ItemCode::Ring0000, Unique, 0));
  locked->SetLock(true);
  shop.SetShopPanel(true);
  shop.SetSelectedMode();
  shop.SetSelectNormalAndRareEquipment();
  // The quick selection leaves out both the locked ring and the unique one.
  EXPECT_EQ(shop.bag.selectItems, std::vector{plain});
  // A touch can't mark the locked ring, but it does add the unique one. Two of the three rings are
  // then sold, and the locked one is what remains in the bag.
  shop.TouchIcon(Place(shop.bag, locked->item));
  shop.TouchIcon(Place(shop.bag, unique->item));
  // The sum has to be read before the sale, which ends the selection.
  Price price = shop.bag.accumCost;
  BigInt gold = hero.GetHaveGolds();
  shop.ClickSellBt();
  EXPECT_EQ(hero.GetHaveGolds(), gold + price.gold);
  EXPECT_EQ(bag.GetCurInvenNum(), 1);
  EXPECT_FALSE(shop.bag.selectedModeOn);
}

// The bulk sale leaves a gift that has no price in the bag. Traded singly it does go, and it can
// be fetched back from the view of sold goods by a hero who was given no money.
TEST_F(Shops, LoseNothingThatIsWorthNothing) {
  ItemPtr gift = Put(1, ItemCode::SlimeArtifact00);
  shop.SetShopPanel(true);
  shop.SetSelectedMode();
  shop.TouchIcon(0);
  shop.ClickSellBt();
  EXPECT_GE(bag.GetItemInfoIndex(gift), 0);
  shop.TouchIcon(0);
  popup.ClickTrade();
  EXPECT_EQ(bag.GetItemAmountNum(gift->item), 0);
  shop.SetShopItemTypeView(4);
  shop.TouchIconWithShopPanel(0);
  popup.ClickTrade();
  EXPECT_EQ(bag.GetItemAmountNum(gift->item), 1);
}

TEST_F(Shops, PutABowIntoTheEmptyThirdPlace) {
  using Slot = EquipmentManager::EquipmentSlot;
  auto& worn = the<EquipmentManager>();
  // The places count from Weapon0, so the third is Weapon2. The first bow goes into Weapon1 to
  // leave that one empty.
  worn.weaponNum = 3;
  worn.EquipItem(Slot::Weapon1, Put(5, ItemCode::Bow0000));
  ItemPtr third = Put(6, ItemCode::Bow0000 + 1);
  shop.SetShopPanel(true);
  shop.TouchIcon(Place(shop.bag, third->item));
  // Two clicks take the popup on to the third weapon place, and EquipThisItem then fills the place
  // it has reached.
  for (int i = 0; i < 2; ++i) popup.ClickChangeOtherEquipItem();
  popup.EquipThisItem();
  EXPECT_EQ(worn.GetItemInfoWithEquipSlot(Slot::Weapon2), third);
}

TEST_F(Shops, NothingIsNewOnceItIsSold) {
  Put(1, ItemCode::Bow0000);   // it could be the second weapon
  auto dot = FindInScene("Canvas/NormalPanel/TopBar/Button_Menu/Notify");
  EXPECT_TRUE(dot->ActiveSelf());
  shop.SetShopPanel(true);
  // S starts the selection, A marks everything, the second S sells it and Escape leaves the shop.
  for (Key key : {Key::S, Key::A, Key::S, Key::Escape}) game.Tap(key);
  EXPECT_EQ(bag.GetCurInvenNum(), 0);
  EXPECT_FALSE(dot->ActiveSelf());
}

TEST_F(Shops, TheDarkTraderTakesDoubleAndRollsThreeTimes) {
  Stock({TowerType::Tower0, 3, 0});
  // Plenty of both moneys, so that no purchase here can fail for want of them.
  hero.GetGolds(BigInt("1000000000"));
  hero.GetVyres(1'000'000);
  dark.SetShopPanel(true);
  auto bow = std::ranges::find_if(dark.shop.shown,
                                  [](auto& item) { return item->equipType == EquipmentType::Weapon && item->ThisItemRarity() == 1; });
  // Has to stop the test here, since the iterator is dereferenced right below.
  ASSERT_NE(bow, dark.shop.shown.end());
  // The price is taken before the trade, at twice the item's own cost.
  BigInt before = hero.GetHaveGolds(), price = (*bow)->GetCostGold(0) * 2;
  dark.TouchIconWithShopPanel(static_cast<int>(bow - dark.shop.shown.begin()));
  popup.ClickTrade();
  EXPECT_EQ(hero.GetHaveGolds(), before - price);
  dark.SetReloadPopup(true);
  game.Tap(Key::Escape);
  EXPECT_TRUE(dark.panelOn) << "only the offer of new goods closes";
  // The offer to reload stands in the shop before each of the three rolls and is gone after the
  // last.
  for (int i = 0; i < 3; ++i) {
    EXPECT_LT(Place(dark.shop, ItemCode::ReloadAds), 999);
    dark.ReloadOk();
  }
  EXPECT_EQ(Place(dark.shop, ItemCode::ReloadAds), 999);
}
}   // namespace
