// What the player has put into the next slime run. SlimeDungeonPopupUI fills it.
#pragma once
#include <array>
#include "platform/objects/object.h"

class SlimeRunChoice : public Component {
 public:
  enum class PlusDungeonOption { Exp, Gold, Drop, Time, Vyre };
  int dungeonBossType = 0;   // which of the two bosses waits there
  int GetDungeonBossType() const { return dungeonBossType; }
  int GetPlusDungeonOption(PlusDungeonOption option) const { return run.at(static_cast<int>(option)); }   // of the last run

 protected:
  std::array<int, 5> run{};
};
