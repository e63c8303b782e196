// Items as a damaged save or another program may write them.
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "platform/objects/json.h"
#include "platform/objects/random.h"
#include "screens/bag/inventory_ui.h"
#include "screens/hud/main_center_ui.h"
#include "screens/town/shop_ui.h"
#include "screens/town/upgrade_item_ui.h"
#include "test_game.h"

// Spoils one random field in place. A plain value becomes an odd number; a list is replaced by
// three copies of it, loses its last entry or has one entry overwritten. An empty list is always
// replaced, since it has no entry to remove or change. If the draw hits the item's code, nothing
// happens.
static void Damage(Json& record) {
  // Includes negative numbers, values just inside 32 bits and two far outside them.
  static constexpr int64_t odd[] = {-1, 0, 1, 2, 5, 9, 100, 30'000, 2'000'000'000, -2'000'000'000, 1LL << 40, -(1LL << 62)};
  auto field = record.begin();
  // RandomInt must leave out its upper bound, or this could land on end().
  std::advance(field, RandomInt(0, static_cast<int>(record.size())));
  if (field.key() == "item") return;
  const int64_t number = odd[RandomInt(0, static_cast<int>(std::size(odd)))];
  if (!field->is_array()) *field = number;
  else if (field->empty() || RandomInt(0, 3) == 0) *field = Json::array({number, number, number});
  else if (RandomInt(0, 4) == 0) field->erase(field->size() - 1);
  else (*field)[RandomInt(0, static_cast<int>(field->size()))] = number;
}

TEST(OddItems, HarmNobody) {
  TestGame game;
  game.Run(0.1);
  auto& bag = the<InventoryManager>();
  auto& worn = the<EquipmentManager>();
  auto& popup = the<InventoryUI>();
  static constexpr ItemCode codes[] = {ItemCode::Bow0000, ItemCode::Armor0000, ItemCode::Ring0000, ItemCode::Necklace0000,
                                       ItemCode::Earring0000};
  int read = 0;
  for (int n = 0; n < 250; ++n) {
    const ItemCode code = Gear(codes[n % 5], RandomInt(1, 4), RandomInt(0, 13));
    Json record = ItemInfo::New(RandomInt(1, 400), code, 1)->ToJson();
    for (int changes = RandomInt(1, 4); changes > 0; --changes) Damage(record);
    // Puts the damaged record into the failure message, since the random damage is hard to
    // reproduce otherwise.
    SCOPED_TRACE(record.dump());
    ItemPtr item = ItemInfo::FromJson(record);
    // Refusing a record is a good answer; only items that were accepted go on.
    if (!item) continue;
    ++read;
    bag.DeleteAllDatas();
    bag.GetItem(item, false);
    game.Run(0.02);
    // From here the item goes through the panels as a player would take it. The results aren't
    // checked: the calls only have to get through.
    the<MainCenterUI>().SetOptionPanelOn(true);
    the<MainCenterUI>().SetTab(MainCenterUI::Bag);
    popup.ShowItem(item);
    popup.ChangeGradeThisItem();
    popup.ChangeGradeOkButton();
    popup.CloseItemPopups();
    popup.ShowItem(item);
    popup.EquipThisItem();
    the<MainCenterUI>().SetOptionPanelOn(false);
    the<ShopUI>().SetShopPanel(true);
    the<ShopUI>().SetShopPanel(false);
    the<UpgradeItemUI>().SetUpgradeItemPanel(true);
    the<UpgradeItemUI>().TouchIcon(0);
    the<UpgradeItemUI>().TryUpgradeOnce();
    the<UpgradeItemUI>().SetUpgradeItemPanel(false);
    game.Run(0.04);
    // Goes on with a copy read from the item's own record, so the changes below don't touch the
    // one that may be worn.
    item = ItemInfo::FromJson(item->ToJson());
    ASSERT_TRUE(item) << "what is written can be read";
    item->ChangeGradeAndOptions();
    item->SetPlusOptionOne();
    item->ChangePlusOptionOne();
    // The call needs at least one option from FirstRandomOption() on, which a damaged count may
    // not leave.
    if (item->itemOptionNum > item->FirstRandomOption()) item->ChangeBasicOptionOne();
    item->UpgradeThisItem(item->GetItemLevel());
    worn.DeleteAllDatas();
  }
  // Guards the test itself: if nearly all of the 250 records were refused, the loop would have
  // tried little.
  EXPECT_GT(read, 80);
}
