// All waiting routines and the time they live in. Only the platform uses this.
#pragma once
#include <vector>
#include "platform/objects/routine.h"

class Clock {
 public:
  Micros game = 0, real = 0;
  void Advance(bool paused);   // one step
  void Add(Routine::promise_type&, Wait);
  void PhysicsBegins();   // who starts to wait from here on waits for the next physics step
  void ResumePhysicsWaiters();
  void ResumeDue(bool paused);   // in the order they fell due
  void FreeEnded();
  void End(Routine::promise_type& routine) { ended.push_back(&routine); }
  size_t Living() const { return living; }
  void Started() { ++living; }

 private:
  struct Entry {
    Micros due;
    uint64_t order;
    Routine::promise_type* routine;
    uint32_t slot, born;
    Routine after;
    bool operator<(const Entry& o) const { return due != o.due ? due > o.due : order > o.order; }   // earliest on top
  };
  void Resume(const Entry&);
  void ResumeAll(std::vector<Entry>&);
  void ResumeUntil(std::vector<Entry>& heap, Micros now, Micros& moment);

  std::vector<Entry> timed, realTimed, next, physics, physicsNow;
  std::vector<Routine::promise_type*> ended;
  Micros gameMoment = 0, realMoment = 0;   // when the wait being ended fell due: the next one counts from there
  uint64_t order = 0;
  size_t living = 0;
};
