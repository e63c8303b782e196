// preferences.db: a row for each preference, and notes of the step that was saved last: a sum for each file and one for all preferences.
#pragma once
#include <filesystem>
#include <functional>
#include <map>
#include <set>
#include <string>
#include "platform/devices/whole_save.h"

struct sqlite3;
struct sqlite3_stmt;

class SaveDatabase {
 public:
  static constexpr const char* kFile = "preferences.db";
  using Names = std::set<std::string, std::less<>>;
  using Sums = std::map<std::string, uint64_t>;   // by file

  bool Open(const std::filesystem::path& folder);   // false: `failure` tells why
  // False if it can't be trusted; what can be read of it is taken all the same. `settingsWhole` may be true even then.
  bool Load(WholeSave& save, Sums& sums, bool& settingsWhole);
  bool Write(const WholeSave& save, const Names& changed, const Sums& sums);
  bool LogIsLong() const;
  void Settle(bool goesOn);           // takes the log in, and waits until all is on the disk
  void Close(bool asFound = false);   // else it is put in order first

  explicit operator bool() const { return database; }
  bool Damaged() const;
  bool InUse() const;   // by another game
  bool ReadOnly() const;
  std::string Reason() const { return reason; }

 private:
  bool Failed();
  bool Run(const char* sql);
  bool OpenToRead();
  bool Prepare();
  bool ForRows(const char* sql, const std::function<void(sqlite3_stmt*)>& use);

  std::filesystem::path folder;
  sqlite3* database = nullptr;
  bool prepared = false;   // it can be written
  int failure = 0;         // the last one, and its reason in words: asking later would tell of something else
  std::string reason;
};
