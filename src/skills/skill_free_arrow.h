// Arrows for skills that shoot them in ways of their own: no wall stops them, and each strikes a hit box once.
// Who shoots one places, turns and activates it first; the damage is dealt as it is given.
#pragma once
#include "hero/arrows/hits.h"
#include "hero/arrows/skill_arrow_attacked_col_parent.h"

class SkillFreeArrow : public Component {
 protected:
  struct Kind {   // glow: the child that is seen in flight
    const char* glow;
    float push, hidesAfter;
  };
  explicit SkillFreeArrow(Kind kind) : kind(kind) {}
  void Launch(BigInt dam, vec2 direc);
  virtual Routine MoveRoutine() = 0;
  Routine AttackEndRoutine();
  vec2 direcVec{0};
  Ref<SkillArrowAttackedColParent> colParent;   // hits that it shares with others, if any

 private:
  void TriggerEnter(Collider& other) override;
  Kind kind;
  BigInt damage;
  HitList attackedColList;
};

class SkillThrowArrowObj : public SkillFreeArrow {   // slower and slower
 public:
  SkillThrowArrowObj() : SkillFreeArrow({"BaseEffect", 1800, 1.5f}) {}
  void SetAttack(BigInt dam, vec2 direc) { Launch(std::move(dam), direc); }

 private:
  Routine MoveRoutine() override;
};

class SkillMoveToTargetArrow : public SkillFreeArrow {   // steers at an object, and flies on when it is gone
 public:
  SkillMoveToTargetArrow() : SkillFreeArrow({"TopArrow", 800, 1.2f}) {}
  void SetAttack(BigInt dam, vec2 direc, Ref<Object> target);

 private:
  Routine MoveRoutine() override;
  Ref<Object> targetTf;
};

class SkillMoveToVectorArrowObj : public SkillFreeArrow {   // straight to a place, where it ends
 public:
  SkillMoveToVectorArrowObj() : SkillFreeArrow({"TopArrow", 800, 1.2f}) {}
  void SetColParent(Ref<SkillArrowAttackedColParent> parent) { colParent = parent; }
  void SetAttack(BigInt dam, vec2 place, float speed);   // speed: tenths of a unit a step

 private:
  Routine MoveRoutine() override;
  vec2 targetPos{0};
  float moveSpeed = 0;
};
