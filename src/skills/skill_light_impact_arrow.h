// A fast arrow with three blasts on its way: each makes it faster, and it drags along whom it hit.
#pragma once
#include "hero/learnt/skill_base.h"

class SkillLightImpactArrow : public SkillBase {
 private:
  void Reset() override;
  Routine AttackRoutine() override;
  void TriggerEnter(Collider& other) override;
  vec2 direcVec{0};
  bool bombOn = false;   // the first step of a blast
};
