// The dark dragon: stands at the end of its hall and calls monsters, swords, crystals and runes. Its roar leaves nobody much.
#pragma once
#include "bosses/final_boss.h"

class EnemyHitArea;

class DarkDragonMonsterAction : public FinalBossMonsterAction {
 private:
  SkillRule Rule() const override { return {3, 4, 10, 8}; }
  float SkillReach() const override { return 30; }
  float StrikeReach() const override { return 0; }
  Show ShowTimes(int phase) const override { return phase == 0 ? Show{0.6f, 1} : Show{1.9f, 3.1f}; }
  int MostRunes() const override { return 32; }
  float Rhythm() const override { return Phase() == 0 ? 0.38f : 0.3f; }
  float RuneVolume() const override { return 0.25f; }
  void PushMonster(vec2) override {}
  void SetAniHit() override {}   // nothing moves it
  Routine MoveToPlayer() override { co_return; }
  Routine SkillRoutine() override;
  Routine SummonMonstersPattern();
  Routine SummonMonster();   // its sign, then it
  Routine DropDragonSwordLinePatern();
  void DropLines(int number, double damage);
  void DropBigSword();
  int ChooseSeal() const;
  void SetSummonDragonCrystal(int seal, vec2 place);
  Routine SummonDragonCrystalPattern();
  // What fills the hall is seen long before it strikes.
  Ref<EnemyHitArea> Foretell(const char* path, vec2 place, float seconds);
  Routine ShoutPatern();
  Routine ThreeShakeFloorPatern();
  Routine SwordLine(float height, double damage);
  void PushPlusOffOption() override {}
};
