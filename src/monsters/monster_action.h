// What an enemy does: twice a second it decides to attack, to come closer or to stand. This one rams its target. Other kinds
// derive from it and override what differs; a routine's name runs the most derived version.
#pragma once
#include "monsters/monster_info.h"
#include "platform/bodies/body.h"
#include "platform/drawing/animator.h"

class MonsterAttack;

class MonsterAction : public Component {
 public:
  // ---- from content
  float baseScanDist = 8;     // how far it notices the hero
  float mulMoveSpeed = 1;     // reach and speed
  int baseSpriteDirec = -1;   // the side it is drawn facing: -1 left, 1 right, 0 never turns

  virtual void DisableSkill() {}
  virtual void SetPattern(bool on);         // starts or stops its decisions
  virtual void SetMonsterAction(bool on);   // a new life, or none
  virtual void SetAniHit() { ani->Replay("HitAni"); }
  virtual void SetAniIdle() { ani->Play("IdleAni"); }
  virtual void SetAniDeath();
  virtual void Flip(bool bLeft);
  void FaceTowards(float x, float deadZone = 0);
  virtual void FrozenShakeAni() { ani->Play("FrozenShakeAni"); }
  virtual void FrozenMonster(bool on);
  virtual void PushMonster(vec2 direc);
  void ForceSetAniDeath() { ani->Play("DeathAni"); }
  void SpecialMonsterPatternOn();   // the hero enters its room: it stops waiting
  void SpecialMonsterPatternOff() { specialMonsterFirstPatternOn = false; }
  void UpgradeScanDist();              // notices the hero from further away for a while
  void UpgradeForceScanDistMaxUp();    // from anywhere
  void SetAniPlaySpeed(float speed);   // also of its attacks

  Ref<Animator> ani;
  Ref<Body> rig;
  Ref<MonsterAttack> mAttack;
  Ref<MonsterInfo> mInfo;
  Ref<Object> pivotTf;                                                       // what it aims from
  float scanDist = 0, mulMoveMass = 1, aniSpeed = 1, aniSpeedFixValue = 1;   // aniSpeedFixValue: every wait of an attack times this
  bool patternOn = false, specialMonsterFirstPatternOn = false, attackOn = false, moveOn = false, pushed = false;
  bool upScan = false, upScanMax = false;

 protected:
  void Wake() override;
  void Disable() override;
  virtual Routine CheckPattern();   // twice a second, while it is free, it thinks
  virtual void Think() { Decide(Reach()); }
  virtual float Reach() const { return 2 * mulMoveSpeed; }   // it attacks from there
  virtual float FirstThought() const { return 0.1f; }        // seconds
  virtual Routine AttackToPlayer();
  virtual Routine MoveToPlayer();
  virtual Routine PushRoutine(vec2 force);
  virtual Routine UpgradeScanDistCount();
  Routine UpgradeScanDistMaxRoutine();

  vec2 TargetPoint() const;
  float TargetDistance() const;
  bool Free() const { return mInfo->isAlive && !attackOn && !pushed && !mInfo->frozenStatus; }   // to decide something
  void Decide(float reach);                        // attack within reach, else come closer, else stand
  virtual bool Follows() const { return false; }   // at any distance, the faster the further
  void Attack();
  vec2 AimAndFace() { return AimAndFace(TargetPoint()); }
  vec2 AimAndFace(vec2 at);   // the way to its target; a random one when it stands on it
  void DashSound();           // once for all that dash together
  void StopMoving();
  virtual void StopAttack();
  void AddForce(vec2 force) { rig->AddForce(force * mulMoveMass); }
};
