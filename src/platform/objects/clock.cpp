/*
 * Keeps a real time and a game time that stands still while paused, and resumes routines whose
 * waits are over. Add puts each wait into a plain list or one of two heaps, and both kinds are
 * emptied through Resume, which drops routines that no longer exist and then frees those that
 * ended. Advance belongs before ResumeDue, which compares due times with the times it sets.
 */
#include "platform/objects/clock.h"
#include <algorithm>

void Clock::Advance(bool paused) {
  realMoment = real += kStep;
  if (!paused) game += kStep;
  gameMoment = game;
}

void Clock::Add(Routine::promise_type& routine, Wait wait) {
  Entry entry{0, ++order, &routine, routine.slot, routine.born, wait.of};
  auto push = [&](std::vector<Entry>& heap, Micros due) {
    entry.due = due;
    heap.push_back(entry);
    std::push_heap(heap.begin(), heap.end());
  };
  if (wait.kind == Wait::Physics) physics.push_back(entry);
  else if (wait.kind == Wait::Next || wait.kind == Wait::End || wait.time < 1000)
    next.push_back(entry);   // no loop of tiny waits can hang the game
  else if (wait.kind == Wait::Game) push(timed, gameMoment + wait.time);
  else push(realTimed, realMoment + wait.time);
}

void Clock::Resume(const Entry& entry) {
  if (!Mortal::Matches(entry.slot, entry.born)) return;
  std::coroutine_handle<Routine::promise_type>::from_promise(*entry.routine).resume();
  FreeEnded();
}

void Clock::ResumeAll(std::vector<Entry>& waiting) {
  std::vector<Entry> now;
  // Swapped out first: a routine that waits again during this pass lands in the emptied list and
  // is left for the next pass.
  now.swap(waiting);
  for (const Entry& entry : now)
    if (entry.after.Running()) waiting.push_back(entry);
    else Resume(entry);
}

void Clock::PhysicsBegins() { physicsNow.swap(physics); }
void Clock::ResumePhysicsWaiters() { ResumeAll(physicsNow); }

void Clock::ResumeUntil(std::vector<Entry>& heap, Micros now, Micros& moment) {
  while (!heap.empty() && heap.front().due <= now) {
    std::pop_heap(heap.begin(), heap.end());
    Entry entry = heap.back();
    heap.pop_back();
    // Waits added by the routine count from here, so repeats don't drift: due at 10000 but resumed
    // at 16000, a further wait of 10000 ends at 20000, not 26000.
    moment = entry.due;
    Resume(entry);
  }
  moment = now;
}

void Clock::ResumeDue(bool paused) {
  ResumeAll(next);
  ResumeUntil(realTimed, real, realMoment);
  if (!paused) ResumeUntil(timed, game, gameMoment);
}

void Clock::FreeEnded() {   // what a frame destroys may end further routines
  // By index, because destroying a frame may append to ended and move its storage.
  for (size_t i = 0; i < ended.size(); ++i) {
    --living;
    std::coroutine_handle<Routine::promise_type>::from_promise(*ended[i]).destroy();
  }
  ended.clear();
}
