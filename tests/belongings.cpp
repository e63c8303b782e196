/*
 * Hands the hero an item, or a ring with a single option that he puts on at once.
 */
#include "belongings.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "platform/objects/scene.h"

ItemPtr Put(int level, ItemCode item, int count) {
  auto& bag = the<InventoryManager>();
  bag.GetItem(ItemInfo::New(level, item, count), false);
  return bag.GetItemInfo(bag.GetCurInvenNum() - 1);
}
ItemPtr WearRing(ItemOption option, int64_t value) {
  ItemPtr ring = Put(1, ItemCode::Ring0000);
  // Count, options and values must agree: one of each, replacing whatever was there.
  ring->itemOptionNum = 1, ring->itemOptions = {option}, ring->equipmentOptionValues = {value};
  the<EquipmentManager>().EquipItem(EquipmentManager::EquipmentSlot::Ring0, ring);
  return ring;
}
