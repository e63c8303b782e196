// Freezes everybody in a long strip along the aim, the near ones first, with gifts falling on them.
#pragma once
#include "skills/skill_up_shot.h"

class SkillChristmasShot : public SkillUpShot {
 public:
  SkillChristmasShot() {
    protects = 0.27f;
    ahead = -1, lockOut = 0.51f;
  }

 private:
  struct Target {
    Ref<Enemy> monster;
    float distance;
  };
  void Start() override;
  void Reset() override;
  Routine Fall() override;
  Routine ChristmasShotRoutine();
  Routine DelayDamageRoutine(Ref<Enemy> monster);
  Routine ProcessEmptySpaceEffects();
  void TriggerEnter(Collider& other) override;
  bool DropGift(vec2 place);   // not too close to the last one, 25 at most

  std::vector<Target> targetMonsters;
  std::vector<vec2> gifts;
};
