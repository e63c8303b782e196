/*
 * Checks how the hero moves between tower floors and other worlds, what a cleared floor unlocks,
 * and what of it is stored. Most tests change the stage through StageManager, let the game run for
 * a set time and then look at the scene, the dungeon or the preferences. Another world must be set
 * as pending with SetOtherInfo before ChangeStage enters it. Some tests plant preferences and
 * restart the game to see what it makes of them.
 */
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "dungeon/portal_object_script.h"
#include "monsters/monster_info.h"
#include "monsters/monster_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"
#include "platform/objects/scene_state.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/hud/main_center_ui.h"
#include "test_game.h"

using Tower = StageManager::Tower;
using OtherWorld = StageManager::OtherWorld;
constexpr auto Tower0 = TowerType::Tower0, Tower3 = TowerType::Tower3, Tower8 = TowerType::Tower8, Tower12 = TowerType::Tower12;

// GoogleTest prints a tower with this when a comparison fails, instead of its bytes.
static std::ostream& operator<<(std::ostream& out, const Tower& t) {
  return out << NameOf(t.type) << " floor " << t.floor << " difficulty " << t.difficult;
}

TEST(Stages, LeadUpAndDown) {
  TestGame game;
  auto& stages = the<StageManager>();
  // The rows cover the edges: the very first floor is its own past, the first floor of a tower
  // leads down to the last of the tower before, and Tower0 and Tower12 join two difficulties.
  // Below floor 1 of difficulty 2 lies floor 7 of Tower12 in difficulty 1.
  struct {
    Tower at, past, next;
  } cases[] = {{{Tower0, 1, 0}, {Tower0, 1, 0}, {Tower0, 2, 0}},
               {{Tower3, 1, 2}, {TowerType::Tower2, 3, 2}, {Tower3, 2, 2}},
               {{Tower0, 1, 2}, {Tower12, 7, 1}, {Tower0, 2, 2}},
               {{Tower8, 7, 0}, {Tower8, 6, 0}, {TowerType::Tower9, 1, 0}},
               {{Tower12, 7, 3}, {Tower12, 6, 3}, {Tower0, 1, 4}}};
  for (auto& c : cases) {
    // Set directly, so no floor is built: only the arithmetic is tested here.
    stages.tower = c.at;
    EXPECT_EQ(stages.GetPastStage(), c.past) << c.at;
    EXPECT_EQ(stages.GetNextStage(), c.next) << c.at;
    // The level and the place must turn into each other without loss, or an item's level would
    // name the wrong tower.
    EXPECT_EQ(StageManager::GetTowerTypeWithItemLevel(stages.GetStageLevel()), c.at);
  }
  EXPECT_EQ(stages.GetOtherWorldLevel(OtherWorldType::OtherWorld8, 2), 204);
  EXPECT_EQ(stages.GetOtherWorldLevel(OtherWorldType::OtherWorld10, 0), 103);
  EXPECT_EQ(stages.GetOtherWorldLevel(OtherWorldType::OtherWay, 1), 80);
}

TEST(Stages, TheFrontierMovesOnWithTheBestLevel) {
  TestGame game;
  // The frontier is the floor after the best level. Tower0 has levels 1 to 3, so 3 leads to
  // Tower1. A difficulty has 68 levels, so 68 leads to difficulty 1. 544 is 8 * 68, the end of
  // difficulty 7; nothing comes after it, so the frontier stays on the last floor.
  for (auto& [best, frontier] :
       {std::pair{0, Tower{Tower0, 1, 0}}, {3, {TowerType::Tower1, 1, 0}}, {68, {Tower0, 1, 1}}, {544, {Tower12, 7, 7}}}) {
    Preferences::SetInt("HighLevel", best);
    EXPECT_EQ(StageManager::FrontierStage(), frontier) << best;
  }
}

TEST(Stages, AStoredPlaceThatDoesNotExistIsTheNearestThatDoes) {
  TestGame game;
  // Each of the three values is brought into its range by itself: 99 becomes Tower12, floor 0
  // becomes 1 and difficulty -3 becomes 0.
  Preferences::SetInt("TowerType", 99);
  Preferences::SetInt("TowerFloor", 0);
  Preferences::SetInt("TowerDifficult", -3);
  game.Restart();
  game.Run(0.1);
  EXPECT_EQ(the<StageManager>().tower, (Tower{Tower12, 1, 0}));
}

TEST(Stages, AChangeIsStoredAndKeptOverARestart) {
  TestGame game;
  game.Run(0.1);
  EXPECT_FALSE(Preferences::Has("TowerType")) << "the first floor is not a change";
  the<StageManager>().ChangeStage(Tower{Tower3, 2, 1});
  EXPECT_EQ(the<DungeonGenerationSystem>().width, 3);
  game.Restart();
  game.Run(0.1);
  EXPECT_EQ(the<StageManager>().tower, (Tower{Tower3, 2, 1}));
}

TEST(Stages, OnlyThePendingOtherWorldCanBeEntered) {
  TestGame game;
  game.Run(0.1);
  auto& stages = the<StageManager>();
  // Nothing is pending yet, so even the manager's own target type is refused.
  stages.ChangeStage(OtherWorld{stages.GetTargetOtherWorldType(), 1, 0});
  stages.SetOtherInfo({OtherWorldType::OtherWorld2, 1, 3});
  // The type fits but the difficulty doesn't: 2 was asked for and 3 is pending.
  stages.ChangeStage(OtherWorld{OtherWorldType::OtherWorld2, 1, 2});
  EXPECT_FALSE(stages.nowStatusInOtherWorld);
  stages.ChangeStage(OtherWorld{OtherWorldType::OtherWorld2, 1, 3});
  EXPECT_TRUE(stages.nowStatusInOtherWorld);
  EXPECT_EQ(stages.GetDifficultLevel(), 3);
  // The tower stays as it was while he is away, so there is a place to return to. Entering has
  // also used up the pending world.
  EXPECT_EQ(stages.tower, (Tower{Tower0, 1, 0}));
  EXPECT_FALSE(stages.IsTargetOtherWorldValid());
}

TEST(Stages, TheCoverStaysUntilTheLastChangeIsDone) {
  TestGame game;
  game.Run(0.1);
  auto covered = [] { return FindInScene("Canvas2/ChangeStagePanel")->ActiveSelf(); };
  // The cover has to go on moving while the game's time stands still.
  SetTimeScale(0);
  the<StageManager>().ChangeStage(Tower{Tower0, 2, 0});
  game.Run(0.5);
  the<StageManager>().ChangeStage(Tower{Tower0, 3, 0});
  // Now it is 1.3 s after the first change but only 0.8 s after the second. If the end of the
  // first one lifted the cover, it would be gone too early.
  game.Run(0.8);
  EXPECT_TRUE(covered());
  game.Run(0.2);
  EXPECT_FALSE(covered());

  SetTimeScale(1);
  the<StageManager>().ChangeStage(Tower{Tower0, 1, 0});
  game.Tap(Key::Escape);
  EXPECT_FALSE(covered()) << "who opens the menu sees all of it";
}

// The entrance's portal opens a second after the floor is built. The floor may have gone by then.
TEST(Stages, APortalOfAFloorThatHasGoneStaysShut) {
  TestGame game;
  game.Run(0.5);
  auto& stages = the<StageManager>();
  stages.SetOtherInfo({OtherWorldType::OtherWorld0, 1, 0});
  // Only half a second after the start, so the tower's floor goes before its portal was due to
  // open.
  stages.ChangeStage(OtherWorld{OtherWorldType::OtherWorld0, 1, 0});
  game.Run(1.5);
  stages.ChangeStage(Tower{Tower0, 1, 0});
  // 0.9 s and then 1.2 s after the change lie on both sides of the one second that the new floor's
  // portal waits.
  game.Run(0.9);
  auto on = [&] { return the<DungeonGenerationSystem>().firstDoor->Find("FloorPortal/OnEffect")->ActiveSelf(); };
  EXPECT_FALSE(on());
  game.Run(0.3);
  EXPECT_TRUE(on());
}

// Tokens lead from there to other worlds, and the last open portal back.
TEST(Stages, ASideFloorHasItsTowersMonstersWhereverOneComesFrom) {
  TestGame game;
  auto& stages = the<StageManager>();
  stages.ChangeStage(Tower{TowerType::Tower4, 1, 6});
  // The second round goes straight from one other world to the next, without the tower in between,
  // and must still find Tower4's monsters.
  for (auto type : {OtherWorldType::OtherWorld4, OtherWorldType::OtherWay}) {
    stages.SetOtherInfo({type, 1, 6});
    stages.ChangeStage(OtherWorld{type, 1, 6});
  }
  game.Run(0.1);
  for (auto& monster : FindInScene("Monsters")->AllInChildren<MonsterInfo>())
    EXPECT_TRUE(!monster->object().Active() || monster->object().name.starts_with("Tower")) << monster->object().name;
}

TEST(Stages, AClearOpensTheExitAndRaisesTheBestLevel) {
  TestGame game;
  game.Run(0.1);
  auto& stages = the<StageManager>();
  auto exit = [&] { return the<DungeonGenerationSystem>().bossDoor->Find("FloorPortal/OnEffect")->ActiveSelf(); };
  // Two are needed, so the first one leaves the exit shut.
  stages.SetTargetClearCondition(0, 2);
  stages.ClearConditionMinusAndCheck(0);
  EXPECT_FALSE(exit());
  stages.ClearConditionMinusAndCheck(0);
  EXPECT_TRUE(exit());
  // The first floor is level 1. The two counters below go up with the same clear.
  EXPECT_EQ(Preferences::GetInt("HighLevel"), 1);
  EXPECT_EQ(Preferences::GetInt("OtherWayPer"), 1);
  EXPECT_EQ(Preferences::GetInt("DarkShopPer"), 1);

  stages.ChangeStage(Tower{Tower12, 7, 0});
  stages.SetTargetClearCondition(0, 1);
  stages.ClearConditionMinusAndCheck(0);
  EXPECT_EQ(Preferences::GetInt("HighLevel"), 68) << "the next level is the next difficulty's first floor";
}

// Brings the hero to the boss's place and kills every monster there is. seconds is how much of the
// falling is still played: with the default a boss hasn't finished when the test goes on.
static void LetAllFall(TestGame& game, double seconds = 0.5) {
  FindInScene("Player")->SetPosition(the<DungeonGenerationSystem>().GetBossPosCenter());
  game.Run(0.1);
  // A copy, so the loop doesn't depend on what the manager does with its own list while they die.
  const auto monsters = the<MonsterManager>().GetAllMonstersDict();
  for (auto& [slot, monster] : monsters) monster->Get<MonsterInfo>()->DeadMonster();
  game.Run(seconds);
}
TEST(Stages, ABossWhoStillFallsCountsForTheFloorThatIsLeft) {
  TestGame game;
  game.Run(0.1);
  auto enter = [](OtherWorldType type) {
    the<StageManager>().SetOtherInfo({type, 1, 1});
    the<StageManager>().ChangeStage(OtherWorld{type, 1, 1});
  };
  // The same world twice in a row, then a different one: each is entered while the last boss still
  // falls.
  for (auto type : {OtherWorldType::OtherWorld8, OtherWorldType::OtherWorld8, OtherWorldType::OtherWorld6}) {
    enter(type);
    LetAllFall(game);
  }
  the<StageManager>().ChangeStage(Tower{Tower0, 3, 0});
  EXPECT_EQ(the<StageManager>().GetHighLevel(), 0) << "not for the tower's";
  LetAllFall(game);
  enter(OtherWorldType::OtherWorld8);
  // Leaving Tower0's floor 3 settles its clear at once, as level 3, though the boss was still
  // falling.
  EXPECT_EQ(the<StageManager>().GetHighLevel(), 3);
  EXPECT_EQ(the<StageManager>().other.type, OtherWorldType::OtherWorld8);

  the<StageManager>().ChangeStage(Tower{Tower3, 5, 0});
  LetAllFall(game);
  game.Restart();
  // Nine floors lie below Tower3, and its fifth makes 14.
  EXPECT_EQ(the<StageManager>().GetHighLevel(), 14) << "also when the game ends";
  EXPECT_EQ(Preferences::GetInt("LastClearTowerBoss"), 3);
}

TEST(Stages, HellsCostumeIsHisWheneverHeLeaves) {
  TestGame game;
  // He leaves at three different moments after the kill, and the costumes must be his after each.
  for (double seconds : {0.5, 3.0, 6.0}) {
    // Both are taken back, or the second round would find what the first one earned.
    for (const char* key : {"LastClearTowerBoss", "HaveRangerArcher"}) Preferences::SetInt(key, 0);
    // The last floor of difficulty 2 is level 3 * 68 = 204, so with 198 it is still a new best.
    Preferences::SetInt("HighLevel", 198);
    game.Restart();
    game.Run(0.1);
    the<StageManager>().ChangeStage(Tower{Tower12, StageTables::towerMaxFloor[12], 2});
    LetAllFall(game, seconds);
    the<StageManager>().ChangeStage(Tower{Tower0, 1, 3});
    EXPECT_EQ(Preferences::GetInt("HaveRangerArcher"), 1) << "after " << seconds << " s";
  }
}

TEST(Stages, ANewcomerIsToldWhereToGo) {
  TestGame game;
  game.Run(1.2);
  EXPECT_TRUE(game.Told(Say("Stage/HintGoal")));
  // Told only compares texts, whether or not they can be seen; this asks for a toast that isn't
  // faded out.
  auto seen = [] {
    auto toasts = FindInScene("Canvas2/Messages")->Children();
    return std::ranges::any_of(toasts, [](Object* toast) { return toast->Get<Widget>()->fade > 0; });
  };
  the<MainCenterUI>().SetOptionPanelOn(true);
  game.Run(5);
  EXPECT_FALSE(seen()) << "a screen hides what it is about";
  the<MainCenterUI>().SetOptionPanelOn(false);
  // The hint waits for him: it is still there after 9 s without a step, and goes once he has
  // walked.
  game.Run(9);
  EXPECT_TRUE(seen()) << "he is still looking around";
  PressKey(Key::RightArrow, true);
  game.Run(0.5);
  PressKey(Key::RightArrow, false);
  game.Run(4);
  EXPECT_FALSE(seen());
  the<StageManager>().SetTargetClearCondition(0, 1);
  the<StageManager>().ClearConditionMinusAndCheck(0);
  EXPECT_TRUE(game.Told(Say("Stage/HintDoor")));
}

TEST(Stages, LuckThatKeptWaitingComesAtLast) {
  TestGame game;
  game.Run(0.1);
  // With 9 the next clear brings the other way, and its counter starts again at 0. The dark shop
  // only counts on, from 4 to 5.
  Preferences::SetInt("OtherWayPer", 9);
  Preferences::SetInt("DarkShopPer", 4);
  auto& stages = the<StageManager>();
  stages.SetTargetClearCondition(0, 1);
  stages.ClearConditionMinusAndCheck(0);
  EXPECT_TRUE(the<DungeonGenerationSystem>().otherWayPortal);
  EXPECT_EQ(stages.GetTargetOtherWorldType(), OtherWorldType::OtherWay);
  EXPECT_EQ(Preferences::GetInt("OtherWayPer"), 0);
  EXPECT_EQ(Preferences::GetInt("DarkShopPer"), 5);
}

// Counts the object itself too, so one without children gives 1.
static int ObjectsBelow(const Object& object) {
  int count = 1;
  for (const Object* child : object.Children()) count += ObjectsBelow(*child);
  return count;
}

TEST(Stages, ChangesLeaveNothingBehind) {   // tests/long does it a thousand times
  TestGame game;
  auto& stages = the<StageManager>();
  auto round = [&] {
    SeedRandom(1);   // so that it ends on the same floor
    for (auto tower : {Tower0, Tower3, Tower12}) {
      // 0.04 s is far less than a change takes, so each one begins while the last is still under
      // way.
      stages.ChangeStage(Tower{tower, 1, 0});
      game.Run(0.04);
    }
    stages.SetOtherInfo({OtherWorldType::OtherWorld4, 1, 0});
    stages.ChangeStage(OtherWorld{OtherWorldType::OtherWorld4, 1, 0});
    game.Run(0.04);
    stages.ChangeStage(Tower{Tower0, 1, 0});
    game.Run(0.04);
  };
  game.Run(0.1);
  // One round goes before the count, so that whatever is made only once is there already. After
  // that, a single object left behind per round would show as ten.
  round();
  int before = ObjectsBelow(Scene::Current().root);
  for (int i = 0; i < 10; ++i) round();
  EXPECT_EQ(ObjectsBelow(Scene::Current().root), before);
}

TEST(Stages, HaveNames) {
  TestGame game;
  EXPECT_EQ(StageManager::TowerFullName(Tower3, 2, 0, 0), "Frost Tower Floor 2");
  // The last argument asks for the floor out of all the tower's floors.
  EXPECT_EQ(StageManager::TowerFullName(Tower3, 2, 0, 1), "Frost Tower (2/5)");
  EXPECT_EQ(StageManager::TowerFullName(Tower12, 7, 7, 1), "Last Tower (7/7) MythicII");
  EXPECT_EQ(StageManager::TowerFullName(TowerType::None, 2, 0, 0), "World map");
  EXPECT_EQ(StageManager::GetTowerName(OtherWorldType::OtherWorld2, 3, true), "Snow World (Challenge)");
  EXPECT_EQ(StageManager::GetDifficultString(10), "???");
  auto& stages = the<StageManager>();
  stages.tower = {Tower0, 1, 0};
  EXPECT_EQ(stages.GetDownFloorName(), "World map");
  // The last floor of difficulty 6 leads to the first of 7, whose name is MythicII. After 7 there
  // is none, and the name falls back to the world map.
  stages.tower = {Tower12, 7, 6};
  EXPECT_EQ(stages.GetUpFloorName(), "Old Keep Floor 1 (MythicII)");
  stages.tower = {Tower12, 7, 7};
  EXPECT_EQ(stages.GetUpFloorName(), "World map");
}
