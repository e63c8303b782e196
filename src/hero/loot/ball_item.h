// Gold or Vyre that flies to the hero: it bursts away from him, curves back and is his when it arrives.
#pragma once
#include "platform/objects/big_int.h"
#include "platform/objects/object.h"

class BallItem : public Component {
 public:
  int type = 0;   // 0 gold, 1 Vyre
  void SetBall(const BigInt& value);
  void GetBallItem();   // gives what it is worth, once
  static void Credit(int type, const BigInt& value);

 private:
  void Disable() override;
  void StartMove();
  Routine MoveToTarget();
  Routine EndRoutine();
  void Arrive();

  BigInt point = 0;
  vec2 virtualVelocity{0};   // units a second
};
