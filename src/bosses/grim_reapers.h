// The three reapers of one goddess dungeon. When one has lost a quarter of its health, another steps out of it.
#pragma once
#include "bosses/boss_monster_action.h"
#include "monsters/boss_monster_info.h"

class RedGrimReaperMonsterInfo : public ForeignBossMonsterInfo {
 public:
  int girmReaperType = 0;   // which one splits off: 0 scythe, 1 bow, 2 staff, 3 none
  void SetMonster(bool elite, bool haveItem) override;
  void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) override;

 private:
  int splitCnt = 0;
};

class RedGrimReaperMonsterAction : public BossMonsterAction {   // the scythe: appears beside the hero and strikes
  float SkillReach() const override { return 2 * attackDist[0]; }
  SkillRule Rule() const override { return {0, 10, 0, 10}; }
  float ChaseForce() const override { return 700; }
  Routine SkillRoutine() override;
};
class RedGrimReaperBowMonsterAction : public PlainBossMonsterAction {   // plain blows, slow and hard
  Strike StrikeNumbers() const override { return {1.5f, 1.1f, 1000, 3400}; }
  float ChaseForce() const override { return 660; }
};
class RedGrimReaperStaffMonsterAction : public BossMonsterAction {   // keeps away, and heals the one of the three that needs it most
  void DecideWithSkill() override;
  bool WantsToHeal() const;
  Ref<MonsterInfo> Weakest() const;
  Routine MoveToPlayer() override;
  Routine SkillRoutine() override;
  void PushPlusOffOption() override;
  void SetAniDeath() override;
  void Disable() override;
  std::vector<Ref<MonsterInfo>> group;
};
