/*
 * Holds one deadline and one flag for the whole program; Begin sets both, and Left uses up the
 * flag before it looks at the clock.
 */
#include "platform/drawing/picture_time.h"
#include <chrono>
#include <utility>

using SteadyClock = std::chrono::steady_clock;
static constexpr auto kForNewThings = std::chrono::milliseconds(6);
static SteadyClock::time_point end = SteadyClock::time_point::max();   // without a window nobody waits
static bool first = true;

void PictureTime::Begin(bool whole) {
  end = whole ? SteadyClock::time_point::max() : SteadyClock::now() + kForNewThings;
  first = true;
}
// The flag comes first, so one call after Begin says yes even when the time is over.
bool PictureTime::Left() { return std::exchange(first, false) || SteadyClock::now() < end; }
