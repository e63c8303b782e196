/*
 * Scales the lights of an object and its children by one shared share from 0 to 1. Wake stores
 * each lamp's own intensity and halo, and Shine multiplies these stored values, so repeated fades
 * lose nothing.
 */
#include "core/light2d_on_off.h"
#include <algorithm>
#include "platform/objects/registration.h"

void Light2dOnOff::Wake() {
  for (auto& light : object().AllInChildren<Light2D>()) {
    // One dark lamp sets the share of the whole group to 0.
    if (light->intensity < 0.01f) intensityMul = 0;   // written dark: it shines fully once it is switched on
    lamps.push_back({light, light->intensity < 0.01f ? 1 : light->intensity, light->halo});
  }
}

void Light2dOnOff::Shine(float share) {
  intensityMul = std::clamp(share, 0.f, 1.f);
  for (Lamp& lamp : lamps) lamp.light->intensity = lamp.base * intensityMul, lamp.light->halo = lamp.halo * intensityMul;
}

void Light2dOnOff::TurnOn(bool on) {
  Stop("SmoothTurnRoutine");
  Shine(on);
}

void Light2dOnOff::SmoothOn(bool on, float val) {
  // Two fades at once would pull against each other.
  Stop("SmoothTurnRoutine");
  SmoothTurnRoutine(on ? val : -val);
}

Routine Light2dOnOff::SmoothTurnRoutine(float step) {
  while (step > 0 ? intensityMul < 1 : intensityMul > 0) {
    Shine(intensityMul + step);
    co_await Seconds(0.04f);
  }
}

COMPONENT(Light2dOnOff, FIELDS(), OPERATIONS());
