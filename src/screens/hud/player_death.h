// The panel that opens when the hero dies, and its ways back. The game is paused while it shows.
#pragma once
#include "hero/body/player_info.h"
#include "items/item_codes.h"
#include "platform/widgets/widget.h"
#include "screens/hud/panel_keys.h"

class PlayerDeath : public Component, public KeyedPanel {
 public:
  PlayerDeath() : KeyedPanel(Rank::Death) {}
  Answer Keys(const PanelKeys& keys) override;
  static constexpr int maxCnt = 3;   // resurrection potions in one stage

  void SetDeathPanelOn(bool on);
  bool Stands() const;   // it has opened, and takes keys
  void ClickRetryBt();   // the same floor again
  void ClickSelectTowerBt();

  void ResurrectionPopupOn(bool on);
  void UseResurrectionPotion();
  void AdsResurrectionPopupOn(bool on);
  void ClickResurrectionAdsBt();
  void UseResurrectionAds();   // an advertisement was watched to its end

  void SetThisDropInfoPopup(bool on);   // what the gatekeeper of this tower may drop
  void ClickPastRetryBt();              // one floor lower; with the popup closed: this floor

  bool deathPanelOn = false, retryPossible = false, pastDropInfoPopupOn = false;

 private:
  void Wake() override {
    Listen<HeroFell>(*this, [](PlayerDeath& screen, const HeroFell& fell) { screen.SetDeathPanelOn(fell.dead); });
  }
  Routine FallRoutine();
  void CloseAllPopups();
  void ShowPotions();
  void ShowAdvertisement();
  bool PotionPossible() const;
  void ChangeFloor(int down);
  Routine OneSecDelayPastDropPopup();
  void FillDropInfo();
  void SetDropItemInfo(int slot, ItemCode item, bool skillIcon, int chance);

  int resurrectionPotionNum = 0;   // in the bag when the panel opened
  float untilUsable = 0;           // seconds
};
