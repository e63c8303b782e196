/*
 * Works the settings tab through taps, keys and direct flips, and checks that a choice shows at
 * once in game state, in texts already on the screen and in the dots and hints that tell of
 * something new. Open brings the tab up, after which its rows are tapped by their scene path.
 * Results are read from the static fields of EnvironmentSet or from the scene's objects, and two
 * tests also restart the game to see which value it comes up with.
 */
#include "core/environment_set.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/bag/notify_manager.h"
#include "hero/body/player_info.h"
#include "monsters/boss_monster_info.h"
#include "platform/devices/storage.h"
#include "platform/widgets/widget.h"
#include "screens/hud/char_control_ui.h"
#include "screens/hud/main_center_ui.h"
#include "screens/menu/setting_ui.h"
#include "test_game.h"

struct Settings : testing::Test {
  TestGame game;
  // It looks the UI up anew on every call, so it works after a Restart too, as the joystick test
  // needs.
  void Open() {
    game.Show({1280, 720});
    game.Run(0.1);
    the<MainCenterUI>().SetOptionPanelOn(true);
    the<MainCenterUI>().SetTab(MainCenterUI::Settings);
    game.Run(0.4);
    game.Show({1280, 720});
  }
  const std::string rows = "Canvas/OptionPanel/SettingPanel/Panel/List/";
};

TEST_F(Settings, ActAtOnceAndAreKept) {
  Open();
  // A tap on the switch that shows On turns shaking off, so the Off switch has to be the active
  // one afterwards.
  game.Tap(rows + "ShakeAndVibrationOption/ShakeSwitchOn");
  game.Tap(rows + "ItemDropNotifyOption/Ticks/EtcBt");
  game.Tap(rows + "CameraSizeOption/Slider");   // its middle
  EXPECT_EQ(EnvironmentSet::shake, 0);
  EXPECT_EQ(EnvironmentSet::itemEtcNotify, 1);
  EXPECT_TRUE(FindInScene(rows + "ShakeAndVibrationOption/ShakeSwitchOff")->Active());
  game.Restart();
  game.Run(0.1);
  EXPECT_EQ(EnvironmentSet::shake, 0);
  EXPECT_EQ(EnvironmentSet::itemEtcNotify, 1);
  EXPECT_EQ(EnvironmentSet::cameraSizeLv, 2);
}

// Also what code wrote over the world and the main screen before.
TEST_F(Settings, AnotherLanguageIsSpokenAtOnce) {
  game.Run(0.1);
  the<StageManager>().ChangeStage(StageManager::Tower{TowerType::Tower0, 3, 0});
  game.Run(1.5);
  // The portal sign, the boss bar and the item notice all get their words before the language
  // changes. A text that is written once and then forgotten would stay in the old language.
  FindInScene("Player")->SetPosition(the<DungeonGenerationSystem>().shopNPC->Position());
  the<MainCenterUI>().SetBossHealthBar(0.5f, 1, &FindInScene("Monsters")->GetInChildren<BossMonsterInfo>()->object());
  const ItemPtr found = ItemInfo::New(1, ItemCode::BowEmblem, 1);
  the<CharControlUI>().GetItemInfoView(found);
  Open();
  game.TapOn("Language");
  game.Run(0.4);
  game.TapOn("Français");
  auto says = [](const char* widget) { return FindInScene(widget)->Get<Text>()->text; };
  EXPECT_EQ(says("CanvasWorld/PortalNameUI/Text"), "Jette un œil. Tu ne trouveras pas ça là-haut.");
  EXPECT_EQ(says("Canvas/NormalPanel/BossHealth/Boss_Text/Text_Boss"), "Maître du Vieux Donjon");
  // GetItemName is asked after the switch, so the notice is compared with the name in the new
  // language.
  EXPECT_EQ(says("Canvas/NormalPanel/GetItemPanel/GetItemInfo0/Text"), found->GetItemName());
}

TEST_F(Settings, AFixedJoystickIsAskedForFirst) {
  // Written before the restart, so that the game comes up with 2 and the confirmed answer can be
  // told from it by its 1.
  Preferences::SetInt("FixedJoystick", 2);
  game.Restart();
  Open();
  const std::string fixed = rows + "FixedJoystickOption/Ticks/Fixed";
  game.Tap(fixed);
  // Escape has to close the question alone: the panel stays open and the value stays 2.
  game.Tap(Key::Escape);   // left without an answer
  EXPECT_TRUE(the<MainCenterUI>().panelOn);
  game.Run(0.4);
  EXPECT_EQ(EnvironmentSet::fixedJoystick, 2);
  game.Tap(fixed);
  game.Run(0.4);
  game.TapOn("OK");
  EXPECT_EQ(EnvironmentSet::fixedJoystick, 1);
  EXPECT_FALSE(FindInScene("Canvas2/OptionPanel/ResetJoystickPosPopup")->ActiveSelf());
}

TEST_F(Settings, WithoutNoticesNothingIsNew) {
  Open();
  auto& news = the<NotifyManager>();
  auto dot = [] { return FindInScene("Canvas2/OptionPanel/TabMenu/InvenTab/Notify")->ActiveSelf(); };
  news.SetItemList(3);
  the<MainCenterUI>().SetNotifyInvenTab(false);
  the<SettingUI>().Flip("ItemUniqueNotify");
  EXPECT_TRUE(dot()) << "equipment is still told of";
  // Two switches hold the dot up between them. With the first off it still shows, and with both
  // off it goes out and the list of new items counts as empty.
  the<SettingUI>().Flip("ItemEquipmentNotify");
  EXPECT_FALSE(dot());
  EXPECT_FALSE(news.ItemListCountNotZero());
}

TEST_F(Settings, TheSkillHintFollowsItsSwitchAtOnce) {
  Open();
  auto hint = [] { return FindInScene("Canvas/NormalPanel/TopBar/Button_Menu/IconSkill")->ActiveSelf(); };
  the<PlayerInfo>().GetExps(100'000);
  game.Run(0.5);
  // Without a hint that is lit beforehand, the first false below would prove nothing.
  ASSERT_TRUE(hint());
  // The notice starts switched on, so three taps give off, on, off.
  for (bool on : {false, true, false}) {
    game.Tap(rows + "ItemDropNotifyOption/Ticks/MagicBt");
    EXPECT_EQ(hint(), on);
  }
}
