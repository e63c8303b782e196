/*
 * Gold and items are dropped near the hero and followed until they are credited, picked up or
 * cleared away. Gold flies to him as balls, items lie in the scene until the radar may offer them,
 * and both can be cut short by the end of a stage. Items belong to a room, so hiding or showing a
 * room goes through SetActiveItems with its position.
 */
#include "core/environment_set.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/loot/drop_item_info.h"
#include "hero/loot/item_radar.h"
#include "platform/bodies/physics_world.h"
#include "test_game.h"

struct Loot : testing::Test {
  TestGame game;
  EffectManager& field = (game.Run(0.1), the<EffectManager>());
  PlayerInfo& hero = the<PlayerInfo>();
  vec2 place = hero.object().Position();
  ItemRadar& radar = *hero.Find("ItemRadar")->Get<ItemRadar>();

  // With the setting at 0 items stay on the ground until they are taken by hand. The radar has to
  // be told, since it keeps to the old setting otherwise.
  void PickUpByHand() {
    EnvironmentSet::smartDrop = 0;
    radar.ChangeSmartDrop();
  }
  int Lying() const {
    int count = 0;
    // Items that are hidden are not counted, nor are other effects under the same parent; the &&
    // makes each child add 0 or 1.
    for (Object* child : FindInScene("Effects")->Children()) count += child->Get<DropItemInfo>() && child->Active();
    return count;
  }
};

TEST_F(Loot, GoldIsCreditedOnceHoweverTheFlightEnds) {
  field.CreateGoldBall(place + vec2(6, 3), 50);
  game.Run(0.1);
  EXPECT_EQ(hero.GetHaveGolds(), 0) << "it has to fly first";
  game.Run(3);
  EXPECT_EQ(hero.GetHaveGolds(), 50);
  field.CreateGoldBall(place + vec2(40, 0), 7);
  EXPECT_EQ(hero.GetHaveGolds(), 57) << "too far away to fly";
  field.CreateGoldBall(place + vec2(6, 3), 100);
  // The end of the stage credits the ball that is still in flight. The three seconds after it show
  // that it does not arrive a second time: 57 + 100 stays 157.
  field.AllDisableEffectsWithStageEnd();
  game.Run(3);
  EXPECT_EQ(hero.GetHaveGolds(), 157);
  EXPECT_EQ(field.aliveBallNum, 0);
  field.CreateGoldBall(place + vec2(6, 3), 1000);
  game.Restart();
  EXPECT_EQ(the<PlayerInfo>().GetHaveGolds(), 1157) << "the game has ended meanwhile";
}

TEST_F(Loot, BeyondAHundredBallsNoneIsMade) {
  for (int i = 0; i < 140; ++i) field.CreateGoldBall(place + vec2(5, 0), 1);
  // 101 balls are in flight, and the other 39 of the 140 are credited at once. When the rest have
  // landed the sum is 140, so none is lost to the limit.
  EXPECT_EQ(field.aliveBallNum, 101);
  EXPECT_EQ(hero.GetHaveGolds(), 39);
  game.Run(4);
  EXPECT_EQ(hero.GetHaveGolds(), 140);
}

TEST_F(Loot, LiesUntilItMayBeTakenTheNearestFirst) {
  PickUpByHand();
  field.CreateDropItem({0, 0}, place + vec2(0.9, 0), 1, Gear(ItemCode::Bow0000, Legend, 9), 1, false);
  field.CreateDropItem({0, 0}, place + vec2(1.3, 0), 1, ItemCode::HpPotion0, 4, false);
  game.Run(0.9);
  EXPECT_EQ(radar.GetNowItemNumInRadar(), 1) << "a legend takes longer than a potion";
  game.Run(0.5);
  ASSERT_EQ(radar.GetNowItemNumInRadar(), 2);
  // The potion could be taken first, but the bow lies at 0.9 against 1.3, so it gets index 0:
  // distance decides, not the order of arrival.
  EXPECT_EQ(radar.GetItemTfInRadar(0)->Get<DropItemInfo>()->itemInfo->item, Gear(ItemCode::Bow0000, Legend, 9));
  EXPECT_TRUE(FindInScene("CanvasWorld/DropItemNameUI")->Active());

  EnvironmentSet::smartDropLegend = 0;
  radar.Get<Collider>()->Rearm();
  // Hiding and showing the room makes the radar meet the same items anew, this time under the
  // changed setting, which leaves the bow out.
  field.SetActiveItems(0, 0, false);
  EXPECT_EQ(radar.GetNowItemNumInRadar(), 0);
  field.SetActiveItems(0, 0, true);
  game.Run(0.2);
  ASSERT_EQ(radar.GetNowItemNumInRadar(), 1) << "legends are not wanted any more";
  EXPECT_EQ(radar.GetItemTfInRadar(0)->Get<DropItemInfo>()->itemInfo->GetItemOptionValue(ItemOption::Number), 4);
}

TEST_F(Loot, AHiddenRoomKeepsItsItemsAndAStageEndTakesThemAll) {
  PickUpByHand();
  field.CreateDropItem({2, 1}, place + vec2(9, 0), 1, ItemCode::HpPotion0, 1, false);
  field.SetActiveItems(2, 1, false);   // before it may be taken
  // Forty new items must not take the place of the hidden one, which is why 41 lie there once its
  // room is shown again.
  for (int i = 0; i < 40; ++i) field.CreateDropItem({0, 0}, place + vec2(9, 1), 1, ItemCode::HpPotion0, 1, false);
  EXPECT_EQ(Lying(), 40);
  field.SetActiveItems(2, 1, true);
  EXPECT_EQ(Lying(), 41);
  field.CreateDropItem({0, 0}, place, ItemInfo::New(1, ItemCode::HpPotion0, 1), 2, false);
  field.RollbackLastDropItem();
  EXPECT_EQ(Lying(), 41);
  field.SetActiveItems(2, 1, false);
  field.AllDisableEffectsWithStageEnd();
  // Showing the room again after the stage has ended proves that hidden items were cleared as well
  // and not merely left out of the count.
  field.SetActiveItems(2, 1, true);
  EXPECT_EQ(Lying(), 0);
}
