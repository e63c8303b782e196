// The twelve pets: which are owned, which follow the hero in the four slots, and what bonuses they lend.
#pragma once
#include <array>
#include "platform/component.h"
#include "platform/enum_names.h"

// The names form the templates "Prefabs/Pet/..." and the keys "Have...".
NAMED_ENUM(PetType, LittleAngel, LittleDevil, LittleGrimReaper, SoulFairy, FireFairy, WaterFairy, LightningFairy,
           LittleDemonDragon, TornadoFairy, MerchantFairy, ChristmasTreeFairy, LittleRudolph, End);

class PetManager : public Component {
 public:
  using PetType = ::PetType;
  static constexpr int maxPetNum = 12, maxSetNum = 4;

  void CheckAndSetHavePet();
  bool GetHavePet(int n) const;
  void SetPet(int n, int slot);
  void UnsetPet(int n);
  int GetNowPossibleSlot() const;
  bool IsNowSettingPet(int n) const;
  bool IsNowSameNowSetPetNum(PetType type) const { return IsNowSettingPet(static_cast<int>(type)); }
  int GetNowSetPetNum(int slot) const { return nowSetPetNum.at(slot); }   // -1: empty
  void SetLatestSetPetNum(int n, int slot);
  int GetLatestSetPetNum() const { return latestSetPetNum; }
  bool ChangeLatestSetPet();
  bool CheckViewQuickChangeBt() const;
  void ChangeStageEffect();
  void SetInfoWithCloud();
  void ResetMagnetAndGetDropItem();
  void ResetGetItem();

  float GetSoulSpDamagePlusPer() const;
  float GetFireSpDamagePlusPer() const;
  float GetIceSpDamagePlusPer() const;
  float GetLightningSpDamagePlusPer() const;
  float GetBossDamagePlusPer() const;
  float GetMoveSpeedPlusPer() const;

 private:
  std::array<int, maxSetNum> nowSetPetNum{-1, -1, -1, -1};
  int latestSetPetNum = -1, latestSetPetSlotNum = 3;
};
