// Drinks potions by itself.
#pragma once
#include "platform/component.h"

class AutoUsePotion : public Component {
 public:
  int GetTargetHp() const;                                // drinks at this health and below; -1: off
  int GetTargetMp() const;
};
