// A ball that circles around its lord for some seconds. Each round it hurts anew; whoever it touches is thrown off. Walls end it.
#pragma once
#include "hero/arrows/hits.h"

class DarkLordWhirlBall : public Component {
 public:
  void SetAttack(BigInt dam, float seconds, Ref<Object> around);

 private:
  void TriggerEnter(Collider& other) override;
  Routine AttackRoutine(float seconds, Ref<Object> around);
  Routine AttackEndRoutine();
  void Arm(bool on);
  BigInt damage;
  HitList attackedColList;
};
