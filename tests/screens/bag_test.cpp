/*
 * Checks the bag through what the player sees and presses: icons, equipment slots, quick slots,
 * the count on the HUD, the warehouse and the equipment sets. Items are put straight into the
 * InventoryManager, then moved through InventoryUI or keys, and the result is read from the
 * managers or from the widgets' texts and pictures. Positions passed to TouchIcon follow the icons
 * as they stand at that moment, so the order of the steps matters.
 */
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/loot/drop_item_info.h"
#include "hero/pet_manager.h"
#include "platform/devices/input.h"
#include "platform/devices/storage.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"
#include "screens/hud/char_control_ui.h"
#include "screens/hud/main_center_ui.h"
#include "screens/town/storage_ui.h"
#include "test_game.h"

struct Bag : testing::Test {
  TestGame game;
  // The comma runs the game for a moment before the manager is fetched. Members are initialised in
  // the order of their declaration, so game has to stay above this one.
  InventoryManager& bag = (game.Run(0.1), the<InventoryManager>());
  InventoryUI& screen = the<InventoryUI>();
  using Slot = EquipmentManager::EquipmentSlot;

  void Put(ItemCode item, int count = 1) { bag.GetItem(ItemInfo::New(20, item, count), true); }
  void Open() { the<MainCenterUI>().SetOptionPanelOn(true), game.Run(0.1); }
  ItemPtr Worn(Slot slot) const { return the<EquipmentManager>().GetItemInfoWithEquipSlot(slot); }
  static std::string Potions(int slot) {   // as many as its button shows
    return FindInScene("Canvas/NormalPanel/RightBottom/Pc/Buttons/UseItemBt" + std::to_string(slot) + "/Text")->Get<Text>()->text;
  }
  // Lists the pictures of the visible icons in their order on the screen, so one comparison covers
  // both sorting and filter.
  std::vector<std::string> Icons() const {
    std::vector<std::string> pictures;
    for (Object* icon : FindInScene("Canvas/OptionPanel/InvenPanel/Panel/Right_Panel/ScrollRect/Contents")->Children())
      if (icon->ActiveSelf()) pictures.push_back(icon->Find("GradeFrame/ItemIcon")->Get<Image>()->picture);
    return pictures;
  }
};

TEST_F(Bag, WhatIsPutOnChangesPlacesWithWhatWasWorn) {
  ItemPtr before = Worn(Slot::Weapon0);
  Put(Gear(ItemCode::Bow0000, Legend, 9));
  Put(ItemCode::Ring0000);
  Put(ItemCode::Ring0000 + 1);
  auto power = the<PlayerInfo>().GetAmountAttackPower(0);
  Open();
  screen.TouchIcon(0);
  screen.EquipThisItem();
  EXPECT_EQ(Worn(Slot::Weapon0)->item, Gear(ItemCode::Bow0000, Legend, 9));
  EXPECT_GT(the<PlayerInfo>().GetAmountAttackPower(0), power);
  EXPECT_FALSE(screen.itemDetailPopupOn);
  // Icon 0 is a ring now, since the old weapon went behind the rings. The next touch of icon 0
  // therefore finds the second ring, and the old weapon is all that remains.
  screen.TouchIcon(0);
  screen.EquipThisItem();
  screen.TouchIcon(0);
  screen.EquipThisItem();
  EXPECT_TRUE(Worn(Slot::Ring0) && Worn(Slot::Ring1)) << "the free one is taken first";
  EXPECT_EQ(bag.GetCurInvenNum(), 1);
  EXPECT_EQ(bag.GetItemInfo(0)->item, before->item);
  screen.TouchEquipedIcon(static_cast<int>(Slot::Ring0));
  screen.EquipThisItem();
  EXPECT_FALSE(Worn(Slot::Ring0));
}

TEST_F(Bag, OrdersAndFilters) {
  Put(ItemCode::HpPotion0, 3);
  Put(Gear(ItemCode::Ring0000, Legend, 0));
  Put(Gear(ItemCode::Bow0000, Unique, 0));
  Put(Gear(ItemCode::Bow0000, Unique, 1));
  auto path = [](ItemCode item) { return ItemInfo::GetItemPath(item); };
  auto potion = path(ItemCode::HpPotion0), ring = path(Gear(ItemCode::Ring0000, Legend, 0)), bow = path(Gear(ItemCode::Bow0000, Unique, 0)),
       better = path(Gear(ItemCode::Bow0000, Unique, 1));
  Open();
  // At first the icons stand in the order in which the items were got. Each change of sorting goes
  // on to another order: one begins with the ring, the next with the better bow.
  EXPECT_EQ(Icons(), (std::vector{potion, ring, bow, better}));
  screen.ChangeInventoryItemSorting();
  EXPECT_EQ(Icons(), (std::vector{ring, bow, better, potion}));
  screen.ChangeInventoryItemSorting();
  EXPECT_EQ(Icons(), (std::vector{better, bow, ring, potion}));
  screen.SetInvenItemTypeView(1);
  // The filter hides the ring and the potion but keeps the order chosen before.
  EXPECT_EQ(Icons(), (std::vector{better, bow}));
}

TEST_F(Bag, PotionsAreDrunkFromTheirSlots) {
  Put(ItemCode::HpPotion0, 2);
  Put(ItemCode::HpPotion0 + 3, 1);
  Put(ItemCode::MpPotion0, 1);
  // A slot counts a single kind, so it shows 2 although there are three health potions. The weaker
  // kind is used up before the stronger one moves in.
  EXPECT_EQ(Potions(0), "2");
  EXPECT_EQ(Potions(1), "1");
  auto& hero = the<PlayerInfo>();
  hero.TakenDamage(60, {0, 0}, false, -1);
  int hurt = hero.GetCurHP();
  game.Tap(Key::Digit1);
  EXPECT_GT(hero.GetCurHP(), hurt + 20);
  EXPECT_EQ(Potions(0), "1");
  screen.UseQuickItem(0);
  EXPECT_EQ(bag.GetItemAmountNum(ItemCode::HpPotion0), 0);
  EXPECT_EQ(Potions(0), "1") << "the next best has taken its place";
  game.Restart();
  game.Run(0.2);
  EXPECT_EQ(Potions(0), "1");
}

TEST_F(Bag, TheLastElixirsServeBothSlots) {
  Put(ItemCode::HpPotion0);
  Put(ItemCode::MpPotion0);
  Put(ItemCode::Elixir0, 2);
  // These two taps use up the single health potion and the single mana potion, so both slots turn
  // to the elixirs. They share the same two, hence "2" and "2" joined to "22", and one drink
  // lowers both.
  game.Tap(Key::Digit1);
  game.Tap(Key::Digit2);
  EXPECT_EQ(Potions(0) + Potions(1), "22");
  game.Tap(Key::Digit1);
  EXPECT_EQ(Potions(0) + Potions(1), "11");
  Put(ItemCode::MpPotion0, 5);
  game.Tap(Key::Digit1);
  EXPECT_EQ(Potions(0) + Potions(1), "5") << "one is empty, the other takes what is there";
}

TEST_F(Bag, TheHudCountsWhatIsInIt) {
  the<CharControlUI>().SetNowInvenSlotNum(true);
  // Held by reference, so that the later comparisons read what the HUD shows by then.
  auto& count = FindInScene("Canvas/NormalPanel/GetItemPanel/NowInvenSlotNum")->Get<Text>()->text;
  Put(ItemCode::HpPotion0);
  Put(ItemCode::Ring0000);
  game.Run(0.1);
  EXPECT_EQ(count, "2 / 30");
  game.Tap(Key::Digit1);
  EXPECT_EQ(count, "1 / 30");
  auto& warehouse = the<StorageUI>();
  warehouse.SetStoragePanel(true);
  // The potion has been drunk, so the ring is the first icon; trading it to the warehouse must
  // lower the count as well.
  warehouse.TouchIcon(0);
  screen.ClickTrade();
  warehouse.SetStoragePanel(false);
  game.Run(0.1);
  EXPECT_EQ(count, "0 / 30");
}

TEST_F(Bag, WhatIsDroppedLiesOnTheFloorUnlessItIsLocked) {
  Put(ItemCode::Ring0000);
  Open();
  screen.TouchIcon(0);
  screen.ChangeLockThisItem();
  screen.DropThisItem();
  EXPECT_EQ(bag.GetCurInvenNum(), 1);
  screen.ChangeLockThisItem();
  screen.DropThisItem();
  EXPECT_EQ(bag.GetCurInvenNum(), 0);
  int lying = 0;
  // Adds up the drops that are in use, so one that is merely kept there counts as nothing.
  for (Object* o : FindInScene("Effects")->Children())
    if (auto drop = o->Get<DropItemInfo>()) lying += drop->GetUsingThisObject();
  EXPECT_EQ(lying, 1);
}

TEST_F(Bag, AnotherSetChangesOnlyWhatIsWorn) {
  while (bag.GetCurInvenNum() < bag.maxInvenNum - 1) Put(ItemCode::Armor0000);
  // Takes the last free place: with 30 places there are 29 armours and this potion, so the pet has
  // to leave the ring that is dropped below.
  Put(ItemCode::HpPotion0);
  Preferences::SetInt("HaveLittleAngel", 1);
  the<PetManager>().CheckAndSetHavePet();
  the<PetManager>().SetPet(static_cast<int>(PetType::LittleAngel), 0);
  auto& hero = the<PlayerInfo>();
  the<EffectManager>().CreateDropItem(hero.GetRoomPos(), hero.object().Position() + vec2(2, 0), 20, ItemCode::Ring0000, 1, false);
  game.Run(2);
  game.Draw();
  Open();
  screen.TouchIcon(0);
  screen.EquipThisItem();   // there is room now
  screen.SetInvenItemTypeView(3);
  const auto potions = Icons();
  EXPECT_EQ(potions.size(), 1u);
  const std::string set = "Canvas/OptionPanel/InvenPanel/Panel/Left_Panel/Presets/Preset";
  game.Tap(set + "1");
  EXPECT_TRUE(Worn(Slot::Armor)) << "an empty one asks first";
  game.Run(0.3);
  // The first tap on the empty set only asked; this one confirms it and takes the armour off.
  game.Tap(set + "1");
  EXPECT_FALSE(Worn(Slot::Armor));
  game.Tap(set + "0");
  EXPECT_TRUE(Worn(Slot::Armor));
  // Changing sets must neither reset the filter nor let the armour show up among the potions.
  EXPECT_EQ(Icons(), potions);
  game.Tap(Key::Escape);
  // Wearing one armour left 29 items, and the ring makes it 30 again.
  EXPECT_TRUE(game.RunUntil([&] { return bag.GetCurInvenNum() == bag.maxInvenNum; }, 5)) << "the pet fetches what has room now";
}
