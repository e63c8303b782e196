// One arrow of the bouncing volley. All of them together hit a monster at most three times.
#pragma once
#include "hero/arrows/hits.h"
#include "hero/arrows/skill_arrow_attacked_col_parent.h"

class SkillBounceArrowObj : public Component {
 public:
  static constexpr int maxBounceNum = 3;   // the wall that ends it
  void SetAttack(BigInt damage, vec2 direc, Ref<SkillArrowAttackedColParent> shared);

 private:
  void TriggerEnter(Collider& other) override;
  void CollisionEnter(Collider& other, vec2 point) override;
  Routine MoveRoutine();
  Routine CheckDistance();
  Routine OneFrameLaterSet();
  Routine AttackEndRoutine();
  void ReAim();

  BigInt damage;
  vec2 direcVec{0};
  int bounceNum = 0;
  Ref<SkillArrowAttackedColParent> colParent;
};
