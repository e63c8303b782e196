// When potions are drunk by themselves.
#pragma once
#include "platform/component.h"

class AutoUsePotionUI : public Component {
 public:
  bool autoUsePotionPanelOn = false;
  void SetAutoUsePotionPanelOn(bool on);
};
