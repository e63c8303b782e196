// Takes the nearest thing on the floor.
#include "core/auto_sell_rating_ui.h"
#include "core/drop_item_info.h"
#include "core/item_radar.h"
#include "core/sound_effect_manager.h"
#include "dungeon/treasure_chest_ui.h"
#include "hero/char_controller.h"
#include "input_ui/char_control_ui.h"
#include "items/inventory_manager.h"
#include "platform/scene.h"
#include "stages/slime_monster_regen_system.h"

void CharController::GetItemFunc() {
  auto drop = Find("ItemRadar")->Get<ItemRadar>()->GetItemTfInRadar(0);
  auto info = drop ? drop->Get<DropItemInfo>() : nullptr;
  if (!info || !info->itemInfo || !info->itemInfo->ItemSetOk()) return;
  // A chest opens its panel and ends here, before the bag is looked at, so a full bag doesn't stop
  // it.
  if (info->itemInfo->item == ItemCode::TreasureChest) {
    the<TreasureChestUI>().SetTreasureContentsAndOpnePanel();
    return;
  }
  auto& bag = the<InventoryManager>();
  ItemPtr item = info->itemInfo->ItemInfoClone();
  bool equipment = item->itemType == ItemType::Equipment, full = bag.IsFull();
  int64_t count = equipment ? 1 : item->GetItemOptionValue(ItemOption::Number);
  // A full bag still takes a countable item if its remaining room is enough: with room for 5, a
  // drop of 5 passes and one of 6 is refused. Equipment is always refused then, even if it would
  // be sold at once below.
  if (full && (equipment || bag.GetRemainPossibleItemNum(item->item) < count)) {
    info->ReplayAnimator();
    return;
  }
  if (!full && info->isDungeonReward)
    if (auto slimes = FindInScene("SlimeRegenManager(Clone)")) slimes->Get<SlimeMonsterRegenSystem>()->AddEarnedItem(item->item, count);
  // The item was cloned above, before the drop is reset and disabled here; from now on only the
  // clone is used.
  info->itemInfo->ItemGetOkInitSetting();
  info->DisableItem();
  if (equipment && the<AutoSellRatingUI>().GetAutoSellRating(item->ThisItemRarity())) {
    // Sold equipment skips the bag, the item view and the sound.
    bag.QuickSellEquipmentItem(item);
    return;
  }
  bag.GetItem(item, true);
  the<CharControlUI>().GetItemInfoView(item);
  the<SoundEffectManager>().UseGetItemSound();
}
