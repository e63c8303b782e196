/*
 * Damages, fills up, cuts off and locks the folder of a save, and checks what the storage brings
 * back and what it reports. Most tests write through Preferences and Files, then open the folder
 * again, which stands for a restart, or open a copy made while the storage was in use, which
 * stands for a crash. Changes of one step belong together once CommitStorage has kept them.
 * Reports gather until TakeStorageReports fetches them, so a test that counts them relies on
 * earlier ones having been taken. The last tests do the same with a whole game.
 */
#include "platform/devices/storage.h"
#include <atomic>
#include <fstream>
#include <sqlite3.h>
#include <sys/mman.h>
#include <sys/mount.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/file_swaps.h"
#include "platform/objects/sum.h"
#include "platform/objects/texts.h"
#include "test_game.h"

namespace {
// The limit holds for the whole process while the object lives: writing past the second byte of a
// file fails with "File too large", while reading goes on as before.
struct FullDisk {   // no file may grow
  FullDisk() {
    // By default this signal would end the process; ignored, it leaves the write to fail with an
    // error.
    signal(SIGXFSZ, SIG_IGN);
    getrlimit(RLIMIT_FSIZE, &normal);
    rlimit full = normal;
    // Only the soft limit is lowered, so the destructor may raise it again without being root.
    full.rlim_cur = 2;
    setrlimit(RLIMIT_FSIZE, &full);
  }
  ~FullDisk() { setrlimit(RLIMIT_FSIZE, &normal); }
  rlimit normal;
};
struct StorageTest : testing::Test {
  std::filesystem::path folder = std::filesystem::temp_directory_path() / "storage";
  StorageTest() { std::filesystem::remove_all(folder), OpenStorage(folder); }
  // The storage is closed before its folder goes, and reports left over are taken so that the next
  // test does not count them.
  ~StorageTest() { CloseStorage(), std::filesystem::remove_all(folder), TakeStorageReports(); }
  std::filesystem::path Copy() const {   // as a crash would leave it now
    const std::filesystem::path copy = folder.string() + "-copy";
    std::filesystem::remove_all(copy);
    std::filesystem::create_directory(copy);
    // A file may vanish between being listed and being copied; the error code makes the copy go on
    // without it.
    std::error_code gone;   // swapped in meanwhile
    for (auto& file : std::filesystem::directory_iterator(folder)) std::filesystem::copy(file, copy / file.path().filename(), gone);
    return copy;
  }
  // Reads with SQLite alone, past the storage, so nothing is repaired or taken from memory. SQLite
  // applies the log that was copied along, so this is the last committed value.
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
  // The lower 32 bits of 1 << 40 are all 0, so a cut-off value would show as 0 and not as 7.
  EXPECT_EQ(Preferences::GetInt("gold", 7), 7);   // too large for an int: the default, not its lower half
  EXPECT_EQ(Preferences::GetText("name"), "Vyre");
  EXPECT_EQ(Preferences::GetPoint("stick"), glm::vec2(1.5f, -2));
  EXPECT_TRUE(Preferences::GetBool("seen"));
  EXPECT_FALSE(Preferences::Has("gone"));
}

// ---- damage
TEST_F(StorageTest, WhateverIsDamagedComesBack) {
  auto keep = [&] {
    Preferences::SetInt("level", 100);
    for (int i = 0; i < 300; ++i) Preferences::SetInt("key" + std::to_string(i), i);
    Files::Write("bag", "5000 arrows");
    Files::Write("worn", "a bow");
  };
  // Opens the damaged folder, checks everything and closes it again, so the next damage hits a
  // repaired save that nobody holds open. The number of reports is an upper bound, as a lost
  // sector may lie where nothing was kept.
  auto expectAll = [&](const std::string& damage, size_t reports) {
    OpenStorage(folder);
    EXPECT_EQ(Preferences::GetInt("level"), 100) << damage;
    for (int i = 0; i < 300; ++i) ASSERT_EQ(Preferences::GetInt("key" + std::to_string(i)), i) << damage;
    EXPECT_EQ(Files::Read("bag"), "5000 arrows") << damage;
    EXPECT_EQ(Files::Read("worn"), "a bow") << damage;
    EXPECT_TRUE(LostFiles().empty()) << damage;
    EXPECT_LE(TakeStorageReports().size(), reports) << damage;
    CloseStorage();
  };
  keep();
  CloseStorage();
  const auto size = std::filesystem::file_size(folder / "preferences.db");
  // Each round wipes 512 bytes of the database that the round before has left repaired, so a bad
  // repair would show in a later round too.
  for (size_t sector = 0; sector < size; sector += 512) {
    std::fstream file(folder / "preferences.db", std::ios::in | std::ios::out | std::ios::binary);
    file.seekp(static_cast<std::streamoff>(sector)).write(std::string(512, 0).data(), 512);
    file.close();
    expectAll("a lost sector at " + std::to_string(sector), 1);
  }
  for (const char* name : {"preferences.db", "bag", "safe-copy"}) {
    const auto file = folder / name;
    std::filesystem::resize_file(file, 0);
    expectAll(std::string(name) + " emptied", 1);
    std::filesystem::remove(file);
    expectAll(std::string(name) + " missing", 1);
    // The file has come back by now, and a folder cannot be created while it holds the name.
    std::filesystem::remove(file);
    std::filesystem::create_directory(file);
    expectAll(std::string(name) + " is a folder", 1);
  }
  // As long as the right text and just as readable, so only a sum can tell. The first opening
  // repairs and reports it, which leaves no report for the second.
  std::ofstream(folder / "bag") << "5001 arrows";
  OpenStorage(folder);
  ASSERT_EQ(TakeStorageReports().size(), 1u) << "it still reads well";
  expectAll("a number that has changed", 0);
}

TEST_F(StorageTest, WhatHasNoGoodCopyIsListedUntilSomebodyPutsItBack) {
  for (const char* name : {"preferences.db", "bag"}) {
    Preferences::SetInt("level", 9);
    Files::Write("bag", "full");
    CloseStorage();
    Spoil(name);
    // With the copy spoiled as well there is nothing to restore from, which makes two reports: one
    // for the file and one for the copy.
    Spoil("safe-copy");
    OpenStorage(folder);
    EXPECT_EQ(LostFiles(), std::vector<std::string>{name});
    EXPECT_EQ(TakeStorageReports().size(), 2u);
    EXPECT_TRUE(std::filesystem::exists(folder / (name + std::string(".unreadable-1"))));
    // The list outlasts a restart, but the restart reports nothing anew, or the next round would
    // count more than 2.
    OpenStorage(folder);
    EXPECT_EQ(LostFiles(), std::vector<std::string>{name});
    ForgetLostFiles();
    EXPECT_TRUE(LostFiles().empty());
  }
}

TEST_F(StorageTest, ADatabaseThatCanOnlyBeReadGivesWayToANewOne) {
  Preferences::SetInt("level", 9);
  CloseStorage();
  // Byte 18 of an SQLite file is its write version. SQLite opens a file with a version above 2 for
  // reading only, while the read version in the next byte still fits.
  std::fstream(folder / "preferences.db", std::ios::in | std::ios::out | std::ios::binary).seekp(18).put(3);   // a format of the future
  OpenStorage(folder);
  Preferences::SetInt("gold", 5);
  // Opened once more to see that the gold has reached a file and was not just held in memory.
  OpenStorage(folder);
  EXPECT_EQ(Preferences::GetInt("level"), 9);
  EXPECT_EQ(Preferences::GetInt("gold"), 5);
  EXPECT_EQ(TakeStorageReports().size(), 1u);
}

TEST_F(StorageTest, APowerCutNeverTakesAnItemAndItsPrice) {
  // Gold and arrows add up to 30 after each commit: with 5 sold there are 5 gold and 25 arrows. A
  // crash may undo steps, but must not break this sum.
  auto sell = [](int sold) {
    Preferences::SetInt("gold", sold);
    Files::Write("bag", std::to_string(30 - sold));
    CommitStorage();
  };
  sell(1);
  for (int part = 0; part < 8; ++part) {   // of the log has reached the disk
    OpenStorage(folder);
    for (int sold = 2; sold <= 30; ++sold) sell(sold);
    const auto crashed = Copy();
    // Keeps the first part / 8 of the log, from nothing at all up to seven eighths, so the cut may
    // also fall inside a commit.
    std::filesystem::resize_file(crashed / "preferences.db-wal", std::filesystem::file_size(crashed / "preferences.db-wal") * part / 8);
    OpenStorage(crashed);
    EXPECT_GE(Preferences::GetInt("gold"), 1);
    // Whichever step has survived, the bag must be of the same one: 12 gold ask for 18 arrows.
    EXPECT_EQ(Files::Read("bag"), std::to_string(30 - Preferences::GetInt("gold")));
  }
  CloseStorage();
  std::filesystem::remove_all(folder.string() + "-copy");
}

TEST_F(StorageTest, APowerCutRightAfterAnOlderGameTakesNothing) {
  for (bool wasNewer : {false, true}) {   // its copy still lies there
    Preferences::SetInt("gold", 1);
    Files::Write("bag", "empty");
    CloseStorage();
    // Without the copy it looks as if only older games had been here; with it, the copy is out of
    // date after the changes below.
    if (!wasNewer) std::filesystem::remove(folder / "safe-copy");
    sqlite3* database;   // an older game knows neither sums nor copies
    sqlite3_open((folder / "preferences.db").c_str(), &database);
    sqlite3_exec(database, "UPDATE preferences SET value = 900 WHERE key = 'gold'", nullptr, nullptr, nullptr);
    sqlite3_close(database);
    std::ofstream(folder / "bag") << "arrows";
    OpenStorage(folder);
    // These changes fit no sum, yet they are the player's progress: taking them for damage would
    // bring back the empty bag.
    EXPECT_EQ(Files::Read("bag"), "arrows");
    Preferences::SetInt("gold", 0);
    Files::Write("bag", "arrows and a bow");
    CommitStorage();
    const auto crashed = Copy();
    for (auto& file : std::filesystem::directory_iterator(crashed))   // the new bag has not reached the disk
      if (file.path().filename().string().find(".new-") != std::string::npos) std::filesystem::remove(file);
    // Puts the bag back to its state before the commit, while the database is already past it. The
    // bow must then come from what the commit has kept elsewhere, or the gold would be gone for
    // nothing.
    std::ofstream(crashed / "bag") << "arrows";
    OpenStorage(crashed);
    EXPECT_EQ(Files::Read("bag"), "arrows and a bow") << wasNewer;
    EXPECT_EQ(Preferences::GetInt("gold"), 0) << wasNewer;
    // Leaves the copy before it is deleted and gives the next round its open storage.
    OpenStorage(folder);
    std::filesystem::remove_all(crashed);
  }
}

TEST_F(StorageTest, AFileThatCannotBeOpenedIsNotReplaced) {
  // Opening a socket as a file fails even for root, so the test works for whoever runs it.
  ASSERT_EQ(mknod((folder / "bag").c_str(), S_IFSOCK | 0600, 0), 0);   // as closed to root as another user's file is to a player
  EXPECT_FALSE(Files::Read("bag"));
  Files::Write("bag", "empty");
  OpenStorage(folder);
  EXPECT_EQ(Files::Read("bag"), "empty");
  // What could not be read is moved aside as it was, not overwritten by the new bag.
  EXPECT_TRUE(std::filesystem::is_socket(folder / "bag.unreadable-1"));
  EXPECT_EQ(TakeStorageReports().size(), 1u);
}

TEST_F(StorageTest, WhatRootSavesStaysThePlayers) {
  if (chown(folder.c_str(), 65534, 65534)) GTEST_SKIP() << "only root could take it from him, and not where he is alone";
  Files::Write("bag", "empty");
  CloseStorage();
  struct stat bag;
  ASSERT_EQ(stat((folder / "bag").c_str(), &bag), 0);
  // The file belongs to the owner of the folder, not to root who wrote it; otherwise the player
  // might be unable to write it later.
  EXPECT_EQ(bag.st_uid, 65534u);
}

TEST_F(StorageTest, WhoMayNotWriteReadsSo) {
  CloseStorage();
  ASSERT_EQ(chmod(folder.parent_path().c_str(), 0755), 0);   // it can be looked into
  ASSERT_EQ(chmod(folder.c_str(), 0555), 0);
  const bool root = getuid() == 0;   // who may write everywhere
  // The saved user id stays 0, which is what allows the way back to root below.
  if (root && setresuid(65534, 65534, 0)) GTEST_SKIP() << "there is nobody else";
  // This folder does not exist, and its parent may not be written, so creating it has to fail.
  OpenStorage(folder / "share/quelvane");
  ASSERT_TRUE(!root || setresuid(0, 0, 0) == 0);
  const auto reports = TakeStorageReports();
  ASSERT_EQ(reports.size(), 1u);
  EXPECT_EQ(reports[0].target, "Permission denied");
  // Without this the destructor could not empty the folder, unless it runs as root.
  chmod(folder.c_str(), 0755);
}

TEST_F(StorageTest, AStepWaitsUntilAllOfItHasRoom) {
  Preferences::SetInt("gold", 900);
  Files::Write("bag", "empty");
  CommitStorage();
  Preferences::SetInt("gold", 0);   // paid for a bow
  Files::Write("bag", "bow");
  {
    FullDisk full;
    // The same step is tried three times and fails each time, but the player is to be told only
    // once.
    for (int step = 0; step < 3; ++step) CommitStorage();
  }
  const auto reports = TakeStorageReports();
  ASSERT_EQ(reports.size(), 1u) << "once";
  // No game runs in this fixture, so the content with its texts is loaded by hand.
  Game::LoadContent("content");
  EXPECT_EQ(Filled(Say(reports[0].text), "{TARGET}", reports[0].target), "Progress can't be saved: File too large");
  EXPECT_EQ(AfterACrash("gold"), 900) << "it loses the bow, and gives the price back";
  // Nothing is set again: the step that failed has waited and is now kept as a whole.
  CommitStorage();
  EXPECT_TRUE(TakeStorageReports().empty());
  EXPECT_EQ(AfterACrash("gold"), 0);
}

TEST_F(StorageTest, AFullDiskAtTheStartTakesNothing) {
  for (int i = 0; i < 500; ++i) Preferences::SetInt("key" + std::to_string(i), i);
  Preferences::SetInt("level", 29);
  CommitStorage();
  // Committed apart from 29, so reading 29 later would show that the latest step was lost.
  Preferences::SetInt("level", 30);
  CommitStorage();
  const auto crashed = Copy();   // its latest changes still lie beside the database
  {
    FullDisk full;
    // Merely opening must get by without writing: level 30 is read from the log, and nothing is
    // reported until a change cannot be kept.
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

TEST_F(StorageTest, ItsLogNeverFillsTheDisk) {
  CloseStorage();
  // A file system of 120k takes the folder's place. The storage is closed before, as its open
  // files would stay on the old one.
  if (mount("tmpfs", folder.c_str(), "tmpfs", 0, "size=120k")) GTEST_SKIP() << "only root can mount one";
  OpenStorage(folder);
  // Each commit adds at least a page to the log. With pages of 4096 bytes, 100 of them would need
  // about 400k, so the log has to be reused on the way.
  for (int gold = 1; gold <= 100; ++gold) {
    Preferences::SetInt("gold", gold);
    CommitStorage();
  }
  EXPECT_TRUE(TakeStorageReports().empty());
  OpenStorage(folder);
  EXPECT_EQ(Preferences::GetInt("gold"), 100);
  CloseStorage();
  // Detached even if something still uses it, so the destructor finds the plain folder again.
  umount2(folder.c_str(), MNT_DETACH);
}

TEST_F(StorageTest, ASecondGameEndsBeforeItTouchesAnything) {
  Preferences::SetInt("level", 9);
  // Closed before the fork, as an SQLite connection must not be carried over into a child.
  CloseStorage();
  int ready[2];
  ASSERT_EQ(pipe(ready), 0);
  pid_t first = fork();
  if (first == 0) {
    OpenStorage(folder);
    Files::Write("bag", "being written");
    // Tells the parent that the storage is open; without waiting for it, the parent might come
    // first and be let in.
    EXPECT_EQ(write(ready[1], "!", 1), 1);
    while (true) pause();
  }
  char go;
  ASSERT_EQ(read(ready[0], &go, 1), 1);
  auto files = [&] { return std::distance(std::filesystem::directory_iterator(folder), {}); };
  const auto before = files();
  EXPECT_THROW(OpenStorage(folder), SaveInUse);
  // The refused game has left no file behind either.
  EXPECT_EQ(files(), before);
  kill(first, SIGKILL);
  // Only when the first process is gone are its locks surely released, so the folder is opened
  // after this.
  waitpid(first, nullptr, 0);
  OpenStorage(folder);
  EXPECT_EQ(Preferences::GetInt("level"), 9);
}

TEST_F(StorageTest, ASwapThatWasCutOffIsFinishedUnlessThePowerTookAPart) {
  FileSwaps swaps;
  // The damaged round comes first because it leaves no bag; after the other one a bag would lie
  // there already.
  for (bool part : {true, false}) {
    swaps.Open(folder, {});
    swaps.Write("bag", "new");
    // Closed with the new bag still under its temporary name, as if the game had ended before the
    // swap.
    swaps.Close();
    std::filesystem::path fresh;
    for (auto& file : std::filesystem::directory_iterator(folder))
      if (file.path().filename().string().starts_with("bag.new-")) fresh = file;
    if (part) std::filesystem::resize_file(fresh, 1);
    // With one byte left of "new" the sum does not fit and the remainder is thrown away; with all
    // three the swap is finished and the bag is named in the result.
    EXPECT_EQ(swaps.Open(folder, {{"bag", SumOf("new")}}).contains("bag"), !part);
    EXPECT_EQ(std::filesystem::exists(folder / "bag"), !part);
    EXPECT_FALSE(std::filesystem::exists(fresh));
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
    // The game tries to save while nothing fits. Gold and key must both wait for the short run
    // after the limit is lifted.
    game.Run(0.5);
  }
  game.Run(0.1);
  // Starts anew from the files, so what is checked below was really saved.
  game.Restart();
  EXPECT_EQ(the<PlayerInfo>().GetHaveGolds(), 0);
  EXPECT_EQ(the<InventoryManager>().GetItemAmountNum(ItemCode::RedKey), 1);
}

TEST(Saves, AHeroIsBackAfterADamage) {
  TestGame game;
  Preferences::SetInt("PlayerLevel", 100);
  the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 3), false);
  game.Run(0.1);
  CloseStorage();
  // SQLite's pages are powers of two from 512 bytes up, so 6000 bytes end in the middle of one.
  std::filesystem::resize_file(game.saves / "preferences.db", 6000);
  std::filesystem::remove(game.saves / "QVL-InventoryData");
  game.Restart();
  game.Run(0.1);
  EXPECT_EQ(the<PlayerInfo>().GetLevel(), 100);
  EXPECT_EQ(the<InventoryManager>().GetItemAmountNum(ItemCode::RedKey), 3);
  EXPECT_TRUE(TestGame::Told("A damaged file of your save has come back from a copy: preferences.db"));
}

// Killed at any moment, the game loses at most the step it was in, and never a whole file.
TEST(Saves, SurviveBeingKilledAgainAndAgain) {
  auto folder = (std::filesystem::temp_directory_path() / "killed").string();
  std::filesystem::remove_all(folder);
  // Shared memory, since after a fork each process has its own copy of ordinary variables and the
  // parent would not see the child count.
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
    // At least one step is done by now. The wait grows from 1.7 ms to 13.6 ms, so the kills fall
    // on different moments of a step.
    usleep(1700 * (round + 1));
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    Game game({"content", folder, 1});
    game.Step();
    EXPECT_TRUE(TakeStorageReports().empty());
    int potions = the<InventoryManager>().GetItemAmountNum(ItemCode::HpPotion0);
    int coins = static_cast<int>(the<PlayerInfo>().GetHaveGolds().AsInt64());
    // The kill may come after the step was saved but before it was counted, so one coin more is
    // allowed. Fewer would mean that a finished step was lost. The counter then takes over the
    // coins, so the next round starts even.
    EXPECT_TRUE(coins == *steps || coins == *steps + 1) << coins << " after step " << *steps;
    EXPECT_EQ(potions, coins) << "a step is kept whole";
    *steps = coins;
  }
  munmap(steps, sizeof *steps);
  std::filesystem::remove_all(folder);
}
