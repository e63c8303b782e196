// A lamp's light, on the child "Light": it flashes up, then flickers.
#pragma once
#include "platform/drawing/light_2d.h"

class Light2dTwinkle : public Component {
 public:
  void TurnOnLight(bool on);
  void ResetTurnOff();   // dark at once

 private:
  void Wake() override;
  Routine TwinkleRoutine();
  Routine TurnOffRoutine();
  void Shine(float share);

  Ref<Light2D> thisLight;
  float baseIntensity = 0, intensityMul = 0;
};
