// The account panel of the settings, and the small text on the HUD that tells what the cloud does.
#pragma once
#include "platform/objects/found.h"
#include "platform/objects/routine.h"
#include "platform/widgets/widget.h"

class CloudUI : public Component {
 public:
  void SetCloudPanelOn(bool on);
  void Renew();                        // what it shows, unless he has gone elsewhere meanwhile
  void ChangeLinkCheckAndCentents();   // what is linked, and the time played in the cloud
  void SaveCloudButton();
  static void Toast(const char* key, int style, const std::string& target = "");

  // ---- deleting what lies in the cloud, or all of it: each asks twice
  void ClickFirstDataDeletePanelOn(bool on);
  void ClickCheckDataDeletePanelOn(bool on);
  void ClickDeleteAccountPanelOn(bool on);
  void ClickSecondDeleteAccountPanelOn(bool on);
  void DeleteCloudDatas();
  void DeleteEndCloudDatas(bool ok);
  void ClickDeleteAccountLinkButton();

  // ---- the older save that Play Games keeps
  void ClickPrivateCloudPanel(bool on);
  void ClickPrivateCheckDataDeletePanelOn(bool on);
  void LoadPrivateCloudDatas();
  void DeletePrivateCloudDatas();

  void ForgetEverything();   // on this device too; the game begins anew

  // ---- web pages
  void ClickDeleteOrvaskIdLink();
  void ClickPrivacyButton();
  void ClickUseRoleButton();

  // ---- on the HUD
  void CloudPopupActive(std::string text);
  void CloudPopupDisable();

 private:
  void Start() override;
  Routine Arrange();
  Routine CloudMentDisableDelay();
  void Show(const char* question, bool on);
  Found<Object> panel{"Canvas2/OptionPanel/CloudPanel"}, toast{"Canvas/NormalPanel/TopBar/ClouePopup"};
};
