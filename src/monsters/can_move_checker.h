// Probes that tell whether a monster could stand somewhere.
#pragma once
#include <vector>
#include "platform/bodies/collider.h"
#include "platform/objects/object.h"

// Free from the moment it is shown until a wall touches it: move it, show it, wait 0.03 s, ask.
class CanMoveCheckBox : public Component {
 public:
  bool possibleMove = true;
  void ResetCheck() { possibleMove = true; }
  bool IsPossible() const { return possibleMove; }

 private:
  void Enable() override { ResetCheck(); }
  void TriggerEnter(Collider& other) override {
    if (other.Tagged("World")) possibleMove = false;
  }
};

// Eight of them around a point. Its children are the probes.
class CanMoveChecker : public Component {
 public:
  void SetStandardPos(vec2 p) { standPos = p, setStandPos = true; }
  Routine SetTargetEightDirecWithPlayer();   // looks; takes a step
  void ResetCheckOptions() { Stop("SetTargetEightDirecWithPlayer"), onCheckRoutine = false; }
  bool PossibleRandomTargetEightDirecWithPlayer() const { return !free.empty(); }
  vec2 GetRandomTargetEightDirecWithPlayer() const;   // a free place; (0, 0): there is none

 private:
  vec2 standPos{0};
  bool setStandPos = false, onCheckRoutine = false;
  std::vector<vec2> free;
};
