// A gate of an other world: sends monsters while the hero is near. Its fall breaks a part of the lord's shield, and something comes out.
#pragma once
#include "monsters/monster_action.h"
#include "monsters/other_world_boss_monster_info.h"

class CreationObjectMonsterInfo : public MonsterInfo {
 public:
  void SetTargetMonsterInfo(Ref<OtherWorldBossMonsterInfo> boss) { targetOtherWorldBossMonsterInfo = boss; }

 private:
  void Enable() override;                            // its health is seen from the start,
  Routine HealthBarCount() override { co_return; }   // as long as it lives
  void CountDeath() override { CountForFloor(); }
  Routine DeathRoutine() override;
  Ref<OtherWorldBossMonsterInfo> targetOtherWorldBossMonsterInfo;
};

class CreationObjectMonsterAction : public MonsterAction {   // nothing moves it
 public:
  void FrozenShakeAni() override {}
  void FrozenMonster(bool) override {}
  void PushMonster(vec2) override {}

 private:
  Routine CheckPattern() override;
  Routine AttackToPlayer() override;
};
