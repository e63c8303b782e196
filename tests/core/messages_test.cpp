/*
 * Checks the short messages on the screen: that none is lost when many come at once, that they
 * keep their place, cover no trader's words and name the right keys. The tests bring about a
 * situation, let the game run and then look at the widgets below Canvas2/Messages.
 */
#include <fstream>
#include <set>
#include "core/message_popup_ui.h"
#include "dungeon/dungeon_generation_system.h"
#include "platform/drawing/painter.h"
#include "platform/widgets/widget.h"
#include "test_game.h"

// A message counts from the first trace of its fading in to the last of its fading out. The order
// is that of the children, which lets a test take the last one with back().
static std::vector<Ref<Widget>> Seen() {
  std::vector<Ref<Widget>> seen;
  for (Object* toast : FindInScene("Canvas2/Messages")->Children())
    if (auto one = toast->Get<Widget>(); one->fade > 0) seen.push_back(one);
  return seen;
}

// Each says under which name a file is kept: all of them must be read, three at a time.
TEST(Messages, SaidAtOnceAreAllRead) {
  TestGame game;
  const std::set<std::string> files{"QVL-InventoryData", "QVL-EquipmentData", "QVL-StorageData", "QVL-StorageData1", "QVL-StorageData2"};
  for (auto& file : files) std::ofstream(game.saves / file) << "not a list of items";
  game.title = true;
  game.Restart();
  std::set<std::string> read;
  size_t most = 0;
  // Sixteen looks, half a second apart, give the five messages eight seconds to take their turns.
  for (int i = 0; i < 16; ++i) {
    game.Run(0.5);
    size_t together = 0;
    for (auto& toast : FindInScene("Canvas2/Messages")->AllInChildren<Text>()) {
      if (toast->object().Parent()->Get<Widget>()->fade < 1) continue;
      ++together;
      for (auto& file : files)
        if (toast->text.find(file + ".") != std::string::npos) read.insert(file);
    }
    most = std::max(most, together);
  }
  EXPECT_EQ(read, files);
  EXPECT_EQ(most, 3u);
}

TEST(Messages, ThatWaitedForTheEndOfAScreenComeWhereTheyStay) {
  TestGame game;
  game.Run(1);
  Inform("Stage/HintCircle");
  game.Run(0.5);
  auto toasts = FindInScene("Canvas2/Messages")->Get<Widget>();
  game.Tap(Key::Escape);
  EXPECT_TRUE(Seen().empty());
  PressKey(Key::Escape, true);
  ASSERT_TRUE(game.RunUntil([] { return !Seen().empty(); }, 1));
  // This is the place at the first step in which a message can be seen. It must be the final one,
  // not one it still slides away from.
  const vec2 first = toasts->position;
  game.Run(0.1);
  EXPECT_EQ(toasts->position, first);
}

TEST(Messages, LeaveReadableWhatATraderSays) {
  TestGame game;
  game.Run(1.5);
  FindInScene("Player")->SetPosition(the<DungeonGenerationSystem>().shopNPC->Position() - vec2(0, 1));
  game.Run(1);
  game.Show({1280, 720});
  const auto greeting = FindInScene("CanvasWorld/PortalNameUI")->Get<Widget>();
  ASSERT_TRUE(greeting->object().Active());
  EXPECT_EQ(Seen().size(), 2u);
  // The part common to both rectangles must have no height.
  for (auto& hint : Seen()) EXPECT_EQ(greeting->Drawn().Cut(hint->Drawn()).Size().y, 0);
}

TEST(Messages, NameOnlyTheKeysThatWalkNow) {
  TestGame game;
  game.Run(1.5);
  game.Tap(Key::Tab);
  game.Run(0.2);
  ASSERT_EQ(Seen().size(), 2u) << "where to go, and how to walk there";
  EXPECT_NE(Seen().back()->object().GetInChildren<Text>()->text.find("WASD"), std::string::npos);
}
