// The common monsters of other worlds: what they leave may be of any tower.
#pragma once
#include "monsters/monster_info.h"

class OtherWorldMonsterInfo : public MonsterInfo {
 protected:
  void DropRewards() override;
};
