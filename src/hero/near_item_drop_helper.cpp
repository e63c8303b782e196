#include "hero/near_item_drop_helper.h"
#include "core/auto_sell_rating_ui.h"
#include "core/drop_item_info.h"
#include "platform/registration.h"
#include "platform/scene.h"
#include "stages/plus_second_item.h"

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
