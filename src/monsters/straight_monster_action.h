// Enemies that ram their target with a long dash.
#pragma once
#include "monsters/monster_action.h"

class StraightMonsterAction : public MonsterAction {
 protected:
  struct Dash {
    float force, push, eliteForce, elitePush, rest;
  };
  float FirstThought() const override { return 0.07f; }
  float Reach() const override { return mulMoveSpeed * (mInfo->eliteMonster ? 3.6f : 2.8f); }
  virtual Dash Strength() const { return {380, 1900, 400, 2100, 0.95f}; }
  Routine AttackToPlayer() override;
};

// Also jumps next to its target, inside its room, and rams it from there.
class TeleportAndStraightMonsterAction : public StraightMonsterAction {
 public:
  void FrozenMonster(bool on) override;

 protected:
  void Disable() override;
  void StopAttack() override;
  Dash Strength() const override { return {360, 1800, 380, 2000, 1}; }
  void Think() override;

 private:
  Routine TeleportToPlayer();
  void EndTeleport();
  bool WantsToTeleport(float distance) const;
  bool teleportOn = false;
};
