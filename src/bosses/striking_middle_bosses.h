// Middle bosses whose skill is a blow of their own: child "SkillBox" is what it hits with.
#pragma once
#include "bosses/middle_boss_monster_action.h"
#include "monsters/monster_attack.h"

class StrikingMonsterAction : public MiddleBossMonsterAction {
 public:
  void DisableSkill() override { EndStrike(); }

 protected:
  void Wake() override;
  void Disable() override;
  void SetAniDeath() override;
  void PushPlusOffOption() override;
  virtual void EndStrike();   // nothing of it hurts any more
  void ShowStrike(bool on);   // its effect
  void SoundStrike();
  Ref<MonsterAttack> skillAttack;
};

class SpAroundSwingMonsterAction : public StrikingMonsterAction {   // its weapon, all around
  SkillRule Rule() const override { return {7, 4, 12, 8}; }
  Skill SkillNumbers() const override { return {.pushes = {{0, 0.1f}}, .releases = 1, .hold = 0.4f}; }
  float SkillRange() const override { return 5; }
  void Release(vec2) override { SwingRoutine(); }
  Routine SkillRoutine() override;
  Routine SwingRoutine();
};
class SpStampMonsterAction : public StrikingMonsterAction {   // a slow stamp
  float SkillRange() const override { return 4.5f; }
  float StrikeReach() const override;
  Routine SkillRoutine() override;
};
class SpThreeTimesAttackMonsterAction : public StrikingMonsterAction {   // three rushes, each aimed anew
  float SkillRange() const override { return 7; }
  Routine SkillRoutine() override;
};
class SpBounceMonsterAction : public StrikingMonsterAction {   // hurls itself through the room, off its walls
  SkillRule Rule() const override { return {7, 4, 12, 8}; }
  float SkillRange() const override { return 5.5f; }
  Routine SkillRoutine() override;
  void CollisionEnter(Collider& other, vec2 point) override { ReboundFrom(other, point); }
};
class SpLightningTheifMonsterAction : public StrikingMonsterAction {   // leaps from side to side of its target, then strikes
  SkillRule Rule() const override { return {7, 4, 13, 8}; }
  Routine SkillRoutine() override;
  int FreeSide(vec2 target, int last) const;   // -1: there is none
};
