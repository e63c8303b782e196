// Where the HUD's buttons stand, and what they do.
#pragma once
#include "platform/component.h"

class ControllerSettingUI : public Component {
 public:
  bool panelOn = false, attackWithOptionFunction = false, changeQuickEquipment = false;
  void SetControllerSettingPanel(bool on);
  void KeyboardSet();
};
