// Keeps a pet beside the hero, at the place of its slot.
#pragma once
#include "platform/bodies/body.h"

class PlayerFollower : public Component {
 public:
  float speedMul = 12;   // force for each unit it is away
  void SetFollow(int n);
  static vec2 GetPlayerGapPos(int n);   // from the hero while he faces left

 private:
  Routine FollowRoutine(int slot);
};
