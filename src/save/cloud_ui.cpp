/*
 * Fills the account panel from what Account() has last read, and hands its buttons on to the cloud
 * classes, which keep the state themselves. SetCloudPanelOn closes every question and writes the
 * texts anew, so Renew just opens the panel once more to bring it up to date. The questions before
 * a deletion are panels of their own, and DeleteEndCloudDatas takes the result and closes those
 * for the data. The small text on the HUD is apart from all this: a routine hides it after a while
 * and is stopped when a new text comes.
 */
#include "save/cloud_ui.h"
#include "build_settings.h"
#include "core/message_popup_ui.h"
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "platform/devices/device.h"
#include "platform/devices/storage.h"
#include "platform/drawing/animator.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "save/orvask_cloud_save_data.h"
#include "save/play_cloud_data_manager.h"

COMPONENT(CloudUI, FIELDS(),
          OPERATIONS(SetCloudPanelOn, SaveCloudButton, ClickFirstDataDeletePanelOn, ClickCheckDataDeletePanelOn, ClickDeleteAccountPanelOn,
                     ClickSecondDeleteAccountPanelOn, DeleteCloudDatas, ClickDeleteAccountLinkButton, ClickDeleteOrvaskIdLink,
                     ClickPrivacyButton, ClickUseRoleButton, ClickPrivateCloudPanel, ClickPrivateCheckDataDeletePanelOn,
                     LoadPrivateCloudDatas, DeletePrivateCloudDatas));

// These are the places in the table below, so both must keep the same order, and a new question
// needs an entry in each.
enum { DeleteData, ReallyDeleteData, DeleteAccount, ReallyDeleteAccount, OlderSave, DeleteOlderSave };
static constexpr const char* questions[] = {"DataDeletePanel",          "DeleteCheckPanel",  "AccountDeletePanel",
                                            "SecondAccountDeletePanel", "PrivateCloudPanel", "PrivateDeleteCheckPanel"};

void CloudUI::Toast(const char* key, int style, const std::string& target) {
  the<MessagePopupUI>().SetMessagePopup(Filled(Say("CloudTable", key), "{TARGET}", target), style);
}

// ---- the panel. What leads nowhere isn't shown.
void CloudUI::Start() { Arrange(); }
// Asks again at each step until the folder has answered, as the old save may not be known before;
// until then the account button isn't switched on here. The heights are taken off the sizes as
// they are, so a second run would make the panel lower once more.
Routine CloudUI::Arrange() {
  while (!Cloud().Reachable()) co_await NextStep();
  FindInScene("Canvas/OptionPanel/SettingPanel/Buttons/AccountBt")->SetActive(true);
  const bool playGames = Device::Mobile() || Cloud().HasOldSave(), privacy = *BuildSettings::privacyPage, terms = *BuildSettings::termsPage,
             deletion = *BuildSettings::deletePage;
  // Only whole rows give a height; a single button passes none and leaves the size alone. With
  // neither Play Games nor any page, two rows of 120 go, and both Popup and Rows become 240 lower.
  auto show = [this](const char* what, bool on, float high = 0) {   // the panel is lower without it
    panel->Find(std::string("Popup/Rows/") + what)->SetActive(on);
    for (const char* around : {"Popup", "Popup/Rows"}) panel->Find(around)->Get<Widget>()->size.y -= on ? 0 : high;
  };
  constexpr float row = 120;
  show("PlayGamesLink", playGames, row);
  show("Saves/OldSaveBt", playGames);
  show("Pages", privacy || terms || deletion, row);
  show("Pages/PrivacyBt", privacy);
  show("Pages/TermsBt", terms);
  show("Pages/DeletePageBt", deletion);
}
static Ref<Object> Question(const char* name) { return FindInScene(std::string("Canvas2/OptionPanel/") + name); }
// The questions are closed both on opening and on closing, so none is left standing from the last
// time. Everything after the early return is for opening only.
void CloudUI::SetCloudPanelOn(bool on) {
  panel->SetActive(on);
  the<SoundEffectManager>().UseButtonSound();
  for (const char* question : questions) Question(question)->SetActive(false);
  if (!on) return;
  panel->Find("Popup/UidBox")->Get<Text>()->text = "UID : " + Account().GetPlayerID();
  const std::string folder = the<CloudService>().Place();
  panel->Find("Popup/FolderBox")->Get<Text>()->text = folder.empty() ? "" : Filled(Say("CloudTable", "CloudFolder"), "{TARGET}", folder);
  ChangeLinkCheckAndCentents();
}
void CloudUI::Renew() {
  if (panel->Active()) SetCloudPanelOn(true);
}
// The time shown is the cloud's, not this device's. Without one of these two links the other text
// appears, even if the cloud holds a guest's save.
void CloudUI::ChangeLinkCheckAndCentents() {
  auto& account = Account();
  panel->Find("Popup/ContentsBox")->Get<Text>()->text =
      account.orvaskLinkedOn || account.playGamesLinkedOn
          ? Say("CloudTable", "CloudCunnectSuccessMent") + Grouped(account.savedPlayTime) + Say("Informations", "Sec")
          : Say("CloudTable", "CloudCunnectFailMent");
  auto show = [this](const char* name, bool linked) {
    auto row = panel->Find(std::string("Popup/Rows/") + name);
    row->Find("Check")->Get<Image>()->picture = linked ? "frame/tick-on" : "frame/tick-off";
    row->Find("LinkBt")->SetActive(!linked);
  };
  show("PlayGamesLink", account.playGamesLinkedOn);
  show("OrvaskLink", account.orvaskLinkedOn);
}
void CloudUI::SaveCloudButton() { Account().SaveDatasButton(); }

// ---- deleting
void CloudUI::Show(const char* question, bool on) {
  Question(question)->SetActive(on);
  the<SoundEffectManager>().UseButtonSound();
}
void CloudUI::ClickFirstDataDeletePanelOn(bool on) { Show(questions[DeleteData], on); }
void CloudUI::ClickCheckDataDeletePanelOn(bool on) { Show(questions[ReallyDeleteData], on); }
void CloudUI::ClickDeleteAccountPanelOn(bool on) { Show(questions[DeleteAccount], on); }
void CloudUI::ClickSecondDeleteAccountPanelOn(bool on) { Show(questions[ReallyDeleteAccount], on); }
// Can be called for any account: the first call returns by itself if Play Games isn't linked. The
// second leaves the account in place, unlike ClickDeleteAccountLinkButton.
void CloudUI::DeleteCloudDatas() {
  the<PlayCloudDataManager>().DeleteDatas();
  Account().DeleteDataEverything();
}
void CloudUI::ClickDeleteAccountLinkButton() { Account().DeleteAccountAndDataWithAuth(); }
void CloudUI::DeleteEndCloudDatas(bool ok) {
  if (ok) {
    the<SoundEffectManager>().UseMissionClearSound();
    Renew();
  }
  // Renew has closed them already if the panel was open. This is for a failure, and for a panel
  // that was left in the meantime.
  for (const char* question : {questions[DeleteData], questions[ReallyDeleteData]}) Question(question)->SetActive(false);
  Toast(ok ? "DeleteCloudSuccuess" : "DeleteCloudFail", ok ? MessagePopupUI::Normal : MessagePopupUI::Error);
}
// The order matters. The bags are emptied before the preferences are wiped, so whatever that still
// stores goes too. The routines stop before the wipe, or one could put old values back, and the
// scene is loaded last, to begin from empty preferences.
void CloudUI::ForgetEverything() {
  Tell(StageLeft{});   // what still flies to the hero is his now, not the next one's
  the<InventoryManager>().DeleteAllDatas();
  the<EquipmentManager>().DeleteAllDatas();
  the<StorageManager>().DeleteAllDatas();
  for (Component* one : object().Components()) one->StopAll();   // nothing may write again
  Preferences::DeleteAll();
  ReloadScene();
}

// ---- the older save
void CloudUI::ClickPrivateCloudPanel(bool on) { Show(questions[OlderSave], on); }
void CloudUI::ClickPrivateCheckDataDeletePanelOn(bool on) { Show(questions[DeleteOlderSave], on); }
void CloudUI::LoadPrivateCloudDatas() { the<PlayCloudDataManager>().LoadFromCloud(); }
void CloudUI::DeletePrivateCloudDatas() {
  // Has to be asked here: DeleteDatas would return silently without the link, and the sound of
  // success would follow all the same.
  if (!Account().playGamesLinkedOn) return Toast("NeedLinkMent", MessagePopupUI::Error);
  the<PlayCloudDataManager>().DeleteDatas();
  the<SoundEffectManager>().UseMissionClearSound();
  // Opening it anew also closes the questions about the older save.
  SetCloudPanelOn(true);
}

// ---- web pages
void CloudUI::ClickDeleteOrvaskIdLink() {
  the<SoundEffectManager>().UseButtonSound();
  Device::OpenWebPage(BuildSettings::deletePage);
}
void CloudUI::ClickPrivacyButton() { Device::OpenWebPage(BuildSettings::privacyPage); }
void CloudUI::ClickUseRoleButton() { Device::OpenWebPage(BuildSettings::termsPage); }

// ---- on the HUD
void CloudUI::CloudPopupActive(std::string text) {
  // The former routine would otherwise hide the new text too early: a text that comes 3 seconds
  // after another would be sent off after 1 second instead of 4. The routine is named here as
  // text, so a new name for it must be put here and in CloudPopupDisable as well.
  Stop("CloudMentDisableDelay");
  toast->SetActive(true);
  toast->Find("Text")->Get<Text>()->text = std::move(text);
  toast->Get<Animator>()->SetTrigger("On");
  CloudMentDisableDelay();
}
// Four seconds to read it, then one for the animation to leave before the object goes: 5 in all.
Routine CloudUI::CloudMentDisableDelay() {
  co_await Seconds(4);
  toast->Get<Animator>()->SetTrigger("Off");
  co_await Seconds(1);
  toast->SetActive(false);
}
// Goes at once, without the animation. The routine must stop too, or it would still set its
// trigger and hide a later text.
void CloudUI::CloudPopupDisable() {
  Stop("CloudMentDisableDelay");
  toast->SetActive(false);
}
