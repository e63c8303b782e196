// The account panel.
#pragma once
#include <string>
#include "platform/scene.h"

class CloudUI : public Component {
 public:
  bool cloudPanelOn = false;
  void SetCloudPanelOn(bool on);
  void CloudPopupActive(std::string text);
  void CloudPopupDisable();
};
