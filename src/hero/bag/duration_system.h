// Timed buffs: they count game time, and the HUD shows their seconds.
#pragma once
#include <array>
#include "items/item_codes.h"
#include "platform/widgets/widget.h"

// Each has an entry of its name on the HUD.
NAMED_ENUM(BuffType, MoveSpeedPotion, DropPotion, ExpPotion, GoldPotion, PetSoulDamageUp, PetFireDamageUp, PetWaterDamageUp,
           PetLightningDamageUp, PetShield, PetBossDamageUp, PetMoveSpeedUp, TimeOfArcher, PetChristmasMoveSpeedUp, End);
enum class PetType;

class DurationSystem : public Component {
 public:
  using CheckType = BuffType;
  static constexpr int durationChkNum = static_cast<int>(CheckType::End), durationStandTime = 1800, petStandTime = 60, shieldTime = 20;

  int GetValueDuration(CheckType type) const { return (tenths.at(static_cast<int>(type)) + 9) / 10; }   // seconds left
  void SetValueAndCheckDuration(CheckType type);                                                        // starts it, or starts it again
  void ForceZeroDuration(CheckType type);                                                               // only stops it
  static CheckType OfPet(PetType pet);   // begins again as long as the pet is there; End: it lends none

 private:
  void Start() override;
  Routine DurationChecker();
  Routine DotOneCheckStartUseBuffPotion();
  void End(CheckType type);
  void Apply(CheckType type);   // who reads this buff looks again
  void UsePotion(ItemCode potion);
  void Show(CheckType type);
  Ref<Object> Entry(CheckType type) const;

  std::array<int, durationChkNum> tenths{};   // of a second, left: with whole ones the shortest would lose up to half its time
};
