/*
 * Tests the bag, the worn equipment and the storage tabs inside a running game: how items stack,
 * what falls to the floor, what wearing changes, and what a restart or a cloud record leaves. The
 * fixture starts the game for each test, and Give makes an item and hands it to the bag, from
 * where it can be worn. The containers are fetched through the<...>() at each use, which matters
 * in the tests that restart the game halfway.
 */
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "hero/learnt/skill_manager.h"
#include "hero/loot/drop_item_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/json.h"
#include "test_game.h"

using Slot = EquipmentManager::EquipmentSlot;

struct Containers : testing::Test {
  // Members are built before the constructor's body runs, so game is ready here although it is
  // declared last.
  Containers() { game.Run(0.1); }
  static InventoryManager& Bag() { return the<InventoryManager>(); }
  static EquipmentManager& Worn() { return the<EquipmentManager>(); }
  // Returns the item as it was made, even if the bag merged it into a stack or let it fall.
  static ItemPtr Give(ItemCode code, int num = 1, int level = 1) {
    ItemPtr item = ItemInfo::New(level, code, num);
    Bag().GetItem(item, true);
    return item;
  }
  static int OnTheFloor() {
    int count = 0;
    // The condition adds 1 only for a child that is a drop and active; other effects and inactive
    // drops add 0.
    for (Object* child : FindInScene("Effects")->Children()) count += child->Get<DropItemInfo>() && child->Active();
    return count;
  }
  TestGame game;
};

TEST_F(Containers, StacksAreFilledBeforeSlotsAndWhatDoesNotFitFalls) {
  Give(ItemCode::HpPotion0, 9900);
  Give(ItemCode::HpPotion0, 200);
  EXPECT_EQ(Bag().GetCurInvenNum(), 2);
  EXPECT_EQ(Bag().GetItemAmountNum(ItemCode::HpPotion0), 10100);
  while (!Bag().IsFull()) Give(ItemCode::Bow0000);
  // The loop above ended with a full bag, so this bow is the first thing to fall.
  Give(ItemCode::Bow0000);
  EXPECT_EQ(OnTheFloor(), 1);
  Give(ItemCode::HpPotion0, 800);   // still fits into the second stack
  EXPECT_EQ(OnTheFloor(), 1);
  // 10100 + 800 = 10900: all of it was taken although no slot was free.
  EXPECT_EQ(Bag().GetItemAmountNum(ItemCode::HpPotion0), 10900);
  // False doesn't mean that nothing was taken: 11000 are asked for, 10900 are there, and 0 remain.
  EXPECT_FALSE(Bag().UseMaterialItem(ItemCode::HpPotion0, 11000));
  EXPECT_EQ(Bag().GetItemAmountNum(ItemCode::HpPotion0), 0);
}

TEST_F(Containers, WearingChangesTheHerosNumbersAndGivesTheOldOneBack) {
  ItemPtr first = Worn().GetItemInfoWithEquipSlot(Slot::Weapon0);
  ASSERT_TRUE(first) << "everybody begins with a bow";
  BigInt before = the<PlayerInfo>().GetAmountPower(0);
  ItemPtr better = Give(Gear(ItemCode::Bow0000, Legend, 9), 1, 50);
  EXPECT_TRUE(Worn().EquipItem(Slot::Weapon0, better));
  EXPECT_GT(the<PlayerInfo>().GetAmountPower(0), before);
  // The better bow left the bag when it was put on and the old one came in, so exactly one item is
  // there.
  ASSERT_EQ(Bag().GetCurInvenNum(), 1);
  EXPECT_EQ(Bag().GetItemInfo(0)->item, first->item);
  EXPECT_FALSE(Worn().EquipItem(Slot::Weapon1, ItemInfo::New(1, ItemCode::Bow0000, 1))) << "it was not in the bag";
  // Each preset has slots of its own; weapon slot 0 is empty in this one, and skill 0 depends on
  // that slot.
  Worn().ChangePreset(1);
  EXPECT_FALSE(Worn().GetItemInfoWithEquipSlot(Slot::Weapon0));
  EXPECT_FALSE(the<SkillManager>().GetSkillPossible(0)) << "its skill went with the bow";
  Worn().ChangePreset(0);
  EXPECT_TRUE(the<SkillManager>().GetSkillPossible(0));
  EXPECT_EQ(Worn().GetItemInfoWithEquipSlot(Slot::Weapon0), better);
}

TEST_F(Containers, EverythingIsThereAfterARestart) {
  auto& tabs = the<StorageManager>();
  for (int preset = 0; preset < EquipmentManager::presetNum; ++preset) {
    Worn().ChangePreset(preset);
    // Levels 20, 21 and so on differ by preset, so presets mixed up on loading would show.
    Worn().EquipItem(Slot::Weapon0, Give(Gear(ItemCode::Bow0000, Unique, 3), 1, 20 + preset));
  }
  ItemPtr ring = Give(Gear(ItemCode::Ring0000, Legend, 1), 1, 40);
  ring->SetLock(true);
  ring->SetGradeLock(1, true);
  ring->SetPlusOptionOne();
  Give(ItemCode::MpPotion0, 7);
  for (int tab = 0; tab < 3; ++tab) {
    // Tabs 1 and 2 need this entry before they can be opened; tab 0 is used without one.
    if (tab > 0) Preferences::SetInt("StorageNum" + std::to_string(tab), 1);
    tabs.SetStoragePossible(tab);
    tabs.ChangeNowSelectedStorageNum(tab);
    tabs.GetItem(ItemInfo::New(1, ItemCode::HpPotion0 + 1, 5 + tab));
  }
  // Kept as text, because the item read after the restart is another object and can only be
  // compared by content.
  const std::string whole = ring->ToJson().dump();
  game.Run(0.04);
  game.Restart();
  game.Run(0.1);
  for (int preset = 0; preset < EquipmentManager::presetNum; ++preset) {
    Worn().ChangePreset(preset);
    ItemPtr bow = Worn().GetItemInfoWithEquipSlot(Slot::Weapon0);
    ASSERT_TRUE(bow) << preset;
    EXPECT_EQ(bow->GetItemLevel(), 20 + preset);
  }
  ItemPtr same = Bag().GetItemInfo(Bag().GetItemFirstIndex(Gear(ItemCode::Ring0000, Legend, 1)));
  ASSERT_TRUE(same);
  EXPECT_TRUE(same->GetLock() && same->gradeLocks[1] && same->plusOptionNum == 1);
  EXPECT_EQ(same->ToJson().dump(), whole);
  EXPECT_EQ(Bag().GetItemAmountNum(ItemCode::MpPotion0), 7);
  for (int tab = 0; tab < 3; ++tab) EXPECT_EQ(the<StorageManager>().GetItemAmountNum(ItemCode::HpPotion0 + 1, tab), 5 + tab);
}

TEST_F(Containers, WhatCannotBeReadIsSetAsideNotOverwritten) {
  struct Case {
    const char* content;
    // How many MpPotion0 must survive: none from the record that breaks off, 7 from the one whose
    // second entry alone is bad.
    int kept;
  };
  int aside = 0;
  for (auto& c : {Case{R"({ "inven)", 0}, {R"({"invenItemInfos":[{"item":20100,"itemOptionValues":[7]},{"item":99}]})", 7}}) {
    Files::Write("QVL-InventoryData", c.content);
    game.Restart();
    game.Run(0.1);
    EXPECT_EQ(Bag().GetItemAmountNum(ItemCode::MpPotion0), c.kept);
    // Changes the bag after the bad record was met, so that the copy set aside is checked after
    // the game has gone on.
    Give(ItemCode::HpPotion0, 1);
    game.Run(0.04);
    // The copies are numbered, 1 for the first case and 2 for the second, and hold the whole
    // original text even where part of it could be read.
    EXPECT_EQ(Files::Read("QVL-InventoryData.unreadable-" + std::to_string(++aside)), c.content);
  }
}

TEST_F(Containers, EquipmentFromTheCloudLeavesNothingOfTheOldBehind) {
  Worn().EquipItem(Slot::Weapon1, Give(Gear(ItemCode::Bow0000, Legend, 9), 1, 50));
  Worn().EquipItem(Slot::Armor, Give(Gear(ItemCode::Armor0000, Legend, 9), 1, 50));
  const BigInt defence = the<PlayerInfo>().GetAmountDefence();
  // Text that is no record changes nothing, so the armour is still worn.
  Worn().LoadEquipmentWithCloud("no record at all");
  EXPECT_TRUE(Worn().GetItemInfoWithEquipSlot(Slot::Armor));
  // A valid record with an empty list does count: it takes everything off, so the defence falls
  // and skill 1 goes with the bow in Weapon1.
  Worn().LoadEquipmentWithCloud(R"({"equipItemInfos":[]})");
  EXPECT_LT(the<PlayerInfo>().GetAmountDefence(), defence);
  EXPECT_FALSE(the<SkillManager>().GetSkillPossible(1));
}
