// An arrow shot into the ground beside the hero: the blast throws away everything around. It ignores all aiming.
#pragma once
#include "hero/learnt/skill_base.h"

class SkillWaveShot : public SkillBase {
 public:
  float push = 2000;

 private:
  void Reset() override;
  Routine AttackRoutine() override;
  void TriggerEnter(Collider& other) override;
};
