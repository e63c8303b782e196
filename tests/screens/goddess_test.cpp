/*
 * Opens the goddess's panel at different stages of progress, travels to a dungeon and back, and
 * exchanges tokens. The progress is written straight into StageManager before the panel opens, and
 * the panel works out from it which dungeons and difficulties it offers. Most steps call the
 * panel's own methods; the test of the back key goes through real key presses. Travelling needs
 * game time to pass before the stage can be checked.
 */
#include "core/offered.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "platform/devices/storage.h"
#include "screens/town/goddess_ui.h"
#include "test_game.h"

static void Open(int best) {
  // Has to come before the panel is opened, which reads it.
  the<StageManager>().highLevel = best;
  the<GoddessUI>().SetGoddessPanelOn(true);
}
static bool Shown(const std::string& path) { return FindInScene("Canvas/GoddessPanel/" + path)->ActiveSelf(); }

TEST(Goddess, OpensADungeonForEachDifficultyThatIsCleared) {
  TestGame game;
  game.Run(0.1);
  struct {
    // One more dungeon for each 68 levels: 67 is one short, 136 is 2 * 68, and 272 is 4 * 68,
    // which opens all four.
    int best, open;
  } cases[] = {{67, 0}, {68, 1}, {136, 2}, {272, 4}};
  for (auto& c : cases) {
    Open(c.best);
    int open = 0;
    for (const char* button : {"MoveStoneBt", "MoveDeathRoomBt", "MoveDarkBt", "MoveDragonBt"})
      open += Shown(std::string("MainPopup/Popup/Contents/") + button);
    EXPECT_EQ(open, c.open) << c.best;
  }
  // A saved choice above what is open: the panel has to bring 5 down to 3.
  Preferences::SetInt("MoveDarkBtDif", 5);
  Open(272);
  auto& goddess = the<GoddessUI>();
  goddess.ClickMoveDarkBt();
  EXPECT_EQ(goddess.selectedLvs[2], 3) << "what is open now";
  goddess.PlusSelectedDifficultLv();
  EXPECT_EQ(goddess.selectedLvs[2], 3);
  goddess.MinusSelectedDifficultLv();
  // Two steps down from 3 would be 1, but this dungeon stops at 2.
  goddess.MinusSelectedDifficultLv();
  EXPECT_EQ(goddess.selectedLvs[2], 2) << "its lowest";

  goddess.ClickMoveOkBt();
  game.Run(2);
  auto& stages = the<StageManager>();
  EXPECT_TRUE(stages.nowStatusInOtherWorld);
  EXPECT_EQ(stages.other.type, OtherWorldType::OtherWorld7);
  goddess.SetLatestOtherWorldPanelOn();   // its way out
  EXPECT_TRUE(Shown("DetailDungeonPanel/Popup/MenuButtons/ExitBt"));
  goddess.SetDetailDungeonPanel(false);
  // The details were opened directly, not from the goddess's main popup, so closing them closes
  // the whole panel.
  EXPECT_FALSE(FindInScene("Canvas/GoddessPanel")->ActiveSelf());
  goddess.SetLatestOtherWorldPanelOn();
  goddess.ClickExitButton();
  game.Run(2);
  EXPECT_FALSE(stages.nowStatusInOtherWorld);
}

TEST(Goddess, StaysAsLongAsADungeonIsShown) {
  TestGame game;
  game.Run(0.1);
  the<StageManager>().highLevel = 140;
  Tell(Offered{Offered::Talk, true, 6});
  game.Tap(Key::A);
  the<GoddessUI>().ClickMoveStoneBt();
  // The same key that began the talk must not end it while a dungeon is shown.
  game.Tap(Key::A);
  EXPECT_TRUE(Shown("DetailDungeonPanel"));
  // The first press leaves the dungeon, the second the goddess, and time runs again.
  for (int back = 0; back < 2; ++back) game.Tap(Key::Escape);
  EXPECT_EQ(TimeScale(), 1);
  for (bool open : {true, false}) {
    game.Tap(Key::Escape);
    EXPECT_EQ(TimeScale(), open ? 0 : 1);
    EXPECT_EQ(FindInScene("Canvas/OptionPanel")->ActiveSelf(), open);
  }
}

TEST(Goddess, ExchangesTokens) {
  TestGame game;
  game.Run(0.1);
  auto& bag = the<InventoryManager>();
  auto& goddess = the<GoddessUI>();
  bag.GetItem(ItemInfo::New(1, ItemCode::OtherWorldItem + 1, 12), false);
  Open(0);
  goddess.ClickChangeUnknownTokenBt(true);
  goddess.SetSelectTokenPanel(1);
  goddess.SelectTypeToken(0);
  // One token is taken at once and one after 0.7 s; a third would need more than this second.
  game.Run(1);   // held: a second one after 0.7 s
  goddess.EndSelectTypeToken();
  // Nothing may be added once the finger is up.
  game.Run(1);
  goddess.SelectTypeToken(3);
  goddess.EndSelectTypeToken();
  // Gives the remaining ten to the type chosen last.
  goddess.SelectTypeAllButton();
  goddess.ChangeOkTokens();
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::OtherWorldItem + 1), 0);
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::OtherWorldItem00 + 1), 2);
  // The number is ten times the type plus the token's own: 3 * 10 + 1 = 31, and 0 * 10 + 1 = 1 for
  // the two above.
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::OtherWorldItem00 + 31), 10);
  EXPECT_FALSE(goddess.selectTokenOn || goddess.unknownTokenPanelOn);

  bag.GetItem(ItemInfo::New(1, ItemCode::OtherWorldItem, 25), false);
  goddess.SetSelectTokenPanel(0);
  goddess.ClickUpgradeTokenOn(true);
  game.Tap(Key::Escape);
  EXPECT_TRUE(goddess.selectTokenOn) << "only the question is closed";
  goddess.ClickUpgradeTokenOn(true);
  FindInScene("Canvas/GoddessPanel/SelectTokenPanel/UpgradeTokenPanel/Popup/Slider")->Get<Slider>()->value = 2;
  goddess.ChangeUpgradeTokenOkButton();
  // Ten tokens make one of the next kind: 25 - 2 * 10 = 5.
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::OtherWorldItem), 5);
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::OtherWorldItem + 1), 2);
}
