/*
 * Keeps the names of the keys that are down and of those that went down since StepDone last ran;
 * events and tests both change them through Set.
 */
#include "platform/keyboard.h"
#include <SDL.h>
#include <set>
#include <string>

static std::set<std::string, std::less<>> held, pressed;

bool Keyboard::Held(std::string_view key) { return held.contains(key); }
bool Keyboard::Pressed(std::string_view key) { return pressed.contains(key); }
void Keyboard::Set(std::string_view key, bool down) {
  // Only a key that was not yet held counts as pressed, so the repeated key-down events of a held
  // key add nothing.
  if (!down) held.erase(std::string(key));
  else if (held.emplace(key).second) pressed.emplace(key);
}
void Keyboard::StepDone() { pressed.clear(); }
void Keyboard::Read(const SDL_Event& event) {
  if (event.type == SDL_KEYDOWN || event.type == SDL_KEYUP) Set(SDL_GetKeyName(event.key.keysym.sym), event.type == SDL_KEYDOWN);
}
