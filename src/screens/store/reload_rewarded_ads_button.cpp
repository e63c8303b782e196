/*
 * Puts the base button to use for the two shops and the death panel: Free lets ShowAd skip the
 * advertisement for owners of the reward pass, and adsType picks the screen that Reward calls.
 */
#include "screens/store/reload_rewarded_ads_button.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "screens/hud/player_death.h"
#include "screens/store/in_app_purchase_manager.h"
#include "screens/town/dark_shop_ui.h"
#include "screens/town/shop_ui.h"

COMPONENT(ReloadRewardedAdsButton, FIELDS(adsType), OPERATIONS());

bool ReloadRewardedAdsButton::Free() const { return the<InAppPurchaseManager>().haveRewardPass; }
void ReloadRewardedAdsButton::Reward() {
  // The default 0 matches none of these and gives nothing.
  if (adsType == 1) the<ShopUI>().ReloadOk();
  if (adsType == 2) the<DarkShopUI>().ReloadOk();
  if (adsType == 3) the<PlayerDeath>().UseResurrectionAds();
}
