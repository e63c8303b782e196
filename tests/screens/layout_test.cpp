/*
 * Lays out the HUD, the panels and the menu in several window sizes and in the languages of
 * kLanguages, and expects no faults and no text that is too long. Samples gathers the texts of
 * what is shown and fills them, then Screens measures the result. One helper switches the parts of
 * the HUD on, another goes through sizes and languages and puts English back at its end. Other
 * tests follow single parts while they fade, grow or shrink in the running game.
 */
#include <algorithm>
#include <map>
#include <numeric>
#include <tuple>
#include "core/stage_manager.h"
#include "hero/learnt/skill_manager.h"
#include "hero/quest_manager.h"
#include "input/keyboard_checker.h"
#include "items/item_info.h"
#include "panels.h"
#include "platform/drawing/animator.h"
#include "platform/drawing/camera.h"
#include "platform/objects/texts.h"
#include "platform/widgets/screens.h"
#include "platform/widgets/widget.h"
#include "screens/bag/item_views.h"
#include "screens/hud/main_center_ui.h"

// Goes down to the children too, since one that is switched off itself would stay hidden under an
// active parent.
static void ShowAll(Object& object) {
  object.SetActive(true);
  for (Object* child : object.Children()) ShowAll(*child);
}
// The list is taken by value, so the shared parts can be added to the caller's own before one loop
// handles both.
static Samples ShownOnHud(std::vector<const char*> parts) {   // beside what every device shows
  Samples samples;
  for (const char* part : {"UserInfo", "TopBar", "BossHealth", "MapInfo", "MapTitle", "GetItemPanel", "QuickQuestPanel", "DurationPanel"})
    parts.push_back(part);
  for (const char* part : parts) {
    Object& shown = *FindInScene(std::string("Canvas/NormalPanel/") + part);
    ShowAll(shown);
    samples.Show(shown);
  }
  // Has to follow the loop above, where ShowAll on DurationPanel switched these four on as well.
  for (const char* fifth : {"PetFireDamageUp", "PetWaterDamageUp", "PetLightningDamageUp", "PetShield"})   // no more than four pets help
    FindInScene(std::string("Canvas/NormalPanel/DurationPanel/") + fifth)->SetActive(false);
  return samples;
}

// Nothing covers another, sticks out or is cut.
static void FitsEverywhere(TestGame& game, Samples& samples, auto eachScreen) {
  game.Draw();
  for (ivec2 size : {ivec2(1280, 720), ivec2(2400, 1080), ivec2(960, 720), ivec2(854, 480)})
    for (const char* language : kLanguages) {
      SCOPED_TRACE(std::to_string(size.x) + "x" + std::to_string(size.y) + " " + language);
      SetLanguage(language);
      samples.Say();
      // The caller decides how often the check runs for one size and language: the HUD tests call
      // it once, FitEverywhere once for each panel it opens.
      eachScreen([&] {
        Screens::Current().Measure(size);
        // Compared with an empty list rather than by its size, so that a failure prints the faults
        // themselves.
        EXPECT_EQ(Screens::Current().Faults(), std::vector<std::string>());
      });
    }
  // Without this, a test that compares English sentences could depend on which test ran before it.
  SetLanguage("en");
}

TEST(Hud, FitsWithKeys) {
  TestGame game;
  game.Run(0.1);
  Samples samples = ShownOnHud({"ExpBox", "RightBottom/Pc"});
  // ShownOnHud has just switched this on with the rest of Pc, so hiding it any earlier would have
  // no effect.
  FindInScene("Canvas/NormalPanel/RightBottom/Pc/RightPlusOptionBts")->SetActive(false);
  FitsEverywhere(game, samples, [](auto check) { check(); });
}
TEST(Hud, FitsWithTouch) {
  TestGame game;
  game.Run(0.1);
  // Both flags are static and outlive this test's game, which is why they are set back at the end.
  KeyboardChecker::isPC = KeyboardChecker::keyboardOn = false;
  the<KeyboardChecker>().ApplyUI();
  Samples samples = ShownOnHud({"RightBottom/Mob"});
  the<KeyboardChecker>().ApplyUI();   // no key caps
  FitsEverywhere(game, samples, [](auto check) { check(); });
  KeyboardChecker::isPC = KeyboardChecker::keyboardOn = true;
}

// Places the hero by pixels of a 1280 by 720 picture: pixels divided by drawn.unit give world
// units from drawn.corner. (1180, 600) is 100 and 120 pixels short of the far edges, (640, 360) is
// the middle. As drawn is a reference, the second place is worked out from what the camera draws
// by then.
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

// The second round starts from the hidden state that the first one left. Exact values are
// expected, so either fade must be finished within half a second.
TEST(Hud, LeavesForTheMenu) {
  TestGame game;
  game.Run(0.1);
  auto hud = FindInScene("Canvas/NormalPanel")->Get<Widget>();
  for (const bool open : {true, false}) {
    the<MainCenterUI>().SetOptionPanelOn(open);
    game.Run(0.5);
    EXPECT_EQ(hud->alpha, open ? 0 : 1);
  }
}

TEST(Screens, PopupsAreAsHighAsWhatTheyShow) {
  TestGame game;
  game.Run(0.1);
  game.Draw();
  auto popup = FindInScene("Canvas/GoddessPanel/MainPopup/Popup");
  const Opened opened(*popup);
  // Measures anew on each call, because the extent read before a button is switched on says
  // nothing about the popup after it.
  auto height = [&] {
    Screens::Current().Measure({1280, 720});
    return popup->Get<Widget>()->Extent().y;
  };
  const float before = height();
  popup->Find("Contents/MoveStoneBt")->SetActive(true);
  EXPECT_EQ(height(), before + 108 + 18);   // a button and the gap before it
}

// Every panel of every screen and every tab of the menu, opened alone.
TEST(Screens, FitEverywhere) {
  TestGame game;
  game.Run(0.1);
  Samples samples;
  // The panels are listed once but opened again for each size and language, as the loop over them
  // runs inside the check.
  const auto panels = FilledPanels(game, samples);
  FindInScene("Canvas2/Messages")->SetActive(false);   // they come and go over everything
  FitsEverywhere(game, samples, [&](auto check) {
    for (Object* panel : panels) {
      SCOPED_TRACE(panel->name);
      // Lives for one round of the loop, so this panel's Opened is gone before the next panel gets
      // its own.
      const Opened opened(*panel);
      if (panel->Get<Animator>()) game.Run(0.8);   // it is seen only now
      check();
    }
  });
}

// The names that the game has are many: the widest ones are tried, also where a part of a screen is hidden at first.
TEST(Screens, SayEveryNameInFull) {
  TestGame game;
  game.Run(0.1);
  game.Draw();
  Samples samples;
  for (const char* canvas : {"Canvas", "Canvas2", "CanvasWorld"}) samples.Show(*FindInScene(canvas));
  std::map<std::tuple<std::string, float, float>, Text*> different;   // of a list's many rows, one
  // Only samples with a placeholder take names. Texts with equal sample, width and font share one
  // key, and the last one found stands for them.
  for (Text* text : samples.texts)
    if (text->sample.find('{') != std::string::npos) different[{text->sample, text->Extent().x, text->font}] = text;
  for (const char* language : kLanguages) {
    SetLanguage(language);
    for (auto& [kind, text] : different) {
      const Opened opened(text->object());
      for (Object* o = &text->object(); o; o = o->Parent().get())
        if (auto widget = o->Get<Widget>()) widget->fade = 1;   // what has not appeared yet has no letters
      std::string before;
      for (int place = 0; place < 8; ++place) {
        Samples::Say(*text, place);
        // exchange hands back the previous text while it stores the new one, so the loop ends as
        // soon as a further place brings nothing new.
        if (std::exchange(before, text->text) == text->text) break;
        Screens::Current().Measure({1280, 720});
        EXPECT_FALSE(text->TooLong()) << PathOf(text->object()) << " " << language << ": " << text->text;
      }
    }
  }
  SetLanguage("en");
}

// The longest of what stands in one line: a bow's skill and its level, in the narrowest list.
TEST(Screens, SayEverySkillAndItsLevelInFull) {
  TestGame game;
  game.Run(0.1);
  game.Draw();
  auto list = FindInScene("Canvas/UpgradeItemPanel/PopupUpgradeItem/Options0/Content");
  const Opened opened(*list);
  const ItemPtr bow = ItemInfo::New(ItemInfo::maxLevel, ItemCode::Bow0000, 1);
  const auto& skills = the<SkillManager>();
  std::vector<int> longest(SkillManager::skillMaxNum);
  std::iota(longest.begin(), longest.end(), 1);
  for (const char* language : kLanguages) {
    SetLanguage(language);
    // Sorted again after each change of language, since the names differ in length. The size of a
    // name is not its drawn width, so the first eight are tried and not just one. Skill numbers
    // start at 1, as iota filled them.
    std::ranges::sort(longest, std::greater{}, [&](int skill) { return skills.GetSkillName(static_cast<SkillName>(skill)).size(); });
    for (int i = 0; i < 8; ++i) {
      bow->itemOptionValues[0] = longest[i];
      ShowOptions(*list, bow, nullptr);
      Screens::Current().Measure({1280, 720});
      EXPECT_EQ(Screens::Current().Faults(), std::vector<std::string>()) << language;
    }
  }
  SetLanguage("en");
}

TEST(Screens, FadeWithAllThatTheyShowed) {
  TestGame game;
  game.Run(1);
  game.Tap(Key::Escape);
  game.Run(0.5);
  game.Show({1280, 720});
  auto bag = FindInScene("Canvas/OptionPanel/InvenPanel/Panel")->Get<Widget>();
  const float wide = bag->Drawn().Size().x;
  game.Tap(Key::Escape);
  // No time is run between the second Escape and this picture, so the bag is caught while it is
  // closing and not after it has gone.
  game.Show({1280, 720});
  EXPECT_LT(bag->Drawn().Size().x, wide) << "it closes with the menu, which shrinks";
}
