/*
 * Fills the dark trader's stock by chance and sets its prices. Roll reads the difficulty and the
 * tower, passes them to RollEquipment, adds potions and elixirs, and leaves stones, jewels and the
 * emblem to RollRareThings. Stock prices start from ShopPanel's own and are raised for equipment.
 * RandomInt's upper bound is left out of the draw, which the table indexes here rely on.
 */
#include "screens/town/dark_shop_ui.h"
#include "core/numbers.h"
#include "core/reward_levels.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

using enum ItemCode;

COMPONENT(DarkShopUI, FIELDS(),
          OPERATIONS(SetShopPanel, SetShopItemTypeView, SetInvenItemTypeView, ChangeInventoryItemSorting, SetSelectedModeWithShopPanel,
                     SetSelectedMode, SetSelectNormalAndRareEquipment, ClickSelectItemGradePanelOn, ClickSelectItemGrade, ClickBuyBt,
                     ClickSellBt, SetReloadPopup, ClickAdsButton));

void DarkShopUI::ShowMark(bool on) const { the<DungeonGenerationSystem>().DarkShopNpcMarkOn(on); }

void DarkShopUI::Traded(ItemCode item) const { CountEvilStonesInBag(item); }   // he doesn't know what lies in the warehouse

// ---- prices
Price DarkShopUI::StockPrice(const ItemInfo& item, int count) const {
  Price price = ShopPanel::StockPrice(item, count);
  if (item.itemType != ItemType::Equipment) return price;
  // 2.5 at the lowest difficulty, half more for each one above: 4 at difficulty 3, so 20 Vyre
  // become 80. Halves go to the even number, so 1 Vyre at 2.5 becomes 2.
  float factor = 2.5f + 0.5f * static_cast<float>(item.GetItemLevel() / StageManager::levelsPerDifficulty);
  return {price.gold * 2, static_cast<int>(RoundHalfEven(factor * static_cast<float>(price.vyres)))};
}
Price DarkShopUI::SalePrice(const ItemInfo& item, int count) const {
  return count ? ShopPanel::SalePrice(item, count) : BuyBackPrice(item, 0);
}

// ---- stock
static bool Below(int percent) { return RandomInt(0, 100) < percent; }
// With luck 3, rolls 0 to 2 add one, a roll of 3 adds one or, in a quarter of cases, two, and the
// rest add nothing: level 50 becomes 58 at most.
static int Raised(int level, int luck) {   // by 4 to 6, seldom by more
  int roll = RandomInt(0, 100), more = roll < luck ? 1 : roll > luck ? 0 : Below(75) ? 1 : 2;
  return level + RandomInt(4, 7) + more;
}
void DarkShopUI::RollEquipment(int level, int difficulty, int tower) {
  static constexpr ItemCode families[] = {Bow0000, Armor0000, Head0000, Shoes0000, Ring0000, Earring0000};
  auto add = [&](ItemCode family, int rarity, int itemLevel) { Add(Gear(family, rarity, tower), itemLevel); };
  if (difficulty < 2) {
    ItemCode armor = families[RandomInt(1, 4)];
    for (ItemCode family : {Bow0000, Bow0000, Ring0000, Ring0000, Earring0000, Earring0000, armor, armor})
      add(family, Rare, level + RandomInt(0, 3));
  } else {
    for (ItemCode family : {Ring0000, Ring0000, Earring0000, Earring0000}) {
      int itemLevel = Raised(level, 3), roll = RandomInt(0, 100);
      add(family, roll < 20 ? Rare : roll < 85 ? Unique : Legend, itemLevel);
    }
  }
  int roll = RandomInt(0, 100);
  // Out of 100 rolls, 2 give six pieces, 48 four, 45 three and 5 two, on top of what came before.
  for (int pieces = roll < 2 ? 6 : roll < 50 ? 4 : roll < 95 ? 3 : 2; pieces > 0; --pieces) {
    ItemCode family = families[RandomInt(0, 6)];
    int itemLevel = Raised(level, 2);
    add(family, Below(75) ? Unique : Legend, itemLevel);
  }
}
void DarkShopUI::Roll() {
  auto& stages = the<StageManager>();
  int d = stages.GetDifficultLevel(), tower = stages.GetTowerType(false);
  RollEquipment(CompressLevel(StretchLevel(stages.GetStageLevel(), d)), d, tower);
  static constexpr int potions[] = {999, 999, 2000, 2000, 3000, 3000, 3000, 3000};   // by difficulty
  for (ItemCode first : {HpPotion0, MpPotion0}) Add(first + PotionTier(d, tower), 1, potions[d]);
  for (int i = 0; i < 3; ++i) Add(Elixir0 + (std::min(d, 5) + i), 1, 100 * (d + 1));
  for (ItemCode potion : {MoveSpeedPotion, ExpPotion, GoldPotion, DropPotion}) Add(potion, 1, RandomInt(2, 4));
  Add(ResurrectionPotion, 1, RandomInt(1, 3));
  RollRareThings(d);
}
void DarkShopUI::RollRareThings(int d) {
  if (the<EquipmentManager>().weaponNum <= 2 && !the<InventoryManager>().ExistsInventoryItem(BowEmblem) && RandomInt(0, 7) == 1)
    Add(BowEmblem, 1);
  struct {
    int each, least, below;
  } static constexpr stones[] = {{}, {}, {}, {10, 1, 5}, {20, 1, 6}, {20, 3, 11}, {50, 3, 7}, {50, 3, 7}};   // by difficulty
  // An empty row means no stones, as below difficulty 3. At difficulty 4 it is 20 times 1 to 5.
  if (auto [each, least, below] = stones[d]; each) Add(ReinforceStone, 1, each * RandomInt(least, below));
  // The first jewel to succeed ends it, so at most one kind comes. At difficulty 4 a draw succeeds
  // 8 times in 100 and brings 3 to 6. Difficulty 0 is apart because its range would be empty.
  for (ItemCode jewel : {JewelOfFate, JewelOfPotential, JewelOfChaos})
    if (Below(d / 2 + 6)) return Add(jewel, 1, d == 0 ? 1 : RandomInt(d / 2 + 1, (d + 1) * 3 / 2));
}
