// Five lightnings one after another along the aim: children "0" to "4" of its template.
#pragma once
#include "hero/learnt/skill_base.h"

class SkillLightningFiveShot : public SkillBase {
 private:
  void Reset() override;
  Routine AttackRoutine() override;
  void TriggerEnter(Collider& other) override;
  vec2 direcVec{0};
};
