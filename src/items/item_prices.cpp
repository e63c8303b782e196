// What items sell for.
#include "core/stage_tables.h"
#include "items/item_info.h"

using Item = ItemInfo::Item;
struct PriceRange {   // step: more for each code after the first
  int first, last, price, step = 0;
};
template <size_t N> static int PriceIn(const PriceRange (&ranges)[N], int code, int other) {
  for (auto& r : ranges)
    if (code >= r.first && code <= r.last) return r.price + r.step * (code - r.first);
  return other;
}

int64_t ItemInfo::Pieces(int n) const { return n > 0 ? n : std::max<int64_t>(1, GetItemOptionValue(ItemOption::Number)); }
void ItemInfo::ForceSetCost() { costType = GetSettingCostType(), costGold = GetSettingCostGold(), costVyre = GetSettingCostVyre(); }

int ItemInfo::GetSettingCostType() const {   // 0 gold, 1 Vyre, -1 not for sale
  static constexpr PriceRange types[] = {
      {11950, 11950, 1},  {12100, 12117, 1}, {12800, 12804, 1}, {12810, 12814, 1}, {12820, 12824, 1}, {12900, 12909, 1},
      {12998, 12998, -1}, {13000, 13049, 1}, {13500, 13505, 1}, {13800, 13804, 1}, {13810, 13814, 1}, {21000, 21008, 1},
      {22000, 22002, 1},  {22500, 22549, 1}, {23000, 23001, 1}, {23500, 23501, 1},
  };
  return PriceIn(types, static_cast<int>(item), 0);
}

// ---- in gold
static int64_t EvilStonePrice(int n) {
  constexpr int floors = StageTables::towerDifficultMax;
  const int group = n / 13;
  if (group == 0) return 40 * StageTables::towerAccumFloor[n % 13] + 40;
  if (group == 1) return 120 * floors + 80;
  const int64_t rate = int64_t{80} << (group - 1);   // doubles with each difficulty
  return rate * StageTables::towerAccumFloor[n % 13] + (rate - 40) * floors + (group == 2 ? 160 : group == 3 ? 320 : 640);
}
static int64_t EquipmentPrice(Item item, EquipmentType slot, int lv, int rarityUp) {
  static constexpr int bases[][4] = {
      {468, 1066, 7761, 12935}, {288, 752, 4776, 7960}, {234, 610, 3877, 6464}, {212, 554, 3488, 5814}, {324, 846, 5372, 8954}};
  const int code = static_cast<int>(item), digit = code % 10000 / 1000;
  const int rarity = digit == 2 && rarityUp == 1 ? 3 : digit <= 3 ? digit : 0;
  const bool pendant = slot >= EquipmentType::Necklace;
  const int row = pendant ? 0 : static_cast<int>(slot) - 1;
  const int first = slot == EquipmentType::Weapon ? 113013 : slot == EquipmentType::Necklace ? 312013 : 322013;
  const bool other = rarity == 3 && row == 0 && code >= first;   // bows beyond the towers' own, and legend pendants
  const double rise = rarity < 2 ? 0.012 : other ? 0.015 : 0.014;
  double price = (1 + rise * lv) * ((1 + 0.2 * lv) * bases[row][rarity]) * ItemInfo::TowerFactor(lv);
  int extra = rarity < 2 ? 0 : rarity == 2 ? 200 : other ? 1200 : 600;
  if (pendant) price *= 0.95, extra = rarity == 2 ? 400 : extra;
  if (slot == EquipmentType::Earring) price *= 0.8, extra = extra * 8 / 10;
  return static_cast<int64_t>(price) + extra;
}
int64_t ItemInfo::GetSettingCostGold() const {
  static constexpr int64_t potions[] = {200, 1200, 7000, 40000, 250000, 1500000, 15000000, 150000000, 2000000000};
  if (itemType == ItemType::Equipment) return EquipmentPrice(item, equipType, GetItemLevel(), rarityUp);
  if (itemType == ItemType::UsingItem)
    return IsPotionType(item) < 2 ? potions[static_cast<int>(item) % 100] : GetSettingCostType() == 1 ? 0 : -1;
  if (item >= Item::EvilStone00 && item <= Item::EvilStone142) return EvilStonePrice(item - Item::EvilStone00);
  return item == Item::ReinforceStone ? 500000000 : item == Item::ReloadAds ? -1 : 0;
}

// ---- in Vyre
static constexpr PriceRange stuffPrices[] = {
    {11950, 11950, 200},  {12000, 12000, 600},      {12100, 12101, 200},        {12107, 12107, 400},      {12113, 12115, 400},
    {12117, 12117, 500},  {12102, 12116, 300},      {12800, 12804, 600},        {12810, 12814, 600},      {12820, 12824, 600},
    {13800, 13804, 600},  {13810, 13814, 600},      {12900, 12900, 500},        {12901, 12909, 700, 100}, {13500, 13502, 1000},
    {13503, 13505, 6000}, {22000, 22002, 500, 100}, {23000, 23001, 1000, 1000}, {23500, 23501, 12000},
};
static constexpr int relicPrices[] = {600,  600,  600,  600,  600,  600,  600,  800,  800,  800,  800,  800,
                                      600,  800,  800,  800,  1000, 800,  1000, 700,  800,  1000, 800,  1000,
                                      1100, 1100, 1200, 1200, 1300, 1300, 1400, 1400, 1500, 1500, 1500, 1500};
static constexpr int elixirPrices[] = {6, 10, 15, 20, 26, 32, 50, 60, 80};
static constexpr int tokenPrices[] = {500, 700, 800, 900, 1000, 1100, 1200, 1300, 0, 0};

struct WornPrice {
  int first, last, perLevel, base, perTier;
};
static constexpr WornPrice wornPrices[] = {
    {112000, 112012, 17, 300, 4}, {113000, 113012, 25, 440, 6}, {113400, 113400, 20, 2000, 0}, {113500, 113504, 30, 900, 0},
    {202000, 202012, 12, 200, 3}, {203000, 203012, 18, 320, 5}, {212000, 212012, 10, 160, 2},  {213000, 213012, 15, 270, 4},
    {222000, 222012, 8, 150, 2},  {223000, 223012, 12, 260, 4}, {302000, 302012, 14, 240, 3},  {303000, 303012, 21, 400, 5},
    {312000, 312012, 14, 240, 3}, {313000, 313012, 20, 300, 5}, {313500, 313509, 20, 500, 0},  {322000, 322012, 11, 250, 3},
    {323000, 323012, 16, 290, 4}, {323500, 323509, 18, 420, 0},
};
int ItemInfo::GetSettingCostVyre() const {
  const int code = static_cast<int>(item);
  for (auto& w : wornPrices)
    if (code >= w.first && code <= w.last) return w.perLevel * GetItemLevel() + w.base + w.perTier * (code % 1000);
  if (item >= Item::FireEnergy && item <= Item::EyeOfDemonDragon) return relicPrices[item - Item::FireEnergy];
  if (item >= Item::Elixir0 && item <= Item::Elixir8) return elixirPrices[item - Item::Elixir0];
  if (item >= Item::OtherWorldItem00 && item < Item::OtherWorldItem00 + 50) return tokenPrices[code % 10];
  return PriceIn(stuffPrices, code, 0);
}
