// A missile of an enemy: flies straight, hurts whom it meets once, ends there or at a wall.
#pragma once
#include "hero/arrows/hits.h"
#include "hero/effect_manager.h"
#include "platform/bodies/body.h"
#include "platform/bodies/collider.h"

class BulletScript : public Launched<BigInt, vec2> {
 public:
  float mulSpeed = 1;   // speed and push
  void SetAttack(BigInt damage, vec2 direction) override;
  void AttackEndFunc();   // once

 protected:
  virtual void Hurt(Collider& victim);
  vec2 direcVec{0};
  BigInt damage;

 private:
  void Wake() override;
  void TriggerEnter(Collider& other) override;
  Routine AttackRoutine();
  Routine AttackEndRoutine();
  HitList attackedColList;
  Ref<Collider> myCol, wallChkCol;
  bool attackIng = false;
};

class IceBulletScript : public BulletScript {
 public:
  float frozenTime = -1;   // of the hero

 protected:
  void Hurt(Collider& victim) override;
};
