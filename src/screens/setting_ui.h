// The settings tab.
#pragma once
#include "platform/component.h"

// Three public flags, closed at the start, tell other code which of the tab's popups is open.
class SettingUI : public Component {
 public:
  bool smartDropRatingPanelOn = false, contectPanelOn = false, lightErrorForceFixedPopupOn = false;
  void SettingPanelOn(bool on);
  void ClickSmartDropRatingPanel();
  void ClickContectButton();
  void LightErrorForceFixedPopup();
};
