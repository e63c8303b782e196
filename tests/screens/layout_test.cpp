#include <algorithm>
#include "core/stage_manager.h"
#include "input/keyboard_checker.h"
#include "platform/drawing/camera.h"
#include "platform/objects/texts.h"
#include "platform/widgets/screens.h"
#include "platform/widgets/widget.h"
#include "screens/hud/main_center_ui.h"
#include "test_game.h"

static void ShowSamples(Object& object) {   // the examples that content gives for what code writes
  if (auto text = object.Get<Text>(); text && text->Shown().empty())
    (HasText(text->sample) ? text->key : text->text) = text->sample;   // a key follows the language
  for (Object* child : object.Children()) ShowSamples(*child);
}
static void ShowAll(Object& object) {
  object.SetActive(true);
  for (Object* child : object.Children()) ShowAll(*child);
  ShowSamples(object);
}

// Nothing covers another, sticks out or is cut.
static void FitsEverywhere(TestGame& game, auto eachScreen) {
  game.Draw();
  for (ivec2 size : {ivec2(1280, 720), ivec2(2400, 1080), ivec2(1024, 768), ivec2(854, 480)})
    for (const char* language : {"en", "ko", "ja", "zh-CN", "zh-TW", "ru", "es", "fr", "vi"}) {
      SCOPED_TRACE(std::to_string(size.x) + "x" + std::to_string(size.y) + " " + language);
      SetLanguage(language);
      eachScreen([&] {
        Screens::Current().Measure(size);
        EXPECT_EQ(Screens::Current().Faults(), std::vector<std::string>());
      });
    }
  SetLanguage("en");
}

TEST(Hud, FitsWithKeys) {
  TestGame game;
  game.Run(0.1);
  for (const char* part : {"UserInfo", "TopBar", "BossHealth", "RightBottom/Pc"})
    ShowAll(*FindInScene(std::string("Canvas/NormalPanel/") + part));
  FindInScene("Canvas/NormalPanel/RightBottom/Pc/RightPlusOptionBts")->SetActive(false);
  FitsEverywhere(game, [](auto check) { check(); });
}
TEST(Hud, FitsWithTouch) {
  TestGame game;
  game.Run(0.1);
  KeyboardChecker::isPC = KeyboardChecker::keyboardOn = false;
  the<KeyboardChecker>().ApplyUI();
  for (const char* part : {"UserInfo", "TopBar", "BossHealth", "RightBottom/Mob"})
    ShowAll(*FindInScene(std::string("Canvas/NormalPanel/") + part));
  the<KeyboardChecker>().ApplyUI();   // no key caps
  FitsEverywhere(game, [](auto check) { check(); });
  KeyboardChecker::isPC = KeyboardChecker::keyboardOn = true;
}

TEST(Hud, MakesWayForTheHero) {
  TestGame game;
  game.Run(0.1);
  game.Show({1280, 720});
  auto map = FindInScene("Canvas/NormalPanel/MapInfo")->Get<Widget>();
  const auto& drawn = the<Camera>().drawn;
  FindInScene("Player")->SetPosition(drawn.corner + vec2(1180, 600) / drawn.unit);
  game.Run(0.3);
  EXPECT_LT(map->alpha, 0.4f);
  FindInScene("Player")->SetPosition(drawn.corner + vec2(640, 360) / drawn.unit);
  game.Run(0.4);
  EXPECT_EQ(map->alpha, 1);
}

// Every panel of every screen and every tab of the menu, opened alone.
TEST(Screens, FitEverywhere) {
  TestGame game;
  game.Run(0.1);
  auto& menu = the<MainCenterUI>();
  menu.SetOptionPanelOn(true);
  for (int tab = 0; tab < MainCenterUI::TabCount; ++tab) menu.SetTab(tab), game.Run(0.1);   // code fills it
  menu.SetOptionPanelOn(false);
  std::vector<Object*> panels;
  auto collect = [&](auto& self, Object& object) -> void {
    if (object.Get<Panel>()) panels.push_back(&object);
    for (Object* child : object.Children()) self(self, *child);
  };
  for (const char* canvas : {"Canvas", "Canvas2"}) collect(collect, *FindInScene(canvas));
  for (Object* tab : FindInScene("Canvas/OptionPanel")->Children())
    if (!tab->ActiveSelf() && !tab->Get<Panel>()) panels.push_back(tab);
  for (Object* panel : panels) ShowSamples(*panel), panel->SetActive(false);
  FitsEverywhere(game, [&](auto check) {
    for (Object* panel : panels) {
      SCOPED_TRACE(panel->name);
      std::vector<Object*> opened;
      for (Object* o = panel; o->Parent(); o = o->Parent().get())
        if (!o->ActiveSelf()) o->SetActive(true), opened.push_back(o);
      check();
      for (Object* o : opened) o->SetActive(false);
    }
  });
}

TEST(Hud, NamesEveryPlaceInFull) {
  TestGame game;
  game.Run(0.1);
  game.Draw();
  auto& stages = the<StageManager>();
  auto title = FindInScene("Canvas/NormalPanel/MapTitle/Text")->Get<Text>();
  auto check = [&](const std::string& name) {
    title->text = name;
    Screens::Current().Measure({1280, 720});
    EXPECT_FALSE(title->TooLong()) << Language() << ": " << name;
  };
  for (const char* language : {"en", "ko", "ja", "zh-CN", "zh-TW", "ru", "es", "fr", "vi"}) {
    SetLanguage(language);
    for (int difficult = 0; difficult < StageManager::DifficultLvMax; ++difficult) {
      for (int tower = 0; tower < StageManager::towerNum; ++tower)
        check(stages.TowerFullName(static_cast<TowerType>(tower), 3, difficult, 1));
      for (int world = 0; world < static_cast<int>(StageManager::otherStyle.size()); ++world)
        check(stages.OtherFullName(static_cast<OtherWorldType>(world), 0, difficult, 1));
    }
  }
  SetLanguage("en");
}
