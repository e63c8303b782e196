// The bag.
#pragma once
#include "items/item_info.h"
#include "platform/component.h"

class InventoryManager : public Component {
 public:
  void GetItem(ItemPtr item, bool getNew);
  bool IsFull() const;
  int GetRemainPossibleItemNum(ItemCode item) const;      // what still fits into stacks that are not full
  int GetItemAmountNum(ItemCode item) const;
  bool ExistsInventoryItem(ItemCode item) const;
  bool UseInventoryItem(ItemCode item);
  void QuickSellEquipmentItem(ItemPtr item);
};
