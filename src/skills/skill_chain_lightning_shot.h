// A bolt that jumps from monster to monster once it has struck one, always to the farthest of the five nearest.
#pragma once
#include "hero/learnt/skill_base.h"

class SkillChainLightningShot : public SkillBase {
 public:
  SkillChainLightningShot() { protects = 0.25f; }
  float reach = 5, firstPush = 1400, push = 1600;
  int maxMonNumInRadar = 5, maxChainNum = 35;   // maxChainNum: jumps
  int maxStrikes = 3;                           // on one monster
  int lookSteps = 2;                            // physics steps before each jump
  bool pushesAlongJump = false;                 // else the way the bolt was shot
  bool freezes = false;                         // whom it jumps to

 protected:
  struct Candidate {
    Ref<Collider> hitBox;
    float distance;
  };
  void Reset() override;
  Routine AttackRoutine() override;
  void Launch(float speed);
  Routine AttackEndRoutine();
  virtual Routine CheckAndSetNextMonsterRoutine();
  void TriggerEnter(Collider& other) override;
  virtual bool MayStrike(Collider& hitBox) const { return StrikesOn(hitBox) < maxStrikes; }
  void BeginChain();
  virtual void CheckRadar();   // drops the dead, sorts: the nearest first
  int StrikesOn(Collider& hitBox) const;

  std::vector<Candidate> radar;
  std::vector<std::pair<Ref<Collider>, int>> strikes;
  vec2 direcVec{0};
  bool chaining = false;

 private:
  Routine DoubleWallChkRoutine();
  void CountStrike(Collider& hitBox);
};
