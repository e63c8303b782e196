// A missile of an enemy: flies straight, hurts whom it meets once, ends there or at a wall.
#pragma once
#include "hero/effect_manager.h"
#include "platform/bodies/body.h"
#include "platform/bodies/collider.h"

class BulletScript : public Launched<BigInt, vec2> {
 public:
  float mulSpeed = 1;   // speed and push
  void SetAttack(BigInt damage, vec2 direction) override;
  void AttackEndFunc();   // once

 protected:
  virtual void HitHero();
  virtual void HitAlly(class MonsterInfo& ally);
  vec2 direcVec{0};
  BigInt damage;

 private:
  void Wake() override;
  void TriggerEnter(Collider& other) override;
  Routine AttackRoutine();
  Routine AttackEndRoutine();
  std::vector<Ref<Collider>> attackedColList;
  Ref<Collider> myCol, wallChkCol;
  bool attackIng = false;
};

class IceBulletScript : public BulletScript {
 public:
  float frozenTime = -1;   // of the hero

 protected:
  void HitHero() override;
  void HitAlly(MonsterInfo& ally) override;
};
