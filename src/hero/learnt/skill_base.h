// What all weapon skills share. Each has a template with its own class; SkillManager keeps copies, activates one for a cast and
// calls SetAttack. The copy hides itself when it is done.
#pragma once
#include "hero/arrows/hits.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "items/skill_names.h"

class SkillBase : public Component {
 public:
  void SetAttack(BigInt dam);   // before the bonus of the skill's element
  void SetTargetingOn(bool on) { targetingOn = on; }
  SkillName skill = SkillName::None;   // its element and its hit effect are that one's
  float protects = 0.32f;              // seconds at the start in which nothing hurts the hero

 protected:
  void Wake() override;
  virtual void Reset() {}         // what the last cast left
  virtual double Bonus() const;   // of its element
  virtual Routine AttackRoutine() = 0;

  // ---- the steps of a cast. After aiming it waits a step, so that the bow has turned.
  void Begin(float lockOut, const char* animation = "");   // "": the two usual ones in turn
  void PlayAnimation(const char* animation = "");
  void Aim();                // at the nearest monster or the way the hero moves
  float ShotAngle() const;   // the way the bow points
  vec2 BowCenter() const;
  vec2 StandBeforeBow(float distance);   // pointing the same way, which it returns
  void Recoil(float power, int shake);
  void Shake(int preset);   // of the camera, if the player wants it; -1: none

  void Strike(Enemy& monster, Collider& hitBox, const BigInt& dam, vec2 push, bool freeze, float effectChance = 1);

  Ref<PlayerInfo> pInfo;
  Ref<CharController> charController;
  BigInt damage;
  HitList attackedColList;
  bool targetingOn = false;

 private:
  Routine DivineTime();
};
