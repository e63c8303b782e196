// An enemy's hit box, open for the harmful moment of an attack: each hurt box in it is hit once.
#pragma once
#include "hero/arrows/hits.h"
#include "monsters/monster_info.h"
#include "platform/bodies/collider.h"

// Whom the enemies' blows hurt: the hero, and who fights for him.
bool IsVictim(const Collider& hurtBox);
// A damage below 0 only pushes. interrupts: the hero's attack; freezes: him for so many seconds, -1 not at all.
void HurtVictim(Collider& hurtBox, const BigInt& damage, vec2 push, bool interrupts = true, float freezes = -1,
                Ref<Object> attacker = nullptr);

class MonsterAttack : public Component {
 public:
  float damPer = 1;             // of its owner's attack
  bool forcePush = false;       // interrupts the hero
  float forceFrozenTime = -1;   // seconds the hero freezes; -1 not at all
  vec2 attackDir{0};            // the push it gives

  virtual void SetAttack();
  void SetAttack(vec2 push) { SetAttack(), attackDir = push; }
  virtual void UnsetAttack();
  void SetMonsterInfo(Ref<MonsterInfo> owner) { mInfo = owner; }
  void SetAttackDirec(vec2 push) { attackDir = push; }

 protected:
  void Wake() override;
  void TriggerEnter(Collider& other) override;
  virtual vec2 PushOn(Object& /*victim*/) const { return attackDir; }
  virtual void HitAgain(Collider& /*other*/) {}   // already hit in this attack
  void Hurt(Collider& other, const BigInt& damage, vec2 push) {
    HurtVictim(other, damage, push, forcePush, forceFrozenTime, &mInfo->object());
  }

  Ref<MonsterInfo> mInfo;
  HitList attackedColList;
};

class MonsterAttackInDirec : public MonsterAttack {   // draws towards the box
 protected:
  vec2 PushOn(Object& victim) const override;
};
class MonsterAttackOutDirec : public MonsterAttack {   // throws away from it
 protected:
  vec2 PushOn(Object& victim) const override;
};
class MonsterAttackPushOutDirec : public MonsterAttack {   // keeps pushing whoever stays in it
 public:
  void SetAttack() override;
  void UnsetAttack() override;

 protected:
  Routine LoopRoutine();
  vec2 PushOn(Object& victim) const override;
  void HitAgain(Collider& other) override;
};

// An area without an owner: strikes once for its own damage, then only pushes the hero. Who shows its collider arms it.
class TernOnOffPushAttack : public Component {
 public:
  void SetAttack(int64_t damage, vec2 direc);

 private:
  void TriggerEnter(Collider& other) override;
  int64_t damage = 0;
  vec2 direc{0};
  HitList attackedColList;
};
