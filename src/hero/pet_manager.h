// The pets: which are owned, which follow the hero in the four slots, and what bonuses they lend.
#pragma once
#include <array>
#include "platform/objects/enum_names.h"
#include "platform/objects/object.h"

// The names form the templates "Prefabs/Pet/..." and the keys "Have...".
NAMED_ENUM(PetType, LittleAngel, LittleDevil, LittleGrimReaper, SoulFairy, FireFairy, WaterFairy, LightningFairy, LittleDemonDragon,
           TornadoFairy, MerchantFairy, ChristmasTreeFairy, LittleRudolph, End);

class PetManager : public Component {
 public:
  using PetType = ::PetType;
  static constexpr int maxPetNum = static_cast<int>(PetType::End), maxSetNum = 4;

  void CheckAndSetHavePet();
  bool GetHavePet(int n) const { return n >= 0 && n < maxPetNum && have[n]; }
  void SetPet(int n, int slot);   // a pet that can't be set there only empties the slot
  void UnsetPet(int n);
  int GetNowPossibleSlot() const;   // with all full, the one that changed last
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
  void ResetGetItem() { ResetMagnetAndGetDropItem(); }

  float GetSoulSpDamagePlusPer() const { return Bonus(PetType::SoulFairy, 0.2f); }
  float GetFireSpDamagePlusPer() const { return Bonus(PetType::FireFairy, 0.2f); }
  float GetIceSpDamagePlusPer() const { return Bonus(PetType::WaterFairy, 0.2f); }
  float GetLightningSpDamagePlusPer() const { return Bonus(PetType::LightningFairy, 0.2f); }
  float GetBossDamagePlusPer() const { return Bonus(PetType::LittleDemonDragon, 0.2f); }
  float GetMoveSpeedPlusPer() const { return Bonus(PetType::TornadoFairy, 0.25f) + Bonus(PetType::LittleRudolph, 0.2f); }

 private:
  void Wake() override;
  void Start() override;
  float Bonus(PetType type, float amount) const { return IsNowSameNowSetPetNum(type) ? amount : 0; }
  static void MoveSingleSlot();
  void SetStoredPets();
  void SetSlot(int slot, int n);
  void RemoveFrom(int slot);
  void PlaceBesideHero(int slot);
  void SetEffects(int n, int slot, bool on);
  void PlaceMagnet();

  std::array<bool, maxPetNum> have{};
  std::array<int, maxSetNum> nowSetPetNum{-1, -1, -1, -1};
  std::array<Ref<Object>, maxSetNum> nowSetPet, petEffect;   // the pet, and its glow on the hero
  int latestSetPetNum = -1, latestSetPetSlotNum = 3;         // the pet that was removed last
};
