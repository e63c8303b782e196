/*
 * Holds the bag's entries and keeps quests, new-item marks, quick slots and the save in step with
 * them. Items come in through GetItem, which places equipment singly and spreads other things over
 * stacks, or drops them if they don't all fit. Most ways out lead through TakeOut, which also
 * tells NotifyManager, because that remembers places by number. Changes raise a flag, and
 * AfterAnimation writes the file once and tells BagSaved.
 */
#include "hero/bag/inventory_manager.h"
#include "core/environment_set.h"
#include "core/message_popup_ui.h"
#include "core/stage_tables.h"
#include "hero/bag/notify_manager.h"
#include "hero/bag/quick_items.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/quest_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/json.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"

COMPONENT(InventoryManager, FIELDS(), OPERATIONS());

static constexpr const char* kInventoryFile = "QVL-InventoryData";
using Item = ItemInfo::Item;

void InventoryManager::Wake() {
  SetPlusSlotLvWithPP();
  LoadInventory();
}
void InventoryManager::AfterAnimation() {
  if (!unsaved) return;
  // Cleared before the news goes out: if a listener changes the bag, its flag stays up and is
  // written in the next step.
  unsaved = false;
  Files::Write(kInventoryFile, GetSaveInventoryStringWithOrvaskCloud());
  Tell(BagSaved{});
}

// ---- asking
int InventoryManager::GetItemFirstIndex(Item item) const {
  for (int i = 0; i < items.Count(); ++i)
    if (items.entries[i]->item == item) return i;
  return -1;
}
bool InventoryManager::ExistsInventoryBow() const {
  return std::ranges::any_of(items.entries, [](auto& e) { return e->equipType == EquipmentType::Weapon; });
}
bool InventoryManager::HasRoomFor(const ItemInfo& item) const {
  // Equipment needs a free slot. Anything else also fits into a full bag if the stacks already
  // there can take all its pieces.
  return !IsFull() || (item.itemType != ItemType::Equipment && items.Room(item.item) >= ItemList::Pieces(item));
}
int InventoryManager::GetTotalJewelNum(Item item) const { return GetItemAmountNum(item) + the<StorageManager>().AmountInAll(item); }

// ---- in
void InventoryManager::Mark(int place) {
  const ItemInfo& item = *items.entries[place];
  const int wanted = item.itemType == ItemType::Equipment ? EnvironmentSet::itemEquipmentNotify : EnvironmentSet::itemEtcNotify;
  // Marked if the player wants its kind marked, or if rare items are wanted and its rarity is
  // above 1.
  if (wanted == 1 || (EnvironmentSet::itemUniqueNotify == 1 && item.ThisItemRarity() > 1)) the<NotifyManager>().SetItemList(place);
}
void InventoryManager::Drop(const ItemPtr& item) {
  auto& hero = the<PlayerInfo>();
  the<EffectManager>().CreateDropItem(hero.GetRoomPos(), hero.object().Position(), item, 2, item->itemType != ItemType::Equipment);
}

static void CheckWeaponSlots(const ItemInfo& come) {   // or gone
  if (come.itemType != ItemType::Equipment || come.equipType != EquipmentType::Weapon) return;
  the<NotifyManager>().CheckSubWeapon();
  the<NotifyManager>().CheckSubWeapon2();
}
void InventoryManager::GetItem(ItemPtr item, bool getNew) {
  if (item->itemType == ItemType::Equipment) {
    if (IsFull()) return Drop(item);
    items.entries.push_back(item);
    if (getNew) Mark(items.Count() - 1);
    CheckWeaponSlots(*item);
    return SaveInventory();
  }
  const int count = ItemList::Pieces(*item), slots = maxInvenNum - items.Count();
  // All or nothing: two free slots and room for 5 in open stacks take up to 2 * maxItemNum + 5
  // pieces. With one more, the whole lot is dropped and nothing is split.
  if (slots * maxItemNum + items.Room(item->item) < count) return Drop(item);
  for (int place : items.AddStack(item->item, count))
    if (getNew) Mark(place);
  AfterStack(item->item);
  SaveInventory();
}
static void TellQuest(Item stone, int count) {
  const int n = stone - Item::EvilStone00;
  // Thirteen stones to a group: an offset of 30 from EvilStone00 gives group 2, stone 4, and the
  // last one, 142, gives 10 and 12.
  the<QuestManager>().SetQuestCurNum(n / 13, n % 13, QuestType::gettedEvilStone, count);
}
static bool IsEvilStone(Item item) { return item >= Item::EvilStone00 && item <= Item::EvilStone142; }
void CountEvilStones(Item item) {
  if (IsEvilStone(item)) TellQuest(item, the<QuestManager>().GetTotalEvilStoneNum(item));
}
void CountEvilStonesInBag(Item item) {
  if (IsEvilStone(item)) TellQuest(item, the<InventoryManager>().GetItemAmountNum(item));
}
void InventoryManager::AfterStack(Item item) {
  // Stones and emblems return early and so never reach the quick slots. Other items first refresh
  // their quick slot; a potion type up to 2 without one gets a slot if any is free.
  if (IsEvilStone(item)) return CountEvilStones(item);
  if (item == Item::BowEmblem) return Preferences::SetInt("GetBowEmblem", 1);
  if (item == Item::SwordEmblem) return Preferences::SetInt("GetSwordEmblem", 1);
  auto& quick = the<QuickItems>();
  if (!quick.CheckAndSetQuickItemNum(item) && ItemInfo::IsPotionType(item) <= 2 && !quick.QuickSlotIsSetFull())
    quick.SetQuickItemWithDropItem(item);
}

// ---- out
ItemPtr InventoryManager::TakeOut(int place) {
  // Held before the erase, as callers still need the item. Later entries move down by one, so
  // NotifyManager must hear of the place. Neither stones are counted nor a save asked for here.
  ItemPtr item = items.entries[place];
  items.entries.erase(items.entries.begin() + place);
  the<NotifyManager>().RemoveItemListWithDeleteItem(place);
  CheckWeaponSlots(*item);
  return item;
}
void InventoryManager::Remove(int place) {
  // TakeOut runs first, so the count no longer includes the stack that left.
  CountEvilStones(TakeOut(place)->item);
  SaveInventory();
}
bool InventoryManager::DeleteItem(const ItemPtr& item) {
  const int place = items.IndexOf(item);
  if (place < 0) return false;
  Remove(place);
  return true;
}
bool InventoryManager::DeleteItem(const ItemPtr& item, int n) {
  const int place = items.IndexOf(item);
  if (place < 0) return false;
  const int count = ItemList::Pieces(*item);
  // Using up the whole stack removes its entry, so no stack of zero stays behind. Asking for more
  // than there is changes nothing and gives false.
  if (n == count) {
    Remove(place);
    return true;
  }
  if (n > count || !item->UseItemNumber(count, n)) return false;
  CountEvilStones(item->item);
  SaveInventory();
  return true;
}
bool InventoryManager::DeleteMoreNumSellItem(const ItemPtr& item) {
  const int place = items.IndexOf(item);
  if (place < 0) return false;
  TakeOut(place);
  return true;
}
void InventoryManager::SetItemInfo(int n, ItemPtr item) {
  if (items.At(n)) items.entries[n] = item;
}
bool InventoryManager::UseMaterialItem(Item item, int num) {
  // Walks over a copy, because DeleteItem may erase from the real list and break the loop. For 12
  // pieces from stacks of 5 and 10, it takes 5, then 7.
  for (auto& entry : std::vector(items.entries)) {
    const int count = entry->item == item ? ItemList::Pieces(*entry) : 0;
    if (count < 1 || num < 1) continue;
    DeleteItem(entry, std::min(count, num));
    num -= std::min(count, num);
  }
  return num < 1;
}
bool InventoryManager::UseJewelFromInventoryAndStorage(Item item, int useNum) {
  // Checked before anything is spent, so a shortage costs nothing. The bag pays first: for 8 with
  // 5 in the bag, the warehouse gives 3.
  if (GetTotalJewelNum(item) < useNum) return false;
  const int own = std::min(GetItemAmountNum(item), useNum);
  if (own > 0 && UseMaterialItem(item, own)) useNum -= own;
  return the<StorageManager>().TakeFromAll(item, useNum) == 0;
}

void InventoryManager::UpgradeToken(int targetDif, int targetNum) {
  if (targetNum <= 0 || targetDif <= 0 || targetDif >= StageTables::DifficultLvMax) return;
  const Item below = Item::OtherWorldItem + (targetDif - 1);
  // Dividing avoids an overflow that 10 * targetNum could have with a huge number; once this has
  // passed, the product is no more than what is owned. 35 tokens allow 3.
  if (GetItemAmountNum(below) / 10 < targetNum) return;
  // The old tokens go first, which can free the slot the new ones need.
  UseMaterialItem(below, 10 * targetNum);
  GetItem(ItemInfo::New(1, below + 1, targetNum), false);
}
void InventoryManager::QuickSellEquipmentItem(const ItemPtr& item) {
  if (!item) return;
  const double share = item->SaleShare();
  const BigInt golds(share * static_cast<double>(item->GetCostGold(0)));
  // The cast cuts off fractions: half of 5 pays 2. A sum that falls to 0 is not paid out.
  const int vyres = static_cast<int>(share * static_cast<double>(item->GetCostVyre(0)));
  if (golds > 0) the<PlayerInfo>().GetGolds(golds);
  if (vyres > 0) the<PlayerInfo>().GetVyres(vyres);
}

// ---- expansions
int InventoryManager::PlusSlotPrice() const {
  struct Row {
    int below, perStep, base;
  };
  // The first row whose limit lies above the level sets a straight line: level 9 costs 200 * 9 +
  // 100 = 1900, level 10 costs 400 * 10 - 2000 = 2000. At 54 no row fits and the price is 0, so
  // UpgradePlusSlotLv checks the limit before it asks for payment.
  for (auto& row : {Row{10, 200, 100}, {20, 400, -2000}, {30, 900, -12000}, {40, 2000, -45000}, {50, 5000, -165000}, {54, 10000, -415000}})
    if (plusSlotLv < row.below) return row.perStep * plusSlotLv + row.base;
  return 0;
}
bool InventoryManager::UpgradePlusSlotLv() {
  if (plusSlotLv >= maxPlusSlot) {
    Refuse("Inventory/ExpansionInventoryFail");
    return false;
  }
  if (!the<PlayerInfo>().UseVyre(PlusSlotPrice())) {
    Refuse("Inventory/NotEnoughGem");
    return false;
  }
  // Stores the level and reads it back, so level and slot count come from one place.
  Preferences::SetInt("InvenPlusSlot", plusSlotLv + 1);
  SetPlusSlotLvWithPP();
  Praise("Inventory/ExpansionInventoryOk");
  return true;
}
void InventoryManager::SetPlusSlotLvWithPP() {
  // A stored number out of range is pulled into 0 to 54, which keeps the bag between 30 and 30 + 5
  // * 54 = 300 slots.
  if (Preferences::Has("InvenPlusSlot")) plusSlotLv = std::clamp(Preferences::GetInt("InvenPlusSlot"), 0, maxPlusSlot);
  maxInvenNum = Preferences::Has("InvenPlusSlot") ? 30 + 5 * plusSlotLv : 30;
}

// ---- saves
void InventoryManager::LoadInventory() { unsaved = !items.Load(kInventoryFile, "invenItemInfos"); }
std::string InventoryManager::GetSaveInventoryStringWithOrvaskCloud() const { return Json{{"invenItemInfos", items.ToJson()}}.dump(); }
void InventoryManager::LoadInventoryWithOrvaskCloud(const std::string& text) {
  // Read apart from the bag first, so a copy that can't be used leaves the present items alone.
  auto copy = ItemList::FromCopy(text, "invenItemInfos");
  if (!copy) return;   // nothing to take the bag's place
  items = std::move(*copy);
  the<NotifyManager>().ClearAllItemList();   // it marks places in the old bag
  SaveInventory();
}
void InventoryManager::DeleteAllDatas() {
  items.entries.clear();
  SaveInventory();
}
