/*
 * Translates character codes into keys and tests them. Any first handles codes that stand for two
 * keys, then leaves the rest to ToInputSystemKey, which knows single keys only. The public calls
 * pass it the Keyboard function to ask.
 */
#include "input/new_input.h"
#include <array>

// Holds only within a run of consecutive keys, so callers check the range first.
static Key Plus(Key first, int n) { return static_cast<Key>(static_cast<int>(first) + n); }

// Digit0 is picked by itself, as the run is counted from Digit1: 7 gives Digit1 + 6.
Key NewInput::Digit(int n) { return n == 0 ? Key::Digit0 : n >= 1 && n <= 9 ? Plus(Key::Digit1, n - 1) : Key::None; }

Key NewInput::ToInputSystemKey(int code) {
  // 100 gives A + 3, which is D.
  if (code >= 97 && code <= 122) return Plus(Key::A, code - 97);
  if (code >= 282 && code <= 293) return Plus(Key::F1, code - 282);
  constexpr std::array<std::pair<int, Key>, 16> others{{{9, Key::Tab},
                                                        {27, Key::Escape},
                                                        {32, Key::Space},
                                                        {39, Key::Quote},
                                                        {44, Key::Comma},
                                                        {45, Key::Minus},
                                                        {46, Key::Period},
                                                        {47, Key::Slash},
                                                        {59, Key::Semicolon},
                                                        {61, Key::Equals},
                                                        {92, Key::Backslash},
                                                        {96, Key::Backquote},
                                                        {273, Key::UpArrow},
                                                        {274, Key::DownArrow},
                                                        {275, Key::RightArrow},
                                                        {276, Key::LeftArrow}}};
  for (auto [from, to] : others)
    if (from == code) return to;
  // Digits, Enter and the shift, control and alt keys end here as well; their codes are known to
  // Any alone.
  return Key::None;
}

bool NewInput::Any(int code, bool (*test)(Key)) {
  auto either = [test](Key a, Key b) { return test(a) || test(b); };
  // 55 asks for Digit7 or Numpad7; 263 in the next range asks for the same two.
  if (code >= 48 && code <= 57) return either(Digit(code - 48), Plus(Key::Numpad0, code - 48));
  if (code >= 256 && code <= 265) return either(Plus(Key::Numpad0, code - 256), Digit(code - 256));
  if (code == 303 || code == 304) return either(Key::LeftShift, Key::RightShift);
  if (code == 305 || code == 306) return either(Key::LeftCtrl, Key::RightCtrl);
  if (code == 307 || code == 308) return either(Key::LeftAlt, Key::RightAlt);
  // Must come before the table, which also has 47 but would find the main key only.
  if (code == Slash) return either(Key::Slash, Key::NumpadDivide);   // many keyboards print it on a digit; the number pad has it always
  if (code == 13 || code == 271) return either(Key::Enter, Key::NumpadEnter);
  Key key = ToInputSystemKey(code);
  // An unknown code counts as not pressed, and test never gets None.
  return key != Key::None && test(key);
}
