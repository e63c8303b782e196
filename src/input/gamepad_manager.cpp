#include "input/gamepad_manager.h"
#include <algorithm>
#include "platform/devices/storage.h"
#include "platform/objects/news.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(GamepadManager, FIELDS(), OPERATIONS());

static constexpr std::array<const char*, GamepadManager::ActionCount> kKeys{
    "GamepadButtonAttack",  "GamepadButtonSkill1",    "GamepadButtonSkill2",      "GamepadButtonSkill3",
    "GamepadButtonPotion1", "GamepadButtonPotion2",   "GamepadButtonInteraction", "GamepadButtonChangeEquipment",
    "GamepadButtonDash",    "GamepadButtonQuickShop", "GamepadButtonMenu"};

void GamepadManager::Wake() {
  for (size_t i = 0; i < kKeys.size(); ++i) {
    int stored = Preferences::GetInt(kKeys[i], static_cast<int>(DefaultMapping[i]));
    bool known = (stored >= 0 && stored <= 13) || stored == 32 || stored == 33;
    buttonMapping[i] = known ? static_cast<PadButton>(stored) : DefaultMapping[i];
  }
}
void GamepadManager::Start() { DetectGamepad(); }   // the HUD is there now: a pad may be plugged in already
void GamepadManager::SaveButtonMapping() const {
  for (size_t i = 0; i < kKeys.size(); ++i) Preferences::SetInt(kKeys[i], static_cast<int>(buttonMapping[i]));
}

Routine GamepadManager::DetectGamepad() {
  for (bool first = true;; first = false) {
    const int now = Pad::Current();
    const bool counts = !now || first || TimeScale() > 0;   // a new one once play goes on; if it is gone, the keys are needed at once
    if (now != currentGamepad && counts) {
      currentGamepad = now;
      if (now) currentGamepadType = DetectGamepadType(Pad::Name());
      SwitchTo(now ? InputMode::Gamepad : InputMode::Keyboard);
    }
    co_await RealSeconds(0.5f);
  }
}
GamepadManager::GamepadType GamepadManager::DetectGamepadType(std::string name) {
  std::ranges::transform(name, name.begin(), [](unsigned char c) { return std::tolower(c); });
  auto has = [&](const char* word) { return name.find(word) != name.npos; };
  if (has("playstation") || has("dualshock") || has("dualsense")) return GamepadType::PlayStation;
  return has("switch") || has("nintendo") ? GamepadType::Switch : GamepadType::Xbox;
}
void GamepadManager::SwitchTo(InputMode mode) {
  currentMode = mode;
  Preferences::SetInt("InputMode", static_cast<int>(mode));
  Tell(DeviceChanged{});
}

void GamepadManager::SetButton(Action action, PadButton button) {
  if (auto other = std::ranges::find(buttonMapping, button); other != buttonMapping.end()) *other = buttonMapping[action];
  buttonMapping[action] = button;
  SaveButtonMapping();
}
void GamepadManager::ResetToDefault() {
  buttonMapping = DefaultMapping;
  SaveButtonMapping();
}

std::string GamepadManager::GetButtonName(PadButton button, GamepadType type) {
  struct Names {   // Xbox, PlayStation, Switch
    const char* of[3];
  };
  static constexpr Names names[] = {{{"D-Up", "D-Up", "D-Up"}},
                                    {{"D-Down", "D-Down", "D-Down"}},
                                    {{"D-Left", "D-Left", "D-Left"}},
                                    {{"D-Right", "D-Right", "D-Right"}},
                                    {{"Y", "\u25b3", "X"}},
                                    {{"B", "O", "A"}},
                                    {{"A", "X", "B"}},
                                    {{"X", "\u3141", "Y"}},
                                    {{"LS", "L3", "LS"}},
                                    {{"RS", "R3", "RS"}},
                                    {{"LB", "L1", "L"}},
                                    {{"RB", "R1", "R"}},
                                    {{"Menu", "Options", "+"}},
                                    {{"View", "Share", "-"}},
                                    {{"LT", "L2", "ZL"}},
                                    {{"RT", "R2", "ZR"}}};
  int n = static_cast<int>(button);
  if (n == 32 || n == 33) n -= 18;
  return n >= 0 && n < 16 && static_cast<int>(button) != 14 && static_cast<int>(button) != 15 ? names[n].of[static_cast<int>(type)]
                                                                                              : std::to_string(static_cast<int>(button));
}
