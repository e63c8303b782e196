// A homing arrow: looks around for monsters, then turns towards the farthest of them, through all the others.
#pragma once
#include "hero/hits.h"
#include "skills/skill_arrow_attacked_col_parent.h"

class SkillGuideArrowObj : public Component {
 public:
  void SetInit();                                         // on the bow
  void SetAttack(BigInt damage, vec2 direc, Ref<SkillArrowAttackedColParent> shared);

 private:
  void Wake() override { attackRad = Get<Collider>()->radius; }
  void TriggerEnter(Collider& other) override;
  Routine MoveRoutine();
  Routine CheckDistance();
  Routine AttackEndRoutine();
  void SetColliders(bool arrow, bool firstWall, bool secondWall);
  void SetSearching(bool on);
  Ref<Collider> ChooseTarget();
  void TurnTowards(vec2 place);

  BigInt damage;
  vec2 direcVec{0};
  float attackRad = 0.45f, rotateSpeed = 720, moveSpeed = 21;
  bool searching = false;
  HitList attackedColList;
  std::vector<Ref<Collider>> findTargetList;
  Ref<SkillArrowAttackedColParent> colParent;
};
