// One falling fire.
#pragma once
#include "hero/arrows/hits.h"
#include "hero/arrows/skill_arrow_attacked_col_parent.h"

class FireDropShotObj : public Component {
 public:
  // Starts the attack at once. Without a shared list the fire still falls, shakes the camera and
  // sounds, but strikes nobody.
  void SetAttack(BigInt damage, vec2 direc, Ref<SkillArrowAttackedColParent> shared);

 private:
  void TriggerEnter(Collider& other) override;
  Routine AttackRoutine();
  BigInt damage;
  vec2 direcVec{0};
  HitList attackedColList;
  Ref<SkillArrowAttackedColParent> colParent;
};
