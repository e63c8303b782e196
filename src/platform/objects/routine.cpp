/*
 * Ties coroutine frames to components and to the scene's clock. Creating a routine links its
 * promise into the owner's list, and a co_await that has to wait hands that promise to the clock
 * together with the kind of wait. Ending it, by Stop or by running out, unlinks it and tells the
 * clock.
 */
#include "platform/objects/routine.h"
#include <array>
#include <new>
#include "platform/objects/log.h"
#include "platform/objects/scene_state.h"

// Rounds to the nearest microsecond, because a float rarely holds the decimal exactly: 0.02f is
// slightly less than 0.02 and would be cut to 19999 instead of 20000.
static Micros ToMicros(float seconds) { return static_cast<Micros>(seconds * 1e6 + (seconds < 0 ? -0.5 : 0.5)); }
Wait Seconds(float s) { return {Wait::Game, ToMicros(s)}; }
Wait RealSeconds(float s) { return {Wait::Real, ToMicros(s)}; }
Wait NextStep() { return {Wait::Next, 0}; }
Wait Routine::operator co_await() const { return {Wait::End, 0, *this}; }
Wait PhysicsStep() { return {Wait::Physics, 0}; }

void Wait::await_suspend(std::coroutine_handle<Routine::promise_type> waiting) const {
  // A routine that stops itself runs on to its next co_await. Being dead by then, it is not put on
  // the clock again.
  if (waiting.promise().Alive()) Scene::Current().clock.Add(waiting.promise(), *this);
}

// Frames come and go by the thousand, all of a few sizes: each size keeps its free ones.
static constexpr size_t kGrain = 32;
static std::array<std::vector<void*>, 64> freeFrames;
static size_t GrainsOf(size_t bytes) { return (bytes + kGrain - 1) / kGrain; }

void* Routine::promise_type::operator new(size_t bytes) {
  size_t grains = GrainsOf(bytes);
  // A frame of 100 bytes takes 4 grains, so 128 bytes. From 64 grains up nothing is pooled, and
  // operator delete must draw the same line.
  if (grains >= freeFrames.size() || freeFrames[grains].empty()) return ::operator new(grains* kGrain);
  void* frame = freeFrames[grains].back();
  freeFrames[grains].pop_back();
  return frame;
}

void Routine::promise_type::operator delete(void* frame, size_t bytes) {
  size_t grains = GrainsOf(bytes);
  if (grains < freeFrames.size()) freeFrames[grains].push_back(frame);
  else ::operator delete(frame);
}

Routine Routine::promise_type::get_return_object(const char* function) {
  name = function;
  Scene::Current().clock.Started();
  next = owner->routines;
  if (next) next->link = &next;
  // link is the address of whichever pointer leads here, so End can unlink without walking the
  // list.
  link = &owner->routines;
  owner->routines = this;
  Routine handle;
  handle.promise = this, handle.slot = slot, handle.born = born;
  return handle;
}

bool Routine::promise_type::Begin::await_ready() const { return promise.owner->object().Active(); }

void Routine::promise_type::End() {
  if (!Alive()) return;
  Kill();
  *link = next;
  if (next) next->link = link;
  Scene::Current().clock.End(*this);
}

void Routine::promise_type::unhandled_exception() {
  try {
    throw;
  } catch (const std::exception& e) { LogStepFault(*owner, name, e.what()); }
}

void Routine::Stop() const {
  if (Running()) promise->End();
}
