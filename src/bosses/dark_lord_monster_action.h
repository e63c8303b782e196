// The dark lord: spears from all sides, a whirl around him, a rain of arrows, two fans of balls, a dash, and long swords.
#pragma once
#include "bosses/final_boss.h"

class DarkLordMonsterAction : public FinalBossMonsterAction {
 private:
  SkillRule Rule() const override { return {5 + Band(), 4, Band() == 2 ? 11 : 10, 8}; }
  BossMonsterAction::Strike StrikeNumbers() const override { return {1.4f, 0.1f, 950, 3500}; }
  float ChaseForce() const override { return 730; }
  float SkillReach() const override { return 16; }
  Show ShowTimes() const override { return Phase() == 0 ? Show{0.9f, 2.8f} : Phase() == 1 ? Show{1.1f, 2.5f} : Show{3.35f, 6.05f}; }
  int ShowRunes() const override { return Phase() == 2 ? 5 : 3; }
  int Band() const;   // how far the hero is: 0 near
  Routine MoveToPlayer() override;
  Routine SkillRoutine() override;
  Routine ThrowSpearPattern();
  Routine WhirlBallPattern();
  Routine ArrowRainPattern();
  Routine ManyBallPattern();
  Routine DashAttackPattern();
  Routine DoubleLongSwordsPattern();
  void PushPlusOffOption() override {}
};
