// A fast arrow that comes off walls up to three times and hits everything anew after each.
#pragma once
#include "hero/learnt/skill_base.h"

class SkillBounceArrow : public SkillBase {
 public:
  SkillBounceArrow() { protects = 0.25f; }

 private:
  void Reset() override;
  Routine AttackRoutine() override;
  Routine CheckDistance();
  Routine OneFrameLaterSet();
  Routine AttackEndRoutine();
  void TriggerEnter(Collider& other) override;
  void CollisionEnter(Collider& other, vec2 point) override;
  void ReAim();

  int boundNum = 0;
  vec2 direcVec{0}, startPos{0};
};
