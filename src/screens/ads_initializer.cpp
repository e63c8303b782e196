#include "screens/ads_initializer.h"
#include "platform/registration.h"

void AdsInitializer::InitializeAds() {}
COMPONENT(AdsInitializer, FIELDS(), OPERATIONS());
