// Which equipment is sold as soon as it is picked up.
#pragma once
#include "platform/component.h"

class AutoSellRatingUI : public Component {
 public:
  bool autoSellRatingPopupOn = false;
  void ClickAutoSellRatingPanel();
  bool GetAutoSellRating(int rarity) const;
};
