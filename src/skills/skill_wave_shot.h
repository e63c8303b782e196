// An arrow shot into the ground beside the hero: the blast throws away everything around. It ignores all aiming.
#pragma once
#include "hero/learnt/skill_base.h"

class SkillWaveShot : public SkillBase {
 public:
  SkillWaveShot() : SkillBase({9, 0.32f}) {}
  int skill = 9;
  float push = 2000;

 private:
  void Wake() override;
  void Reset() override;
  Routine AttackRoutine() override;
  void TriggerEnter(Collider& other) override;
};
