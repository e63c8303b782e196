// Two axes from four keys, as soft as a stick: they rise to 1 or -1 while a key is held, and fall back to 0.
#pragma once
#include "platform/devices/input.h"

class CustomAxisManager : public Component {
 public:
  Key leftKey = Key::A, rightKey = Key::D, upKey = Key::W, downKey = Key::S;
  float sensitivity = 70, gravity = 7;   // a second: on its way to a held key, and back
  float GetHorizontalAxis() const { return horizontalValue; }
  float GetVerticalAxis() const { return verticalValue; }

 private:
  void Frame() override;
  float horizontalValue = 0, verticalValue = 0;
};
