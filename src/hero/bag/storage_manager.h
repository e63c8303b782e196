// The warehouse: ten tabs of sixty slots. The first is always there, the others are bought.
#pragma once
#include <array>
#include "items/item_list.h"
#include "platform/objects/component.h"

class StorageManager : public Component {
 public:
  static constexpr int maxItemNum = ItemList::maxItemNum, maxStorageNum = 10, maxInvenNum = 60;
  int nowSelectStorageNum = 0;

  // ---- tabs
  bool GetStoragePossible(int tab) const { return Exists(tab) && storagePossible[tab]; }
  int GetNowBuyStorageNum() const;
  void SetStoragePossible(int tab);   // it was bought
  void SetStorageNumbers();           // reads again which are owned
  bool ChangeNowSelectedStorageNum(int tab);
  int GetMaxInvenNum(int /*tab*/) const { return maxInvenNum; }
  int GetCurInvenNum(int tab) const { return tabs.at(tab).Count(); }
  bool IsFull(int tab) const { return GetCurInvenNum(tab) >= maxInvenNum; }

  // ---- the selected tab
  ItemPtr GetItemInfo(int n) const { return Selected().At(n); }
  int GetItemRarity(int n) const { return GetItemInfo(n) ? GetItemInfo(n)->ThisItemRarity() : 0; }
  std::string GetItemPath(int n) const { return GetItemInfo(n) ? GetItemInfo(n)->GetItemPath() : "Unknown/None"; }
  int GetRemainPossibleItemNum(ItemCode item) const { return Selected().Room(item); }
  bool HasRoomFor(const std::vector<ItemPtr>& all) const { return Selected().Count() + Selected().EntriesFor(all) <= maxInvenNum; }
  void GetItem(ItemPtr item);   // without room it falls to the floor
  bool DeleteItem(const ItemPtr& item);
  bool DeleteItem(const ItemPtr& item, int n);

  // ---- any tab
  ItemPtr GetItemInfo(int n, int tab) const { return tabs.at(tab).At(n); }
  int GetItemInfoIndex(const ItemPtr& item, int tab) const { return tabs.at(tab).IndexOf(item); }
  int GetItemAmountNum(ItemCode item, int tab) const { return Exists(tab) ? tabs[tab].Amount(item) : 0; }
  bool DeleteItemByType(ItemCode, int deleteNum, int tab);   // false: there were fewer, and they are gone
  bool DeleteMaterialItem(ItemCode item, int deleteNum, int tab) { return DeleteItemByType(item, deleteNum, tab); }
  int AmountInAll(ItemCode) const;        // of the tabs that are owned
  int TakeFromAll(ItemCode, int count);   // what they could not give

  // ---- saves
  void SaveStorage(int tab);
  void LoadStorage();
  std::string GetSaveStorageStringWithOrvaskCloud(int tab) const;
  void LoadStorageWithOrvaskCloud(const std::string& text, int tab);
  void LoadStorageWithCloud(const std::string& text, int tab) { LoadStorageWithOrvaskCloud(text, tab); }
  void DeleteAllDatas();

 private:
  void Wake() override;
  void AfterAnimation() override;
  static bool Exists(int tab) { return tab >= 0 && tab < maxStorageNum; }
  const ItemList& Selected() const { return tabs[nowSelectStorageNum]; }

  std::array<ItemList, maxStorageNum> tabs;
  std::array<bool, maxStorageNum> storagePossible{}, unsaved{};
};
