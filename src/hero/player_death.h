// The panel that opens when the hero dies, and its ways back.
#pragma once
#include "platform/component.h"

class PlayerDeath : public Component {
 public:
  void SetDeathPanelOn(bool on);
  void ClickRetryBt();
  void ClickSelectTowerBt();
  void ResurrectionPopupOn(bool on);
  void UseResurrectionPotion();
  void AdsResurrectionPopupOn(bool on);
  void ClickResurrectionAdsBt();
  void UseResurrectionAds();
  void SetThisDropInfoPopup(bool on);
  void ClickPastRetryBt();

  bool deathPanelOn = false, retryPossible = false, pastDropInfoPopupOn = false;
};
