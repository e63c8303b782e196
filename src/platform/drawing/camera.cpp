/*
 * Follows a target within bounds, one move per step, and keeps the centre of the step before so
 * that pictures between two steps can be mixed from both. The shake is worked out apart from the
 * centre and never changes it.
 */
#include "platform/drawing/camera.h"
#include <cmath>
#include "platform/objects/object.h"
#include "platform/objects/registration.h"

static constexpr float kFollowSeconds = 0.12f;   // it takes about so long to catch up
static constexpr float kFar = 10;                // units: a portal brought it there
struct ShakeKind {                               // power: units
  float seconds, power;
};
static constexpr ShakeKind kShakes[] = {{0.18f, 0.07f}, {0.3f, 0.16f}, {0.7f, 0.2f}};

void Camera::SetBounds(vec2 l, vec2 h) { low = l, high = h; }
// Where the bounds are narrower than the view, their middle is taken. With half a view of 8,
// bounds 0 to 40 allow 8 to 32, and 0 to 10 give 5.
vec2 Camera::Bounded(vec2 wanted) const {
  const vec2 half{size * aspect, size};
  for (int i : {0, 1})
    wanted[i] = high[i] - low[i] <= half[i] * 2 ? (low[i] + high[i]) / 2 : glm::clamp(wanted[i], low[i] + half[i], high[i] - half[i]);
  return wanted;
}
void Camera::JumpToTarget() {
  if (target) center = was = Bounded(target->Position());
}
void Camera::Shake(int preset) {
  const ShakeKind& kind = kShakes[glm::clamp(preset, 0, 2)];
  // Compared with what is left: the third kind has 0.1 after half its time, so the first (0.07) is
  // ignored and the second (0.16) takes over.
  if (kind.power < shakePower * shakeLeft / std::max(shakeFor, 0.01f)) return;   // a stronger one goes on
  shakeLeft = shakeFor = kind.seconds, shakePower = kind.power;
}
void Camera::AfterAnimation() {
  was = center;
  if (target && glm::distance(Bounded(target->Position()), center) > kFar) JumpToTarget();
  else if (target) center += (Bounded(target->Position()) - center) * (1 - std::exp(-kStepSeconds / kFollowSeconds));
  shakeLeft = std::max(0.f, shakeLeft - kStepSeconds), shakeTime += kStepSeconds;
}
vec2 Camera::Center(float between) const { return was + (center - was) * between; }
vec2 Camera::ShakeNow(float between) const {
  if (shakeLeft <= 0) return vec2(0);
  const float t = shakeTime + between * kStepSeconds, power = shakePower * shakeLeft / shakeFor;
  return power * vec2(std::sin(t * 71) + std::sin(t * 113) * 0.5f, std::sin(t * 83 + 1) + std::sin(t * 127) * 0.5f);
}

COMPONENT(Camera, FIELDS(size, target), OPERATIONS());
