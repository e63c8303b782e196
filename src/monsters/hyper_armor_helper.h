// The glow of the hero while nothing can hurt him.
#pragma once
#include "platform/component.h"

class HyperArmorHelper : public Component {
 public:
  void SetHyperArmor(bool on);
};
