// Keys, pads and pointers as they were since the last step. Without a window nothing is ever pressed, except by tests.
#pragma once
#include <string>
#include "platform/objects/component.h"
#include "platform/objects/enum_names.h"

// Bindings are stored as these numbers.
NAMED_ENUM(Key, None, Space, Enter, Tab, Backquote, Quote, Semicolon, Comma, Period, Slash, Backslash, LeftBracket, RightBracket, Minus,
           Equals, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z, Digit1, Digit2, Digit3, Digit4, Digit5,
           Digit6, Digit7, Digit8, Digit9, Digit0, LeftShift, RightShift, LeftAlt, RightAlt, LeftCtrl, RightCtrl, LeftMeta, RightMeta,
           ContextMenu, Escape, LeftArrow, RightArrow, UpArrow, DownArrow, Backspace, PageDown, PageUp, Home, End, Insert, Delete, CapsLock,
           NumLock, PrintScreen, ScrollLock, Pause, NumpadEnter, NumpadDivide, NumpadMultiply, NumpadPlus, NumpadMinus, NumpadPeriod,
           NumpadEquals, Numpad0, Numpad1, Numpad2, Numpad3, Numpad4, Numpad5, Numpad6, Numpad7, Numpad8, Numpad9, F1, F2, F3, F4, F5, F6,
           F7, F8, F9, F10, F11, F12);
constexpr int kKeyCount = 124;

NAMED_ENUM(PadButton, DpadUp, DpadDown, DpadLeft, DpadRight, North, East, South, West, LeftStick, RightStick, LeftShoulder, RightShoulder,
           Start, Select, LeftTrigger = 32, RightTrigger = 33);

namespace Keyboard {
bool Attached();
bool Down(Key);   // went down since the last step
bool Held(Key);
bool Up(Key);
}   // namespace Keyboard

namespace Pad {   // the one used last
int Current();    // a number that stays the same while it is plugged in; 0: none, or keys are used instead
bool Used();      // since the last step
std::string Name();
bool Down(PadButton);
bool Held(PadButton);
bool Up(PadButton);
vec2 LeftStick();   // length up to 1, 0 near its rest, and up to half of its way while keys are used: a worn one leans
}   // namespace Pad
void LettersWalk(bool);   // W, A, S and D are then also the keys that lie in their place: in France Z, Q, S and D
void TakePresses();       // what has just been pressed has done its work: it does nothing to the focus of screens
bool FocusShown();        // arrows or a pad have chosen a control: Enter and the lower button press it, and nothing else
void HideFocus();         // until an arrow or a pad chooses again

// ---- for tests and for looking at the game from a shell: as if somebody did it
void PressKey(Key, bool down);
void PlugPad(const std::string& name);   // "": pulled out
void PressPad(PadButton, bool down);
void MoveLeftStick(vec2);
enum class Touch { Down, Move, Up };
void TouchScreen(int finger, Touch, vec2 pixels);   // y up

// ---- the platform's side
void StartPads();
void InputStep();     // hands what has come since the last step to keys, pads and screens
void FocusStep();     // arrows and confirm that nobody took move through open screens
void ForgetInput();   // everything is released: the window lost its input, or a new game begins
