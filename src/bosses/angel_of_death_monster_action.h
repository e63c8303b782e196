// Lets missiles rain on the room, or vanishes while six images of it run at the hero from all sides.
#pragma once
#include "bosses/boss_monster_action.h"

class AngelOfDeathMonsterAction : public BossMonsterAction {
  Strike StrikeNumbers() const override { return {1.3f, 0.75f, 1000, 3600}; }
  float ChaseForce() const override { return 650; }
  Routine SkillRoutine() override;
  Routine MagicMissileRain();
  Routine IlusionAttack();
  void PushPlusOffOption() override;
  void DisableSkill() override;
  void SetAniDeath() override;
  void Vanish(bool gone);
};
