#include "platform/devices/file_swaps.h"
#include <algorithm>
#include <cerrno>
#include <cstring>
#include <fcntl.h>
#include <fstream>
#include <sstream>
#include <sys/stat.h>
#include <unistd.h>
#include "platform/objects/log.h"

namespace fs = std::filesystem;
static int64_t SumOf(std::string_view content) { return static_cast<int64_t>(std::hash<std::string_view>{}(content)); }
static std::optional<std::string> ReadWhole(const fs::path& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file) return {};
  std::ostringstream content;
  content << file.rdbuf();
  return content.str();
}

void FileSwaps::Open(const fs::path& in, const std::vector<Swap>& cutOff) {
  folder = in;
  std::error_code error;
  for (auto& swap : cutOff)   // after a power cut it may be a part of itself: the old one stays
    if (auto content = ReadWhole(folder / swap.fresh); content && SumOf(*content) == swap.sum && !SwapIn(swap))
      committed[swap.file] = swap;   // it is read from there, and the next start tries again
  std::vector<fs::path> left;
  for (fs::directory_iterator entry(folder, error), end; !error && entry != end; entry.increment(error)) {
    const std::string name = entry->path().filename();
    const bool needed = std::ranges::any_of(committed, [&](auto& one) { return one.second.fresh == name; });
    if (name.find(".new-") != std::string::npos && !needed) left.push_back(entry->path());
  }
  for (auto& path : left) fs::remove(path, error);
  thread = std::thread([this] { Run(); });
}
void FileSwaps::Close() {
  if (!thread.joinable()) return;
  Finish();
  {
    std::lock_guard lock(mutex);
    ends = true;
  }
  changed.notify_all();
  thread.join();
  ends = false;
  written.clear();
  committed.clear();
}
void FileSwaps::Finish() {
  std::unique_lock lock(mutex);
  changed.wait(lock, [this] { return queue.empty(); });
}

// ---- the game's side
std::optional<std::string> FileSwaps::Read(const std::string& file) {
  if (auto own = written.find(file); own != written.end()) return ReadWhole(folder / own->second.fresh);
  std::lock_guard lock(mutex);   // nothing is swapped meanwhile
  auto latest = committed.find(file);
  return ReadWhole(folder / (latest == committed.end() ? file : latest->second.fresh));
}
// Who plays as root once keeps his own files: the database does the same.
static void GiveToOwnerOf(const fs::path& folder, int file) {
  struct stat owner;
  if (geteuid() == 0 && stat(folder.c_str(), &owner) == 0 && fchown(file, owner.st_uid, owner.st_gid)) LogNote("A save stays with root.");
}
bool FileSwaps::Write(const std::string& file, std::string_view content) {
  static int number = 0;
  std::error_code none;
  do ++number;
  while (fs::exists(folder / (file + ".new-" + std::to_string(number)), none));
  const Swap swap{file, file + ".new-" + std::to_string(number), SumOf(content)};
  const fs::path path = folder / swap.fresh;
  int out = open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
  bool good = out >= 0;
  if (good) GiveToOwnerOf(folder, out);
  while (good && !content.empty()) {
    ssize_t done = write(out, content.data(), content.size());
    if (done < 0 && errno == EINTR) continue;
    good = done > 0;
    if (good) content.remove_prefix(done);
  }
  int error = errno;
  if (out >= 0) close(out);
  if (!good) {
    unlink(path.c_str());
    errno = error;
  } else {
    if (auto before = written.find(file); before != written.end()) unlink((folder / before->second.fresh).c_str());
    written[file] = swap;
  }
  return good;
}

std::vector<FileSwaps::Swap> FileSwaps::All() {
  std::lock_guard lock(mutex);
  auto all = written;
  all.insert(committed.begin(), committed.end());   // those written anew keep their newest
  std::vector<Swap> list;
  for (auto& [file, swap] : all) list.push_back(swap);
  return list;
}
void FileSwaps::Committed() {
  {
    std::lock_guard lock(mutex);
    for (auto& [file, swap] : written) {
      committed[file] = swap;
      queue.push_back(swap);
    }
  }
  written.clear();
  changed.notify_all();
}
std::vector<std::string> FileSwaps::TakeFaults() {
  std::lock_guard lock(mutex);
  return std::exchange(faults, {});
}

// ---- the thread's side
bool FileSwaps::SwapIn(const Swap& swap) { return rename((folder / swap.fresh).c_str(), (folder / swap.file).c_str()) == 0; }
void FileSwaps::Run() {
  std::unique_lock lock(mutex);
  while (true) {
    changed.wait(lock, [this] { return ends || !queue.empty(); });
    if (queue.empty()) return;
    const Swap swap = queue.front();
    lock.unlock();
    int file = open((folder / swap.fresh).c_str(), O_RDONLY | O_CLOEXEC);
    bool good = file >= 0 && fdatasync(file) == 0;
    if (file >= 0) close(file);
    lock.lock();
    good = good && SwapIn(swap);
    if (!good) faults.push_back(std::strerror(errno));   // it stays noted in the database, so the next start tries again
    if (auto latest = committed.find(swap.file); good && latest != committed.end() && latest->second.fresh == swap.fresh)
      committed.erase(latest);
    queue.pop_front();
    changed.notify_all();
  }
}
