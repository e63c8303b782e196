// A fast arrow that comes off walls and leaves burning spots behind it. Who stands in them is hurt again every half second.
#pragma once
#include "hero/arrows/skill_arrow_attacked_col_parent.h"
#include "hero/learnt/skill_base.h"

class SkillFlameFloorArrow : public SkillBase {
 private:
  void Reset() override;
  Routine AttackRoutine() override;
  Routine SetFireDotSpotRoutine();
  Routine FlameFloorTimer();
  Routine AttackEndRoutine();
  void TriggerEnter(Collider& other) override;
  void CollisionEnter(Collider& other, vec2 point) override;
  void SetSpots(vec2 upTo, float distance);   // from the last one on, so far apart
  void SetSpot(vec2 place);

  int boundNum = 0, nowWeapon = 0;
  vec2 startPos{0}, setPos{0};
};
