#include "hero/loot/drop_item_info.h"
#include "core/environment_set.h"
#include "core/magnet.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/loot/auto_sell_rating_ui.h"
#include "platform/bodies/collider.h"
#include "platform/drawing/animator.h"
#include "platform/drawing/effects.h"
#include "platform/drawing/sprite_renderer.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(DropItemInfo, FIELDS(), OPERATIONS());

void DropItemInfo::Drop(ItemPtr item, ivec2 room, vec2 place, float dropDelay, bool isReward) {
  itemInfo = item, roomPos = room, MagnetTargetTf = nullptr;
  object().SetPosition(place);
  Find("Pivot/Img")->Get<SpriteRenderer>()->picture = item->GetItemPath();
  Find("Glow")->Get<Particles>()->effect = "drop-" + std::to_string(std::min(item->ThisItemRarity(), 3));
  object().SetActive(true);
  isDungeonReward = isReward;
  SetDropRoutine(dropDelay);
}
Routine DropItemInfo::SetDropRoutine(float delay) {   // nobody sees it meanwhile
  Get<Collider>()->SetOn(false);
  co_await Seconds(delay);
  Get<Collider>()->SetOn(true);
}
void DropItemInfo::Disable() {   // also hidden with its room
  isDungeonReward = false;
  Get<Collider>()->SetOn(true);
}
void DropItemInfo::DisableItem() {
  itemInfo = nullptr;
  object().SetActive(false);
}
ItemPtr DropItemInfo::Take(bool counts) {
  ItemPtr item = itemInfo->ItemInfoClone();
  if (isDungeonReward && counts) Tell(RewardTaken{item});
  itemInfo->ItemGetOkInitSetting();   // who still lists it sees no item
  DisableItem();
  return item;
}
bool DropItemInfo::BagHasRoom() const { return the<InventoryManager>().HasRoomFor(*itemInfo); }
void DropItemInfo::Collect(bool counts) {
  auto& bag = the<InventoryManager>();
  ItemPtr item = Take(counts);
  if (the<AutoSellRatingUI>().Sells(*item)) {
    bag.QuickSellEquipmentItem(item);
    the<SoundEffectManager>().UseGoldSound();
    return;
  }
  bag.GetItem(item, true);
  Tell(ItemTaken{item});
  the<SoundEffectManager>().UseGetItemSound();
}
void DropItemInfo::ReplayAnimator() {
  Find("Pivot")->Get<Animator>()->Replay("replay");
  the<SoundEffectManager>().UseDropItemSound();
}
bool DropItemInfo::SmartDropWants() const {
  const bool wanted[] = {EnvironmentSet::smartDropNormal != 0, EnvironmentSet::smartDropRare != 0, EnvironmentSet::smartDropUnique != 0,
                         EnvironmentSet::smartDropLegend != 0};
  int rarity = itemInfo->ThisItemRarity();
  return itemInfo->itemType != ItemType::Equipment || rarity > 3 || wanted[rarity];
}

void DropItemInfo::MagnetItem(Ref<Object> target) {
  if (!itemInfo || !target) return;
  MagnetTargetTf = target;
  Stop("MagnetRoutine");
  MagnetRoutine();
}
Routine DropItemInfo::MagnetRoutine() {
  Magnet magnet{MagnetTargetTf, 0.075f, 0.95f, 1.12f};
  while (magnet.Pull(object())) co_await PhysicsStep();
}
