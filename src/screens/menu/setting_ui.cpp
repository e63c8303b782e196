/*
 * Runs the settings tab: two tables tie each stored setting to its widget and to the function that
 * makes it take effect. ChangeLevel and Flip look up a key there, store the new value in
 * EnvironmentSet, redraw the widget and call apply. The joystick, resolution, button size and
 * movement keys have methods of their own, since they are choices among several or live in other
 * classes. AllResetOptionValueUIs redraws everything from the stored values and applies nothing;
 * ApplyAll does the reverse.
 */
#include "screens/menu/setting_ui.h"
#include <algorithm>
#include "build_settings.h"
#include "core/background_music_manager.h"
#include "core/environment_set.h"
#include "core/global_light_setting.h"
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/notify_manager.h"
#include "hero/body/char_controller.h"
#include "hero/loot/item_radar.h"
#include "input/floating_joy_stick.h"
#include "input/input_manager.h"
#include "input/keyboard_checker.h"
#include "platform/devices/device.h"
#include "platform/devices/storage.h"
#include "platform/drawing/camera.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/widgets/widget.h"
#include "screens/menu/char_skill_ui.h"
#include "screens/menu/controller_setting_ui.h"

COMPONENT(SettingUI, FIELDS(),
          OPERATIONS(ChangeLevel, Flip, ChangeJoystick, ChangeResolution, ChangeValueBigButton, ChangeMovementKeys,
                     ClickSmartDropRatingPanel, ClickContectButton, LightErrorForceFixedPopup, ResetFixedJoystickPosPopup,
                     ResetFixedJoystickPosOkButton, LeaveJoystick, ClickLinkHomepageQnA, ClickExitGame));

using Set = EnvironmentSet;
static const std::string kRows = "Canvas/OptionPanel/SettingPanel/Panel/List/", kPopups = "Canvas2/OptionPanel/";

// ---- which widget shows what, and who applies it
struct Level {
  // key names the value in EnvironmentSet and is what ChangeLevel is called with; row is the
  // object below kRows.
  const char *key, *row;
  void (*apply)();
};
// The apply functions take no argument and read the stored value, so they must run after
// Set::Change. An empty one means that nothing has to be told of the change here.
static const Level kLevels[] = {{"FxLv", "FxOption", [] {}},
                                {"BgmLv", "BgmOption", [] { the<BackgroundMusicManager>().ChangeBGMvolume(); }},
                                {"LightLv", "LightOption", [] { the<GlobalLightSetting>().ChangeLightIntensity(); }},
                                {"CameraSizeLv", "CameraSizeOption", [] { the<Camera>().size = Set::CameraSize(Set::cameraSizeLv); }}};

struct Switch {   // pair: one widget for on, another for off
  const char* key;
  std::string widget;
  bool pair;
  void (*apply)();
};
// Shared by the notice switches: the list is checked again as soon as one of them is flipped.
static void CheckNotices() { the<NotifyManager>().CheckResetItemList(); }
static void CheckSkillNotice() {
  CheckNotices();
  the<CharSkillUI>().CheckNotice();
}
// Must stay below kRows and kPopups: statics of one file are initialized in order, and the paths
// are built from those two strings.
static const Switch kSwitches[] = {
    {"ViewArrow", kRows + "FixedJoystickOption/Ticks/ViewArrow", false,
     [] {
       FindInScene("Player/Arrow")->SetActive(Set::viewArrow);
       if (Set::viewArrow) the<CharController>().ResetViewArrowDirection();
     }},
    {"SmartDrop", kRows + "SmartDropOption/Switch", true, [] { FindInScene("Player/ItemRadar")->Get<ItemRadar>()->ChangeSmartDrop(); }},
    {"Shake", kRows + "ShakeAndVibrationOption/ShakeSwitch", true, [] {}},
    {"Vibration", kRows + "ShakeAndVibrationOption/VibrationSwitch", true, [] {}},
    {"ItemUniqueNotify", kRows + "ItemDropNotifyOption/Ticks/SpecialBt", false, CheckNotices},
    {"ItemEquipmentNotify", kRows + "ItemDropNotifyOption/Ticks/EquipmentBt", false, CheckNotices},
    {"ItemEtcNotify", kRows + "ItemDropNotifyOption/Ticks/EtcBt", false, CheckNotices},
    {"SkillPointNotify", kRows + "ItemDropNotifyOption/Ticks/MagicBt", false, CheckSkillNotice},
    {"SmartDropNormal", kPopups + "SmartDropRatingPanel/Popup/Ticks/NormalBt", false, [] {}},
    {"SmartDropRare", kPopups + "SmartDropRatingPanel/Popup/Ticks/RareBt", false, [] {}},
    {"SmartDropUnique", kPopups + "SmartDropRatingPanel/Popup/Ticks/UniqueBt", false, [] {}},
    {"SmartDropLegend", kPopups + "SmartDropRatingPanel/Popup/Ticks/LegendBt", false, [] {}},
    {"LightErrerForceFixed", kPopups + "LightErrerForceFixedPanel/Popup/Ticks/FixBt", false,
     [] { the<GlobalLightSetting>().ChangeLightIntensity(); }}};

// ---- showing
static void Tick(const std::string& widget, bool on) {
  FindInScene(widget)->Get<Image>()->picture = on ? "frame/tick-on" : "frame/tick-off";
}
static void ShowLevel(const Level& l) {
  auto row = FindInScene(kRows + l.row);
  int level = Set::Get(l.key);
  row->Find("Slider")->Get<Slider>()->value = static_cast<float>(level);
  row->Find("Slider/NowTx")->Get<Text>()->text = std::to_string(level);
  // The icons are optional, but a row that has IconOn must have IconOff too. Level 0 shows
  // IconOff, 1 and above IconOn.
  if (auto on = row->Find("IconOn")) {
    on->SetActive(level >= 1);
    row->Find("IconOff")->SetActive(level < 1);
  }
}
static void ShowSwitch(const Switch& s) {
  bool on = Set::Get(s.key) != 0;
  if (!s.pair) return Tick(s.widget, on);
  FindInScene(s.widget + "On")->SetActive(on);
  FindInScene(s.widget + "Off")->SetActive(!on);
}
static void ShowChoice(const std::string& ticks, std::initializer_list<const char*> names, int chosen) {
  int i = 0;
  // A name's place in the list is its number, so the order in the callers is part of the stored
  // setting. A number outside the list leaves all of them unticked.
  for (const char* name : names) Tick(kRows + ticks + "/Ticks/" + name, i++ == chosen);
}
static void ShowJoystick(int mode) { ShowChoice("FixedJoystickOption", {"HalfFixed", "Fixed", "Floating"}, mode); }
// Not in order of size: 0 is 720p, 1 is 1080p and 2 is 480p.
static void ShowResolution() { ShowChoice("ResolutionOption", {"720p", "1080p", "480p"}, Set::resolutionLv); }
static void ShowKeys() { ShowChoice("KeysOption", {"Arrows", "WASD"}, the<InputManager>().GetCurrentScheme()); }

void SettingUI::Wake() {
  // Keeps the ticks right when the scheme changes while the tab is open; ChangeMovementKeys
  // doesn't redraw them itself.
  Listen<MovementKeysChanged>(*this, [](SettingUI&) { ShowKeys(); });
}
void SettingUI::AllResetOptionValueUIs() {
  for (auto& level : kLevels) ShowLevel(level);
  for (auto& one : kSwitches) ShowSwitch(one);
  ShowJoystick(Set::fixedJoystick);
  ShowResolution();
  ShowKeys();
  // The row for movement keys is shown only while the keyboard checker reports one.
  FindInScene(kRows + "KeysOption")->SetActive(KeyboardChecker::keyboardOn);
  ResetBigButtonToggle();
}
void SettingUI::SettingPanelOn(bool on) {
  if (on) AllResetOptionValueUIs();
  FindInScene("Canvas/OptionPanel/SettingPanel")->SetActive(on);
  // The star reads the first character, so an empty string hides the button; the same goes for the
  // contact button.
  FindInScene("Canvas/OptionPanel/SettingPanel/Buttons/HelpBt")->SetActive(*BuildSettings::helpPage);
  FindInScene("Canvas/OptionPanel/SettingPanel/Buttons/ContactBt")->SetActive(*BuildSettings::supportAddress);
}

// ---- changing
static void Click(bool up, bool music = false) {
  auto& sounds = the<SoundEffectManager>();
  if (up) sounds.UseBtUpSound(music);
  else sounds.UseBtDownSound(music);
}
void SettingUI::ChangeLevel(std::string key) {
  auto level = std::ranges::find(kLevels, key, &Level::key);
  if (level == std::end(kLevels)) return;
  // The slider has already moved when this runs, so it holds the new value and EnvironmentSet
  // still the old one. The cast drops fractions: 3.7 counts as 3.
  int now = static_cast<int>(FindInScene(kRows + level->row + "/Slider")->Get<Slider>()->value);
  // Has to come before Set::Change, which would make both sides equal. An unchanged level sounds
  // like a raised one.
  Click(now >= Set::Get(key), key == "BgmLv");   // at the old level
  Set::Change(key, now);
  ShowLevel(*level);
  level->apply();
}
void SettingUI::Flip(std::string key) {
  auto one = std::ranges::find(kSwitches, key, &Switch::key);
  if (one == std::end(kSwitches)) return the<SoundEffectManager>().UseErrorSound();
  // Turns 0 into 1 and 1 into 0. From here on Set::Get gives the new value, which the three lines
  // below depend on.
  Set::Change(key, (Set::Get(key) + 1) % 2);
  ShowSwitch(*one);
  Click(Set::Get(key) != 0);
  one->apply();
}

void SettingUI::ChangeJoystick(int mode) {
  if (mode == Set::fixedJoystick) return the<SoundEffectManager>().UseButtonSound();
  ShowJoystick(mode);
  // Fixed is first asked about: the tick has moved, but nothing is stored yet. With Floating (2)
  // stored, LeaveJoystick redraws the tick at 2, while the popup's other ways out store 1.
  if (mode == 1) return ResetFixedJoystickPosPopup(true);
  SetJoystick(mode);
  Click(true);
}
static Ref<FloatingJoyStick> Joystick() {   // none on a desktop: it reads its settings when it is shown
  auto stick = FindInScene("Canvas/NormalPanel/Player_Joystick_Left");
  // Callers must expect null. SetJoystick stores the mode before it asks for the stick, so the
  // choice is kept even when there is none to tell.
  return stick->Active() ? stick->Get<FloatingJoyStick>() : nullptr;
}
void SettingUI::SetJoystick(int mode) {
  Set::Change("FixedJoystick", mode);
  if (auto stick = Joystick()) stick->ChangeFixedJoystick(mode);
}
// Puts the stored settings into effect without touching the ticks and sliders.
void SettingUI::ApplyAll() {
  for (auto& level : kLevels) level.apply();
  for (auto& one : kSwitches) one.apply();
  SetJoystick(Set::fixedJoystick);
}
static Ref<Object> JoystickQuestion() { return FindInScene(kPopups + "ResetJoystickPosPopup"); }
void SettingUI::ResetFixedJoystickPosPopup(bool on) {
  // Makes a repeated call harmless: closing a closed popup must not reach the next line, which
  // would switch the joystick to fixed.
  if (on == JoystickQuestion()->ActiveSelf()) return;
  // Closing through this method means yes, so the mode is stored here. LeaveJoystick closes the
  // popup through Toggle and thereby skips it.
  if (!on) SetJoystick(1);
  JoystickQuestion()->SetActive(on);
  if (on) the<SoundEffectManager>().UsePopupOnSound();
  else the<SoundEffectManager>().UseButtonSound();
}
void SettingUI::ResetFixedJoystickPosOkButton() {
  if (!JoystickQuestion()->ActiveSelf()) return the<SoundEffectManager>().UseErrorSound();
  // An active stick resets itself; otherwise the stored position is deleted. Either comes before
  // the call below, which stores the fixed mode and closes the question.
  if (auto stick = Joystick()) stick->SetResetJoyStickBasicPos();
  else Preferences::Delete("JoyStickPos");
  ResetFixedJoystickPosPopup(false);
}
void SettingUI::LeaveJoystick() { Toggle("ResetJoystickPosPopup", false); }

void SettingUI::ChangeResolution(int level) {
  if (level == Set::resolutionLv) return the<SoundEffectManager>().UseButtonSound();
  Set::Change("ResolutionLv", level);
  ShowResolution();
  Click(true);
  // Takes no level, so the new one must be stored by now.
  the<EnvironmentSet>().ChangeWindowResolution();
}
// The tick says big while the field says small, hence the negation.
void SettingUI::ResetBigButtonToggle() { Tick(kRows + "ResolutionOption/Ticks/BigButton", !the<ControllerSettingUI>().smallButtons); }
void SettingUI::ChangeValueBigButton() {
  auto& controls = the<ControllerSettingUI>();
  // Flips the field and stores the result in one step; ResetButtonsSize comes last because it gets
  // no argument and needs the new value in place.
  Preferences::SetBool("SmallButtons", controls.smallButtons = !controls.smallButtons);
  ResetBigButtonToggle();
  Click(!controls.smallButtons);
  controls.ResetButtonsSize();
}
void SettingUI::ChangeMovementKeys(int scheme) {
  if (scheme == the<InputManager>().GetCurrentScheme()) return the<SoundEffectManager>().UseButtonSound();
  // Any number but 0 means WASD, here and in the message below.
  the<InputManager>().SetMovementScheme(scheme == 0 ? InputManager::Arrows : InputManager::WASD);
  Refuse("Settings/KeysChanged", Say("Settings", scheme == 0 ? "Arrows" : "WASD"));   // in red: his old keys do nothing now
}

// ---- popups
void SettingUI::Toggle(const char* popup, bool popupSound) {
  auto panel = FindInScene(kPopups + popup);
  // Read before anything is changed, as it decides both the new state and the sound.
  const bool open = !panel->ActiveSelf();
  // Done on opening and on closing: it fills in the ticks inside the popups and takes back a
  // joystick tick that was moved but not confirmed.
  AllResetOptionValueUIs();
  panel->SetActive(open);
  if (open && popupSound) the<SoundEffectManager>().UsePopupOnSound();
  else the<SoundEffectManager>().UseButtonSound();
}
void SettingUI::ClickSmartDropRatingPanel() { Toggle("SmartDropRatingPanel"); }
void SettingUI::LightErrorForceFixedPopup() { Toggle("LightErrerForceFixedPanel"); }
void SettingUI::ClickContectButton() {
  // Written at each click and not once, so the text follows a change of language.
  FindInScene(kPopups + "ContectPanel/Popup/Text")->Get<Text>()->text =
      Filled(Say("Settings/ContectPanel"), "{TARGET}", BuildSettings::supportAddress);
  Toggle("ContectPanel", false);
}

void SettingUI::ClickLinkHomepageQnA() { Device::OpenWebPage(BuildSettings::helpPage); }
void SettingUI::ClickExitGame() { Device::Quit(); }
