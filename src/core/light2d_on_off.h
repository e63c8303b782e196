// The lights on an object and below it, switched and faded together.
#pragma once
#include <vector>
#include "platform/drawing/light_2d.h"

class Light2dOnOff : public Component {
 public:
  void TurnOn(bool on);
  void SmoothOn(bool on, float val);   // by this share every 0.04 s

 private:
  void Wake() override;
  Routine SmoothTurnRoutine(float step);   // below 0: out
  void Shine(float share);

  struct Lamp {
    Ref<Light2D> light;
    float base, halo;
  };
  std::vector<Lamp> lamps;
  float intensityMul = 1;
};
