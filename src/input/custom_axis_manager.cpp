/*
 * Moves each axis toward the target set by its two keys, by at most one step a frame.
 */
#include "input/custom_axis_manager.h"
#include <algorithm>
#include "platform/objects/scene.h"

COMPONENT(CustomAxisManager, FIELDS(leftKey, rightKey, upKey, downKey, sensitivity, gravity), OPERATIONS());

void CustomAxisManager::Frame() {
  auto follow = [this](float& value, Key first, float way, Key second) {   // the first of two held keys counts
    const float target = Keyboard::Held(first) ? way : Keyboard::Held(second) ? -way : 0;
    const float step = (target != 0 ? sensitivity : gravity) * kStepSeconds * TimeScale();
    // The clamp makes value land on the target instead of swinging past it; at time scale 0 it
    // stands still.
    value += std::clamp(target - value, -step, step);
  };
  follow(horizontalValue, leftKey, -1, rightKey);
  follow(verticalValue, upKey, 1, downKey);
}
