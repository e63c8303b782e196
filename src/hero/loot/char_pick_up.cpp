// Takes the nearest thing on the floor.
#include "hero/bag/inventory_manager.h"
#include "hero/body/char_controller.h"
#include "hero/loot/drop_item_info.h"
#include "hero/loot/item_radar.h"
#include "platform/objects/scene.h"

void CharController::GetItemFunc() {
  auto drop = Find("ItemRadar")->Get<ItemRadar>()->GetItemTfInRadar(0);
  auto info = drop ? drop->Get<DropItemInfo>() : nullptr;
  if (!info || !info->itemInfo || !info->itemInfo->ItemSetOk()) return;
  if (info->itemInfo->item == ItemCode::TreasureChest) return Tell(ChestTouched{});
  if (info->BagHasRoom()) info->Collect(!the<InventoryManager>().IsFull());   // what only tops up a stack isn't counted
  else info->ReplayAnimator();
}
