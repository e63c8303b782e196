// The title, which holds the game until the player touches it. Who has no account yet may choose one first.
#pragma once
#include "platform/objects/found.h"
#include "platform/objects/routine.h"
#include "platform/widgets/widget.h"
#include "screens/hud/panel_keys.h"

class PauseAndTouchStartUI : public Component, public KeyedPanel {
 public:
  PauseAndTouchStartUI() : KeyedPanel(Rank::Title) {}
  Answer Keys(const PanelKeys& keys) override;
  bool panelOn = false;
  void SetPanel(bool on);                    // closes only once it may
  void EndFirstSceneLoadOkAndClosePanel();   // closes at once
  void ClickPrivacyButton();

  // ---- its account buttons
  void ClickStartGuestID();
  void ClickStartOrvaskID();
  void ClickStartSocial();
  void ClickSave(bool cloud);   // there are two: this one goes on

  // ---- what the cloud tells it
  void SetTouchStartPossible();
  void SignFailedResetStartButtons();
  void SetLoadMent();   // the cloud's save is longer: loads it, or asks first
  void Load();
  void LoadOkSetting() { LoadEndRoutine(); }

 private:
  void Wake() override;
  void AfterAnimation() override;   // the scenery covers every display, the message speaks to this player
  Routine PossibleDelayRoutine();
  Routine LoadEndRoutine();
  void Show(const char* text, bool buttons, bool loading);
  void AskWhich();
  void SignIn();

  bool possible = false;
  const char* said = "Wait";   // the message's key
  Found<Object> panel{"Canvas2/StartPanel"}, accounts{"Canvas2/StartPanel/Touch/Accounts"}, saves{"Canvas2/StartPanel/Touch/Saves"},
      loadingMark{"Canvas2/StartPanel/Touch/Loading"};
  Found<Widget> scenery{"Canvas2/StartPanel/Scenery"};
  Found<Text> message{"Canvas2/StartPanel/Touch/AlphaTextAni"};
};
