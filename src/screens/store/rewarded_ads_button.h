// A button that shows an advertisement and gives its reward when it was watched to the end. This one is the treasure chest's:
// it gives the chest's full contents.
#pragma once
#include "screens/store/ad_service.h"

class RewardedAdsButton : public AdListener {
 public:
  void LoadAd();
  void ShowAd();

 protected:
  void Wake() override;
  void Enable() override;
  void AdLoaded(const std::string& unit) override;
  void AdShowCompleted(const std::string& unit, State state) override;
  virtual void Reward();
  virtual bool Free() const { return false; }   // the reward comes without an advertisement

 private:
  std::string adUnitId = "Rewarded_Android";
};
