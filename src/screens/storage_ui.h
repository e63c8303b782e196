// The warehouse.
#pragma once
#include "platform/component.h"

// The public flags tell other code whether the panel, the popup for buying storage and the
// choosing of several items are on; all start off.
class StorageUI : public Component {
 public:
  bool panelOn = false, buyStoragePopupOn = false, selectedModeOnWithInventory = false;
  void SetStoragePanel(bool on);
  void CancelBuyStoragePopup();
  void ClickChangeStorageNumber(int n);
  void ClickStoreItems();
  void SetSelectedModeWithInventory();
  void ClickSelectAll();
};
