// Key bindings in the preferences: the right-hand twin of a key is stored as the left one, the number pad as the digits.
#pragma once
#include <string_view>
#include "platform/devices/input.h"

class KeyPrefs {
 public:
  static Key Load(std::string_view preference, Key standard);   // stores the standard where there is none
  static void Save(std::string_view preference, Key key);
  static Key Canonical(Key key);
};
