/*
 * Tests keys, pads and fingers against the running game, from raw SDL events up to what the hero
 * and the panels do. Input is set by free functions such as PressKey, MoveLeftStick and
 * TouchScreen, and takes effect when the game next runs, so the length of each Run decides whether
 * two inputs fall into the same step. Tap is used where only the whole press matters. Many tests
 * change global state, which the fixture's destructor or the test's last lines put back.
 */
#include <SDL.h>
#include "core/environment_set.h"
#include "core/message_popup_ui.h"
#include "core/offered.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/notify_manager.h"
#include "hero/body/char_controller.h"
#include "input/gamepad_manager.h"
#include "input/keyboard_checker.h"
#include "platform/devices/input.h"
#include "platform/devices/window.h"
#include "platform/widgets/screens.h"
#include "platform/widgets/widget.h"
#include "screens/hud/char_control_ui.h"
#include "screens/hud/main_center_ui.h"
#include "screens/menu/controller_setting_ui.h"
#include "screens/menu/key_changer.h"
#include "screens/menu/localization_manager.h"
#include "screens/town/portal_ui.h"
#include "screens/town/quest_ui.h"
#include "screens/town/shop_ui.h"
#include "test_game.h"

// The game runs once before hero and menu are looked up, as the initialisers go in order of
// declaration.
struct Controls : testing::Test {
  TestGame game;
  CharController& hero = (game.Run(0.1), the<CharController>());
  MainCenterUI& menu = the<MainCenterUI>();

  // Pad and input are reached through free functions, not through the game object. This body runs
  // before the members are destroyed, so the pad is unplugged while the game still exists.
  ~Controls() override { PlugPad(""), ForgetInput(); }
  vec2 Place() const { return hero.object().Position(); }
  // Reads the text on a row of the key editor. Row "1" is the attack, "2" and "4" are other
  // actions, and "MovementScheme" is the choice between arrows and WASD.
  static std::string Bound(const std::string& row) {   // as the editor says
    return FindInScene("Canvas2/ControllerSettingPanel/KeySettingPopup/ScrollRect/Content/" + row + "/Key/Tx")->Get<Text>()->text;
  }
};

TEST_F(Controls, OneThingOpensAndClosesAtATime) {
  // Three conflicts in turn. Attack with menu: the attack wins. Menu with talk: the menu wins.
  // Portal with talk: whichever panel is already open keeps the other shut.
  PressKey(Key::Escape, true);
  PressKey(Key::Space, true);
  game.Run(0.04);
  EXPECT_TRUE(hero.attackIng);
  EXPECT_FALSE(menu.panelOn) << "the first key of the order acts alone";
  // Both keys are let go and time passes, so that the next Escape is a fresh press and not the one
  // that was passed over.
  PressKey(Key::Escape, false);
  PressKey(Key::Space, false);
  game.Run(0.1);
  game.Tap(Key::Escape);
  EXPECT_TRUE(menu.panelOn);
  EXPECT_EQ(TimeScale(), 0);
  game.Tap(Key::Space);
  game.Tap(Key::Z);
  game.Tap(Key::Digit0);
  EXPECT_TRUE(menu.panelOn) << "playing keys do nothing in the menu";
  // This offer is never withdrawn, so from here on the talk key could open the shop at any moment,
  // and only an open panel keeps it from doing so.
  Tell(Offered{Offered::Talk, true, 1});
  game.Tap(Key::A);
  EXPECT_FALSE(the<ShopUI>().panelOn) << "nor does talking";
  game.Tap(Key::Escape);
  EXPECT_FALSE(menu.panelOn);
  EXPECT_EQ(TimeScale(), 1);
  for (bool open : {true, false}) {
    game.Tap(Key::A);
    EXPECT_EQ(the<ShopUI>().panelOn, open) << "the key that opened it closes it";
  }
  PressKey(Key::Escape, true);
  PressKey(Key::A, true);
  game.Run(0.04);
  EXPECT_TRUE(menu.panelOn);
  EXPECT_FALSE(the<ShopUI>().panelOn) << "in the same moment only one opens";
  PressKey(Key::Escape, false);
  PressKey(Key::A, false);
  game.Run(0.04);
  // Closes the menu that the double press opened, since the portal is to be tried without it.
  game.Tap(Key::Escape);
  Tell(Offered{Offered::Portal, true, 0});   // a token's portal stands where he used it, perhaps beside a trader
  game.Tap(Key::S);
  game.Tap(Key::A);
  EXPECT_TRUE(the<PortalUI>().panelOn);
  EXPECT_FALSE(the<ShopUI>().panelOn) << "nor one under the other";
  game.Tap(Key::S);
  EXPECT_EQ(TimeScale(), 1);
}

TEST_F(Controls, ALetterIsTheKeyThatItIsPrintedOn) {
  game.Draw();
  EXPECT_FALSE(SDL_IsTextInputActive()) << "a Korean input method would take it";
  // Each row gives a key's place on the keyboard, what is printed on it and the key the game
  // should see. A printed Latin letter decides for itself. For a Cyrillic letter or a sign such as
  // the ampersand, the place decides.
  static constexpr struct {
    SDL_Scancode place;
    SDL_Keycode printed;
    Key key;
  } keys[] = {{SDL_SCANCODE_A, SDLK_q, Key::Q},                 // in France
              {SDL_SCANCODE_Q, 0x439, Key::Q},                  // in Russia
              {SDL_SCANCODE_1, SDLK_AMPERSAND, Key::Digit1}};   // in France
  for (auto& [place, printed, key] : keys) {
    SDL_Event press{.key = {.type = SDL_KEYDOWN, .keysym = {place, printed, 0, 0}}};
    ReadScreenEvent(press);
    game.Run(kStepSeconds);
    EXPECT_TRUE(Keyboard::Held(key)) << NameOf(key);
    EXPECT_EQ(SDL_ShowCursor(SDL_QUERY), SDL_DISABLE) << "the mouse's arrow doesn't lie over the fight";
    // The release carries a different letter from the same place. It must still free the key that
    // the press set, so what a place pressed has to be remembered; looked up by letter, Q would
    // stay down for good.
    press.key.type = SDL_KEYUP, press.key.keysym.sym = SDLK_x;   // another layout has been chosen
    ReadScreenEvent(press);
    game.Run(kStepSeconds);
    EXPECT_FALSE(Keyboard::Held(key)) << NameOf(key);
  }
  // Walking with WASD goes by place, the opposite of the rule above: the key in W's place walks up
  // although z is printed on it.
  the<InputManager>().SetMovementScheme(InputManager::WASD);
  const vec2 before = Place();
  ReadScreenEvent({.key = {.type = SDL_KEYDOWN, .keysym = {SDL_SCANCODE_W, SDLK_z, 0, 0}}});
  game.Run(0.2);
  EXPECT_GT(Place().y, before.y) << "letters that walk lie under the left hand, in France, too";
}

TEST_F(Controls, TheFightWaitsUntilHeIsBack) {   // without a window manager only his keys tell
  game.Draw();
  // Sends the event through SDL's queue and the window's own reading, rather than straight to
  // ReadScreenEvent, because the window keeps track of whether it is in front.
  auto waitsAfter = [](SDL_Event event) {
    SDL_PushEvent(&event);
    Window::Current()->ReadEvents();
    return !Window::Current()->InFront();
  };
  EXPECT_TRUE(waitsAfter({.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_FOCUS_LOST}}));
  EXPECT_FALSE(waitsAfter({.key = {.type = SDL_KEYDOWN, .keysym = {SDL_SCANCODE_SPACE, SDLK_SPACE, 0, 0}}}));
}

// "Back" closes the popup in front, the menu's own button all of it, and neither lies over the next tab.
TEST_F(Controls, NobodyIsCaughtInTheMenu) {
  // A question is left out for East, as only its own buttons answer it. The editor is the one case
  // where Start closes just the editor and leaves the menu open.
  struct {
    const char *button, *popup;
    bool question = false, editor = false;
  } const cases[] = {{"Flickering?", "OptionPanel/LightErrerForceFixedPanel"},
                     {"Language", "OptionPanel/LocalizationPanel"},
                     {"Fixed", "OptionPanel/ResetJoystickPosPopup", true},
                     {"Controls", "ControllerSettingPanel", false, true}};
  // The question about the joystick is asked with the setting at 0, and the last line checks that
  // leaving it by Start hasn't changed that.
  EnvironmentSet::Change("FixedJoystick", 0);
  game.PlugPad();
  for (auto& one : cases) {
    SCOPED_TRACE(one.button);
    auto popup = FindInScene(std::string("Canvas2/") + one.popup);
    game.Tap(PadButton::Start);
    game.TapOn("Settings");
    // East comes first because it leaves the menu on the same tab, where the button can be tapped
    // again. Start then closes popup and menu together.
    for (PadButton leave : {PadButton::East, PadButton::Start}) {
      if (one.question && leave == PadButton::East) continue;   // its own buttons answer it
      game.Run(0.5);
      game.TapOn(one.button);
      game.Run(0.5);
      EXPECT_TRUE(popup->Active());
      game.Tap(leave);
      EXPECT_FALSE(popup->Active());
      // For "Language" this expects true after East and false after Start; for "Controls" it is
      // true both times.
      EXPECT_EQ(menu.panelOn, leave == PadButton::East || one.editor);
    }
    // The editor has left the menu open, so one more step back is needed before time can run
    // again.
    if (one.editor) game.Tap(PadButton::East);
    EXPECT_EQ(TimeScale(), 1);
    the<NotifyManager>().SetItemList(3);   // opens the bag
    // Goes in and out by another tab, where the popup just left must not turn up again.
    game.Tap(PadButton::Start);
    EXPECT_FALSE(popup->Active());
    game.Tap(PadButton::East);
    EXPECT_EQ(TimeScale(), 1);
  }
  EXPECT_EQ(EnvironmentSet::fixedJoystick, 0) << "he has not answered";
}

TEST_F(Controls, WhatIsLetGoUnderAPanelIsLetGo) {
  // The attack starts in play but its key is released while the menu is open, when playing keys
  // are not acted on. The release has to count all the same.
  PressKey(Key::Space, true);
  game.Run(0.3);
  menu.SetOptionPanelOn(true);
  PressKey(Key::Space, false);
  game.Run(0.1);
  menu.SetOptionPanelOn(false);
  // Long enough for a shot already begun to end, so that attackIng can only be true if the key
  // still counts as held.
  game.Run(1.5);
  EXPECT_FALSE(hero.attackIng);
  PressKey(Key::Q, true);
  game.Run(0.1);
  // Tab changes the movement scheme while Q is down. Q belongs to a skill when it is pressed and
  // to none when it is released, so the repeat can't depend on looking the key up again.
  game.Tap(Key::Tab);
  PressKey(Key::Q, false);
  game.Run(0.1);
  EXPECT_FALSE(the<CharControlUI>().Runs("AutoClickSkillRoutine")) << "with these keys it is no skill's any more";
}

TEST_F(Controls, WhatIsPressedAgainAtOnceIsStillHeld) {   // both within a step
  PressKey(Key::Space, true);
  game.Run(0.5);
  // No Run between release and press, so one step sees both. Handled in the wrong order, the
  // release would win and the attack would end.
  PressKey(Key::Space, false);
  PressKey(Key::Space, true);
  game.Run(2);
  // Waits up to 0.3 s, as attackIng need not be true at one particular step of a repeated attack.
  EXPECT_TRUE(game.RunUntil([&] { return hero.attackIng; }, 0.3));
}

TEST_F(Controls, TwoPressesWithinASlowPictureAreTwo) {
  // Four events are queued before the game runs. The first press has to open the menu and the
  // second to close it a little later; merged into one step, they would leave it open or cancel
  // out.
  for (bool down : {true, false, true, false}) PressKey(Key::Escape, down);
  game.Run(0.02);
  EXPECT_TRUE(menu.panelOn);
  game.Run(0.1);
  EXPECT_FALSE(menu.panelOn);

  menu.SetOptionPanelOn(true);
  menu.SetTab(MainCenterUI::Settings);
  game.Run(0.3);
  game.Tap(Key::DownArrow);   // to the first slider
  // The cast to a reference throws if the focus is on something else, so a changed layout fails
  // here and not in a puzzling number below.
  Slider& slider = dynamic_cast<Slider&>(*Screens::Current().Focus());
  const float before = slider.value;
  for (bool down : {true, false, true, false}) PressKey(Key::RightArrow, down);
  game.Run(0.1);
  // Each press moves the slider by 1, so two presses give exactly 2.
  EXPECT_EQ(slider.value, before + 2);

  int clicks = 0;
  game.Tap(Key::DownArrow);
  game.Tap(Key::DownArrow);   // to a button
  Widget& button = *Screens::Current().Focus();
  // The button's own action is taken away, so that pressing it only counts.
  button.click = {}, button.onClick = [&] { ++clicks; };
  PressKey(Key::Enter, true);
  game.Run(0.1);
  // Enter is already down: this lets go and presses again within one step, which makes the second
  // click. The last release adds none.
  for (bool down : {false, true}) PressKey(Key::Enter, down);
  game.Run(0.1);
  PressKey(Key::Enter, false);
  game.Run(0.1);
  EXPECT_EQ(clicks, 2);
}

TEST_F(Controls, APadCanComeAndGoWhilePlaying) {
  auto& hud = the<CharControlUI>();
  auto cap = [&] { return FindInScene("Canvas/NormalPanel/RightBottom/Pc/AttackBtReal/KeyBox/Tx")->Get<Text>()->text; };
  EXPECT_EQ(cap(), "Space");
  game.PlugPad("PlayStation Controller");
  EXPECT_EQ(cap(), GamepadManager::GetButtonName(PadButton::South, GamepadManager::GamepadType::PlayStation));
  vec2 start = Place();
  MoveLeftStick({0, 1});
  game.Run(0.3);
  EXPECT_GT(Place().y, start.y + 0.5f);
  PressPad(PadButton::South, true);
  game.Run(0.2);
  EXPECT_TRUE(hud.Runs("AutoClickAttackRoutine"));
  // The stick is still pushed up and South still held when the pad goes. Nothing else lets go of
  // them, so both walking and shooting must end through the unplugging.
  PlugPad("");
  game.Run(0.7);
  EXPECT_FALSE(hud.Runs("AutoClickAttackRoutine")) << "its buttons are let go with it";
  start = Place();
  game.Run(0.2);
  EXPECT_LT(glm::distance(Place(), start), 0.01f);
  EXPECT_EQ(cap(), "Space");
  game.Tap(Key::Escape);
  EXPECT_TRUE(menu.panelOn);
  game.PlugPad();
  game.Tap(PadButton::East);
  EXPECT_FALSE(menu.panelOn) << "a pad that comes back in the menu leads out of it";
}

TEST_F(Controls, FollowWhatIsInTheHand) {   // many leave a pad plugged in and play with keys
  game.PlugPad("Xbox Controller");
  auto cap = [] { return FindInScene("Canvas/NormalPanel/RightBottom/Pc/AttackBtReal/KeyBox/Tx")->Get<Text>()->text; };
  // The second turn shows that changing from pad back to keys works as well as the first time.
  for (int turn = 0; turn < 2; ++turn) {
    PressKey(Key::Space, true);
    game.Run(0.04);
    EXPECT_TRUE(hero.attackIng) << "the first press counts";
    EXPECT_EQ(cap(), "Space");
    PressKey(Key::Space, false);
    // Lets the shot end, so that the next attackIng is due to the pad and not to the key before
    // it.
    game.Run(1.5);
    PressPad(PadButton::South, true);
    game.Run(0.04);
    EXPECT_TRUE(hero.attackIng);
    EXPECT_EQ(cap(), "A");
    game.Tap(Key::Escape);
    EXPECT_TRUE(menu.panelOn);
    // South was pressed in play and is released under a menu that the keyboard opened. The release
    // must be kept, though keys are in use by then.
    PressPad(PadButton::South, false);
    game.Tap(PadButton::East);
    EXPECT_FALSE(menu.panelOn);
    game.Run(1.5);
    EXPECT_FALSE(hero.attackIng) << "let go while keys were used";
  }
  MoveLeftStick({0.7f, 0});
  game.Tap(Key::C);
  // A change of 0.02 in a stick that is already tilted is no sign that somebody holds the pad, so
  // the caption stays with the keys.
  MoveLeftStick({0.72f, 0});
  game.Run(0.04);
  EXPECT_EQ(cap(), "Space") << "its stick only leans on something";
  MoveLeftStick({0, 0.2f});
  PressKey(Key::RightArrow, true);
  game.Run(0.1);
  // The same while a key is walking: if the tremble made the pad count again, its nearly idle
  // stick would stop him.
  MoveLeftStick({0, 0.21f});   // a worn one trembles
  const vec2 start = Place();
  game.Run(0.3);
  EXPECT_GT(Place().x, start.x + 0.5f);
}

// Two pads of SDL's own, without a device.
TEST_F(Controls, APadThatLiesAboutDisturbsNobody) {
  StartPads();
  // A virtual SDL pad. The index is initialised before the device that is opened with it, so the
  // two members must keep this order.
  struct Worn {
    int index = SDL_JoystickAttachVirtual(SDL_JOYSTICK_TYPE_GAMECONTROLLER, SDL_CONTROLLER_AXIS_MAX, SDL_CONTROLLER_BUTTON_MAX, 0);
    SDL_Joystick* device = SDL_JoystickOpen(index);
    // Takes -1 to 1 and scales it to SDL's 16-bit range: 0.88 becomes 28834.
    void Lean(float x) { SDL_JoystickSetVirtualAxis(device, SDL_CONTROLLER_AXIS_LEFTX, static_cast<Sint16>(x * 32767)); }
  } held, lying;
  // SDL applies values set on a virtual joystick only at the next update, which also queues the
  // events that are read here. Every change needs a call of this before it can be checked.
  auto read = [&] {
    SDL_JoystickUpdate();
    for (SDL_Event event; SDL_PollEvent(&event);) ReadScreenEvent(event);
    game.Run(0.1);
  };
  // Lets the game hear of both new pads before either is moved.
  read();
  held.Lean(0.88f);
  read();
  // The reading is higher than the 0.88 put in: a stick counts as fully pushed before it reaches
  // its edge.
  EXPECT_GT(Pad::LeftStick().x, 0.95f);
  for (float tremble : {0.1f, 0.2f}) {
    lying.Lean(tremble);
    read();
    EXPECT_GT(Pad::LeftStick().x, 0.95f);
  }
  held.Lean(0.2f);
  read();
  // At the lower end, a lean of 0.2 counts as rest.
  EXPECT_EQ(Pad::LeftStick(), vec2(0)) << "it doesn't come back to its middle any more";
  lying.Lean(0.7f);   // it falls on its stick
  read();
  SDL_JoystickSetVirtualButton(held.device, SDL_CONTROLLER_BUTTON_A, 1);
  read();
  // The button has made the first pad the current one again. Another 0.02 from the leaning stick
  // mustn't take it away, or South would seem to be released.
  lying.Lean(0.72f);
  read();
  EXPECT_TRUE(Pad::Held(PadButton::South));
  // The pad attached last goes first, since SDL's device indices close up when one is removed and
  // the other index would no longer fit.
  for (int index : {lying.index, held.index}) SDL_JoystickDetachVirtual(index);
  read();
  EXPECT_EQ(Pad::Current(), 0);
}

TEST_F(Controls, FingersMoveAndShootAtOnce) {
  // Switches to the touch layout. These are statics, not part of the fixture, so the test sets
  // them back at its end.
  KeyboardChecker::isPC = KeyboardChecker::keyboardOn = false;
  FindInScene("Canvas/NormalPanel/Player_Joystick_Left")->SetActive(true);
  the<KeyboardChecker>().ApplyUI();
  game.Show({1280, 720});
  // The widget's place times the unit gives the coordinates that TouchScreen takes, here for the
  // 1280 by 720 picture just shown.
  auto stick = FindInScene("Canvas/NormalPanel/Player_Joystick_Left/Illusion")->Get<Widget>()->OnScreen() * Screens::Current().Unit();
  auto bow = FindInScene("Canvas/NormalPanel/RightBottom/Mob/AttackBtReal")->Get<Widget>()->OnScreen() * Screens::Current().Unit();
  vec2 start = Place();
  TouchScreen(1, Touch::Down, stick);
  game.Run(0.04);
  TouchScreen(1, Touch::Move, stick + vec2(90, 0));
  game.Run(0.3);
  EXPECT_GT(Place().x, start.x + 0.5f);
  // Measured anew before each check, so that the way already walked doesn't count.
  start = Place();
  TouchScreen(3, Touch::Down, stick - vec2(60, 0));   // the ball of the thumb
  game.Run(0.04);
  TouchScreen(3, Touch::Up, stick - vec2(60, 0));
  game.Run(0.3);
  EXPECT_GT(Place().x, start.x + 0.5f) << "the stick stays with the finger that came first";
  TouchScreen(2, Touch::Down, bow);
  game.Run(0.2);
  EXPECT_TRUE(hero.attackIng);
  TouchScreen(1, Touch::Up, stick);
  TouchScreen(2, Touch::Up, bow);
  game.Run(1.5);
  EXPECT_FALSE(hero.attackIng);
  start = Place();
  game.Run(0.2);
  EXPECT_LT(glm::distance(Place(), start), 0.01f);

  // This time the stray finger comes first and stays down, so the rule that the first finger has
  // the stick can't hold for one that lands so far off.
  TouchScreen(3, Touch::Down, stick - vec2(140, 100));   // the hand that holds the phone
  TouchScreen(1, Touch::Down, stick);
  game.Run(0.1);
  start = Place();
  TouchScreen(1, Touch::Move, stick + vec2(90, 0));
  game.Run(0.3);
  EXPECT_GT(Place().x, start.x + 0.5f) << "the thumb has the stick all the same";
  for (int finger : {1, 3}) TouchScreen(finger, Touch::Up, stick);

  TouchScreen(1, Touch::Down, stick + vec2(70, 0));   // a thumb on the stick's rim walks without a push
  TouchScreen(3, Touch::Down, stick - vec2(120, 60));
  game.Run(0.1);
  start = Place();
  // Finger 3 moves 50 units while finger 1 rests. Going by movement alone would hand the stick to
  // the wrong finger.
  TouchScreen(3, Touch::Move, stick - vec2(120, 110));
  game.Run(0.3);
  EXPECT_GT(Place().x, start.x + 0.5f) << "a hand that slips beside it doesn't take it";
  for (int finger : {1, 3}) TouchScreen(finger, Touch::Up, stick);

  game.Run(2);   // the dash is ready
  auto boot = FindInScene("Canvas/NormalPanel/RightBottom/Mob/Buttons/DashBt")->Get<Widget>()->OnScreen() * Screens::Current().Unit();
  TouchScreen(2, Touch::Down, boot);
  game.Run(0.04);
  EXPECT_TRUE(hero.dashIng) << "before the thumb is lifted, and wherever that slips to";
  // The finger is lifted far from the button. The dash has already begun with the touch, so
  // neither the place nor the moment of the release matters.
  TouchScreen(2, Touch::Up, boot - vec2(200, 0));
  game.Run(0.04);

  auto quests = FindInScene("Canvas/NormalPanel/QuickQuestPanel/Info0");
  quests->SetActive(true);
  // The row has only just been switched on and nothing is drawn in between, so its place must be
  // worked out by hand before it is read.
  Screens::Current().Layout();
  const vec2 quest = quests->Get<Widget>()->OnScreen() * Screens::Current().Unit();
  start = Place();
  TouchScreen(1, Touch::Down, quest);
  game.Run(0.04);
  // The finger hasn't been lifted on the quest, so moving 40 units turns what could have been a
  // tap into a push of the stick.
  TouchScreen(1, Touch::Move, quest + vec2(0, 40));
  game.Run(0.3);
  EXPECT_GT(Place().y, start.y + 0.5f) << "a thumb that begins on a quest and moves on has the stick";
  TouchScreen(1, Touch::Up, quest);
  game.Run(0.04);

  KeyboardChecker::keyboardOn = false;
  for (bool open : {true, false}) {
    game.Tap(Key::Escape);
    EXPECT_EQ(menu.panelOn, open) << "a phone's way back needs no keyboard";
    game.Run(0.3);
  }
  KeyboardChecker::isPC = KeyboardChecker::keyboardOn = true;
}

TEST_F(Controls, APadButtonDoesOneThingInAShop) {
  game.PlugPad("Xbox Controller");
  auto& shop = the<ShopUI>();
  shop.SetShopPanel(true);
  game.Run(0.3);
  game.Tap(PadButton::DpadRight);
  // The cross goes straight to the shop's own selection, so the general focus must stay hidden, or
  // one press would move two things.
  EXPECT_TRUE(shop.bag.selectedModeOn);
  EXPECT_FALSE(FocusShown()) << "the cross picks what to sell, the stick moves";
  MoveLeftStick({0, -1});
  // A short push and back to the middle makes one step of the focus instead of a run of them.
  game.Run(0.04);
  MoveLeftStick({0, 0});
  game.Run(0.04);
  EXPECT_TRUE(FocusShown());
  game.Tap(PadButton::East);
  EXPECT_FALSE(shop.panelOn);
  EXPECT_FALSE(FocusShown());
}

TEST_F(Controls, TheFocusGoesAlongIntoAPopupAndBack) {
  menu.SetOptionPanelOn(true);
  menu.SetTab(MainCenterUI::Settings);
  game.Run(0.3);
  game.Tap(Key::DownArrow);
  auto& screens = Screens::Current();
  const Ref<Widget> before = screens.Focus();
  // Both asserts matter: two empty references would be equal, and the comparison after Escape
  // would pass without any focus.
  ASSERT_TRUE(before);
  the<LocalizationManager>().SetLocalizationPanel();
  game.Run(0.04);
  ASSERT_TRUE(screens.Focus());
  EXPECT_NE(screens.Focus(), before);
  game.Tap(Key::Escape);
  EXPECT_EQ(screens.Focus(), before);
  // The second Escape closes the menu itself, and the focus has to go with it.
  game.Tap(Key::Escape);
  EXPECT_FALSE(FocusShown());
}

TEST_F(Controls, EnterPressedOnceMoreThrowsNothingAway) {
  auto& bag = the<InventoryManager>();
  bag.GetItem(ItemInfo::New(1, ItemCode::EvilStone00, 1), false);
  bag.GetItem(ItemInfo::New(1, ItemCode::Armor0000, 1), false);
  menu.SetOptionPanelOn(true);
  menu.SetTab(MainCenterUI::Bag);
  game.Run(0.3);
  for (int i = 0; i < 3; ++i) game.Tap(Key::Enter);   // the focus appears, the stone is shown, and locked
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::EvilStone00), 1);
  game.Tap(Key::Escape);
  game.Tap(Key::RightArrow);
  // The first press shows the armour and the second puts it on. Using one key for each shows that
  // both count as Enter.
  for (Key either : {Key::Enter, Key::NumpadEnter}) game.Tap(either);
  EXPECT_TRUE(the<EquipmentManager>().GetItemInfoWithEquipSlot(EquipmentManager::EquipmentSlot::Armor)) << "armour is put on";
}

TEST_F(Controls, ALostWindowLetsGoOfEverything) {
  game.Show({1280, 720});
  TouchScreen(1, Touch::Down,
              FindInScene("Canvas/NormalPanel/RightBottom/Pc/AttackBtReal")->Get<Widget>()->OnScreen() * Screens::Current().Unit());
  game.Run(0.3);
  EXPECT_TRUE(the<CharControlUI>().Runs("AutoClickAttackRoutine"));
  // What happens to held input when the window is lost. The finger is never lifted, so only this
  // call can end the repeat.
  ForgetInput();
  game.Run(0.04);
  EXPECT_FALSE(the<CharControlUI>().Runs("AutoClickAttackRoutine"));
}

TEST_F(Controls, AListThatIsLetGoGlidesOn) {
  menu.SetOptionPanelOn(true);
  menu.SetTab(MainCenterUI::Information);
  game.Run(0.3);
  game.Show({1280, 720});
  auto list = FindInScene("Canvas/OptionPanel/InformationPanel/Panel/ScrollRect")->Get<Scroll>();
  TouchScreen(1, Touch::Down, {400, 200});
  // Moves by 20 every 0.02 s, about 1000 units a second, so the finger leaves the list at speed.
  for (float y = 200; y < 300; y += 20) {
    TouchScreen(1, Touch::Move, {400, y});
    game.Run(0.02);
  }
  TouchScreen(1, Touch::Up, {400, 280});
  game.Run(0.02);
  // Taken after the release, so that all further movement is the glide and not the drag.
  float then = list->Offset().y;
  game.Run(0.2);
  EXPECT_GT(list->Offset().y, then + 20);
  TouchScreen(1, Touch::Down, {400, 300});
  // Gives the touch time to be noticed before the offset is taken that must then stand still.
  game.Run(0.04);
  then = list->Offset().y;
  game.Run(0.2);
  EXPECT_EQ(list->Offset().y, then) << "a touch holds it";
  TouchScreen(1, Touch::Up, {400, 300});
  menu.SetTab(MainCenterUI::Store);
  game.Run(0.3);
  auto row = FindInScene("Canvas/OptionPanel/CashShopPanel/Panel/UpScrollRect")->Get<Scroll>();
  Screens::Current().Wheel(row->OnScreen() * Screens::Current().Unit(), {1, 0});
  EXPECT_LT(row->Offset().x, 0) << "two fingers on a touchpad move a row sideways";
}

TEST_F(Controls, AThumbMaySlipWhereThereIsNothingToScroll) {
  the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::Bow0000, 1), true);
  menu.SetOptionPanelOn(true);
  menu.SetTab(MainCenterUI::Bag);
  game.Run(0.3);
  game.Show({1280, 720});
  const vec2 bow =
      FindInScene("Canvas/OptionPanel/InvenPanel/Panel/Right_Panel/ScrollRect/Contents/Item(Clone)")->Get<Widget>()->OnScreen() *
      Screens::Current().Unit();
  TouchScreen(1, Touch::Down, bow);
  game.Run(0.04);
  // The list holds too little to scroll, so these 20 units are no drag and the release still
  // counts as a tap on the bow.
  TouchScreen(1, Touch::Move, bow + vec2(0, 20));
  TouchScreen(1, Touch::Up, bow + vec2(0, 20));
  game.Run(0.04);
  EXPECT_TRUE(FindInScene("Canvas2/Popup_ItemDetail")->ActiveSelf());
}

TEST_F(Controls, TheBossBarJumpsAndItsShadowTrails) {
  auto bar = [](const char* name) {
    return FindInScene(std::string("Canvas/NormalPanel/BossHealth/Slider_") + name)->Get<Slider>()->value;
  };
  menu.SetBossHealthBar(0.5f, 0.9f, &hero.object());
  game.Run(0.06);
  // Red has to show the new value almost at once while orange still stands at the old one. Orange
  // is given 8 s to come within 0.05 of it.
  EXPECT_FLOAT_EQ(bar("Red"), 0.5f);
  EXPECT_FLOAT_EQ(bar("Orange"), 0.9f);
  game.Run(8);
  EXPECT_NEAR(bar("Orange"), 0.5f, 0.05f);
}

TEST_F(Controls, TheKeyThatIsBoundDoesNothingElse) {
  menu.SetOptionPanelOn(true);
  menu.SetTab(MainCenterUI::Settings);
  the<ControllerSettingUI>().SetControllerSettingPanel(true);
  game.Run(0.3);
  auto& keys = the<KeyChanger>();
  game.Tap(Key::DownArrow);
  // Steps on until the focus is inside row "1". The check for a missing parent comes first, since
  // its name is read right after.
  while (!Screens::Current().Focus()->object().Parent() || Screens::Current().Focus()->object().Parent()->name != "1")
    game.Tap(Key::RightArrow);
  // Both keys also work the menu: Enter would start the waiting anew and DownArrow would move the
  // focus. Once a key is taken for binding, neither may happen.
  for (Key bound : {Key::Enter, Key::DownArrow}) {
    auto stands = Screens::Current().Focus();
    game.Tap(Key::Enter);   // waits for a key
    ASSERT_TRUE(keys.changeOn);
    game.Tap(bound);
    EXPECT_FALSE(keys.changeOn) << "it is pressed no second time";
    EXPECT_EQ(Screens::Current().Focus(), stands);
  }
  EXPECT_EQ(Bound("1"), "DownArrow");
}

TEST_F(Controls, TheSettingsNameWhatIsAtHand) {
  game.PlugPad();
  game.Tap(PadButton::Start);
  for (const char* button : {"Settings", "Controls"}) {
    game.TapOn(button);
    game.Run(0.4);
  }
  EXPECT_EQ(Bound("1"), "A");
  PlugPad("");
  // The rows must follow the device at hand while the editor is open, without its being opened
  // again.
  game.Run(0.6);
  EXPECT_EQ(Bound("1"), "Space");
  the<KeyChanger>().ChangeTargetKeyOn(4);
  game.Tap(Key::X);
  // Tab switches the whole scheme, which brings other keys with it, but must leave alone the X
  // just chosen for row 4.
  game.Tap(Key::Tab);
  EXPECT_EQ(Bound("MovementScheme"), "WASD");
  EXPECT_EQ(Bound("4"), "X") << "what has been chosen stays";
  game.Tap(Key::Escape);
  EXPECT_EQ(FindInScene("Canvas/OptionPanel/SettingPanel/Panel/List/KeysOption/Ticks/WASD")->Get<Image>()->picture, "frame/tick-on");
}

TEST_F(Controls, KeysAndPadButtonsAreTheOnesChosen) {
  auto open = [] {
    the<MainCenterUI>().SetOptionPanelOn(true);
    the<MainCenterUI>().SetTab(MainCenterUI::Settings);
    the<ControllerSettingUI>().SetControllerSettingPanel(true);
  };
  auto& keys = the<KeyChanger>();
  open();
  keys.ChangeTargetKeyOn(1);
  game.Tap(Key::F);
  for (Key taken : {Key::F, Key::Tab}) {
    keys.ChangeTargetKeyOn(2);
    game.Tap(taken);
    EXPECT_TRUE(TestGame::Told("Another action has this key."));
    // Lets the first message pass, so that the second round needs one of its own.
    game.Run(5);
  }
  EXPECT_EQ(Bound("MovementScheme"), "↑↓←→") << "Tab only says so, too";
  the<ControllerSettingUI>().OkAndChangeNowButtonsPosition();
  // Objects are looked up afresh from here on, as the references taken before belong to the game
  // that has ended.
  game.Restart();
  game.Run(0.1);
  auto& hud = the<CharControlUI>();
  EXPECT_EQ(hud.KeyOf(1), Key::F);
  EXPECT_EQ(hud.KeyOf(2), Key::Q) << "two actions never share a key";
  game.PlugPad("Xbox Controller");
  auto& pad = the<GamepadManager>();
  // A copy, because the mapping itself changes below and both old buttons are needed to check the
  // exchange.
  auto before = pad.buttonMapping;
  open();
  the<KeyChanger>().ChangeTargetKeyOn(1);
  game.Tap(before[GamepadManager::skill1]);
  // A key is used between choosing and confirming. The keyboard is then the device at hand, yet
  // the change made for the pad must still be kept.
  game.Tap(Key::LeftArrow);   // he confirms with the keyboard
  the<ControllerSettingUI>().OkAndChangeNowButtonsPosition();
  EXPECT_EQ(pad.buttonMapping[GamepadManager::attack], before[GamepadManager::skill1]);
  EXPECT_EQ(pad.buttonMapping[GamepadManager::skill1], before[GamepadManager::attack]) << "they change places";
}

TEST_F(Controls, WhoTapsOnAfterAScreenShootsAgain) {
  KeyboardChecker::isPC = KeyboardChecker::keyboardOn = false;
  the<KeyboardChecker>().ApplyUI();
  game.Show({1600, 720});
  the<QuestUI>().SetQuestPanel(true);
  game.Run(0.3);
  const Object& bow = *FindInScene("Canvas/NormalPanel/RightBottom/Mob/AttackBtReal");
  // The first tap is used up by closing the panel. Those that follow must reach the bow, even
  // though the tapping never pauses.
  for (int taps = 0; taps < 6; ++taps) game.Tap(bow);   // the first one, beside the quests, closes them
  EXPECT_FALSE(the<QuestUI>().panelOn);
  EXPECT_TRUE(hero.attackIng);
}

TEST_F(Controls, TouchButtonsStandWhereTheyWereMoved) {
  KeyboardChecker::isPC = KeyboardChecker::keyboardOn = false;
  // Looks the button up on every call, so it still works after the restart.
  auto place = [] { return FindInScene("Canvas/NormalPanel/RightBottom/Mob/AttackBtReal")->Get<Widget>()->position; };
  vec2 before = place();
  auto& panel = the<ControllerSettingUI>();
  panel.SetControllerSettingPanel(true);
  panel.SetButtonPositionsPreset(0);
  // The preset is chosen and the panel closed without OK, so this round must leave no trace.
  panel.SetControllerSettingPanel(false);
  EXPECT_EQ(place(), before) << "without OK nothing moves";
  panel.SetControllerSettingPanel(true);
  panel.Flip("AttackWithOptionFunction");
  panel.SetButtonPositionsPreset(0);
  panel.ChangeAllButtonPositionDirec(2);
  // No time runs between start and stop, so the buttons move only by what the call itself does,
  // and the place can be compared exactly.
  panel.StopAllButtonPositionDirec();
  panel.OkAndChangeNowButtonsPosition();
  EXPECT_EQ(place(), vec2(-165, 368));
  game.Restart();
  EXPECT_EQ(place(), vec2(-165, 368));
  KeyboardChecker::isPC = KeyboardChecker::keyboardOn = true;
}
