// The player's settings, read by everybody.
#pragma once
#include "platform/component.h"

class EnvironmentSet : public Component {
 public:
  static inline int viewArrow = 1, shake = 1, skillPointNotify = 1;
  static inline bool smartDropNormal = true, smartDropRare = true, smartDropUnique = true, smartDropLegend = true;   // picked up by itself
};
