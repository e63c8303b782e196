// The dark dragon: stands at the end of its hall and calls monsters, swords, crystals and runes. Its roar leaves nobody much.
#pragma once
#include "bosses/final_boss.h"

class DarkDragonMonsterAction : public FinalBossMonsterAction {
 private:
  SkillRule Rule() const override { return {3, 4, 10, 8}; }
  float SkillReach() const override { return 30; }
  float StrikeReach() const override { return 0; }
  float RuneVolume() const override { return 0.25f; }
  Show ShowTimes() const override { return Phase() == 0 ? Show{0.6f, 1} : Show{1.9f, 3.1f}; }
  void PushMonster(vec2) override {}
  Routine MoveToPlayer() override { co_return; }
  Routine SkillRoutine() override;
  Routine SummonMonstersPattern();
  Routine DropDragonSwordLinePatern();
  int ChooseSeal() const;
  Routine SummonDragonCrystalPattern();
  Routine ShoutPatern();
  Routine ThreeShakeFloorPatern();
  Routine SwordLine(float height, double damage);
  void PushPlusOffOption() override {}
};
