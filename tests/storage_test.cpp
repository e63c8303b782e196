/*
 * Checks that stored values survive a restart and that damage costs as little as possible: an
 * unreadable database is set aside, and a failed write leaves the old file. Each test has the
 * storage open on an empty folder. Opening that folder again stands for a restart.
 */
#include "platform/storage.h"
#include <fstream>
#include "test_game.h"

namespace {
struct StorageTest : testing::Test {
  // The process number keeps test runs at the same time out of each other's folder.
  std::filesystem::path folder = std::filesystem::temp_directory_path() / ("quelvane-storage-" + std::to_string(getpid()));
  StorageTest() { std::filesystem::remove_all(folder), OpenStorage(folder); }
  // Closed before its folder goes. Taking the reports empties them, since the tests count theirs
  // from zero.
  ~StorageTest() { CloseStorage(), std::filesystem::remove_all(folder), TakeStorageReports(); }
  void Spoil(const char* name) { std::ofstream(folder / name, std::ios::trunc) << "no save at all, but long enough to look like one"; }
};

TEST_F(StorageTest, PreferencesKeepTheirTypesOverARestart) {
  Preferences::SetLong("gold", 1LL << 40), Preferences::SetText("name", "Vyre"), Preferences::SetPoint("stick", {1.5f, -2});
  Preferences::SetBool("seen", true), Preferences::SetInt("gone", 3), Preferences::Delete("gone");
  OpenStorage(folder);
  EXPECT_EQ(Preferences::GetLong("gold"), 1LL << 40);
  EXPECT_EQ(Preferences::GetInt("gold", 7), 7);            // too large for an int: the default, not its lower half
  EXPECT_EQ(Preferences::GetText("name"), "Vyre");
  EXPECT_EQ(Preferences::GetPoint("stick"), glm::vec2(1.5f, -2));
  EXPECT_TRUE(Preferences::GetBool("seen"));
  EXPECT_FALSE(Preferences::Has("gone"));
}

TEST_F(StorageTest, UnreadablePreferencesAreKeptAsideAndReported) {
  Preferences::SetInt("level", 9);
  // The database must be closed before its file is overwritten, or the open one could still write
  // to it.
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
  std::filesystem::create_directory(folder / "bag.new");   // stands where the new file would be written
  EXPECT_FALSE(Files::Write("bag", "new"));
  EXPECT_EQ(Files::Read("bag"), "old");
  EXPECT_EQ(TakeStorageReports().size(), 1u);
  EXPECT_FALSE(Files::Read("nothing"));
}
}  // namespace
