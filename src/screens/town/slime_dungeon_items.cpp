// What can be put into the slots of the slime dungeon.
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "platform/objects/scene.h"
#include "screens/bag/inventory_ui.h"
#include "screens/town/drop_rows.h"
#include "screens/town/slime_dungeon_popup_ui.h"

// Slots don't take pieces out of a stack; they point to it, and here those pointers are counted by
// address. A stack of 3 that lies in two slots has 1 free. The result is below 0 if the stack has
// shrunk since, which TakeItems checks.
int SlimeDungeonPopupUI::Free(const ItemInfo& item) const {
  int free = ItemList::Pieces(item);
  for (auto& slot : slots) free -= slot.item.get() == &item;
  return free;
}

void SlimeDungeonPopupUI::ClickOptionItemButton(int n) {
  // The slot is remembered before the popup opens, because EquipNowSelectItem and
  // UnsetNowSelectItem write to it later. The clamp keeps it a valid index.
  nowSelectSlotItemNum = std::clamp(n, 0, selectedSlotMaxNum - 1);
  InventoryPopupOn(true);
}

void SlimeDungeonPopupUI::InventoryPopupOn(bool on) {
  // The choice is dropped before the icons are set, since ShowIcon draws the focus from
  // nowSelectNum and the old number may now belong to another item.
  inventoryPopupOn = on, nowSelectNum = -1;
  SetItemInfoBox(-1);
  inventory->object().SetActive(on);
  if (on) {
    SettingInventoryIconObjects();
    the<SoundEffectManager>().UsePopupOnSound();
  } else {
    the<SoundEffectManager>().UseButtonSound();
  }
}

void SlimeDungeonPopupUI::SettingInventoryIconObjects() {
  // The bag offers every material with a free piece, under tab -1. The storage offers jellies
  // alone, from the tabs that are open, each with its tab so that TakeItems can find it again.
  itemSources.clear();
  auto& bag = the<InventoryManager>();
  for (int i = 0; i < bag.GetCurInvenNum(); ++i)
    if (ItemPtr item = bag.GetItemInfo(i); item->GetItemType() == ItemType::Material && Free(*item) > 0) itemSources.push_back({item, -1});
  auto& store = the<StorageManager>();
  for (int tab = 0; tab < StorageManager::maxStorageNum; ++tab)
    for (int i = 0; store.GetStoragePossible(tab) && i < store.GetCurInvenNum(tab); ++i)
      if (ItemPtr item = store.GetItemInfo(i, tab); ItemInfo::JellyGrade(item->item) >= 0 && Free(*item) > 0)
        itemSources.push_back({item, tab});

  inventory->Find("Popup/Panel/Empty")->SetActive(itemSources.empty());
  // Icons are made as needed and kept; those beyond the list are hidden below. A click carries the
  // place and not the item, so an old icon still fits after the list has been rebuilt.
  while (invenIconObjs.size() < itemSources.size()) {
    int n = static_cast<int>(invenIconObjs.size());
    Object& icon = Copy("Prefabs/UI/ItemInSlime", *icons);
    icon.Get<Widget>()->onClick = [this, n] { TouchIcon(n); };
    invenIconObjs.push_back(&icon);
  }
  for (size_t n = 0; n < invenIconObjs.size(); ++n) {
    invenIconObjs[n]->SetActive(n < itemSources.size());
    if (n < itemSources.size()) ShowIcon(static_cast<int>(n));
  }
}

void SlimeDungeonPopupUI::ShowIcon(int n) {
  auto& [item, tab] = itemSources[n];
  auto& looks = the<InventoryUI>();
  Object& icon = *invenIconObjs[n];
  int rarity = item->ThisItemRarity(), free = Free(*item);
  icon.Get<Image>()->color = looks.iconBackColor[rarity];
  icon.Find("GradeFrame")->Get<Image>()->picture = looks.iconFrame[rarity];
  icon.Find("GradeFrame/ItemIcon")->Get<Image>()->picture = item->GetItemPath();
  icon.Find("Text")->Get<Text>()->text = free > 1 ? std::to_string(free) : "";
  icon.Find("Storage")->SetActive(tab >= 0);
  // For the bag this would read 0, but with tab -1 the whole mark is hidden. Tab 0 is shown as 1.
  icon.Find("Storage/Text")->Get<Text>()->text = std::to_string(tab + 1);
  icon.Find("Focus")->SetActive(n == nowSelectNum);
}

void SlimeDungeonPopupUI::TouchIcon(int n) {
  // The old focus goes first, while its number is still known. A second touch on the same icon, or
  // a place beyond the list, leaves nothing chosen.
  if (nowSelectNum >= 0) invenIconObjs[nowSelectNum]->Find("Focus")->SetActive(false);
  nowSelectNum = n == nowSelectNum || n >= static_cast<int>(itemSources.size()) ? -1 : n;
  itemBox->object().SetActive(nowSelectNum >= 0);
  if (nowSelectNum < 0) return;
  shownAt = list->Offset();
  Object& icon = *invenIconObjs[nowSelectNum];
  icon.Find("Focus")->SetActive(true);
  the<SoundEffectManager>().UseButtonSound();
  const ItemInfo& item = *itemSources[nowSelectNum].item;
  ShowItemExample(*itemBox, item, item.ThisItemRarity(), *icon.Get<Widget>());
}

void SlimeDungeonPopupUI::Frame() {   // the box does not stay over items that have moved away
  constexpr float touch = 6;          // units that a finger may slip
  // Only the box goes: the item stays chosen and can still be put into the slot. The distance is
  // measured from where the list stood at the touch.
  if (nowSelectNum >= 0 && glm::distance(list->Offset(), shownAt) > touch) itemBox->object().SetActive(false);
}

void SlimeDungeonPopupUI::EquipNowSelectItem() {
  if (nowSelectNum < 0) return the<SoundEffectManager>().UseErrorSound();   // what is in the slot stays
  // The tab is copied along with the item. Nothing leaves the bag or the storage until the dungeon
  // is entered, so replacing an item here costs nothing.
  slots[nowSelectSlotItemNum] = itemSources[nowSelectNum];
  ShowSlots();
  InventoryPopupOn(false);
}

void SlimeDungeonPopupUI::UnsetNowSelectItem() {
  slots[nowSelectSlotItemNum] = {};
  ShowSlots();
  InventoryPopupOn(false);
}
