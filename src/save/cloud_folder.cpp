/*
 * Keeps accounts as JSON files in one folder, a file per player, each closed by a checksum over
 * what stands before it. Reading drops whatever fails the sum or lacks a usable account, and
 * searches go through all that remains. Writing and removing return 0 or a system error number.
 */
#include "save/cloud_folder.h"
#include <cerrno>
#include <chrono>
#include <sys/stat.h>
#include <unistd.h>
#include "items/item_list.h"
#include "platform/devices/whole_file.h"
#include "platform/objects/sum.h"

namespace fs = std::filesystem;

// ---- reading. The sum stands at the end; a file without one is from an older game.
static std::string Ending(std::string_view record) { return ",\"sum\":\"" + std::to_string(SumOf(record)) + "\"}"; }
static bool SumFits(std::string_view text) {
  // The last marker counts, as the sum stands at the end. Even a line break added after it makes
  // the comparison fail.
  const size_t end = text.rfind(",\"sum\":\"");
  return end == text.npos || text.substr(end) == Ending(text.substr(0, end));
}
bool CloudFolder::IsAccount(const Json& record) {   // its player's name is part of a file's
  const Json id = record.is_object() ? record.value("id", Json()) : Json();
  // A slash would turn the file name into a path to another directory.
  return id.is_string() && !id.get<std::string>().empty() && id.get<std::string>().find('/') == std::string::npos;
}
static std::optional<CloudFolder::Save> ReadSave(const fs::path& path) {
  const std::string text = ReadWhole(path).value_or("");
  Json record = SumFits(text) ? ParseRecord(text) : Json();
  auto part = [&](const char* name) { return record.is_object() ? record.value(name, Json()) : Json(); };
  // The sum kept is of the whole text with its ending, just as Write computes it, so the two can
  // be compared.
  CloudFolder::Save save{part("account"), part("items"), part("devices"), path, SumOf(text)};
  return save.items.is_object() && CloudFolder::IsAccount(save.account) ? std::optional(std::move(save)) : std::nullopt;
}
int CloudFolder::Save::Played() const {
  const Json time = items.value("PlayTime", Json());
  // The way to int and back catches overflow: 3000000000 comes back as another number and counts
  // as 0, as do fractions and texts.
  return time.is_number_integer() && time == Json(time.get<int>()) ? time.get<int>() : 0;
}

bool CloudFolder::IsDrive() const {
  struct stat own, around;
  // A mounted drive has another device number than the directory around it.
  return stat(place.c_str(), &own) == 0 && stat((place / "..").c_str(), &around) == 0 && own.st_dev != around.st_dev;
}
bool CloudFolder::There() const {
  std::error_code error;
  // An unplugged drive can leave its empty mount point behind, which must not pass for the cloud.
  // An unnamed folder always counts, since Write creates it.
  return !named || (fs::is_directory(place, error) && !(drive && !IsDrive() && fs::is_empty(place, error)));
}
std::vector<CloudFolder::Save> CloudFolder::All() const {
  std::vector<Save> all;
  std::error_code error;
  for (fs::directory_iterator file(place, error), end; !error && file != end; file.increment(error)) {
    const std::string name = file->path().filename();
    // This also skips the ".json.new" files of a write under way.
    if (!name.starts_with("player-") || !name.ends_with(".json")) continue;
    if (auto save = ReadSave(file->path())) all.push_back(std::move(*save));
  }
  return all;
}
std::optional<CloudFolder::Save> CloudFolder::Longest(const std::vector<Save>& all, const Which& which) {
  const Save* longest = nullptr;
  // Of 300, 500 and 500 the first 500 found wins, in whatever order the directory lists them.
  for (auto& save : all)
    if (which(save) && (!longest || save.Played() > longest->Played())) longest = &save;
  return longest ? std::optional(*longest) : std::nullopt;
}
std::optional<CloudFolder::Save> CloudFolder::Of(const std::string& player) const {
  return Longest(All(), [&](const Save& save) { return save.Player() == player; });
}
fs::path CloudFolder::FileOf(const std::string& player) const { return place / ("player-" + player + ".json"); }
bool CloudFolder::Damaged(const std::string& player) const {
  std::error_code error;
  return fs::exists(FileOf(player), error) && !ReadSave(FileOf(player));
}
bool CloudFolder::Arrives(const std::string& player) const {
  std::error_code error;
  const auto changed = fs::last_write_time(FileOf(player), error);
  // The distance counts both ways, because another device's clock may run ahead. A missing file is
  // not arriving.
  return !error && std::chrono::abs(fs::file_time_type::clock::now() - changed) < std::chrono::minutes(1);
}

// ---- writing. A new one is written whole beside the old one and takes its place: another device never sees a part of it.
int CloudFolder::Write(Save& save) const {
  Json record{{"account", save.account}, {"items", save.items}, {"devices", save.devices}};
  // Broken UTF-8 is replaced; by default dump would throw.
  std::string text = record.dump(-1, ' ', false, Json::error_handler_t::replace);
  // The closing brace goes, since Ending brings its own: {"a":1} is summed as {"a":1 and then
  // closed after the sum.
  text.pop_back();
  text += Ending(text);
  // A damaged file may still be on its way, so one changed within the last minute is left alone.
  // An older one is moved aside first, and if that fails nothing is written.
  if (Damaged(save.Player()) && (Arrives(save.Player()) || SetAside(FileOf(save.Player())).empty())) return EBUSY;

  save.file = FileOf(save.Player()), save.sum = SumOf(text);
  const fs::path fresh = save.file.string() + ".new";
  std::error_code error;
  if (!named) fs::create_directories(place, error);
  if (WriteWhole(fresh, text) && OnDisk(fresh) && rename(fresh.c_str(), save.file.c_str()) == 0) return 0;
  // Taken before unlink, which may overwrite errno.
  const int failed = errno;
  unlink(fresh.c_str());
  return failed;
}
std::string CloudFolder::SetAside(const fs::path& file) const {
  std::error_code error;
  const fs::path aside = AsideOf(file);
  fs::rename(file, aside, error);
  return error ? "" : aside.filename().string();
}
int CloudFolder::Remove(const Which& which) const {
  int failed = 0;
  for (auto& save : All()) {
    std::error_code error;
    // A file that is already gone is no failure. After a real one the others are still removed,
    // and the last error is returned.
    if (which(save) && !fs::remove(save.file, error) && error) failed = error.value();
  }
  return failed;
}
