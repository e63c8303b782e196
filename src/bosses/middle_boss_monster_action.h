// A middle boss: runs straight at its target, charges through the hero, and uses one skill.
// Its skill begins alike for all: it trembles and stands still. Then it goes its way in pushes, and before one of them Release
// throws or raises something.
#pragma once
#include "bosses/skilled_monster_action.h"

class MiddleBossMonsterAction : public SkilledMonsterAction {
 protected:
  struct Push {
    float force, rest;   // rest: seconds, times aniSpeedFixValue
  };
  struct Skill {
    float opening = 0.1f;       // seconds, times aniSpeedFixValue
    std::vector<Push> pushes;   // towards its target
    size_t releases = 0;        // before which of them
    float hold = 0;             // seconds that it stands then
  };
  virtual Skill SkillNumbers() const { return {}; }
  static Skill ThrowsBall();             // and runs after it
  virtual void Gather(vec2 /*way*/) {}   // 0.4 s before, times aniSpeedFixValue
  virtual void Release(vec2 /*way*/) {}
  virtual bool LeavesSkill() { return false; }   // after its hold: it goes on without the common end
  virtual float SkillRange() const { return 7.5f; }
  virtual float ChaseForce() const { return 220; }
  bool Stronger() const { return mInfo->monType >= MonsterKind::StrongMiddleBoss; }
  vec2 ThrowPlace(vec2 way, float distance) const;

  // ---- who hurls itself through the room comes off its walls, and off its open doorways
  void WarnThroughRoom(const MonsterAttack& blow, float seconds, float pushes);   // shows all its way. pushes: summed up
  void StayInRoom(const MonsterAttack& blow);                                     // before each push
  void ReboundFrom(const Collider& other, vec2 point);                            // what it met, and where; only walls throw it back
  void Rebound(int axis);
  float Border(int axis) const;   // where it turns on its way
  vec2 moveVec{0};                // its way

  float SkillReach() const override { return SkillRange() * mulMoveSpeed; }
  float StrikeReach() const override;
  Routine MoveToPlayer() override;
  Routine AttackToPlayer() override;
  Routine SkillRoutine() override;
  float PushSeconds(float force) const override;
};
