// One falling star.
#pragma once
#include "platform/big_int.h"
#include "skills/skill_star_drop_shot.h"

class StarDropShotObj : public Component {
 public:
  void SetAttack(BigInt dam, Ref<SkillStarDropShot> script);
};
