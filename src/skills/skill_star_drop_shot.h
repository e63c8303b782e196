// 42 stars fall around a spot ahead of the hero, many of them on the monsters that stood there.
#pragma once
#include "hero/arrows/skill_arrow_attacked_col_parent.h"
#include "skills/skill_up_shot.h"

class SkillStarDropShot : public SkillUpShot {
 public:
  SkillStarDropShot() { ahead = 2, pause = 0.1f; }
  bool CountHit(Collider& hitBox);   // false: it has taken enough

 private:
  static constexpr int starDropNum = 42;
  struct Aim {
    Ref<Collider> hitBox;
    int stars = 0;
  };
  void Start() override;
  void Reset() override;
  void Launched() override { StarDropShotRoutine(); }
  Routine StarDropShotRoutine();
  Routine Fall() override;
  void TriggerEnter(Collider& other) override;
  void DropRandomStar();
  bool DropAimedStar();

  std::vector<Aim> aims;
  Ref<Collider> lastAim;
};
