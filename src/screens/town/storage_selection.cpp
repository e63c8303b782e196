// Many items at a time into the warehouse or out of it. What would not fit can't be chosen.
#include <algorithm>
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"
#include "platform/widgets/widget.h"
#include "screens/town/storage_ui.h"

// The number in the key is the one KindOf gives, so changing that order would hand saved ticks to
// other kinds.
static std::string TickKey(int kind) { return "SelectStorage" + std::to_string(kind); }
static int KindOf(const ItemInfo& item) {
  if (item.itemType == ItemType::Material) return 3;
  if (item.itemType == ItemType::UsingItem) return 2;
  return item.equipType == EquipmentType::Weapon ? 0 : 1;
}
// Until the player has set a tick himself, kinds 2 and 3 count as ticked and the two kinds of
// equipment do not.
static bool Ticked(int kind) { return Preferences::GetBool(TickKey(kind), kind > 1); }   // weapons, other equipment, to use, materials

void StorageUI::SetMode(ItemHalf& half, bool on) {
  half.SetMode(on);
  for (const char* part : {"Move", "SelectNum"}) half.Part(part)->SetActive(on);
  ShowNumber(half);
  // Selecting by kind exists for the bag alone, so the warehouse half is done here.
  if (&half != &bag) return;
  selectAllOn = false;
  bag.Part("SelectAll")->SetActive(on);
  bag.Part("SelectItemType")->SetActive(on);
  bag.Part("SelectItemTypePanel")->SetActive(false);
}
void StorageUI::SetSelectedModeWithStorage() {
  SetMode(storage, !storage.selectedModeOn);
  the<SoundEffectManager>().UseButtonSound();
}
void StorageUI::SetSelectedModeWithInventory() {
  SetMode(bag, !bag.selectedModeOn);
  the<SoundEffectManager>().UseButtonSound();
}
void StorageUI::ShowNumber(const ItemHalf& half) const {
  half.Part("SelectNum/Text")->Get<Text>()->text = std::to_string(half.selectItems.size());
}

bool StorageUI::Fits(const ItemHalf& from, const ItemPtr& more) const {
  // The whole choice is tested with the new item added, because items that fit one by one may not
  // fit together. It works on a copy, so a refused item leaves the choice as it was.
  auto items = from.selectItems;
  items.push_back(more);
  return &from == &bag ? the<StorageManager>().HasRoomFor(items) : the<InventoryManager>().HasRoomFor(items);
}

// ---- by kind
void StorageUI::ClickSelectAll() {
  if (!bag.selectedModeOn) return;
  selectAllOn = !selectAllOn;
  // Switching off sets the mode anew to drop the marks, including those made by hand. Switching on
  // tests each item against all that were chosen before it, so one that doesn't fit is passed over
  // and a later one may still get in.
  if (!selectAllOn) bag.SetMode(true);
  else
    for (auto& item : bag.shown)   // beside what he has marked himself
      if (!bag.IsChosen(item) && Ticked(KindOf(*item)) && Fits(bag, item)) bag.Choose(item, true);
  ShowNumber(bag);
  the<SoundEffectManager>().UseButtonSound();
}
void StorageUI::ShowTicks() const {
  const auto panel = bag.Part("SelectItemTypePanel");
  for (int kind = 0; kind < 4; ++kind)
    panel->Find(std::to_string(kind) + "/Tick")->Get<Image>()->picture = Ticked(kind) ? "frame/tick-on" : "frame/tick-off";
}
void StorageUI::ClickSelectItemTypePanelOn(bool on) {
  bag.Part("SelectItemTypePanel")->SetActive(on);
  bag.Part("SelectItemType")->SetActive(!on);
  ShowTicks();
  the<SoundEffectManager>().UseButtonSound();
}
void StorageUI::ClickSelectItemType(int kind) {
  // Marks made under the old ticks are dropped first, otherwise they would no longer match what
  // the panel shows.
  if (selectAllOn) ClickSelectAll();
  Preferences::SetBool(TickKey(kind), !Ticked(kind));
  ShowTicks();
  the<SoundEffectManager>().UseButtonSound();
}

// ---- the last chosen first
void StorageUI::MoveAll(ItemHalf& from) {
  if (!from.selectedModeOn) return;
  // A copy, because the moves and SetMode below work on the half while the list is still needed,
  // at the end for its size.
  auto items = from.selectItems;
  bool store = &from == &bag, allMoved = true;
  for (auto item = items.rbegin(); item != items.rend(); ++item) {
    // The &= still calls Move after a refusal, so one item without room doesn't hold back the
    // rest, and the message comes once after the loop.
    allMoved &= Move(*item, store, ItemList::Pieces(**item));   // another tab may have less room than the one he marked them for
    CountEvilStonesInBag((*item)->item);
  }
  if (!allMoved) Refuse(store ? "ShopUI/StorageIsFull" : "Inventory/InventoryIsFull");
  SetMode(from, false);
  SettingInventoryIconObjects();
  SettingStorageIconObjects();
  // One sound more than the items moved, up to four: one item gives two sounds, three or more give
  // four.
  for (size_t i = 0; i <= std::min<size_t>(items.size(), 3); ++i) the<SoundEffectManager>().UseButtonSound();
}
void StorageUI::ClickStoreItems() { MoveAll(bag); }
void StorageUI::ClickRetrieveItems() { MoveAll(storage); }
