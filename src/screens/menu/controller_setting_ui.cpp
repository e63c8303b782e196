/*
 * Lets the player set the controls: keys and the walking scheme when a keyboard or pad is in use,
 * or else the places of the touch buttons. The edit works on copies, now for the places and
 * pendingScheme for the walking keys, filled from the game when the panel opens.
 * OkAndChangeNowButtonsPosition carries them over to the game and then closes the panel; Wake
 * reads the stored places and switches at the start. ShowEditor draws the part that fits the input
 * in use, and kHudSwitches drives the switches through Flip and ShowSwitches.
 */
#include "screens/menu/controller_setting_ui.h"
#include <algorithm>
#include "core/environment_set.h"
#include "core/iphone_reset_exp_tx_position.h"
#include "core/sound_effect_manager.h"
#include "hero/pet_manager.h"
#include "input/gamepad_manager.h"
#include "input/keyboard_checker.h"
#include "platform/devices/storage.h"
#include "platform/objects/news.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "screens/hud/char_control_ui.h"
#include "screens/hud/main_center_ui.h"
#include "screens/menu/key_changer.h"
#include "screens/menu/setting_ui.h"

COMPONENT(ControllerSettingUI, FIELDS(),
          OPERATIONS(SetControllerSettingPanel, OkAndChangeNowButtonsPosition, SetButtonPositionsPreset, ChangeAllButtonPositionDirec,
                     StopAllButtonPositionDirec, Flip, OnMovementSchemeButtonClick));

// The same button names stand below each of these three roots, so ButtonOf can reach a button's
// copy in the editor or in the HUD.
static const std::string kControllerPanel = "Canvas2/ControllerSettingPanel", kEditor = kControllerPanel + "/RightBottom/Mob/",
                         kHud = "Canvas/NormalPanel/RightBottom/Mob/", kHudWithKeys = "Canvas/NormalPanel/RightBottom/Pc/";

// The place in kButtons is also the button's index in now. The name serves twice, as the scene
// object and, behind Now, as the key of the stored place, so a new name loses what players stored.
struct MovableButton {
  const char *name, *path;
  float big, small;   // scales
  vec2 layouts[4];    // from the lower right corner: its middle, of RightPlusOptionBts its own lower right corner
};
// Needs a row for each of buttonNum buttons: fewer would leave null names, which KeyOf and
// ButtonOf can't turn into strings.
static constexpr MovableButton kButtons[ControllerSettingUI::buttonNum] = {
    {"UseItemBt0", "Buttons/", 1, 0.9f, {{-428, 157}, {-445, 100}, {-650, 105}, {-515, 234}}},
    {"UseItemBt1", "Buttons/", 1, 0.9f, {{-293, 157}, {-305, 100}, {-514, 105}, {-515, 94}}},
    {"AttackBtReal", "", 1.15f, 1, {{-130, 332}, {-305, 260}, {-174, 149}, {-309, 302}}},
    {"RightPlusOptionBts", "", 1, 0.9f, {{-210, 394}, {-224, 332}, {-43, 395}, {-207, 386}}},
    {"WeaponSkillBt0", "Buttons/", 1.1f, 0.95f, {{-130, 153}, {-130, 130}, {-355, 125}, {-336, 124}}},
    {"WeaponSkillBt1", "Buttons/", 1.1f, 0.95f, {{-308, 318}, {-130, 305}, {-313, 302}, {-162, 152}}},
    {"WeaponSkillBt2", "Buttons/", 1.1f, 0.95f, {{-483, 318}, {-130, 482}, {-133, 326}, {-129, 326}}},
    {"QuickShopBt", "Buttons/", 1.1f, 0.95f, {{-562, 157}, {-579, 100}, {-784, 105}, {-664, 94}}},
    {"DashBt", "Buttons/", 1, 0.9f, {{-130, 503}, {-460, 260}, {-475, 270}, {-127, 495}}}};
static constexpr vec2 kAside[4] = {
    {-35, 35}, {-30, 3}, {-30, 40}, {-35, 40}};   // while the attack button does more, all stand a little further in

static std::string KeyOf(const MovableButton& button) { return std::string("Now") + button.name; }
static Widget& ButtonOf(const std::string& set, const MovableButton& button) {
  return *FindInScene(set + button.path + button.name)->Get<Widget>();
}
bool ControllerSettingUI::UsesKeys() {
  return KeyboardChecker::keyboardOn || the<GamepadManager>().currentMode == GamepadManager::InputMode::Gamepad;
}

void ControllerSettingUI::Wake() {
  Listen<ButtonsChanged>(*this, &ControllerSettingUI::KeyboardSet);
  Listen<DeviceChanged>(*this, [](ControllerSettingUI& ui) {
    if (ui.panelOn) ui.ShowEditor();
  });
  Listen<MovementKeysChanged>(*this, [](ControllerSettingUI& ui) {
    auto now = the<InputManager>().GetCurrentScheme();
    // Confirming applies pendingScheme, so the news of that change finds both equal and stops
    // here.
    if (!ui.panelOn || now == ui.pendingScheme) return;   // by its own button
    ui.pendingScheme = now;
    if (Preferences::GetInt("KeysCustomized") != 1) the<KeyChanger>().PreviewPreset(now);   // else the player's own stay
    ui.ShowEditor();
  });
  getItemTopView = Preferences::GetBool("GetItemTopView", true), changeQuickEquipment = Preferences::GetBool("ChangeQuickEquipment", true);
  smallButtons = Preferences::GetBool("SmallButtons", true), attackWithOptionFunction = Preferences::GetBool("AttackWithOptionFunction");
  // Holds once a layout has been confirmed. A stored point of (0, 0) counts as none and leaves the
  // button at its place in the scene.
  if (Preferences::GetBool("SettingControllerPositions"))
    for (auto& button : kButtons)
      if (vec2 place = Preferences::GetPoint(KeyOf(button)); place != vec2(0)) ButtonOf(kHud, button).position = place;
  for (int n = 0; n < buttonNum; ++n) FollowFinger(n);
  // This and KeyboardSet come after the switches are read, since they depend on getItemTopView and
  // smallButtons.
  PlaceFeed();
  KeyboardSet();
}
void ControllerSettingUI::KeyboardSet() {
  ResetButtonsSize();
  // On a PC the editor stays open through the change; elsewhere it closes.
  if (KeyboardChecker::isPC) return;
  if (panelOn) SetControllerSettingPanel(false);
}
void ControllerSettingUI::ShowSizes(const std::string& set) const {
  for (auto& button : kButtons) ButtonOf(set, button).scale = smallButtons ? button.small : button.big;
}
void ControllerSettingUI::ResetButtonsSize() { ShowSizes(KeyboardChecker::isPC ? kHudWithKeys : kHud); }
void ControllerSettingUI::PlaceFeed() const {   // beside the map, or at the right, as far as the buttons leave room
  const vec2 right = KeyboardChecker::isPC ? vec2(-144, -318) : vec2(-207, -300);
  auto feed = FindInScene("Canvas/NormalPanel/GetItemPanel")->Get<Widget>();
  feed->position = getItemTopView ? vec2(-262.5f, -120) : right;
}

// ---- opening and closing
void ControllerSettingUI::ShowEditor() {   // of keys, of a pad's buttons, or of those on the screen
  auto part = [](const char* name) { return FindInScene(kControllerPanel + "/" + name); };
  const bool keys = UsesKeys();
  part("KeySettingPopup")->SetActive(keys);
  for (const char* touch : {"RightBottom", "Presets", "MoveAllPosion"}) part(touch)->SetActive(!keys);
  if (keys) {
    part("KeySettingPopup/ScrollRect/Content/11")->SetActive(false);   // the dash keeps its key
    part("KeySettingPopup/ScrollRect/Content/12")->SetActive(the<PetManager>().IsNowSameNowSetPetNum(PetType::MerchantFairy));
    the<KeyChanger>().ShowKeys();
    ShowScheme();
  } else {
    ShowPositions();
    ShowSizes(kEditor);
    for (int n = 0; n < 4; ++n)
      part(("Presets/Preset" + std::to_string(n) + "/Text").c_str())->Get<Text>()->text =
          Say("Settings/Preset") + " " + std::to_string(n + 1);
  }
}
void ControllerSettingUI::SetControllerSettingPanel(bool on) {
  panelOn = on;
  for (const char* menu : {"Canvas/OptionPanel", "Canvas2/OptionPanel"}) FindInScene(menu)->SetActive(!on);
  if (on) {
    pendingScheme = the<InputManager>().GetCurrentScheme();
    the<KeyChanger>().SetChangeKeyPanel();
    // Starts from the HUD as it stands, so moves from an edit that wasn't confirmed are gone.
    // ShowEditor draws from now and must come after.
    for (int n = 0; n < buttonNum; ++n) now[n] = ButtonOf(kHud, kButtons[n]).position;
    ShowEditor();
    FindInScene("Canvas/NormalPanel/RightBottom")->SetActive(false);
    ShowSwitches();
    the<SoundEffectManager>().UsePopupOnSound();
  } else {
    the<KeyChanger>().ChangeTargetKeyEnd(Key::None);
    // The routine has no end of its own and would keep moving the buttons with the panel shut.
    StopAllButtonPositionDirec();
    FindInScene("Canvas/NormalPanel/RightBottom")->SetActive(true);
    FindInScene(kHud + "RightPlusOptionBts")->SetActive(!attackWithOptionFunction);
    the<CharControlUI>().ShowContexts();
    // Read back from Preferences, which drops flips of these two that weren't confirmed; after a
    // confirmation it finds the values just stored.
    getItemTopView = Preferences::GetBool("GetItemTopView", true), smallButtons = Preferences::GetBool("SmallButtons", true);
    the<SoundEffectManager>().UseButtonSound();
  }
  FindInScene(kControllerPanel)->SetActive(on);
}
void ControllerSettingUI::OkAndChangeNowButtonsPosition() {
  if (UsesKeys()) {
    auto& moving = the<InputManager>();
    the<KeyChanger>().CloseControlPanelAndSetKeyPP();
    if (moving.GetCurrentScheme() != pendingScheme) moving.SetMovementScheme(pendingScheme);
    the<CharControlUI>().SetShortBasicKeyBox();
  } else {
    for (int n = 0; n < buttonNum; ++n) {
      ButtonOf(kHud, kButtons[n]).position = now[n];
      Preferences::SetPoint(KeyOf(kButtons[n]), now[n]);
    }
    // Wake reads the places at the next start only with this set.
    Preferences::SetBool("SettingControllerPositions", true);
  }
  ResetButtonsSize();
  // Stored before the panel closes, since closing reads getItemTopView and smallButtons back and
  // would bring the old ones.
  Preferences::SetBool("AttackWithOptionFunction", attackWithOptionFunction);
  Preferences::SetBool("GetItemTopView", getItemTopView);
  Preferences::SetBool("SmallButtons", smallButtons);
  PlaceFeed();
  SetControllerSettingPanel(false);
  the<SettingUI>().ResetBigButtonToggle();
}

// ---- the buttons
void ControllerSettingUI::ShowPositions() const {
  for (int n = 0; n < buttonNum; ++n) ButtonOf(kEditor, kButtons[n]).position = now[n];
}
void ControllerSettingUI::FollowFinger(int n) {
  Widget& button = ButtonOf(kEditor, kButtons[n]);
  // Keeps the gap between finger and button, so the button doesn't jump under the finger: place
  // (-130, 150) and finger (-120, 160) give (-10, -10), and a drag to (-100, 160) puts it at
  // (-110, 150).
  button.onPress = [this, n](vec2 finger) { grabbed = now[n] - finger, the<SoundEffectManager>().UseButtonSound(); };
  button.onDrag = [this, n](vec2 finger) { now[n] = finger + grabbed, ShowPositions(); };
}
void ControllerSettingUI::SetButtonPositionsPreset(int n) {
  // Guards layouts and kAside, which hold four entries each.
  if (n < 0 || n > 3) return;
  // With the attack button doing more, preset 0 puts UseItemBt0 at (-428, 157) + (-35, 35) =
  // (-463, 192). This changes the working copy alone; the HUD follows on confirming.
  for (int i = 0; i < buttonNum; ++i) now[i] = kButtons[i].layouts[n] + (attackWithOptionFunction ? kAside[n] : vec2(0));
  ShowPositions();
  if (n == 1) {
    getItemTopView = true;   // its buttons need the other place
    ShowSwitches();
  }
  the<SoundEffectManager>().UseButtonSound();
}
void ControllerSettingUI::ChangeAllButtonPositionDirec(int n) {
  // Left, right, up, down; numbers outside 0 to 3 fall to the nearest end.
  static constexpr vec2 steps[] = {{-1, 0}, {1, 0}, {0, 1}, {0, -1}};
  // Ends a routine already running, or two would move the buttons at once.
  StopAllButtonPositionDirec();
  ChangeAllButtonPositionRoutine(steps[std::clamp(n, 0, 3)]);
  the<SoundEffectManager>().UseButtonSound();
}
// Finds the routine by its name, so the text must change with the method.
void ControllerSettingUI::StopAllButtonPositionDirec() { Stop("ChangeAllButtonPositionRoutine"); }
Routine ControllerSettingUI::ChangeAllButtonPositionRoutine(vec2 step) {
  // The first step comes at once and the next after 0.2 seconds, so a short tap moves by 1; then a
  // step follows each 0.05 seconds, about 20 a second, until it is stopped.
  for (float wait = 0.2f;; wait = 0.05f) {
    for (vec2& place : now) place += step;
    ShowPositions();
    co_await RealSeconds(wait);
  }
}

// ---- switches. The first three count once the player confirms, the others at once.
struct HudSwitch {
  // value and follow are functions, so the component is looked up when a switch is used and not
  // while this static table is built. The name is the tick's object in the scene as well as what
  // Flip searches for.
  const char *name, *stored;   // "": not yet
  bool& (*value)();
  void (*follow)();
  // Shows the opposite of the value: GetItemRightView is ticked while getItemTopView is false.
  bool inverted = false;
};
static ControllerSettingUI& Own() { return the<ControllerSettingUI>(); }
static const HudSwitch kHudSwitches[] = {
    {"AttackWithOptionFunction", "", []() -> bool& { return Own().attackWithOptionFunction; }, [] {}},
    {"GetItemRightView", "", []() -> bool& { return Own().getItemTopView; }, [] {}, true},
    {"SetSmallButtons", "", []() -> bool& { return Own().smallButtons; }, [] { Own().ShowSizes(kEditor); }},
    {"ChangeQuickEquipment", "ChangeQuickEquipment", []() -> bool& { return Own().changeQuickEquipment; },
     [] { the<MainCenterUI>().SetQuickEquipmentChangeTx(); }},
    {"ChangeExpValueTopView", "ExpValueTopView", []() -> bool& { return EnvironmentSet::expValueTopView; },
     [] { the<IPhoneResetExpTxPosition>().SetResetExpTxPosition(); }},
    {"ChangeQuickRetryBottom", "QuickRetryBottom", []() -> bool& { return EnvironmentSet::quickRetryBottom; }, [] {}},
    {"ChangeNowInvenSlotNumView", "NowInvenSlotNumView", []() -> bool& { return EnvironmentSet::nowInvenSlotNumView; },
     [] { the<CharControlUI>().SetNowInvenSlotNum(EnvironmentSet::nowInvenSlotNumView); }}};

void ControllerSettingUI::ShowSwitches() const {
  for (auto& one : kHudSwitches)
    FindInScene(kControllerPanel + "/Switches/" + one.name)->Get<Image>()->picture =
        one.value() != one.inverted ? "frame/tick-on" : "frame/tick-off";
  FindInScene(kEditor + "RightPlusOptionBts")->SetActive(!attackWithOptionFunction);
  FindInScene(kEditor + "AttackBtReal/CommunicationIcon")->SetActive(attackWithOptionFunction);
}
void ControllerSettingUI::Flip(std::string name) {
  auto one = std::ranges::find(kHudSwitches, name, &HudSwitch::name);
  if (one == std::end(kHudSwitches)) return;
  bool& value = one->value();
  value = !value;
  // An empty key leaves the storing to OkAndChangeNowButtonsPosition.
  if (*one->stored) Preferences::SetBool(one->stored, value);
  // Runs after the change, since the followers read the new value.
  one->follow();
  ShowSwitches();
  the<SoundEffectManager>().UseButtonSound();
}

// ---- the keys to walk with
void ControllerSettingUI::OnMovementSchemeButtonClick() {
  // Changes just the pending scheme; SetMovementScheme waits for the confirmation.
  pendingScheme = pendingScheme == InputManager::Arrows ? InputManager::WASD : InputManager::Arrows;
  ShowScheme();
  the<KeyChanger>().PreviewPreset(pendingScheme);
  the<SoundEffectManager>().UseButtonSound();
}
void ControllerSettingUI::ShowScheme() const {
  bool pad = the<GamepadManager>().currentMode == GamepadManager::InputMode::Gamepad;
  FindInScene(kControllerPanel + "/KeySettingPopup/ScrollRect/Content/MovementScheme/Key/Tx")->Get<Text>()->text =
      pad ? "Left Stick" : InputManager::KeysOf(pendingScheme);
}
