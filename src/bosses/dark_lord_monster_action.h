// The dark lord: spears from all sides, a ball that whirls around him, a rain of arrows, two fans of balls, a dash, and long swords.
#pragma once
#include "bosses/final_boss.h"

class DarkLordMonsterAction : public FinalBossMonsterAction {
 private:
  SkillRule Rule() const override { return {5 + Band(), 4, Band() == 2 ? 11 : 10, 8}; }
  BossMonsterAction::Strike StrikeNumbers() const override { return {1.4f, 0, 950, 4000}; }
  float ChaseForce() const override { return 730; }
  float SkillReach() const override { return 16; }
  bool Follows() const override { return true; }
  Show ShowTimes(int phase) const override { return phase == 0 ? Show{0.9f, 2.8f} : phase == 1 ? Show{1.1f, 2.5f} : Show{3.35f, 6.05f}; }
  int ShowRunes(int phase) const override { return phase == 2 ? 5 : 3; }
  int Band() const;           // how far the hero is: 0 near
  int DashPercents() const;   // instead of walking
  void Disable() override;
  Routine PushRoutine(vec2 force) override;
  Routine MoveToPlayer() override;

  enum Pattern { Whirl, Spears, Arrows, Dash, LongSwords, Balls };
  Pattern ChoosePattern() const;
  Routine SkillRoutine() override;
  Routine ThrowSpearPattern();
  Routine WhirlBallPattern();
  Routine ArrowRainPattern();
  Routine ManyBallPattern();
  vec2 BesideHero() const;
  Routine DashAttackPattern();
  Routine DoubleLongSwordsPattern();
  void PushPlusOffOption() override {}
  bool whirlBallOn = false;   // no other one yet
};
