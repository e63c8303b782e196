#include "platform/devices/save_database.h"
#include <algorithm>
#include <cerrno>
#include <cstring>
#include <optional>
#include <sqlite3.h>
#include <unistd.h>
#include "platform/devices/whole_file.h"
#include "platform/objects/sum.h"

namespace fs = std::filesystem;
static constexpr const char* kStepCount = "step";   // among the notes

bool SaveDatabase::Failed() {
  failure = sqlite3_errcode(database);
  fs::path there = folder / kFile;   // or the folder that it can't be made in
  bool closed;
  while ((closed = access(there.c_str(), R_OK | W_OK) != 0) && errno == ENOENT && there.has_parent_path()) there = there.parent_path();
  reason = closed && failure != SQLITE_BUSY ? std::strerror(errno) : sqlite3_errmsg(database);
  return false;
}
bool SaveDatabase::Damaged() const { return failure == SQLITE_CORRUPT || failure == SQLITE_NOTADB; }
bool SaveDatabase::InUse() const { return failure == SQLITE_BUSY; }
bool SaveDatabase::ReadOnly() const { return failure == SQLITE_READONLY; }
bool SaveDatabase::Run(const char* sql) { return sqlite3_exec(database, sql, nullptr, nullptr, nullptr) == SQLITE_OK || Failed(); }

// ---- opening
bool SaveDatabase::Prepare() {   // what writing needs. On a full disk it is tried again at every commit.
  if (prepared) return true;
  for (const char* sql : {"PRAGMA journal_mode = WAL", "PRAGMA synchronous = NORMAL", "PRAGMA wal_autocheckpoint = 0",
                          "CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID",
                          "CREATE TABLE IF NOT EXISTS notes (name TEXT PRIMARY KEY, value INTEGER) WITHOUT ROWID",
                          // Who else changes a preference, an older game or an engineer, takes the notes out: it is read as he left it.
                          "CREATE TRIGGER IF NOT EXISTS inserted AFTER INSERT ON preferences BEGIN DELETE FROM notes; END",
                          "CREATE TRIGGER IF NOT EXISTS updated AFTER UPDATE ON preferences BEGIN DELETE FROM notes; END",
                          "CREATE TRIGGER IF NOT EXISTS deleted AFTER DELETE ON preferences BEGIN DELETE FROM notes; END"})
    if (!Run(sql)) return false;
  return prepared = true;
}
// Locked for as long as the game runs: so there is only one game on a save, and a full disk has room enough for reading it.
bool SaveDatabase::Open(const fs::path& in) {
  folder = in, failure = SQLITE_OK;
  if (sqlite3_open((folder / kFile).c_str(), &database) != SQLITE_OK) return Failed();
  sqlite3_busy_timeout(database, 2000);
  if (Run("PRAGMA locking_mode = EXCLUSIVE") && (Prepare() || !(InUse() || Damaged())) && Run("SELECT * FROM sqlite_schema")) return true;
  return !InUse() && !Damaged() && OpenToRead();
}
// On a disk that can only be read. Not while changes lie beside the database: they can't be taken in there, and the save would lack them.
bool SaveDatabase::OpenToRead() {
  const std::string file = folder / kFile;
  std::error_code error;
  if (access(file.c_str(), W_OK) == 0 || errno != EROFS || fs::exists(file + "-wal", error)) return false;
  std::string address = "file:";
  for (char c : file)
    address += c == '?' || c == '#' || c == '%' ? "%" + std::string(c == '?' ? "3f" : c == '#' ? "23" : "25") : std::string(1, c);
  address += "?immutable=1";
  Close();
  return sqlite3_open_v2(address.c_str(), &database, SQLITE_OPEN_READONLY | SQLITE_OPEN_URI, nullptr) == SQLITE_OK;
}
void SaveDatabase::Close(bool asFound) {
  if (asFound) sqlite3_db_config(database, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
  sqlite3_close(database);
  database = nullptr, prepared = false;
}
bool SaveDatabase::LogIsLong() const {
  std::error_code error;
  constexpr uintmax_t much = 4'000'000;
  const uintmax_t room = fs::space(folder, error).available;   // 0: a disk that doesn't tell, since it has just taken a step
  const uintmax_t size = fs::file_size(folder / (std::string(kFile) + "-wal"), error);
  return !error && size > (room ? std::min(room, much) : much);   // it never fills the disk itself
}
void SaveDatabase::Settle(bool goesOn) {
  Run("PRAGMA wal_checkpoint(TRUNCATE)");
  if (goesOn) Run("PRAGMA user_version = 0");   // writes a page: the next log begins with a wait for the disk
}

// ---- reading
bool SaveDatabase::ForRows(const char* sql, const std::function<void(sqlite3_stmt*)>& use) {
  sqlite3_stmt* rows = nullptr;
  int state = sqlite3_prepare_v2(database, sql, -1, &rows, nullptr);
  if (state == SQLITE_ERROR) return true;   // a new save, and no room yet for its tables
  while (state == SQLITE_OK || state == SQLITE_ROW)
    if ((state = sqlite3_step(rows)) == SQLITE_ROW) use(rows);
  const bool whole = state == SQLITE_DONE || Failed();
  sqlite3_finalize(rows);
  return whole;
}
static std::string TextAt(sqlite3_stmt* row, int column) {
  auto text = reinterpret_cast<const char*>(sqlite3_column_text(row, column));
  return text ? text : "";
}
// The value's own type tells which it is; a point is a blob of two floats.
static std::optional<Setting> SettingAt(sqlite3_stmt* row, int column) {
  const int type = sqlite3_column_type(row, column);   // first: reading a value as another type changes it
  if (type == SQLITE_INTEGER) return sqlite3_column_int64(row, column);
  auto bytes = static_cast<const char*>(sqlite3_column_blob(row, column));
  const size_t size = sqlite3_column_bytes(row, column);
  if (type == SQLITE_TEXT) return std::string(bytes ? bytes : "", size);
  glm::vec2 point;
  if (size != sizeof point) return {};
  std::memcpy(&point, bytes, sizeof point);
  return point;
}
bool SaveDatabase::Load(WholeSave& save, Sums& sums, bool& settingsWhole) {
  std::string structure = "ok";
  std::optional<uint64_t> sum;
  bool read = ForRows("PRAGMA integrity_check(1)", [&](auto row) { structure = TextAt(row, 0); });
  read &= ForRows("SELECT key, value FROM preferences", [&](auto row) {
    if (auto setting = SettingAt(row, 1)) save.settings[TextAt(row, 0)] = std::move(*setting);
  });
  read &= ForRows("SELECT name, value FROM notes", [&](auto row) {
    const std::string name = TextAt(row, 0);
    const int64_t value = sqlite3_column_int64(row, 1);
    if (name == kStepCount) save.step = value;
    else if (name == kFile) sum = value;
    else sums[name] = value;
  });
  if (!sum)   // an earlier version only noted files that were being swapped in
    ForRows("SELECT file, fresh, sum FROM file_swaps", [&](auto row) {
      auto content = ReadWhole(folder / TextAt(row, 1));
      if (content && static_cast<int64_t>(std::hash<std::string>{}(*content)) == sqlite3_column_int64(row, 2))
        sums[TextAt(row, 0)] = SumOf(*content);
    });
  const bool sound = read && structure == "ok";
  settingsWhole = sum ? *sum == SumOf(save.settings) : sound;   // without a sum it is taken as it is
  if (read && !(sound && settingsWhole)) failure = SQLITE_CORRUPT, reason = "it is damaged";
  return sound && settingsWhole;
}

// ---- writing
bool SaveDatabase::Write(const WholeSave& save, const Names& changed, const Sums& sums) {
  sqlite3_stmt *set = nullptr, *remove = nullptr, *note = nullptr;
  if (!Prepare() || !Run("BEGIN")) return false;
  sqlite3_prepare_v2(database, "INSERT OR REPLACE INTO preferences VALUES (?, ?)", -1, &set, nullptr);
  sqlite3_prepare_v2(database, "DELETE FROM preferences WHERE key = ?", -1, &remove, nullptr);
  sqlite3_prepare_v2(database, "INSERT INTO notes VALUES (?, ?)", -1, &note, nullptr);
  bool good = (set && remove && note) || Failed();
  auto write = [&](sqlite3_stmt* row, std::string_view name, const Setting* value) {
    sqlite3_bind_text(row, 1, name.data(), static_cast<int>(name.size()), SQLITE_STATIC);
    if (value) {
      if (auto n = std::get_if<int64_t>(value)) sqlite3_bind_int64(row, 2, *n);
      else if (auto t = std::get_if<std::string>(value)) sqlite3_bind_text(row, 2, t->data(), static_cast<int>(t->size()), SQLITE_STATIC);
      else sqlite3_bind_blob(row, 2, &std::get<glm::vec2>(*value), sizeof(glm::vec2), SQLITE_STATIC);
    }
    good = good && (sqlite3_step(row) == SQLITE_DONE || Failed());
    sqlite3_reset(row);
  };
  for (auto& key : changed) {
    auto found = save.settings.find(key);
    if (found == save.settings.end()) write(remove, key, nullptr);
    else write(set, key, &found->second);
  }
  auto take = [&](std::string_view name, uint64_t value) {
    const Setting number = static_cast<int64_t>(value);
    write(note, name, &number);
  };
  good = good && Run("DELETE FROM notes");
  for (auto& [file, sum] : sums) take(file, sum);
  take(kFile, SumOf(save.settings));
  take(kStepCount, save.step);
  for (auto row : {set, remove, note}) sqlite3_finalize(row);
  if (good && Run("COMMIT")) return true;
  sqlite3_exec(database, "ROLLBACK", nullptr, nullptr, nullptr);
  return false;
}
