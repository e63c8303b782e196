/*
 * Buys in the event shop under a fixed clock and checks prices, stock and timer by what the bag
 * holds afterwards. The fixture sets the date and restarts the game; Touch chooses an article, and
 * Trade or ClickBuyBt then pays for what was chosen. All purchases share one purse, so their order
 * decides what can still be paid.
 */
#include <cstdlib>
#include "core/event_check_manager.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"
#include "screens/town/event_shop_ui.h"
#include "test_game.h"

struct EventShop : testing::Test {
  // game is built before this body runs, so it takes the restart to make it begin under this date.
  EventShop() { setenv("QUELVANE_DATE", "2026-01-18T20:55:57Z", 1), game.Restart(), game.Run(0.3); }
  // The variable belongs to the whole process and would reach the tests that follow.
  ~EventShop() override { unsetenv("QUELVANE_DATE"); }
  TestGame game;
  int Have(ItemCode item) const { return the<InventoryManager>().GetItemAmountNum(item); }
  void Touch(ItemCode item) {
    auto& shop = the<EventShopUI>();
    for (size_t n = 0; n < shop.shop.shown.size(); ++n)
      if (shop.shop.shown[n]->item == item) return shop.TouchIconWithShopPanel(static_cast<int>(n));
    ADD_FAILURE() << "not for sale";
  }
};

TEST_F(EventShop, SellsForSnowflakes) {
  auto& shop = the<EventShopUI>();
  the<InventoryManager>().GetItem(ItemInfo::New(1, ItemCode::Snowflake, 800), false);
  shop.SetShopPanel(true);
  // 20:55:57 and 3:04:03 make midnight; the timer leaves out the seconds.
  EXPECT_EQ(FindInScene("Canvas/EventShopPanel/PopupShop/Panel/Status/Timer/Text")->Get<Text>()->text, "D-2  03 : 04");
  Touch(ItemCode::ExpPotion);
  shop.Trade(3);
  EXPECT_EQ(Have(ItemCode::ExpPotion), 3);
  // Three potions at 15 each: 800 - 45 = 755.
  EXPECT_EQ(Have(ItemCode::Snowflake), 755);
  Touch(ItemCode::BowEvent0003);
  EXPECT_TRUE(FindInScene("Canvas2/Popup_ItemDetail/Popup/Popup_Second")->ActiveSelf()) << "his own bow is beside it";
  shop.Trade(1);
  EXPECT_LE(Have(ItemCode::Snowflake), 255);
  shop.SetSelectedModeWithShopPanel();
  Touch(ItemCode::ExpPotion);
  Touch(ItemCode::ResurrectionPotion);
  Touch(ItemCode::MoveSpeedPotion);
  shop.ClickBuyBt();   // the last one first: 100, then 500 is too much, then 105
  EXPECT_EQ(Have(ItemCode::MoveSpeedPotion), 10);
  EXPECT_EQ(Have(ItemCode::ResurrectionPotion), 0);
  // Three were bought before, so the 105 paid for the other seven.
  EXPECT_EQ(Have(ItemCode::ExpPotion), 10);
  shop.SetShopPanel(false);
  shop.SetShopPanel(true);
  Touch(ItemCode::ExpPotion);
  EXPECT_EQ(shop.GetSelectItemInfo()->GetItemOptionValue(ItemOption::Number), 10) << "all of it is there again";
  shop.TouchIcon(0);
  EXPECT_FALSE(FindInScene("Canvas2/Popup_ItemDetail/Popup/Popup/MenuButtons/SellItem")->ActiveSelf()) << "it buys nothing";
}
