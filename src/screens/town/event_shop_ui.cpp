/*
 * Sells a fixed stock for snowflakes and counts down the time left of the Christmas event. Opening
 * brings the stock anew if the event is active, lets ShopPanel show it and starts the timer;
 * closing stops the timer. Roll and StockPrice read the same table, except for the bow, which both
 * handle apart.
 */
#include "screens/town/event_shop_ui.h"
#include "core/event_check_manager.h"
#include "core/numbers.h"
#include "core/stage_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/hud/main_center_ui.h"

COMPONENT(EventShopUI, FIELDS(),
          OPERATIONS(SetShopPanel, SetShopItemTypeView, SetInvenItemTypeView, ChangeInventoryItemSorting, SetSelectedModeWithShopPanel,
                     SetSelectNormalAndRareEquipment, ClickSelectItemGradePanelOn, ClickSelectItemGrade, ClickBuyBt, ClickSellBt,
                     SetReloadPopup, ClickAdsButton, OpenFromMenu));

void EventShopUI::SetShopPanel(bool on) {
  if (on && the<EventCheckManager>().IsChristmasEventActive()) SetStageShopItems();
  ShopPanel::SetShopPanel(on);
  // Stopped on opening too, so that opening twice doesn't leave two timers writing the same text.
  Stop("UpdateEventTimerRoutine");
  if (on) UpdateEventTimerRoutine();
}
void EventShopUI::OpenFromMenu() {
  the<MainCenterUI>().SetOptionPanelOn(false);
  SetShopPanel(true);
}
ItemScreen::View EventShopUI::Shows() const {
  View view = ShopPanel::Shows();
  view.trades = !view.toUse;   // what lies in the bag stays there
  view.secret = view.trades;   // and nobody opens the shop again and again until its bow is perfect
  return view;
}

// ---- stock
struct EventGoods {   // snowflakes: for one
  ItemCode item;
  int count, snowflakes;
};
// A count of 0 isn't the amount on sale: ReinforceStone's comes from the difficulty in Roll, and
// ReloadAds is left out of the stock, though StockPrice still finds its price here.
static constexpr EventGoods goods[] = {{ItemCode::MoveSpeedPotion, 10, 10},    {ItemCode::ExpPotion, 10, 15},
                                       {ItemCode::GoldPotion, 10, 20},         {ItemCode::DropPotion, 10, 25},
                                       {ItemCode::ResurrectionPotion, 10, 50}, {ItemCode::ReinforceStone, 0, 10},
                                       {ItemCode::JewelOfFate, 10, 15},        {ItemCode::JewelOfPotential, 10, 15},
                                       {ItemCode::JewelOfChaos, 10, 15},       {ItemCode::ReloadAds, 0, 1}};

void EventShopUI::Roll() {
  int difficulty = the<StageManager>().GetDifficultLevel();
  int stones = difficulty < 3 ? 0 : difficulty == 3 ? 20 : difficulty == 4 ? 50 : difficulty == 5 ? 100 : 200;
  for (auto& [item, count, snowflakes] : goods)
    if (int amount = item == ItemCode::ReinforceStone ? stones : count; amount > 0) Add(item, 1, amount);
  // The bow takes the level of the weapon now worn, or 1 without one, which also sets its price:
  // level 40 costs 700.
  ItemPtr weapon = the<EquipmentManager>().GetItemInfoWithEquipType(EquipmentType::Weapon);
  Add(ItemCode::BowEvent0003, weapon ? weapon->GetItemLevel() : 1);
}
Price EventShopUI::StockPrice(const ItemInfo& item, int count) const {
  if (item.itemType == ItemType::Equipment) return {0, 0, 5 * item.GetItemLevel() + 500};
  // snowflakes is for one: 3 ExpPotion cost 45. A count of 0 or less takes ItemList::Pieces
  // instead. What isn't in the table gets a gold of -1.
  for (auto& one : goods)
    if (one.item == item.item) return {0, 0, one.snowflakes * (count > 0 ? count : ItemList::Pieces(item))};
  return {-1};
}

// ---- what is left of snowflakes and time
void EventShopUI::ShowStatus() const {
  shop.Part("Status/Snowflake/Text")->Get<Text>()->text = Grouped(the<InventoryManager>().GetItemAmountNum(ItemCode::Snowflake));
}
// 1500 minutes give "D-1  01 : 00", 125 give "2h  5m" and 45 give "45m". Leading zeros come only
// beside days.
static std::string TimeLeft(int minutes) {
  int days = minutes / 1440, hours = minutes / 60 % 24;
  auto two = [](int n) { return (n < 10 ? "0" : "") + std::to_string(n); };
  if (days > 0) return "D-" + std::to_string(days) + "  " + two(hours) + " : " + two(minutes % 60);
  return (hours > 0 ? std::to_string(hours) + "h  " : "") + std::to_string(minutes % 60) + "m";
}
Routine EventShopUI::UpdateEventTimerRoutine() {
  auto text = shop.Part("Status/Timer/Text")->Get<Text>();
  // Asked again each second, so the end shows while the shop is open, and at once if the event was
  // over before.
  while (the<EventCheckManager>().IsChristmasEventActive()) {
    text->text = TimeLeft(static_cast<int>(the<EventCheckManager>().GetEventRemainingTime("Christmas") / 60));
    co_await RealSeconds(1);
  }
  text->text = "Event Ended! Thank you!";
}
