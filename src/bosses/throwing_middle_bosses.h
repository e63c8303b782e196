// Middle bosses whose skill sends something out.
#pragma once
#include "bosses/middle_boss_monster_action.h"

class SpBounceBallMonsterAction : public MiddleBossMonsterAction {   // a ball that comes off walls
  Skill SkillNumbers() const override { return {.opening = 0, .hold = 0.7f, .lunge = 500}; }
  float SkillRange() const override { return 8; }
  void Release(vec2 way) override;
};
class SpIceDragonMonsterAction : public MiddleBossMonsterAction {   // a breath of frost
  Skill SkillNumbers() const override { return {.hold = 0.06f, .lunge = 500}; }
  void Release(vec2 way) override;
};
class SpIllusionMonsterAction : public MiddleBossMonsterAction {   // itself once more, straight through the room
  Skill SkillNumbers() const override { return {.hold = 0.1f, .lunge = 550}; }
  void Release(vec2 way) override;
};
class SpShockGroundMonsterAction : public MiddleBossMonsterAction {   // a line of shocks on the ground
  Skill SkillNumbers() const override { return {.hold = 0.4f}; }
  void Release(vec2 way) override;
  Routine ShockRoutine(vec2 way);
};
class SpMagicMissileMonsterAction : public MiddleBossMonsterAction {   // five missiles that turn towards the hero
  Skill SkillNumbers() const override { return {.hold = 0.7f}; }
  void Release(vec2 way) override;
  Routine VolleyRoutine(vec2 way);
};
class SpTeleportAttackMonsterAction : public MiddleBossMonsterAction {   // ten stronger ones, from another place
  Routine SkillRoutine() override;
};
class SpSummonerMonsterAction : public MiddleBossMonsterAction {   // special monsters, the last one elite
  SkillRule Rule() const override { return {5, 4, 12, 7}; }
  Skill SkillNumbers() const override { return {.hold = 0.2f}; }
  void Release(vec2 way) override;
};
