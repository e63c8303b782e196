// Steps out of a statue, aims, lunges at the hero and is gone. Walls do not stop it.
#pragma once
#include "hero/arrows/hits.h"

class EnemyIllusionSoldier : public Component {
 public:
  // ---- from content
  int steps = 12;                    // of its lunge, 0.02 s each
  float force = 2800, tires = 180;   // of the first step; each later one is weaker by `tires`
  float lingers = 0;                 // seconds its weapon still hurts after them
  float share = 1, push = 3300;      // of its damage, and the force of a hit
  std::string ball;                  // a template that it throws too
  void SetAttack(BigInt dam, float facing);

 private:
  void TriggerEnter(Collider& other) override;
  void Destroyed() override;
  Routine AttackRoutine();
  Routine AttackBoxRoutine();
  void ThrowBall();
  BigInt damage;
  vec2 attackVec{0};
  HitList attackedColList;
  Ref<Object> fireBallObj;
};
