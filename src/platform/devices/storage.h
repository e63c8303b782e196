// What the player's progress is kept in: typed preferences, and whole files written in one piece.
#pragma once
#include <cstdint>
#include <glm/vec2.hpp>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

// Visible at once; committed together at the end of the step. A value of another type reads as the default.
namespace Preferences {
int GetInt(std::string_view key, int standard = 0);
int64_t GetLong(std::string_view key, int64_t standard = 0);
bool GetBool(std::string_view key, bool standard = false);
std::string GetText(std::string_view key, std::string_view standard = "");
glm::vec2 GetPoint(std::string_view key, glm::vec2 standard = {0, 0});
void SetInt(std::string_view key, int);
void SetLong(std::string_view key, int64_t);
void SetBool(std::string_view key, bool);
void SetText(std::string_view key, std::string_view);
void SetPoint(std::string_view key, glm::vec2);
bool Has(std::string_view key);
void Delete(std::string_view key);
void DeleteAll();
}   // namespace Preferences

namespace Files {
std::optional<std::string> Read(const std::string& name);        // none if there is no such file, or only one that can't be opened
void Write(const std::string& name, std::string_view content);   // visible at once, kept whole and together with the step's preferences
void SetAside(const std::string& name, bool lost = true);        // keeps an unreadable file under another name, and reports it.
                                                                 // lost: nothing of it goes on
}   // namespace Files

// What went wrong with saves; the game tells the player and clears them.
struct StorageReport {
  std::string text;     // its path: "Saves/Unsaved"
  std::string target;   // fills its placeholder
};
std::vector<StorageReport> TakeStorageReports();

// Damaged files without a good copy on this device, by name; "preferences.db" stands for all preferences. The hero goes on without
// them. Who has another copy, such as the cloud, looks here at the start, before he sends anything there: he puts back what is lost,
// the usual way, and then forgets the list.
std::vector<std::string> LostFiles();   // kept over restarts
void ForgetLostFiles();                 // they are back, or nobody has them

struct SaveInUse : std::runtime_error {   // another game has it open
  using std::runtime_error::runtime_error;
};

// ---- the platform's side
void OpenStorage(const std::string& folder);   // throws SaveInUse
std::string OpenedStorage();                   // "": none
void CommitStorage();
void CloseStorage();
