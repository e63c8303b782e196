#include "platform/devices/storage.h"
#include <cerrno>
#include <cstring>
#include <filesystem>
#include <map>
#include <set>
#include <sqlite3.h>
#include <variant>
#include "platform/devices/file_swaps.h"
#include "platform/objects/log.h"

namespace fs = std::filesystem;
using Setting = std::variant<int64_t, std::string, glm::vec2>;

static fs::path folder;
static sqlite3* database = nullptr;
static std::map<std::string, Setting, std::less<>> settings;
static std::set<std::string, std::less<>> changed;   // not committed yet; deleted ones are missing in `settings`
static std::vector<std::string> reports;
static bool commitFailed = false;
static FileSwaps swaps;   // whole files are kept with the preferences of their step

static void Report(std::string what) {
  LogNote(what);
  reports.push_back(std::move(what));
}
std::vector<std::string> TakeStorageReports() { return std::exchange(reports, {}); }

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

// ---- the database behind them: one row a key; the value's own type tells which it is, a point is a blob of two floats
static bool Run(const char* sql) {
  char* error = nullptr;
  if (sqlite3_exec(database, sql, nullptr, nullptr, &error) == SQLITE_OK) return true;
  sqlite3_free(error);
  return false;
}
static bool OpenDatabase(const std::string& file) {
  if (sqlite3_open(file.c_str(), &database) != SQLITE_OK) return false;
  sqlite3_busy_timeout(database, 2000);
  return Run("PRAGMA journal_mode = WAL") && Run("PRAGMA synchronous = NORMAL") &&
         Run("CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID") &&
         Run("CREATE TABLE IF NOT EXISTS file_swaps (file TEXT PRIMARY KEY, fresh TEXT, sum INTEGER) WITHOUT ROWID");
}
static std::string TextAt(sqlite3_stmt* row, int column) {
  auto text = reinterpret_cast<const char*>(sqlite3_column_text(row, column));
  return text ? text : "";
}
static bool LoadSettings() {
  sqlite3_stmt* rows = nullptr;
  if (sqlite3_prepare_v2(database, "SELECT key, value FROM preferences", -1, &rows, nullptr) != SQLITE_OK) return false;
  int state;
  while ((state = sqlite3_step(rows)) == SQLITE_ROW) {
    std::string key = TextAt(rows, 0);
    int size = sqlite3_column_bytes(rows, 1);
    auto bytes = static_cast<const char*>(sqlite3_column_blob(rows, 1));
    if (sqlite3_column_type(rows, 1) == SQLITE_INTEGER) settings[key] = sqlite3_column_int64(rows, 1);
    else if (sqlite3_column_type(rows, 1) == SQLITE_TEXT) settings[key] = std::string(bytes ? bytes : "", size);
    else if (glm::vec2 point; size == sizeof point) std::memcpy(&point, bytes, sizeof point), settings[key] = point;
  }
  sqlite3_finalize(rows);
  return state == SQLITE_DONE;
}

static std::vector<FileSwaps::Swap> CutOffSwaps() {
  std::vector<FileSwaps::Swap> cutOff;
  sqlite3_stmt* rows = nullptr;
  if (sqlite3_prepare_v2(database, "SELECT file, fresh, sum FROM file_swaps", -1, &rows, nullptr) == SQLITE_OK)
    while (sqlite3_step(rows) == SQLITE_ROW) cutOff.push_back({TextAt(rows, 0), TextAt(rows, 1), sqlite3_column_int64(rows, 2)});
  sqlite3_finalize(rows);
  return cutOff;
}

void OpenStorage(const std::string& in) {
  CloseStorage();
  folder = in;
  std::error_code error;
  fs::create_directories(folder, error);
  fs::path file = folder / "preferences.db";
  if (OpenDatabase(file) && LoadSettings()) {
    swaps.Open(folder, CutOffSwaps());
    Run("DELETE FROM file_swaps");
    return;
  }
  sqlite3_close(database), database = nullptr, settings.clear();
  swaps.Open(folder, {});
  Files::SetAside("preferences.db"), Files::Delete("preferences.db-wal"), Files::Delete("preferences.db-shm");
  if (!OpenDatabase(file)) Report("Progress can't be saved in " + folder.string() + ": " + sqlite3_errmsg(database));
}

static bool NoteSwaps() {
  if (!swaps.Written()) return true;
  sqlite3_stmt* add = nullptr;
  bool good = Run("DELETE FROM file_swaps") &&
              sqlite3_prepare_v2(database, "INSERT INTO file_swaps VALUES (?, ?, ?)", -1, &add, nullptr) == SQLITE_OK;
  for (auto& [file, fresh, sum] : swaps.All()) {
    sqlite3_bind_text(add, 1, file.data(), static_cast<int>(file.size()), SQLITE_TRANSIENT);
    sqlite3_bind_text(add, 2, fresh.data(), static_cast<int>(fresh.size()), SQLITE_TRANSIENT);
    sqlite3_bind_int64(add, 3, sum);
    good = good && sqlite3_step(add) == SQLITE_DONE;
    sqlite3_reset(add);
  }
  sqlite3_finalize(add);
  return good;
}
static bool WriteChanged() {
  sqlite3_stmt *set = nullptr, *remove = nullptr;
  if (!Run("BEGIN")) return false;
  sqlite3_prepare_v2(database, "INSERT OR REPLACE INTO preferences VALUES (?, ?)", -1, &set, nullptr);
  sqlite3_prepare_v2(database, "DELETE FROM preferences WHERE key = ?", -1, &remove, nullptr);
  bool good = set && remove && NoteSwaps();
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
    good &= sqlite3_step(row) == SQLITE_DONE;
    sqlite3_reset(row);
  }
  sqlite3_finalize(set), sqlite3_finalize(remove);
  return Run(good ? "COMMIT" : "ROLLBACK") && good;
}

void CommitStorage() {
  for (auto& fault : swaps.TakeFaults()) Report(fault);
  if (changed.empty() && !swaps.Written()) return;
  if (!database) return swaps.Committed();
  bool good = WriteChanged();
  if (good) changed.clear(), swaps.Committed();   // else they are tried again at the next step
  else if (!commitFailed) Report(std::string("Progress can't be saved: ") + sqlite3_errmsg(database));
  commitFailed = !good;
}

void CloseStorage() {
  CommitStorage();
  swaps.Close();
  sqlite3_close(database);
  database = nullptr, commitFailed = false;
  settings.clear(), changed.clear();
}

// ---- files
namespace Files {
std::optional<std::string> Read(const std::string& name) { return swaps.Read(name); }
bool Write(const std::string& name, std::string_view content) {
  if (swaps.Write(name, content)) return true;
  Report("Can't save " + name + ": " + std::strerror(errno));
  return false;
}
void SetAside(const std::string& name) {
  swaps.Finish();
  fs::path target = folder / name, aside;
  std::error_code error;
  if (!fs::exists(target, error)) return;
  for (int i = 1; aside.empty() || fs::exists(aside, error); ++i) aside = folder / (name + ".unreadable-" + std::to_string(i));
  fs::rename(target, aside, error);
  Report(name + " could not be read. It is kept as " + aside.filename().string() + ".");
}

void Delete(const std::string& name) { swaps.Delete(name); }
}   // namespace Files
