// Half of a screen on which items change hands: a grid with its filter, and the way to choose several of them.
#pragma once
#include "platform/objects/ref.h"
#include "screens/bag/item_views.h"

struct ItemHalf {
  std::string path;             // of its panel
  std::vector<ItemPtr> shown;   // in their order, also what the filter hides
  std::vector<Ref<Object>> icons;
  int itemType = 0;                   // the filter
  bool selectedModeOn = false;        // several are being chosen
  std::vector<ItemPtr> selectItems;   // in the order they were chosen

  void Draw(ItemOrder order, const std::function<bool(const ItemInfo&)>& passes, const std::function<void(int n)>& touch);
  bool IsChosen(const ItemPtr&) const;
  void Choose(const ItemPtr&, bool on);
  void SetMode(bool on);   // either way nothing is chosen
  Ref<Object> Part(const std::string& name) const;
};
std::vector<ItemPtr> BagItems();   // in the bag's own order
