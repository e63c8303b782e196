// What items sell for.
#include "core/stage_tables.h"
#include "items/item_info.h"

using Item = ItemInfo::Item;
// Both ends belong to the range. With a step, the price grows by the distance between item codes:
// 500 with step 100 makes the third item 700. GetSettingCostType uses the same rows to hold a
// currency instead of an amount.
struct PriceRange {   // step: more for each item after the first
  Item first, last;
  int price, step = 0;
};
// Takes the first range that holds the item, so where two ranges overlap the earlier row decides.
// An item in no range gets other.
template <size_t N> static int PriceIn(const PriceRange (&ranges)[N], Item item, int other) {
  for (auto& r : ranges)
    if (item >= r.first && item <= r.last) return r.price + r.step * (item - r.first);
  return other;
}

// A positive n wins. Otherwise the stored count is used, and the result is never below 1.
int64_t ItemInfo::Pieces(int n) const { return n > 0 ? n : std::max<int64_t>(1, GetItemOptionValue(ItemOption::Number)); }
// All three are worked out anew from the item, its type, slot, level and rarityUp, so those must
// be set first. Call it again after changing one of them.
void ItemInfo::ForceSetCost() { costType = GetSettingCostType(), costGold = GetSettingCostGold(), costVyre = GetSettingCostVyre(); }

int ItemInfo::GetSettingCostType() const {   // 0 gold, 1 Vyre, -1 not for sale
  static constexpr PriceRange types[] = {
      {Item::Snowflake, Item::Snowflake, 1},
      {Item::GoldenTwig, Item::DemonsBrightHorn, 1},
      {Item::OtherWorldItem, Item::OtherWorldItem9, 1},
      {Item::ReloadAds, Item::ReloadAds, -1},
      {Item::FireEnergy, Item::SlimeArtifact00 + 13, 1},
      {Item::JewelOfPotential, Item::JewelOfChance, 1},
      {Item::Elixir0, Item::Elixir8, 1},
      {Item::MoveSpeedPotion, Item::GoldPotion, 1},
      {Item::OtherWorldItem00, Item::OtherWorldItem49, 1},
      {Item::DropPotion, Item::ResurrectionPotion, 1},
      {Item::SwordEmblem, Item::BowEmblem, 1},
  };
  // Jellies are asked first because they have no row above. What no row names is sold for gold.
  return JellyGrade(item) >= 0 ? 1 : PriceIn(types, item, 0);
}

// ---- in gold
static int64_t EvilStonePrice(int n) {
  constexpr int floors = StageTables::towerDifficultMax;
  // Stones come in runs of 13, one run for each difficulty: stone 30 is group 2, tower 4.
  const int group = n / 13;
  if (group == 0) return 40 * StageTables::towerAccumFloor[n % 13] + 40;
  if (group == 1) return 120 * floors + 80;
  // Group 2 gives 160 and the last stone, 142 in group 10, gives 40960. The shift is done in 64
  // bits so that the products below are too.
  const int64_t rate = int64_t{80} << (group - 1);   // doubles with each difficulty
  // The first two difficulties count as rates 40 and 80, and the rates of all difficulties before
  // this one add up to rate - 40. For group 3 that is 40 + 80 + 160 = 280 = 320 - 40. So the
  // middle term pays for the full floors of the earlier difficulties, the first term for those of
  // this one.
  return rate * StageTables::towerAccumFloor[n % 13] + (rate - 40) * floors + (group == 2 ? 160 : group == 3 ? 320 : 640);
}

// Above the towers' own items are the bows of other worlds and the best pendants. They cost more.
static bool IsFromBeyond(Item item, EquipmentType slot) {
  // Only a lower bound is tested, so slot has to be the item's own. EquipmentPrice asks only when
  // the rarity came out as 3.
  switch (slot) {
    case EquipmentType::Weapon: return item >= Gear(Item::Bow0000, Legend, 13);
    case EquipmentType::Necklace: return item >= Gear(Item::Necklace0000, Unique, 13);
    case EquipmentType::Earring: return item >= Gear(Item::Earring0000, Unique, 13);
    default: return false;
  }
}
// The level enters twice, so the price grows with its square even before TowerFactor. A weapon of
// rarity 0 at level 10 gives 1.12 * 3 * 468 = 1572.48 times that factor. rarity must be 0 to 3, as
// it indexes the tables.
static double BasePrice(EquipmentType slot, int lv, int rarity, bool beyond) {
  static constexpr int weapon[] = {468, 1066, 7761, 12935}, armor[] = {288, 752, 4776, 7960}, head[] = {234, 610, 3877, 6464},
                       shoes[] = {212, 554, 3488, 5814}, ring[] = {324, 846, 5372, 8954};
  // Entry 0 is null, so a piece without a slot must not get here. The order has to follow
  // EquipmentType; the last two slots borrow the weapon's row.
  static constexpr const int* bases[] = {nullptr, weapon, armor, head, shoes, ring, weapon, weapon};   // by EquipmentType
  const double rise = rarity < 2 ? 0.012 : beyond ? 0.015 : 0.014;
  double price = (1 + rise * lv) * ((1 + 0.2 * lv) * bases[static_cast<int>(slot)][rarity]) * ItemInfo::TowerFactor(lv);
  // An earring gets both cuts, 0.95 * 0.8 = 0.76 of the base.
  if (slot >= EquipmentType::Necklace) price *= 0.95;
  return slot == EquipmentType::Earring ? price * 0.8 : price;
}
// A flat sum on top of the level price, for rarity 2 and 3 only. Multiplying before dividing keeps
// the earring's share whole: 1200 * 8 / 10 = 960.
static int ExtraPrice(EquipmentType slot, int rarity, bool beyond) {
  if (rarity < 2) return 0;
  const int unique = slot >= EquipmentType::Necklace ? 400 : 200, legend = beyond ? 1200 : 600;
  const int extra = rarity == 2 ? unique : legend;
  return slot == EquipmentType::Earring ? extra * 8 / 10 : extra;
}
static int64_t EquipmentPrice(Item item, EquipmentType slot, int lv, int rarityUp) {
  // The thousands digit of the code is the rarity: a code ending in 2005 gives 2.
  const int digit = static_cast<int>(item) % 10000 / 1000;
  // A raised unique is priced as a legend although its code stays the same. Digits above 3 fall
  // back to 0, which keeps the index into the price tables in range.
  const int rarity = digit == 2 && rarityUp == 1 ? 3 : digit <= 3 ? digit : 0;
  const bool beyond = rarity == 3 && IsFromBeyond(item, slot);
  return static_cast<int64_t>(BasePrice(slot, lv, rarity, beyond)) + ExtraPrice(slot, rarity, beyond);
}
// Equipment is settled first, then usable items, and only the rest reaches the stones and single
// prices. -1 means that there is no gold price, 0 that gold is not what it costs.
int64_t ItemInfo::GetSettingCostGold() const {
  static constexpr int64_t potions[] = {200, 1200, 7000, 40000, 250000, 1500000, 15000000, 150000000, 2000000000};
  if (itemType == ItemType::Equipment) return EquipmentPrice(item, equipType, GetItemLevel(), rarityUp);
  // Types 0 and 1 are the health and mana potions, whose last two digits pick one of nine sizes.
  // Elixirs and other usable items sold for Vyre give 0.
  if (itemType == ItemType::UsingItem)
    return IsPotionType(item) < 2 ? potions[static_cast<int>(item) % 100] : GetSettingCostType() == 1 ? 0 : -1;
  if (item >= Item::EvilStone00 && item <= Item::EvilStone142) return EvilStonePrice(item - Item::EvilStone00);
  return item == Item::ReinforceStone ? 500000000 : item == Item::ReloadAds ? -1 : 0;
}

// ---- in Vyre
static constexpr int jellyPrice = 600;
// These are amounts only; GetSettingCostType chooses the currency, so a new item sold for Vyre
// needs a row there too. Keep a single item's price above a wider range that holds it, as the
// first match counts.
static constexpr PriceRange stuffPrices[] = {
    {Item::Snowflake, Item::Snowflake, 200},
    {Item::ReinforceStone, Item::ReinforceStone, 600},
    {Item::GoldenTwig, Item::RedKey, 200},
    {Item::GoldenCrystal, Item::GoldenCrystal, 400},
    {Item::GoldenScroll, Item::DemonsEmblem, 400},
    {Item::DemonsBrightHorn, Item::DemonsBrightHorn, 500},
    {Item::GoldenCoinFragment, Item::OddDice, 300},   // the others between them
    {Item::OtherWorldItem, Item::OtherWorldItem, 500},
    {Item::OtherWorldItem + 1, Item::OtherWorldItem9, 700, 100},
    {Item::JewelOfPotential, Item::JewelOfFate, 1000},
    {Item::JewelOfEvolution, Item::JewelOfChance, 6000},
    {Item::MoveSpeedPotion, Item::GoldPotion, 500, 100},
    {Item::DropPotion, Item::ResurrectionPotion, 1000, 1000},
    {Item::SwordEmblem, Item::BowEmblem, 12000},
};
// One entry for each code from FireEnergy to EyeOfDemonDragon, in that order. A code added between
// them needs its price at the same place.
static constexpr int relicPrices[] = {600,  600,  600,  600,  600,  600,  600,  800,  800,  800,  800,  800,
                                      600,  800,  800,  800,  1000, 800,  1000, 700,  800,  1000, 800,  1000,
                                      1100, 1100, 1200, 1200, 1300, 1300, 1400, 1400, 1500, 1500, 1500, 1500};
static constexpr int elixirPrices[] = {6, 10, 15, 20, 26, 32, 50, 60, 80};
// By difficulty, the last digit of the code, and alike for all five worlds.
static constexpr int tokenPrices[] = {500, 700, 800, 900, 1000, 1100, 1200, 1300, 0, 0};

struct WornPrice {   // of the towers' thirteen, or of so many
  Item first;
  int perLevel, base, perTier, count = 13;
};
static constexpr int unique = 2000, legend = 3000, festival = 3400, worlds = 3500;   // behind a family's first code
// Rows at festival and worlds have perTier 0, because there code % 1000 is not a small tier but
// starts at 400 or 500.
static constexpr WornPrice wornPrices[] = {
    {Item::Bow0000 + unique, 17, 300, 4},      {Item::Bow0000 + legend, 25, 440, 6},      {Item::Bow0000 + festival, 20, 2000, 0, 1},
    {Item::Bow0000 + worlds, 30, 900, 0, 5},   {Item::Armor0000 + unique, 12, 200, 3},    {Item::Armor0000 + legend, 18, 320, 5},
    {Item::Head0000 + unique, 10, 160, 2},     {Item::Head0000 + legend, 15, 270, 4},     {Item::Shoes0000 + unique, 8, 150, 2},
    {Item::Shoes0000 + legend, 12, 260, 4},    {Item::Ring0000 + unique, 14, 240, 3},     {Item::Ring0000 + legend, 21, 400, 5},
    {Item::Necklace0000 + unique, 14, 240, 3}, {Item::Necklace0000 + legend, 20, 300, 5}, {Item::Necklace0000 + worlds, 20, 500, 0, 10},
    {Item::Earring0000 + unique, 11, 250, 3},  {Item::Earring0000 + legend, 16, 290, 4},  {Item::Earring0000 + worlds, 18, 420, 0, 10},
};
int ItemInfo::GetSettingCostVyre() const {
  const int code = static_cast<int>(item);
  // A unique bow of tier 4 at level 100 costs 17 * 100 + 300 + 4 * 4 = 2016. The rows go by the
  // code alone, so rarityUp does not change the row here, unlike in gold.
  for (auto& w : wornPrices)
    if (item >= w.first && item - w.first < w.count) return w.perLevel * GetItemLevel() + w.base + w.perTier * (code % 1000);
  if (item >= Item::FireEnergy && item <= Item::EyeOfDemonDragon) return relicPrices[item - Item::FireEnergy];
  if (item >= Item::Elixir0 && item <= Item::Elixir8) return elixirPrices[item - Item::Elixir0];
  if (item >= Item::OtherWorldItem00 && item < Item::OtherWorldItem00 + 50) return tokenPrices[code % 10];
  // 0 for what has no Vyre price at all.
  return JellyGrade(item) >= 0 ? jellyPrice : PriceIn(stuffPrices, item, 0);
}
