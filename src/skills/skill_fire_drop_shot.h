// Five fires fall in a line ahead of the hero. A monster takes at most three of them, or two if it stood where the first one falls.
#pragma once
#include "hero/arrows/skill_arrow_attacked_col_parent.h"
#include "skills/skill_up_shot.h"

class SkillFireDropShot : public SkillUpShot {
 public:
  SkillFireDropShot() { ahead = 2.5f, pause = 0.1f; }

 private:
  static constexpr int fireDropNum = 5;   // children "Drop0" to "Drop4"
  void Reset() override;
  void Launched() override;
  void TriggerEnter(Collider& other) override;
  Routine FireDropShotRoutine();
  Routine Fall() override;
};
