// The one way large numbers are shown: 1234567 reads "1.234 M". Cut off, never rounded.
#pragma once
#include <cstdint>
#include <string>
#include "platform/objects/big_int.h"

class ChangeLongToShortString {
 public:
  struct Vector2Long {   // the lowest and the highest of something
    int64_t x = 0, y = 0;
  };

  static std::string GetString(int64_t);
  static std::string GetString(int number) { return GetString(int64_t{number}); }
  static std::string GetString(const BigInt&);
};
