#include "platform/drawing/picture_time.h"
#include <chrono>
#include <utility>

using Clock = std::chrono::steady_clock;
static constexpr auto kForNewThings = std::chrono::milliseconds(6);
static Clock::time_point end = Clock::time_point::max();   // without a window nobody waits
static bool first = true;

void PictureTime::Begin(bool whole) {
  end = whole ? Clock::time_point::max() : Clock::now() + kForNewThings;
  first = true;
}
bool PictureTime::Left() { return std::exchange(first, false) || Clock::now() < end; }
