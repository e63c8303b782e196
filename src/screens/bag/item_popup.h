// The item in the shared item popup, for the popups over it that change it.
#pragma once
#include "items/item_info.h"
#include "screens/bag/item_screen.h"

class ItemPopup {
 protected:
  ~ItemPopup() = default;
  ItemPtr chosen;                                                       // wherever it lies
  virtual ItemPtr SecondItem() const = 0;                               // the worn one beside it
  virtual ItemScreen* Guest() const = 0;                                // whose items it shows; none: the hero's own
  virtual void ItemChanged(const ItemPtr& item, ItemOption lost) = 0;   // in place; lost: a kind it may have no more
  virtual void ShowChosen() = 0;                                        // once more, as it is now
};
