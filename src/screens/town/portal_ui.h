// The portal screen: which tower, floor and difficulty the hero goes to next, and playing a floor again.
#pragma once
#include "core/stage_manager.h"
#include "items/item_codes.h"
#include "monsters/monster_loot.h"
#include "platform/drawing/animator.h"
#include "platform/objects/found.h"
#include "platform/objects/scene.h"
#include "platform/widgets/widget.h"
#include "screens/hud/panel_keys.h"

class PortalUI : public Component, public KeyedPanel {
 public:
  PortalUI() : KeyedPanel(Rank::Portal) {}
  Answer Keys(const PanelKeys& keys) override;
  enum Mode { QuestTower = 2, AfterDeath = 3 };   // ways to open it besides the kinds of portals
  int portalType = 0;                             // of this opening; callers set a mode first
  bool panelOn = false, clickOtherStagePopupOn = false;
  bool thisDropInfoPopupOn = false, clickDropInfoPopupOn = false;
  bool quickRetryPanelOn = false, quickRetryBottomOn = false;
  bool thisDropItemPanelOn = false;   // a boss dropped little: the next way up offers the floor again
  bool playerDeathMode = false;       // the death panel is up: a choice also brings the hero back
  bool otherWorldOn = false;          // shows an other world in place of a tower

  void PortalPanelOn(bool on);
  void SetPortalType(int t) { portalType = t; }
  void SetPlayerDeathMode(bool on) { playerDeathMode = on; }
  void ClickChangeTowerTypeButton(int p);   // -1 or 1
  void ClickMovePortal(int floor);
  void ClickOtherTowerOk();
  void ClickOtherTowerCancel();
  void ToggleLevelInfo();
  void ClickRetryBt();
  void SetQuickRetryBt(bool on);
  void SetQuickRetryBottomBt(bool on);
  void ClickQuickRetryBt();
  void MoveToHomeBeforeOtherWorld();

  // ---- what can drop (portal_drops.cpp)
  void SetThisDropInfoPopup(bool on);   // on this floor, with a way to play it again
  void ClickDropInfoPopupOn(bool on);   // in the tower shown
  void SetItemInfoBox(int itemNum);     // row, from 100 in the second list; -1 closes
  struct Drop {                         // frame: by rarity; per: chance in per cent
    ItemCode item;
    int frame, per;
    bool skill = false, hundredths = false;
  };

 private:
  bool PopupKeys(const PanelKeys& keys);
  int Step(const PanelKeys& keys) const;
  void Wake() override {
    Listen<LittleCame>(*this, [](PortalUI& screen) { screen.thisDropItemPanelOn = true; });
  }
  using Tower = StageManager::Tower;
  void Open();
  bool ChooseTarget();   // false: another screen takes over, or there is nothing to choose
  void Close();
  void ShowOtherWorld();
  void ShowTower();
  void SetPortalPanelInfo();
  int OpenFloors() const;   // of the tower shown; 0 beyond the frontier
  void SetFloorButtons(int open);
  float SetListHeight(int floors);   // returns how much of them does not fit
  void SetStepButtons();
  void ScrollToTarget(int open);
  void ChangeDifficultViewContents();
  void SetPortalLevelInfo(bool on);
  void HideLevelInfo();
  void ClickOtherStagePopup();
  void OfferQuickRetry();
  void ShowBanner(bool bottom, bool on);
  void PlayAgain();

  bool ShowsWorld() const;
  void FillTowerDrops();
  void FillWorldDrops();
  int ExampleLevel(bool secondList) const;

  Tower target, now, selected;   // what this portal offers, where the hero is, what is shown
  int saveNowDifficult = -1;     // whose info boxes came in last
  bool nowLevelInfoAniOn = false;
  Tower shownTower;                         // while the drops of this floor are shown
  std::vector<Drop> itemList0, itemList1;   // the rows shown

  Found<Panel> panel{"Canvas/PortalPanel"}, checkPanel{"Canvas/PortalPanel/CheckPanel"};
  Found<Text> titleTx{"Canvas/PortalPanel/Popup/Popup/TitleTx"}, checkTitle{"Canvas/PortalPanel/CheckPanel/Popup/Text_Title"};
  Found<Image> line{"Canvas/PortalPanel/Popup/Popup/Line"}, gradation{"Canvas/PortalPanel/Popup/GradationImg"};
  Found<Widget> plusBt{"Canvas/PortalPanel/Popup/Popup/PlusBt"}, minusBt{"Canvas/PortalPanel/Popup/Popup/MinusBt"};
  Found<Scroll> floorList{"Canvas/PortalPanel/Popup/Popup/ScrollRect"};
  Found<Object> floorContent{"Canvas/PortalPanel/Popup/Popup/ScrollRect/Content"};
  Found<Widget> leftInfo{"Canvas/PortalPanel/Popup/LeftPlusInfoPopup"}, rightInfo{"Canvas/PortalPanel/Popup/RightPlusInfoPopup"};
  Found<Widget> topBanner{"Canvas/PortalPanel/Popup/QuickRetryPanel"}, bottomBanner{"Canvas/PortalPanel/Popup/QuickRetryPanelBottom"};

  Found<Panel> dropPanel{"Canvas/PortalPanel/DropInfoPopup"}, thisDropPanel{"Canvas/PortalPanel/ThisDropInfoPopup"};
  Found<Text> dropTitle{"Canvas/PortalPanel/DropInfoPopup/Popup/TitleTx"},
      dropContents{"Canvas/PortalPanel/DropInfoPopup/Popup/ContentsTx"};
  Found<Text> uniqueTitle{"Canvas/PortalPanel/DropInfoPopup/Popup/Unique/UniqueTx"},
      legendTitle{"Canvas/PortalPanel/DropInfoPopup/Popup/Legend/LegendTx"};
  Found<Object> uniqueList{"Canvas/PortalPanel/DropInfoPopup/Popup/Unique/Contents"},
      legendList{"Canvas/PortalPanel/DropInfoPopup/Popup/Legend/Contents"};
  Found<Object> thisDropList{"Canvas/PortalPanel/ThisDropInfoPopup/Popup/DropItems/Contents"};
  Found<Text> thisDropBoss{"Canvas/PortalPanel/ThisDropInfoPopup/Popup/BossTx"},
      thisDropRetry{"Canvas/PortalPanel/ThisDropInfoPopup/Popup/RetryBt/Text"};
  Found<Widget> itemBox{"Canvas/PortalPanel/ItemInfoBox"};
};
