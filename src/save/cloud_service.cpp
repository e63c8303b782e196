#include "save/cloud_service.h"
#include <cerrno>
#include <chrono>
#include <cstdlib>
#include <fcntl.h>
#include <fstream>
#include <sstream>
#include <unistd.h>
#include "core/message_popup_ui.h"
#include "items/item_list.h"
#include "platform/devices/storage.h"
#include "platform/objects/game.h"
#include "platform/objects/log.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "save/cloud_ui.h"

COMPONENT(CloudService, FIELDS(), OPERATIONS());

namespace fs = std::filesystem;
static constexpr const char* kToken = "CloudPlayer";   // who is signed in on this device lies with its own save

// ---- where it is
void CloudService::Wake() {
  const char* wanted = std::getenv("QUELVANE_CLOUD");
  named = wanted && *wanted;
  if (named) folder = std::string_view(wanted) == "0" ? "" : wanted;
  else if (Game::Current().BeginsWithTitle()) folder = Game::Current().SaveFolder() + "-cloud";   // without a title nobody can sign in
  oldSave = folder / "VyresQuelvane";
}
bool CloudService::Missing() const {
  std::error_code error;
  return named && !folder.empty() && !fs::is_directory(folder, error);
}
bool CloudService::Reachable() const { return !folder.empty() && !Missing(); }
std::string CloudService::Place() const { return folder.string(); }
fs::path CloudService::FileOf(const std::string& player) const { return folder / ("player-" + player + ".json"); }

// ---- answers
bool CloudService::Answer::Waits() {
  constexpr int patience = 1500;
  if (done) return false;
  if (waited++ < patience) return true;
  failure = Request;
  return false;
}
CloudService::Pending CloudService::Later(Work work) {
  auto answer = std::make_shared<Answer>();
  ++unanswered;
  AnswerLater(answer, std::move(work));
  return answer;
}
CloudService::Pending CloudService::ForPlayer(Work work) {
  return Later([this, work = std::move(work)](Answer& answer) {
    if (SignedIn()) work(answer);
    else answer.failure = Authentication;
  });
}
Routine CloudService::AnswerLater(Pending answer, Work work) {
  co_await RealSeconds(0.1f);
  answer->failure = std::exchange(next, Reachable() ? None : Request), answer->code = std::exchange(nextCode, 0);
  try {
    if (answer->failure == None) work(*answer);
  } catch (const std::exception& fault) {   // every question gets its answer
    LogNote(std::string("The cloud's folder: ") + fault.what());
    answer->failure = Request;
  }
  while (writing.valid() && writing.wait_for(std::chrono::seconds(0)) != std::future_status::ready) co_await NextStep();
  if (int error = writing.valid() ? writing.get() : 0) answer->failure = Storage, answer->code = error;
  answer->done = true;
  --unanswered;
}

// ---- files. A new one is written whole beside the old one and takes its place: another device never sees a part of it.
static int WriteWhole(const fs::path& path, const std::string& content) {
  const fs::path fresh = path.string() + ".new";
  std::error_code error;
  fs::create_directories(path.parent_path(), error);
  int file = open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
  if (file < 0) return errno;
  size_t done = 0;
  while (done < content.size()) {
    ssize_t part = write(file, content.data() + done, content.size() - done);
    if (part < 0 && errno == EINTR) continue;
    if (part <= 0) break;
    done += part;
  }
  int failed = done < content.size() || fsync(file) ? errno : 0;
  close(file);
  if (!failed && rename(fresh.c_str(), path.c_str())) failed = errno;
  if (failed) unlink(fresh.c_str());
  return failed;
}
static std::optional<std::string> ReadWhole(const fs::path& path) {
  std::ifstream file(path, std::ios::binary);
  std::ostringstream content;
  if (file) content << file.rdbuf();
  return file ? std::optional(content.str()) : std::nullopt;
}
static Json Parsed(const std::string& text) {   // null if it is none of ours
  Json record = ParseRecord(text);
  auto holds = [&](const char* part) { return record.contains(part) && record[part].is_object(); };
  const bool ours = record.is_object() && holds("account") && holds("items") && record["account"].value("id", Json()).is_string();
  return ours ? record : Json();
}

void CloudService::FinishWriting() {
  if (writing.valid()) writing.wait();
}
void CloudService::Write(const Json& items) {
  FinishWriting();
  seen = items;
  writing = std::async(std::launch::async, WriteWhole, FileOf(Own()), Json{{"account", account}, {"items", items}}.dump());
}
Json CloudService::Read(const std::string& player) {
  FinishWriting();
  auto text = ReadWhole(FileOf(player));
  return text ? Parsed(*text) : Json();
}
void CloudService::SetAside() {
  FinishWriting();
  const fs::path file = FileOf(Own());
  std::error_code error;
  fs::path aside;
  for (int i = 1; aside.empty() || fs::exists(aside, error); ++i) aside = file.string() + ".unreadable-" + std::to_string(i);
  fs::rename(file, aside, error);
  if (!error) CloudUI::Toast("CloudSetAside", MessagePopupUI::Error, aside.filename().string());
}

// ---- accounts
bool CloudService::KeepsToken() const {
  const std::string player = Preferences::GetText(kToken);
  std::error_code error;
  return !player.empty() && Reachable() && fs::exists(FileOf(player), error);
}
std::string CloudService::FindLinked(const std::string& provider) {   // if two devices have begun one each, the longer game
  std::string found;
  int longest = -1;
  std::error_code error;
  for (fs::directory_iterator file(folder, error), end; !error && file != end; file.increment(error)) {
    const std::string name = file->path().filename();
    if (!name.starts_with("player-") || !name.ends_with(".json")) continue;
    auto text = ReadWhole(file->path());
    const Json record = text ? Parsed(*text) : Json();
    if (record.is_null() || !record["account"].contains(provider)) continue;
    const Json time = record["items"].value("PlayTime", Json(0));
    const int played = time.is_number_integer() ? time.get<int>() : 0;
    if (played > longest) longest = played, found = name.substr(7, name.size() - 12);
  }
  return found;
}
CloudService::Pending CloudService::SignIn(const std::string& provider) {
  return Later([this, provider](Answer&) {
    std::string player = !provider.empty() ? FindLinked(provider) : KeepsToken() ? Preferences::GetText(kToken) : "";
    const bool known = !player.empty();
    std::error_code error;
    while (player.empty() || (!known && fs::exists(FileOf(player), error)))
      player = std::to_string(100'000'000 + RandomInt(0, 900'000'000));
    account = {{"id", player}};
    const Json there = known ? Read(player) : Json();
    if (known && there.is_null()) SetAside();
    if (!there.is_null()) account = there["account"], account["id"] = player;
    if (!provider.empty()) account[provider] = true;
    if (there.is_null()) {
      Write(Json::object());
      writing.get();   // without room he plays all the same
    }
    Preferences::SetText(kToken, player);
  });
}
CloudService::Pending CloudService::Link(const std::string& provider) {
  return ForPlayer([this, provider](Answer& answer) {
    const std::string other = FindLinked(provider);
    const Json there = Read(Own());
    if (!other.empty() && other != Own()) answer.failure = AlreadyLinked;
    else if (there.is_null()) answer.failure = Request;
    else {
      account[provider] = true;
      Write(there["items"]);
    }
  });
}
CloudService::Pending CloudService::Player() {
  return Later([this](Answer& answer) { answer.data = account; });
}
CloudService::Pending CloudService::DeleteAccount() {
  return ForPlayer([this](Answer&) {
    FinishWriting();
    std::error_code error;
    fs::remove(FileOf(Own()), error);
    account = Json(), Preferences::Delete(kToken);
  });
}

// ---- items
CloudService::Pending CloudService::Load() {
  return ForPlayer([this](Answer& answer) {
    std::error_code error;
    Json there = Read(Own());
    if (there.is_null() && fs::exists(FileOf(Own()), error)) SetAside();
    answer.data = seen = there.is_null() ? Json::object() : there["items"];
  });
}
CloudService::Pending CloudService::Save(Json changed) {
  return ForPlayer([this, changed = std::move(changed)](Answer& answer) {
    const Json there = Read(Own());
    Json items = there.is_null() ? Json::object() : there["items"];
    if (items != seen) answer.failure = Storage;
    else items.update(changed), Write(items);
  });
}
CloudService::Pending CloudService::DeleteItems() {
  return ForPlayer([this](Answer&) { Write(Json::object()); });
}

// ---- the older save: copied there from a phone
bool CloudService::HasOldSave() const {
  std::error_code error;
  return Reachable() && fs::exists(oldSave, error);
}
CloudService::Pending CloudService::OldSave() {
  return Later([this](Answer& answer) { answer.data = ReadWhole(oldSave).value_or(""); });
}
void CloudService::DeleteOldSave() {
  std::error_code error;
  fs::remove(oldSave, error);
}
