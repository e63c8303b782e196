// A bolt that splits where it struck: up to seven parts leap at monsters of their own and on to others, each struck once.
#pragma once
#include "skills/skill_chain_lightning_shot.h"

class SkillDragonLightningShot : public SkillChainLightningShot {
 public:
  SkillDragonLightningShot() {
    reach = 4.5f, firstPush = 2000, push = 2200;
    maxMonNumInRadar = subNum, maxStrikes = 1;
  }

 private:
  static constexpr int subNum = 7, cycles = 6;   // children "Sub0" to "Sub6"
  void Reset() override;
  Routine CheckAndSetNextMonsterRoutine() override;
  void Leap(int parts);
  Ref<Object> Sub(int i) const { return Find("Sub" + std::to_string(i)); }
};
