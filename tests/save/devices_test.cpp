// One player on several devices, each with its own copy of the cloud's folder, and a synchroniser that is late, careless or both.
#include <fcntl.h>
#include <sys/stat.h>
#include "belongings.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/input.h"
#include "save/cloud_game.h"

// The tests give their heroes different numbers of vyres, so that Vyres() tells which save has
// been loaded, while the seconds tell how long it was played. A save reaches another device's
// folder just when a test copies it, mostly through Bring.
struct Devices : OwnCopies {
  void PlayOn(int vyres, int seconds) {   // until the game is closed
    Title().SetPanel(false);
    EXPECT_FALSE(Title().panelOn);
    // The argument is the total he shall have, not a gain: with 7 in hand, PlayOn(60, 6000) adds
    // 53.
    the<PlayerInfo>().GetVyres(vyres - Vyres());
    Play(seconds);
    Run(0.1);
  }
  static int Vyres() { return static_cast<int>(the<PlayerInfo>().GetHaveVyres()); }
  // Plays the synchroniser. The game is closed first, then the files are copied over those of the
  // same name, whichever is newer. With a conflict text the name differs, so " (1)" turns x.json
  // into "x (1).json" and both files lie side by side.
  void Bring(const std::string& from, const std::string& to, const std::string& conflict = "") {
    End();
    fs::create_directories(CopyOf(to));
    for (auto& file : fs::directory_iterator(CopyOf(from))) {
      const std::string name = file.path().stem().string() + conflict + ".json";
      fs::copy_file(file.path(), CopyOf(to) / name, fs::copy_options::overwrite_existing);
    }
  }
  bool Asked() const { return Offers("Saves"); }
};

// The 100 seconds played on b before a's save came are too few for a question, so the longer save
// simply wins. The 1000 seconds of the next test are enough for one.
TEST_F(Devices, EndWithTheLongerSaveHoweverItComes) {
  On("a");
  SignIn();
  PlayOn(50, 5000);
  On("b");   // nothing has come yet
  SignIn();
  PlayOn(7, 100);
  Bring("a", "b");
  On("b");
  EXPECT_EQ(Vyres(), 50);
  EXPECT_FALSE(Asked());
  PlayOn(60, 6000);
  Bring("b", "a");
  On("a");
  EXPECT_EQ(Vyres(), 60);
  int vyres = 60;
  // In the first round both go on from 60 vyres: b to 61 in 6100 seconds, a to 70 in 7000. Each
  // then gets the other's save under a conflict name, and 70 has to win on both, whatever the
  // synchroniser calls the file.
  for (const char* conflict : {".sync-conflict-20261223-101112-ABCDEF7", " (Anna's conflicted copy 2026-12-23)", " (1)"}) {
    On("b");
    PlayOn(vyres + 1, 100 * vyres + 100);
    On("a");
    vyres += 10;
    PlayOn(vyres, 100 * vyres);
    Bring("b", "a", conflict);
    Bring("a", "b", conflict);
    // b is opened twice, so that a winner who lasts for one start only would be noticed.
    for (const char* device : {"b", "a", "b"}) {
      On(device);
      EXPECT_EQ(Vyres(), vyres) << device << conflict;
    }
  }
}

TEST_F(Devices, NobodyLosesASecondHeroUnasked) {
  On("a");
  SignIn();
  PlayOn(50, 5000);
  // Each round takes a device that hasn't been played on, first to choose the cloud's hero (50),
  // then to keep this device's (7). The copy of a stays as it was and serves both.
  for (bool cloud : {true, false}) {
    const std::string other = cloud ? "b" : "c";
    On(other);
    SignIn();
    PlayOn(7, 1000);
    Bring("a", other);
    On(other);
    EXPECT_EQ(Vyres(), 7);
    ASSERT_TRUE(Asked());
    for (Key impatient : {Key::Enter, Key::Enter, Key::Enter, Key::Escape}) game.Tap(impatient);
    EXPECT_TRUE(Asked()) << "it is a choice, not a chance";
    // The storage request that follows the choice fails. The hero of this device must then stay,
    // and the next start has to ask again.
    the<CloudService>().FailNext(CloudService::Storage);
    game.Tap("Canvas2/StartPanel/Touch/Saves/CloudBt");
    Wait();
    Run(1);
    EXPECT_EQ(Vyres(), 7) << "no other hero takes his place while he can't be kept";
    EXPECT_TRUE(Message().starts_with("Press to start")) << Message();
    On(other);
    ASSERT_TRUE(Asked());
    game.Tap(std::string("Canvas2/StartPanel/Touch/Saves/") + (cloud ? "CloudBt" : "HereBt"));
    Wait();
    Run(1);
    const int chosen = cloud ? 50 : 7;
    EXPECT_EQ(Vyres(), chosen);
    PlayOn(chosen + 1, 6000);
    // The folder still holds the save that wasn't chosen, so two more starts show that the answer
    // is remembered.
    for (int again = 0; again < 2; ++again) {
      On(other);
      EXPECT_FALSE(Asked());
      EXPECT_EQ(Vyres(), chosen + 1);
    }
    // The save lies as text inside the file's JSON, hence the escaped quote in the pattern. The
    // comma ends the number, so that a search for 7 doesn't find 70.
    auto holds = [&](const std::string& vyres) {
      return std::ranges::any_of(fs::directory_iterator(CopyOf(other)),
                                 [&](auto& file) { return Read(file.path()).find("HaveVyres\\\":" + vyres + ",") != std::string::npos; });
    };
    EXPECT_TRUE(holds(cloud ? "7" : "50")) << "the other one is kept";
    Account().DeleteAccountAndDataWithAuth();
    Wait();
    Run(2);
    EXPECT_EQ(Message(), "How would you like to play?") << "neither comes back by itself";
  }
}

// A guest's hero counts as much as one with an account: if he signs in where an account's save
// already lies, he has to choose between 7 and 50.
TEST_F(Devices, WhoSignsInWithKeysIsAskedAllTheSame) {
  On("a");
  SignIn();
  PlayOn(50, 5000);
  On("b");
  Title().ClickStartGuestID();
  Wait();
  PlayOn(7, 1000);
  End();
  fs::remove_all(CopyOf("b"));   // as if he had named another folder
  Bring("a", "b");
  On("b");
  for (Key key : {Key::DownArrow, Key::RightArrow, Key::Enter}) game.Tap(key);   // "With an account"
  Wait();
  for (int impatient = 0; impatient < 3; ++impatient) game.Tap(Key::Enter);
  EXPECT_TRUE(Asked()) << "no arrow has chosen a save yet";
  for (Key key : {Key::RightArrow, Key::LeftArrow, Key::Enter}) game.Tap(key);
  Wait();
  EXPECT_FALSE(Asked());
  EXPECT_EQ(Vyres(), 7);
}

// After the choice b's hero goes out as the account's save. c has no hero of its own and takes him
// at once, but on a the 50 were never part of that save's past, so a has to ask.
TEST_F(Devices, WhoChoosesThisDeviceHasThatHeroEverywhere) {
  On("a");
  SignIn();
  PlayOn(50, 5000);
  On("b");
  SignIn();
  PlayOn(7, 1000);
  Bring("a", "b");
  On("b");
  Title().ClickSave(false);
  Wait();
  EXPECT_TRUE(Account().Linked());
  PlayOn(8, 6000);
  Bring("b", "a");
  Bring("b", "c");
  On("c");
  SignIn();
  EXPECT_EQ(Vyres(), 8);
  On("a");
  EXPECT_TRUE(Asked()) << "the hero of this one was played, too";
}

// The older and the newer game take turns on two devices. Each save continues the one before it,
// so none may raise a question, even where the older game has left no record of its start.
TEST_F(Devices, ThatAreUpdatedOneAfterTheOtherAreNotAsked) {
  // Plays as usual, then strips the entries that the older game would not have written, both from
  // the preferences and from the device's copy of the folder. Starts with fewer seconds stay: at
  // 8000 an entry of 7000 is kept and one of 8000 goes.
  auto playOlderGame = [&](const std::string& device, int vyres, int seconds) {   // which counted by device, and by no start
    PlayOn(vyres, seconds);
    game.title = false;
    setenv("QUELVANE_CLOUD", "0", 1);
    game.Restart();
    auto forget = [&](Json save) {
      // The loop walks over a copy, because erasing from the object it walks over would invalidate
      // its iterator.
      const Json all = save["devices"];
      for (auto& [name, played] : all.items())
        if (name.starts_with("start ") && played >= seconds) save["devices"].erase(name);
      save.erase("sum");
      return save.dump();
    };
    Preferences::SetText("CloudPlayer", forget(Json::parse(Preferences::GetText("CloudPlayer"))));
    for (auto& file : fs::directory_iterator(CopyOf(device))) {
      // The file has to be read before the stream below opens it, since opening empties it.
      const std::string older = forget(Json::parse(Read(file.path())));
      std::ofstream(file.path()) << older;
    }
  };
  auto goesOn = [&](const std::string& from, const std::string& to, int vyres) {
    Bring(from, to);
    On(to);
    EXPECT_FALSE(Asked()) << vyres;
    EXPECT_EQ(Vyres(), vyres);
  };
  On("a");
  SignIn();
  playOlderGame("a", 50, 5000);
  Bring("a", "b");
  On("b");
  SignIn();
  playOlderGame("b", 60, 6000);
  goesOn("b", "a", 60);   // a is new now
  PlayOn(70, 7000);
  goesOn("a", "b", 70);
  playOlderGame("b", 80, 8000);
  goesOn("b", "a", 80);
  PlayOn(90, 9000);
  goesOn("a", "b", 90);   // b is new, too
}

// Both devices share the past up to 5000 seconds and then part: b goes to 7 vyres in 6000 seconds,
// a to 60 in 7000. The save of a is longer but doesn't contain what b played, so length alone must
// not decide.
TEST_F(Devices, ASaveCopiedToAnotherDeviceGoesItsOwnWay) {
  On("a");
  SignIn();
  PlayOn(50, 5000);
  End();
  const fs::path saves = folder.string() + "-saves";
  fs::copy(saves / "a", saves / "b", fs::copy_options::recursive);
  setenv("QUELVANE_CLOUD", (folder / "unmounted").c_str(), 1);
  Cloud::On("b");
  PlayOn(7, 6000);
  On("a");
  PlayOn(60, 7000);
  Bring("a", "b");
  On("b");
  EXPECT_TRUE(Asked());
  EXPECT_EQ(Vyres(), 7);
}

// b plays to 50 vyres, is set back to a's save and plays to 8 from there. The device's name can't
// tell the two apart, as 5000 seconds on b would merely look further on than 4000, so the separate
// starts have to count.
TEST_F(Devices, ADeviceThatGetsAnothersSaveIsAskedAboutItsEarlierOne) {
  On("a");
  SignIn();
  PlayOn(7, 1000);
  Bring("a", "b");
  On("b");
  SignIn();
  PlayOn(50, 5000);
  Bring("b", "c");
  const fs::path saves = folder.string() + "-saves";
  fs::remove_all(saves / "b"), fs::remove_all(CopyOf("b"));
  fs::copy(saves / "a", saves / "b", fs::copy_options::recursive);
  On("b");
  EXPECT_EQ(Vyres(), 7);
  PlayOn(8, 4000);
  Bring("c", "b", "-conflict");
  On("b");
  EXPECT_TRUE(Asked()) << "both were played on this device";
  EXPECT_EQ(Vyres(), 8);
}

TEST_F(Devices, ASaveThatComesWhileTheTitleLoadsIsAskedAbout) {
  On("a");
  SignIn();
  PlayOn(50, 1000);
  Bring("a", "c");
  On("c");
  SignIn();
  PlayOn(70, 7000);
  On("a");
  PlayOn(51, 5000);
  Bring("a", "b");
  On("b");
  SignIn();
  PlayOn(60, 6000);
  Bring("b", "a");
  // Started by hand and not through On, so that the test can step in while the title is still
  // loading.
  game.title = true, game.saves = folder.string() + "-saves/a";
  setenv("QUELVANE_CLOUD", CopyOf("a").c_str(), 1);
  game.Restart();
  // Waits in small steps, two seconds at most, until b's save of 6000 seconds has been read. It
  // continues a's own, so there is nothing to ask until c's save arrives below.
  for (int step = 0; step < 100 && Account().savedPlayTime < 6000; ++step) Run(0.02);
  EXPECT_FALSE(Account().PlayedApart()) << "this one may be loaded";
  fs::copy_file(fs::directory_iterator(CopyOf("c"))->path(), CopyOf("a") / "player-conflict.json");
  Wait();
  EXPECT_TRUE(Asked());
  EXPECT_EQ(Vyres(), 51);
}

// The keys are got before the older save returns to the folder and don't change afterwards. If
// only what changed in the last session were written onto that older file, b would get 70 vyres
// but no keys.
TEST_F(Devices, AnEarlierSaveThatComesBackIsReplacedWhole) {
  On("a");
  SignIn();
  PlayOn(50, 5000);
  Bring("a", "late");
  On("a");
  the<StorageManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 7));
  PlayOn(60, 6000);
  Account().ForceSaveTry();
  Wait();
  Bring("late", "a");
  On("a");
  PlayOn(70, 7000);
  Bring("a", "b");
  On("b");
  SignIn();
  EXPECT_EQ(Vyres(), 70);
  EXPECT_EQ(the<StorageManager>().GetItemAmountNum(ItemCode::RedKey, 0), 7);
}

// A file that can't be read yet may still be arriving, so b plays and saves without touching it.
// Once the whole file is there, its 6000 seconds win over b's 5050.
TEST_F(Devices, HalfAFileIsWaitedFor) {
  On("a");
  SignIn();
  PlayOn(50, 5000);
  Bring("a", "b");
  On("b");
  SignIn();
  EXPECT_EQ(Vyres(), 50);
  On("a");
  PlayOn(60, 6000);
  Bring("a", "b");
  const fs::path file = fs::directory_iterator(CopyOf("b"))->path();
  // The save has to be longer than 2000 bytes, because resize_file would fill up a shorter one
  // with zeros.
  fs::resize_file(file, 2000);
  On("b");
  SignIn();
  PlayOn(51, 5050);
  Account().ForceSaveTry();
  Wait();
  End();
  EXPECT_EQ(fs::file_size(file), 2000u) << "neither moved nor written over";
  Bring("a", "b");
  On("b");
  EXPECT_EQ(Vyres(), 60);
}

// Signing in must not begin a new hero: the guest's 50 vyres go into the account, and b then finds
// what he made of them.
TEST_F(Devices, AGuestCanTakeHisHeroAlong) {
  On("a");
  Title().ClickStartGuestID();
  Wait();
  PlayOn(50, 5000);
  End();
  fs::remove_all(CopyOf("a"));   // as if he had named another folder
  On("a");
  EXPECT_EQ(Message(), "How would you like to play?");
  SignIn();
  PlayOn(60, 6000);
  Bring("a", "b");
  On("b");
  SignIn();
  EXPECT_EQ(Vyres(), 60);
}

// With the safe copy gone, the cloud folder is the one place left to restore from, first for a
// damaged database and then for a missing directory. A guest has no account to show that he is the
// same person, so b doesn't load his file.
TEST_F(Devices, AGuestWhoseSaveIsGoneHasHisHeroBack) {
  On("a");
  Title().ClickStartGuestID();
  Wait();
  PlayOn(50, 5000);
  End();
  const fs::path save = folder.string() + "-saves/a";
  std::ofstream(save / "preferences.db") << "damaged";
  fs::remove(save / "safe-copy");
  On("a");
  EXPECT_EQ(Vyres(), 50);
  End();
  fs::remove_all(save);
  On("a");
  EXPECT_EQ(Vyres(), 50);
  Bring("a", "b");
  On("b");
  EXPECT_EQ(Vyres(), 0) << "somebody else's";
}

// Three files are cut down to an unfinished "{" and the safe copy is removed, so that what was in
// them can come back from the cloud alone.
TEST_F(Devices, ADamagedFileComesBackFromThere) {
  const ItemCode ring = Gear(ItemCode::Ring0000, Legend, 1), found = ring + 1;
  On("a");
  SignIn();
  Put(40, ring);
  WearRing(ItemOption::Attack, 12);
  the<StorageManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 7));
  PlayOn(50, 5000);
  End();
  for (const char* file : {"QVL-InventoryData", "QVL-StorageData", "QVL-EquipmentData"}) {
    ASSERT_TRUE(fs::exists(folder.string() + "-saves/a/" + file));
    std::ofstream(folder.string() + "-saves/a/" + file) << "{";
  }
  fs::remove(folder.string() + "-saves/a/safe-copy");
  game.saves = folder.string() + "-saves/a";   // without its cloud
  game.Restart();
  EXPECT_EQ(the<InventoryManager>().GetCurInvenNum(), 0);
  Put(40, found);
  Run(0.1);
  On("a");
  // The bag is merged and not replaced: the ring from the cloud comes first, then the one found in
  // the meantime, and the spare bow makes three.
  ASSERT_EQ(the<InventoryManager>().GetCurInvenNum(), 3) << "with the bow that he was given instead";
  EXPECT_EQ(the<InventoryManager>().GetItemInfo(0)->item, ring);
  EXPECT_EQ(the<InventoryManager>().GetItemInfo(1)->item, found) << "found since";
  EXPECT_EQ(the<StorageManager>().GetItemAmountNum(ItemCode::RedKey, 0), 7);
  EXPECT_EQ(the<EquipmentManager>().GetEquipmentOption(ItemOption::Attack), 12 + 5) << "ring and bow";
}

// ---- the folder itself
TEST_F(Devices, AFolderThatHangsHoldsNobodyUp) {
  On("a");
  SignIn();
  PlayOn(50, 5000);
  End();
  const fs::path file = fs::directory_iterator(CopyOf("a"))->path(), away = folder / "away";
  // The name has to be free, as mkfifo fails on a path that exists.
  fs::rename(file, away);
  mkfifo(file.c_str(), 0600);   // who opens it waits for ever
  CloudService::patience = 0.05;
  On("a");
  EXPECT_TRUE(game.Told("The cloud folder can't be reached."));
  PlayOn(60, 6000);
  Account().ForceSaveTry();
  Wait();
  // Opening for writing frees the reader that is stuck on the pipe, and closing at once gives it
  // an empty file. The call would itself block if no reader were waiting.
  close(open(file.c_str(), O_WRONLY));   // it wakes up
  // The patience is static and would otherwise stay at 0.05 for the tests that follow.
  CloudService::patience = 5;
  fs::rename(away, file);
  Account().ForceSaveTry();
  Wait();
  EXPECT_EQ(Toast(), "Your save is in the cloud.");
  EXPECT_GE(Account().savedPlayTime, 6000);
}
