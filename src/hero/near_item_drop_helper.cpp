/*
 * Takes what a pet's trigger touches: time pick-ups are offered to the run, and item drops are
 * collected if the bag has room or auto-sell takes them.
 */
#include "hero/near_item_drop_helper.h"
#include "hero/auto_sell_rating_ui.h"
#include "hero/drop_item_info.h"
#include "hero/plus_second_item.h"
#include "platform/registration.h"
#include "platform/scene.h"

COMPONENT(NearItemDropHelper, FIELDS(), OPERATIONS());

void NearItemDropHelper::TriggerEnter(Collider& other) {
  if (other.Tagged("PlusTime")) other.Get<PlusSecondItem>()->OfferTime();
  auto drop = other.Tagged("Item") ? other.Get<DropItemInfo>() : nullptr;
  if (!drop || !PetsTake(*drop)) return;
  if (drop->BagHasRoom() || the<AutoSellRatingUI>().Sells(*drop->itemInfo)) drop->Collect();
}
bool NearItemDropHelper::PetsTake(const DropItemInfo& drop) {
  // The test for a missing itemInfo must come first, as the next two read through it.
  return drop.itemInfo && drop.itemInfo->ItemSetOk() && drop.itemInfo->item != ItemCode::TreasureChest && drop.SmartDropWants();
}
