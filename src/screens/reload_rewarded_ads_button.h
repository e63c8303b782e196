// A button that shows an advertisement and gives its reward: a new stock for a shop, or the hero's life.
#pragma once
#include <string>
#include "platform/component.h"

class ReloadRewardedAdsButton : public Component {
 public:
  int adsType = 0;                                        // 1 stage shop, 2 dark shop, 3 resurrection
  void LoadAd();
  void ShowAd();
};
