// Every screen without a pointer.
#include <algorithm>
#include <set>
#include "hero/bag/inventory_manager.h"
#include "panels.h"
#include "platform/drawing/painter.h"
#include "platform/objects/random.h"
#include "platform/widgets/screens.h"
#include "screens/hud/main_center_ui.h"
#include "screens/menu/artifact_ui.h"
#include "test_game.h"

namespace {
constexpr std::array<vec2, 4> kWays{vec2(0, -1), vec2(1, 0), vec2(0, 1), vec2(-1, 0)};

// Somebody who knows nothing of a screen but its arrows: he goes on for a while, then another way.
struct Walk {
  std::set<Widget*> reached;
  // lines holds the texts found in lists so far, read those of them that have been in sight. Both
  // keep bare pointers, so the panel has to live as long as the walk.
  std::set<Text*> read, lines;

  // Only the middle of the line counts, with 3 units to spare: in a list 200 high it may lie up to
  // 103 from the list's middle.
  static bool Sees(Scroll& list, Widget& line) {
    const vec2 half = list.Extent() * 0.5f + 3.f, away = glm::abs(line.Drawn().Middle() - list.Drawn().Middle());
    return away.x <= half.x && away.y <= half.y;
  }
  // Lays the screen out first, since the last step may have scrolled a list and the places would
  // be old.
  void Look(Object& panel) {
    Screens::Current().Layout();
    for (auto& list : panel.AllInChildren<Scroll>())
      for (auto& line : list->object().AllInChildren<Text>()) {
        if (!line->object().Active() || line->Shown().empty()) continue;
        lines.insert(line.get());
        if (Sees(*list, *line)) read.insert(line.get());
      }
  }
  std::vector<std::string> Missed(Object& panel) {   // what he never comes to
    auto& screens = Screens::Current();
    for (int picture = 0; picture < 3; ++picture) screens.Layout();   // lists know their length now
    // The first press only makes the focus appear, so that the loop starts from a real stop.
    screens.MoveFocus({0, -1});
    const auto stops = screens.FocusStops();
    vec2 way = kWays[0];
    // The walk is random, so it gets plenty of steps before it counts as failed: ten stops allow
    // 4400.
    const size_t most = 400 + 400 * stops.size();
    for (size_t i = 0; i < most; ++i) {
      Look(panel);
      reached.insert(screens.Focus().get());
      const bool all = std::ranges::all_of(stops, [this](Widget* stop) { return reached.contains(stop); });
      // Whatever goes into read went into lines just before, so equal sizes mean that no known
      // line is unread.
      if (all && read.size() == lines.size()) return {};
      // One step in four draws a new way, which may be the old one again. kWays ends at index 3,
      // so this relies on RandomInt leaving out its upper bound.
      if (RandomInt(0, 4) == 0) way = kWays[RandomInt(0, 4)];
      screens.MoveFocus(way);
    }
    std::vector<std::string> missed;
    for (Widget* stop : stops)
      if (!reached.contains(stop)) missed.push_back(PathOf(stop->object()));
    for (Text* line : lines)
      if (!read.contains(line)) missed.push_back("the line " + line->Shown());
    return missed;
  }
};

// Every panel and every tab of the menu, opened alone, with a bag that is longer than the screen.
TEST(Focus, ReachesEveryControlAndEveryLine) {
  TestGame game;
  game.Run(0.1);
  // Armor does not have to be varied here; it only has to fill more rows than the list can show.
  for (int i = 0; i < 25; ++i) the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::Armor0000, 1), false);
  Samples samples;
  const auto panels = FilledPanels(game, samples);
  game.Run(0.3);
  for (Object* panel : panels) {
    SCOPED_TRACE(panel->name);
    {
      // The inner block ends the life of opened before the next panel's turn.
      const Opened opened(*panel);
      game.Run(0.3);
      // Compared with an empty list instead of asking for empty(), so that a failure prints what
      // was missed.
      EXPECT_EQ(Walk().Missed(*panel), std::vector<std::string>());
    }
    game.Run(0.02);
  }
}

// Nobody who goes on to the side wants the cross or the shop's plus above: one more press, and what he reads is gone.
TEST(Focus, GoesSidewaysToWhatBelongsToIt) {
  TestGame game;
  auto& menu = the<MainCenterUI>();
  // Taps the arrow the given number of times and tells where the focus ended. The counts are
  // larger than the way is long, so a focus that wraps around or slips out at the end is caught.
  auto press = [&](Key arrow, int times) {
    for (; times > 0; --times) game.Tap(arrow);
    return PathOf(Screens::Current().Focus()->object());
  };
  auto pressRight = [&](int times) { return press(Key::RightArrow, times); };
  menu.SetOptionPanelOn(true);
  menu.SetTab(MainCenterUI::Store);
  EXPECT_NE(pressRight(40).find("UpScrollRect"), std::string::npos) << "a row's end holds him";
  press(Key::UpArrow, 2);
  EXPECT_NE(press(Key::LeftArrow, 9).find("TabMenu"), std::string::npos) << "beside his gold are the tabs, not what is for sale";
  menu.SetTab(MainCenterUI::Skills);
  game.Run(0.3);
  press(Key::DownArrow, 2);
  for (Key arrow : {Key::RightArrow, Key::LeftArrow})
    EXPECT_NE(press(arrow, 9).find("CharSkill"), std::string::npos) << "one press too many leads nowhere";
  for (int i = 0; i < 13; ++i) the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::Armor0000, 1), false);
  menu.SetTab(MainCenterUI::Bag);
  game.Run(0.3);
  press(Key::RightArrow, 4);
  EXPECT_NE(press(Key::DownArrow, 9).find("Right_Panel/ScrollRect"), std::string::npos) << "below the bag is nothing that he wears";
  menu.SetOptionPanelOn(false);
  game.Tap(Key::RightArrow);
  menu.SetOptionPanelOn(true);
  menu.SetTab(MainCenterUI::Artifacts);
  the<ArtifactUI>().SetArtifactContentsPopup(0);
  game.Run(0.1);
  // The whole path is compared here: nine presses have to end on this very button, not just
  // somewhere in the popup.
  EXPECT_EQ(pressRight(9), "scene/Canvas/OptionPanel/ArtifactPanel/ContentsPopup/MenuButtons/BuyBt");
}

static void Open(TestGame& game, MainCenterUI::Tab tab) {
  the<MainCenterUI>().SetOptionPanelOn(true);
  the<MainCenterUI>().SetTab(tab);
  game.Run(0.3);
}
TEST(Focus, ATremblingThumbMovesItOnce) {
  TestGame game;
  Open(game, MainCenterUI::Skills);
  game.Tap(Key::DownArrow);   // it appears
  // The thumb trembles about the diagonal: first y is the larger part, then x twice, then y again,
  // before the stick is let go. Taking each change for a new push would move the focus more than
  // once.
  for (vec2 way : {vec2(0.45f, -0.5f), vec2(0.5f, -0.45f), vec2(0.44f, -0.38f), vec2(0.45f, -0.5f), vec2(0)}) {
    MoveLeftStick(way);
    game.Run(0.06);
  }
  EXPECT_EQ(Screens::Current().Focus()->object().name, "AttackSpeedUp");
}

TEST(Focus, StaysOnASwitchThatIsPressed) {
  TestGame game;
  Open(game, MainCenterUI::Settings);
  for (Key key : {Key::DownArrow, Key::DownArrow, Key::DownArrow, Key::RightArrow}) game.Tap(key);
  // Places are compared, not widgets, so another widget that takes over at the same spot would
  // pass as well.
  const vec2 place = Screens::Current().Focus()->Drawn().Middle();
  game.Tap(Key::Enter);
  game.Run(0.1);
  EXPECT_EQ(Screens::Current().Focus()->Drawn().Middle(), place);
}
}   // namespace
