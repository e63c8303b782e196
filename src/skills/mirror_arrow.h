// An arrow of a mirror image: flies as far as the hero's own.
#pragma once
#include "hero/arrows/flying_arrow.h"

class MirrorArrow : public FlyingArrow {
 public:
  void SetAttack(BigInt damage, vec2 direc);

 private:
  void Hit(Collider& hitBox, Enemy& monster) override;
  BigInt damage;
};
