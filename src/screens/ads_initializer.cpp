/*
 * Passes the ad service the game id for the platform, chosen when compiling: with __APPLE__ the
 * iOS one, otherwise the Android one.
 */
#include "screens/ads_initializer.h"
#include "platform/registration.h"
#include "platform/scene.h"
#include "screens/ad_service.h"

COMPONENT(AdsInitializer, FIELDS(androidGameId, iOSGameId, testMode), OPERATIONS());

void AdsInitializer::InitializeAds() {
#ifdef __APPLE__
  the<AdService>().Initialize(iOSGameId, testMode);
#else
  the<AdService>().Initialize(androidGameId, testMode);
#endif
}
