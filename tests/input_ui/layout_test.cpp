/*
 * Checks that the interface has no layout faults at four screen sizes in three languages. Each
 * test first puts the scene into a crowded state, with hidden objects activated and empty texts
 * filled from their samples; FitsEverywhere then shows that state in all twelve combinations and
 * expects the current screen to report nothing. The HUD tests switch on whole parts at once, while
 * the panel test opens one panel at a time.
 */
#include "../test_game.h"
#include "input_ui/keyboard_checker.h"
#include "platform/screens.h"
#include "platform/texts.h"
#include "platform/widget.h"
#include <algorithm>

static void ShowSamples(Object& object) {                 // the examples that content gives for what code writes
  // Only an empty text takes its sample; what the running game has already written is measured as
  // it stands.
  if (auto text = object.Get<Text>(); text && text->Shown().empty()) text->text = text->sample;
  for (Object* child : object.Children()) ShowSamples(*child);
}
static void ShowAll(Object& object) {
  object.SetActive(true);
  for (Object* child : object.Children()) ShowAll(*child);
  ShowSamples(object);
}

// Nothing covers another, sticks out or is cut.
static void FitsEverywhere(TestGame& game) {
  for (ivec2 size : {ivec2(1280, 720), ivec2(2400, 1080), ivec2(1024, 768), ivec2(854, 480)})
    for (const char* language : {"en", "ko", "ru"}) {
      SCOPED_TRACE(std::to_string(size.x) + "x" + std::to_string(size.y) + " " + language);
      SetLanguage(language);
      game.Show(size);
      EXPECT_EQ(Screens::Current().Faults(), std::vector<std::string>());
    }
}

TEST(Hud, FitsWithKeys) {
  TestGame game;
  game.Run(0.1);
  for (const char* part : {"UserInfo", "TopBar", "BossHealth", "RightBottom/Pc"}) ShowAll(*FindInScene(std::string("Canvas/NormalPanel/") + part));
  // ShowAll has just activated this with the rest of Pc, so it has to be hidden again afterwards.
  FindInScene("Canvas/NormalPanel/RightBottom/Pc/RightPlusOptionBts")->SetActive(false);
  FitsEverywhere(game);
}
TEST(Hud, FitsWithTouch) {
  TestGame game;
  game.Run(0.1);
  // These flags are static and outlive this TestGame, so the test sets them back at its end for
  // the tests that follow.
  KeyboardChecker::isPC = KeyboardChecker::keyboardOn = false;
  the<KeyboardChecker>().ApplyUI();
  for (const char* part : {"UserInfo", "TopBar", "BossHealth", "RightBottom/Mob"}) ShowAll(*FindInScene(std::string("Canvas/NormalPanel/") + part));
  the<KeyboardChecker>().ApplyUI();                       // no key caps
  FitsEverywhere(game);
  KeyboardChecker::isPC = KeyboardChecker::keyboardOn = true;
}

// Every panel of every screen, opened alone.
TEST(Screens, FitEverywhere) {
  TestGame game;
  game.Run(0.1);
  std::vector<Object*> panels;
  auto collect = [&](auto& self, Object& object) -> void {
    if (object.Get<Panel>()) panels.push_back(&object);
    for (Object* child : object.Children()) self(self, *child);
  };
  for (const char* canvas : {"Canvas", "Canvas2"}) collect(collect, *FindInScene(canvas));
  for (Object* panel : panels) {
    SCOPED_TRACE(panel->name);
    std::vector<Object*> above;
    // Starts with the panel itself and climbs to just below the root; an inactive ancestor would
    // keep the panel hidden.
    for (Object* o = panel; o && o->Parent(); o = o->Parent().get()) above.push_back(o);
    for (Object* o : above) o->SetActive(true);
    ShowSamples(*panel);
    // Ancestors stay on, but panels nested inside this one are switched off too and get their own
    // turn.
    for (Object* other : panels)
      if (other != panel && std::ranges::find(above, other) == above.end()) other->SetActive(false);
    FitsEverywhere(game);
    panel->SetActive(false);
  }
}
