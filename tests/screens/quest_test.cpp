/*
 * Follows quests from the offer through counting to the reward, and checks what happens to them
 * with full bags, broken saves and restarts. Tests either take quests in the running game or write
 * them into the preferences, from which QuestManager reads them on a reload or restart. Progress
 * comes from direct calls or from monsters that fall, and rewards go to the bag or the player's
 * gold. Slots 0, 1 and 2 hold the easy, normal and hard quest, and a status of 2 means that the
 * reward can be claimed.
 */
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "hero/quest_manager.h"
#include "items/item_info.h"
#include "monsters/monster_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"
#include "screens/town/quest_ui.h"
#include "test_game.h"

using Q = QuestManager;
using Tower = StageManager::Tower;

// Each value has a key of its name, a 0 and the slot, such as QuestType01 for slot 1. This writes
// preferences only; the running QuestManager knows nothing of it until Reload or a restart.
static void StoreQuest(int slot, QuestType type, int tower, int difficult, int have, int need, ItemCode reward) {
  auto set = [&](const char* name, int value) { Preferences::SetInt(std::string(name) + "0" + std::to_string(slot), value); };
  set("QuestType", static_cast<int>(type));
  set("QuestLevel", slot);
  set("QuestTower", tower);
  set("QuestTowerDifficult", difficult);
  set("QuestCurNum", have);
  set("QuestMaxNum", need);
  set("QuestReward", static_cast<int>(reward));
}
static void Reload() { the<Q>().SetInfoWithCloud(), the<Q>().AllQuestSet(); }
// Hands the items over in stacks of at most 999, so 2000 arrive as 999, 999 and 2. A count of zero
// or less gives nothing.
static void Give(ItemCode item, int count) {
  for (; count > 0; count -= 999) the<InventoryManager>().GetItem(ItemInfo::New(1, item, std::min(count, 999)), false);
}

TEST(Quests, AreOfferedTakenCountedAndClaimed) {
  TestGame game;
  game.Run(0.5);
  auto& quests = the<Q>();
  for (auto level : {Q::easy, Q::normal, Q::hard}) {
    ASSERT_TRUE(quests.GetReadyQuestWithLevel(level));
    EXPECT_NE(quests.GetReadyQuestWithLevel(level)->type, QuestType::gettedEvilStone);
    EXPECT_EQ(quests.GetQuestStatus(level), 0);
  }
  EXPECT_EQ(quests.GetGoldNum(Q::easy), 463);
  EXPECT_EQ(quests.GetGoldNum(Q::normal), 769);
  EXPECT_EQ(quests.GetVyreNum(Q::easy), 6);
  EXPECT_EQ(quests.GetVyreNum(Q::normal), 12);
  // The hard quest pays in neither gold nor vyre; its reward is the item that fills one more place
  // in the bag below.
  EXPECT_EQ(quests.GetGoldNum(Q::hard) + quests.GetVyreNum(Q::hard), 0);

  // The type is copied before the quest is taken, because the counting below still needs it
  // afterwards.
  QuestType type = quests.GetReadyQuestWithLevel(Q::hard)->type;
  EXPECT_TRUE(quests.SetQuestWithLevel(Q::hard));
  EXPECT_FALSE(quests.SetQuestWithLevel(Q::hard)) << "one of each level";
  // The same type of deed counts only where both the tower and the difficulty match, so these two
  // calls leave the count at 0 and the one with 0, 0 completes it.
  quests.PlusQuestCurNum(1, 0, type, 1);
  quests.PlusQuestCurNum(0, 3, type, 1);
  EXPECT_EQ(quests.GetQuestWithLevel(Q::hard)->curNum, 0) << "elsewhere";
  quests.PlusQuestCurNum(0, 0, type, 4);
  EXPECT_EQ(quests.GetQuestStatus(Q::hard), 2);
  game.Restart();
  game.Run(0.5);
  // From the restart on, the manager is fetched anew, as the reference quests was bound before it.
  EXPECT_EQ(the<Q>().GetQuestStatus(Q::hard), 2) << "stored";
  int before = the<InventoryManager>().GetCurInvenNum();
  EXPECT_TRUE(the<Q>().GetRewardCompleteQuest(Q::hard));
  EXPECT_EQ(the<InventoryManager>().GetCurInvenNum(), before + 1);
  EXPECT_FALSE(the<Q>().IsQuestExists(Q::hard));
  EXPECT_TRUE(the<Q>().GetReadyQuestWithLevel(Q::hard)) << "the next one";
}

TEST(Quests, NoneIsGivenUpByALaterKey) {
  TestGame game;
  game.Run(0.5);
  auto& board = the<QuestUI>();
  board.SetQuestPanel(true);
  // The first press takes the quest, the second brings up the question whether to give it up. The
  // panel is then closed without an answer, and the later Space must not answer it.
  for (int press = 0; press < 2; ++press) board.ClickButton(Q::easy);   // taken; given up?
  EXPECT_TRUE(FindInScene("Canvas/QuestPanel/CheckPanel")->Active());
  board.SetQuestPanel(false);   // by the key that opened it
  const auto& quest = *the<Q>().GetQuestWithLevel(Q::easy);
  // Adding the whole maxNum completes the quest at once, whatever number was drawn for it.
  the<Q>().PlusQuestCurNum(0, 0, quest.type, quest.maxNum);
  board.ClickQuickQuestBt(Q::easy);
  game.Tap(Key::Space);
  EXPECT_EQ(the<Q>().GetQuestStatus(Q::easy), 2) << "its reward still waits";
}

TEST(Quests, CountWhoeverFallsInTheirTower) {
  TestGame game;
  game.Run(0.2);
  const std::pair<const char*, QuestType> enemies[] = {{"TowerMon0000", QuestType::killedMonster},
                                                       {"TowerMon0002", QuestType::killedSpMonster},
                                                       {"TowerBoss0000", QuestType::killedMiddleBoss},
                                                       {"TowerBoss0002", QuestType::killedBoss}};
  for (auto& [name, type] : enemies) {
    // Two quests of one type differ only in their tower, and both are stored anew at 5 of 90 for
    // each enemy. One death in Tower0 must make 6 of the first and leave the second at 5.
    for (int tower : {0, 1}) StoreQuest(tower, type, tower, 0, 5, 90, ItemCode::GoldSet0);
    Reload();
    auto enemy = Copy(std::string("Prefabs/Monster/") + name, *FindInScene("Monsters")).Get<MonsterInfo>();
    enemy->SetMonster(false, true);
    enemy->DeadMonster();
    EXPECT_EQ(the<Q>().GetQuestWithLevel(Q::easy)->curNum, 6) << name;
    EXPECT_EQ(the<Q>().GetQuestWithLevel(Q::normal)->curNum, 5) << name << ": another tower's";
  }
}

TEST(Quests, EquipmentIsAsGoodAsThePlayersBestFloorOfThatTower) {
  TestGame game;
  game.Run(0.2);
  struct {
    // Even without a cleared floor the level is 1. For tower 0 on difficulty 3, a best of 205 and
    // one of 300 both give 205, so floors beyond that tower add nothing.
    int tower, difficult, best, level;
  } cases[] = {{0, 0, 0, 1}, {0, 3, 205, 205}, {0, 3, 300, 205}, {0, 5, 400, 292}, {12, 7, 600, 380}};
  for (auto& c : cases) {
    Preferences::SetInt("HighLevel", c.best);
    StoreQuest(2, QuestType::killedBoss, c.tower, c.difficult, 0, 2, Gear(ItemCode::Bow0000, Unique, c.tower));
    Reload();
    EXPECT_EQ(the<Q>().GetQuestRewardInfo(Q::hard)->GetItemLevel(), c.level) << c.tower << " " << c.difficult << " " << c.best;
  }
}

TEST(Quests, EvilStonesArePaidFromTheBagFirst) {
  TestGame game;
  game.Run(0.2);
  auto& bag = the<InventoryManager>();
  auto& storage = the<StorageManager>();
  StoreQuest(1, QuestType::gettedEvilStone, 0, 0, 100, 100, ItemCode::GoldSet0);
  Reload();
  // The stored count says 100 of 100, but this kind of quest is paid with the stones themselves,
  // and there are none yet.
  EXPECT_FALSE(the<Q>().GetRewardCompleteQuest(Q::normal)) << "the stones have gone";
  Give(ItemCode::EvilStone00, 60);
  Preferences::SetInt("StorageNum2", 1);
  storage.SetStoragePossible(2);
  // GetItem of the storage is not told a number, so the second storage has to be allowed and
  // selected first.
  storage.ChangeNowSelectedStorageNum(2);
  storage.GetItem(ItemInfo::New(1, ItemCode::EvilStone00, 70));
  EXPECT_EQ(the<Q>().GetTotalEvilStoneNum(ItemCode::EvilStone00), 130);
  // The price is 100 of 130 stones: the 60 in the bag go first, then 40 of the 70 in the storage,
  // which leaves 30.
  EXPECT_TRUE(the<Q>().GetRewardCompleteQuest(Q::normal));
  EXPECT_EQ(the<PlayerInfo>().GetHaveGolds(), 769);
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::EvilStone00), 0);
  EXPECT_EQ(storage.GetItemAmountNum(ItemCode::EvilStone00, 2), 30);
}

TEST(Quests, AFullBagKeepsTheQuest) {
  TestGame game;
  game.Run(0.2);
  StoreQuest(2, QuestType::killedBoss, 0, 0, 2, 2, Gear(ItemCode::Bow0000, Unique, 0));
  Reload();
  while (!the<InventoryManager>().IsFull()) Give(Gear(ItemCode::Bow0000, Unique, 0), 1);
  // With no room for the bow the claim must fail as a whole: the quest stays complete and can be
  // claimed later.
  EXPECT_FALSE(the<Q>().GetRewardCompleteQuest(Q::hard));
  EXPECT_EQ(the<Q>().GetQuestStatus(Q::hard), 2);
}

TEST(Quests, ABrokenSaveStillGivesQuests) {
  TestGame game;
  // Unusable towers, difficulties, counts and rewards go into all three slots. Slot 1 has type 0
  // and must end with a new offer, while slot 0 must still be a quest, with GoldSet0 as its
  // reward.
  for (int slot = 0; slot < 3; ++slot)
    StoreQuest(slot, static_cast<QuestType>(slot == 1 ? 0 : 900), 99, -4, -7, 5, static_cast<ItemCode>(INT32_MIN));
  game.Restart();
  game.Run(0.5);
  ASSERT_TRUE(the<Q>().IsQuestExists(Q::easy));
  EXPECT_EQ(the<Q>().GetQuestRewardInfo(Q::easy)->item, ItemCode::GoldSet0);
  EXPECT_TRUE(the<Q>().GetReadyQuestWithLevel(Q::normal));
  // Offers are drawn at random, so many draws are made to meet a choice that fails only now and
  // then.
  for (int i = 0; i < 50; ++i) the<Q>().RefreshQuestReadyList(Q::normal);
  game.Run(0.2);
}

TEST(Quests, ThoseOfThisTowerAreKnownFromTheStart) {
  TestGame game;
  // The player's tower is stored too, so after the restart the first row's quest belongs to it and
  // the second row's does not. The second must carry the warning colour within the first tenth of
  // a second.
  Preferences::SetInt("TowerType", 3);
  StoreQuest(0, QuestType::killedMonster, 3, 0, 5, 400, ItemCode::GoldSet0);
  StoreQuest(1, QuestType::killedSpMonster, 0, 0, 5, 90, ItemCode::GoldSet0);
  game.Restart();
  game.Run(0.1);
  auto red = [](const char* row) {
    auto text = FindInScene(std::string("Canvas/NormalPanel/QuickQuestPanel/") + row + "/Text")->Get<Text>();
    return text->text.find("F14E4B") != std::string::npos;
  };
  EXPECT_FALSE(red("Info0"));
  EXPECT_TRUE(red("Info1"));
}

TEST(Quests, ThePlayerChoosesHowManyRowsMayShow) {
  TestGame game;
  game.Run(0.5);
  for (auto level : {Q::easy, Q::normal, Q::hard}) the<Q>().SetQuestWithLevel(level);
  auto rows = [] {
    int shown = 0;
    // Adds up flags, so the sum is the number of rows that are switched on themselves.
    for (Object* row : FindInScene("Canvas/NormalPanel/QuickQuestPanel")->Children()) shown += row->ActiveSelf();
    return shown;
  };
  EXPECT_EQ(rows(), 3);
  // Three rows show at first, and each tap takes one away until one is left, then all three
  // return. The last tap leaves 2, which differs from the starting 3, so the restart shows that
  // the choice was stored.
  for (int wanted : {2, 1, 3, 2}) {
    game.Show({1280, 720});
    game.Tap("Canvas/NormalPanel/TopBar/Status_All/QuickQuestCount");
    EXPECT_EQ(rows(), wanted);
  }
  game.Restart();
  game.Run(0.5);
  EXPECT_EQ(rows(), 2) << "stored";
}
