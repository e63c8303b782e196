// Raises a line of spikes that curves towards the hero.
#pragma once
#include "bosses/boss_monster_action.h"

class DarkWomanMonsterAction : public BossMonsterAction {
 protected:
  Routine SkillRoutine() override;
};
