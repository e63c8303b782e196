// How code finds its widgets: fields of a component, all filled and checked before the scene wakes. # is 0 to N - 1.
//
//   Found<Slider> effects{"Canvas/OptionPanel/SettingPanel/FxOption/Slider"};
//   Found<Text, 5> names{"Canvas2/Popup/Option#/Name"};
#pragma once
#include <array>
#include "platform/objects/object.h"

class FoundBase {
 public:
  static void FindAll();   // what is missing is logged with what is there instead
 protected:
  explicit FoundBase(std::string path, int count);
  virtual ~FoundBase();
  FoundBase(const FoundBase&) = delete;
  virtual bool Take(int i, Object&) = 0;   // false: it is of another kind

 private:
  void Find();
  std::string path;
  int count;
};

template <class T, int N = 1> class Found : FoundBase {
 public:
  Found(std::string path) : FoundBase(std::move(path), N) {}
  T* operator->() const { return found[0].operator->(); }
  T& operator*() const { return *found[0]; }
  T& operator[](int i) const { return *found.at(i); }
  Ref<T> ref(int i = 0) const { return found.at(i); }
  explicit operator bool() const { return static_cast<bool>(found[0]); }

 private:
  bool Take(int i, Object& o) override {
    if constexpr (std::is_same_v<T, Object>) found[i] = &o;
    else found[i] = o.Get<T>();
    return static_cast<bool>(found[i]);
  }
  std::array<Ref<T>, N> found;
};
