/*
 * Drives one lamp as a share of the intensity it had at Wake. Turning it on starts a flicker
 * without end; turning it off stops that and fades out from the share just reached.
 */
#include "core/light2d_twinkle.h"
#include "platform/objects/registration.h"

void Light2dTwinkle::Wake() {
  thisLight = Find("Light")->Get<Light2D>();
  baseIntensity = thisLight->intensity;
  Shine(0);
}

void Light2dTwinkle::Shine(float share) {
  intensityMul = share;
  thisLight->intensity = share * baseIntensity;
}

void Light2dTwinkle::TurnOnLight(bool on) {
  if (!on) {
    Stop("TwinkleRoutine");
    TurnOffRoutine();
  } else if (!Runs("TwinkleRoutine")) {
    // A fade still running would go on darkening the lamp.
    Stop("TurnOffRoutine");
    TwinkleRoutine();
  }
}

Routine Light2dTwinkle::TwinkleRoutine() {
  for (float flash = 3; flash > 1; flash -= 0.2f) {
    Shine(flash);
    co_await Seconds(0.03f);
  }
  for (float share = 1, step = 0.01f;; share += step) {
    // The share turns round at both ends, down above 1 and up below 0.7.
    if (share > 1 || share < 0.7f) step = share > 1 ? -0.01f : 0.01f;
    Shine(share);
    co_await Seconds(0.04f);
  }
}

Routine Light2dTwinkle::TurnOffRoutine() {
  while (intensityMul > 0.02f) {
    Shine(intensityMul - 0.02f);
    co_await Seconds(0.04f);
  }
  Shine(0);
}

void Light2dTwinkle::ResetTurnOff() {
  StopAll();
  Shine(0);
}

COMPONENT(Light2dTwinkle, FIELDS(), OPERATIONS());
