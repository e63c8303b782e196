/*
 * Draws time pick-ups and item drops that enter the radar to this pet. A drop comes only if the
 * pet may take it and it can be stored or auto-sold.
 */
#include "hero/pet_magnet_item_radar.h"
#include "core/auto_sell_rating_ui.h"
#include "core/drop_item_info.h"
#include "hero/near_item_drop_helper.h"
#include "items/inventory_manager.h"
#include "platform/registration.h"
#include "platform/scene.h"
#include "stages/plus_second_item.h"

COMPONENT(PetMagnetItemRadar, FIELDS(), OPERATIONS());

void PetMagnetItemRadar::TriggerEnter(Collider& other) {
  if (other.Tagged("PlusTime")) other.Get<PlusSecondItem>()->MagnetItem(&object());
  auto drop = other.Tagged("Item") ? other.Get<DropItemInfo>() : nullptr;
  if (!drop || !NearItemDropHelper::PetsTake(*drop)) return;
  const ItemInfo& item = *drop->itemInfo;
  auto& bag = the<InventoryManager>();
  // A full bag can still take things other than equipment, as long as there is room for at least
  // one more of that item.
  bool fits = !bag.IsFull() || (item.itemType != ItemType::Equipment && bag.GetRemainPossibleItemNum(item.item) >= 1);
  if (fits || the<AutoSellRatingUI>().Sells(item)) drop->MagnetItem(&object());
}
