// What the hero wears: three presets, and the totals of all options.
#pragma once
#include "items/item_info.h"
#include "platform/component.h"

class EquipmentManager : public Component {
 public:
  int nowPresetNum = 0;
  int ChangePossibleOtherPreset() const;                  // the next one that holds something; -1: none
  void ChangePreset(int preset);
  enum class EquipmentSlot { None, Weapon0, Weapon1, Armor, Head, Shoes, Ring0, Ring1, Necklace, Weapon2, Earring, End };

  int64_t GetEquipmentOption(ItemOption option) const;    // the total over everything worn
  int64_t GetEquipmentPower(ItemOption option, int slot) const;   // Attack, with the weapon of that slot alone
  int GetEquipedArmorLevel() const;
  int GetWeaponSkill(int slot) const;
  ItemPtr GetItemInfoWithEquipSlot(EquipmentSlot slot) const;
  void ChangePlayerModelWeapon(int slot, bool skillChange);

  double decreaseDamagePer = 0, normalSpPlusPer = 0, fireSpPlusPer = 0, iceSpPlusPer = 0, lightningSpPlusPer = 0;
  int dontFrozen = 0, redCounterAttack = 0, fireArmor = 0, resurrection = 0;
  int normalSkUp = 0, fireSkUp = 0, iceSkUp = 0, lightningSkUp = 0, allSkUp = 0;
  int weaponNum = 2;                                      // open weapon slots
};
