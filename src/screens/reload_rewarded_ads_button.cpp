/*
 * Gives what an advertisement has earned, chosen by adsType: 1 restocks through ShopUI, 2 through
 * DarkShopUI, 3 goes to PlayerDeath. Another value gives nothing. Free tells whether the reward
 * pass is owned.
 */
#include "screens/reload_rewarded_ads_button.h"
#include "platform/registration.h"
#include "platform/scene.h"
#include "screens/dark_shop_ui.h"
#include "screens/in_app_purchase_manager.h"
#include "screens/player_death.h"
#include "screens/shop_ui.h"

COMPONENT(ReloadRewardedAdsButton, FIELDS(adsType), OPERATIONS());

bool ReloadRewardedAdsButton::Free() const { return the<InAppPurchaseManager>().haveRewardPass; }
void ReloadRewardedAdsButton::Reward() {
  if (adsType == 1) the<ShopUI>().ReloadOk();
  if (adsType == 2) the<DarkShopUI>().ReloadOk();
  if (adsType == 3) the<PlayerDeath>().UseResurrectionAds();
}
