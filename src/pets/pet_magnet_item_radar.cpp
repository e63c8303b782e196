/*
 * Reacts to what enters the pet's trigger and pulls time bonuses, and those items that pets take
 * and the hero can use or sell, to the pet.
 */
#include "pets/pet_magnet_item_radar.h"
#include "hero/bag/inventory_manager.h"
#include "hero/loot/auto_sell_rating_ui.h"
#include "hero/loot/drop_item_info.h"
#include "hero/loot/near_item_drop_helper.h"
#include "hero/loot/plus_second_item.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(PetMagnetItemRadar, FIELDS(), OPERATIONS());

void PetMagnetItemRadar::TriggerEnter(Collider& other) {
  if (other.Tagged("PlusTime")) other.Get<PlusSecondItem>()->MagnetItem(&object());
  auto drop = other.Tagged("Item") ? other.Get<DropItemInfo>() : nullptr;
  if (!drop || !NearItemDropHelper::PetsTake(*drop)) return;
  const ItemInfo& item = *drop->itemInfo;
  auto& bag = the<InventoryManager>();
  // A full bag still takes an item that is not equipment, as long as there is room for at least
  // one more of it.
  bool fits = !bag.IsFull() || (item.itemType != ItemType::Equipment && bag.GetRemainPossibleItemNum(item.item) >= 1);
  if (fits || the<AutoSellRatingUI>().Sells(item)) drop->MagnetItem(&object());
}
