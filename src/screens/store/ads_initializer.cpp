/*
 * Passes AdService the game id for the platform it is built for: iOSGameId under __APPLE__,
 * androidGameId elsewhere.
 */
#include "screens/store/ads_initializer.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "screens/store/ad_service.h"

COMPONENT(AdsInitializer, FIELDS(androidGameId, iOSGameId, testMode), OPERATIONS());

void AdsInitializer::InitializeAds() {
#ifdef __APPLE__
  the<AdService>().Initialize(iOSGameId, testMode);
#else
  the<AdService>().Initialize(androidGameId, testMode);
#endif
}
