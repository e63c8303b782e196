// The title and the cloud account, with a folder as the cloud.
#include <arpa/inet.h>
#include <cstdlib>
#include <fstream>
#include <regex>
#include <sys/mount.h>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>
#include "belongings.h"
#include "core/environment_set.h"
#include "core/event_check_manager.h"
#include "core/server_time_manager.h"
#include "core/stage_manager.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/loot/item_radar.h"
#include "hero/pet_manager.h"
#include "hero/quest_manager.h"
#include "platform/devices/input.h"
#include "platform/devices/storage.h"
#include "platform/widgets/widget.h"
#include "save/cloud_game.h"
#include "save/cloud_ui.h"
#include "screens/bag/inventory_ui.h"
#include "screens/hud/main_center_ui.h"
#include "screens/menu/setting_ui.h"
#include "screens/store/in_app_purchase_manager.h"

// ---- the title
TEST_F(Cloud, TheTitleOpensToWhateverLiesInThePlayersHand) {
  // The game already runs with the folder, so this takes effect with the restart in the loop.
  setenv("QUELVANE_CLOUD", "0", 1);
  const std::pair<const char*, std::function<void()>> ways[] = {
      {"Enter", [&] { game.Tap(Key::Enter); }},       {"Space", [&] { game.Tap(Key::Space); }},
      {"Escape", [&] { game.Tap(Key::Escape); }},     {"a finger", [&] { game.Tap("Canvas2/StartPanel"); }},
      {"Start", [&] { game.Tap(PadButton::Start); }}, {"A", [&] { game.Tap(PadButton::South); }},
      {"B", [&] { game.Tap(PadButton::East); }}};
  for (auto& [name, press] : ways) {
    game.title = true;
    game.Restart();
    // The pad stays plugged in for the ways after Start, which is why the two other pad buttons
    // come later in the list.
    if (std::string(name) == "Start") PlugPad("Pad");
    // After 0.7 seconds the title is still busy, and the same press that opens it a second later
    // must be ignored.
    game.Run(0.7);
    EXPECT_EQ(Message(), "One moment");
    press();
    EXPECT_TRUE(Title().panelOn) << name << ": not yet";
    game.Run(1);
    EXPECT_TRUE(Message().starts_with("Press to start")) << Message();
    EXPECT_EQ(TimeScale(), 0);
    press();
    EXPECT_FALSE(Title().panelOn) << name;
    EXPECT_EQ(TimeScale(), 1) << name << " does nothing else";
  }
  PlugPad("");
}

TEST_F(Cloud, ANewcomerPressesEnterTwice) {
  Begin(true);
  EXPECT_EQ(Message(), "How would you like to play?");
  // The faults are set up before the first Enter, so that press runs into them and has to lead
  // back to the choice of accounts. The second Enter must then succeed without a restart.
  the<CloudService>().FailNext(CloudService::Banned, 3);
  game.Tap(Key::Enter);
  Wait();
  EXPECT_TRUE(FindInScene("Canvas2/StartPanel/Touch/Accounts")->ActiveSelf()) << "he may choose again";
  game.Tap(Key::Enter);
  Wait();
  EXPECT_TRUE(Message().starts_with("Press to start")) << Message();
  game.Tap(Key::Enter);
  EXPECT_FALSE(Title().panelOn);
  EXPECT_FALSE(FindInScene("Canvas/NormalPanel/TopBar/ClouePopup")->ActiveSelf()) << "nothing has failed";
  std::string id = Account().GetPlayerID();
  Preferences::SetText("CloudPlayer", id);   // as an older game kept it
  Begin(true);
  EXPECT_TRUE(Message().starts_with("Press to start")) << "he is known now";
  EXPECT_EQ(Account().GetPlayerID(), id);
}

TEST_F(Cloud, TheSaveComesToAnotherDevice) {
  Begin();
  SignIn();
  // Thirty digits are far more than 64 bits can hold, so the amount survives only if no step on
  // the way turns it into an ordinary integer.
  the<PlayerInfo>().GetGolds(BigInt(std::string_view("123456789012345678901234567890")));
  the<PlayerInfo>().GetVyres(777);
  the<InventoryManager>().GetItem(ItemInfo::New(40, Gear(ItemCode::Ring0000, Legend, 1), 1), false);
  the<StorageManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 7));
  // A lone 0xFF byte is never valid UTF-8, which JSON text has to be. Such a setting must not keep
  // the rest from being saved.
  Preferences::SetText("IosId", "\xff");   // no text at all
  Preferences::SetInt("HighLevel", 9);
  Preferences::SetInt("TowerType", 1);
  Preferences::SetInt("Artifact5Lv", 4);
  the<SettingUI>().Flip("SmartDrop");
  the<ArtifactManager>().SetArtifactNotificationOn(5, false);
  // The ring raises the limit of HP, and the check for full HP after loading covers it: the hero
  // has to be full with the ring on, not just up to his bare limit.
  WearRing(ItemOption::HP, 5000);
  SaveAfter(500);
  EXPECT_EQ(Account().savedPlayTime, 500);

  On("other");
  // This device gets a hero of its own, with quests, a potion, a costume and 12,000 Vyres. Loading
  // has to replace all this and not add to it: 777 Vyres remain, and the critical factor falls
  // from 1.7 to 1.5.
  the<QuestManager>().SetAllQuestReadyList();
  the<QuestManager>().SetQuestWithLevel(QuestManager::easy);
  Put(1, ItemCode::HpPotion0, 3);
  the<InventoryUI>().SetQuickItemWithDropItem(ItemCode::HpPotion0);
  the<PlayerInfo>().GetVyres(12'000);
  the<InAppPurchaseManager>().BuyDarkArcher1();
  EXPECT_FLOAT_EQ(the<PlayerInfo>().GetCriticalMul(), 1.7f);
  SignIn();
  Run(2);
  EXPECT_TRUE(Message().starts_with("Press to start")) << Message();
  EXPECT_EQ(the<PlayerInfo>().GetHaveGolds().Text(), "123456789012345678901234567890");
  EXPECT_EQ(the<PlayerInfo>().GetHaveVyres(), 777);
  ASSERT_EQ(the<InventoryManager>().GetCurInvenNum(), 1);
  EXPECT_EQ(the<InventoryManager>().GetItemInfo(0)->item, Gear(ItemCode::Ring0000, Legend, 1));
  EXPECT_EQ(the<StorageManager>().GetItemAmountNum(ItemCode::RedKey, 0), 7);
  EXPECT_EQ(Preferences::GetInt("Artifact5Lv"), 4);
  EXPECT_EQ(the<StageManager>().tower.type, TowerType::Tower1);
  // The clock of the game runs on after loading, so the time can only be compared as a lower
  // limit.
  EXPECT_GE(EnvironmentSet::playTime, 500);
  EXPECT_FALSE(FindInScene("Player/ItemRadar")->Get<ItemRadar>()->autoGetDropItem) << "settings that come along act at once";
  EXPECT_FALSE(the<ArtifactManager>().GetArtifactNotificationOn(5));
  EXPECT_FALSE(FindInScene("Canvas/NormalPanel/QuickQuestPanel/Info0")->ActiveSelf()) << "a quest of the hero before";
  EXPECT_FALSE(FindInScene("Canvas/NormalPanel/RightBottom/Pc/Buttons/UseItemBt0/Img")->ActiveSelf()) << "and his potions";
  EXPECT_FLOAT_EQ(the<PlayerInfo>().GetCriticalMul(), 1.5f) << "and what his costume gave him";
  EXPECT_TRUE(the<PlayerInfo>().CheckFullHpMax()) << "with all that he wears";

  Title().Load();
  Title().Load();   // the start and a button may both want it
  Run(2);
  EXPECT_TRUE(Message().starts_with("Press to start")) << Message();
}

// ---- ways to lose progress
// One wrong value anywhere: the copy is refused whole and kept aside, this device's save stays, and the title opens.
TEST_F(Cloud, ADamagedCopyChangesNothing) {
  // Records are JSON texts inside the JSON of the save, so one is parsed, changed in a single
  // member and written back as text. The inner lambda copies its captures because it is called
  // long after this one has returned.
  auto in = [](const char* record, const char* member, Json value) {
    return [=](Json& items) {
      Json whole = Json::parse(items[record].get<std::string>());
      whole[member] = value;
      items[record] = whole.dump();
    };
  };
  auto text = [](const char* item, std::string value) { return [=](Json& items) { items[item] = value; }; };
  const std::string unknown = R"({"invenItemInfos":[{"item":999999999}]})";
  // The numbers that are too large would look harmless if cut to 32 bits: 2^40 would become 0, and
  // 2^32 + 500 would become 500, a believable play time. They have to be refused before any such
  // conversion.
  const std::pair<const char*, std::function<void(Json&)>> cases[] = {
      {"a text for a number", in("PlayerInfoDatas", "PlayerLevel", "12")},
      {"null for a number", in("PlayerInfoDatas", "HaveVyres", Json())},
      {"a number too large", in("PlayerInfoDatas", "HaveVyres", 1LL << 40)},
      {"a number for a list", in("StorageNumDatas", "StorageNum", 3)},
      {"a number for a switch", in("ArtifactInfoDatas", "AllArtifactNotificationOn", 1)},
      {"a record cut off", text("StorageNumDatas", "{\"StorageNum\":[1,")},
      {"a bag without a list", text("InventoryItems", "{}")},
      {"an unknown item", text("InventoryItems", unknown)},
      {"a hundred thousand brackets", text("InventoryItems", std::string(100'000, '[') + std::string(100'000, ']'))},
      {"equipment that is none", text("EquipmentItems", R"({"equipItemInfos":[5]})")},
      {"a warehouse tab cut off", text("StorageItems", "{\"storageItemInfos\":[")},
      {"another digit", nullptr},   // it still reads as a save, but its sum tells
      {"no play time", [](Json& items) { items["PlayTime"] = Json(); }},
      {"too long a play time", [](Json& items) { items["PlayTime"] = (1LL << 32) + 500; }}};
  Begin();
  SignIn();
  the<PlayerInfo>().GetVyres(50);
  SaveAfter(500);
  const std::string sound = Read(File()), id = Account().GetPlayerID();
  // The copy in the cloud holds 50 Vyres and no key. From here on this device has 100 and seven
  // keys, so a copy that was taken over even in part shows in the checks below.
  the<PlayerInfo>().GetVyres(50);
  the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 7), false);
  game.Run(0.1);
  for (auto& [name, damage] : cases) {
    // With 200 seconds against the 500 in the cloud, the copy there counts as the longer game. It
    // would be loaded if the damage did not stop it.
    Play(200);
    std::ofstream(folder / ("player-" + id + ".json")) << sound;
    // Changed copies lose their sum and must be refused for what they contain. The case without a
    // function edits the raw file instead and leaves the old sum in it, so 900 in place of 500 is
    // a valid value that only the sum gives away.
    if (damage) Change(damage);
    else std::ofstream(File()) << std::regex_replace(sound, std::regex("\"PlayTime\":500"), "\"PlayTime\":900");
    // A fresh file that can't be read might still be arriving and is left alone for a while. One
    // that is an hour old is dealt with at once.
    LongAgo(File());
    Begin(true);
    game.Run(1);
    EXPECT_EQ(the<PlayerInfo>().GetHaveVyres(), 100) << name;
    EXPECT_EQ(Preferences::GetInt("HaveVyres"), 100) << name;
    EXPECT_EQ(the<InventoryManager>().GetItemAmountNum(ItemCode::RedKey), 7) << name;
    EXPECT_FALSE(Account().Busy()) << name;
    EXPECT_TRUE(fs::exists(File().string() + ".unreadable-1")) << name;
    // Removed so that the next case finds the number 1 free again and can't pass because of this
    // file.
    fs::remove(File().string() + ".unreadable-1");
    EXPECT_TRUE(Message() == "How would you like to play?" || Message().starts_with("Press to start")) << name << ": " << Message();
  }
}

TEST_F(Cloud, ACutOffFileIsKeptAside) {
  Begin();
  SignIn();
  SaveAfter(500);
  const fs::path file = File();
  // Three bytes less leave the JSON without its end. The same file is then tried twice: while it
  // is fresh it must stay where it is, and an hour later it must be moved aside with its bytes
  // unchanged.
  fs::resize_file(file, fs::file_size(file) - 3);
  const std::string rest = Read(file);
  Begin(true);
  EXPECT_EQ(Read(file), rest) << "more of it may be on its way";
  LongAgo(file);
  Begin(true);
  EXPECT_EQ(Read(file.string() + ".unreadable-1"), rest);
}

TEST_F(Cloud, ADeeplyNestedFileIsKeptAside) {
  Begin();
  SignIn();
  SaveAfter(500);
  const fs::path file = File();
  // The brackets match, so this is well-formed JSON, but a million levels deep. Code that goes
  // through it by recursion could run out of stack, and the game would end instead of keeping the
  // file aside.
  const std::string brackets = std::string(1'000'000, '[') + std::string(1'000'000, ']');
  const std::string nested = R"({"account":{"id":")" + Account().GetPlayerID() + R"("},"items":{"PlayTime":)" + brackets + "}}";
  std::ofstream(file) << nested;
  LongAgo(file);
  Begin(true);
  EXPECT_EQ(Read(file.string() + ".unreadable-1"), nested);
}

TEST_F(Cloud, AWarehouseTabAlwaysArrives) {
  // The tab is a text within the items, so it is searched for the number of the key. A missing tab
  // counts as empty and gives false.
  auto inCloud = [&] {
    return Items().value("StorageItems", "").find("\"item\":" + std::to_string(static_cast<int>(ItemCode::RedKey))) != std::string::npos;
  };
  Begin();
  SignIn();
  the<StorageManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 7));
  // Each round ends the game at another moment of the save. Wherever it is cut off, a tab that has
  // not arrived must stay marked as unsent, or the save after the loop would leave it out.
  for (double quit : {0.04, 0.12, 0.16, 0.22}) {   // while it saves
    Play(300);
    Account().ForceSaveTry();
    game.Run(quit);
    Begin();
    game.Run(1);
  }
  SaveAfter(400);
  EXPECT_TRUE(inCloud());
  EXPECT_FALSE(Preferences::GetBool("StorageSaveOn0"));
  // This empties the account in the cloud, but the device keeps its warehouse. Ending the game
  // must not bring the deleted items back, while the next save has to send the tab again, although
  // its mark was already cleared.
  Account().DeleteDataEverything();
  Wait();
  Play(450);
  Begin();
  EXPECT_TRUE(Items().empty()) << "also after the game has ended";
  SaveAfter(500);
  EXPECT_TRUE(inCloud()) << "though it has not changed since";
}

TEST_F(Cloud, WhatOthersHaveSavedIsNeverWrittenOver) {
  Begin();
  SignIn();
  SaveAfter(300);
  // The order makes the race: the game asks what lies in the cloud, Finish lets that question be
  // answered, and only then does the other device write 900. When the game goes on to write its
  // 400, it has to notice that its answer is out of date.
  Play(400);   // it has just looked
  Account().ForceSaveTry();
  the<CloudService>().Finish();
  Change([](Json& items) { items["PlayTime"] = 900; });
  game.Run(1);
  EXPECT_EQ(Items()["PlayTime"], 900) << "another device was quicker";
  // Here the play time speaks for this device, 1000 against 500, so only the higher version number
  // can hold it back. A restart must respect it too.
  Change([](Json& items) { items["PlayTime"] = 500, items["VersionNum"] = 2; });
  SaveAfter(1000);
  EXPECT_EQ(Items()["VersionNum"], 2) << "a newer game has written it";
  Begin(true);
  EXPECT_EQ(Items()["VersionNum"], 2);
}

TEST_F(Cloud, AMissingFolderIsNoEmptyCloud) {
  Begin();
  SignIn();
  SaveAfter(300);
  const fs::path elsewhere = folder.string() + "-unmounted";
  // Renaming makes the folder vanish as an unmounted drive would, with the save intact elsewhere.
  // The game must open all the same and must not create the folder anew, which would look like an
  // empty cloud.
  fs::rename(folder, elsewhere);
  Begin(true);
  EXPECT_TRUE(Message().starts_with("Press to start")) << Message();
  EXPECT_FALSE(fs::exists(folder));
  // A folder that exists and is empty is different: here the next save may write into it.
  fs::create_directory(folder);   // emptied by another device, which has deleted the account
  Begin(true);
  SaveAfter(350);
  EXPECT_EQ(Toast(), "Your save is in the cloud.");
  // The newer save of 350 seconds goes with this folder, and the old one with 300 comes back.
  // Finding 300 as the saved time shows that the account was kept through all of this.
  fs::remove_all(folder);
  Play(300);
  fs::rename(elsewhere, folder);
  Begin(true);
  EXPECT_EQ(Account().savedPlayTime, 300) << "he is still signed in";

  Title().SetPanel(false);   // and now while he plays
  the<PlayerInfo>().GetVyres(50);
  fs::rename(folder, elsewhere);
  SaveAfter(400);
  EXPECT_EQ(Toast(), "The cloud could not save");
  // Both ways to delete must fail while the folder is away, and neither may clear the device
  // first: the 50 Vyres are checked after each.
  for (auto remove : {&OrvaskCloudSaveData::DeleteDataEverything, &OrvaskCloudSaveData::DeleteAccountAndDataWithAuth}) {
    (Account().*remove)();
    Wait();
    EXPECT_TRUE(game.Told("The cloud could not delete it."));
    EXPECT_EQ(the<PlayerInfo>().GetHaveVyres(), 50) << "what can't be deleted there stays here";
  }
  EXPECT_FALSE(fs::exists(folder));
  fs::rename(elsewhere, folder);
  SaveAfter(500);
  EXPECT_EQ(Toast(), "Your save is in the cloud.");
}

TEST_F(Cloud, TheEmptyPlaceOfADriveIsNoEmptyCloud) {
  // The mounted file system covers the folder, so the save lands on the drive and not in the
  // directory beneath.
  if (mount("tmpfs", folder.c_str(), "tmpfs", 0, "size=1m")) GTEST_SKIP() << "only root can mount one";
  Begin();
  SignIn();
  SaveAfter(300);
  // Detaching works even while something still uses the drive. What remains is the bare mount
  // point, a folder that exists and is empty, so looking whether the folder exists can't tell that
  // the drive is gone. Nothing may be written into it.
  umount2(folder.c_str(), MNT_DETACH);
  Begin(true);
  EXPECT_TRUE(game.Told("The cloud folder can't be reached."));
  SaveAfter(350);
  EXPECT_TRUE(fs::is_empty(folder));
}

TEST_F(Cloud, WhoHasPlayedLongerWins) {
  Begin();
  SignIn();
  SaveAfter(300);
  // 200 seconds against 300 in the cloud: the save is refused with a message of its own, and the
  // load that follows brings the longer game back to this device.
  SaveAfter(200);
  EXPECT_EQ(Toast(), "The cloud could not save-2");
  Play(200);
  Account().LoadDatas();
  Wait();
  EXPECT_GE(EnvironmentSet::playTime, 300);
}

TEST_F(Cloud, AFailedAnswerLosesNothing) {
  Begin();
  SignIn();
  the<StorageManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 7));
  Play(300);
  Account().SaveDatas();   // it looks first
  the<CloudService>().FailNext(CloudService::Storage);
  Wait();
  EXPECT_FALSE(Account().Busy());
  // The mark is cleared only by a save that succeeds. The later SaveDatas sends the tab without
  // any new change to it.
  EXPECT_TRUE(Preferences::GetBool("StorageSaveOn0")) << "it goes along next time";
  Account().PlayGamesLinkButton();
  the<CloudService>().FailNext(CloudService::Request);   // what the next question meets: who is this?
  Wait();
  EXPECT_TRUE(Account().Linked()) << "he is still signed in";
  Account().SaveDatas();
  Wait();
  EXPECT_FALSE(Preferences::GetBool("StorageSaveOn0"));
  EXPECT_GT(Account().GetSaveRemainTime(), 600 - 420 - 10);
}

TEST_F(Cloud, ACopyFromAnEarlierVersionFits) {
  Begin();
  the<PlayerInfo>().GetVyres(50);
  // The snapshot is taken with 50 Vyres, and everything set after it has to give way when it is
  // restored.
  Json items = OrvaskCloudSaveData::Snapshot();
  the<PlayerInfo>().GetVyres(50);
  Preferences::SetInt("Artifact57Lv", 5);
  Preferences::SetInt("Artifact80Lv", 5);
  Preferences::SetInt("HaveCharSkillPoint4", 2);
  Json artifacts = Json::parse(items["ArtifactInfoDatas"].get<std::string>());
  // 58 entries cover the artifacts 0 to 57. Number 57 therefore takes the last 3 of the list,
  // while number 80 lies beyond its end and must fall to 0 instead of keeping this device's 5.
  artifacts["ArtifactLv"] = std::vector<int>(58, 3);
  items["ArtifactInfoDatas"] = artifacts.dump(), items["CharSkillDatas"] = "{}", items["InventoryItems"] = "";
  // Character skills come as a record without any members. That is accepted, and the 2 points on
  // this device become 0.
  EXPECT_TRUE(OrvaskCloudSaveData::Restore(items));
  EXPECT_EQ(the<PlayerInfo>().GetHaveVyres(), 50);
  EXPECT_EQ(Preferences::GetInt("Artifact57Lv"), 3);
  EXPECT_EQ(Preferences::GetInt("Artifact80Lv"), 0) << "there was none yet";
  EXPECT_EQ(Preferences::GetInt("HaveCharSkillPoint4"), 0);
}

TEST_F(Cloud, ADeletedAccountBeginsAnew) {
  Begin();
  SignIn();
  the<PlayerInfo>().GetVyres(50);
  the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 7), false);
  // The ball is still on its way when the account is deleted. Its 5 Vyres must not reach the hero
  // who begins anew.
  the<EffectManager>().CreateVyreBall(the<PlayerInfo>().object().Position() + vec2(20, 0), 5);
  Account().DeleteAccountAndDataWithAuth();
  Wait();
  EXPECT_EQ(the<PlayerInfo>().GetHaveVyres(), 0) << "not even what still flew to the old hero";
  EXPECT_EQ(the<InventoryManager>().GetCurInvenNum(), 0);
  EXPECT_EQ(Account().GetPlayerID(), "not connected");
}

TEST_F(Cloud, ChristmasFollowsTheServersClock) {
  // The event begins with 25 December and ends before 21 January, both in UTC. 08:00 at +09:00 is
  // 23:00 UTC of the day before and thus too early. A blank in place of the T is read as well, and
  // a date that can't be read means no event. The game runs 0.2 seconds before the check, which
  // the times just before midnight leave room for.
  struct {
    const char* date;
    bool active;
  } cases[] = {{"2025-12-24T23:59:59Z", false}, {"2025-12-25T00:00:00Z", true},  {"2025-12-25T08:00:00+09:00", false},
               {"2026-01-20 23:59:58Z", true},  {"2026-01-21T00:00:00Z", false}, {"nonsense", false}};
  for (auto& c : cases) {
    setenv("QUELVANE_DATE", c.date, 1);
    game.Restart();
    game.Run(0.2);
    EXPECT_EQ(the<EventCheckManager>().IsChristmasEventActive(), c.active) << c.date;
    EXPECT_EQ(FindInScene("Canvas/NormalPanel/TopBar/ChristmasMark")->ActiveSelf(), c.active);
  }
}

TEST_F(Cloud, TheClockAsksItsServer) {   // one that answers a single question
  int server = socket(AF_INET, SOCK_STREAM, 0);
  // The port stays 0, so the system picks a free one; getsockname then reads back which it was.
  sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
  socklen_t size = sizeof address;
  ASSERT_EQ(bind(server, reinterpret_cast<sockaddr*>(&address), size), 0);
  ASSERT_EQ(listen(server, 1), 0);
  getsockname(server, reinterpret_cast<sockaddr*>(&address), &size);
  const int first = socket(AF_INET, SOCK_STREAM, 0);
  if (connect(first, reinterpret_cast<sockaddr*>(&address), size)) GTEST_SKIP() << "this machine can't even reach itself";
  // The trial connection has to be taken off the queue. Otherwise the thread's accept would get
  // this one instead of the clock's.
  close(accept(server, nullptr, nullptr)), close(first);
  std::string question(2000, ' ');
  std::thread answers([&] {
    int one = accept(server, nullptr, nullptr);
    // Cut to what was really read. A failed read returns -1, which becomes an empty question
    // instead of a huge size.
    question.resize(std::max<ssize_t>(read(one, question.data(), question.size()), 0));
    const std::string body = R"({"serverTime":"2025-12-26T12:00:00Z"})",
                      answer = "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
    EXPECT_EQ(write(one, answer.data(), answer.size()), static_cast<ssize_t>(answer.size()));
    close(one);
  });
  setenv("no_proxy", "127.0.0.1", 1);   // where this machine asks others through a proxy
  auto& clock = the<ServerTimeManager>();
  clock.SERVER_TIME_URL = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port)), clock.API_KEY = "green_apple_42";
  clock.ForceSync();
  // The thread answers in real time, while game time can pass at once, so each round also sleeps
  // for two milliseconds. After 500 rounds the waiting ends even without an answer.
  for (int i = 0; i < 500 && !clock.IsSynced(); ++i) game.Run(0.02), usleep(2000);
  // The thread writes into question, which may be read here only after the join.
  answers.join();
  close(server);
  EXPECT_TRUE(the<EventCheckManager>().IsChristmasEventActive());
  EXPECT_NE(question.find("qvx-api-key: green_apple_42"), std::string::npos) << question;
}

TEST_F(Cloud, AnOlderSaveIsTakenBack) {
  Begin();
  SignIn("PlayGames");
  const fs::path file = folder / "VyresQuelvane";
  // The older format is one text of five parts with the same mark between them: the bag, the
  // equipment, the record, an empty part and the artifacts. Bag and equipment are taken from the
  // hero as he is at the time of the call.
  auto keep = [&](const std::string& record) {
    std::string bag = the<InventoryManager>().GetSaveInventoryStringWithOrvaskCloud(),
                worn = the<EquipmentManager>().GetSaveEquipmentStringWithCloud();
    std::ofstream(file) << bag + "!*-*!" + worn + "!*-*!" + record + "!*-*!!*-*!{\"ArtifactLvs\":[3,0,0,9]}";
  };
  auto load = [this] { the<CloudUI>().LoadPrivateCloudDatas(), Wait(); };
  the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 7), false);
  the<PlayerInfo>().GetGolds(5);
  Play(500);
  // The first record is sound but has 499 seconds against 500 here. The other two have been played
  // longer and hold a text where a number belongs, so one wrong member is enough to refuse the
  // whole file.
  for (const char* refused : {R"({"PlayTime":499,"HaveGoldsLong":7000000000,"PlayerLevel":12})",   // this one has been played longer
                              R"({"PlayTime":600,"HaveGoldsLong":7000000000,"PlayerLevel":12,"Ring0003":"5"})",   // damaged
                              R"({"PlayTime":600,"HaveGoldsLong":7000000000,"PlayerLevel":"12"})"}) {
    keep(refused);
    load();
    EXPECT_EQ(the<PlayerInfo>().GetHaveGolds(), 5) << refused;
    EXPECT_EQ(Preferences::GetText("HaveGoldsStr"), "5") << refused;
  }
  // The list under OtherWorldItem00 runs on through the numbers that follow. Its eleventh entry,
  // 10, therefore meets the 77 that OtherWorldItem10 has of its own.
  keep(R"({"PlayTime":600,"HaveGoldsLong":7000000000,"PlayerLevel":12,"Armor0002":[4,5],"HaveLittleDevil":1,"NowSetPetNum":1,)"
       R"("OtherWorldItem00":[0,1,2,3,4,5,6,7,8,9,10],"OtherWorldItem10":[77]})");
  // Emptied only after the file was written, so the seven keys found below can come from nowhere
  // but the file.
  the<InventoryManager>().DeleteAllDatas();
  the<MainCenterUI>().SetOptionPanelOn(true);
  load();
  EXPECT_EQ(the<PlayerInfo>().GetHaveGolds(), 7000000000);
  EXPECT_EQ(FindInScene("Canvas/NormalPanel/TopBar/Status_All/StatusGold/Text")->Get<Text>()->text, "7.000 B");
  EXPECT_TRUE(the<PetManager>().IsNowSameNowSetPetNum(PetType::LittleDevil));
  EXPECT_EQ(the<PlayerInfo>().GetLevel(), 12);
  EXPECT_EQ(the<InventoryManager>().GetItemAmountNum(ItemCode::RedKey), 7);
  EXPECT_EQ(Preferences::GetInt("Armor0002"), 4);
  EXPECT_EQ(Preferences::GetInt("OtherWorldItem10"), 10) << "two entries name it; the later one stands";
  // The 9 was the fourth entry of the older artifact list, so positions there are not the numbers
  // used now.
  EXPECT_EQ(Preferences::GetInt("Artifact45Lv"), 9);
  Begin();
  the<CloudUI>().DeletePrivateCloudDatas();
  Wait();
  EXPECT_FALSE(fs::exists(file)) << "also when it has not been loaded before";
}

TEST_F(Cloud, EscapeClosesTheQuestionBeforeThePanel) {
  Begin();
  // During play Escape opens the menu, and the three buttons lead to the question on top of the
  // account panel. Each later Escape may close only one of the two.
  game.Tap(Key::Escape);
  for (const char* button : {"Settings", "Account", "Delete my data"}) {
    game.TapOn(button);
    game.Run(0.4);
  }
  auto panel = FindInScene("Canvas2/OptionPanel/CloudPanel"), question = FindInScene("Canvas2/OptionPanel/DataDeletePanel");
  EXPECT_TRUE(question->Active());
  game.Tap(Key::Escape);
  EXPECT_FALSE(question->Active());
  EXPECT_TRUE(panel->Active());
  game.Tap(Key::Escape);
  EXPECT_FALSE(panel->Active());
}

TEST_F(Cloud, ALateAnswerOpensNoPanelOverAnotherTab) {
  Begin();
  SignIn();
  game.Tap(Key::Escape);
  for (const char* button : {"Settings", "Account"}) game.TapOn(button);
  // The answer is still on its way when the tab changes, and Wait lets it in afterwards. It must
  // still count as linked, but without opening its panel.
  Account().PlayGamesLinkButton();
  game.TapOn("Skills");
  Wait();
  EXPECT_TRUE(Account().playGamesLinkedOn);
  EXPECT_FALSE(FindInScene("Canvas2/OptionPanel/CloudPanel")->Active());
}

TEST_F(Cloud, TheGameMayEndWhileItSaves) {
  Begin();
  SignIn();
  SaveAfter(300);
  Play(400);
  Account().ForceSaveTry();
  Begin();   // the window was closed before the folder had answered
  EXPECT_EQ(Items()["PlayTime"], 400);

  Play(500);
  Account().ForceSaveTry();
  // The file is looked at right after Finish and before the game takes another step. The loop
  // therefore ends when 500 has been written but the game has not yet dealt with the answer. The
  // 510 seconds must reach the folder all the same when the game ends there.
  for (the<CloudService>().Finish(); Items()["PlayTime"] != 500; the<CloudService>().Finish()) game.Run(0.02);
  Play(510);
  Begin();   // it was written, but the game had not heard of it
  EXPECT_EQ(Items()["PlayTime"], 510);
}
