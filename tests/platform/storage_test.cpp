#include "platform/devices/storage.h"
#include <atomic>
#include <fstream>
#include <sys/mman.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/file_swaps.h"
#include "test_game.h"

namespace {
struct StorageTest : testing::Test {
  std::filesystem::path folder = std::filesystem::temp_directory_path() / ("quelvane-storage-" + std::to_string(getpid()));
  StorageTest() { std::filesystem::remove_all(folder), OpenStorage(folder); }
  ~StorageTest() { CloseStorage(), std::filesystem::remove_all(folder), TakeStorageReports(); }
  void Spoil(const char* name) { std::ofstream(folder / name, std::ios::trunc) << "no save at all, but long enough to look like one"; }
};

TEST_F(StorageTest, PreferencesKeepTheirTypesOverARestart) {
  Preferences::SetLong("gold", 1LL << 40), Preferences::SetText("name", "Vyre"), Preferences::SetPoint("stick", {1.5f, -2});
  Preferences::SetBool("seen", true), Preferences::SetInt("gone", 3), Preferences::Delete("gone");
  OpenStorage(folder);
  EXPECT_EQ(Preferences::GetLong("gold"), 1LL << 40);
  EXPECT_EQ(Preferences::GetInt("gold", 7), 7);   // too large for an int: the default, not its lower half
  EXPECT_EQ(Preferences::GetText("name"), "Vyre");
  EXPECT_EQ(Preferences::GetPoint("stick"), glm::vec2(1.5f, -2));
  EXPECT_TRUE(Preferences::GetBool("seen"));
  EXPECT_FALSE(Preferences::Has("gone"));
}

TEST_F(StorageTest, UnreadablePreferencesAreKeptAsideAndReported) {
  Preferences::SetInt("level", 9);
  CloseStorage();
  Spoil("preferences.db");
  OpenStorage(folder);
  EXPECT_EQ(TakeStorageReports().size(), 1u);
  EXPECT_TRUE(std::filesystem::exists(folder / "preferences.db.unreadable-1"));
  Preferences::SetInt("level", 2);
  OpenStorage(folder);
  EXPECT_EQ(Preferences::GetInt("level"), 2);
}

TEST_F(StorageTest, AFailedWriteKeepsTheOldFile) {
  ASSERT_TRUE(Files::Write("bag", "old"));
  CommitStorage();
  signal(SIGXFSZ, SIG_IGN);
  rlimit full, normal;   // a file may not grow beyond 2 bytes, as on a full disk
  getrlimit(RLIMIT_FSIZE, &normal), full = normal, full.rlim_cur = 2;
  setrlimit(RLIMIT_FSIZE, &full);
  EXPECT_FALSE(Files::Write("bag", "new"));
  setrlimit(RLIMIT_FSIZE, &normal);
  EXPECT_EQ(Files::Read("bag"), "old");
  EXPECT_EQ(TakeStorageReports().size(), 1u);
  EXPECT_FALSE(Files::Read("nothing"));
}

TEST_F(StorageTest, ACommitThatWasCutOffIsFinishedUnlessThePowerTookAPart) {
  FileSwaps swaps;
  for (bool part : {true, false}) {
    swaps.Open(folder, {});
    swaps.Write("bag", "old"), swaps.Committed(), swaps.Finish();
    swaps.Write("bag", "new");
    auto cutOff = swaps.All();
    swaps.Close();
    ASSERT_EQ(cutOff.size(), 1u);
    if (part) std::filesystem::resize_file(folder / cutOff[0].fresh, 1);
    swaps.Open(folder, cutOff);
    EXPECT_EQ(swaps.Read("bag"), part ? "old" : "new");
    EXPECT_FALSE(std::filesystem::exists(folder / cutOff[0].fresh));
    swaps.Close();
  }
}
}   // namespace

// Killed at any moment, the game loses at most the step it was in, and never a whole file.
TEST(Saves, SurviveBeingKilledAgainAndAgain) {
  auto folder = (std::filesystem::temp_directory_path() / ("quelvane-killed-" + std::to_string(getpid()))).string();
  std::filesystem::remove_all(folder);
  auto* steps =
      static_cast<std::atomic<int>*>(mmap(nullptr, sizeof(std::atomic<int>), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
  *steps = 0;
  for (int round = 0; round < 8; ++round) {
    int before = *steps;
    pid_t child = fork();
    if (child == 0) {   // finds a potion and earns a coin in every step
      Game game({"content", folder, 1});
      while (true) {
        the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::HpPotion0, 1), false);
        the<PlayerInfo>().GetGolds(1);
        game.Step();
        ++*steps;
      }
    }
    while (*steps == before) usleep(1000);
    usleep(1700 * (round + 1));
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    Game game({"content", folder, 1});
    game.Step();
    EXPECT_TRUE(TakeStorageReports().empty());
    int potions = the<InventoryManager>().GetItemAmountNum(ItemCode::HpPotion0);
    int coins = static_cast<int>(the<PlayerInfo>().GetHaveGolds().AsInt64());
    EXPECT_TRUE(coins == *steps || coins == *steps + 1) << coins << " after step " << *steps;
    EXPECT_EQ(potions, coins) << "a step is kept whole";
    *steps = coins;
  }
  munmap(steps, sizeof *steps);
  std::filesystem::remove_all(folder);
}
