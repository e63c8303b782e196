// A ball that follows the hero for some seconds and bursts at whom or what it touches. A gentle one harms nobody in flight.
#pragma once
#include "hero/arrows/hits.h"

class EnemyFireBall : public Component {
 public:
  // ---- from content
  float frozenTime = -1;                     // of the hero; -1 not at all
  vec2 thrust{53, 35.6f};                    // what drives it, at first and at last
  float burstPush = 0;                       // above 0 only its burst hurts, and throws everybody the way it flew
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
  bool attackIng = false, bursting = false;
  HitList attackedColList;
};
