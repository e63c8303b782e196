// What the stage's shop and the dark trader's have in common.
#pragma once
#include "platform/component.h"

class ShopPanel : public Component {
 public:
  bool panelOn = false, itemDetailPopupOn = false, selectedModeOn = false;
  void SetShopPanel(bool on);
  void ClickSellBt();
  void SetSelectedMode();
  void SetSelectNormalAndRareEquipment();
  void ReloadOk();                                        // new stock
};
