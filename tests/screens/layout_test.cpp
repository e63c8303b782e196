#include <algorithm>
#include <functional>
#include <numeric>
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
  const auto panels = FilledPanels(game);
  FindInScene("Canvas2/Messages")->SetActive(false);   // they come and go over everything
  FitsEverywhere(game, [&](auto check) {
    for (Object* panel : panels) {
      SCOPED_TRACE(panel->name);
      const Opened opened(*panel);
      if (panel->Get<Animator>()) game.Run(0.8);   // it is seen only now
      check();
    }
  });
}

// What code writes into these widgets, whatever the game has: the longest of it is tried.
TEST(Screens, SayEveryNameInFull) {
  using Names = std::vector<std::string>;
  TestGame game;
  game.Run(0.1);
  game.Draw();
  auto& stages = the<StageManager>();
  auto difficulties = [](auto name) {
    Names names;
    for (int difficult = 0; difficult < StageManager::DifficultLvMax; ++difficult) names.push_back(name(difficult));
    return names;
  };
  auto places = [&](auto tower, auto world) {
    Names names;
    for (int t = 0; t < StageManager::towerNum; ++t)
      std::ranges::move(difficulties([&](int d) { return tower(static_cast<TowerType>(t), d); }), std::back_inserter(names));
    for (int w = 0; w < static_cast<int>(StageManager::otherStyle.size()); ++w)
      std::ranges::move(difficulties([&](int d) { return world(static_cast<OtherWorldType>(w), d); }), std::back_inserter(names));
    return names;
  };
  auto named = [&] {
    return places([](auto t, int d) { return StageManager::GetTowerName(t, d, true); },
                  [](auto w, int d) { return StageManager::GetTowerName(w, d, true); });
  };
  auto floors = [&](int way) {
    return places([&, way](auto t, int d) { return stages.TowerFullName(t, 3, d, way); },
                  [&, way](auto w, int d) { return stages.OtherFullName(w, 0, d, way); });
  };
  auto bosses = [](const char* key) {
    Names names;
    for (int t = 0; t < StageManager::towerNum; ++t)
      names.push_back(Filled(Say("Stage", key), "TARGET0", StageManager::GetTowerName(static_cast<TowerType>(t), 0, false)));
    return names;
  };
  auto quests = [] {
    Names names;
    for (int type = 1; type <= static_cast<int>(QuestType::killedEliteMonster); ++type)
      for (int tower = 0; tower < StageManager::towerNum; ++tower) {
        QuestManager::Quest quest{.type = static_cast<QuestType>(type), .tower = tower, .difficult = 4, .maxNum = 120};
        names.push_back(the<QuestManager>().GetQuestContentsText(quest));
      }
    return names;
  };
  auto tokens = [&] { return difficulties([](int d) { return ItemInfo::New(1, ItemCode::OtherWorldItem + d, 1)->GetItemName(); }); };
  auto things = [](auto says) {
    Names names;
    for (int code = 10200; code < 23502; ++code)
      if (auto item = ItemInfo::New(1, static_cast<ItemCode>(code), 1); item->itemType != ItemType::Unknown)
        names.push_back((*item.*says)());
    return names;
  };
  const std::string portal = "Canvas/PortalPanel/", goddess = "Canvas/GoddessPanel/";
  const std::pair<std::string, std::function<Names()>> rows[] = {
      {"Canvas/NormalPanel/MapTitle/Text", [&] { return floors(1); }},
      {"Canvas/NormalPanel/BossHealth/Boss_Text/Text_Boss", [&] { return bosses("Gatekeeper"); }},
      {"Canvas/NormalPanel/QuickQuestPanel/Info0/Text", quests},
      {"Canvas/QuestPanel/List/PopupQuest0/ContentsTx", quests},
      {portal + "Popup/Popup/TitleTx", named},
      {portal + "DropInfoPopup/Popup/TitleTx", named},
      {portal + "ThisDropInfoPopup/Popup/BossTx", [&] { return bosses("Gatekeeper"); }},
      {"Canvas/DeathPanel/PastDropInfoPopup/Popup/BossTx", [&] { return bosses("Gatekeeper"); }},
      {goddess + "DetailDungeonPanel/Popup/ChangeDifficult/Text", [&] { return difficulties(StageManager::GetDifficultString); }},
      {goddess + "UnknownTokenPanel/Popup/Scroll/Items/0/Text", [&] { return difficulties(StageManager::GetDifficultString); }},
      {goddess + "SelectTokenPanel/Popup/TitleTx", tokens},
      {portal + "ItemInfoBox/TitleTx", [&] { return things(&ItemInfo::GetItemName); }},
      {portal + "ItemInfoBox/ContentsTx", [&] { return things(&ItemInfo::GetItemInfoContents); }},
  };
  for (auto& [path, all] : rows) {
    auto text = FindInScene(path)->Get<Text>();
    const Opened opened(text->object());
    for (const char* language : {"en", "ko", "ja", "zh-CN", "zh-TW", "ru", "es", "fr", "vi"}) {
      SetLanguage(language);
      Names names = all();
      std::ranges::sort(names, std::greater{}, &std::string::size);
      names.resize(std::min<size_t>(names.size(), 8));
      for (auto& name : names) {
        text->text = name;
        Screens::Current().Measure({1280, 720});
        EXPECT_FALSE(text->TooLong()) << path << " " << language << ": " << name;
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
  for (const char* language : {"en", "ko", "ja", "zh-CN", "zh-TW", "ru", "es", "fr", "vi"}) {
    SetLanguage(language);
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
