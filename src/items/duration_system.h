// Timed buffs, counted in whole seconds of game time.
#pragma once
#include "platform/component.h"

class DurationSystem : public Component {
 public:
  enum class CheckType { MoveSpeedPotion, ExpPotion, GoldPotion, DropPotion, TimeOfArcher, PetSoulDamageUp, PetFireDamageUp, PetWaterDamageUp,
                         PetShield, PetLightningDamageUp, PetBossDamageUp, PetMoveSpeedUp, PetChristmasMoveSpeedUp, End };
  int GetValueDuration(CheckType type) const;             // seconds left
  void SetValueAndCheckDuration(CheckType type);          // starts it
  void ForceZeroDuration(CheckType type);
};
