/*
 * Keeps lists of bitmaps in files, each bitmap as its sizes, its place and its pixels, with a sum
 * over everything at the end. Reader and writer go through the same parts in the same order, so a
 * change to one needs the same change in the other. A damaged or incomplete file gives an empty
 * list.
 */
#include "platform/drawing/bitmaps.h"
#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <thread>
#include "platform/objects/sum.h"

std::string BitmapFolder() {
  const char *own = std::getenv("XDG_CACHE_HOME"), *home = std::getenv("HOME");
  const std::string folder = (own && *own ? std::string(own) : std::string(home ? home : "/tmp") + "/.cache") + "/quelvane";
  std::error_code error;
  std::filesystem::create_directories(folder, error);
  return error ? "" : folder;
}

// The file doesn't say how many bitmaps it holds, so the caller must ask for as many as were
// written. A missing file gives none, like a damaged one.
std::vector<Bitmap> KeptBitmaps(const std::string& file, size_t count) {
  std::vector<Bitmap> bitmaps;
  std::ifstream in(file, std::ios::binary);
  uint64_t sum = 0, kept;
  auto take = [&](void* part, size_t size) {
    in.read(static_cast<char*>(part), static_cast<std::streamsize>(size));
    sum = SumOf({static_cast<char*>(part), size}, sum);
  };
  for (size_t i = 0; in && i < count; ++i) {
    Bitmap b;
    take(&b.width, 4);
    take(&b.height, 4);
    // Checked before the memory is taken: a damaged size could ask for far too much. At 4096 by
    // 4096 the pixels take 64 MiB.
    if (!in || b.width < 1 || b.height < 1 || b.width > 4096 || b.height > 4096) break;
    b.pixels.resize(static_cast<size_t>(b.width) * b.height);
    take(&b.min, 8);
    take(&b.max, 8);
    take(b.pixels.data(), b.pixels.size() * 4);
    if (in) bitmaps.push_back(std::move(b));
  }
  const bool damaged = in.read(reinterpret_cast<char*>(&kept), sizeof kept) && kept != sum;   // older files have no sum
  if (damaged || bitmaps.size() != count) bitmaps.clear();
  return bitmaps;
}

void KeepBitmaps(const std::string& file, const std::vector<Bitmap>& bitmaps) {
  std::ostringstream own;   // several threads, and several games, may write the same one
  own << file << '~' << std::this_thread::get_id();
  std::ofstream out(own.str(), std::ios::binary);
  uint64_t sum = 0;
  auto give = [&](const void* part, size_t size) {
    out.write(static_cast<const char*>(part), static_cast<std::streamsize>(size));
    sum = SumOf({static_cast<const char*>(part), size}, sum);
  };
  for (const Bitmap& b : bitmaps) {
    give(&b.width, 4);
    give(&b.height, 4);
    give(&b.min, 8);
    give(&b.max, 8);
    give(b.pixels.data(), b.pixels.size() * 4);
  }
  out.write(reinterpret_cast<const char*>(&sum), sizeof sum);
  // Closed before the test, since the last bytes are written here and a full disk may show only
  // now. The renaming then puts the whole file in place at once, so readers don't meet half of
  // one.
  out.close();
  std::error_code error;
  if (out) std::filesystem::rename(own.str(), file, error);
  else std::filesystem::remove(own.str(), error);
}

void TrimBitmaps(const std::string& folder) {
  constexpr uintmax_t most = 300'000'000;
  struct File {
    std::filesystem::file_time_type written;
    uintmax_t size;
    std::filesystem::path path;
  };
  std::vector<File> files;
  uintmax_t sum = 0;
  std::error_code error;
  for (std::filesystem::directory_iterator file(folder, error), end; !error && file != end; file.increment(error)) {
    std::error_code gone;   // somebody else's game may remove it
    files.push_back({file->last_write_time(gone), file->file_size(gone), file->path()});
    if (gone) files.pop_back();
    else sum += files.back().size;
  }
  if (sum < most) return;
  // Oldest first by the time of writing; reading a file doesn't make it younger.
  std::ranges::sort(files, {}, &File::written);
  for (auto& file : files) {
    // Goes down to half, so that it needn't clear again soon: of 31 files with 10 MB each, 16 go
    // and 150 MB stay.
    if (sum <= most / 2) return;
    sum -= file.size;
    std::filesystem::remove(file.path, error);
  }
}
