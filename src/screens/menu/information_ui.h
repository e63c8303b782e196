// The hero's numbers, written each time the tab is shown.
#pragma once
#include "platform/objects/component.h"

class InformationUI : public Component {
 public:
  void SetInfoPanel(bool on);
  void SetInfos();
};
