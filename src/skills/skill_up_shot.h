// Skills from the sky: the hero shoots an arrow straight up, and something comes down along his aim.
#pragma once
#include "hero/learnt/skill_base.h"

class SkillUpShot : public SkillBase {
 protected:
  using SkillBase::SkillBase;
  void Reset() override;
  Routine AttackRoutine() final;
  virtual void Launched() {}    // the arrow leaves
  virtual Routine Fall() = 0;   // it is out of sight; ends by hiding the object
  float lockOut = 0.52f;
  float ahead = 4;       // of the hero: where the object stands
  float pause = 0.09f;   // before the arrow leaves
  vec2 direcVec{0};
};
