// The keys of the keyboard, by SDL's names: "Left", "Space", "Left Shift", "A".
#pragma once
#include <string_view>

union SDL_Event;

namespace Keyboard {
bool Held(std::string_view key);
bool Pressed(std::string_view key);                // went down since the last step
void Set(std::string_view key, bool down);         // tests
void StepDone();                                   // the platform's side
void Read(const SDL_Event&);
}  // namespace Keyboard
