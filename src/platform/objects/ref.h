// References to things that can die: a Ref reads as none once its target is gone.
#pragma once
#include <cstdint>
#include <stdexcept>
#include <type_traits>
#include <vector>

// Everything that can die has a slot. Its death raises the slot's generation, and old references no longer match.
class Mortal {
 public:
  Mortal() : slot(TakeSlot()), born(generations[slot]) {}
  Mortal(const Mortal&) : Mortal() {}
  Mortal& operator=(const Mortal&) = delete;
  ~Mortal() {
    Kill();
    freeSlots.push_back(slot);
  }

  bool Alive() const { return generations[slot] == born; }
  void Kill() {
    if (Alive()) ++generations[slot];
  }
  static bool Matches(uint32_t slot, uint32_t born) { return generations[slot] == born; }

  const uint32_t slot, born;

 private:
  static uint32_t TakeSlot();
  static std::vector<uint32_t> generations, freeSlots;
};

struct Gone : std::logic_error {
  using std::logic_error::logic_error;
};

// Look-ups return these and fields keep them. Using one that is none throws; the platform catches that at every event,
// step and routine, logs it and goes on.
template <class T> class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target) : target(target) {
    if (target) slot = target->slot, born = target->born;
  }
  template <class U>
  requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : Ref(other.get()) {}

  T* get() const { return target && Mortal::Matches(slot, born) ? target : nullptr; }
  explicit operator bool() const { return get(); }
  T* operator->() const {
    if (T* t = get()) return t;
    throw Gone("used a reference to something that is gone");
  }
  T& operator*() const { return *operator->(); }
  friend bool operator==(const Ref& a, const Ref& b) { return a.get() == b.get(); }

 private:
  T* target = nullptr;
  uint32_t slot = 0, born = 0;
};
