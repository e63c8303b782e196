// A small thing that the unknown being leaves behind: it stands there and shoots at the hero, and is worth nothing.
#pragma once
#include "monsters/monster_action.h"

class PurpleShooterMonsterInfo : public MonsterInfo {
 public:
  void SetNumbers(BigInt hp, BigInt attack);
  void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) override;

 protected:
  void DropRewards() override {}
};

class PurpleShooterMonsterAction : public MonsterAction {   // nothing moves it
 public:
  void SetAniHit() override {}
  void Flip(bool) override {}
  void FrozenShakeAni() override {}
  void FrozenMonster(bool) override {}
  void PushMonster(vec2) override {}

 private:
  Routine CheckPattern() override;
  Routine AttackToPlayer() override;
};
