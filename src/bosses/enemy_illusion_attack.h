// An image of a boss that runs straight through everything.
#pragma once
#include "hero/hits.h"

class EnemyIllusionAttack : public Component {
 public:
  void SetAttack(BigInt dam, vec2 direction);

 private:
  void TriggerEnter(Collider& other) override;
  Routine AttackRoutine();
  BigInt damage;
  vec2 direcVec{0};
  HitList attackedColList;
};
