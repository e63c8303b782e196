// The store tab.
#pragma once
#include "platform/component.h"

class InAppShopUI : public Component {
 public:
  // Both start false, and none of this class's own methods sets them.
  bool petInfoPopupOn = false, startPotionPackPopupOn = false;
  void ClickShopButton(bool on);
  void SetPetInfoPopupPanel(bool on);
  void SetStartPotionPackPopupPanel(bool on);
};
