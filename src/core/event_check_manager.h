// Seasonal events, by the server's clock.
#pragma once
#include <string>
#include "platform/objects/object.h"

class EventCheckManager : public Component {
 public:
  bool IsEventActive(const std::string& eventName) const;
  bool IsChristmasEventActive();   // its mark on the HUD follows
  bool IsNewYearEventActive() const { return IsEventActive("NewYear"); }
  float GetEventRemainingTime(const std::string& eventName) const;   // seconds; 0 for an unknown event or clock

 private:
  bool markOn = false;
};
