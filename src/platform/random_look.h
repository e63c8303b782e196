// Chance for what is only seen: it never takes a draw from the game's own.
#pragma once
#include <random>
#include "platform/effect_layers.h"

inline float LookRandom(Range range) {
  static std::minstd_rand source(7);
  return range.low + (range.high - range.low) * static_cast<float>(source() & 0xffff) / 65535.f;
}
