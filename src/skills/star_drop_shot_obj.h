// One falling star. EffectManager places and activates it.
#pragma once
#include "hero/hits.h"
#include "skills/skill_star_drop_shot.h"

class StarDropShotObj : public Component {
 public:
  void SetAttack(BigInt dam, Ref<SkillStarDropShot> script);

 private:
  void TriggerEnter(Collider& other) override;
  Routine AttackRoutine();
  BigInt damage;
  HitList attackedColList;
  Ref<SkillStarDropShot> skill;
};
