// The joystick on touch screens.
#pragma once
#include "platform/component.h"

class FloatingJoyStick : public Component {
 public:
  float Horizontal() const;                               // -1 to 1
  float Vertical() const;
};
