// The bag.
#pragma once
#include "core/stage_tables.h"
#include "items/item_list.h"
#include "platform/objects/component.h"
#include "platform/objects/news.h"

struct BagSaved {};
struct PortalWanted {   // by a token
  vec2 place;
  StageTables::OtherWorld to;
};
struct WeaponSlotOpened {};

class InventoryManager : public Component {
 public:
  static constexpr auto &hpRecovery = ItemInfo::hpRecovery, &mpRecovery = ItemInfo::mpRecovery;
  static constexpr int maxItemNum = ItemList::maxItemNum, maxPlusSlot = 54;

  int maxInvenNum = 30, plusSlotLv = 0;   // slots; expansions bought

  // ---- asking
  int GetMaxInvenNum() const { return maxInvenNum; }
  int GetCurInvenNum() const { return items.Count(); }
  bool IsFull() const { return items.Count() >= maxInvenNum; }
  int GetPlusSlotLv() const { return plusSlotLv; }
  ItemPtr GetItemInfo(int n) const { return items.At(n); }
  int GetItemInfoIndex(const ItemPtr& item) const { return items.IndexOf(item); }
  int GetItemFirstIndex(ItemCode) const;   // -1: none
  int GetItemRarity(int n) const { return items.At(n) ? items.At(n)->ThisItemRarity() : 0; }
  std::string GetItemPath(int n) const { return items.At(n) ? items.At(n)->GetItemPath() : "Unknown/None"; }
  bool ExistsInventoryItem(ItemCode item) const { return GetItemFirstIndex(item) >= 0; }
  bool ExistsInventoryBow() const;   // or a sword
  bool ExistsInventorySword() const { return ExistsInventoryBow(); }
  int GetItemAmountNum(ItemCode item) const { return items.Amount(item); }
  int GetRemainPossibleItemNum(ItemCode item) const { return items.Room(item); }
  bool HasRoomFor(const ItemInfo& item) const;   // all of it
  bool HasRoomFor(const std::vector<ItemPtr>& all) const { return items.Count() + items.EntriesFor(all) <= maxInvenNum; }
  int GetTotalJewelNum(ItemCode) const;   // with the warehouse

  // ---- in and out
  void GetItem(ItemPtr item, bool getNew);   // without room it falls to the floor; getNew: the player has just found it
  bool DeleteItem(const ItemPtr& item);
  bool DeleteItem(const ItemPtr& item, int n);
  bool DeleteMoreNumSellItem(const ItemPtr& item);   // for many in a row: the caller saves
  void SetItemInfo(int n, ItemPtr item);
  bool UseMaterialItem(ItemCode, int num);   // false: there were fewer, and they are gone
  bool UseJewelFromInventoryAndStorage(ItemCode, int useNum);
  void UpgradeToken(int targetDif, int targetNum);    // ten tokens of the difficulty below make one
  void QuickSellEquipmentItem(const ItemPtr& item);   // it never enters the bag
  int PlusSlotPrice() const;                          // in Vyre, for five more slots
  bool UpgradePlusSlotLv();
  void SetPlusSlotLvWithPP();

  // ---- using (using_items.cpp)
  bool UseInventoryItem(ItemCode);
  bool UseInventoryItem(const ItemPtr& item);
  void UseAutoUsePotion(ItemCode, int recoveryType);   // 0 health, 1 mana: as many as reach the player's mark
  void UseAutoUsePotion(const ItemPtr& item, int recoveryType);

  // ---- saves. Changes are written once at the end of the step.
  void SaveInventory() { unsaved = true; }
  void LoadInventory();
  std::string GetSaveInventoryStringWithOrvaskCloud() const;
  void LoadInventoryWithOrvaskCloud(const std::string& text);
  std::string GetSaveInventoryStringWithCloud() const { return GetSaveInventoryStringWithOrvaskCloud(); }
  void LoadInventoryWithCloud(const std::string& text) { LoadInventoryWithOrvaskCloud(text); }
  void DeleteAllDatas();

 private:
  void Wake() override;
  void AfterAnimation() override;
  void Drop(const ItemPtr& item);
  void Mark(int place);   // as new, if the player wants that
  void Remove(int place);
  ItemPtr TakeOut(int place);
  void AfterStack(ItemCode);
  void ApplyEffect(ItemCode);

  ItemList items;
  bool unsaved = false;
};

// Collecting evil stones counts for quests, wherever they are kept. After a drop or a move of many only the bag's count, until the next
// change.
void CountEvilStones(ItemCode);
void CountEvilStonesInBag(ItemCode);
