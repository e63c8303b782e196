// The title and the cloud account, with a file as the cloud.
#include <cstdlib>
#include "core/environment_set.h"
#include "core/event_check_manager.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/input.h"
#include "platform/devices/storage.h"
#include "platform/widgets/widget.h"
#include "save/cloud_ui.h"
#include "save/orvask_cloud_save_data.h"
#include "save/pause_and_touch_start_ui.h"
#include "test_game.h"

struct Cloud : testing::Test {
  Cloud() { setenv("QUELVANE_CLOUD", "1", 1); }
  ~Cloud() override { unsetenv("QUELVANE_CLOUD"), unsetenv("QUELVANE_DATE"); }
  TestGame game;

  void Begin(bool title = false) { game.title = title, game.Restart(), game.Run(title ? 3 : 1); }
  OrvaskCloudSaveData& Account() const { return the<OrvaskCloudSaveData>(); }
  PauseAndTouchStartUI& Title() const { return the<PauseAndTouchStartUI>(); }
  std::string Message() const { return FindInScene("Canvas2/StartPanel/Touch/AlphaTextAni")->Get<Text>()->Shown(); }
  void OtherDevice() {   // all is gone, but for the cloud
    game.Run(0.1);
    auto cloud = *Files::Read("cloud.json");
    Preferences::DeleteAll();
    for (const char* file : {"inventory", "equipment"}) Files::Delete(file);
    the<InventoryManager>().DeleteAllDatas(), the<StorageManager>().DeleteAllDatas();
    game.Run(0.1), Files::Write("cloud.json", cloud);
  }
  void Play(int seconds) { EnvironmentSet::playTime = seconds, Preferences::SetInt("PlayTime", seconds); }
};

TEST_F(Cloud, TheTitleHoldsTheGame) {
  unsetenv("QUELVANE_CLOUD");
  game.title = true, game.Restart();
  game.Run(0.5);
  Title().SetPanel(false);
  EXPECT_TRUE(Title().panelOn) << "not yet";
  game.Run(1);
  EXPECT_EQ(Message(), "Press to start");
  EXPECT_EQ(TimeScale(), 0);
  game.Tap(Key::Escape);
  EXPECT_FALSE(Title().panelOn);
  EXPECT_EQ(TimeScale(), 1);
}

TEST_F(Cloud, AGuestSignsInOnce) {
  Begin(true);
  EXPECT_EQ(Message(), "How would you like to play?");
  the<CloudService>().FailNext(CloudService::Banned, 3);
  Title().ClickStartGuestID(), game.Run(1);
  EXPECT_TRUE(FindInScene("Canvas2/StartPanel/Touch/Accounts")->ActiveSelf()) << "he may choose again";
  Title().ClickStartGuestID(), game.Run(1);
  EXPECT_EQ(Message(), "Press to start");
  std::string id = Account().GetPlayerID();
  Begin(true);
  EXPECT_EQ(Message(), "Press to start");
  EXPECT_EQ(Account().GetPlayerID(), id);
}

TEST_F(Cloud, TheSaveComesToAnotherDevice) {
  Begin();
  Account().SignInOrvaskButton(), game.Run(1);
  the<PlayerInfo>().GetGolds(BigInt(std::string_view("123456789012345678901234567890"))), the<PlayerInfo>().GetVyres(777);
  the<InventoryManager>().GetItem(ItemInfo::New(40, ItemCode::Ring0000 + 3001, 1), false);
  the<StorageManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 7));
  Preferences::SetInt("HighLevel", 9), Preferences::SetInt("TowerType", 1), Preferences::SetInt("Artifact5Lv", 4);
  Play(500);
  Account().SaveDatas(), game.Run(1);
  EXPECT_EQ(Account().savedPlayTime, 500);

  OtherDevice();
  Begin(true);
  game.Run(2);
  EXPECT_EQ(Message(), "Press to start");
  EXPECT_EQ(the<PlayerInfo>().GetHaveGolds().Text(), "123456789012345678901234567890");
  EXPECT_EQ(the<PlayerInfo>().GetHaveVyres(), 777);
  ASSERT_EQ(the<InventoryManager>().GetCurInvenNum(), 1);
  EXPECT_EQ(the<InventoryManager>().GetItemInfo(0)->item, ItemCode::Ring0000 + 3001);
  EXPECT_EQ(the<StorageManager>().GetItemAmountNum(ItemCode::RedKey, 0), 7);
  EXPECT_EQ(Preferences::GetInt("Artifact5Lv"), 4);
  EXPECT_EQ(the<StageManager>().tower.type, TowerType::Tower1);
  EXPECT_GE(EnvironmentSet::playTime, 500);
}

TEST_F(Cloud, WhoHasPlayedLongerWins) {
  Begin();
  Account().SignInOrvaskButton(), game.Run(1);
  Play(300);
  Account().SaveDatas(), game.Run(1);
  Play(300);
  Account().ForceSaveTry(), game.Run(1);
  EXPECT_EQ(FindInScene("Canvas/NormalPanel/TopBar/ClouePopup/Text")->Get<Text>()->text, "The cloud could not save-2");
  Play(200);
  Account().LoadDatas(), game.Run(1);
  EXPECT_GE(EnvironmentSet::playTime, 300);
}

TEST_F(Cloud, AFailedSaveLosesNothing) {
  Begin();
  Account().SignInOrvaskButton(), game.Run(1);
  the<StorageManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 7));
  game.Run(0.1);
  Play(300);
  Account().SaveDatas(), game.Run(0.15);
  the<CloudService>().FailNext(CloudService::Storage), game.Run(1);
  EXPECT_FALSE(Account().Busy());
  EXPECT_TRUE(Preferences::GetBool("StorageSaveOn0")) << "it goes along next time";
  Account().SaveDatas(), game.Run(1);
  EXPECT_FALSE(Preferences::GetBool("StorageSaveOn0"));
  EXPECT_EQ(Account().GetSaveRemainTime(), 600 - 420 - 1);
}

TEST_F(Cloud, ABrokenSaveChangesNothing) {
  Begin();
  the<PlayerInfo>().GetVyres(50);
  Json items = OrvaskCloudSaveData::Snapshot();
  the<PlayerInfo>().GetVyres(50);
  items["StorageNumDatas"] = "{\"StorageNum\":[1,";
  EXPECT_FALSE(OrvaskCloudSaveData::Restore(items));
  EXPECT_EQ(Preferences::GetInt("HaveVyres"), 100);
  items.erase("StorageNumDatas");
  EXPECT_TRUE(OrvaskCloudSaveData::Restore(items));
  EXPECT_EQ(the<PlayerInfo>().GetHaveVyres(), 50);
}

TEST_F(Cloud, ADeletedAccountBeginsAnew) {
  Begin();
  Account().SignInOrvaskButton(), game.Run(1);
  the<PlayerInfo>().GetVyres(50);
  the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 7), false);
  Account().DeleteAccountAndDataWithAuth(), game.Run(1);
  EXPECT_EQ(the<PlayerInfo>().GetHaveVyres(), 0);
  EXPECT_EQ(the<InventoryManager>().GetCurInvenNum(), 0);
  EXPECT_EQ(Account().GetPlayerID(), "연결안됨");
}

TEST_F(Cloud, ChristmasFollowsTheServersClock) {
  struct {
    const char* date;
    bool active;
  } cases[] = {{"2025-12-24T23:59:59Z", false}, {"2025-12-25T00:00:00Z", true},  {"2025-12-25T08:00:00+09:00", false},
               {"2026-01-20 23:59:58Z", true},  {"2026-01-21T00:00:00Z", false}, {"nonsense", false}};
  for (auto& c : cases) {
    setenv("QUELVANE_DATE", c.date, 1);
    game.Restart(), game.Run(0.2);
    EXPECT_EQ(the<EventCheckManager>().IsChristmasEventActive(), c.active) << c.date;
    EXPECT_EQ(FindInScene("Canvas/NormalPanel/TopBar/ChristmasMark")->ActiveSelf(), c.active);
  }
}

TEST_F(Cloud, AnOlderSaveIsTakenBack) {
  Begin();
  Account().SignInPlayGamesButton(), game.Run(1);
  auto keep = [this](const std::string& record) {
    std::string bag = the<InventoryManager>().GetSaveInventoryStringWithOrvaskCloud();
    Files::Write("VyresQuelvane", bag + "!*-*!{}!*-*!" + record + "!*-*!!*-*!{\"ArtifactLvs\":[3,0,0,9]}");
  };
  auto load = [this] { the<CloudUI>().LoadPrivateCloudDatas(), game.Run(1); };
  the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::RedKey, 7), false);
  the<PlayerInfo>().GetGolds(5);
  Play(500);
  keep(R"({"PlayTime":499,"HaveGoldsLong":7000000000,"PlayerLevel":12})"), load();
  EXPECT_EQ(the<PlayerInfo>().GetHaveGolds(), 5) << "this one has been played longer";
  keep(R"({"PlayTime":600,"HaveGoldsLong":7000000000,"PlayerLevel":12,"Armor0002":[4,5]})");
  the<InventoryManager>().DeleteAllDatas();
  load();
  EXPECT_EQ(the<PlayerInfo>().GetHaveGolds(), 7000000000);
  EXPECT_EQ(the<PlayerInfo>().GetLevel(), 12);
  EXPECT_EQ(the<InventoryManager>().GetItemAmountNum(ItemCode::RedKey), 7);
  EXPECT_EQ(Preferences::GetInt("Armor0002"), 4);
  EXPECT_EQ(Preferences::GetInt("Artifact45Lv"), 9);
  the<CloudUI>().DeletePrivateCloudDatas(), game.Run(0.2);
  EXPECT_FALSE(Files::Read("VyresQuelvane"));
}
