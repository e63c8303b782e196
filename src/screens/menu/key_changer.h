// The popup that binds keys and pad buttons to actions. What is chosen in it counts once the player confirms.
#pragma once
#include "input/gamepad_manager.h"
#include "input/input_manager.h"
#include "screens/hud/panel_keys.h"

class KeyChanger : public Component, public KeyedPanel {
 public:
  KeyChanger() : KeyedPanel(Rank::InMenu) {}
  Answer Keys(const PanelKeys& keys) override;
  bool changeOn = false;                                // an action waits for its key
  void SetChangeKeyPanel();                             // begins with the keys and buttons that count now
  void ShowKeys();                                      // those chosen so far; none waits any longer
  void ChangeTargetKeyOn(int slot);                     // 1 to 12, in the order of InputManager::KeyPreset; once more: it waits no longer
  int ChangeTargetKeyEnd(Key key);                      // none: cancels. Returns the action that has it now, 0: refused
  int ChangeTargetGamepadButtonEnd(PadButton button);   // never refused: the action that had it gets the other's
  void ResetAllShortKeyToBasic();
  void PreviewPreset(InputManager::MovementScheme scheme);
  void CloseControlPanelAndSetKeyPP();   // stores them

 private:
  static bool OnPad();
  void Show(int slot) const;
  void ShowAll() const;
  int End();   // of waiting: for which action it was

  InputManager::KeyPreset keys = InputManager::ArrowsPreset;
  GamepadManager::GamepadButtonMapping buttons = GamepadManager::DefaultMapping;
  int selectedType = 0;
};
