// Two slower lightnings for skills to come: a bolt that freezes whom it jumps to, and a ball that comes off walls.
#pragma once
#include "skills/skill_chain_lightning_shot.h"

class SkillLightningBounceShot : public SkillChainLightningShot {
 public:
  SkillLightningBounceShot() {
    protects = 0.35f;
    reach = 4.5f, firstPush = 1, push = 1500;
    maxMonNumInRadar = 3, maxChainNum = 5, maxStrikes = 2;
    pushesAlongJump = freezes = true;
  }

 private:
  Routine AttackRoutine() override;
  void CheckRadar() override;   // the farthest first: it jumps to the nearest of the three farthest
};

class SkillLightningBounceShot1 : public SkillBase {   // strikes everybody anew after each wall; the fifth ends it
 public:
  SkillLightningBounceShot1() { protects = 0.62f; }

 private:
  void Reset() override;
  double Bonus() const override;
  Routine AttackRoutine() override;
  Routine AttackEndRoutine();
  void TriggerEnter(Collider& other) override;
  void CollisionEnter(Collider& other, vec2 point) override;
  int boundNum = 0;
};
