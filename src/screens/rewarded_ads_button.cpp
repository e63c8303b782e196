/*
 * Registers the chest's button as a component without fields or operations.
 */
#include "screens/rewarded_ads_button.h"
#include "platform/registration.h"

void RewardedAdsButton::LoadAd() {}
void RewardedAdsButton::ShowAd() {}
COMPONENT(RewardedAdsButton, FIELDS(), OPERATIONS());
