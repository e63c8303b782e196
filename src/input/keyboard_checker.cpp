/*
 * Looks at the devices at the start and the keyboard again each frame, and tells ButtonsChanged
 * when it comes or goes.
 */
#include "input/keyboard_checker.h"
#include "platform/devices/device.h"
#include "platform/devices/input.h"
#include "platform/objects/news.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(KeyboardChecker, FIELDS(), OPERATIONS());

void KeyboardChecker::Start() {
  isPC = !Device::Mobile();
  // Set directly, not by SetKeyboardOn, so that ApplyUI runs once even when the value is
  // unchanged.
  keyboardOn = Keyboard::Attached();
  ApplyUI();
}
void KeyboardChecker::SetKeyboardOn(bool on) {
  if (keyboardOn == on) return;
  keyboardOn = on;
  ApplyUI();
}
void KeyboardChecker::Frame() { SetKeyboardOn(Keyboard::Attached()); }   // before the HUD reads it: its first press counts

void KeyboardChecker::ApplyUI() {
  if (auto stick = FindInScene("Canvas/NormalPanel/Player_Joystick_Left")) stick->SetActive(!isPC);
  Tell(ButtonsChanged{});
}
