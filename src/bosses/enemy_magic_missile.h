// A missile that is kicked off to some side and turns towards where the hero stood. It ends at the first that it hits.
#pragma once
#include "hero/arrows/hits.h"

class EnemyMagicMissile : public Component {
 public:
  // ---- from content
  vec2 kick{1200, 1200};   // the least and the most force it starts with
  float rest = 0.1f;       // seconds after it
  int thrusts = 12;
  float keeps = 0.975f, thrust = 450;   // the share of its speed that it keeps at each, and their force
  float push = 100;                     // times its speed
  bool strong = false;                  // interrupts the hero

  void SetAttack(BigInt dam);

 private:
  void TriggerEnter(Collider& other) override;
  Routine AttackRoutine();
  Routine AttackEndRoutine();
  BigInt damage;
  vec2 targetPos{0};
  bool attackIng = false;
};
