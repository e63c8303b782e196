// The stone devil stands in the middle. The statues around the room lend him soldiers: swords in turn, pairs of spears, wizards.
#pragma once
#include "bosses/boss_monster_action.h"

class StoneDevilMonsterAction : public BossMonsterAction {
 public:
  void PushMonster(vec2) override {}
  void SetPattern(bool on) override;   // the statues stand before he wakes

 private:
  void Disable() override;
  SkillRule Rule() const override { return {6, 8, 999, 0}; }
  float SkillReach() const override { return 99; }
  float StrikeReach() const override { return 0; }
  Routine MoveToPlayer() override { co_return; }
  Routine SkillRoutine() override;
  void PlaceStatues();
  vec2 StatuePlace(int side, int place) const;   // 0 the sword in its middle, 1 and 2 spears, 3 and 4 wizards
  void Raise(int side, int place);
  int NearestSide() const;
  std::vector<Ref<Object>> statues;
};
