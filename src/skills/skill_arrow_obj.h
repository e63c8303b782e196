// A straight arrow of a skill: passes through every monster on its way and hits each once.
#pragma once
#include "hero/arrows/flying_arrow.h"

class SkillArrowObj : public FlyingArrow {
 public:
  void SetAttack(BigInt dam, vec2 direc);

 private:
  void Hit(Collider& hitBox, Enemy& monster) override;
  BigInt damage;
};
