// The program itself, as a player has it, only without a window system.
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <sstream>
#include <sys/wait.h>
#include <unistd.h>
#include "platform/devices/storage.h"

namespace fs = std::filesystem;

// He leaves the title, changes the walking keys to the other ones, and ends the program. Returns which keys are kept.
static int PlayAndStop(const fs::path& home, int patience) {
  const fs::path program = fs::read_symlink("/proc/self/exe").parent_path() / "quelvane", log = home / "log";
  const pid_t game = fork();
  if (game == 0) {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("ALSOFT_DRIVERS", "null", 1);
    setenv("XDG_DATA_HOME", home.c_str(), 1);
    if (std::freopen(log.c_str(), "w", stderr))
      execl(program.c_str(), "quelvane", "--keys", "Space 1.2, Space 1.5, Space 1.8, Tab 2.2", nullptr);
    _exit(1);
  }
  usleep(3'200'000 * patience);
  int status = 0;
  const bool runs = waitpid(game, &status, WNOHANG) == 0;
  if (runs) kill(game, SIGTERM), waitpid(game, &status, 0);
  std::stringstream told;
  told << std::ifstream(log).rdbuf();
  EXPECT_TRUE(runs) << "it ended by itself";
  EXPECT_EQ(status, 0);
  EXPECT_EQ(told.str().find("error"), std::string::npos);
  if (testing::Test::HasFailure()) std::cout << told.str();
  OpenStorage((home / "quelvane").string());
  const int keys = Preferences::GetInt("MovementScheme");
  CloseStorage();
  return keys;
}

TEST(Program, GoesOnWhereThePlayerStopped) {
  const fs::path home = fs::temp_directory_path() / "program";
  fs::create_directories(home);
  for (int wanted : {1, 0}) {   // each time the keys change from those that were kept
    int keys = !wanted;
    for (int patience = 1; patience <= 16 && keys != wanted && !HasFailure(); patience *= 2)   // on a busy machine he gets less far
      keys = PlayAndStop(home, patience);
    EXPECT_EQ(keys, wanted);
  }
  fs::remove_all(home);
}
