// Drinks potions by itself.
#pragma once
#include "platform/component.h"

class AutoUsePotion : public Component {
 public:
  bool autoReUseBuffOk = false, autoStartUseBuffOk = false;   // drinks buff potions again, and at the start
  int GetTargetHp() const;                                // drinks at this health and below; -1: off
  int GetTargetMp() const;
};
