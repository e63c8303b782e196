/*
 * Works out what upgrading a piece of equipment costs in gold, vyre and stones, from its level,
 * its base prices and its rarity. GetUpgradeCost first tests whether the item can be upgraded at
 * all and then leaves the sum to Price; Charge uses Price without those tests. CheckItemPossible
 * adds Missing, which compares the cost with what the hero owns. Nothing is stored between calls.
 */
#include "hero/bag/upgrade_costs.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/objects/scene.h"

// From this item level on.
struct Rate {
  int level, goldPercent;
  float vyreFactor;
};
// The rows must stay in rising order of level, because RateAt takes the last one that fits.
static constexpr Rate rates[] = {
    {0, 75, 0.16f},    {68, 85, 0.18f},    {136, 95, 0.2f},    {204, 120, 0.24f}, {220, 160, 0.28f},  {240, 200, 0.32f},  {260, 250, 0.36f},
    {280, 300, 0.42f}, {300, 400, 0.48f},  {320, 500, 0.54f},  {340, 600, 0.6f},  {360, 800, 0.75f},  {380, 1000, 0.95f}, {400, 1300, 1.2f},
    {420, 1600, 1.5f}, {440, 2000, 1.85f}, {460, 2400, 2.25f}, {480, 3000, 2.7f}, {500, 3600, 3.3f},  {520, 4500, 4},     {540, 5400, 4.8f},
    {560, 6600, 5.8f}, {580, 7800, 7},     {600, 9600, 8.4f},  {620, 11400, 10},  {640, 13800, 11.8f}};
static const Rate& RateAt(int lv) {
  // Level 210 ends at the row for 204: a base of 1000 gold becomes 1200, and 10 vyre become 2, as
  // the fraction of 2.4 is dropped.
  const Rate* at = rates;
  for (auto& rate : rates)
    if (rate.level <= lv) at = &rate;
  return *at;
}
BigInt UpgradeCosts::GetGoldMultiplier(int lv, const BigInt& baseCost) { return baseCost * RateAt(lv).goldPercent / 100; }
int UpgradeCosts::GetVyreMultiplier(int lv, int baseCost) { return static_cast<int>(static_cast<float>(baseCost) * RateAt(lv).vyreFactor); }
int UpgradeCosts::GetReinforceStoneAmount(int lv) {
  static constexpr int byTen[] = {40, 50, 60, 70, 80, 90, 100, 120, 140, 160, 180, 200, 220, 240, 270, 300, 330, 360, 400, 440, 480, 500};
  // Meant for levels from 200 on, which TakesStones makes sure of in Price; lower ones would go to
  // zero and below. Level 200 needs 1 stone, 240 needs 21, and from 258 to 279 it stays at 30.
  if (lv < 280) return std::min((lv - 200) / 2 + 1, 30);
  // The table has one entry for every ten levels from 280 to 499. Beyond it each full ten adds 20:
  // level 525 needs 520 + 2 * 20 = 560.
  return lv < 500 ? byTen[(lv - 280) / 10] : 520 + (lv - 500) / 10 * 20;
}

bool UpgradeCosts::TakesStones(const ItemInfo& item) { return item.GetItemLevel() >= 200 && item.GetItemLevel() < ItemInfo::maxLevel; }

UpgradeCosts::UpgradeCost UpgradeCosts::Price(const ItemInfo& item, int plainItemPercent) {
  // An item without a vyre price still costs 1000 vyre once its level calls for stones.
  int lv = item.GetItemLevel(), vyrePrice = static_cast<int>(item.GetCostVyre(0));
  bool stones = TakesStones(item);
  UpgradeCost cost{GetGoldMultiplier(lv, item.GetSettingCostGold()),
                   vyrePrice > 0 ? GetVyreMultiplier(lv, vyrePrice)
                   : stones      ? 1000
                                 : 0,
                   stones ? GetReinforceStoneAmount(lv) : 0, true};
  if (item.ThisItemRarity() < 2) cost.gold = cost.gold * plainItemPercent / 100;
  return cost;
}
// With stones a plain item costs half of what is shown.
UpgradeCosts::UpgradeCost UpgradeCosts::Charge(const ItemInfo& item) { return Price(item, TakesStones(item) ? 150 : 300); }
UpgradeCosts::UpgradeCost UpgradeCosts::GetUpgradeCost(const ItemPtr& item) {
  bool possible =
      item && item->itemType == ItemType::Equipment && item->GetItemLevel() < item->HighestUpgrade() && item->GetCostGold(0) > 0;
  UpgradeCost cost = possible ? Price(*item, 300) : UpgradeCost{};
  // Rounding can bring a small price to nothing: 1 gold at 75 percent is 0, and the item then
  // counts as not upgradable.
  return cost.gold > 0 ? cost : UpgradeCost{};   // what is worth nothing he does not touch
}

bool UpgradeCosts::CheckItemPossible(const ItemPtr& item) {
  UpgradeCost cost = GetUpgradeCost(item);
  return cost.isPossible && Missing(cost) == nullptr;
}
const char* UpgradeCosts::Missing(const UpgradeCost& cost) {
  auto& hero = the<PlayerInfo>();
  // The order decides which shortage is named when there are several: gold, then vyre, then
  // stones.
  if (!hero.CheckGold(cost.gold)) return "Inventory/NotEnoughGold";
  if (!hero.CheckVyre(cost.vyre)) return "Inventory/NotEnoughGem";
  return the<InventoryManager>().GetItemAmountNum(ItemCode::ReinforceStone) < cost.stone ? "Inventory/NotEnoughMaterial" : nullptr;
}
