// An enemy with a skill of its own. The skill rests until its target has been near for some seconds, then it takes its chances.
// A member says how far its strike and its skill reach, and writes SkillRoutine: BeginSkill, its deeds, EndSkill.
#pragma once
#include <map>
#include <string>
#include "monsters/super_armor_monster_action.h"

class SkilledMonsterAction : public SuperArmorMonsterAction {
 public:
  std::string skillObject;   // from content: the template of what its skill throws or raises
  int skillObjectNum = 1;
  bool skillOn = false;
  void UseSkill();                // now, whatever it does
  void DisableSkill() override;   // what it has thrown is gone

 protected:
  struct SkillRule {   // seconds, chances in tenths; from `late` on a second chance
    int rest = 7, chance = 4, late = 11, more = 8;
  };
  virtual SkillRule Rule() const { return {}; }
  virtual float SkillReach() const = 0;
  virtual float StrikeReach() const = 0;   // 0: not now
  virtual Routine SkillRoutine() { co_return; }
  virtual bool Busy() const { return false; }         // besides what keeps every enemy from deciding
  virtual bool SkillServes() const { return true; }   // now

  virtual void DecideWithSkill();
  bool SkillIsDue() const;   // by time and by chance
  void BeginSkill(bool armored = true);
  struct SkillEnd : Wait {
    SkilledMonsterAction* who;
    void await_resume() const { who->skillOn = false; }
  };
  SkillEnd EndSkill(float rest = 0.6f, int delay = 0);   // co_await EndSkill(); delay: where delayCnt goes on
  Object& NextSkillObject(vec2 place);                   // in turn, shown there
  Object& Throw(const char* path, vec2 place);           // a free copy of another thing of its own, shown there
  int Thrown(const char* path) const;                    // how many are there now
  // Shows on the floor what will be hit in so many seconds. pushes: the forces that carry the blow along, summed up.
  void Warn(const MonsterAttack& blow, float seconds, vec2 pushes = vec2(0)) const;
  float Flight(float pushes) const;   // how far they carry it
  template <class Force> static float Summed(int pushes, Force force) {
    float sum = 0;
    for (int i = 0; i < pushes; ++i) sum += force(i);
    return sum;
  }
  void LetGo();   // the strength it has gathered: seen
  BigInt SkillDamage(double share) const { return mInfo->amountPower.Scaled(share); }

  void Wake() override;
  void Disable() override;
  void Destroyed() override;
  void SetAniDeath() override;
  Routine CheckPattern() override;
  void PushPlusOffOption() override;

 private:
  std::map<std::string, std::vector<Ref<Object>>> pools;   // what it throws, by template
  size_t turn = 0;
};
