// A homing arrow: looks around for monsters, then turns towards the farthest of them, through all the others.
#pragma once
#include "hero/arrows/hits.h"
#include "hero/arrows/skill_arrow_attacked_col_parent.h"

class SkillGuideArrowObj : public Component {
 public:
  void SetInit();   // on the bow
  void SetAttack(BigInt damage, vec2 direc, Ref<SkillArrowAttackedColParent> shared);

 protected:
  virtual Routine MoveRoutine();
  Routine AttackEndRoutine();
  void SetColliders(bool arrow, bool firstWall, bool secondWall);
  void SetSearching(bool on);
  Ref<Collider> ChooseTarget();

  BigInt damage;
  vec2 direcVec{0};
  float findTargetRad = 3.6f, push = 1000;
  bool searching = false;
  HitList attackedColList;
  std::vector<Ref<Collider>> findTargetList;

 private:
  void Wake() override { attackRad = Get<Collider>()->radius; }
  void TriggerEnter(Collider& other) override;
  Routine CheckDistance();

  float attackRad = 0.45f, rotateSpeed = 720, moveSpeed = 21;
  Ref<SkillArrowAttackedColParent> colParent;
};

class SkillGuideArrowObj1 : public SkillGuideArrowObj {   // an older one: strikes alone, in short turns between its searches
 public:
  SkillGuideArrowObj1() { findTargetRad = 3.5f, push = 1200; }
  void SetAttack(BigInt damage, vec2 direc);

 private:
  Routine MoveRoutine() override;
};
