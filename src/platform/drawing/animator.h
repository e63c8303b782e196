// Plays named states of an animation set that content describes: poses of a figure, changes of a widget, calls of operations.
//
//   animations("hero", { first = "Idle",
//     Idle = { clip = "idle" }, Run = { clip = "run" },
//     Attack = { clip = "attack", seconds = 0.22, calls = { { 0.08, "CharController.Release" } } } })
//
// `beats = { { 0.62, 0.3 }, { 0.9, 1 } }`: after 0.62 s three tenths of the clip are over, at 0.9 s all of it.
// `fades = { 0.65, 1 }`: the figure vanishes between these seconds. A state that plays once falls back to the set's first, or to `next`;
// one with `stays` keeps its end. Hidden and shown again, an animator begins with the first. `like = "boss"`: all states of that set, but
// for those that are written here. Operations are found on the object, or above it.
#pragma once
#include <string>
#include <string_view>
#include "platform/drawing/shown.h"
#include "platform/objects/component.h"

bool HasAnimations(const std::string& set);

class Animator : public Component, public Shown<Animator> {
 public:
  std::string set;         // which animations: "hero", "monster", "toast"
  std::string family;      // whose clips: "heavy"
  float speed = 1;         // 0 freezes
  bool realTime = false;   // also while the game is paused: screens

  void Play(std::string_view state);     // the one that plays already goes on
  void Replay(std::string_view state);   // from its beginning
  bool Plays(std::string_view state) const;
  void SetTrigger(std::string_view name);      // the state that the set gives for it, else the one of that name
  void SetBool(std::string_view name, bool);   // "On" plays the state "On" or "Off"

  // ---- the platform's side
  static void StepAll(bool paused);
  const std::string& State() const { return state; }
  const std::string& ClipName() const;           // of the state
  float Time() const { return time; }            // seconds since the state began
  float Length() const { return length; }        // seconds it takes
  float Share() const;                           // how much of its clip is over, 0 to 1
  float Alpha() const;                           // of its figure
  uint32_t Started() const { return started; }   // raised at every new state

 private:
  void Enable() override;
  void Disable() override;
  void Begin(std::string_view state);
  void Step();
  void ShowWidget() const;
  const struct AnimationSet* Set() const;
  float FindLength() const;

  std::string state;
  const struct AnimationState* now = nullptr;   // what content says of it
  float time = 0, length = 0;
  uint32_t started = 0;
};
