#include "platform/devices/storage.h"
#include <atomic>
#include <fstream>
#include <sqlite3.h>
#include <sys/mman.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/file_swaps.h"
#include "platform/objects/texts.h"
#include "test_game.h"

namespace {
struct FullDisk {   // no file may grow
  FullDisk() {
    signal(SIGXFSZ, SIG_IGN);
    getrlimit(RLIMIT_FSIZE, &normal);
    rlimit full = normal;
    full.rlim_cur = 2;
    setrlimit(RLIMIT_FSIZE, &full);
  }
  ~FullDisk() { setrlimit(RLIMIT_FSIZE, &normal); }
  rlimit normal;
};
struct StorageTest : testing::Test {
  std::filesystem::path folder = std::filesystem::temp_directory_path() / ("quelvane-storage-" + std::to_string(getpid()));
  StorageTest() { std::filesystem::remove_all(folder), OpenStorage(folder); }
  ~StorageTest() { CloseStorage(), std::filesystem::remove_all(folder), TakeStorageReports(); }
  std::filesystem::path Copy() const {   // as a crash would leave it now
    const std::filesystem::path copy = folder.string() + "-copy";
    std::filesystem::remove_all(copy);
    std::filesystem::create_directory(copy);
    for (const char* file : {"preferences.db", "preferences.db-wal"}) std::filesystem::copy(folder / file, copy / file);
    return copy;
  }
  int AfterACrash(const char* key) const {
    const auto copy = Copy();
    sqlite3* database;
    sqlite3_stmt* row;
    sqlite3_open((copy / "preferences.db").c_str(), &database);
    sqlite3_prepare_v2(database, "SELECT value FROM preferences WHERE key = ?", -1, &row, nullptr);
    sqlite3_bind_text(row, 1, key, -1, SQLITE_STATIC);
    sqlite3_step(row);
    const int value = sqlite3_column_int(row, 0);
    sqlite3_finalize(row);
    sqlite3_close(database);
    std::filesystem::remove_all(copy);
    return value;
  }
  void Spoil(const char* name) { std::ofstream(folder / name, std::ios::trunc) << "no save at all, but long enough to look like one"; }
};

TEST_F(StorageTest, PreferencesKeepTheirTypesOverARestart) {
  Preferences::SetLong("gold", 1LL << 40);
  Preferences::SetText("name", "Vyre");
  Preferences::SetPoint("stick", {1.5f, -2});
  Preferences::SetBool("seen", true);
  Preferences::SetInt("gone", 3);
  Preferences::Delete("gone");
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

TEST_F(StorageTest, AFileThatCannotBeOpenedIsNotReplaced) {
  ASSERT_EQ(mknod((folder / "bag").c_str(), S_IFSOCK | 0600, 0), 0);   // as closed to root as another user's file is to a player
  EXPECT_FALSE(Files::Read("bag"));
  EXPECT_TRUE(Files::Write("bag", "empty"));
  OpenStorage(folder);
  EXPECT_EQ(Files::Read("bag"), "empty");
  EXPECT_TRUE(std::filesystem::is_socket(folder / "bag.unreadable-1"));
  EXPECT_EQ(TakeStorageReports().size(), 1u);
}

TEST_F(StorageTest, WhatRootSavesStaysThePlayers) {
  if (geteuid() != 0) GTEST_SKIP() << "only root could take it from him";
  ASSERT_EQ(chown(folder.c_str(), 65534, 65534), 0);
  Files::Write("bag", "empty");
  CloseStorage();
  struct stat bag;
  ASSERT_EQ(stat((folder / "bag").c_str(), &bag), 0);
  EXPECT_EQ(bag.st_uid, 65534u);
}

TEST_F(StorageTest, AStepWaitsUntilAllOfItHasRoom) {
  Preferences::SetInt("gold", 900);
  ASSERT_TRUE(Files::Write("bag", "empty"));
  CommitStorage();
  Preferences::SetInt("gold", 0);   // paid for a bow
  {
    FullDisk full;
    for (int step = 0; step < 3; ++step) {
      EXPECT_FALSE(Files::Write("bag", "bow"));
      CommitStorage();
    }
  }
  EXPECT_EQ(Files::Read("bag"), "empty");
  const auto reports = TakeStorageReports();
  ASSERT_EQ(reports.size(), 1u) << "once";
  Game::LoadContent("content");
  EXPECT_EQ(Filled(Say(reports[0].text), "{TARGET}", reports[0].target), "Progress can't be saved: File too large");
  EXPECT_EQ(AfterACrash("gold"), 900) << "it loses the bow, and gives the price back";
  EXPECT_TRUE(Files::Write("bag", "bow"));
  CommitStorage();
  EXPECT_TRUE(TakeStorageReports().empty());
  EXPECT_EQ(AfterACrash("gold"), 0);
}

TEST_F(StorageTest, AFullDiskAtTheStartTakesNothing) {
  for (int i = 0; i < 500; ++i) Preferences::SetInt("key" + std::to_string(i), i);
  Preferences::SetInt("level", 29);
  CommitStorage();
  Preferences::SetInt("level", 30);
  CommitStorage();
  const auto crashed = Copy();   // its latest changes still lie beside the database
  {
    FullDisk full;
    OpenStorage(crashed);
    EXPECT_EQ(Preferences::GetInt("level"), 30);
    EXPECT_TRUE(TakeStorageReports().empty());
    Preferences::SetInt("level", 31);
    CommitStorage();
    EXPECT_EQ(TakeStorageReports().size(), 1u);
  }
  CommitStorage();   // there is room again
  OpenStorage(crashed);
  EXPECT_EQ(Preferences::GetInt("level"), 31);
  CloseStorage();
  std::filesystem::remove_all(crashed);
}

TEST_F(StorageTest, ASecondGameEndsBeforeItTouchesAnything) {
  Preferences::SetInt("level", 9);
  CloseStorage();
  int ready[2];
  ASSERT_EQ(pipe(ready), 0);
  pid_t first = fork();
  if (first == 0) {
    OpenStorage(folder);
    Files::Write("bag", "being written");
    EXPECT_EQ(write(ready[1], "!", 1), 1);
    while (true) pause();
  }
  char go;
  ASSERT_EQ(read(ready[0], &go, 1), 1);
  auto files = [&] { return std::distance(std::filesystem::directory_iterator(folder), {}); };
  const auto before = files();
  EXPECT_THROW(OpenStorage(folder), SaveInUse);
  EXPECT_EQ(files(), before);
  kill(first, SIGKILL);
  waitpid(first, nullptr, 0);
  OpenStorage(folder);
  EXPECT_EQ(Preferences::GetInt("level"), 9);
}

TEST_F(StorageTest, ACommitThatWasCutOffIsFinishedUnlessThePowerTookAPart) {
  FileSwaps swaps;
  for (bool part : {true, false}) {
    swaps.Open(folder, {});
    swaps.Write("bag", "old");
    swaps.Committed();
    swaps.Finish();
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

TEST(Saves, WhatIsBoughtOnAFullDiskIsThereOnceThereIsRoom) {
  TestGame game;
  the<PlayerInfo>().GetGolds(900);
  game.Run(0.1);
  {
    FullDisk full;
    the<PlayerInfo>().UseGold(900);
    the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 1), false);
    game.Run(0.5);
  }
  game.Run(0.1);
  game.Restart();
  EXPECT_EQ(the<PlayerInfo>().GetHaveGolds(), 0);
  EXPECT_EQ(the<InventoryManager>().GetItemAmountNum(ItemCode::RedKey), 1);
}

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
