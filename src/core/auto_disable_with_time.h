// Hides its object after a while: effects that are used again.
#pragma once
#include "platform/object.h"

class AutoDisableWithTime : public Component {
 public:
  float playTime = 1;                                     // seconds

 private:
  void Enable() override { EndParticle(); }
  Routine EndParticle();
};
