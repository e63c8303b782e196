/*
 * Drives the slime dungeon's popup as a player would: an offer is made, materials go into its
 * slots, and entering uses them up and turns them into bonuses for the run. The second test
 * reaches the same popup through a portal in the dungeon. Offer and PutIn wrap the calls in the
 * order the popup is used.
 */
#include "dungeon/dungeon_generation_system.h"
#include "hero/bag/inventory_manager.h"
#include "items/item_info.h"
#include "screens/hud/char_control_ui.h"
#include "screens/town/slime_dungeon_popup_ui.h"
#include "test_game.h"

using Popup = SlimeDungeonPopupUI;
using Option = Popup::PlusDungeonOption;

static void Offer(int difficulty = 0) {
  the<Popup>().FirstSetSlimeDungeonNum({OtherWorldType::SlimeWorld00, 1, difficulty});
  the<Popup>().SetSlimeDungeonPopup(true);
}
// The slot is chosen first, then the icon by its place among the materials, and only the last call
// puts it in.
static void PutIn(int slot, int icon) {
  the<Popup>().ClickOptionItemButton(slot);
  the<Popup>().TouchIcon(icon);
  the<Popup>().EquipNowSelectItem();
}

TEST(Slimes, JelliesMakeARunRicher) {
  TestGame game;
  game.Run(0.2);
  auto& bag = the<InventoryManager>();
  bag.GetItem(ItemInfo::New(1, ItemCode::SlimeJelly44, 2), false);
  Offer();
  int jelly = 0;   // its place among the materials
  // Counts the materials in front of the jelly: two of them make it 2. Only the jelly ends the
  // loop, so it must already be in the bag.
  for (int i = 0; bag.GetItemInfo(i)->item != ItemCode::SlimeJelly44; ++i) jelly += bag.GetItemInfo(i)->GetItemType() == ItemType::Material;
  PutIn(0, jelly);
  PutIn(1, jelly);
  EXPECT_EQ(the<Popup>().GetAmountOptionValue(Option::Time), 120);
  PutIn(2, jelly);   // there is no third
  EXPECT_EQ(the<Popup>().GetAmountOptionValue(Option::Time), 120);
  the<Popup>().EnterDungeon();
  EXPECT_FALSE(bag.ExistsInventoryItem(ItemCode::SlimeJelly44));
  EXPECT_EQ(the<Popup>().GetPlusDungeonOption(Option::Time), 120);
  EXPECT_EQ(the<Popup>().GetPlusDungeonOption(Option::Exp), 0);
  the<Popup>().EnterDungeon();   // only once for each offer
  EXPECT_EQ(the<Popup>().GetPlusDungeonOption(Option::Time), 120);
}

TEST(Slimes, WaitBehindTheirPortal) {
  TestGame game;
  game.Run(0.2);
  StageManager::OtherWorld world{OtherWorldType::SlimeWorld03, 1, 0};
  auto& dungeon = the<DungeonGenerationSystem>();
  vec2 place = dungeon.RoomCenter(dungeon.firstPos) + vec2{3, 0};
  the<Popup>().FirstSetSlimeDungeonNum(world);
  dungeon.CreateSlimeDungeonPortal(place, world);
  game.Run(1.2);
  FindInScene("Player")->SetPosition(place);
  // The game takes some steps with him at the portal before the button is pressed.
  game.Run(0.2);
  the<CharControlUI>().ClickPortalBt();
  EXPECT_TRUE(the<Popup>().panelOn);
  the<Popup>().SetSlimeDungeonPopup(false);
  EXPECT_EQ(TimeScale(), 1);
  the<CharControlUI>().ClickPortalBt();
  EXPECT_TRUE(the<Popup>().panelOn) << "it opens again at once";
  the<Popup>().EnterDungeon();
  game.Run(0.1);
  EXPECT_EQ(the<StageManager>().other.type, world.type);
}
