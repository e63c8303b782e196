#include "hero/near_item_drop_helper.h"
#include "core/auto_sell_rating_ui.h"
#include "core/drop_item_info.h"
#include "core/environment_set.h"
#include "core/sound_effect_manager.h"
#include "input_ui/char_control_ui.h"
#include "items/inventory_manager.h"
#include "platform/registration.h"
#include "platform/scene.h"
#include "stages/plus_second_item.h"
#include "stages/slime_monster_regen_system.h"

COMPONENT(NearItemDropHelper, FIELDS(), OPERATIONS());

static Ref<SlimeMonsterRegenSystem> SlimeDungeon() {
  auto spawner = FindInScene("SlimeRegenManager(Clone)");
  return spawner ? spawner->Get<SlimeMonsterRegenSystem>() : nullptr;
}

bool NearItemDropHelper::PetsTake(const ItemInfo& item) {
  if (item.itemType != ItemType::Equipment) return item.item != ItemCode::TreasureChest;
  const bool wanted[] = {EnvironmentSet::smartDropNormal, EnvironmentSet::smartDropRare, EnvironmentSet::smartDropUnique,
                         EnvironmentSet::smartDropLegend};
  int rarity = item.ThisItemRarity();
  return rarity > 3 || wanted[rarity];
}
bool NearItemDropHelper::Sells(const ItemInfo& item) {
  return item.itemType == ItemType::Equipment && the<AutoSellRatingUI>().GetAutoSellRating(item.ThisItemRarity());
}

void NearItemDropHelper::TriggerEnter(Collider& other) {
  if (other.Tagged("PlusTime")) TakeTime(other.object());
  auto drop = other.Tagged("Item") ? other.Get<DropItemInfo>() : nullptr;
  if (!drop || !drop->itemInfo || !drop->itemInfo->ItemSetOk() || !PetsTake(*drop->itemInfo)) return;
  auto& bag = the<InventoryManager>();
  ItemPtr item = drop->itemInfo->ItemInfoClone();
  bool sell = Sells(*item), equipment = item->itemType == ItemType::Equipment;
  int64_t count = equipment ? 1 : item->GetItemOptionValue(ItemOption::Number);
  if (bag.IsFull() && !sell && (equipment || bag.GetRemainPossibleItemNum(item->item) < count)) return;

  if (drop->isDungeonReward)
    if (auto slimes = SlimeDungeon()) slimes->AddEarnedItem(item->item, count);
  drop->itemInfo->ItemGetOkInitSetting();
  drop->DisableItem();
  if (sell) {
    bag.QuickSellEquipmentItem(item);
    the<SoundEffectManager>().UseGoldSound();
    return;
  }
  bag.GetItem(item, true);
  the<CharControlUI>().GetItemInfoView(item);
  the<SoundEffectManager>().UseGetItemSound();
}

void NearItemDropHelper::TakeTime(Object& pickUp) {
  auto time = pickUp.Get<PlusSecondItem>();
  auto slimes = SlimeDungeon();
  auto taken = time->TryGetItem();
  if (!taken.isValid || !slimes) return;
  if (slimes->ValidateAndAddTime(taken.seconds)) time->DisableItem(true);
  else time->RestoreItem();
}
