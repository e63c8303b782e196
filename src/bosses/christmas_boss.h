// The boss of the Christmas season runs about, and strikes wherever it steps out of the snow.
#pragma once
#include "bosses/boss_monster_action.h"
#include "monsters/boss_monster_info.h"

class ChristmasBossMonsterInfo : public ForeignBossMonsterInfo {
 public:
  void SetBossName() override;
  void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) override;

 protected:
  void DropRewards() override;
};

class ChristmasBossMonsterAction : public BossMonsterAction {
  Strike StrikeNumbers() const override { return {1.4f, 0.45f, 0, 0}; }
  Routine CheckPattern() override;
  Routine MoveToPlayer() override;
  Routine AttackToPlayer() override;
  bool FarPlace(vec2& place) const;   // away from it, and no nearer to itself than to the hero
};
