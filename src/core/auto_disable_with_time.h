// Hides its object after a while: effects that are used again.
#pragma once
#include "platform/objects/object.h"

class AutoDisableWithTime : public Component {
 public:
  float playTime = 1;   // seconds

 protected:
  void Enable() override { EndParticle(); }
  virtual Wait Over() const { return Seconds(playTime); }

 private:
  Routine EndParticle();
};

class AutoDisableWithRealTime : public AutoDisableWithTime {   // also while the game is paused
  Wait Over() const override { return RealSeconds(playTime); }
};
