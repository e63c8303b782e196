// One falling star. EffectManager places and activates it.
#pragma once
#include "hero/arrows/hits.h"
#include "hero/effect_manager.h"
#include "skills/skill_star_drop_shot.h"

// Keeps what one launch needs between SetAttack and the trigger: the damage, the skill that counts
// hits, and the colliders already struck.
class StarDropShotObj : public Launched<BigInt, Ref<SkillStarDropShot>> {
 public:
  void SetAttack(BigInt dam, Ref<SkillStarDropShot> script) override;

 private:
  void TriggerEnter(Collider& other) override;
  Routine AttackRoutine();
  BigInt damage;
  HitList attackedColList;
  Ref<SkillStarDropShot> skill;
};
