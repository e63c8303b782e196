#include "items/item_info.h"
#include "platform/log.h"

// An item's kind follows from its code (item_codes.h).
ItemType ItemInfo::GetItemType(Item item) {
  int code = static_cast<int>(item);
  return code < 1 ? ItemType::Unknown : code < 20000 ? ItemType::Material : code < 100000 ? ItemType::UsingItem : ItemType::Equipment;
}
int ItemInfo::ItemRarity(Item item) { return GetItemType(item) == ItemType::Equipment ? static_cast<int>(item) % 10000 / 1000 : 0; }
void ItemInfo::ItemGetOkInitSetting() { *this = ItemInfo(); }
int64_t ItemInfo::GetItemOptionValue(ItemOption option) const {
  for (int i = 0; i < itemOptions.size(); ++i)
    if (itemOptions[i] == option) return itemType == ItemType::Equipment ? equipmentOptionValues[i] : itemOptionValues[i];
  return 0;
}
std::string ItemInfo::GetItemPath(Item) { NOT_BUILT("ItemInfo::GetItemPath"); return ""; }
std::string ItemInfo::GetFixedBaseWeaponSkillName(Item) { NOT_BUILT("ItemInfo::GetFixedBaseWeaponSkillName"); return ""; }
