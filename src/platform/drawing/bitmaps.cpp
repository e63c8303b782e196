#include "platform/drawing/bitmaps.h"
#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <thread>

std::string BitmapFolder() {
  const char *own = std::getenv("XDG_CACHE_HOME"), *home = std::getenv("HOME");
  const std::string folder = (own && *own ? std::string(own) : std::string(home ? home : "/tmp") + "/.cache") + "/quelvane";
  std::error_code error;
  std::filesystem::create_directories(folder, error);
  return error ? "" : folder;
}

std::vector<Bitmap> KeptBitmaps(const std::string& file, size_t count) {
  std::vector<Bitmap> bitmaps;
  std::ifstream in(file, std::ios::binary);
  for (size_t i = 0; in && i < count; ++i) {
    Bitmap b;
    in.read(reinterpret_cast<char*>(&b.width), 4);
    in.read(reinterpret_cast<char*>(&b.height), 4);
    if (!in || b.width < 1 || b.height < 1 || b.width > 4096 || b.height > 4096) break;
    b.pixels.resize(static_cast<size_t>(b.width) * b.height);
    in.read(reinterpret_cast<char*>(&b.min), 8);
    in.read(reinterpret_cast<char*>(&b.max), 8);
    in.read(reinterpret_cast<char*>(b.pixels.data()), static_cast<std::streamsize>(b.pixels.size() * 4));
    if (in) bitmaps.push_back(std::move(b));
  }
  if (bitmaps.size() != count) bitmaps.clear();
  return bitmaps;
}

void KeepBitmaps(const std::string& file, const std::vector<Bitmap>& bitmaps) {
  std::ostringstream own;   // several threads, and several games, may write the same one
  own << file << '~' << std::this_thread::get_id();
  std::ofstream out(own.str(), std::ios::binary);
  for (const Bitmap& b : bitmaps) {
    out.write(reinterpret_cast<const char*>(&b.width), 4);
    out.write(reinterpret_cast<const char*>(&b.height), 4);
    out.write(reinterpret_cast<const char*>(&b.min), 8);
    out.write(reinterpret_cast<const char*>(&b.max), 8);
    out.write(reinterpret_cast<const char*>(b.pixels.data()), static_cast<std::streamsize>(b.pixels.size() * 4));
  }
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
  std::ranges::sort(files, {}, &File::written);
  for (auto& file : files) {
    if (sum <= most / 2) return;
    sum -= file.size;
    std::filesystem::remove(file.path, error);
  }
}
