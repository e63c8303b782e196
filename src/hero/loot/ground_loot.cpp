// Gold, Vyre and items that leave a monster.
#include <algorithm>
#include "core/sound_effect_manager.h"
#include "hero/effect_manager.h"
#include "hero/loot/ball_item.h"
#include "hero/loot/drop_item_info.h"
#include "platform/objects/scene.h"

// ---- balls
void EffectManager::CreateGoldBall(vec2 place, const BigInt& p) { CreateBall(goldBalls, 0, place, p); }
void EffectManager::CreateVyreBall(vec2 place, int p) { CreateBall(vyreBalls, 1, place, p); }
void EffectManager::CreateBall(Pool& pool, int type, vec2 place, const BigInt& p) {
  constexpr int mostAlive = 100;
  bool allBusy = std::ranges::all_of(pool.copies, [](auto& copy) { return copy->Active(); });
  if (allBusy && aliveBallNum > mostAlive) return BallItem::Credit(type, p);
  ++aliveBallNum;
  Take(pool, place).Get<BallItem>()->SetBall(p);
}

// ---- items
DropItemInfo& EffectManager::FreeDrop() {   // hidden ones may lie in a room that is hidden
  for (auto& copy : dropItems.copies)
    if (auto drop = copy->Get<DropItemInfo>(); !drop->itemInfo) return *drop;
  Fill(dropItems, 1);
  return *dropItems.copies.back()->Get<DropItemInfo>();
}
static void RareSound(const ItemInfo& item) {
  auto& sounds = the<SoundEffectManager>();
  if (item.ThisItemRarity() == 2) sounds.UseDropUniqueItemSound();
  if (item.ThisItemRarity() >= 3) sounds.UseDropLegendItemSound();
}
void EffectManager::CreateDropItem(ivec2 room, vec2 place, int lv, ItemCode item, int num, bool isReward) {
  ItemPtr rolled = ItemInfo::New(lv, item, num);
  FreeDrop().Drop(rolled, room, place, rolled->ThisItemRarity() < 2 ? 0.6f : 1.2f, isReward);
  RareSound(*rolled);
  the<SoundEffectManager>().UseDropItemSound();
}
bool EffectManager::CreateDropItem(ivec2 room, vec2 place, const ItemPtr& item, float dropDelay, bool isReward) {
  lastAddedDropItem = &FreeDrop();
  lastAddedDropItem->Drop(item->ItemInfoClone(), room, place, dropDelay, isReward);
  RareSound(*item);
  return true;
}
void EffectManager::RollbackLastDropItem() {
  if (lastAddedDropItem && lastAddedDropItem->object().Active()) lastAddedDropItem->DisableItem();
  lastAddedDropItem = nullptr;
}
void EffectManager::SetActiveItems(int w, int h, bool on) {
  for (auto& copy : dropItems.copies)
    if (auto drop = copy->Get<DropItemInfo>(); drop->itemInfo && drop->roomPos == ivec2{w, h}) copy->SetActive(on);
}

void EffectManager::EndLoot() {   // what still flies is the hero's, what lies there is lost
  if (aliveBallNum > 0)
    for (Pool* pool : {&goldBalls, &vyreBalls})
      for (auto& copy : pool->copies)
        if (copy->Active()) copy->SetActive(false);
  aliveBallNum = 0;
  for (auto& copy : dropItems.copies)
    if (auto drop = copy->Get<DropItemInfo>(); drop->itemInfo) drop->DisableItem();
}
