/*
 * Reads and writes whole files and finds free names for those to be put aside. WriteWhole only
 * hands the bytes to the system; OnDisk is the separate, slower step that waits for the disk.
 */
#include "platform/devices/whole_file.h"
#include <cerrno>
#include <fcntl.h>
#include <fstream>
#include <sstream>
#include <sys/stat.h>
#include <unistd.h>
#include "platform/objects/log.h"

namespace fs = std::filesystem;

std::optional<std::string> ReadWhole(const fs::path& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file) return {};
  std::ostringstream content;
  content << file.rdbuf();
  return content.str();
}

// Who plays as root once keeps his own files: the database does the same.
static void GiveToOwnerOf(const fs::path& folder, int file) {
  struct stat owner;
  if (geteuid() == 0 && stat(folder.c_str(), &owner) == 0 && fchown(file, owner.st_uid, owner.st_gid)) LogNote("A save stays with root.");
}
bool WriteWhole(const fs::path& path, std::string_view content) {
  const int file = open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
  if (file < 0) return false;
  GiveToOwnerOf(path.parent_path(), file);
  // One write may take only a part: if 4,096 of 10,000 bytes go, 5,904 stay in `content` for the
  // next round. What is left at the end therefore means failure.
  while (!content.empty()) {
    const ssize_t done = write(file, content.data(), content.size());
    if (done < 0 && errno == EINTR) continue;
    if (done <= 0) break;
    content.remove_prefix(done);
  }
  // Kept because close and unlink may change errno, which the caller reads for the reason.
  const int error = errno;
  close(file);
  if (!content.empty()) unlink(path.c_str());
  errno = error;
  return content.empty();
}
bool OnDisk(const fs::path& path) {
  const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
  const bool good = file >= 0 && fdatasync(file) == 0;
  const int error = errno;
  if (file >= 0) close(file);
  errno = error;
  return good;
}

// Counts up from 1: if "a.unreadable-1" exists, "a.unreadable-2" is next. The name is not
// reserved.
fs::path AsideOf(const fs::path& file) {
  std::error_code error;
  for (int i = 1;; ++i)
    if (fs::path aside = file.string() + ".unreadable-" + std::to_string(i); !fs::exists(aside, error)) return aside;
}
