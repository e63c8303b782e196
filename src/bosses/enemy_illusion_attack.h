// An image of a boss, or a weapon, that runs straight through everything.
#pragma once
#include "hero/arrows/hits.h"

class EnemyIllusionAttack : public Component {
 public:
  // ---- from content
  float waits = 0;                 // seconds until it runs
  float speed = 24, runs = 1.2f;   // cells a second, seconds
  bool turns = false;              // along its way; else it is mirrored
  void SetAttack(BigInt dam, vec2 direction);

 private:
  void TriggerEnter(Collider& other) override;
  Routine AttackRoutine();
  BigInt damage;
  vec2 direcVec{0};
  HitList attackedColList;
};
