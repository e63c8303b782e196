// What big bosses share: they come closer, strike with a lunge, and from time to time use their skill. Each derives from this.
#pragma once
#include "monsters/super_armor_monster_action.h"

class BossMonsterAction : public SuperArmorMonsterAction {
 public:
  std::vector<float> attackDist{1.6f, 4};                 // from content: how far its strike and its skill reach
  bool skillOn = false;
  void SetAttackBox();                                    // its strike's animation calls this

 protected:
  // How long the skill rests, and its chances in tenths: `chance` from then on, `more` on top after some time.
  struct SkillRule { int rest, chance, late, more; };
  struct Strike { float windUp, rest, lunge, push; };
  virtual SkillRule Rule() const { return {7, 4, 11, 8}; }
  virtual Strike StrikeNumbers() const { return {1.35f, 0.6f, 900, 3500}; }
  virtual float ChaseForce() const { return 520; }
  virtual bool Busy() const { return false; }
  virtual void UseSkill() {}                              // starts it; it ends with EndSkill
  virtual void StopSkill() {}

  void BeginSkill();
  void EndSkill();
  void Disable() override;
  void SetAniDeath() override;
  void SetAniHit() override;
  Routine CheckPattern() override;
  Routine MoveToPlayer() override;
  Routine AttackToPlayer() override;
  void StopAttack() override;
  void PushPlusOffOption() override;

  vec2 attackVec{0};

 private:
  bool ChoosesSkill() const;
  Routine AttackBoxRoutine();
};
