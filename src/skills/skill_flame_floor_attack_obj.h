// A burning spot on the floor.
#pragma once
#include "platform/big_int.h"
#include "skills/skill_arrow_attacked_col_parent.h"

class SkillFlameFloorAttackObj : public Component {
 public:
  int nowWeapon = 0;                                      // the weapon slot of the cast that made it
  void SetAttack(BigInt dam, int weapon, Ref<SkillArrowAttackedColParent> parent);
  void ResetCollider();                                   // monsters in it are hit again
};
