#include "hero/loot/item_radar.h"
#include <algorithm>
#include "core/environment_set.h"
#include "core/offered.h"
#include "core/world_view_ui.h"
#include "hero/body/char_controller.h"
#include "hero/loot/auto_sell_rating_ui.h"
#include "hero/loot/drop_item_info.h"
#include "hero/loot/plus_second_item.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(ItemRadar, FIELDS(maxItemNumInRadar), OPERATIONS());

static constexpr float kUnmeasured = 1e8f;

void ItemRadar::ChangeSmartDrop() { autoGetDropItem = EnvironmentSet::smartDrop == 1; }
bool ItemRadar::Lies(const ItemDistInfo& entry) { return entry.drop && entry.info->ItemSetOk(); }
bool ItemRadar::IsChest(const ItemDistInfo& entry) { return entry.info->item == ItemCode::TreasureChest; }
float ItemRadar::DistanceTo(const DropItemInfo& drop) const { return glm::distance(drop.object().Position(), object().Position()); }

Ref<Object> ItemRadar::GetItemTfInRadar(int n) {
  if (n < 0 || n >= GetNowItemNumInRadar()) return nullptr;
  if (Lies(itemInRadars[n])) return &itemInRadars[n].drop->object();
  itemInRadars.erase(itemInRadars.begin() + n);
  return nullptr;
}

// ---- entering and leaving
void ItemRadar::TriggerEnter(Collider& other) {
  if (other.Tagged("PlusTime")) other.Get<PlusSecondItem>()->OfferTime();
  auto drop = other.Tagged("Item") ? other.Get<DropItemInfo>() : nullptr;
  if (!drop || !drop->itemInfo || !drop->itemInfo->ItemSetOk()) return;
  if (the<AutoSellRatingUI>().Sells(*drop->itemInfo)) return drop->Collect();
  if (!drop->SmartDropWants()) return;
  if (std::ranges::any_of(itemInRadars, [&](auto& entry) { return entry.drop == drop; })) return;
  if (autoGetDropItem) ListAndTake(*drop);
  else ListByHand(*drop);
}
void ItemRadar::ListByHand(DropItemInfo& drop) {
  if (GetNowItemNumInRadar() < maxItemNumInRadar) {
    itemInRadars.push_back({&drop, drop.itemInfo, kUnmeasured});
    Tell(Offered{Offered::Item, true});
  } else if (float dist = DistanceTo(drop); itemInRadars.back().dist > dist) {
    itemInRadars.back() = {&drop, drop.itemInfo, dist};
  }
  CheckMinDistanceWithItemArray();
}
void ItemRadar::ListAndTake(DropItemInfo& drop) {
  if (GetNowItemNumInRadar() < maxItemNumInRadar) {
    itemInRadars.insert(itemInRadars.begin(), {&drop, drop.itemInfo, kUnmeasured});
    if (IsChest(itemInRadars[0])) Tell(Offered{Offered::Item, true});
  }
  autoTimeChkCnt = 0;
  TakeFirst();
}
void ItemRadar::TakeFirst() {   // a treasure chest is opened by hand
  if (!itemInRadars.empty() && !IsChest(itemInRadars[0])) the<CharController>().GetItemFunc();
}
void ItemRadar::TriggerExit(Collider& other) {
  if (!other.Tagged("Item")) return;
  auto drop = other.Get<DropItemInfo>();
  if (!std::erase_if(itemInRadars, [&](auto& entry) { return entry.drop == drop; }) || !itemInRadars.empty()) return;
  Tell(Offered{Offered::Item, false});
  the<WorldVIewUI>().DisableDropItemTextUI();
}

// ---- ten times a second
Routine ItemRadar::ItemDistCheckLoopRoutine() {
  while (true) {
    co_await Seconds(0.1f);
    CheckMinDistanceWithItemArray();
  }
}
void ItemRadar::CheckMinDistanceWithItemArray() {
  if (autoGetDropItem) {
    for (auto& entry : itemInRadars)
      if (Lies(entry) && IsChest(entry)) ShowName(entry);
    autoTimeChkCnt = (autoTimeChkCnt + 1) % 8;
    if (autoTimeChkCnt == 0) TakeFirst();
    return;
  }
  std::erase_if(itemInRadars, [](auto& entry) { return !Lies(entry); });
  if (itemInRadars.empty()) return;
  for (auto& entry : itemInRadars) entry.dist = DistanceTo(*entry.drop);
  std::ranges::stable_sort(itemInRadars, {}, &ItemDistInfo::dist);
  ShowName(itemInRadars[0]);
}
void ItemRadar::ShowName(const ItemDistInfo& entry) const {
  std::string name = entry.info->GetItemName();
  int64_t count = entry.info->itemType == ItemType::Equipment ? 1 : entry.info->GetItemOptionValue(ItemOption::Number);
  if (count > 1) name += " (" + std::to_string(count) + ")";
  the<WorldVIewUI>().SetDropItemTextUI(entry.drop->object().Position(), name);
}
