// The towers' bosses that fight from a distance: their strike is a spell as well.
#pragma once
#include "bosses/boss_monster_action.h"

class CastingMonsterAction : public BossMonsterAction {
 protected:
  struct Cast {   // seconds, how far it leans into it, seconds in its armour and without it, and from its spell until it leans
    float windUp, force, rest, after = 0.6f, later = 0;
  };
  virtual Cast CastNumbers() const = 0;
  virtual void Spell(double damage, float size) = 0;
  Routine AttackToPlayer() override;
};

class FireWizardMonsterAction : public CastingMonsterAction {   // fire balls that follow the hero
 protected:
  void ThrowBall(vec2 from, double damage, float size, float speed);
  Cast CastNumbers() const override { return {0.94f, 500, 0.5f}; }
  float ChaseForce() const override { return 480; }
  void Spell(double damage, float size) override;
  Routine SkillRoutine() override;
};
class WarlockMonsterAction : public FireWizardMonsterAction {   // quicker ones, from four hands in turn
  Cast CastNumbers() const override { return {0.92f, 700, 0.54f, 0.8f}; }
  void Spell(double damage, float size) override;
  float ChaseForce() const override { return 460; }
  Routine SkillRoutine() override;
  int hand = 0;
};
class DruidMonsterAction : public CastingMonsterAction {   // light falls on the hero
  Cast CastNumbers() const override { return {0.52f, 400, 0.35f, 0.5f, 0.31f}; }
  float ChaseForce() const override { return 460; }
  void Spell(double damage, float size) override;
  Routine SkillRoutine() override;
};
class FireWitchMonsterAction : public CastingMonsterAction {   // the floor explodes here and there
  SkillRule Rule() const override { return {7, 4, 12, 8}; }
  Cast CastNumbers() const override { return {0.55f, 500, 0.7f, 0.6f, 0.7f}; }
  float ChaseForce() const override { return 460; }
  void Spell(double damage, float size) override;
  void Patch(vec2 place, double damage, float size);
  Routine SkillRoutine() override;
};
class CrayfishMonsterAction : public BossMonsterAction {   // a stream of bullets
  SkillRule Rule() const override { return {8, 4, 13, 8}; }
  Strike StrikeNumbers() const override { return {1.3f, 0.4f, 900, 3500}; }
  float ChaseForce() const override { return 485; }
  Routine SkillRoutine() override;
  void Shoot(vec2 way, float scatter);
};
