/*
 * These tests follow artifacts from their tables to their effects: prices and gifts for each
 * level, the hero's health, payment from bag and warehouse, repair of stored values, and the tab
 * where they are bought and chosen. Levels are mostly set by writing the preferences and having
 * the manager read them again, which costs nothing; purchases go through TryBuyArtifact or the
 * buttons of the tab. A main artifact belongs to an equipment preset, so several tests switch
 * presets to see its bonus come and go.
 */
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/input.h"
#include "platform/devices/storage.h"
#include "screens/hud/main_center_ui.h"
#include "screens/menu/artifact_ui.h"
#include "test_game.h"

struct Artifacts : testing::Test {
  TestGame game;
  // The comma runs the game before the first manager is fetched. Members are initialised in the
  // order of their declaration, so the references below depend on this line staying ahead of them.
  ArtifactManager& artifacts = (game.Run(0.1), the<ArtifactManager>());
  InventoryManager& bag = the<InventoryManager>();
  PlayerInfo& hero = the<PlayerInfo>();
  using enum ArtifactName;
  static int N(ArtifactName name) { return static_cast<int>(name); }
  // The level takes effect only when the manager reads the preferences again; writing the number
  // alone would leave the hero's values as they were.
  void Own(ArtifactName name, int level) {
    Preferences::SetInt("Artifact" + std::to_string(N(name)) + "Lv", level);
    artifacts.SetInfoWithCloud();
  }
  // The level must be one the table knows, since an unknown one yields a null pointer that is
  // dereferenced here. An entry beyond the list makes at() throw.
  float Gift(ArtifactName name, int level, size_t n = 0) { return artifacts.GetAbilityValue(name, level)->at(n).value; }
};

TEST_F(Artifacts, HaveAPriceForEveryStep) {
  int steps = 0, entries = 0, vyre = 0;
  // A null price ends the inner loop, so an artifact has as many steps as there are levels with a
  // price, counted from level 0.
  for (int n = 0; n < ArtifactManager::artifactNum; ++n)
    for (int lv = 0; auto price = artifacts.GetUpgradeMatInfo(n, lv); ++lv, ++steps)
      for (auto& [item, num] : *price) {
        EXPECT_GT(num, 0);
        ++entries, vyre += item == ItemCode::Vyre;
      }
  // The totals hold the whole table in place: a lost or doubled row changes at least one of them.
  // With 820 Vyre entries in 863 steps, at least 43 steps cost no Vyre.
  EXPECT_EQ(std::tuple(steps, entries, vyre), std::tuple(863, 1885, 820));
  EXPECT_EQ(artifacts.GetUpgradeMatInfo(N(BlackDragonTrace9), 2)->at(12).item, ItemCode::EvilStone00 + 64);
  EXPECT_EQ(artifacts.GetUpgradeMatInfo(90, 0), nullptr);
}

TEST_F(Artifacts, GiveMoreWithEachLevel) {
  struct {
    ArtifactName name;
    int level;
    size_t entry;
    float value;
  } cases[] = {{LightFeather, 0, 0, 0},        {GoldenCoin, 10, 1, 0.2f},    {GoldenCoin, 30, 0, 1.4f},        {LifeNecklace, 30, 0, 12000},
               {ManaBracelet, 30, 0, 4500},    {RecoveryLyre, 30, 1, 1000},  {SturdyShield, 30, 0, 0.2f},      {SturdyShield, 30, 1, 1.6f},
               {BlackDragonTrace4, 3, 0, 800}, {BlackDragonTrace4, 4, 0, 0}, {OddDice, 4, 0, 0.04f},           {OddDice, 30, 0, 0.05f},
               {AncientTreasure, 5, 3, 1},     {BookOfSoul, 4, 1, 2},        {BlackDragonTrace10, 3, 1, 0.15f}};
  for (auto& c : cases) EXPECT_FLOAT_EQ(Gift(c.name, c.level, c.entry), c.value) << NameOf(c.name) << " " << c.level;
  // An empty list and a null pointer differ: level 0 is known and gives nothing, level -1 is not
  // known at all. The list may also grow with the level, here from none at 0 to one at 1, and to a
  // second entry by level 3.
  EXPECT_TRUE(artifacts.GetAbilityValue(BlackDragonTrace10, 0)->empty());
  EXPECT_EQ(artifacts.GetAbilityValue(BlackDragonTrace10, 1)->size(), 1u);
  EXPECT_FALSE(artifacts.GetAbilityValue(LightFeather, -1));
}

TEST_F(Artifacts, StrengthenTheHeroAndTheMainOneMost) {
  auto before = hero.GetMaxHP();
  Own(LifeNecklace, 3);
  // Level 3 gives 600 health, and being the main artifact adds half of that again, which makes
  // 900. Preset 1 has no main artifact yet, so switching to it leaves the plain 600.
  EXPECT_EQ(hero.GetMaxHP(), before + 600);
  artifacts.SetMainArtifact(N(LifeNecklace), 3);
  EXPECT_EQ(hero.GetMaxHP(), before + 900);
  the<EquipmentManager>().ChangePreset(1);
  EXPECT_EQ(hero.GetMaxHP(), before + 600);
  Own(LifeNecklace, 0);
  EXPECT_EQ(hero.GetMaxHP(), before) << "also when nothing is left of it";
  Own(BookOfSoul, 5);
  artifacts.SetMainArtifact(N(BookOfSoul), 5);
  EXPECT_EQ(artifacts.GetAmountPlusAllSkillLevel(), 4);
}

TEST_F(Artifacts, ArePaidFromTheBagAndTheOpenWarehouseTabs) {
  auto& store = the<StorageManager>();
  auto stones = [](int count) { return ItemInfo::New(1, ItemCode::RedKey, count); };
  Own(RedKey, 4);
  hero.GetVyres(5000);
  // One stone lies in the bag and the other will lie in the warehouse, so the purchase succeeds
  // only if both places are counted together. The refused attempt before that must not take the
  // Vyre.
  bag.GetItem(stones(1), false);
  EXPECT_FALSE(artifacts.TryBuyArtifact(N(RedKey))) << "two are needed";
  EXPECT_EQ(hero.GetHaveVyres(), 5000);
  store.GetItem(stones(1));
  EXPECT_TRUE(artifacts.GetUpgradePossibleArtifact(N(RedKey)));
  EXPECT_TRUE(artifacts.TryBuyArtifact(N(RedKey)));
  EXPECT_EQ(artifacts.GetArtifactLevel(N(RedKey)), 5);
  // Both terms have to come out as 0: the step costs exactly the 5000 Vyre, and neither the stone
  // in the bag nor the one in the warehouse may be left.
  EXPECT_EQ(hero.GetHaveVyres() + ArtifactManager::GetTotalMaterialNum(ItemCode::RedKey), 0);
  EXPECT_FALSE(artifacts.TryBuyArtifact(N(RedKey))) << "it is at its highest level";
}

TEST_F(Artifacts, APriceInTwoPartsIsTestedWhole) {
  Own(DemonsBrightHorn, 19);
  // Vyre is plentiful, so only the horns can decide. The step needs more than 400 and at most 650
  // of them, and the refusal must leave all 400 in the bag: paying part by part would already have
  // taken some before the shortage was noticed.
  hero.GetVyres(1'999'999'999);
  bag.GetItem(ItemInfo::New(1, ItemCode::DemonsBrightHorn, 400), false);
  EXPECT_FALSE(artifacts.TryBuyArtifact(N(DemonsBrightHorn)));
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::DemonsBrightHorn), 400);
  bag.GetItem(ItemInfo::New(1, ItemCode::DemonsBrightHorn, 250), false);
  EXPECT_TRUE(artifacts.TryBuyArtifact(N(DemonsBrightHorn)));
}

TEST_F(Artifacts, AreReadAgainAndBroughtIntoRange) {
  Preferences::SetInt("Artifact0Lv", 50);
  Preferences::SetInt("MainArtifact0", 7);
  Preferences::SetInt("MainArtifact1", 95);
  Preferences::SetInt("MainArtifact2", 0);
  game.Restart();
  auto& now = the<ArtifactManager>();
  // The level is cut to 10 for use, while the stored 50 stays as it is. A main artifact that is
  // not owned is written back as -1; the number 95 stays stored but is not used, so it also reads
  // as -1 in the loop below.
  EXPECT_EQ(now.GetArtifactLevel(0), 10);
  EXPECT_EQ(Preferences::GetInt("Artifact0Lv"), 50);
  EXPECT_EQ(Preferences::GetInt("MainArtifact0"), -1) << "it is not owned";
  EXPECT_EQ(Preferences::GetInt("MainArtifact1"), 95);
  // One value for each preset, beginning with preset 0. Each round moves on to the next one, and
  // the remainder of 3 leads back to the first.
  for (int main : {-1, -1, 0}) {
    EXPECT_EQ(now.GetMainArtifactNum(), main);
    the<EquipmentManager>().ChangePreset((the<EquipmentManager>().nowPresetNum + 1) % 3);
  }
}

TEST_F(Artifacts, AreMadeAndChosenOnTheirTab) {
  hero.GetVyres(900);
  the<MainCenterUI>().SetOptionPanelOn(true);   // opens this tab: something can be made
  auto& tab = the<ArtifactUI>();
  EXPECT_TRUE(FindInScene("Canvas/OptionPanel/ArtifactPanel")->ActiveSelf());
  tab.SetArtifactContentsPopup(N(LightFeather));
  tab.ClickBuyReadyButton(true);
  EXPECT_EQ(FindInScene("Canvas2/UpgardePopup/Popup/Body/Price/Needs/NeedItem0/Text_Value")->Get<Text>()->text, "(900 / 300)");
  const std::string popup = "Canvas2/UpgardePopup/Popup/";
  game.Run(0.3);
  game.Tap(popup + "Body/Price/Needs/NeedItem0");
  auto name = FindInScene(popup + "ItemNameBox"), row = FindInScene(popup + "Body/Price/Needs/NeedItem0");
  EXPECT_NEAR(name->Get<Widget>()->OnScreen().x, row->Get<Widget>()->OnScreen().x, 2) << "the name stands over its row";
  EXPECT_GT(name->Get<Widget>()->OnScreen().y, row->Get<Widget>()->OnScreen().y + 60);
  game.Run(0.3);
  game.Tap(popup + "ItemNameBox");
  EXPECT_FALSE(name->ActiveSelf());
  // The 900 Vyre pay for two levels. After the second the popup has closed, and the third attempt
  // finds nothing left to pay with.
  tab.ClickTryBuyButton();
  tab.ClickBuyReadyButton(true);
  tab.ClickTryBuyButton();
  EXPECT_EQ(artifacts.GetArtifactLevel(N(LightFeather)), 2);
  EXPECT_FALSE(tab.artifactUpgardePopupOn);
  tab.ClickSetMainArtifact(true);
  EXPECT_EQ(artifacts.GetMainArtifactNum(), N(LightFeather));
  tab.ClickBuyReadyButton(true);
  tab.ClickTryBuyButton();
  EXPECT_TRUE(tab.artifactUpgardePopupOn) << "the Vyre is spent, and the price stays to be read";
}

TEST_F(Artifacts, SayWhatTheyGive) {
  EXPECT_EQ(artifacts.GetArtifactAbilitys(N(RedFeather), 2, false), "Health +300\nMana +100");
  // The last argument adds the gain over the level below: 450 health at level 3 against 300 at
  // level 2 gives (+150).
  EXPECT_EQ(artifacts.GetArtifactAbilitys(N(RedFeather), 3, true),
            "Health +450 <color=#26C81C>(+150)</color>\nMana +150 <color=#26C81C>(+50)</color>");
  // Level 1 has a single ability and level 2 shows two, but neither line gets a bracket: one that
  // is new has nothing to be compared with.
  EXPECT_EQ(artifacts.GetArtifactAbilitys(N(BlackDragonTrace10), 2, true), "All skill levels +1\nMana +10%");
  EXPECT_EQ(artifacts.GetArtifactAbilitys(N(LightFeather), 0, false), "");
}

TEST_F(Artifacts, TheMainOneFollowsALoadedPreset) {
  auto& worn = the<EquipmentManager>();
  auto before = hero.GetMaxHP();
  Own(LifeNecklace, 3);
  worn.ChangePreset(1);
  artifacts.SetMainArtifact(N(LifeNecklace), 3);
  // The text is saved while preset 1 is worn. Going back to preset 0 drops the bonus to 600, so
  // the 900 after loading can only come from the main artifact of the loaded preset.
  std::string saved = worn.GetSaveEquipmentStringWithCloud();
  worn.ChangePreset(0);
  EXPECT_EQ(hero.GetMaxHP(), before + 600);
  Preferences::SetInt("NowPresetNum", 1);
  worn.LoadEquipmentWithCloud(saved);
  EXPECT_EQ(hero.GetMaxHP(), before + 900);
}

TEST_F(Artifacts, TheirPopupsLeaveWithTheMenu) {
  game.PlugPad();
  auto& menu = the<MainCenterUI>();
  auto& tab = the<ArtifactUI>();
  menu.SetOptionPanelOn(true);
  menu.SetTab(MainCenterUI::Artifacts);
  tab.SetArtifactContentsPopup(N(BlackDragonTrace1));
  tab.ClickBuyReadyButton(true);
  tab.BuyMatPopupOn(true);
  game.Run(0.2);
  game.Tap(PadButton::Start);
  EXPECT_FALSE(menu.panelOn);
  // Both popups hang under Canvas2 and not under the option panel, so hiding the panel does not
  // hide them; closing the menu has to switch them off itself.
  for (const char* popup : {"Canvas2/BuyMatPopup", "Canvas2/UpgardePopup"}) EXPECT_FALSE(FindInScene(popup)->ActiveSelf()) << popup;
}
