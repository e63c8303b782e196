/*
 * Passes the name of each call to NOT_BUILT and returns a fixed value: 0 for totals, levels and
 * skills, null for a worn item. No method touches the public fields, so they hold their defaults
 * until other code sets them.
 */
#include "items/equipment_manager.h"
#include "platform/log.h"
#include "platform/registration.h"

int64_t EquipmentManager::GetEquipmentOption(ItemOption) const { NOT_BUILT("EquipmentManager::GetEquipmentOption"); return 0; }
int64_t EquipmentManager::GetEquipmentPower(ItemOption, int) const { NOT_BUILT("EquipmentManager::GetEquipmentPower"); return 0; }
int EquipmentManager::GetEquipedArmorLevel() const { NOT_BUILT("EquipmentManager::GetEquipedArmorLevel"); return 0; }
int EquipmentManager::GetWeaponSkill(int) const { NOT_BUILT("EquipmentManager::GetWeaponSkill"); return 0; }
ItemPtr EquipmentManager::GetItemInfoWithEquipSlot(EquipmentSlot) const { NOT_BUILT("EquipmentManager::GetItemInfoWithEquipSlot"); return nullptr; }
void EquipmentManager::ChangePlayerModelWeapon(int, bool) { NOT_BUILT("EquipmentManager::ChangePlayerModelWeapon"); }
COMPONENT(EquipmentManager, FIELDS(), OPERATIONS());
// Returns -1 rather than 0, because 0 is a valid preset number, the one nowPresetNum starts with.
int EquipmentManager::ChangePossibleOtherPreset() const { NOT_BUILT("EquipmentManager::ChangePossibleOtherPreset"); return -1; }
void EquipmentManager::ChangePreset(int) { NOT_BUILT("EquipmentManager::ChangePreset"); }
