// Texts in the chosen language.
#pragma once
#include <string>
#include <string_view>
#include "platform/component.h"

// Holds a panel flag that starts false and a const lookup by table and key.
class LocalizationManager : public Component {
 public:
  bool localizationPanelOn = false;
  void SetLocalizationPanel();
  std::string GetLocalizedString(std::string_view table, std::string_view key) const;
};
