// Plays named states of an animation set that content describes: poses of a figure, changes of a widget, calls of operations.
// A state that plays once falls back to the set's first. Hidden and shown again, it begins with the first.
#pragma once
#include <string>
#include <string_view>
#include "platform/component.h"

class Animator : public Component {
 public:
  std::string set;                                 // which animations: "hero", "monster", "toast"
  float speed = 1;                                 // 0 freezes
  bool realTime = false;                           // also while the game is paused: screens

  void Play(std::string_view state);               // the one that plays already goes on
  void Replay(std::string_view state);             // from its beginning
  bool Plays(std::string_view state) const;
  void SetTrigger(std::string_view name);          // plays the state that the set gives for it, once it can
  void ResetTrigger(std::string_view name);
  void SetBool(std::string_view name, bool);

 private:
  std::string state;
};
