// The Christmas event's shop.
#pragma once
#include "platform/component.h"

class EventShopUI : public Component {
 public:
  // Public and false at first, so other screens can read them directly.
  bool panelOn = false, itemDetailPopupOn = false;
  void SetShopPanel(bool on);
  void CancelItemDetailPopup();
};
