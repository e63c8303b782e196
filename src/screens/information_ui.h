// The hero's numbers.
#pragma once
#include "platform/component.h"

class InformationUI : public Component {
 public:
  void SetInfoPanel(bool on);
};
