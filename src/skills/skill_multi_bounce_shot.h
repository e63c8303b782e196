// A fan of seven bouncing arrows: children "0" to "6" of its template.
#pragma once
#include "hero/learnt/skill_base.h"

class SkillMultiBounceShot : public SkillBase {
 public:
  SkillMultiBounceShot() { protects = 0.25f; }

 private:
  static constexpr int multiShotNum = 7;
  void Reset() override;
  Routine AttackRoutine() override;
};
