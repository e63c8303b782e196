// A tower's boss: finds its way to the hero, strikes with a lunge, and from time to time uses its skill.
#pragma once
#include "bosses/skilled_monster_action.h"

class BossMonsterAction : public SkilledMonsterAction {
 public:
  std::vector<float> attackDist{2.1f, 4};       // from content: half of how far its strike and its skill reach
  void SetAttackBox() { AttackBoxRoutine(); }   // its strike's animation calls this

 protected:
  struct Strike {   // seconds and forces. Its blow falls 0.3 s before the end of the wind-up
    float windUp, rest, lunge, push;
  };
  virtual Strike StrikeNumbers() const { return {1.35f, 0.6f, 900, 3500}; }
  virtual float ChaseForce() const { return 520; }
  float SkillReach() const override { return 2 * attackDist[1]; }
  float StrikeReach() const override { return 2 * attackDist[0]; }

  vec2 InRoom(float fromLeft = 0, float fromRight = 0) const;   // anywhere in its room, but so far from these walls
  bool AppearBeside(bool right);                                // the hero, on that side if it is free; returns the side

  struct Pose {
    const char* name;
    float blow;   // seconds until it strikes
  };
  static constexpr Pose kStrike{"AttackAni", 1.05f}, kCast{"CastAni", 0.45f};
  void DrawBack(Pose pose, float seconds);   // stretched, so that its blow falls in time; then ani->speed is aniSpeed again

  void SetAniHit() override;
  Routine MoveToPlayer() override;
  Routine AttackToPlayer() override;
  virtual void WarnOfStrike(float seconds) const;   // until SetAttackBox
  virtual Routine AttackBoxRoutine();
  void StopAttack() override;

  void FindPath(vec2 to);       // seeking, until the answer comes
  vec2 FindPathAndGetDirec();   // to the next point of its path; 0 without one

  vec2 attackVec{0};   // the way of its strike
  std::vector<vec2> path;
  bool seeking = false;

 private:
  size_t currentWaypoint = 0;
};

class PlainBossMonsterAction : public BossMonsterAction {   // has no skill
  bool SkillServes() const override { return false; }
};
