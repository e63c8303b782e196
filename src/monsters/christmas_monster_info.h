// Comes in the Christmas season: snowflakes, potions and more Vyre.
#pragma once
#include "monsters/monster_info.h"

class ChristmasMonsterInfo : public MonsterInfo {
 protected:
  void DropRewards() override;
};
