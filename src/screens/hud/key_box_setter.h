// The small cap that names the key or pad button of what its button does. It is hidden where nothing of that kind can be pressed.
#pragma once
#include "platform/devices/input.h"
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"

struct KeysNamed {};   // other keys or another device: all caps are written anew

class KeyBoxSetter : public Component {
 public:
  int type = 0;   // 1 to 12: a binding, in the order of InputManager::KeyPreset. 13 and up: keys that never change (kFixed)
  static std::string KeyToShortLabel(Key key);
  static int ActionOf(int type);   // of a binding on the pad: GamepadManager::Action
  void Show(int other);            // another type
  void Hide(bool on);              // for now the key does something else

 private:
  void Wake() override;
  void Set();
  bool hidden = false;
  std::string Label() const;   // "": this device has no such button
};
