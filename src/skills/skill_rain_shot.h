// A rain of fire or ice on a spot ahead of the hero, in two pulses.
#pragma once
#include "skills/skill_up_shot.h"

class SkillRainShot : public SkillUpShot {
 public:
  float push = 1300;
  bool freezes = false;

 private:
  void Reset() override;
  void Launched() override { Find("Rain")->SetActive(true); }
  Routine Fall() override;
  void TriggerEnter(Collider& other) override;
};
