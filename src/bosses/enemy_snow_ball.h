// A large snowball: lies armed for a moment, rolls and takes along whom it meets, and bursts at a wall or at the end of its way.
#pragma once
#include "hero/arrows/hits.h"
#include "platform/bodies/body.h"

class EnemySnowBall : public Component {
 public:
  void SetAttack(BigInt dam, vec2 direction);

 private:
  enum Step { Armed, Rolling, Bursting };
  void TriggerEnter(Collider& other) override;
  void Hit(Collider& other);
  Routine AttackRoutine();
  Routine ExplosionRoutine();

  BigInt damage;
  vec2 attackDir{0};
  Step attackStep = Armed;
  HitList attackedColList;
};
