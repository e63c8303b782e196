// A ball that follows the hero for some seconds and bursts at whom or what it touches.
#pragma once
#include "hero/arrows/hits.h"

class EnemyFireBall : public Component {
 public:
  float frozenTime = -1;                     // from content: of the hero; -1 not at all
  void SetAttack(BigInt dam, float speed);   // speed: 1 as it is

 private:
  void TriggerEnter(Collider& other) override;
  void Hit(Collider& other, vec2 push, float frozen);
  Routine AttackRoutine();
  Routine AttackEndRoutine();
  void AttackEndFunc();
  BigInt damage;
  vec2 direcVec{0};
  float mulSpeed = 1;
  bool attackIng = false;
  HitList attackedColList;
};
