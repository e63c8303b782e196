// Signing in, linking, and what the account holds.
#include <charconv>
#include <optional>
#include "core/environment_set.h"
#include "core/message_popup_ui.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "save/cloud_ui.h"
#include "save/orvask_cloud_save_data.h"
#include "save/pause_and_touch_start_ui.h"

// Signs players in, links providers and reads what their account holds, in routines that look at
// an answer once a step until it no longer waits. Each way in ends in ReadAccount, which first
// learns who the player is and then how long the cloud's save was played. The flags and
// savedPlayTime set there decide whether the title offers to load that save or simply to start.
COMPONENT(OrvaskCloudSaveData, FIELDS(), OPERATIONS(OrvaskLinkButton, PlayGamesLinkButton));

// The failure itself is the index, so the table must keep the order of CloudService's failures,
// and a new kind needs its own entry.
void OrvaskCloudSaveData::TellFailure(const CloudService::Answer& failed) {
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
  if (Cloud().Wanted()) {
    auto answer = Cloud().SignInAgain(Preferences::GetInt("PlayTime"));
    while (answer->Waits()) co_await NextStep();
    // Only a failed request is told here, and only while the cloud can be reached; otherwise the
    // next line gives the one message.
    if (answer->failure == CloudService::Request && Cloud().Reachable()) TellFailure(*answer);
    if (!Cloud().Reachable()) CloudUI::Toast("CloudFolderMissing", MessagePopupUI::Error);
    else co_await ReadAccount();
    co_await RealSeconds(0.1f);
  }
  if (getPlayerInfoOk && MayLoad()) {
    if (!cloudVersionLoadOk) CloudUI::Toast("LoadFailVersionNum", MessagePopupUI::Error);
    else if (existCloudData && savedPlayTime > CloudService::little && savedPlayTime > EnvironmentSet::playTime)
      the<PauseAndTouchStartUI>().SetLoadMent();
  }
  // Reached on every path, also without a cloud or after a failure, so whoever waits for it is not
  // left hanging.
  AwakeDone = true;
}

// ---- from the title
void OrvaskCloudSaveData::BeginSignIn(const std::string& provider) {
  Stop("SignIn");   // an earlier one that was never answered
  Stop("OfferAgain");
  // The timer starts before SignIn because SignIn stops it by name; a timer started after a quick
  // answer would still report that none came.
  OfferAgain(provider.empty());
  SignIn(provider);
}
// It leaves SignIn running: an answer after more than five seconds is still taken and sets the
// title once more.
Routine OrvaskCloudSaveData::OfferAgain(bool guest) {
  co_await RealSeconds(5);
  NoAnswer(guest);
}
void OrvaskCloudSaveData::NoAnswer(bool guest) {
  auto& title = the<PauseAndTouchStartUI>();
  CloudUI::Toast("NoAnswer", MessagePopupUI::Error);
  // A guest may start without an answer; one who chose a provider gets the buttons back to choose
  // again.
  guest ? title.SetTouchStartPossible() : title.SignFailedResetStartButtons();
}
// The provider is taken by value, since the routine outlives the call that started it and a
// reference could dangle after the first wait.
Routine OrvaskCloudSaveData::SignIn(std::string provider) {
  auto& title = the<PauseAndTouchStartUI>();
  // A guest who is already signed in skips this and goes straight to reading the account.
  if (!Cloud().SignedIn() || !provider.empty()) {
    auto answer = Cloud().SignIn(provider, EnvironmentSet::playTime);
    while (answer->Waits()) co_await NextStep();
    if (answer->failure) {
      // Stopped before any message, or "NoAnswer" could follow a failure that was already told.
      Stop("OfferAgain");
      if (!Cloud().Reachable()) co_return NoAnswer(provider.empty());
      TellFailure(*answer);
      title.SignFailedResetStartButtons();
      co_return;
    }
    if (!provider.empty()) CloudUI::Toast("AccountLoginSuccess", MessagePopupUI::Special, Say("CloudTable", provider));
  }
  the<CloudUI>().CloudPopupDisable();   // it may still say that nobody is signed in
  co_await ReadAccount();
  // Only now, so that the five seconds cover reading the account as well as signing in.
  Stop("OfferAgain");
  const bool back = !provider.empty() || Cloud().WentBack(EnvironmentSet::playTime);
  // With a chosen provider, 600 seconds in the cloud and 200 here offer the load; 200 there and
  // 600 here, or equal times, just start.
  if (back && existCloudData && savedPlayTime >= 1 && savedPlayTime > EnvironmentSet::playTime) title.SetLoadMent();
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
  while (answer->Waits()) co_await NextStep();
  if (answer->failure) TellFailure(*answer);
  else {
    CloudUI::Toast("AccountLinkSuccess", MessagePopupUI::Special, Say("CloudTable", provider));
    co_await ReadAccount();
    the<CloudUI>().Renew();
  }
  // Runs after a failure too, when the flags are still those from before the attempt.
  the<CloudUI>().ChangeLinkCheckAndCentents();
}

// ---- reading
std::string OrvaskCloudSaveData::GetPlayerID() const {
  return player.is_object() ? player.value("id", "") : Say("CloudTable", "NotConnected");
}
Routine OrvaskCloudSaveData::ReadAccount() {
  // This must come first: LoadPlayTime relies on the getPlayerInfoOk that it sets.
  co_await CheckLinkedIdentityProviders();
  co_await LoadPlayTime();
}
Routine OrvaskCloudSaveData::CheckLinkedIdentityProviders() {
  auto answer = Cloud().Player();
  while (answer->Waits()) co_await NextStep();
  // All flags keep their last values then, so a passing fault doesn't unlink anybody. A refused
  // authentication goes on and clears them.
  if (answer->failure && answer->failure != CloudService::Authentication) co_return;   // it tells nothing about the player
  if (!answer->failure) player = answer->data;
  getPlayerInfoOk = !answer->failure && player.is_object();
  auto linked = [this](const char* provider) { return getPlayerInfoOk && player.contains(provider); };
  orvaskLinkedOn = linked("Orvask"), playGamesLinkedOn = linked("PlayGames"), appleLinkedOn = linked("Apple");
  if (!answer->failure && !getPlayerInfoOk) the<CloudUI>().CloudPopupActive(Say("CloudTable", "NeadsLogin"));
}
// Numbers may come as texts.
std::optional<int> OrvaskCloudSaveData::NumberIn(const Json& items, const char* name, int standard) {
  // 600 and "600" both give 600, and a missing name gives the standard. "600.5", an empty text or
  // a number too large for an int give nothing, which the caller must tell apart from the
  // standard.
  auto found = items.find(name);
  if (found == items.end()) return standard;
  const std::string text = found->is_string() ? found->get<std::string>() : found->dump();
  int number = 0;
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}
Routine OrvaskCloudSaveData::LoadPlayTime() {
  if (!getPlayerInfoOk) {
    // existCloudData keeps its last value here; the 0 is what keeps SignIn from offering a load.
    savedPlayTime = 0;
    co_return;
  }
  auto answer = Cloud().Load();
  while (answer->Waits()) co_await NextStep();
  constexpr int newAccount = 10;   // seconds that one without a save counts
  readFailed = answer->failure != CloudService::None;
  // After a failed read the empty object yields the standards 0 and 10, so the save is not set
  // aside merely because it couldn't be reached.
  inCloud = readFailed ? Json::object() : std::move(answer->data);
  auto version = NumberIn(inCloud, "VersionNum", 0), time = NumberIn(inCloud, "PlayTime", newAccount);
  if (!version || !time) {
    Cloud().SetAside();   // the next read finds an empty cloud
    readFailed = true;
  }
  cloudVersionLoadOk = version.value_or(0) <= VersionNum;
  // True for any read that went through, even of an account without a save, which then counts as
  // 10 seconds.
  existCloudData = !readFailed;
  savedPlayTime = readFailed ? 0 : *time;
  serverPlayTimeIsShort = readFailed || Preferences::GetInt("PlayTime") > savedPlayTime;
  // With 300 seconds on both sides lost files are put back from the cloud; with 301 there they are
  // not.
  if (!readFailed && savedPlayTime <= EnvironmentSet::playTime && !LostFiles().empty()) PutBack(inCloud);   // a longer save is loaded whole
}
