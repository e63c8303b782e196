// Starts the advertisement service.
#pragma once
#include <string>
#include "platform/objects/component.h"

class AdsInitializer : public Component {
 public:
  void InitializeAds();
  std::string androidGameId, iOSGameId;   // settings of the service
  bool testMode = false;

 private:
  void Start() override { InitializeAds(); }
};
