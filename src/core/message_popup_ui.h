// Tells the player something in passing: up to three short texts over everything.
#pragma once
#include <string>
#include "platform/component.h"

class MessagePopupUI : public Component {
 public:
  enum Style { Normal, Special, Error };
  void SetMessagePopup(std::string str, int type);

 private:
  static constexpr int messageMaxNum = 3;
  void Frame() override;
  int nowNum = 0;
};
