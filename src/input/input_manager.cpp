/*
 * Keeps the movement scheme in step with the preferences and with LettersWalk.
 */
#include "input/input_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/news.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(InputManager, FIELDS(), OPERATIONS());

void InputManager::Wake() {
  // A stored number other than that of Arrows counts as WASD.
  currentScheme = Preferences::GetInt("MovementScheme") == Arrows ? Arrows : WASD;
  LettersWalk(currentScheme == WASD);
}

void InputManager::SetMovementScheme(MovementScheme scheme) {
  if (scheme == currentScheme) return;
  currentScheme = scheme;
  LettersWalk(scheme == WASD);
  Preferences::SetInt("MovementScheme", scheme);
  // Told last, so listeners already read the new preset.
  Tell(MovementKeysChanged{});
}
