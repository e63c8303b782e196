// The player's language: the system's at first, then what he chose. Texts come from Say (platform/objects/texts.h).
#pragma once
#include <string>
#include "platform/objects/component.h"

class LocalizationManager : public Component {
 public:
  void LoadLocale(std::string languageIdentifier);   // a button of the language panel: "ko"
  void SetLocalizationPanel();                       // opens or closes it

 private:
  void Start() override;
  void Select(const std::string& code);
  void SetDirectLocalization();   // what code has put on the screen
  void SetStartTitle(bool kor);
};
