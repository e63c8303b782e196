// The lords of the other worlds. They do nothing while their shield stands.
#pragma once
#include "bosses/boss_monster_action.h"
#include "hero/arrows/hits.h"

struct StruckArea {   // how large, which way it lies, whom its cast has already hurt
  float size = 1, angle = 0;
  std::shared_ptr<HitList> struck;
};

class WorldBossMonsterAction : public BossMonsterAction {
 protected:
  bool Busy() const override;
  void StrikeAt(vec2 place, double damage, vec2 push, const StruckArea& area = {});   // with its skill object
};

class RedHoodAxeMonsterAction : public WorldBossMonsterAction {   // five balls that follow the hero
  SkillRule Rule() const override { return {7, 4, 10, 8}; }
  Strike StrikeNumbers() const override { return {1.9f, 0.6f, 1000, 4200}; }
  float ChaseForce() const override { return 610; }
  Routine SkillRoutine() override;
};
class SeStormMageMonsterAction : public WorldBossMonsterAction {   // lightning in a cone, and all around
  Strike StrikeNumbers() const override { return {1.6f, 0.5f, 600, 3200}; }
  float ChaseForce() const override { return 630; }
  void WarnOfStrike(float) const override {}   // each bolt does
  Routine AttackBoxRoutine() override;
  Routine SkillRoutine() override;
  void Bolt(vec2 middle, vec2 away, float push = 2700);
  void AimedBolt(vec2 middle, float scatter, float reach, float push);
  std::shared_ptr<HitList> struck = std::make_shared<HitList>();
};
class IceWizardMonsterAction : public WorldBossMonsterAction {   // ice ahead, and a field of snow around it
  float ChaseForce() const override { return 590; }
  Routine AttackToPlayer() override;
  Routine SkillRoutine() override;
};
class UnknownBeingMonsterAction : public WorldBossMonsterAction {   // shakes everybody away and leaves a shooter behind
  Strike StrikeNumbers() const override { return {1.85f, 0.35f, 920, 4300}; }
  float ChaseForce() const override { return 740; }
  Routine SkillRoutine() override;
  void LeaveShooter();
  std::vector<Ref<Object>> purpleShooterObjs;
};
class DarkKnightMonsterAction : public WorldBossMonsterAction {   // raises six burning swords and throws them in pairs
  Strike StrikeNumbers() const override { return {1.65f, 0.45f, 900, 4200}; }
  float ChaseForce() const override { return 610; }
  Routine SkillRoutine() override;
  void ThrowSword(Object& sword);
};
