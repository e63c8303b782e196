// A shot of the support orb: hits one monster, no wall stops it.
#pragma once
#include "hero/arrows/hits.h"

class ManaOrbMissile : public Component {
 public:
  void SetAttack(BigInt damage, vec2 direction);   // it was just placed and activated

 private:
  void TriggerEnter(Collider& other) override;
  Routine AttackRoutine();
  Routine AttackEndRoutine();
  BigInt damage;
  vec2 direcVec{0};
  bool attackIng = false;
};
