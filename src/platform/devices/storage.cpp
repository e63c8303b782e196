#include "platform/devices/storage.h"
#include <algorithm>
#include <cerrno>
#include <cstring>
#include <filesystem>
#include <iterator>
#include <map>
#include <set>
#include <sqlite3.h>
#include <sstream>
#include <stdexcept>
#include <unistd.h>
#include <variant>
#include "platform/devices/file_swaps.h"
#include "platform/objects/log.h"

namespace fs = std::filesystem;
using Setting = std::variant<int64_t, std::string, glm::vec2>;

static fs::path folder;
static sqlite3* database = nullptr;
static std::map<std::string, Setting, std::less<>> settings;
static std::set<std::string, std::less<>> changed;   // not committed yet; deleted ones are missing in `settings`
static std::vector<StorageReport> reports;
static bool prepared = false;      // the database can be written
static bool fileMissing = false;   // one of this step could not be written
static bool told = false;          // the player knows that nothing is saved
static FileSwaps swaps;            // whole files are kept with the preferences of their step

static void Report(const char* text, std::string target) {
  LogNote(std::string(text) + ": " + target);
  reports.push_back({text, std::move(target)});
}
std::vector<StorageReport> TakeStorageReports() { return std::exchange(reports, {}); }

// ---- preferences
template <class T> static const T* Found(std::string_view key) {
  auto found = settings.find(key);
  return found == settings.end() ? nullptr : std::get_if<T>(&found->second);
}
static void Set(std::string_view key, Setting value) {
  auto [at, isNew] = settings.try_emplace(std::string(key), value);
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
bool Has(std::string_view key) { return settings.contains(key); }
void Delete(std::string_view key) {
  auto found = settings.find(key);
  if (found == settings.end()) return;
  settings.erase(found);
  changed.emplace(key);
}
void DeleteAll() {
  for (auto& [key, value] : settings) changed.insert(key);
  settings.clear();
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

// ---- the database behind them: one row a key; the value's own type tells which it is, a point is a blob of two floats
static int failure = SQLITE_OK;   // the last one, and its reason in words: asking later would tell of something else
static std::string reason;
static bool Failed() {
  failure = sqlite3_errcode(database);
  const bool closed = access((folder / "preferences.db").c_str(), R_OK | W_OK) != 0;
  reason = closed && failure != SQLITE_BUSY ? std::strerror(errno) : sqlite3_errmsg(database);
  return false;
}
static bool Run(const char* sql) { return sqlite3_exec(database, sql, nullptr, nullptr, nullptr) == SQLITE_OK || Failed(); }

static bool Prepare() {   // what writing needs. On a full disk it is tried again at every commit.
  return prepared =
             prepared || (Run("PRAGMA journal_mode = WAL") && Run("PRAGMA synchronous = NORMAL") &&
                          Run("CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID") &&
                          Run("CREATE TABLE IF NOT EXISTS file_swaps (file TEXT PRIMARY KEY, fresh TEXT, sum INTEGER) WITHOUT ROWID"));
}
static std::string TextAt(sqlite3_stmt* row, int column) {
  auto text = reinterpret_cast<const char*>(sqlite3_column_text(row, column));
  return text ? text : "";
}
static bool LoadSettings() {
  sqlite3_stmt* rows = nullptr;
  int asked = sqlite3_prepare_v2(database, "SELECT key, value FROM preferences", -1, &rows, nullptr);
  if (asked == SQLITE_ERROR) return true;   // a new save, and no room yet for its tables
  if (asked != SQLITE_OK) return Failed();
  int state;
  while ((state = sqlite3_step(rows)) == SQLITE_ROW) {
    std::string key = TextAt(rows, 0);
    const int type = sqlite3_column_type(rows, 1);   // first: reading a value as another type changes it
    if (type == SQLITE_INTEGER) {
      settings[key] = sqlite3_column_int64(rows, 1);
      continue;
    }
    auto bytes = static_cast<const char*>(sqlite3_column_blob(rows, 1));
    const size_t size = sqlite3_column_bytes(rows, 1);
    if (type == SQLITE_TEXT) settings[key] = std::string(bytes ? bytes : "", size);
    else if (glm::vec2 point; size == sizeof point) std::memcpy(&point, bytes, sizeof point), settings[key] = point;
  }
  const bool whole = state == SQLITE_DONE || Failed();
  sqlite3_finalize(rows);
  return whole;
}
// Locked for as long as the game runs: so there is only one game on a save, and a full disk has room enough for reading it.
static bool OpenDatabase(const fs::path& file) {
  failure = SQLITE_OK;
  if (sqlite3_open(file.c_str(), &database) != SQLITE_OK) return Failed();
  sqlite3_busy_timeout(database, 2000);
  if (!Run("PRAGMA locking_mode = EXCLUSIVE")) return false;
  if (!Prepare() && (failure == SQLITE_BUSY || failure == SQLITE_CORRUPT || failure == SQLITE_NOTADB)) return false;
  return LoadSettings();
}
// On a disk that can only be read. Changes that lie beside the database can't be taken in there, so without them it is not his save.
static bool OpenToRead(const fs::path& file) {
  std::error_code error;
  if (access(file.c_str(), W_OK) == 0 || errno != EROFS || fs::exists(file.string() + "-wal", error)) return false;
  std::string address = "file:";
  for (char c : file.string())
    address += c == '?' || c == '#' || c == '%' ? "%" + std::string(c == '?' ? "3f" : c == '#' ? "23" : "25") : std::string(1, c);
  address += "?immutable=1";
  return sqlite3_open_v2(address.c_str(), &database, SQLITE_OPEN_READONLY | SQLITE_OPEN_URI, nullptr) == SQLITE_OK && LoadSettings();
}
static void CloseDatabase() {
  sqlite3_close(database);
  database = nullptr, prepared = false;
}

static std::vector<FileSwaps::Swap> CutOffSwaps() {
  std::vector<FileSwaps::Swap> cutOff;
  sqlite3_stmt* rows = nullptr;
  if (sqlite3_prepare_v2(database, "SELECT file, fresh, sum FROM file_swaps", -1, &rows, nullptr) == SQLITE_OK)
    while (sqlite3_step(rows) == SQLITE_ROW) cutOff.push_back({TextAt(rows, 0), TextAt(rows, 1), sqlite3_column_int64(rows, 2)});
  sqlite3_finalize(rows);
  return cutOff;
}

// Its latest changes lie in a file of their own, which goes along.
static void SetDatabaseAside() {
  const std::string aside = Files::SetAside("preferences.db");
  std::error_code error;
  if (!aside.empty()) fs::rename(folder / "preferences.db-wal", folder / (aside + "-wal"), error);
}

std::string OpenedStorage() { return folder.string(); }
void OpenStorage(const std::string& in) {
  CloseStorage();
  folder = in;
  std::error_code error;
  fs::create_directories(folder, error);
  const fs::path file = folder / "preferences.db";
  bool open = OpenDatabase(file);
  if (!open && (failure == SQLITE_CORRUPT || failure == SQLITE_NOTADB)) {
    sqlite3_db_config(database, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);   // it stays as it was found
    CloseDatabase();
    settings.clear();
    SetDatabaseAside();
    open = OpenDatabase(file);
  }
  if (!open && failure != SQLITE_BUSY) {
    const std::string why = reason;
    CloseDatabase();
    settings.clear();
    open = OpenToRead(file);
    reason = why;
  }
  if (open) return swaps.Open(folder, CutOffSwaps());
  CloseDatabase();
  settings.clear();
  if (failure == SQLITE_BUSY) {
    folder.clear();
    throw SaveInUse("The game is already running.");
  }
  Report("Saves/Unopened", reason);   // it stays as it is until the next start
}

static bool NoteSwaps() {
  if (!swaps.Written()) return true;
  sqlite3_stmt* add = nullptr;
  if (!Run("DELETE FROM file_swaps")) return false;
  bool good = sqlite3_prepare_v2(database, "INSERT INTO file_swaps VALUES (?, ?, ?)", -1, &add, nullptr) == SQLITE_OK || Failed();
  for (auto& [file, fresh, sum] : swaps.All()) {
    sqlite3_bind_text(add, 1, file.data(), static_cast<int>(file.size()), SQLITE_TRANSIENT);
    sqlite3_bind_text(add, 2, fresh.data(), static_cast<int>(fresh.size()), SQLITE_TRANSIENT);
    sqlite3_bind_int64(add, 3, sum);
    good = good && (sqlite3_step(add) == SQLITE_DONE || Failed());
    sqlite3_reset(add);
  }
  sqlite3_finalize(add);
  return good;
}
static bool WriteChanged() {
  sqlite3_stmt *set = nullptr, *remove = nullptr;
  if (!Prepare() || !Run("BEGIN")) return false;
  sqlite3_prepare_v2(database, "INSERT OR REPLACE INTO preferences VALUES (?, ?)", -1, &set, nullptr);
  sqlite3_prepare_v2(database, "DELETE FROM preferences WHERE key = ?", -1, &remove, nullptr);
  bool good = (set && remove) || Failed();
  good = good && NoteSwaps();
  for (auto& key : changed) {
    auto found = settings.find(key);
    sqlite3_stmt* row = found == settings.end() ? remove : set;
    sqlite3_bind_text(row, 1, key.data(), static_cast<int>(key.size()), SQLITE_STATIC);
    if (row == set) {
      if (auto n = std::get_if<int64_t>(&found->second)) sqlite3_bind_int64(row, 2, *n);
      else if (auto t = std::get_if<std::string>(&found->second))
        sqlite3_bind_text(row, 2, t->data(), static_cast<int>(t->size()), SQLITE_STATIC);
      else sqlite3_bind_blob(row, 2, &std::get<glm::vec2>(found->second), sizeof(glm::vec2), SQLITE_STATIC);
    }
    good = good && (sqlite3_step(row) == SQLITE_DONE || Failed());
    sqlite3_reset(row);
  }
  sqlite3_finalize(set);
  sqlite3_finalize(remove);
  if (good && Run("COMMIT")) return true;
  sqlite3_exec(database, "ROLLBACK", nullptr, nullptr, nullptr);
  return false;
}

// Once, until progress is saved again.
static void TellUnsaved(const std::string& why) {
  if (!std::exchange(told, true)) Report("Saves/Unsaved", why);
}
void CommitStorage() {
  for (auto& fault : swaps.TakeFaults()) TellUnsaved(fault);
  const bool whole = !std::exchange(fileMissing, false);   // a step waits for its files: they are written again at the next one
  if (!database || !whole || (changed.empty() && !swaps.Written())) return;
  if (!WriteChanged()) return TellUnsaved(reason);
  changed.clear();
  swaps.Committed();
  told = false;
}

void CloseStorage() {
  CommitStorage();
  swaps.Close();
  CloseDatabase();
  told = fileMissing = false;
  settings.clear();
  changed.clear();
  folder.clear();
}

// ---- files. None is touched while the save can't be opened.
namespace Files {
std::optional<std::string> Read(const std::string& name) {
  auto content = database ? swaps.Read(name) : std::nullopt;
  if (database && !content) SetAside(name);   // if it is there, it may belong to another user: the next write would replace it
  return content;
}
bool Write(const std::string& name, std::string_view content) {
  if (!database || swaps.Write(name, content)) return true;
  fileMissing = true;
  TellUnsaved(std::strerror(errno));
  return false;
}
std::string SetAside(const std::string& name) {
  swaps.Finish();
  fs::path target = folder / name, aside;
  std::error_code error;
  if (!fs::exists(target, error)) return "";
  for (int i = 1; aside.empty() || fs::exists(aside, error); ++i) aside = folder / (name + ".unreadable-" + std::to_string(i));
  fs::rename(target, aside, error);
  if (error) Report("Saves/Stuck", error.message());
  else Report("Saves/Unreadable", aside.filename().string()), Lose(name);
  return error ? "" : aside.filename().string();
}
}   // namespace Files
