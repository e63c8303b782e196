// The blacksmith: upgrades items.
#pragma once
#include "platform/component.h"

class UpgradeItemUI : public Component {
 public:
  bool panelOn = false;
  void SetUpgradeItemPanel(bool on);
  void StageStartCheckPossibleUpgrade();                  // marks the blacksmith if he can do something
};
