// Raises a shield for three seconds: a hit on it does nothing but make the goblin slam back.
#pragma once
#include "bosses/striking_middle_bosses.h"

class SpShieldGoblinMonsterAction : public StrikingMonsterAction {
 public:
  bool shieldOn = false;
  void SetCounterAttack();   // a hit was blocked

 private:
  SkillRule Rule() const override { return {7, 4, 12, 8}; }
  Skill SkillNumbers() const override { return {.hold = 0.5f}; }
  float SkillRange() const override { return 7; }
  float StrikeReach() const override;
  bool Busy() const override { return counterAttackIng; }
  bool SkillServes() const override { return !shieldOn; }
  void Release(vec2) override;
  bool LeavesSkill() override;   // it fights on behind its shield
  void EndStrike() override;
  void PushPlusOffOption() override;
  Routine ShieldCountRoutine();
  Routine CounterAttackRoutine();
  bool counterAttackIng = false;
};

class SpShieldGoblinMonsterInfo : public MonsterInfo {   // nothing freezes it, and it always turns to the hero
  void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) override;
};
