#include "hero/loot/near_item_drop_helper.h"
#include "hero/loot/auto_sell_rating_ui.h"
#include "hero/loot/drop_item_info.h"
#include "hero/loot/plus_second_item.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(NearItemDropHelper, FIELDS(), OPERATIONS());

void NearItemDropHelper::TriggerEnter(Collider& other) {
  if (other.Tagged("PlusTime")) other.Get<PlusSecondItem>()->OfferTime();
  auto drop = other.Tagged("Item") ? other.Get<DropItemInfo>() : nullptr;
  if (!drop || !PetsTake(*drop)) return;
  if (drop->BagHasRoom() || the<AutoSellRatingUI>().Sells(*drop->itemInfo)) drop->Collect();
}
bool NearItemDropHelper::PetsTake(const DropItemInfo& drop) {
  return drop.itemInfo && drop.itemInfo->ItemSetOk() && drop.itemInfo->item != ItemCode::TreasureChest && drop.SmartDropWants();
}
