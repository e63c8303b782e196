// The advertisement buttons of shops and of the death panel. With the reward pass their reward comes at once.
#pragma once
#include "screens/store/rewarded_ads_button.h"

class ReloadRewardedAdsButton : public RewardedAdsButton {
 public:
  int adsType = 0;   // 1 stage shop, 2 dark shop, 3 resurrection

 private:
  void Reward() override;
  bool Free() const override;
};
