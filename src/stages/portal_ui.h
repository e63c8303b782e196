// The portal screen: which tower, floor and difficulty the hero goes to next, and playing a floor again.
#pragma once
#include "platform/scene.h"
#include "stages/stage_manager.h"

class PortalUI : public Component {
 public:
  int portalType = 0;                                     // of this opening; callers set 2 (a quest's tower) or 3 (from the death panel) first
  bool panelOn = false, clickOtherStagePopupOn = false;
  bool thisDropInfoPopupOn = false, clickDropInfoPopupOn = false;
  bool quickRetryPanelOn = false, quickRetryBottomOn = false;
  bool thisDropItemPanelOn = false;                       // a boss dropped little: the next way up offers the floor again
  bool playerDeathMode = false;                           // the death panel is up: a choice also brings the hero back
  bool otherWorldOn = false;                              // shows an other world in place of a tower

  void PortalPanelOn(bool on);
  void SetPortalType(int t) { portalType = t; }
  void SetPlayerDeathMode(bool on) { playerDeathMode = on; }
  void ClickChangeTowerTypeButton(int p);                 // -1 or 1
  void ClickMovePortal(int floor);
  void ClickOtherTowerOk();
  void ClickOtherTowerCancel();
  void ClickRetryBt();
  void SetQuickRetryBt(bool on);
  void SetQuickRetryBottomBt(bool on);
  void ClickQuickRetryBt();
  void MoveToHomeBeforeOtherWorld();
  void SetThisDropInfoPopup(bool on);
  void ClickDropInfoPopupOn(bool on);
  void SetItemInfoBox(int itemNum);
};
