// Enemies that fight from a distance or call others.
#pragma once
#include "monsters/monster_action.h"

// AttackToPlayer holds the aiming and timing; a subclass that wants another projectile overrides
// just Fire.
class WizardMonsterAction : public MonsterAction {
 public:
  bool iceBullet = false;   // from content: freezes instead of hurting so much

 protected:
  // Scaled by aniSpeed, whereas the summoner's reach follows mulMoveSpeed.
  float Reach() const override { return aniSpeed * (mInfo->eliteMonster ? 5.3f : 4.8f); }
  float FirstThought() const override { return 0.07f; }
  virtual void Fire(vec2 place, vec2 way);
  Routine AttackToPlayer() override;
};

// Shoots from farther away. Its Fire doesn't look at iceBullet, though the inherited attack still
// picks the sound by it.
class BigWizardMonsterAction : public WizardMonsterAction {
 protected:
  float Reach() const override { return aniSpeed * (mInfo->eliteMonster ? 7 : 6); }
  void Fire(vec2 place, vec2 way) override;
};

// Derives straight from MonsterAction, so it has no projectile.
class SummonWizardMonsterAction : public MonsterAction {
 protected:
  float Reach() const override { return 3 * mulMoveSpeed; }
  float FirstThought() const override { return 0.05f; }
  void Think() override;
  Routine AttackToPlayer() override;

 private:
  static constexpr int mostInRoom = 100;
  Routine SummonRoutine();
  void StopAttack() override;
  void Summon(int number);
  bool CanSummon() const;
};
