// Tells the player something in passing: up to three short texts over everything.
#pragma once
#include <array>
#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>
#include "platform/devices/storage.h"
#include "platform/objects/component.h"
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"

class MessagePopupUI : public Component {
 public:
  enum Style { Normal, Special, Error };
  void SetMessagePopup(std::string str, int type);
  static constexpr vec2 upperEdge{0, -3};   // hardly any screen has something there
  vec2 overScreens = upperEdge;             // where they are while one is open
  std::function<bool()> stayUntil;          // what is shown waits for that
  void SetMessageOf(std::string_view key, std::string_view target, Style);
  void TakeBack(std::string_view key);   // it no longer holds
  void SayAgain();                       // in another language

 private:
  static constexpr int messageMaxNum = 3;
  void Frame() override;
  void AfterAnimation() override;
  vec2 InPlay();   // where they are then
  Found<Widget> toasts{"Canvas2/Messages"}, canvas{"Canvas"}, found{"Canvas/NormalPanel/GetItemPanel"};
  std::vector<StorageReport> reports;                                    // not said yet
  std::array<std::pair<std::string, std::string>, messageMaxNum> said;   // key and target of what is shown; "": it has none
  int nowNum = 0;
  float aside = 0;
};

// By the text's key; target fills its placeholder: Refuse("Inventory/ImpossibleUse", name).
void Inform(std::string_view key, std::string_view target = "");
void Praise(std::string_view key, std::string_view target = "");
void Refuse(std::string_view key, std::string_view target = "");
