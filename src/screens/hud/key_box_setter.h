// The small cap that names the key or pad button of an action.
#pragma once
#include "platform/devices/input.h"
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"

class KeyBoxSetter : public Component {
 public:
  int type = 0;   // 1 to 12: a binding, in the order of InputManager::KeyPreset; 13 Enter, 14 Escape, 15 Slash, 16 S
  static std::string KeyToShortLabel(Key key);
  static int ActionOf(int type);   // of a binding on the pad: GamepadManager::Action
  void Set();

 private:
  void Enable() override { InitializeDelayed(); }
  Routine InitializeDelayed();
};
