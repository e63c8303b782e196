#include "platform/devices/storage.h"
#include <algorithm>
#include <cerrno>
#include <chrono>
#include <cstring>
#include <filesystem>
#include <future>
#include <iterator>
#include <sstream>
#include <unistd.h>
#include "platform/devices/file_swaps.h"
#include "platform/devices/save_database.h"
#include "platform/devices/whole_file.h"
#include "platform/objects/log.h"
#include "platform/objects/sum.h"

namespace fs = std::filesystem;
using Clock = std::chrono::steady_clock;

static fs::path folder;
static WholeSave save;                           // as the game sees it
static SaveDatabase::Sums sums;                  // of its files
static SaveDatabase::Names changed, unwritten;   // preferences and files since the last commit; deleted ones are missing in `save`
static SaveDatabase database;
static std::future<void> settling;   // the database's log is taken in, which waits for the disk: steps wait for it, the game doesn't
static FileSwaps swaps;
static std::vector<StorageReport> reports;
static Clock::time_point told;   // when the player last heard that nothing is saved; none: all is well
static bool emptied = false;     // the database holds nothing at all, as at the very first start

static void Report(const char* text, std::string target) {
  LogNote(std::string(text) + ": " + target);
  reports.push_back({text, std::move(target)});
}
std::vector<StorageReport> TakeStorageReports() { return std::exchange(reports, {}); }

// ---- preferences
template <class T> static const T* Found(std::string_view key) {
  auto found = save.settings.find(key);
  return found == save.settings.end() ? nullptr : std::get_if<T>(&found->second);
}
static void Set(std::string_view key, Setting value) {
  auto [at, isNew] = save.settings.try_emplace(std::string(key), value);
  if (!isNew && at->second == value) return;
  at->second = std::move(value);
  changed.emplace(key);
}

namespace Preferences {
int64_t GetLong(std::string_view key, int64_t standard) {
  auto found = Found<int64_t>(key);
  return found ? *found : standard;
}
int GetInt(std::string_view key, int standard) {
  int64_t value = GetLong(key, standard);
  return value == static_cast<int>(value) ? static_cast<int>(value) : standard;
}
bool GetBool(std::string_view key, bool standard) { return GetLong(key, standard) != 0; }
std::string GetText(std::string_view key, std::string_view standard) {
  auto found = Found<std::string>(key);
  return found ? *found : std::string(standard);
}
glm::vec2 GetPoint(std::string_view key, glm::vec2 standard) {
  auto found = Found<glm::vec2>(key);
  return found ? *found : standard;
}
void SetInt(std::string_view key, int v) { Set(key, int64_t{v}); }
void SetLong(std::string_view key, int64_t v) { Set(key, v); }
void SetBool(std::string_view key, bool v) { Set(key, int64_t{v}); }
void SetText(std::string_view key, std::string_view v) { Set(key, std::string(v)); }
void SetPoint(std::string_view key, glm::vec2 v) { Set(key, v); }
bool Has(std::string_view key) { return save.settings.contains(key); }
void Delete(std::string_view key) {
  auto found = save.settings.find(key);
  if (found == save.settings.end()) return;
  save.settings.erase(found);
  changed.emplace(key);
}
void DeleteAll() {
  for (auto& [key, value] : save.settings) changed.insert(key);
  save.settings.clear();
}
}   // namespace Preferences

// ---- what is lost
static constexpr const char* kLost = "LostFiles";
std::vector<std::string> LostFiles() {
  std::istringstream names(Preferences::GetText(kLost));
  return {std::istream_iterator<std::string>(names), {}};
}
void ForgetLostFiles() { Preferences::Delete(kLost); }
static void Lose(const std::string& file) {
  const auto lost = LostFiles();
  if (std::ranges::find(lost, file) == lost.end()) Preferences::SetText(kLost, Preferences::GetText(kLost) + file + " ");
}

// ---- a copy of all of it, for the day when a part is damaged. A thread writes it while the game goes on, always from what the game sees:
// so it is of one step, and never of a damaged file. The one before stays until it is whole on the disk.
static constexpr const char* kCopy = "safe-copy";
static struct {
  bool old = false, open = false;   // something was saved since; the game goes on after it
  Clock::time_point at;
  size_t files = 0;
  bool lacks = false;   // what an older game has written since
} copied;

static void KeepCopy(bool ended) {
  save.ended = ended && changed.empty();   // else it is ahead of the database
  swaps.WriteLater(kCopy, Packed(save));
  copied = {false, !ended, Clock::now(), save.files.size()};
}
static void TakeBack(const WholeSave& copy) {
  for (auto& [key, value] : save.settings) changed.insert(key);
  save = copy;
  for (auto& [key, value] : save.settings) changed.insert(key);
  sums.clear();
  for (auto& [file, content] : save.files) sums[file] = SumOf(content), unwritten.insert(file);
}

// ---- damage
static bool MoveAside(const std::string& name, bool restored) {
  std::error_code error;
  const bool there = fs::exists(folder / name, error);
  const std::string aside = there ? AsideOf(folder / name).filename().string() : name;
  if (there) {
    fs::rename(folder / name, folder / aside, error);
    std::error_code none;
    fs::rename(folder / (name + "-wal"), folder / (aside + "-wal"), none);   // a database's latest changes
  }
  if (!error) Report(restored ? "Saves/Restored" : there ? "Saves/Unreadable" : "Saves/Missing", restored ? name : aside);
  else if (!restored) Report("Saves/Stuck", error.message());
  return !error;
}
// A new one takes all that the game sees.
static bool RenewDatabase(bool restored) {
  if (!restored) Lose(SaveDatabase::kFile);
  if (!MoveAside(SaveDatabase::kFile, restored)) return false;
  database.Close(true);
  for (auto& [key, value] : save.settings) changed.insert(key);
  return database.Open(folder);
}

std::string OpenedStorage() { return folder.string(); }
void OpenStorage(const std::string& in) {
  CloseStorage();
  folder = in;
  std::error_code error;
  fs::create_directories(folder, error);
  bool settingsWhole = false;
  const bool sound = database.Open(folder) && database.Load(save, sums, settingsWhole);
  if (!sound && database.InUse()) {
    database.Close();
    folder.clear();
    throw SaveInUse("The game is already running.");
  }
  if (!settingsWhole) save = {}, sums.clear();
  const auto packed = ReadWhole(folder / kCopy);
  const auto copy = packed ? Unpacked(*packed) : std::nullopt;
  if (!sound && !copy && !database.Damaged()) {
    database.Close();
    return Report("Saves/Unopened", database.Reason());   // it stays as it is until the next start
  }

  save.files = swaps.Open(folder, sums);
  std::vector<std::string> damaged;
  for (auto& [file, sum] : sums)
    if (!save.files.contains(file)) damaged.push_back(file);
  emptied = !save.step && save.settings.empty();
  const bool cutOff = copy && !copy->ended && save.step && save.step < copy->step;   // its latest changes are gone
  const bool back = copy && (!settingsWhole || emptied || cutOff || !damaged.empty());

  if (!copy && fs::exists(folder / kCopy, error)) MoveAside(kCopy, true);
  if (!sound && !RenewDatabase(back || settingsWhole)) database.Close(true), Report("Saves/Unopened", database.Reason());
  if (sound && back && emptied) Report("Saves/Restored", SaveDatabase::kFile);
  for (auto& file : damaged) {
    MoveAside(file, back), sums.erase(file);
    if (!back) Lose(file);
  }
  const int64_t step = std::max(save.step, copy ? copy->step : 0);
  if (back) TakeBack(*copy);
  save.step = step;
  copied = {.old = !copy && save.step, .at = Clock::now(), .files = copy ? save.files.size() : 0};
  CommitStorage();
}

// ---- committing
static void TellUnsaved(const std::string& why) {   // again and again, until progress is saved
  constexpr auto often = std::chrono::minutes(5);
  if (told != Clock::time_point() && Clock::now() - told < often) return;
  told = Clock::now();
  Report("Saves/Unsaved", why);
}
static bool WriteFiles() {
  while (!unwritten.empty() && swaps.Write(*unwritten.begin(), save.files[*unwritten.begin()])) unwritten.erase(unwritten.begin());
  return unwritten.empty();
}
static bool WriteDatabase() {
  static bool renewed = false;   // once, until it can be written again
  bool written = database.Write(save, changed, sums);
  const bool bad = database.Damaged() || (database.ReadOnly() && access(folder.c_str(), W_OK) == 0);
  if (!written && bad && !renewed) {
    renewed = true;
    written = RenewDatabase(true) && database.Write(save, changed, sums);
  }
  if (written) renewed = false;
  return written;
}
void CommitStorage() {
  for (auto& fault : swaps.TakeFaults()) TellUnsaved(fault);
  if (!database || (settling.valid() && settling.wait_for(std::chrono::seconds(0)) != std::future_status::ready)) return;
  if (!changed.empty() || !unwritten.empty() || swaps.Written()) {
    if (copied.lacks) KeepCopy(false), swaps.Finish();             // first: there would be nothing to go back to
    if (!WriteFiles()) return TellUnsaved(std::strerror(errno));   // a step waits for its files
    ++save.step;
    if (!WriteDatabase()) return TellUnsaved(database.Reason());
    changed.clear();
    swaps.Committed();
    told = {}, emptied = false;
    copied.old = true;
    if (database.LogIsLong()) settling = std::async(std::launch::async, [] { database.Settle(true); });
  }
  constexpr auto often = std::chrono::seconds(5);
  if (!copied.old || (Clock::now() - copied.at < often && save.files.size() <= copied.files)) return;
  KeepCopy(false);
}
void CloseStorage() {
  auto settled = [] {
    if (settling.valid()) settling.wait();
  };
  settled();
  CommitStorage();
  settled();   // it may have begun anew
  if (database && (copied.old || copied.open)) {
    database.Settle(false);   // first: an older one that the player puts in its place is then his choice
    KeepCopy(true);
  }
  swaps.Close();
  database.Close();
  told = {}, emptied = false;
  save = {}, copied = {};
  sums.clear(), changed.clear(), unwritten.clear();
  folder.clear();
}

// ---- files. None is touched while the save can't be opened.
namespace Files {
std::optional<std::string> Read(const std::string& name) {
  if (auto found = save.files.find(name); found != save.files.end()) return found->second;
  std::error_code error;
  if (!database || !fs::exists(folder / name, error)) return {};
  const auto content = ReadWhole(folder / name);   // from before there were sums
  if (!content) {
    SetAside(name);   // it may belong to another user: the next write would replace it
    return {};
  }
  if (std::exchange(emptied, false)) Report("Saves/Missing", SaveDatabase::kFile), Lose(SaveDatabase::kFile);
  sums[name] = SumOf(*content);
  copied.lacks = true;
  return save.files[name] = *content;
}
void Write(const std::string& name, std::string_view content) {
  save.files[name] = content;
  sums[name] = SumOf(content);
  unwritten.insert(name);
}
void SetAside(const std::string& name, bool lost) {
  swaps.Finish();
  save.files.erase(name), sums.erase(name), unwritten.erase(name);
  std::error_code error;
  if (!fs::exists(folder / name, error)) return;
  MoveAside(name, false);
  if (lost) Lose(name);
}
}   // namespace Files
