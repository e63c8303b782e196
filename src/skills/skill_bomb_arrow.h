// Skills with an arrow that bursts: at a monster, at a wall or at the end of its way. What tells them apart are values in content.
#pragma once
#include "hero/learnt/skill_base.h"

class SkillBombArrow : public SkillBase {
 public:
  float hold = 0.28f, drift = 2.4f, driftTime = 0.08f;   // on the bow, then drawn back
  float speed = 23, flightTime = 0.3f;
  float delay = 0;   // from the burst until it hurts
  float push = 2600;
  bool pushesAhead = false;                    // the way it flew; else away from the burst
  bool freezes = false, needsLiving = false;   // needsLiving: a dead monster doesn't stop it
  bool flashesLate = false;                    // when it leaves, not when it is laid on the bow
  float tail = 1;

 protected:
  void Reset() override;
  Routine AttackRoutine() override;
  void TriggerEnter(Collider& other) override;
  virtual Routine ArrowBombRoutine();
  virtual void Hit(Collider& hitBox, Enemy& monster);
  void BeginBurst();   // it stays where it is

  bool burst = false;
  vec2 direcVec{0};

 private:
  void SetColliders(bool arrow, bool firstWall, bool secondWall);
};
