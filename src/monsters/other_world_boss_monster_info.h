// The lord of an other world: while gates stand, its shield takes every hit; after that a single hit takes only a small share.
#pragma once
#include "monsters/boss_monster_info.h"

class OtherWorldBossMonsterInfo : public ForeignBossMonsterInfo {
 public:
  void SetShield(int parts);
  void DestroyShield();   // one part breaks
  bool GetNowShieldOn() const { return shieldCount > 0; }
  void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) override;

 private:
  void ShowParts();
  int shieldCount = 0;
};
