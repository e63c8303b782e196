// The popup that binds keys and pad buttons.
#pragma once
#include "platform/input.h"

class KeyChanger : public Component {
 public:
  bool changeOn = false;
  void ChangeTargetKeyEnd(Key key);
  void ChangeTargetGamepadButtonEnd(PadButton key);
};
