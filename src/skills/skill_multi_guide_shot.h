// A volley of homing arrows, three or five: children "0", "1", ... of its template. They find their targets themselves.
#pragma once
#include "hero/learnt/skill_base.h"

class SkillMultiGuideShot : public SkillBase {
 public:
  int multiShotNum = 3;
  int maxHits = 4;                  // on one monster, of all arrows together
  float spread = 20, gap = 0.24f;   // degrees and units between two arrows

 private:
  void Reset() override;
  Routine AttackRoutine() override;
  void Shoot(int i);
  float aim = 0;
};
