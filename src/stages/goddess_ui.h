// The goddess's screen: her dungeons, and the exchange of unknown tokens.
#pragma once
#include "platform/scene.h"

class GoddessUI : public Component {
 public:
  bool panelOn = false, goddessInfoPanelOn = false, unknownTokenPanelOn = false, selectTokenOn = false, detailDungeonPanelOn = false;
  void SetGoddessPanelOn(bool on);
  void ClickGoddessInfoPanelOn(bool on);
  void ClickChangeUnknownTokenBt(bool on);
  void CloseSelectTokenPanel();
  void SetDetailDungeonPanel(bool on);
  void SetLatestOtherWorldPanelOn();
  void ClickExitButton();
};
