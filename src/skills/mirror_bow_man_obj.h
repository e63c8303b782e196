// One mirror image: three arrows, children "Arrow0" to "Arrow2".
#pragma once
#include "hero/arrows/skill_arrow_attacked_col_parent.h"
#include "platform/objects/big_int.h"

class MirrorBowManObj : public Component {
 public:
  void SetAttack(BigInt damage, vec2 direc, Ref<SkillArrowAttackedColParent> shared);

 private:
  Routine AttackRoutine(vec2 direc);
  BigInt damage;
  Ref<SkillArrowAttackedColParent> colParent;
};
