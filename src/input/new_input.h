// Keys for the fixed commands of menus, by character codes, where a digit and the same key of the number pad are one; and by key
// numbers, as bindings are stored, where each key is itself.
#pragma once
#include "platform/devices/input.h"

class NewInput {
 public:
  enum Code { Escape = 27, Slash = 47, Alpha0 = 48, LetterA = 97, LetterD = 100, LetterS = 115, RightArrow = 275, LeftArrow = 276 };
  static bool KDown(int code) { return Any(code, Keyboard::Down); }
  static bool KHeld(int code) { return Any(code, Keyboard::Held); }
  static bool KDown(Key key) { return key != Key::None && Keyboard::Down(key); }
  static bool KUp(Key key) { return key != Key::None && Keyboard::Up(key) && !Keyboard::Held(key); }   // and not pressed again
  static bool KDownDigit(int n) { return KDown(Digit(n)); }
  static Key Digit(int n);   // None beyond 0 to 9
  static Key ToInputSystemKey(int code);

 private:
  static bool Any(int code, bool (*test)(Key));
};
