// A wave that slides ahead after a warning: it hurts once and pushes everybody in it along.
#pragma once
#include "hero/arrows/hits.h"

class EnemyPushAttack : public Component {
 public:
  void SetAttack(BigInt dam, vec2 direction);

 private:
  void TriggerEnter(Collider& other) override;
  Routine MoveRoutine();
  BigInt damage;
  vec2 attackDir{0};
  HitList attackedColList;
};
