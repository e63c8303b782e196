// What the hero wears: three presets of ten slots, of which one counts, and the totals of all its options.
#pragma once
#include <array>
#include "items/item_info.h"
#include "platform/objects/object.h"

class EquipmentManager : public Component {
 public:
  enum class EquipmentSlot { None, Weapon0, Weapon1, Armor, Head, Shoes, Ring0, Ring1, Necklace, Weapon2, Earring, End };
  static constexpr int equipNum = 11, presetNum = 3;
  static constexpr std::array weaponSlots{EquipmentSlot::Weapon0, EquipmentSlot::Weapon1, EquipmentSlot::Weapon2};
  int nowPresetNum = 0;
  int weaponNum = 2;   // open weapon slots

  // ---- putting on and off
  bool EquipItem(EquipmentSlot slot, ItemPtr item);               // none: takes it off
  EquipmentSlot GetEquipPossibleSlot(EquipmentType type) const;   // the free one of a weapon or ring
  void ChangePreset(int setNum);
  int GetNowPresetNum() const { return nowPresetNum; }
  bool IsEmpty(int preset) const { return equipItemInfos[preset].empty(); }
  int ChangePossibleOtherPreset() const;   // the next one that holds something; -1: none
  void SetWeaponNumber();
  int GetWeaponNumber() const { return weaponNum; }
  bool DeleteAndCreateNewItemInfoWithJewel(EquipmentSlot slot, const ItemPtr& origin, ItemPtr changed);

  // ---- asking
  ItemPtr GetItemInfoWithEquipSlot(EquipmentSlot slot) const;
  ItemPtr Weapon(int n) const { return GetItemInfoWithEquipSlot(weaponSlots[n == 1 || n == 2 ? n : 0]); }
  ItemPtr GetItemInfoWithEquipType(EquipmentType type) const;
  int GetItemRarity(int slot) const;
  int GetEquipedArmorLevel() const;
  SkillName GetWeaponSkill(int slot) const;
  bool GetUpgradePossibleEquipment() const;

  // ---- totals over everything worn (equipment_totals.cpp)
  int64_t GetEquipmentOption(ItemOption option) const;
  int64_t GetEquipmentPower(ItemOption option, int slot) const;   // Attack, with the weapon of that slot alone
  void SetItemOption(const ItemPtr& item);                        // the hero's numbers follow all options of the item
  void ForceResetOption(ItemOption option);
  void CheckAndSetOptions(const ItemPtr& item, ItemOption beforeOption);   // an item was changed while worn
  void ResetChangeEquipmentOptions();
  double decreaseDamagePer = 0, normalSpPlusPer = 0, fireSpPlusPer = 0, iceSpPlusPer = 0, lightningSpPlusPer = 0;
  int dontFrozen = 0, redCounterAttack = 0, fireArmor = 0, resurrection = 0;
  int normalSkUp = 0, fireSkUp = 0, iceSkUp = 0, lightningSkUp = 0, allSkUp = 0;

  // ---- what is seen
  void ResetModel();   // the hero on the inventory screen
  void ResetAdvancedOptions() { ResetModel(); }
  void ChangePlayerModelWeapon(int weapon, bool skillChange);

  // ---- saves. Changes are written once at the end of the step.
  void SaveEquipment() { unsaved = true; }
  void LoadEquipment();
  std::string GetSaveEquipmentStringWithCloud() const;
  static bool CanRead(const std::string& text);   // a copy from elsewhere, whole
  void LoadEquipmentWithCloud(const std::string& text);
  void DeleteAllDatas();

 private:
  struct Worn {
    ItemPtr item;
    EquipmentSlot slot;
  };
  using Presets = std::array<std::vector<Worn>, presetNum>;
  void Start() override;
  void AfterAnimation() override;
  static bool Read(const Json& record, Presets& presets);   // false: something in it can't be worn, and is left out
  const std::vector<Worn>& Now() const { return equipItemInfos[nowPresetNum]; }
  ItemPtr TakeOff(EquipmentSlot slot);
  void SetSkill(EquipmentSlot slot);   // of a weapon slot: casts what the weapon there can
  void SetWeaponSkills();

  Presets equipItemInfos;
  Ref<Object> playerModelTfInUI;
  bool unsaved = false;
};
