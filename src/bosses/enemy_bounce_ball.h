// A charged ball: flies off after a moment, comes off walls, and bursts at whom it touches or at its thirteenth wall.
#pragma once
#include "hero/arrows/hits.h"
#include "platform/bodies/body.h"

class EnemyBounceBall : public Component {
 public:
  int bounceMax = 12;   // from content
  void SetAttack(BigInt dam, vec2 direction);

 private:
  enum Step { Armed, Flying, Bursting };
  void TriggerEnter(Collider& other) override;
  void CollisionEnter(Collider& other, vec2 point) override;
  Routine MoveRoutine();
  Routine ExplosionRoutine();

  BigInt damage;
  vec2 attackDir{0};
  int bounceCnt = 0;
  Step attackStep = Armed;
  HitList attackedColList;
};
