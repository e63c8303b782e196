// Sending the save and taking it back.
#include <climits>
#include "core/environment_set.h"
#include "core/message_popup_ui.h"
#include "core/stage_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/owned.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "save/cloud_ui.h"
#include "save/orvask_cloud_save_data.h"
#include "save/pause_and_touch_start_ui.h"
#include "screens/bag/inventory_ui.h"

static void Hud(const char* key, const char* code = "") { the<CloudUI>().CloudPopupActive(Say("CloudTable", key) + code); }
bool OrvaskCloudSaveData::CloudIsBehind() const { return serverPlayTimeIsShort && savedPlayTime < EnvironmentSet::playTime; }

// ---- by itself
void OrvaskCloudSaveData::Wake() {
  Listen<WorthSaving>(*this, &OrvaskCloudSaveData::ForceSaveTry);
  Listen<StageChanged>(*this, &OrvaskCloudSaveData::SaveAtChange);
  StartUp();
}
void OrvaskCloudSaveData::Disable() {   // the game ends: what was played since the last save goes along, also while one is still sent
  const bool played = !the<PauseAndTouchStartUI>().panelOn && savedPlayTime < EnvironmentSet::playTime;
  if (played && Cloud().SignedIn() && existCloudData && cloudVersionLoadOk) Cloud().Save(Records());
}
void OrvaskCloudSaveData::SaveAtChange() {
  auto& stage = the<StageManager>();
  if (!stage.nowStatusInOtherWorld && std::exchange(stage.cloudAutoSave, true)) SaveDatas();
}
void OrvaskCloudSaveData::SaveDatas() {
  if (!Cloud().Wanted()) return;
  if (!getPlayerInfoOk) return Cloud().Reachable() ? Hud("FailSave", "-0") : static_cast<void>(ComeBack());
  if (dataSavingOrLoading) return Hud("FailSave", "-1");
  if (!saveTermOn) AutomaticSave();
}
Routine OrvaskCloudSaveData::ComeBack() {   // the game has begun without the cloud's folder: is it there now?
  auto answer = Cloud().SignInAgain(INT_MAX);
  while (answer->Waits()) co_await NextStep();
  if (answer->failure) co_return;
  co_await ReadAccount();
  if (getPlayerInfoOk) SaveDatas();
}
Routine OrvaskCloudSaveData::AutomaticSave() {
  Hud("TrySave");
  co_await Send();
  if (outcome == CloudIsNewer) Hud("FailSave", "-2");
  else if (outcome == NewerVersion) Hud("LoadFailVersionNum");
  else Hud(outcome == Sent ? "SuccessSave" : "FailSave");
}
void OrvaskCloudSaveData::ForceSaveTry() {
  Stop("ResaveTimer");
  saveTermOn = false;
  SaveDatas();
}

// ---- by the player
void OrvaskCloudSaveData::SaveDatasButton() {
  if (!Linked()) return CloudUI::Toast("IdLinkError", MessagePopupUI::Error);
  if (dataSavingOrLoading) return CloudUI::Toast("AlreadyError", MessagePopupUI::Error);
  if (int left = GetSaveRemainTime(); left > 0) return CloudUI::Toast("FailSaveCloud", MessagePopupUI::Error, std::to_string(left));
  SaveByHand();
}
Routine OrvaskCloudSaveData::SaveByHand() {
  CloudUI::Toast("StartCloudSaveMent", MessagePopupUI::Normal);
  co_await Send();
  if (outcome == CloudIsNewer) CloudUI::Toast("CloudSavedTimeError", MessagePopupUI::Error);
  else if (outcome == NewerVersion) CloudUI::Toast("LoadFailVersionNum", MessagePopupUI::Error);
  else if (outcome == Failed) CloudUI::Toast("FailSave", MessagePopupUI::Error);
  else {
    CloudUI::Toast("SuccessSaveCloud", MessagePopupUI::Normal);
    the<CloudUI>().ChangeLinkCheckAndCentents();
  }
}

// ---- both
Routine OrvaskCloudSaveData::Send() {
  dataSavingOrLoading = true;
  outcome = Failed;
  co_await LoadPlayTime();
  if (!readFailed) outcome = !cloudVersionLoadOk ? NewerVersion : !CloudIsBehind() ? CloudIsNewer : Failed;
  if (outcome == Failed && !readFailed) co_await SendRecords();
  dataSavingOrLoading = false;
}
Json OrvaskCloudSaveData::Records() const {   // over any other save than the last one of this device goes all there is
  return Snapshot(Cloud().HasLast() ? inCloud : Json::object());
}
Routine OrvaskCloudSaveData::SendRecords() {
  const Json sent = Records();
  auto answer = Cloud().Save(sent);
  while (answer->Waits()) co_await NextStep();
  if (answer->failure) co_return;
  auto& warehouse = the<StorageManager>();
  for (int tab = 0; tab < StorageManager::maxStorageNum; ++tab)   // one that has changed meanwhile goes along next time
    if (auto there = sent.find(TabItem(tab)); there != sent.end() && *there == warehouse.GetSaveStorageStringWithOrvaskCloud(tab))
      Preferences::SetBool(ChangedKey(tab), false);
  outcome = Sent;
  savedPlayTime = sent["PlayTime"];
  RestartTimer();
}

// ---- the cool-down. Players may save again a little earlier than the game does.
void OrvaskCloudSaveData::RestartTimer() {
  Stop("ResaveTimer");
  ResaveTimer();
}
Routine OrvaskCloudSaveData::ResaveTimer() {
  saveTermOn = true, saveTargetCnt = Linked() ? 600 : 2400;
  for (saveTermCnt = 1; saveTermCnt <= saveTargetCnt; ++saveTermCnt) co_await RealSeconds(1);
  saveTermOn = false;
}
int OrvaskCloudSaveData::GetSaveRemainTime() {
  constexpr int earlier = 420;
  if (!saveTermOn) return -1;
  if (int left = saveTargetCnt - saveTermCnt - earlier; left > 0) return left;
  Stop("ResaveTimer");
  saveTermOn = false;
  return -1;
}

// ---- back
void OrvaskCloudSaveData::LoadDatas() {
  const char* refused = !getPlayerInfoOk || !MayLoad() ? "-0" : CloudIsBehind() ? "-1" : dataSavingOrLoading ? "-2" : nullptr;
  if (!refused) return static_cast<void>(Load());
  Hud("FailLoad", refused);
  if (!dataSavingOrLoading && std::exchange(loadType, 0) == 1) the<PauseAndTouchStartUI>().LoadOkSetting();   // else what runs does so
}
Routine OrvaskCloudSaveData::Load() {
  dataSavingOrLoading = true;
  Hud("TryLoad");
  const int shared = Cloud().Shared();
  auto answer = Cloud().Load();
  while (answer->Waits()) co_await NextStep();
  dataSavingOrLoading = false;
  if (Cloud().Shared() < shared) {   // another save has come since the title looked: it may have to ask about this one
    inCloud = answer->data, savedPlayTime = NumberIn(inCloud, "PlayTime", 0).value_or(0);
    co_return the<PauseAndTouchStartUI>().SetLoadMent();
  }
  const bool empty = !answer->failure && answer->data.empty();   // a new account
  const bool tooNew = !answer->failure && NumberIn(answer->data, "VersionNum", 0).value_or(0) > VersionNum;
  const bool loaded = !answer->failure && !empty && !tooNew && Restore(answer->data);
  if (loaded) Cloud().Loaded(), ForgetLostFiles();
  if (empty) the<CloudUI>().CloudPopupDisable();
  else if (tooNew) CloudUI::Toast("LoadFailVersionNum", MessagePopupUI::Error);
  else Hud(loaded ? "SuccessLoad" : "FailLoad");
  if (!answer->failure && !empty && !tooNew && !loaded) Cloud().SetAside();
  if (std::exchange(loadType, 0) == 1) the<PauseAndTouchStartUI>().LoadOkSetting();
}

// ---- two devices that have played without knowing of each other. The longer save isn't taken unasked then.
bool OrvaskCloudSaveData::MayLoad() const { return Linked() || Cloud().WentBack(EnvironmentSet::playTime); }
bool OrvaskCloudSaveData::PlayedApart() const { return EnvironmentSet::playTime - Cloud().Shared() > CloudService::little; }
Routine OrvaskCloudSaveData::Choose(bool cloud) {
  auto answer = Cloud().Part(cloud ? Snapshot(Json::object()) : inCloud);   // the other one is kept
  while (answer->Waits()) co_await NextStep();
  if (answer->failure) {   // neither takes the other's place: the next start asks again
    TellFailure(*answer);
    co_return the<PauseAndTouchStartUI>().SetTouchStartPossible();
  }
  if (cloud) co_return the<PauseAndTouchStartUI>().Load();
  ForgetLostFiles();                                                               // the other hero's would come back
  Preferences::SetInt("PlayTime", EnvironmentSet::playTime = savedPlayTime + 1);   // the longer save is every device's
  inCloud = Json::object();
  co_await SendRecords();
  the<PauseAndTouchStartUI>().SetTouchStartPossible();
}

// ---- deleting
Routine OrvaskCloudSaveData::DeleteCloud(bool accountToo) {
  auto items = Cloud().DeleteItems();
  while (items->Waits()) co_await NextStep();
  if (!items->failure) existCloudData = false;   // the end of the game sends nothing there again
  the<CloudUI>().DeleteEndCloudDatas(!items->failure);
  if (!accountToo) co_return;
  auto account = Cloud().DeleteAccount();
  while (account->Waits()) co_await NextStep();
  if (account->failure) co_return;
  the<CloudUI>().ForgetEverything();
}
