// Timed behaviour: a member function of a component that returns Routine and waits with co_await.
//
//   Routine Torch::BurnRoutine() {
//     SetLit(true);
//     co_await Seconds(3);
//     SetLit(false);
//   }
//   BurnRoutine();          a call starts it: it runs at once up to its first wait
//   Stop("BurnRoutine");    ends every running copy
#pragma once
#include <coroutine>
#include <cstddef>
#include <type_traits>
#include "platform/objects/ref.h"

class Component;
using Micros = int64_t;           // time is counted in whole microseconds, so waits add up exactly
constexpr Micros kStep = 20000;   // one step of the game
constexpr float kStepSeconds = 0.02f;

class Routine {   // a handle, which reads as ended once the routine is over
 public:
  struct promise_type;
  Routine() = default;
  bool Running() const { return promise && Mortal::Matches(slot, born); }
  void Stop() const;
  struct Wait operator co_await() const;   // co_await ReadAccount(); goes on once it is over

 private:
  promise_type* promise = nullptr;
  uint32_t slot = 0, born = 0;
};

struct Wait {   // plain numbers only: GCC 12 destroys anything else twice
  enum Kind { Game, Real, Next, Physics, End } kind;
  Micros time;
  Routine of{};   // whose end is waited for
  bool await_ready() const { return kind == End && !of.Running(); }
  void await_suspend(std::coroutine_handle<Routine::promise_type> waiting) const;
  void await_resume() const {}
};
Wait Seconds(float);       // game time: stands still while the game is paused
Wait RealSeconds(float);   // goes on while it is paused
Wait NextStep();           // also while paused
Wait PhysicsStep();        // right after the bodies have moved

struct Routine::promise_type : Mortal {
  template <class C, class... A> promise_type(C& self, A&...) : owner(static_cast<Component*>(&self)) {}

  Routine get_return_object(const char* function = __builtin_FUNCTION());   // the routine's name is its function's
  struct Begin {                                                            // a hidden object starts nothing
    promise_type& promise;
    bool await_ready() const;
    void await_suspend(std::coroutine_handle<>) const { promise.End(); }
    void await_resume() const {}
  };
  struct Over {
    promise_type& promise;
    bool await_ready() const noexcept { return false; }
    void await_suspend(std::coroutine_handle<>) const noexcept { promise.End(); }
    void await_resume() const noexcept {}
  };
  Begin initial_suspend() { return {*this}; }
  Over final_suspend() noexcept { return {*this}; }
  void return_void() {}
  void unhandled_exception();
  void End();   // only marks: the frame is freed between two resumes
  static void* operator new(size_t);
  static void operator delete(void*, size_t);

  Component* owner;
  const char* name = "";
  promise_type *next = nullptr, **link = nullptr;   // the owner's list
};

template <class C, class... A> struct std::coroutine_traits<Routine, C, A...> {
  static_assert(std::is_base_of_v<Component, std::remove_cvref_t<C>>, "a Routine must be a member of a component");
  static_assert(!(std::is_reference_v<A> || ...), "a routine outlives its caller: take its arguments by value");
  using promise_type = Routine::promise_type;
};
