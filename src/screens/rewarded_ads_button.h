// The button of the treasure chest's popup: an advertisement gives the chest's full contents.
#pragma once
#include "platform/component.h"

class RewardedAdsButton : public Component {
 public:
  void LoadAd();
  void ShowAd();
};
