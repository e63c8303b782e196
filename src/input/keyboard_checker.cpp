#include "input/keyboard_checker.h"
#include "hero/player_info.h"
#include "hero/skill_manager.h"
#include "platform/device.h"
#include "platform/input.h"
#include "platform/registration.h"
#include "platform/scene.h"
#include "screens/char_control_ui.h"
#include "screens/controller_setting_ui.h"
#include "screens/inventory_ui.h"

COMPONENT(KeyboardChecker, FIELDS(), OPERATIONS());

void KeyboardChecker::Start() {
  isPC = !Device::Mobile();
  keyboardOn = Keyboard::Attached();
  ApplyUI();
}
void KeyboardChecker::SetKeyboardOn(bool on) {
  if (keyboardOn == on) return;
  keyboardOn = on;
  ApplyUI();
}
Routine KeyboardChecker::PollKeyboardPresence() {
  while (true) {
    SetKeyboardOn(Keyboard::Attached());
    co_await RealSeconds(1);
  }
}

template <class T> static void Follow() {
  if (auto one = theOrNone<T>()) one->KeyboardSet();
}
void KeyboardChecker::ApplyUI() {
  if (auto stick = FindInScene("Canvas/NormalPanel/Player_Joystick_Left")) stick->SetActive(!isPC);
  Follow<PlayerInfo>(), Follow<CharControlUI>(), Follow<SkillManager>(), Follow<ControllerSettingUI>(), Follow<InventoryUI>();
}
