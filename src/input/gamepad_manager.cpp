/*
 * Tracks the current pad, with 0 for none, and which button each action has. Frame lets Detect
 * compare the pad with the last one known; a change sets the type and the mode, stores the mode
 * and tells DeviceChanged. The mapping is read once in Wake and written as a whole after each
 * change.
 */
#include "input/gamepad_manager.h"
#include <algorithm>
#include "platform/devices/storage.h"
#include "platform/objects/news.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(GamepadManager, FIELDS(), OPERATIONS());

// Stands in the order of Action, because the index is used for the mapping and for the defaults as
// well.
static constexpr std::array<const char*, GamepadManager::ActionCount> kKeys{
    "GamepadButtonAttack",  "GamepadButtonSkill1",    "GamepadButtonSkill2",      "GamepadButtonSkill3",
    "GamepadButtonPotion1", "GamepadButtonPotion2",   "GamepadButtonInteraction", "GamepadButtonChangeEquipment",
    "GamepadButtonDash",    "GamepadButtonQuickShop", "GamepadButtonMenu"};

void GamepadManager::Wake() {
  for (size_t i = 0; i < kKeys.size(); ++i) {
    int stored = Preferences::GetInt(kKeys[i], static_cast<int>(DefaultMapping[i]));
    // A number outside these falls back to the action's default instead of being cast to a button.
    bool known = (stored >= 0 && stored <= 13) || stored == 32 || stored == 33;
    buttonMapping[i] = known ? static_cast<PadButton>(stored) : DefaultMapping[i];
  }
}
void GamepadManager::Start() { Detect(); }                           // the HUD is there now: a pad may be plugged in already
void GamepadManager::Frame() {                                       // before the HUD reads it: a first press counts
  // With no pad there Detect runs even in a pause, so a lost pad switches to the keyboard at once.
  if (!Pad::Current() || Pad::Used() || TimeScale() > 0) Detect();   // one that is only plugged in waits for the end of a pause
}
void GamepadManager::SaveButtonMapping() const {
  for (size_t i = 0; i < kKeys.size(); ++i) Preferences::SetInt(kKeys[i], static_cast<int>(buttonMapping[i]));
}

void GamepadManager::Detect() {
  const int now = Pad::Current();
  // Stores the new pad and compares the old one, so listeners hear of changes only; going from one
  // pad straight to another is a change too.
  if (std::exchange(currentGamepad, now) == now) return;
  // Comes before SwitchTo, so that whoever hears DeviceChanged finds the labels of the new pad.
  if (now) currentGamepadType = DetectGamepadType(Pad::Name());
  SwitchTo(now ? InputMode::Gamepad : InputMode::Keyboard);
}
GamepadManager::GamepadType GamepadManager::DetectGamepadType(std::string name) {
  // tolower needs a value in the range of unsigned char; a plain negative char would be undefined
  // behaviour.
  std::ranges::transform(name, name.begin(), [](unsigned char c) { return std::tolower(c); });
  auto has = [&](const char* word) { return name.find(word) != name.npos; };
  if (has("playstation") || has("dualshock") || has("dualsense")) return GamepadType::PlayStation;
  // A name with none of these words counts as Xbox.
  return has("switch") || has("nintendo") ? GamepadType::Switch : GamepadType::Xbox;
}
void GamepadManager::SwitchTo(InputMode mode) {
  currentMode = mode;
  Preferences::SetInt("InputMode", static_cast<int>(mode));
  Tell(DeviceChanged{});
}

void GamepadManager::SetButton(Action action, PadButton button) {
  // A swap keeps two actions off one button: with the defaults, giving attack East hands South to
  // dash. A button no action had is simply taken.
  if (auto other = std::ranges::find(buttonMapping, button); other != buttonMapping.end()) *other = buttonMapping[action];
  buttonMapping[action] = button;
  SaveButtonMapping();
}
void GamepadManager::ResetToDefault() {
  buttonMapping = DefaultMapping;
  SaveButtonMapping();
}

std::string GamepadManager::GetButtonName(PadButton button, GamepadType type) {
  using enum PadButton;
  static constexpr struct {
    PadButton button;
    const char* of[3];   // Xbox, PlayStation, Switch
  } names[] = {{DpadUp, {"D-Up", "D-Up", "D-Up"}},
               {DpadDown, {"D-Down", "D-Down", "D-Down"}},
               {DpadLeft, {"D-Left", "D-Left", "D-Left"}},
               {DpadRight, {"D-Right", "D-Right", "D-Right"}},
               {North, {"Y", "\u25b3", "X"}},
               {East, {"B", "O", "A"}},
               {South, {"A", "X", "B"}},
               {West, {"X", "\u3141", "Y"}},
               {LeftStick, {"LS", "L3", "LS"}},
               {RightStick, {"RS", "R3", "RS"}},
               {LeftShoulder, {"LB", "L1", "L"}},
               {RightShoulder, {"RB", "R1", "R"}},
               {Start, {"Menu", "Options", "+"}},
               {Select, {"View", "Share", "-"}},
               {LeftTrigger, {"LT", "L2", "ZL"}},
               {RightTrigger, {"RT", "R2", "ZR"}}};
  // The type is the index into the three names, so their order follows GamepadType: South on
  // PlayStation gives "X".
  for (auto& name : names)
    if (name.button == button) return name.of[static_cast<int>(type)];
  // A button without an entry is shown by its number.
  return std::to_string(static_cast<int>(button));
}
