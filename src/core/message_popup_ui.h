// Tells the player something in passing: up to three short texts over everything.
#pragma once
#include <string>
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"

class MessagePopupUI : public Component {
 public:
  enum Style { Normal, Special, Error };
  void SetMessagePopup(std::string str, int type);

 private:
  static constexpr int messageMaxNum = 3;
  void Frame() override;
  int nowNum = 0;
  Found<Widget> messages{"Canvas2/Messages"};
};

// By the text's key; target fills its placeholder: Refuse("Inventory/ImpossibleUse", name).
void Inform(std::string_view key, std::string_view target = "");
void Praise(std::string_view key, std::string_view target = "");
void Refuse(std::string_view key, std::string_view target = "");
