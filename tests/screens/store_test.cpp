/*
 * Buys in the in-app shop and checks what the hero gets, when he gets it and what is still there
 * after a restart. InAppShopUI starts a purchase, and a store's answer comes only as the game runs
 * on, so the tests run it for about half a second before they look. What costs Vyre or is earned
 * by climbing is settled at once by the call itself. The Store tests switch StoreService online,
 * while the OwnStore tests start without that and cover a computer and a phone whose store doesn't
 * answer.
 */
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "hero/pet_manager.h"
#include "platform/devices/storage.h"
#include "platform/widgets/screens.h"
#include "screens/hud/main_center_ui.h"
#include "screens/menu/localization_manager.h"
#include "screens/store/in_app_purchase_manager.h"
#include "screens/store/in_app_shop_ui.h"
#include "screens/town/storage_ui.h"
#include "test_game.h"

namespace {
struct Store : testing::Test {
  TestGame game;
  InAppPurchaseManager& store = the<InAppPurchaseManager>();
  InAppShopUI& tab = the<InAppShopUI>();
  PlayerInfo& hero = the<PlayerInfo>();
  // online has to be set before the first run, so that the game starts up with a store that
  // answers.
  void SetUp() override {
    the<StoreService>().online = true;
    game.Run(0.3);
  }
  std::string Card(const std::string& path) {
    return FindInScene("Canvas/OptionPanel/CashShopPanel/Panel/" + path + "/Text")->Get<Text>()->text;
  }
};

// The first pack brings 2200 and the second 3850 - 2200 = 1650, so the first is a third larger.
// PVInApp adds both up.
TEST_F(Store, PacksGiveMoreTheFirstTime) {
  tab.PurchaseGem(0);
  EXPECT_EQ(hero.GetHaveVyres(), 0) << "the platform answers later";
  game.Run(0.5);
  EXPECT_EQ(hero.GetHaveVyres(), 2200);
  tab.PurchaseGem(0);
  game.Run(0.5);
  EXPECT_EQ(hero.GetHaveVyres(), 3850);
  EXPECT_EQ(Preferences::GetInt("PVInApp"), 3850);
  tab.PurchaseTowerGolds(0);
  game.Run(0.5);
  EXPECT_EQ(hero.GetHaveGolds(), 37620);
}

TEST_F(Store, AmountsArePartedAsInTheChosenLanguage) {
  hero.GetVyres(1234);
  the<MainCenterUI>().SetOptionPanelOn(true);
  // The locale is loaded before the tab is opened. Vietnamese parts thousands with a dot, so 1234
  // reads 1.234.
  the<LocalizationManager>().LoadLocale("vi");
  the<MainCenterUI>().SetTab(3);
  EXPECT_EQ(FindInScene("Canvas/OptionPanel/TopBar/Status_All/StatusVyre/Text")->Get<Text>()->text, "1.234");
  EXPECT_EQ(FindInScene("Canvas/OptionPanel/CashShopPanel/Panel/DownScrollRect/Contents/Gem1/Text_Name")->Get<Text>()->text, "10.000");
  EXPECT_EQ(Card("UpScrollRect/Contents/GoldenArcher1Costume/Button_Buy"), "200.000");
}

TEST_F(Store, ATapOnAListThatRushesOnlyStopsIt) {
  the<MainCenterUI>().SetOptionPanelOn(true);
  the<MainCenterUI>().SetTab(3);
  game.Show({1280, 720});
  game.Run(0.3);
  auto packs = FindInScene("Canvas/OptionPanel/CashShopPanel/Panel/DownScrollRect")->Get<Scroll>();
  // Unit turns the list's place on the screen into the measure that TouchScreen takes.
  const vec2 middle = packs->OnScreen() * Screens::Current().Unit();
  // Drags a finger sideways in five steps, with one game step between the moves so that the list
  // picks up speed, and then lets it glide for 0.1 s. A way of -10 pulls it 50 to the left.
  auto fling = [&](float way) {
    TouchScreen(1, Touch::Down, middle);
    for (int i = 1; i <= 5; ++i) {
      game.Run(kStepSeconds);
      TouchScreen(1, Touch::Move, middle + vec2(way * static_cast<float>(i), 0));
    }
    TouchScreen(1, Touch::Up, middle);
    game.Run(0.1);
  };
  auto buy = [&] { game.Tap("Canvas/OptionPanel/CashShopPanel/Panel/DownScrollRect/Contents/Gem0/Button_Buy"), game.Run(0.5); };
  fling(-10);
  // Makes sure the list has really moved, or the tap that follows would prove nothing.
  ASSERT_LT(packs->Offset().x, -20);
  buy();
  EXPECT_EQ(hero.GetHaveVyres(), 0);
  // This pulls 150 to the right, far more than the first fling went left. The list meets its edge
  // and stops there, so the next tap counts as a purchase.
  fling(30);   // it stands at its edge at once
  buy();
  EXPECT_EQ(hero.GetHaveVyres(), 2200);
}

TEST_F(Store, GoldFollowsTheClimb) {
  struct {
    // The last row comes to about 88,546,361,000 gold. The check divides by a million and drops
    // the rest, so the first row allows any gift below a million.
    int highLevel, millions;
  } cases[] = {{0, 0}, {62, 13}, {204, 88'546}};   // the last: a tower's share of 4694.7 times 198,536 times 95
  for (auto& at : cases) {
    Preferences::SetInt("HighLevel", at.highLevel);
    // Gold adds up from row to row, so each gift is measured from the amount just before it.
    BigInt before = hero.GetHaveGolds();
    store.UnlockContent("towergolds");
    EXPECT_EQ((hero.GetHaveGolds() - before) / 1'000'000, at.millions);
  }
}

TEST_F(Store, CostumesArePutOnAndOffAndStay) {
  tab.ClickShopButton(true);
  tab.PurchaseCostume(1);
  game.Run(0.5);
  EXPECT_TRUE(store.haveJoseonCharacter);
  EXPECT_EQ(Preferences::GetInt("NowEquipedModel"), 1);
  EXPECT_NE(Card("UpScrollRect/Contents/JoseonArcherCostume/Button_Buy").find("Take off"), std::string::npos);
  // Once the costume is owned, the same button takes it off without asking the store, so the
  // preference can be read with no run in between.
  tab.PurchaseCostume(1);
  EXPECT_EQ(Preferences::GetInt("NowEquipedModel"), 0);
  game.Restart();
  game.Run(1.5);
  EXPECT_TRUE(the<InAppPurchaseManager>().haveJoseonCharacter);
}

TEST_F(Store, WhatIsEarnedAsksItsPrice) {
  // One short of the price of 12,000. With one more Vyre the purchase goes through and leaves
  // nothing.
  hero.GetVyres(11'999);
  tab.PurchaseCostume(4);
  EXPECT_FALSE(store.haveHolyArcher1);
  hero.GetVyres(1);
  tab.PurchaseCostume(4);
  EXPECT_TRUE(store.haveHolyArcher1);
  EXPECT_EQ(hero.GetHaveVyres(), 0);
  Preferences::SetInt("HighLevel", 204);
  // The height alone isn't enough: with HighLevel at 204 the costume is still refused at boss 35
  // and given at 36.
  Preferences::SetInt("LastClearTowerBoss", 35);
  store.BuyRangerArcher();
  EXPECT_FALSE(store.haveRangerArcher);
  Preferences::SetInt("LastClearTowerBoss", 36);
  store.BuyRangerArcher();
  EXPECT_TRUE(store.haveRangerArcher);
}

TEST_F(Store, APetTakesTheFirstFreePlace) {
  // A pet that was just bought takes its place by itself. A second press then takes it off and
  // buys nothing.
  tab.PurchasePet(3);
  game.Run(0.5);
  auto& pets = the<PetManager>();
  EXPECT_TRUE(pets.IsNowSettingPet(3));
  tab.PurchasePet(3);
  EXPECT_FALSE(pets.IsNowSettingPet(3));
}

TEST_F(Store, PotionsNeedRoomAndComeOnce) {
  int before = the<InventoryManager>().GetCurInvenNum();
  // Three presses before the answer count as one purchase, which fills 5 places and not 15. The
  // press after the answer gives nothing more either, so the potions stay at 10.
  for (int press = 0; press < 3; ++press) tab.PurchaseStartingPotionSet();   // before the store has answered
  game.Run(0.5);
  EXPECT_EQ(the<InventoryManager>().GetCurInvenNum(), before + 5);
  tab.PurchaseStartingPotionSet();
  game.Run(0.5);
  EXPECT_EQ(the<InventoryManager>().GetItemAmountNum(ItemCode::ExpPotion), 10);
}

TEST_F(Store, MaterialsArriveAlsoAfterARestart) {
  // The stones and their number have to be set first, since BuyArtMatEvilStones takes neither.
  store.SetArtMatEvilStones({ItemCode::EvilStone00}, 200);
  store.BuyArtMatEvilStones();
  game.Restart();   // before the answer
  game.Run(0.1);
  // Plays the late answer. The manager is looked up again after the restart and was told neither
  // stone nor number, so both must have been kept for the 200 to arrive.
  the<InAppPurchaseManager>().UnlockContent("artifactmaterials");
  EXPECT_EQ(the<InventoryManager>().GetItemAmountNum(ItemCode::EvilStone00), 200);
}

// A computer has no store: the game's own gives away what is bought once, and nothing else.
TEST(OwnStore, GivesAwayWhatIsBoughtOnce) {
  TestGame game;
  game.Run(0.3);
  auto& tab = the<InAppShopUI>();
  auto& store = the<InAppPurchaseManager>();
  auto caption = [](const std::string& card) {
    return FindInScene("Canvas/OptionPanel/CashShopPanel/Panel/" + card + "/Button_Buy/Text")->Get<Text>()->text;
  };
  tab.ClickShopButton(true);
  EXPECT_EQ(caption("UpScrollRect/Contents/RemoveAds"), "Free");
  EXPECT_EQ(caption("DownScrollRect/Contents/MerchantFairyPet"), "Free");
  EXPECT_EQ(caption("DownScrollRect/Contents/Gem4"), "Closed");
  // Gems and tower gold can be bought again and again, so these two must give nothing. The
  // purchases after them are kept for good and are all granted.
  tab.PurchaseGem(4);
  tab.PurchaseTowerGolds(0);
  tab.PurchaseRewardAdsPass();
  tab.PurchaseAutoUsePotion();
  tab.PurchaseCostume(10);
  tab.PurchasePet(9);
  store.BuyStorageExpansion(3);
  game.Run(0.5);
  EXPECT_EQ(the<PlayerInfo>().GetHaveVyres(), 0);
  EXPECT_EQ(the<PlayerInfo>().GetHaveGolds(), 0);
  EXPECT_TRUE(store.haveRewardPass && store.haveAutoUsePotion && store.haveHalfMaskArcher && store.haveStorageExpansion[3]);
  EXPECT_TRUE(the<PetManager>().IsNowSettingPet(9));
}
TEST(OwnStore, IsNeverTheAnswerToAStoreThatFails) {
  TestGame game;
  // Set before the first run, like online in the Store tests. With neither kind of store to
  // answer, a full second passes and nothing is granted.
  the<StoreService>().own = false;   // a phone
  game.Run(0.3);
  the<InAppShopUI>().PurchaseRewardAdsPass();
  the<InAppShopUI>().PurchasePet(0);
  game.Run(1);
  EXPECT_FALSE(the<InAppPurchaseManager>().haveRewardPass);
  EXPECT_FALSE(the<PetManager>().GetHavePet(0));
}

TEST_F(Store, GivesTheTabThatWasPaid) {
  auto& screen = the<StorageUI>();
  auto& tabs = the<StorageManager>();
  screen.SetStoragePanel(true);
  screen.ClickChangeStorageNumber(3);
  screen.BuyStorageVyreOk();
  EXPECT_FALSE(tabs.GetStoragePossible(3)) << "it isn't sold for Vyre";
  screen.BuyStorageCashOk();
  // Another tab is looked at while the payment for tab 3 is still open. The answer must unlock the
  // tab that was chosen when paying and select it again.
  screen.ClickChangeStorageNumber(4);
  game.Run(0.5);
  EXPECT_EQ(tabs.nowSelectStorageNum, 3) << "not the one looked at since";
  EXPECT_FALSE(tabs.GetStoragePossible(4));
}
}   // namespace
