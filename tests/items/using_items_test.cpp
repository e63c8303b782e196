/*
 * Tests what using an item does in a running game: potions, timed buffs, emblems and tokens, and
 * jewels paid from two containers. Each test puts items into the bag, uses them, and then reads
 * the effect from the hero, the buff's clock, the stage or the amount left. Refusals are checked
 * too, often together with the amount, because a refused use must not spend anything.
 */
#include "core/stage_manager.h"
#include "hero/bag/duration_system.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/widgets/widget.h"
#include "test_game.h"

struct UsingItems : testing::Test {
  UsingItems() { game.Run(0.1); }
  static InventoryManager& Bag() { return the<InventoryManager>(); }
  static void Give(ItemCode item, int count) { Bag().GetItem(ItemInfo::New(0, item, count), false); }
  static int Left(ItemCode item) { return Bag().GetItemAmountNum(item); }
  static int Seconds(DurationSystem::CheckType buff) { return the<DurationSystem>().GetValueDuration(buff); }
  TestGame game;
};

TEST_F(UsingItems, PotionsHealUnlessTheyAreSealed) {
  auto& hero = the<PlayerInfo>();
  Preferences::SetInt("PlayerLevel", 40);   // 412 health and 208 mana
  // Takes up the level written to the preferences just before, so the order of these two lines
  // matters.
  hero.SetInfoWithCloud();
  struct {
    ItemCode potion;
    // What each potion must give back. The elixir's numbers match a fifth of the maximum, rounded
    // down: 412 / 5 = 82 and 208 / 5 = 41.
    int health, mana;
  } cases[] = {{ItemCode::HpPotion0, 50, 0}, {ItemCode::HpPotion0 + 1, 140, 0}, {ItemCode::MpPotion0, 0, 30}, {ItemCode::Elixir0, 82, 41}};
  for (auto& c : cases) {
    SCOPED_TRACE(NameOf(c.potion));
    Give(c.potion, 1);
    // Makes room first, or the healing would be cut off at the maximum. Health and mana are read
    // afterwards, so the test doesn't depend on how much damage got through.
    hero.TakenDamage(250, {0, 0}, false, -1);
    hero.UseMana(150);
    const int health = hero.GetCurHP(), mana = hero.GetCurMP();
    hero.SetSealStatus(2);
    // Only one potion was given, so the success right after the seal is lifted also shows that the
    // refusal didn't spend it.
    EXPECT_FALSE(Bag().UseInventoryItem(c.potion));
    hero.UnsetSealStatus(2);
    EXPECT_TRUE(Bag().UseInventoryItem(c.potion));
    EXPECT_EQ(hero.GetCurHP(), health + c.health);
    EXPECT_EQ(hero.GetCurMP(), mana + c.mana);
    EXPECT_FALSE(Bag().UseInventoryItem(c.potion)) << "none is left";
    game.Run(0.2);
    // 1000 is more than either maximum, so each potion starts from a full hero.
    hero.RecoveryBothHpMp(1000, 1000);
  }
  Give(ItemCode::ResurrectionPotion, 1);
  hero.SetSealStatus(2);
  EXPECT_TRUE(Bag().UseInventoryItem(ItemCode::ResurrectionPotion)) << "no seal holds it";
  EXPECT_EQ(Bag().GetCurInvenNum(), 0);
}

TEST_F(UsingItems, ABuffCanBeRenewedInItsLastMinute) {
  using Buff = DurationSystem::CheckType;
  Give(ItemCode::GoldPotion, 3);
  EXPECT_TRUE(Bag().UseInventoryItem(ItemCode::GoldPotion));
  // Nearly the whole time is left, so a second potion is refused and stays in the bag: 3 - 1 = 2.
  EXPECT_FALSE(Bag().UseInventoryItem(ItemCode::GoldPotion));
  EXPECT_EQ(Left(ItemCode::GoldPotion), 2);
  SetTimeScale(0);
  game.Run(3);
  EXPECT_EQ(Seconds(Buff::GoldPotion), 1800) << "a pause stops it";
  SetTimeScale(1);
  // Lets the second buff begin between two whole seconds of the first.
  game.Run(0.6);
  the<DurationSystem>().SetValueAndCheckDuration(Buff::PetShield);
  // After 19.7 seconds the shield still shows 1, and 0.4 later, at 20.1, it shows 0. The gold
  // potion has then run 0.6 + 19.7 + 0.4 = 20.7 seconds and shows 1800 - 20 = 1780, which is
  // 29:40.
  game.Run(19.7);
  EXPECT_EQ(Seconds(Buff::PetShield), 1) << "each lasts its whole time, whenever it begins";
  game.Run(0.4);
  EXPECT_EQ(Seconds(Buff::PetShield), 0);
  EXPECT_EQ(Seconds(Buff::GoldPotion), 1780);
  EXPECT_EQ(FindInScene("Canvas/NormalPanel/DurationPanel/GoldPotion/Text")->Get<Text>()->text, "29:40");
}

TEST_F(UsingItems, EmblemsAndTokensOpenThings) {
  Give(ItemCode::SwordEmblem, 1);
  Give(ItemCode::BowEmblem, 1);
  Give(ItemCode::OtherWorldItem00 + 37, 1);
  EXPECT_TRUE(Bag().UseInventoryItem(ItemCode::SwordEmblem));
  EXPECT_EQ(the<EquipmentManager>().weaponNum, 2);
  // The bow must be in the bag before the emblem opens the third weapon slot, whose tab is then
  // expected to show its mark.
  Give(ItemCode::Bow0000, 1);
  EXPECT_TRUE(Bag().UseInventoryItem(ItemCode::BowEmblem));
  EXPECT_EQ(the<EquipmentManager>().weaponNum, 3);
  EXPECT_TRUE(FindInScene("Canvas/OptionPanel/InvenPanel/Panel/Left_Panel/WeaponTabs/SelectWeapon2/Notify")->ActiveSelf());
  // The offset 37 leads to OtherWorld3 at difficulty 7.
  EXPECT_TRUE(Bag().UseInventoryItem(ItemCode::OtherWorldItem00 + 37));
  EXPECT_EQ(the<StageManager>().GetTargetOtherWorldType(), OtherWorldType::OtherWorld3);
  EXPECT_EQ(the<StageManager>().GetTargetOtherWorldDifficult(), 7);
}

TEST_F(UsingItems, TenTokensMakeOneOfTheNextDifficulty) {
  Give(ItemCode::OtherWorldItem, 25);
  // Three would cost 30 tokens and only 25 are there. The two calls after it, with a first
  // argument of 8 and a number of 0, must leave the 25 alone as well.
  Bag().UpgradeToken(1, 3);
  Bag().UpgradeToken(8, 1);
  Bag().UpgradeToken(1, 0);
  EXPECT_EQ(Left(ItemCode::OtherWorldItem), 25);
  // Two cost 20 tokens: 5 remain, and 2 of the next kind appear.
  Bag().UpgradeToken(1, 2);
  EXPECT_EQ(Left(ItemCode::OtherWorldItem), 5);
  EXPECT_EQ(Left(ItemCode::OtherWorldItem + 1), 2);
}

TEST_F(UsingItems, JewelsComeFromTheBagFirstThenFromTheWarehouse) {
  auto& store = the<StorageManager>();
  Preferences::SetInt("StorageNum2", 1);
  // The number of owned tabs is taken up here, after the preference; only tab 2 was added, so tab
  // 1 can't be chosen.
  store.SetStorageNumbers();
  EXPECT_FALSE(store.ChangeNowSelectedStorageNum(1)) << "it is not owned";
  EXPECT_TRUE(store.ChangeNowSelectedStorageNum(2));
  // Goes into the tab chosen last, which is why tab 2 is selected first.
  store.GetItem(ItemInfo::New(0, ItemCode::JewelOfFate, 5));
  Give(ItemCode::JewelOfFate, 3);
  // 3 in the bag and 5 in the store make 8, too few for 9, and nothing is taken from either.
  EXPECT_FALSE(Bag().UseJewelFromInventoryAndStorage(ItemCode::JewelOfFate, 9));
  EXPECT_EQ(Bag().GetTotalJewelNum(ItemCode::JewelOfFate), 8);
  // The 3 from the bag go first and 3 more come from the store, which leaves 2 there.
  EXPECT_TRUE(Bag().UseJewelFromInventoryAndStorage(ItemCode::JewelOfFate, 6));
  EXPECT_EQ(Left(ItemCode::JewelOfFate), 0);
  EXPECT_EQ(store.GetItemAmountNum(ItemCode::JewelOfFate, 2), 2);
}
