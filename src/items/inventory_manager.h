// The bag.
#pragma once
#include "items/item_info.h"
#include "platform/component.h"

class InventoryManager : public Component {
 public:
  static constexpr int hpRecovery[] = {50, 140, 360, 850, 1800, 4000, 9000, 20000, 50000};     // by potion
  static constexpr int mpRecovery[] = {30, 70, 160, 360, 800, 2000, 4500, 10000, 25000};

  int curInvenNum = 0, maxInvenNum = 30;                  // slots in use, slots there are
  void GetItem(ItemPtr item, bool getNew);
  bool IsFull() const;
  int GetRemainPossibleItemNum(ItemCode item) const;      // what still fits into stacks that are not full
  int GetItemAmountNum(ItemCode item) const;
  bool ExistsInventoryItem(ItemCode item) const;
  bool UseInventoryItem(ItemCode item);
  void QuickSellEquipmentItem(ItemPtr item);
};
