/*
 * Keeps a smoothed frame time and, once per sampleInterval, compares it with the time a frame may
 * take at fpsTarget. SetScale hands a new scale to the device only if it differs enough from the
 * present one. It works at resolution level 1 alone.
 */
#include "core/adaptive_resolution.h"
#include "core/environment_set.h"
#include "platform/devices/device.h"
#include "platform/objects/registration.h"

COMPONENT(AdaptiveResolution,
          FIELDS(minScale, maxScale, fpsTarget, sampleInterval, adjustSpeedDown, adjustSpeedUp, hysteresisMs, minChangeStep,
                 cooldownAfterChange),
          OPERATIONS());

void AdaptiveResolution::SetScale(float s) {
  scale = s;
  Device::SetRenderScale(scale);
}
void AdaptiveResolution::Enable() {
  SetScale(1);
  sampleTimer = cooldown = 0;
}

void AdaptiveResolution::Frame() {
  if (EnvironmentSet::resolutionLv != 1) return;
  const float frame = Device::FrameSeconds();
  // Each frame moves the average a tenth of the way: at 16 ms, one frame of 50 ms lifts it to
  // 19.4, so a single hitch counts little.
  avgFrameMs += (frame * 1000 - avgFrameMs) * 0.1f;
  sampleTimer += kStepSeconds;
  if (sampleTimer < sampleInterval) return;
  sampleTimer = 0;
  if (cooldown > 0) {
    cooldown -= frame;
    return;
  }
  // At 60 frames this is 16.7 ms; between 14.7 and 18.7 the scale stays as it is.
  const float budget = 1000 / fpsTarget;
  float target = scale;
  if (avgFrameMs > budget + hysteresisMs) target = std::max(minScale, scale - sampleInterval * adjustSpeedDown);
  else if (avgFrameMs < budget - hysteresisMs) target = std::min(maxScale, scale + sampleInterval * adjustSpeedUp);
  if (std::abs(target - scale) < minChangeStep) return;
  SetScale(target);
  cooldown = cooldownAfterChange;
}
