// The slimes of their own worlds. They follow the hero wherever he goes, and what they leave depends on the run.
#pragma once
#include "bosses/middle_boss_monster_action.h"
#include "items/item_codes.h"
#include "monsters/straight_monster_action.h"

class SlimeWorldMonsterInfo : public MonsterInfo {
 public:
  int slimeNum = 0;   // of a boss: which of its world's two

 protected:
  void DropRewards() override;

 private:
  void DropSlimeJelly() const;
  void DropItem(ItemCode item) const;
};

class SlimeMonsterAction : public MonsterAction {
  bool Follows() const override { return true; }
};
class SlimeStraightMonsterAction : public StraightMonsterAction {
  bool Follows() const override { return true; }
  float Reach() const override { return 2.8f * mulMoveSpeed; }
};

// Its skill is a long dash that goes on where it came off a wall.
class SlimeBossMonsterAction : public MiddleBossMonsterAction {
 public:
  void DisableSkill() override;

 private:
  void Wake() override;
  void CollisionEnter(Collider& other, vec2 point) override { ReboundFrom(other, point); }
  SkillRule Rule() const override { return {7, 4, 12, 8}; }
  float SkillRange() const override { return 5.5f; }
  float ChaseForce() const override { return 550; }
  void PushPlusOffOption() override;
  Routine SkillRoutine() override;
  Ref<MonsterAttack> skillAttack;
};
