// The hero's normal arrow. EffectManager places, turns and activates it, then calls SetAttack.
#pragma once
#include "hero/arrows/flying_arrow.h"

class ArrowAttack : public FlyingArrow {
 public:
  struct Range {
    float speed;
    int steps;
  };
  static Range Reach();      // by the passive skill AttackDistanceUp
  static float Farthest();   // that it hurts, from the hero's feet to the monster's
  void SetAttack(vec2 direc);

 protected:
  struct Kind {
    float drift, push, hidesAfter;
    bool wallsLater;
  };
  explicit ArrowAttack(Kind kind) : kind(kind) {}

 public:
  ArrowAttack() : ArrowAttack({-1.9f, 300, 1.2f, true}) {}

 private:
  bool CanHit() const override { return piercingCnt < piercingNum; }
  void Hit(Collider& hitBox, Enemy& monster) override;

  Kind kind;
  int nowWeapon = 0;                      // the slot whose power it has
  int piercingNum = 0, piercingCnt = 0;   // how many it passes through
};
