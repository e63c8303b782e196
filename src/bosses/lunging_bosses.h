// The towers' bosses that strike with their weapon. What differs is how they come, how they strike, and their skill.
#pragma once
#include "bosses/boss_monster_action.h"
#include "monsters/monster_attack.h"

class GreenHammerMonsterAction : public BossMonsterAction {   // smashes the ground: a spike, then a fire
  Strike StrikeNumbers() const override { return {1.45f, 0.75f, 920, 4000}; }
  float ChaseForce() const override { return 470; }
  Routine SkillRoutine() override;
};
class HeavyArmorMonsterAction : public BossMonsterAction {   // a wave that pushes everybody along
  Strike StrikeNumbers() const override { return {1.3f, 0.4f, 900, 3500}; }
  Routine SkillRoutine() override;
};
class SkeletonKnightMonsterAction : public BossMonsterAction {   // three steps forward, and an icy slash
  Strike StrikeNumbers() const override { return {1.2f, 0.8f, 900, 3500}; }
  float ChaseForce() const override { return 580; }
  Routine SkillRoutine() override;
};
class GhostWarriorMonsterAction : public BossMonsterAction {   // a giant sword falls before it
  Strike StrikeNumbers() const override { return {1.75f, 0.25f, 930, 3500}; }
  float ChaseForce() const override { return 540; }
  Routine SkillRoutine() override;
};
class NecromancerMonsterAction : public BossMonsterAction {   // calls a middle boss and its servants, seldom
  SkillRule Rule() const override { return {20, 2, 35, 7}; }
  Strike StrikeNumbers() const override { return {1.3f, 0.6f, 900, 3400}; }
  float ChaseForce() const override { return 470; }
  Routine SkillRoutine() override;
  void Summon();
};
class GuideOfDeathMonsterAction : public BossMonsterAction {   // beams from all sides of the room
  Strike StrikeNumbers() const override { return {1.5f, 0.5f, 970, 3500}; }
  float ChaseForce() const override { return 550; }
  Routine SkillRoutine() override;
  vec2 PortalPlace(int i) const;
};
class OctopusMonsterAction : public BossMonsterAction {   // leaps from side to side, four strikes
 public:
  void DisableSkill() override;

 private:
  SkillRule Rule() const override { return {7, 4, 12, 8}; }
  Strike StrikeNumbers() const override { return {1.1f, 0.5f, 860, 3400}; }
  float ChaseForce() const override { return 480; }
  float SkillReach() const override { return 2.3f * attackDist[1]; }
  void Wake() override;
  void Disable() override;
  void SetAniDeath() override;
  Routine SkillRoutine() override;
  Ref<MonsterAttack> skillAttack;
};
