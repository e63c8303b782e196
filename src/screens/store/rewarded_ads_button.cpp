/*
 * Takes an advertisement button from loading to reward. Enable asks AdService for the
 * advertisement, ShowAd plays it, and the service answers through AdLoaded and AdShowCompleted.
 * Derived buttons change Reward and Free and keep this course.
 */
#include "screens/store/rewarded_ads_button.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "screens/hud/treasure_chest_ui.h"
#include "screens/store/ads_initializer.h"

COMPONENT(RewardedAdsButton, FIELDS(), OPERATIONS(ShowAd));

void RewardedAdsButton::Wake() {
  auto button = Get<Widget>();
  button->usable = false;
  button->onClick = [this] { ShowAd(); };
}
void RewardedAdsButton::Enable() {
  if (!Free()) {
    if (!the<AdService>().IsInitialized()) the<AdsInitializer>().InitializeAds();
    LoadAd();
  }
  AdLoaded(adUnitId);   // usable at once: the advertisement loads while the player reads
}
void RewardedAdsButton::LoadAd() { the<AdService>().Load(adUnitId, this); }
void RewardedAdsButton::AdLoaded(const std::string& unit) {
  if (unit == adUnitId) Get<Widget>()->usable = true;
}
void RewardedAdsButton::ShowAd() {
  if (Free()) {
    Reward();
    return;
  }
  // Keeps a second tap from asking for another showing. After the reward LoadAd runs again, and
  // AdLoaded makes the button usable.
  Get<Widget>()->usable = false;
  the<AdService>().Show(adUnitId, this);
}
void RewardedAdsButton::AdShowCompleted(const std::string& unit, State state) {
  if (unit != adUnitId || state != State::Completed) return;
  Reward();
  LoadAd();
}

void RewardedAdsButton::Reward() {
  SetTimeScale(1);
  the<TreasureChestUI>().SetAdsOk();
}
