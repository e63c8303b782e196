// At 1080 lines: draws fewer pixels while the pictures come too slowly.
#pragma once
#include "platform/objects/component.h"

class AdaptiveResolution : public Component {
 public:
  float minScale = 0.75f, maxScale = 1, fpsTarget = 60;
  float sampleInterval = 0.25f;                           // seconds
  float adjustSpeedDown = 0.25f, adjustSpeedUp = 0.07f;   // a second
  float hysteresisMs = 2, minChangeStep = 0.02f, cooldownAfterChange = 1;
  float Scale() const { return scale; }

 private:
  void Enable() override;
  void Frame() override;
  void SetScale(float);
  float scale = 1, avgFrameMs = 0, sampleTimer = 0, cooldown = 0;
};
