#include "input/input_manager.h"
#include "platform/news.h"
#include "platform/registration.h"
#include "platform/scene.h"
#include "platform/storage.h"

COMPONENT(InputManager, FIELDS(), OPERATIONS());

void InputManager::Wake() { currentScheme = Preferences::GetInt("MovementScheme") == Arrows ? Arrows : WASD; }

void InputManager::SetMovementScheme(MovementScheme scheme) {
  if (scheme == currentScheme) return;
  currentScheme = scheme;
  Preferences::SetInt("MovementScheme", scheme);
  Tell(MovementKeysChanged{});
}
