// Middle bosses whose skill sends something out.
#pragma once
#include "bosses/middle_boss_monster_action.h"

class EnemyHitArea;

class SpBounceBallMonsterAction : public MiddleBossMonsterAction {   // a ball that comes off walls
  Skill SkillNumbers() const override { return ThrowsBall(); }
  float SkillRange() const override { return 8; }
  void Release(vec2 way) override;
};
class SpIceDragonMonsterAction : public MiddleBossMonsterAction {   // a breath of frost
  Skill SkillNumbers() const override {
    return {.pushes = {{0, 0.06f}, {500, 0.03f}, {500, 0.03f}, {500, 0.03f}, {500, 0.3f}}, .releases = 2};
  }
  void Gather(vec2 way) override;
  void Release(vec2 way) override;
  Ref<EnemyHitArea> breath;
};
class SpIllusionMonsterAction : public MiddleBossMonsterAction {   // itself once more, straight through the room
  Skill SkillNumbers() const override {
    return {.pushes = {{0, 0.1f}, {500, 0.03f}, {600, 0.03f}, {600, 0.03f}, {500, 0.03f}, {500, 0.1f}}, .releases = 3};
  }
  void Gather(vec2 way) override;
  void Release(vec2 way) override;
};
class SpShockGroundMonsterAction : public MiddleBossMonsterAction {   // a line of shocks on the ground
  Skill SkillNumbers() const override { return {.pushes = {{0, 0.2f}}, .hold = 0.36f}; }
  void Release(vec2 way) override;
  Routine ShockRoutine(vec2 way);
};
class SpMagicMissileMonsterAction : public MiddleBossMonsterAction {   // five missiles that turn towards the hero
  Skill SkillNumbers() const override { return {.pushes = {{0, 0.8f}}}; }
  void Release(vec2 way) override;
  Routine VolleyRoutine(vec2 way);
};
class SpTeleportAttackMonsterAction : public MiddleBossMonsterAction {   // ten stronger ones, from another place
  Routine SkillRoutine() override;
};
class SpSummonerMonsterAction : public MiddleBossMonsterAction {   // special monsters, the last one elite
  SkillRule Rule() const override { return {5, 4, 12, 7}; }
  Skill SkillNumbers() const override { return {.pushes = {{0, 0.1f}, {0, 0.2f}}, .releases = 1}; }
  void Release(vec2 way) override;
};
