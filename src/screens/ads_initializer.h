// Starts the advertisement service.
#pragma once
#include "platform/component.h"

class AdsInitializer : public Component {
 public:
  void InitializeAds();
};
