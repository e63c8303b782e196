// Signing in, linking, and what the account holds.
#include "core/environment_set.h"
#include "core/message_popup_ui.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "save/cloud_ui.h"
#include "save/orvask_cloud_save_data.h"
#include "save/pause_and_touch_start_ui.h"

COMPONENT(OrvaskCloudSaveData, FIELDS(), OPERATIONS(OrvaskLinkButton, PlayGamesLinkButton));

static CloudService& Cloud() { return the<CloudService>(); }
static void Tell(const CloudService::Answer& failed) {
  static constexpr const char* keys[] = {"",
                                         "AccountAlreadyLinked",
                                         "AccountLinkLimitExceeded",
                                         "BannedUser",
                                         "LoginFailedErrorCode",
                                         "RequestFailedErrorCode",
                                         "RequestFailedErrorCode"};
  CloudUI::Toast(keys[failed.failure], MessagePopupUI::Error, std::to_string(failed.code));
}

// ---- the start: who signed in here before is there again
Routine OrvaskCloudSaveData::StartUp() {
  if (!Cloud().Reachable()) {
    AwakeDone = true;
    co_return;
  }
  if (Cloud().KeepsToken()) {
    auto answer = Cloud().SignIn("");
    while (!answer->done) co_await NextStep();
    if (answer->failure == CloudService::Request) Tell(*answer);
  }
  Routine account = ReadAccount();
  while (account.Running()) co_await NextStep();
  co_await RealSeconds(0.1f);
  if (getPlayerInfoOk && Linked()) {
    if (!cloudVersionLoadOk) CloudUI::Toast("LoadFailVersionNum", MessagePopupUI::Error);
    else if (existCloudData && savedPlayTime > 180 && savedPlayTime > EnvironmentSet::playTime) the<PauseAndTouchStartUI>().SetLoadMent();
  }
  AwakeDone = true;
}

// ---- from the title
Routine OrvaskCloudSaveData::SignIn(std::string provider) {
  auto& title = the<PauseAndTouchStartUI>();
  if (!Cloud().SignedIn() || !provider.empty()) {
    auto answer = Cloud().SignIn(provider);
    while (!answer->done) co_await NextStep();
    if (answer->failure) {
      Tell(*answer);
      title.SignFailedResetStartButtons();
      co_return;
    }
    if (!provider.empty()) CloudUI::Toast("AccountLoginSuccess", MessagePopupUI::Special, Say("CloudTable", provider));
  }
  Routine account = ReadAccount();
  while (account.Running()) co_await NextStep();
  if (!provider.empty() && existCloudData && savedPlayTime >= 1 && savedPlayTime > EnvironmentSet::playTime) title.SetLoadMent();
  else title.SetTouchStartPossible();
}

// ---- from the account panel
void OrvaskCloudSaveData::OrvaskLinkButton() {
  if (!orvaskLinkedOn) Link("Orvask");
}
void OrvaskCloudSaveData::PlayGamesLinkButton() {
  if (!playGamesLinkedOn) Link("PlayGames");
}
Routine OrvaskCloudSaveData::Link(std::string provider) {
  auto answer = Cloud().Link(provider);
  while (!answer->done) co_await NextStep();
  if (answer->failure) Tell(*answer);
  else {
    CloudUI::Toast("AccountLinkSuccess", MessagePopupUI::Special, Say("CloudTable", provider));
    Routine account = ReadAccount();
    while (account.Running()) co_await NextStep();
    the<CloudUI>().SetCloudPanelOn(true);
  }
  the<CloudUI>().ChangeLinkCheckAndCentents();
}

// ---- reading
std::string OrvaskCloudSaveData::GetPlayerID() const { return player.is_object() ? player.value("id", "") : "연결안됨"; }
Routine OrvaskCloudSaveData::ReadAccount() {
  Routine providers = CheckLinkedIdentityProviders();
  while (providers.Running()) co_await NextStep();
  Routine time = LoadPlayTime();
  while (time.Running()) co_await NextStep();
}
Routine OrvaskCloudSaveData::CheckLinkedIdentityProviders() {
  auto answer = Cloud().Player();
  while (!answer->done) co_await NextStep();
  if (!answer->failure) player = answer->data;
  getPlayerInfoOk = !answer->failure && player.is_object();
  auto linked = [this](const char* provider) { return getPlayerInfoOk && player.contains(provider); };
  orvaskLinkedOn = linked("Orvask"), playGamesLinkedOn = linked("PlayGames"), appleLinkedOn = linked("Apple");
  if (!answer->failure && !getPlayerInfoOk) the<CloudUI>().CloudPopupActive(Say("CloudTable", "NeadsLogin"));
}
Routine OrvaskCloudSaveData::LoadPlayTime() {
  savedPlayTime = 0;
  if (!getPlayerInfoOk) co_return;
  auto answer = Cloud().Load();
  while (!answer->done) co_await NextStep();
  readFailed = answer->failure != CloudService::None;
  cloudVersionLoadOk = readFailed || answer->data.value("VersionNum", 0) <= VersionNum;
  existCloudData = !readFailed;
  savedPlayTime = readFailed ? 0 : answer->data.value("PlayTime", 10);   // a new account counts as ten seconds
  serverPlayTimeIsShort = readFailed || Preferences::GetInt("PlayTime") > savedPlayTime;
}
