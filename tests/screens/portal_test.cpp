/*
 * Checks where portals lead, which floors and towers their panel opens, and what it tells about
 * drops, difficulties and missing conditions. The fixture puts the hero on a floor with a chosen
 * progress and opens the panel for a kind of portal; a test then clicks, taps or walks and
 * compares the tower that StageManager reports. CharControlUI holds the kind of portal in use,
 * PortalUI the panel and its choices, and DungeonGenerationSystem the doors and portals of the
 * floor. An open panel stops time, so tests close it or travel before they let the game run on.
 */
#include "dungeon/dungeon_generation_system.h"
#include "dungeon/portal_object_script.h"
#include "dungeon/quick_portal_manager.h"
#include "hero/bag/inventory_manager.h"
#include "platform/devices/storage.h"
#include "platform/widgets/screens.h"
#include "screens/hud/char_control_ui.h"
#include "screens/town/portal_ui.h"
#include "test_game.h"

using Tower = StageManager::Tower;

// Each test gets a fresh fixture and with it a game of its own. The member game is declared last,
// yet it is ready when the constructor's body runs it.
struct Portals : testing::Test {
  Portals() { game.Run(0.1); }
  // Writes the progress both to the stored preferences and to the running StageManager, so the two
  // agree. A Tower is its type, floor and difficulty. The 1.5 seconds let the new stage settle
  // before the caller looks at it.
  void Stand(Tower at, int best) {
    Preferences::SetInt("HighLevel", best);
    the<StageManager>().highLevel = best;
    the<StageManager>().ChangeStage(at);
    game.Run(1.5);
  }
  // PortalPanelOn is not told a kind, so the kind has to be in CharControlUI before the panel
  // opens. The hero need not stand in a portal for this.
  void Open(int kind) {
    the<CharControlUI>().portalType = kind;
    the<PortalUI>().PortalPanelOn(true);
  }
  bool Usable(const std::string& path) { return FindInScene("Canvas/PortalPanel/Popup/Popup/" + path)->Get<Widget>()->usable; }
  Tower Now() { return the<StageManager>().tower; }
  TestGame game;
};

// Follows one touch from start to end: the first door gives kind 4, one click opens the panel and
// stops time, the next closes it and lets time go on, and in the middle of the room the kind falls
// back to -1, no portal.
TEST_F(Portals, TheHerosTouchOffersTheWay) {
  auto& dungeon = the<DungeonGenerationSystem>();
  game.Run(1.2);
  Ref<Object> hero = FindInScene("Player");
  hero->SetPosition(dungeon.firstDoor->Position());
  game.Run(0.1);
  EXPECT_EQ(the<CharControlUI>().portalType, 4);
  the<CharControlUI>().ClickPortalBt();
  EXPECT_TRUE(the<PortalUI>().panelOn);
  EXPECT_EQ(TimeScale(), 0);
  the<CharControlUI>().ClickPortalBt();
  EXPECT_EQ(TimeScale(), 1);
  hero->SetPosition(dungeon.RoomCenter(dungeon.firstPos));
  game.Run(0.1);
  EXPECT_EQ(the<CharControlUI>().portalType, -1);
}

TEST_F(Portals, OnlyWhatIsClearedAndTheNextFloorAreOpen) {
  // A best of 11 with two floors of Tower3 cleared leaves 9 for the three towers before it. So
  // floor 3 is open as the next one, floor 4 is closed, and so is the way to a later tower.
  auto& portal = the<PortalUI>();
  Stand({TowerType::Tower3, 2, 0}, 11);   // two of its five floors are cleared
  Open(1);
  EXPECT_TRUE(Usable("ScrollRect/Content/F3"));
  EXPECT_FALSE(Usable("ScrollRect/Content/F4"));
  EXPECT_FALSE(Usable("PlusBt"));
  portal.ClickMovePortal(4);
  EXPECT_FALSE(portal.clickOtherStagePopupOn);
  // One tower back, everything is cleared. Another tower needs ClickOtherTowerOk after the choice,
  // and the tower is compared at once, without running the game.
  portal.ClickChangeTowerTypeButton(-1);
  portal.ClickMovePortal(3);
  portal.ClickOtherTowerOk();
  EXPECT_EQ(Now(), (Tower{TowerType::Tower2, 3, 0}));
  EXPECT_EQ(TimeScale(), 1);
}

TEST_F(Portals, SayWhatIsMissing) {
  auto& dungeon = the<DungeonGenerationSystem>();
  auto sign = FindInScene("CanvasWorld/PortalNameUI");
  for (auto& [floor, missing] :
       {std::pair(3, "The way on opens when the master falls."), {2, "The way up opens when the gatekeeper falls."}}) {
    // A best of floor - 1 means that the floor he stands on is not cleared yet, so its portal is
    // still shut and the sign tells why.
    Stand({TowerType::Tower0, floor, 0}, floor - 1);
    FindInScene("Player")->SetPosition(dungeon.bossDoor->Find("FloorPortal")->Position());
    game.Run(0.1);
    EXPECT_TRUE(sign->Active());
    EXPECT_EQ(sign->Find("Text")->Get<Text>()->text, missing);
  }
  EXPECT_EQ(the<CharControlUI>().portalType, -1);
  // The hero does not move here: a portal that opens under him has to be noticed without a new
  // step into it.
  dungeon.SettingPortal(1);
  game.Run(0.1);
  EXPECT_EQ(the<CharControlUI>().portalType, 1) << "he waited in it";

  game.Tap(Key::S);
  game.Show({1280, 720});
  // The loop ended on floor 2 with a best of 1, so floor 3 is still out of reach and tapping it
  // brings the reason instead of a journey.
  game.Tap("Canvas/PortalPanel/Popup/Popup/ScrollRect/Content/F3");
  EXPECT_TRUE(game.Told("First climb the floors below it."));
  game.Tap(Key::RightArrow);
  EXPECT_TRUE(game.Told("First clear the tower before it."));
}

TEST_F(Portals, TheirNameStandsFromItsFirstPictureOnWhereItStays) {
  Stand({TowerType::Tower0, 2, 0}, 1);
  const vec2 portal = the<DungeonGenerationSystem>().bossDoor->Find("FloorPortal")->Position();
  // Three units below the portal he is out of its reach, and the Up key walks him towards it until
  // the name appears.
  FindInScene("Player")->SetPosition(portal - vec2(0, 3));
  game.Run(1);
  game.Show({1280, 720});
  auto name = FindInScene("CanvasWorld/PortalNameUI")->Get<Widget>();
  ASSERT_FALSE(name->object().Active());
  PressKey(Key::UpArrow, true);
  ASSERT_TRUE(game.RunUntil([&] { return name->object().Active(); }, 3));
  // The key stays down for another tenth of a second after this, so the name is compared while he
  // still walks. A name that first shows up elsewhere and then jumps into place would exceed the
  // 20.
  const vec2 first = name->shift;
  game.Show({1280, 720});
  game.Run(0.1);
  PressKey(Key::UpArrow, false);
  EXPECT_LT(glm::distance(name->shift, first), 20);
}

TEST_F(Portals, ArrowsChooseTheFloorAndTheTower) {
  Stand({TowerType::Tower2, 1, 0}, 20);
  Open(4);   // the way down
  game.Show({1280, 720});
  for (Key way : {Key::DownArrow, Key::LeftArrow, Key::Enter}) game.Tap(way);
  the<PortalUI>().ClickOtherTowerOk();
  // Only the type is compared; which floor of Tower1 the arrows reach is left open.
  EXPECT_EQ(Now().type, TowerType::Tower1);
}

TEST_F(Portals, BeyondTheLastTowerLiesTheNextDifficulty) {
  auto& portal = the<PortalUI>();
  // With 68 floors done, the last tower counts as cleared. One step further leads to Tower0 again
  // with the difficulty raised from 0 to 1.
  Stand({TowerType::Tower12, 7, 0}, 68);
  Open(6);
  portal.ClickChangeTowerTypeButton(1);
  portal.ClickMovePortal(1);
  portal.ClickOtherTowerOk();
  EXPECT_EQ(Now(), (Tower{TowerType::Tower0, 1, 1}));
}

TEST_F(Portals, AClearedFloorCanBePlayedAgain) {
  auto& portal = the<PortalUI>();
  Stand({TowerType::Tower0, 2, 0}, 2);
  Open(1);
  // The offer can appear in either of two places, so both flags are asked. With a best of 2 it is
  // missing on floor 2 and present on floor 1.
  EXPECT_FALSE(portal.quickRetryPanelOn || portal.quickRetryBottomOn) << "not the highest floor";
  portal.PortalPanelOn(false);
  Stand({TowerType::Tower0, 1, 0}, 2);
  Open(1);
  EXPECT_TRUE(portal.quickRetryPanelOn || portal.quickRetryBottomOn);
  portal.ClickQuickRetryBt();
  EXPECT_FALSE(portal.panelOn);
  EXPECT_EQ(Now(), (Tower{TowerType::Tower0, 1, 0}));
}

// A token's portal and the side floor's may stand side by side.
TEST_F(Portals, LeadWhereTheOneHeTouchesLeads) {
  auto& dungeon = the<DungeonGenerationSystem>();
  vec2 here = dungeon.GetRoomAreaMinPos(dungeon.firstPos) + 1.f;
  dungeon.CreateOtherWorldPortal(here, {OtherWorldType::OtherWorld2, 1, 1});
  dungeon.CreateOtherWayPortal(here + vec2{5, 0}, {OtherWorldType::OtherWay, 1, 0});
  // Names the side floor, while the hero stands in the token's portal five units away. The journey
  // must follow the portal he touches and not this setting.
  the<StageManager>().SetOtherInfo({OtherWorldType::OtherWay, 1, 0});
  FindInScene("Player")->SetPosition(here);
  game.Run(0.1);
  the<CharControlUI>().ClickPortalBt();
  the<PortalUI>().ClickMovePortal(1);
  the<PortalUI>().ClickOtherTowerOk();
  EXPECT_EQ(the<StageManager>().GetTowerType(true), static_cast<int>(OtherWorldType::OtherWorld2));
}

TEST_F(Portals, QuickOnesLeadToTheirOtherEnd) {
  auto& dungeon = the<DungeonGenerationSystem>();
  // Builds the first floor anew until it has a room for a quick portal, at most 30 times; the
  // assertion below then reports if none came.
  for (int floors = 0; floors < 30 && dungeon.GetQuickDungeonPortalPos(0) == DungeonGenerationSystem::kNoRoom; ++floors)
    Stand({TowerType::Tower0, 1, 0}, 0);
  ivec2 far = dungeon.GetQuickDungeonPortalPos(0);   // a dead end, which not every floor has
  ASSERT_NE(far, DungeonGenerationSystem::kNoRoom);
  // Opens the home end that belongs to this room. Using it must put the hero exactly on the
  // dungeon end with the same index.
  dungeon.CheckAndSetRoomActiveQuickHomePortal(far);
  Ref<Object> hero = FindInScene("Player");
  hero->SetPosition(dungeon.quickHomePortals[0]->Position());
  game.Run(0.1);
  the<QuickPortalManager>().UseQuickPortal();
  EXPECT_EQ(hero->Position(), dungeon.quickDungeonPortals[0]->Position());
  game.Run(0.1);
  EXPECT_EQ(the<QuickPortalManager>().GetQuickPortalTypeNum(), 100);
}

TEST_F(Portals, TellWhatTheirBossesDrop) {
  // Collects the chances of the rows that are switched on themselves, whether or not their parents
  // are. All 30 rows must exist, as each is looked up.
  auto rows = [](const char* list) {
    std::vector<std::string> chances;
    for (int i = 0; i < 30; ++i)
      if (auto row = FindInScene(std::string("Canvas/PortalPanel/") + list + "/Contents/" + std::to_string(i)); row->ActiveSelf())
        chances.push_back(row->Find("Text")->Get<Text>()->text);
    return chances;
  };
  auto red = [](const char* chance) { return std::string("<color=#F9717B>") + chance + "</color>"; };
  auto& portal = the<PortalUI>();
  Preferences::SetInt("Bow0003", 4);   // four masters of the first tower gave no bow
  Stand({TowerType::Tower0, 3, 0}, 0);
  Open(1);
  portal.SetThisDropInfoPopup(true);
  auto drops = rows("ThisDropInfoPopup/Popup/DropItems");
  // Stops the test here if the number differs, because the lines below read up to index 16.
  ASSERT_EQ(drops.size(), 17u);
  EXPECT_EQ(drops[0], "7%");
  EXPECT_EQ(drops[1], "3%");
  EXPECT_EQ(drops[6], red("2%"));
  EXPECT_EQ(drops[11], red("0.25%"));
  EXPECT_EQ(drops[16], red("0.02%"));
  portal.SetItemInfoBox(0);
  // The box was only just placed, so the layout has to run before positions are compared.
  Screens::Current().Layout();
  auto box = FindInScene("Canvas/PortalPanel/ItemInfoBox")->Get<Widget>();
  auto icon = FindInScene("Canvas/PortalPanel/ThisDropInfoPopup/Popup/DropItems/Contents/0/GradeFrame")->Get<Widget>();
  EXPECT_LT(box->OnScreen().y + box->Extent().y / 2, icon->OnScreen().y) << "what was touched and its heading are seen beside the box";
  portal.SetThisDropInfoPopup(false);
  portal.PortalPanelOn(false);

  // The goal is set before the panel opens for kind 5, so that the chances listed are those of
  // OtherWorld4.
  the<StageManager>().SetOtherInfo({OtherWorldType::OtherWorld4, 1, 0});
  Open(5);
  game.Tap(Key::NumpadDivide);   // the only "/" that every keyboard has
  EXPECT_EQ(rows("DropInfoPopup/Popup/Unique")[1], "5%");
  EXPECT_EQ(rows("DropInfoPopup/Popup/Legend")[3], red("0.5%"));
}

TEST_F(Portals, OfferToPlayAgainOnlyWhereThatWorks) {
  auto& portal = the<PortalUI>();
  auto& stages = the<StageManager>();
  struct {
    OtherWorldType world;
    int kind;
    bool offered;
  } cases[] = {{OtherWorldType::OtherWorld2, PortalUI::AfterDeath, false},
               {OtherWorldType::OtherWorld2, 4, false},
               {OtherWorldType::OtherWorld6, 4, true},
               {OtherWorldType::OtherWorld6, 0, false}};
  for (auto& c : cases) {
    SCOPED_TRACE(NameOf(c.world) + " " + std::to_string(c.kind));
    const StageManager::OtherWorld world{c.world, 1, 0};
    stages.SetOtherInfo(world);
    stages.ChangeStage(world);
    game.Run(1.5);
    // The kind after a death is also told to PortalUI itself; the other kinds go through
    // CharControlUI alone.
    if (c.kind == PortalUI::AfterDeath) portal.SetPortalType(c.kind);
    Open(c.kind);
    EXPECT_EQ(portal.quickRetryPanelOn || portal.quickRetryBottomOn, c.offered);
    // Where the offer stands, Space must close the panel; elsewhere the test closes it. Either way
    // time runs again before the next case changes the stage.
    if (c.offered) game.Tap(Key::Space);
    else portal.PortalPanelOn(false);
    EXPECT_FALSE(portal.panelOn);
    game.Run(1.5);
  }
}

TEST_F(Portals, ATokenLeavesTheWayHome) {
  const StageManager::OtherWorld world{OtherWorldType::OtherWorld0, 1, 0};
  the<StageManager>().SetOtherInfo(world);
  the<StageManager>().ChangeStage(world);
  game.Run(1.5);
  const ItemCode token = ItemCode::OtherWorldItem00 + 10;
  the<InventoryManager>().GetItem(ItemInfo::New(1, token, 1), false);
  EXPECT_TRUE(the<InventoryManager>().UseInventoryItem(token));
  game.Run(0.1);
  // The token's portal opens where he stands and is touched at once. Half a second of walking down
  // must bring him to the way home, so the new portal may not take its place.
  EXPECT_EQ(the<CharControlUI>().portalType, PortalObjectScript::ToOtherWorld);
  PressKey(Key::DownArrow, true);
  game.Run(0.5);
  PressKey(Key::DownArrow, false);
  EXPECT_EQ(the<CharControlUI>().portalType, PortalObjectScript::FirstFloor);
}

TEST_F(Portals, WhatADifficultyMeansCanBePutAwayAndCalledBack) {
  const std::string popup = "Canvas/PortalPanel/Popup/";
  // Fade is asked as well as Active, since a popup that has faded out may still be active.
  auto seen = [&] {
    auto box = FindInScene(popup + "LeftPlusInfoPopup");
    return box->Active() && box->Get<Widget>()->fade > 0.5f;
  };
  auto press = [&] {
    game.Show({1280, 720});
    game.Tap(popup + "Popup/LevelInfoBt");
    game.Run(0.4);
  };
  Open(4);
  game.Run(0.4);
  EXPECT_TRUE(seen()) << "a difficulty that is new";
  press();
  EXPECT_FALSE(seen());
  // Closing and opening again shows that the choice is remembered: the popup stays away until the
  // button calls it back.
  the<PortalUI>().PortalPanelOn(false);
  Open(4);
  game.Run(0.4);
  EXPECT_FALSE(seen()) << "the same one again";
  press();
  EXPECT_TRUE(seen());
}
