// Chance for what is only seen: it never takes a draw from the game's own.
#pragma once
#include <random>
#include "platform/drawing/effect_layers.h"

inline std::minstd_rand lookSource(7);
inline float LookRandom(Range range) { return range.low + (range.high - range.low) * static_cast<float>(lookSource() & 0xffff) / 65535.f; }
