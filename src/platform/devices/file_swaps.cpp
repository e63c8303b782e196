/*
 * Replaces files through a fresh one and a rename, so that a name leads to the old content or the
 * new, not to a part. Write makes the fresh file at once and notes it in written, Committed moves
 * those notes to the queue, and WriteLater queues the content itself. Run works through the queue
 * on its own thread. Open comes first, as it sets the folder and starts that thread; Close empties
 * the queue and ends it.
 */
#include "platform/devices/file_swaps.h"
#include <algorithm>
#include <cerrno>
#include <cstring>
#include <unistd.h>
#include "platform/devices/whole_file.h"
#include "platform/objects/sum.h"

namespace fs = std::filesystem;
static constexpr const char* kFresh = ".new-";

std::map<std::string, std::string> FileSwaps::Open(const fs::path& in, const std::map<std::string, uint64_t>& sums) {
  folder = in;
  std::map<std::string, std::string> found;
  auto take = [&](const std::string& file, const fs::path& from) {
    auto sum = sums.find(file);
    auto content = sum != sums.end() && !found.contains(file) ? ReadWhole(from) : std::nullopt;
    const bool whole = content && SumOf(*content) == sum->second;   // after a power cut it may be a part of itself
    if (whole) found[file] = std::move(*content);
    return whole;
  };
  // Files in their own place go first; a fresh one is only taken where these are missing or don't
  // fit their sum.
  for (auto& [file, sum] : sums) take(file, folder / file);
  // The names are gathered before any is removed or renamed, so that the folder doesn't change
  // while it is walked.
  std::vector<std::string> left;
  std::error_code error;
  for (fs::directory_iterator entry(folder, error), end; !error && entry != end; entry.increment(error))
    if (const std::string name = entry->path().filename(); name.find(kFresh) != name.npos) left.push_back(name);
  for (auto& name : left) {
    const std::string file = name.substr(0, name.find(kFresh));
    // A leftover goes if no sum asks for it, its sum is wrong or its file was already found.
    if (!take(file, folder / name)) fs::remove(folder / name, error);
    else if (!SwapIn({file, name, ""})) faults.push_back(std::strerror(errno));   // the next start tries again
  }
  thread = std::thread([this] { Run(); });
  return found;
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
  faults.clear();
}
void FileSwaps::Finish() {
  std::unique_lock lock(mutex);
  // Run takes an entry off only when it is done with it, so an empty queue also means that no swap
  // is under way.
  changed.wait(lock, [this] { return queue.empty(); });
}

// ---- writing
std::string FileSwaps::FreshName(const std::string& file) const {
  static int number = 0;
  std::error_code none;
  // The number rises at each call, so names differ even before their files exist. The look at the
  // disk passes over leftovers of earlier runs.
  do ++number;
  while (fs::exists(folder / (file + kFresh + std::to_string(number)), none));
  return file + kFresh + std::to_string(number);
}
bool FileSwaps::Write(const std::string& file, std::string_view content) {
  const std::string fresh = FreshName(file);
  if (!WriteWhole(folder / fresh, content)) return false;
  // The one from an earlier Write goes only once the new one is written, so a failure leaves it in
  // use.
  if (auto before = written.find(file); before != written.end()) unlink((folder / before->second).c_str());
  written[file] = fresh;
  return true;
}
void FileSwaps::WriteLater(const std::string& file, std::string content) {
  Swap swap{file, FreshName(file), std::move(content)};
  std::lock_guard lock(mutex);
  queue.push_back(std::move(swap));
  changed.notify_all();
}
void FileSwaps::Committed() {
  std::lock_guard lock(mutex);
  // Empty content tells Run that the fresh file is already there.
  for (auto& [file, fresh] : written) queue.push_back({file, fresh, ""});
  written.clear();
  changed.notify_all();
}
std::vector<std::string> FileSwaps::TakeFaults() {
  std::lock_guard lock(mutex);
  return std::exchange(faults, {});
}

// ---- the thread's side
// The step that it belongs to is on the disk before it.
bool FileSwaps::SwapIn(const Swap& swap) const {
  // A rename that reached the disk before the content could leave a broken file after a power cut.
  // If there is no preferences.db-wal, there is nothing to wait for.
  return OnDisk(folder / swap.fresh) && (OnDisk(folder / "preferences.db-wal") || errno == ENOENT) &&
         rename((folder / swap.fresh).c_str(), (folder / swap.file).c_str()) == 0;
}
void FileSwaps::Run() {
  std::unique_lock lock(mutex);
  while (true) {
    changed.wait(lock, [this] { return ends || !queue.empty(); });
    // Only ends can have ended the wait with nothing queued; what is still queued is done first.
    if (queue.empty()) return;
    const Swap& swap = queue.front();   // stays where it is while others are added
    if (std::any_of(queue.begin() + 1, queue.end(), [&](auto& later) { return later.file == swap.file; })) {
      unlink((folder / swap.fresh).c_str());   // a slow disk needs only the last
      queue.pop_front();
      continue;
    }
    // The disk is slow, and the game must be able to add to the queue meanwhile. Only this thread
    // takes entries off, so swap stays good.
    lock.unlock();
    const bool good = (swap.content.empty() || WriteWhole(folder / swap.fresh, swap.content)) && SwapIn(swap);
    // Read at once, as unlink may change errno.
    const std::string fault = good ? "" : std::strerror(errno);
    if (!good && !swap.content.empty()) unlink((folder / swap.fresh).c_str());   // any other is noted: the next start tries again
    lock.lock();
    if (!good && !laterFailed) faults.push_back(fault);   // once: what waits comes again every few seconds
    if (!swap.content.empty()) laterFailed = !good;
    queue.pop_front();
    changed.notify_all();
  }
}
