// Gamepads.
#pragma once
#include "platform/component.h"

// Holds the current input mode, which starts as the keyboard.
class GamepadManager : public Component {
 public:
  enum class InputMode { Keyboard, Gamepad };
  InputMode currentMode = InputMode::Keyboard;
};
