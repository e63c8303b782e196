/*
 * Tests what follows the hero's death: the panel, the ways back into play, and which floor he
 * wakes on. Each test starts on floor 2 of the tower, so floor 1 is there to be chosen instead.
 * Die() brings him down and waits for the panel, a key, pad button or finger answers it, and
 * ExpectAlive() checks that he is whole, time runs and the floor is right.
 */
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "items/item_info.h"
#include "platform/devices/input.h"
#include "screens/hud/player_death.h"
#include "screens/town/portal_ui.h"
#include "test_game.h"

namespace {
struct Death : testing::Test {
  TestGame game;
  PlayerInfo& hero = the<PlayerInfo>();
  PlayerDeath& panel = the<PlayerDeath>();
  const std::string popup = "Canvas/DeathPanel/DeathPopup/Popup/";
  void SetUp() override {
    game.Show({1280, 720});
    the<StageManager>().ChangeStage(StageTables::Tower{TowerType::Tower0, 2, 0});
    game.Run(1.2);
  }
  void Die() {
    // One blow may not be enough, so he is hit every 0.4 s, at most 60 times.
    for (int hit = 0; hit < 60 && !hero.IsDead(); ++hit) hero.TakenDamage(100000, {0, 0}, false, -1), game.Run(0.4);
    ASSERT_TRUE(game.RunUntil([&] { return panel.deathPanelOn; }, 4));
    EXPECT_EQ(TimeScale(), 0);
    // The panel takes no answer at the moment it appears, so time must pass first. The picture is
    // then shown again so that taps find the new buttons.
    game.Run(0.4);
    game.Show({1280, 720});
  }
  void ExpectAlive(int floor) {
    game.Run(0.2);
    EXPECT_FALSE(hero.IsDead());
    EXPECT_FALSE(panel.deathPanelOn);
    EXPECT_EQ(TimeScale(), 1);
    EXPECT_EQ(hero.GetCurHP(), hero.GetMaxHP());
    EXPECT_EQ(the<StageManager>().tower.floor, floor);
  }
};

TEST_F(Death, IsSeenBeforeAnythingCanBePressed) {
  hero.TakenDamage(100000, {0, 0}, false, -1);
  game.Show({1280, 720});
  // The popup can't be answered yet, so this tap must do nothing.
  game.Tap(popup + "RetryBt");
  for (int i = 0; i < 12; ++i) {   // he goes on shooting
    game.Tap(Key::Space);
    game.Run(0.2);
  }
  EXPECT_TRUE(hero.IsDead());
  game.Run(0.4);
  // The same key that was ignored during the steady shooting is accepted once 0.4 s have passed
  // without a press.
  game.Tap(Key::Space);
  ExpectAlive(2);
}
TEST_F(Death, TheAttackKeyTriesTheSameFloorAgain) {
  Die();
  game.Tap(Key::Space);
  ExpectAlive(2);
}
TEST_F(Death, APadDoesTheSame) {
  game.PlugPad();
  Die();
  game.Tap(PadButton::South);
  ExpectAlive(2);
}
TEST_F(Death, SoDoesAFinger) {
  Die();
  game.Tap(popup + "RetryBt");
  ExpectAlive(2);
}
TEST_F(Death, ItSaysWhetherTheFloorCanBeTriedAgain) {
  // Found once and read after both deaths, as the same label changes its words with the kind of
  // stage.
  auto said = FindInScene(popup + "Words/RetryInfo")->Get<Text>();
  Die();
  EXPECT_EQ(said->Shown(), "A new floor, nothing is lost");
  game.Tap(Key::Space);
  const StageTables::OtherWorld garden{OtherWorldType::OtherWorld0, 1, 0};
  the<StageManager>().SetOtherInfo(garden);
  the<StageManager>().ChangeStage(garden);
  game.Run(1.2);
  Die();
  EXPECT_EQ(said->Shown(), "Not in this world");
}
TEST_F(Death, AnAdvertisementRaisesHimWhereHeFell) {
  // Moves him away from where he arrived. Were he put back at the start, he would be 1 away from
  // where he fell, more than the 0.5 allowed.
  hero.object().SetPosition(hero.object().Position() + vec2(1, 0));
  Die();
  vec2 fell = hero.object().Position();
  game.Tap(popup + "AdsBox");
  game.Run(0.4);
  game.Show({1280, 720});
  game.Tap("Canvas/DeathPanel/AdsResurrectionPopup/AdsBt");
  EXPECT_TRUE(hero.IsDead()) << "it takes its time";
  // The advertisement runs for a while, so up to 60 s are allowed.
  EXPECT_TRUE(game.RunUntil([&] { return !hero.IsDead(); }, 60));
  EXPECT_LT(glm::distance(hero.object().Position(), fell), 0.5f);
  EXPECT_TRUE(hero.GetUsedAdsResurrection());
}
TEST_F(Death, KeysAnswerTheQuestionAboutThePotion) {
  the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::ResurrectionPotion, 1), false);
  Die();
  panel.ResurrectionPopupOn(true);
  // With the question open, Escape closes only that. On the bare death panel the same key leads to
  // the choice of floors.
  game.Tap(Key::Escape);
  EXPECT_FALSE(the<PortalUI>().panelOn) << "it only closes";
  panel.ResurrectionPopupOn(true);
  game.Tap(Key::Space);
  ExpectAlive(2);
  EXPECT_EQ(the<InventoryManager>().GetItemAmountNum(ItemCode::ResurrectionPotion), 0);
}
TEST_F(Death, AnotherFloorCanBeChosenByFinger) {
  Die();
  const std::string tower = "Canvas/PortalPanel/";
  for (auto& widget : {popup + "SelectTowerBt", tower + "Popup/Popup/ScrollRect/Content/F1", tower + "CheckPanel/Popup/GoBt"}) {
    game.Tap(widget);
    game.Run(0.2);
    // Every step opens another panel, which must be on the picture before the next tap can find
    // its button.
    game.Show({1280, 720});
  }
  ExpectAlive(1);
}
TEST_F(Death, AndByKeys) {
  Die();
  for (Key key : {Key::Escape, Key::Digit1, Key::Space}) game.Tap(key);
  ExpectAlive(1);
}
TEST_F(Death, AndByPad) {
  game.PlugPad();
  Die();
  // East opens the choice, down goes to floor 1, the first South picks it and the second confirms.
  for (auto button : {PadButton::East, PadButton::DpadDown, PadButton::South, PadButton::South}) {
    game.Tap(button);
    game.Run(0.2);
    game.Show({1280, 720});
  }
  ExpectAlive(1);
}

// On a top floor, with no other way back, it shows after a moment what the gatekeeper drops. Not on the next floor.
TEST_F(Death, WhatTheGatekeeperDropsIsShownOnlyHere) {
  the<StageManager>().ChangeStage(StageTables::Tower{TowerType::Tower0, StageTables::towerMaxFloor[0], 0});
  game.Run(1.2);
  // With the advertisement already used, that way back is closed, one of the conditions for the
  // list of drops to appear.
  hero.SetUsedAdsResurrectionOk();
  Die();
  game.Run(1);
  EXPECT_TRUE(panel.pastDropInfoPopupOn);
  panel.ClickPastRetryBt();
  game.Run(0.2);
  EXPECT_FALSE(panel.pastDropInfoPopupOn);

  the<StageManager>().ChangeStage(StageTables::Tower{TowerType::Tower0, StageTables::towerMaxFloor[0], 0});
  // Set again after the change of stage, so the second death meets the same conditions as the
  // first.
  hero.SetUsedAdsResurrectionOk();
  Die();
  game.RunUntil([&] { return panel.pastDropInfoPopupOn; }, 2);
  game.Tap(Key::Space);
  ExpectAlive(StageTables::towerMaxFloor[0]);   // he pressed what stood there before
}
}   // namespace
