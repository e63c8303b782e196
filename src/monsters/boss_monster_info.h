// A boss's numbers: an enemy with a name of its own.
#pragma once
#include "monsters/monster_info.h"

class BossMonsterInfo : public MonsterInfo {
 public:
  std::string bossName;                                   // as its health bar shows it
  virtual void SetBossName() {}                           // rebuilds it in the language of now
};
