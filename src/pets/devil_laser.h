// One beam of the little devil's laser: hits everything along it once.
#pragma once
#include "hero/arrows/hits.h"

class DevilLaser : public Component {
 public:
  void SetAttack(BigInt damage, vec2 direction);

 private:
  void TriggerEnter(Collider& other) override;
  Routine AttackRoutine();
  BigInt damage;
  vec2 direcVec{0};
  HitList attackedColList;
};
