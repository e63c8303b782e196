// The shock wave around the hero when he gains a level or comes back to life: each monster in it is hurt once and thrown away.
#pragma once
#include "hero/arrows/hits.h"

class LevelUpAttack : public Component {
 public:
  void SetAttack();   // its object was just switched on; it hides itself

 private:
  void TriggerEnter(Collider& other) override;
  Routine AttackRoutine();
  HitList attackedColList;
};
