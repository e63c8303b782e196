// The whole game on an empty save, which goes with it.
#pragma once
#include <filesystem>
#include <string>
#include <unistd.h>
#include "platform/objects/game.h"

struct BenchFolder {
  std::string folder = (std::filesystem::temp_directory_path() / ("quelvane-bench-" + std::to_string(getpid()))).string();
  BenchFolder() { std::filesystem::remove_all(folder); }
  ~BenchFolder() { std::filesystem::remove_all(folder); }
};
struct BenchGame : BenchFolder, Game {
  BenchGame() : Game({.contentFolder = "content", .saveFolder = folder, .seed = 1}) {}
};
