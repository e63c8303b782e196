// A large, slow arrow of ice: hurts and freezes what it goes through again and again, and bursts at its end.
#pragma once
#include "hero/arrows/skill_arrow_attacked_col_parent.h"
#include "hero/learnt/skill_base.h"

class SkillBigIceThrowArrow : public SkillBase {
 private:
  void Reset() override;
  Routine AttackRoutine() override;
  Routine AttackEndRoutine();
  void TriggerEnter(Collider& other) override;
  vec2 direcVec{0};
  bool flies = false;
};
