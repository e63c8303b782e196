/*
 * Checks the potions that are drunk without a key press, a feature that has to be bought first. A
 * mark sets the health below which healing potions are taken, and another option drinks the buffs
 * when the game starts. Both settings are tested across a restart.
 */
#include "hero/bag/auto_use_potion.h"
#include "hero/bag/duration_system.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "screens/bag/inventory_ui.h"
#include "screens/store/in_app_purchase_manager.h"
#include "test_game.h"

struct AutoPotions : testing::Test {
  TestGame game;
  void Put(ItemCode potion, int count) { the<InventoryManager>().GetItem(ItemInfo::New(1, potion, count), true); }
  int Left(ItemCode potion) const { return the<InventoryManager>().GetItemAmountNum(potion); }
  void Buy() { the<InAppPurchaseManager>().UnlockContent("autousepotion"); }
};

TEST_F(AutoPotions, AreDrunkAtTheMarkAsManyAsAreNeeded) {
  game.Run(0.1);
  auto& hero = the<PlayerInfo>();
  Put(ItemCode::HpPotion0, 10);   // 50 health each
  Buy();
  auto& options = the<AutoUsePotion>();
  EXPECT_EQ(options.GetTargetHp(), hero.GetMaxHP() / 2);
  options.SetTargetHp(90);
  // He is left with 17: one potion makes 67, still under 90, and the second fills him up to 97, so
  // 8 of 10 remain.
  hero.TakenDamage(80, {0, 0}, false, -1);   // of 97
  EXPECT_EQ(Left(ItemCode::HpPotion0), 8);
  EXPECT_GT(hero.GetCurHP(), 90);
  options.ChangeOptionAutoUseActive();
  // Switched off, the mark in force is -1, but the chosen 90 is kept for the screen.
  EXPECT_EQ(options.GetTargetHp(), -1);
  game.Run(0.1);
  game.Restart();
  game.Run(0.1);
  EXPECT_EQ(the<AutoUsePotion>().GetTargetHpUI(), 90);
  EXPECT_FALSE(the<AutoUsePotion>().autoUsePotionOn);
}

// He chose the mark while he wore what gave him more health.
TEST_F(AutoPotions, NoneIsWastedOnAMarkBeyondHisHealth) {
  game.Run(0.1);
  auto& hero = the<PlayerInfo>();
  Put(ItemCode::HpPotion0, 10);
  Buy();
  // The mark has to be limited to his full health. After 20 damage one potion heals him
  // completely; measured against 2000, the others would follow for nothing.
  the<AutoUsePotion>().SetTargetHp(2000);
  hero.TakenDamage(20, {0, 0}, false, -1);
  EXPECT_EQ(Left(ItemCode::HpPotion0), 9);
  EXPECT_EQ(hero.GetCurHP(), hero.GetMaxHP());
}

TEST_F(AutoPotions, BuffsBeginWithTheGame) {
  game.Run(0.1);
  Buy();
  Put(ItemCode::MoveSpeedPotion, 1);
  Put(ItemCode::ExpPotion, 2);
  Put(ItemCode::GoldPotion, 1);
  Put(ItemCode::DropPotion, 1);
  the<AutoUsePotion>().ChangeOptionAutoStartUseBuffOk();
  game.Run(0.1);
  game.Restart();
  game.Run(0.3);
  // One of the two is drunk at the start and the other is kept.
  EXPECT_EQ(Left(ItemCode::ExpPotion), 1);
  EXPECT_GT(the<DurationSystem>().GetValueDuration(DurationSystem::CheckType::DropPotion), 0);
}
