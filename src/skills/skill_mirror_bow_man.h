// Four mirror images of the hero appear behind him and shoot three times along his aim.
#pragma once
#include "hero/arrows/skill_arrow_attacked_col_parent.h"
#include "hero/learnt/skill_base.h"

class SkillMirrorBowMan : public SkillBase {
 public:
  SkillMirrorBowMan() { protects = 0.4f; }

 private:
  static constexpr int mirrorNum = 4;   // children "Mirror0" to "Mirror3"
  void Reset() override;
  Routine AttackRoutine() override;
};
