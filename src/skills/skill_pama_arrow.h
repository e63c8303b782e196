// A bursting arrow whose blast is followed by pulls towards its centre.
#pragma once
#include "skills/skill_bomb_arrow.h"

class SkillPamaArrow : public SkillBombArrow {
 private:
  Routine ArrowBombRoutine() override;
  void Hit(Collider& hitBox, Enemy& monster) override;
  bool pulls = false;
};
