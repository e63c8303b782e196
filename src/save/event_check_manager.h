// Seasonal events, by the server's clock.
#pragma once
#include <string>
#include "platform/scene.h"

class EventCheckManager : public Component {
 public:
  bool IsEventActive(std::string eventName);
  bool IsChristmasEventActive();
  float GetEventRemainingTime(std::string eventName);     // seconds; 0 for an unknown event or clock
};
