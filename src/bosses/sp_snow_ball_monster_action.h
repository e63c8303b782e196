// Throws a snowball that freezes what it rolls into.
#pragma once
#include "bosses/middle_boss_monster_action.h"

class SpSnowBallMonsterAction : public MiddleBossMonsterAction {
 protected:
  Skill SkillNumbers() const override { return ThrowsBall(); }
  void Release(vec2 way) override;
};
