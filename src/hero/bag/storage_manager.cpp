/*
 * Holds ten item lists, the tabs, and the record of which are owned. GetItem and the two
 * DeleteItem methods work on the selected tab, the others on a tab given by number or on the owned
 * ones in turn. Changes are not written at once: SaveStorage marks the tab, and AfterAnimation
 * writes the marked ones, so several changes in between cost one write. Ownership lives in the
 * preferences, apart from the items.
 */
#include "hero/bag/storage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/json.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(StorageManager, FIELDS(), OPERATIONS());

using Item = ItemInfo::Item;
static std::string Numbered(const std::string& name, int tab) { return name + std::to_string(tab); }
// Tab 0 has no number in its file name; tab 3 is kept in "QVL-StorageData3".
static std::string FileOf(int tab) { return tab ? Numbered("QVL-StorageData", tab) : "QVL-StorageData"; }

void StorageManager::Wake() {
  // The stored number serves as an index right away, so it is first brought into 0 to 9. Ownership
  // has to be read before the check below, which falls back to tab 0, the one that is always
  // owned.
  nowSelectStorageNum = std::clamp(Preferences::GetInt("NowSelectStorageNum"), 0, maxStorageNum - 1);
  SetStorageNumbers();
  if (!storagePossible[nowSelectStorageNum]) nowSelectStorageNum = 0;
  LoadStorage();
}

// ---- tabs
void StorageManager::SetStoragePossible(int tab) {
  if (Exists(tab)) storagePossible[tab] = tab == 0 || Preferences::GetInt(Numbered("StorageNum", tab)) == 1;
}
void StorageManager::SetStorageNumbers() {
  for (int tab = 0; tab < maxStorageNum; ++tab) SetStoragePossible(tab);
}
int StorageManager::GetNowBuyStorageNum() const { return static_cast<int>(std::ranges::count(storagePossible, true)); }
bool StorageManager::ChangeNowSelectedStorageNum(int tab) {
  if (!GetStoragePossible(tab) || tab == nowSelectStorageNum) return false;
  nowSelectStorageNum = tab;
  return true;
}

// ---- the selected tab
void StorageManager::GetItem(ItemPtr item) {
  const int tab = nowSelectStorageNum;
  ItemList& list = tabs[tab];
  const bool equipment = item->itemType == ItemType::Equipment;
  // Equipment needs a slot of its own. Other items may use begun stacks too: with no free slot and
  // Room at 30, 30 pieces fit, while 31 fall to the floor together. Nothing is split between
  // storage and floor.
  const int count = equipment ? 1 : ItemList::Pieces(*item), slots = maxInvenNum - list.Count();
  if (equipment ? slots < 1 : slots * maxItemNum + list.Room(item->item) < count) {
    auto& hero = the<PlayerInfo>();
    return void(the<EffectManager>().CreateDropItem(hero.GetRoomPos(), hero.object().Position(), item, 2, false));
  }
  // Equipment is kept as the very object passed in; of a stackable item just the code and the
  // count go on.
  if (equipment) list.entries.push_back(item);
  else list.AddStack(item->item, count);
  CountEvilStones(item->item);
  SaveStorage(tab);
}
bool StorageManager::DeleteItem(const ItemPtr& item) {
  ItemList& list = tabs[nowSelectStorageNum];
  const int place = list.IndexOf(item);
  if (place < 0) return false;
  list.entries.erase(list.entries.begin() + place);
  CountEvilStones(item->item);
  SaveStorage(nowSelectStorageNum);
  return true;
}
bool StorageManager::DeleteItem(const ItemPtr& item, int n) {
  if (Selected().IndexOf(item) < 0) return false;
  const int count = ItemList::Pieces(*item);
  // Taking the whole stack removes its entry, so no stack of zero pieces stays in a slot. Asking
  // for more than it has changes nothing.
  if (n == count) return DeleteItem(item);
  if (n > count || !item->UseItemNumber(count, n)) return false;
  SaveStorage(nowSelectStorageNum);
  return true;
}

// ---- any tab
bool StorageManager::DeleteItemByType(Item item, int deleteNum, int tab) {
  if (!Exists(tab)) return false;
  const bool all = tabs[tab].Take(item, deleteNum) < 1;
  // What was there is taken even if it was too little, so the tab is saved in both cases.
  CountEvilStones(item);
  SaveStorage(tab);
  return all;
}
int StorageManager::AmountInAll(Item item) const {
  int sum = 0;
  for (int tab = 0; tab < maxStorageNum; ++tab) sum += storagePossible[tab] ? tabs[tab].Amount(item) : 0;
  return sum;
}
int StorageManager::TakeFromAll(Item item, int count) {
  for (int tab = 0; tab < maxStorageNum && count > 0; ++tab) {
    // Asking for no more than the tab has lets DeleteItemByType succeed. For 50 pieces with 30 in
    // one tab and 40 in the next, it takes 30, then 20, and returns 0. Tabs without the item are
    // not marked for saving.
    const int part = storagePossible[tab] ? std::min(tabs[tab].Amount(item), count) : 0;
    if (part && DeleteItemByType(item, part, tab)) count -= part;
  }
  return count;
}

// ---- saves
void StorageManager::SaveStorage(int tab) {
  // at() throws on a bad tab number, before the preference is touched.
  unsaved.at(tab) = true;
  Preferences::SetBool(Numbered("StorageSaveOn", tab), true);   // the next cloud save takes it along
}
void StorageManager::AfterAnimation() {
  for (int tab = 0; tab < maxStorageNum; ++tab)
    if (std::exchange(unsaved[tab], false)) Files::Write(FileOf(tab), GetSaveStorageStringWithOrvaskCloud(tab));
}
void StorageManager::LoadStorage() {
  // A tab whose Load gives false is marked, and AfterAnimation then writes its file anew.
  for (int tab = 0; tab < maxStorageNum; ++tab) unsaved[tab] = !tabs[tab].Load(FileOf(tab), "storageItemInfos");
}
std::string StorageManager::GetSaveStorageStringWithOrvaskCloud(int tab) const {
  return Json{{"storageItemInfos", tabs.at(tab).ToJson()}}.dump();
}
void StorageManager::LoadStorageWithOrvaskCloud(const std::string& text, int tab) {
  // The text is read into a separate list first, so one that gives no list leaves the tab as it
  // was.
  auto copy = ItemList::FromCopy(text, "storageItemInfos");
  if (!Exists(tab) || !copy) return;
  tabs[tab] = std::move(*copy);
  SaveStorage(tab);
}
void StorageManager::DeleteAllDatas() {
  // Tabs that are not owned are emptied too. Ownership and the selected tab stay, and the files
  // are rewritten with empty lists.
  for (int tab = 0; tab < maxStorageNum; ++tab) {
    tabs[tab].entries.clear();
    SaveStorage(tab);
  }
}
