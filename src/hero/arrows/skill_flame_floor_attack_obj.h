// A burning spot on the floor. EffectManager places and activates it.
#pragma once
#include "hero/arrows/hits.h"
#include "hero/arrows/skill_arrow_attacked_col_parent.h"

class SkillFlameFloorAttackObj : public Component {
 public:
  int nowWeapon = 0;   // the weapon slot of the cast that made it
  void SetAttack(BigInt dam, int weapon, Ref<SkillArrowAttackedColParent> parent);
  void ResetCollider() {   // monsters in it are hit again, unless it only fades
    if (Get<Collider>()->on) Get<Collider>()->Rearm();
  }

 private:
  void TriggerEnter(Collider& other) override;
  Routine AttackEndRoutine();
  BigInt damage;
  HitList attackedColList;
  Ref<SkillArrowAttackedColParent> colParent;   // shared with the arrow; the cast may be gone before the spot
};
