/*
 * Plays the game at random for hundreds of rounds and checks after each action that no error was
 * logged and that the screen shows the hero's real gold and potions. Each round mixes taps, keys
 * or pad buttons and talks, then lets the bot play and closes what is open. The actions note
 * themselves through Did, and Story joins those notes with the open panels for the failure
 * message. The title is tapped before the hero is made rich, and the errors are counted only from
 * then on. At the end the game restarts, and level, wealth and bag must be as before.
 */
#include <deque>
#include <random>
#include "bot.h"
#include "core/change_long_to_short_string.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "hero/loot/ball_item.h"
#include "input/keyboard_checker.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"
#include "platform/widgets/screens.h"
#include "screens/hud/char_control_ui.h"

// A rich hero in the hands of somebody who presses whatever can be pressed.
struct Mischief : testing::Test {
  // Stands before game because members are initialised in the order of their declaration and game
  // takes the seed. Set SEED to the number a run printed to use the same seed again.
  const uint64_t seed = std::getenv("SEED") ? std::stoull(std::getenv("SEED")) : std::random_device{}();
  TestGame game{seed};
  Bot bot{game};
  std::deque<std::string> done;   // the last things it did

  // The members are ready before this body runs, so game.saves can already name the cloud's
  // folder.
  Mischief() {   // there are a store and a cloud
    const std::string cloud = game.saves.string() + "-cloud";
    std::filesystem::create_directories(cloud);
    setenv("QUELVANE_STORE", "1", 1), setenv("QUELVANE_CLOUD", cloud.c_str(), 1);
  }
  // The list must not be empty. RandomInt leaves out its upper bound, so a list of three gives the
  // places 0 to 2.
  template <class T> static T& Any(std::vector<T>& list) { return list[RandomInt(0, static_cast<int>(list.size()))]; }
  void Did(const std::string& what) {
    if (std::getenv("TELL")) {
      printf("%s\n", what.c_str());
      // Flushed at once, so that the last line is still seen if the next action crashes the
      // program.
      fflush(stdout);
    }
    done.push_back(what);
    if (done.size() > 99) done.pop_front();
  }
  std::string Story() const {
    std::string story;
    for (auto& what : done) story += "\n  " + what;
    for (const char* root : {"Canvas", "Canvas2"})
      for (auto& panel : FindInScene(root)->AllInChildren<Panel>())
        if (panel->object().Active()) story += "\nopen: " + panel->object().name;
    return story;
  }
  // Draws a highest stage from 1 to 399 and raises the hero to that level, but not above 200:
  // stage 350 gives level 200, stage 60 gives level 60. The bag then gets forty random items made
  // for that stage.
  void GetRich() {
    auto& hero = the<PlayerInfo>();
    auto& stages = the<StageManager>();
    stages.highLevel = RandomInt(1, 400);
    Preferences::SetInt("HighLevel", stages.highLevel);
    while (hero.GetLevel() < std::min(stages.highLevel, 200)) hero.GetExps(hero.maxExps);
    hero.GetGolds(BigInt(1'000'000'000));
    hero.GetVyres(100'000'000);
    std::vector<int> codes;
    for (auto& [code, name] : NamesOf(ItemCode()).All()) codes.push_back(code);
    // Sorted so that the same random number picks the same item, whatever order the names come in.
    std::sort(codes.begin(), codes.end());
    for (int i = 0; i < 40; ++i)
      the<InventoryManager>().GetItem(ItemInfo::New(stages.highLevel, static_cast<ItemCode>(Any(codes)), 1), true);
  }
  void PressAnyButton() {
    auto button = static_cast<PadButton>(RandomInt(0, 13));
    Did("pad " + NameOf(button));
    // The stick is held while the button is tapped, and let go afterwards so that it doesn't steer
    // the hero in later actions.
    MoveLeftStick({RandomFloat(-0.7f, 0.7f), RandomFloat(-0.7f, 0.7f)});
    game.Tap(button);
    MoveLeftStick({0, 0});
  }
  void PressAnyKey() {
    static std::vector<Key> keys = [] {
      std::vector<Key> all{Key::Space,     Key::Escape,    Key::Tab,        Key::Enter,    Key::UpArrow,
                           Key::DownArrow, Key::LeftArrow, Key::RightArrow, Key::LeftShift};
      // Counts through the enum, so the keys from A to Digit0 must follow one another there.
      for (int k = static_cast<int>(Key::A); k <= static_cast<int>(Key::Digit0); ++k) all.push_back(static_cast<Key>(k));
      return all;
    }();
    Key key = Any(keys);
    Did("key " + NameOf(key));
    game.Tap(key);
  }
  void TapAnything() {   // a list of a hundred things is pressed no more often than one button
    std::vector<Ref<Widget>> fronts{FindInScene("Canvas2")->Get<Widget>(), FindInScene("Canvas")->Get<Widget>()};
    for (const char* root : {"Canvas", "Canvas2"})
      for (auto& panel : FindInScene(root)->AllInChildren<Panel>())
        if (panel->object().Active()) fronts.push_back(&*panel);
    std::map<std::string, std::vector<Ref<Widget>>> kinds;
    Screens::Current().Layout();
    // Seven times in eight the last panel found is searched, or Canvas if no panel is open;
    // otherwise any of the fronts. This keeps most taps on what is open.
    for (auto& widget : (RandomInt(0, 8) ? fronts.back() : Any(fronts))->object().AllInChildren<Widget>()) {
      vec2 at = widget->Drawn().Middle();
      bool reacts = widget->click || widget->press || widget->onClick || widget->onPress || dynamic_cast<Slider*>(&*widget);
      // Only what reacts, is usable and has its middle within the 1920 by 1080 layout is a
      // candidate, so a list entry scrolled out of view is not.
      if (reacts && widget->usable && widget->object().Active() && at.x > 0 && at.y > 0 && at.x < 1920 && at.y < 1080)
        kinds[PathOf(widget->object())].push_back(widget);
    }
    if (kinds.empty()) return;
    // Draws a path first and then a widget of that path. With a hundred entries sharing one path
    // beside a single close button, the close button gets one tap in two, not one in 101.
    auto& [path, buttons] = *std::next(kinds.begin(), RandomInt(0, static_cast<int>(kinds.size())));
    Did("tap " + path);
    Widget& button = *Any(buttons);
    // Worked out before the finger goes down; the widget isn't read afterwards, so the tap may
    // destroy it.
    vec2 at = button.OnScreen() * Screens::Current().Unit();
    TouchScreen(1, Touch::Down, at);
    game.Run(0.04);
    // One touch in eight wanders up to 200 each way before it is lifted where it began.
    if (RandomInt(0, 8) == 0) {
      TouchScreen(1, Touch::Move, at + vec2(RandomFloat(-200, 200), RandomFloat(-200, 200)));
      game.Run(0.04);
    }
    TouchScreen(1, Touch::Up, at);
    game.Run(0.04);
  }
  void TalkToAnybody() {
    auto& hands = the<CharControlUI>();
    int who = RandomInt(1, 7);
    Did("talks to " + std::to_string(who));
    hands.SetConversationType(who);
    hands.SettingConversationBt(true);
    hands.ClickConversationBt();
    hands.SettingConversationBt(false);
    game.Run(0.1);
  }
  // Stops as soon as time runs again. A dead hero is left alone, and five tries are the limit, so
  // a screen that won't close can't hang the test.
  void CloseAll() {
    for (int i = 0; i < 5 && TimeScale() == 0 && !the<PlayerInfo>().IsDead(); ++i) game.Tap(Key::Escape);
  }
  void ExpectTheScreenToBeTrue() const {   // about his gold and his potions
    // While time stands still the display isn't compared.
    if (TimeScale() == 0) return;
    auto text = [](const std::string& path) { return FindInScene("Canvas/NormalPanel/" + path)->Get<Text>()->Shown(); };
    std::string shown = text("TopBar/Status_All/StatusGold/Text"),
                real = ChangeLongToShortString::GetString(the<PlayerInfo>().GetHaveGolds());
    const std::string buttons = KeyboardChecker::isPC ? "RightBottom/Pc/Buttons/" : "RightBottom/Mob/Buttons/";
    for (const char* slot : {"0", "1"}) {
      const auto potion = static_cast<ItemCode>(Preferences::GetInt(std::string("QuickItemSlot") + slot));
      const int left = the<InventoryManager>().GetItemAmountNum(potion);
      shown += "; " + text(buttons + "UseItemBt" + slot + "/Text");
      // An empty slot count shows nothing and big ones are cut: 0 gives "", 999 gives "999", 1200
      // gives "999+".
      real += "; " + (left > 999 ? "999+" : left ? std::to_string(left) : "");
    }
    // A failed ASSERT leaves only this method, so the caller wraps it in ASSERT_NO_FATAL_FAILURE
    // to stop the test as well.
    ASSERT_EQ(shown, real) << Story();
  }
  void GoAnywhere() {
    StageManager::Tower place{static_cast<TowerType>(RandomInt(0, StageTables::towerNum)), 1, RandomInt(0, StageTables::DifficultLvMax)};
    // Set after the type is drawn, since each tower has its own height; the added 1 lets the top
    // floor come up.
    place.floor = RandomInt(1, StageTables::towerMaxFloor[static_cast<int>(place.type)] + 1);
    the<StageManager>().ChangeStage(place);
    Did("goes to " + the<StageManager>().GetStageName(false));
    game.Run(1);
  }
};

TEST_F(Mischief, BreaksNothing) {
  printf("SEED=%lu\n", seed);
  game.title = true;
  game.Restart();
  game.Run(1);
  for (int i = 0; i < 40; ++i) TapAnything();   // some of it the title
  CloseAll();
  GetRich();
  const int errors = loggedErrors;
  int halted = 0;
  for (int round = 0; round < (std::getenv("ROUNDS") ? std::atoi(std::getenv("ROUNDS")) : 400); ++round) {
    if (round % 10 == 9) GoAnywhere();
    if (round % 3 == 0) {
      PlugPad("Pad");
      game.Run(0.6);
    }
    for (int i = 0; i < 40; ++i) {
      if (TimeScale() > 0 && RandomInt(0, 6) == 0) TalkToAnybody();
      int how = RandomInt(0, 8);
      // Five actions in eight are taps. The rest are pad buttons in rounds 0, 3, 6 and so on, when
      // a pad is plugged in, and keys in the others.
      how > 2 ? TapAnything() : round % 3 ? PressAnyKey() : PressAnyButton();
      ASSERT_EQ(loggedErrors, errors) << lastError << Story();
      ASSERT_NO_FATAL_FAILURE(ExpectTheScreenToBeTrue());
    }
    if (round % 3 == 0) {
      PlugPad("");
      game.Run(0.6);
    }
    Did("plays");
    bot.Play(4);
    CloseAll();
    // Counts rounds in a row that end with time standing still; one that doesn't sets it back to
    // 0, and the twentieth fails.
    halted = TimeScale() == 0 ? halted + 1 : 0;
    ASSERT_LT(halted, 20) << "no way back to the game: " << bot.doing << Story();
  }
  const bool armed = bool(the<EquipmentManager>().Weapon(0));   // else he is given a bow at the start
  // Keeps the answer from before the restart, so both sums either contain the power or leave it
  // out.
  auto all = [armed] {
    auto& hero = the<PlayerInfo>();
    std::string sum = "level " + std::to_string(hero.GetLevel()) + ", " + hero.GetNowExp().Text() + " experience, " +
                      hero.GetHaveGolds().Text() + " gold, " + std::to_string(hero.GetHaveVyres()) + " Vyre, power " +
                      (armed ? hero.GetAmountPower(0).Text() : "") + ", health " + std::to_string(static_cast<long>(hero.GetMaxHP())) +
                      "\nbag:";
    for (int i = 0; i < the<InventoryManager>().GetCurInvenNum(); ++i) {
      ItemPtr item = the<InventoryManager>().GetItemInfo(i);
      sum += " " + NameOf(item->item) + "*" + std::to_string(item->GetItemOptionValue(ItemOption::Number));
    }
    return sum;
  };
  // Must come before the first sum is taken, or loot in flight could make the two differ.
  for (auto& ball : FindInScene("Player")->Parent()->AllInChildren<BallItem>())
    ball->object().SetActive(false);   // what still flies is his
  std::string before = all();
  game.Restart();
  // Kept very short, so that play has hardly any time to change the sums before they are compared.
  game.Run(0.02);
  EXPECT_EQ(all(), before);
  game.Run(1);
}
