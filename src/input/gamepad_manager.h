// Gamepads: the game is played with the device that was used last. A pad does what the player chose, and its buttons are named as printed.
#pragma once
#include <array>
#include <string>
#include "platform/devices/input.h"

struct DeviceChanged {};   // between keys and pad

class GamepadManager : public Component {
 public:
  enum class InputMode { Keyboard, Gamepad };
  enum class GamepadType { Xbox, PlayStation, Switch };
  enum Action { attack, skill1, skill2, skill3, potion1, potion2, interaction, changeEquipment, dash, quickShop, menu, ActionCount };
  using GamepadButtonMapping = std::array<PadButton, ActionCount>;
  static constexpr GamepadButtonMapping DefaultMapping{PadButton::South,       PadButton::LeftShoulder, PadButton::RightShoulder,
                                                       PadButton::LeftTrigger, PadButton::DpadLeft,     PadButton::DpadRight,
                                                       PadButton::West,        PadButton::RightTrigger, PadButton::East,
                                                       PadButton::North,       PadButton::Start};

  InputMode currentMode = InputMode::Keyboard;
  GamepadType currentGamepadType = GamepadType::Xbox;
  GamepadButtonMapping buttonMapping = DefaultMapping;

  bool Playing() const { return currentMode == InputMode::Gamepad && currentGamepad != 0; }
  bool GetButtonDown(PadButton b) const { return currentGamepad && Pad::Down(b); }
  bool GetButtonUp(PadButton b) const { return Pad::Up(b) && !Pad::Held(b); }   // also when keys are used since
  bool Down(Action a) const { return GetButtonDown(buttonMapping[a]); }
  bool Up(Action a) const { return GetButtonUp(buttonMapping[a]); }
  void SetButton(Action action, PadButton button);   // who had that button gets this action's
  void ResetToDefault();
  static std::string GetButtonName(PadButton button, GamepadType type);
  std::string LabelOf(Action a) const { return GetButtonName(buttonMapping[a], currentGamepadType); }

 private:
  void Wake() override;
  void Start() override;
  void Frame() override;
  void Detect();
  static GamepadType DetectGamepadType(std::string name);
  void SwitchTo(InputMode mode);
  void SaveButtonMapping() const;

  int currentGamepad = 0;
};
