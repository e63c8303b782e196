// Which components of a kind are switched on right now, so that drawing walks over these alone.
#pragma once
#include <vector>

template <class T> class Shown {
 public:
  static const std::vector<T*>& All() { return all; }
  bool IsShown() const { return place >= 0; }

 protected:
  void Show(T* self) { place = static_cast<int>(all.size()), all.push_back(self); }
  void Hide() {
    if (place < 0) return;
    all.back()->Shown<T>::place = place;
    all[place] = all.back();
    all.pop_back();
    place = -1;
  }
  ~Shown() { Hide(); }

 private:
  static inline std::vector<T*> all;
  int place = -1;
};
