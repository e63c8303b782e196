#include "screens/reload_rewarded_ads_button.h"
#include "platform/registration.h"

void ReloadRewardedAdsButton::LoadAd() {}
void ReloadRewardedAdsButton::ShowAd() {}
COMPONENT(ReloadRewardedAdsButton, FIELDS(), OPERATIONS());
