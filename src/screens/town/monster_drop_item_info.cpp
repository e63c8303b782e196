/*
 * Builds the list of example items that a world can give at one difficulty, each with its chance
 * in hundredths of a per cent. The tables hold a chance for each of eight difficulties, and
 * GetDropItemList turns the table of the asked world into rows by way of two small lambdas. Slime
 * worlds have no table: SlimeWorldList computes their rows and also asks the slime dungeon popup
 * for its boss. For counted items the chance grows by a number kept in Preferences, which is read
 * here and not changed. A world number outside the handled ranges gives an empty list.
 */
#include "screens/town/monster_drop_item_info.h"
#include <algorithm>
#include "core/reward_levels.h"
#include "items/item_info.h"
#include "platform/devices/storage.h"
#include "screens/town/slime_dungeon_popup_ui.h"

using Item = ItemCode;

// ---- chances by difficulty; below 0: not there
using Chances = std::array<int, 8>;
// Calls chance once for each difficulty from 0 to 7, so the helpers below can state a rule and
// still yield a plain array at compile time. The arrays are indexed directly by difficulty later,
// so StageManager::DifficultLvMax must not exceed 8.
template <class F> static constexpr Chances ByDifficulty(F chance) {
  Chances out{};
  for (int d = 0; d < 8; ++d) out[d] = chance(d);
  return out;
}
static constexpr Chances Always(int c) {
  return ByDifficulty([=](int) { return c; });
}
// Both ends are included: Only(0, 3, 1500) gives 15% at difficulties 0 to 3 and -1, thus no row,
// from 4 on.
static constexpr Chances Only(int from, int to, int c) {
  return ByDifficulty([=](int d) { return d >= from && d <= to ? c : -1; });
}
// The first step is already paid at from itself: Rising(150, 2) gives -1, -1, 150, 300 and so on
// up to 900 at difficulty 7.
static constexpr Chances Rising(int step, int from = 0) {
  return ByDifficulty([=](int d) { return d < from ? -1 : step * (d - from + 1); });
}

struct DropRow {
  Item item;
  Chances chances;
  // When set, the name of the item is also the Preferences key of its counter, so renaming such an
  // item loses the count.
  bool counts = false;
};
static constexpr Item Last(Item family, Rarity rarity) { return Gear(family, rarity, StageManager::towerNum - 1); }   // of the last tower

using enum ItemCode;
// Unique and legend of one family share a fixed sum, 2080 for most and 1040 for earrings, so
// raising one side means lowering the other to keep it. The chances do not depend on the
// difficulty; only the level of the items does.
static const std::vector<DropRow> kTokenWorlds{
    {Last(Sword0000, Unique), Always(2040)}, {Last(Sword0000, Legend), Always(40)},    {Last(Armor0000, Unique), Always(2020)},
    {Last(Armor0000, Legend), Always(60)},   {Last(Head0000, Unique), Always(2000)},   {Last(Head0000, Legend), Always(80)},
    {Last(Shoes0000, Unique), Always(2000)}, {Last(Shoes0000, Legend), Always(80)},    {Last(Ring0000, Unique), Always(1980)},
    {Last(Ring0000, Legend), Always(100)},   {Last(Earring0000, Unique), Always(990)}, {Last(Earring0000, Legend), Always(50)}};

// A 0 is not the same as -1 here: the row stays in the list and shows a chance of nothing, while
// -1 leaves it out.
constexpr Chances kParts6{100, 200, 300, 500, 700, 700, 700, 700}, kCrystals6{300, 500, 800, 1200, 1600, 1600, 1600, 1600};
constexpr Chances kParts7{0, 0, 1000, 2000, 3000, 3000, 3000, 3000}, kParts8{0, 500, 1000, 1500, 2000, 2000, 2000, 2000};
constexpr Chances kParts9{0, 0, 0, 2000, 4000, 4000, 4000, 4000}, kEmblems9{-1, -1, 0, 1000, 1500, 2000, 2500, 3000};
// The rows made with Only are tied to single difficulties: at 2 the list has MagicStone,
// DimensionCube and DragonShield, and at 3 DarknessEye takes their place. Difficulty 0 has none of
// them.
static const std::vector<DropRow> kStoneVault{{DemonsFang, kParts6},
                                              {DemonsHorn, kParts6},
                                              {DemonsCore, kParts6},
                                              {DemonsBone, kParts6},
                                              {DemonsEmblem, Rising(150, 2)},
                                              {GoldenScroll, Rising(200, 1)},
                                              {ExperienceBook, Rising(200, 1)},
                                              {GoldenCrystal, kCrystals6, true},
                                              {OddDice, kCrystals6, true},
                                              {ManaBracelet, kCrystals6, true},
                                              {LifeNecklace, kCrystals6, true},
                                              {SturdyShield, kCrystals6, true},
                                              {RecoveryLyre, kCrystals6, true},
                                              {MagicGlasses, {-1, 50, 100, 150, 200, 250, 250, 250}},
                                              {WingCrystal, Only(1, 1, 400), true},
                                              {MoonCrystal, Only(1, 1, 400), true},
                                              {MagicStone, Only(2, 2, 300), true},
                                              {DimensionCube, Only(2, 2, 300), true},
                                              {DragonShield, Only(2, 2, 300), true},
                                              {DarknessEye, Only(3, 3, 800), true},
                                              {AncientTriangle, Only(4, 4, 800), true},
                                              {AncientTreasure, Only(5, 5, 500), true},
                                              {AncientOfMask, Only(6, 6, 500), true},
                                              {AncientJewel, Only(7, 7, 500), true},
                                              {HaetaeMaskFragment, Rising(200)},
                                              {FireEnergy, Rising(50)},
                                              {IceEnergy, Rising(50)},
                                              {LightningEnergy, Rising(50)},
                                              {SoulEnergy, Rising(50)},
                                              {JewelOfFate, Rising(50)},
                                              {JewelOfPotential, Rising(50)},
                                              {JewelOfChaos, Rising(50)},
                                              {JewelOfEvolution, Rising(10)}};
// From difficulty 2 on, exactly one of the six counted rows is present, at 25% up to difficulty 4
// and at 20% above. The order of the rows is the order in the finished list.
static const std::vector<DropRow> kDarkThrone{{DemonsFang, kParts7},
                                              {DemonsHorn, kParts7},
                                              {DemonsCore, kParts7},
                                              {DemonsBone, kParts7},
                                              {DemonsEmblem, Rising(400, 2)},
                                              {DemonsBrightHorn, Rising(400, 2)},
                                              {GoldenScroll, Rising(200, 1)},
                                              {ExperienceBook, Rising(200, 1)},
                                              {CoreOfDarkOverlord, Only(2, 2, 2500), true},
                                              {CupOfDarkOverLord, Only(3, 3, 2500), true},
                                              {FeatherOfDarkOverLord, Only(4, 4, 2500), true},
                                              {HornOfDarkOverlord, Only(5, 5, 2000), true},
                                              {SoulOfDarkOverLord, Only(6, 6, 2000), true},
                                              {EyeOfDarkOverLord, Only(7, 7, 2000), true},
                                              {JewelOfFate, Rising(200)},
                                              {JewelOfPotential, Rising(30)},
                                              {JewelOfChaos, Rising(30)},
                                              {JewelOfChance, Rising(30)}};
// RedKey is certain, as 10000 hundredths are 100%. The seven counted rows cover difficulties 1 to
// 7, one each.
static const std::vector<DropRow> kRoomOfDeath{{DemonsFang, kParts8},
                                               {DemonsHorn, kParts8},
                                               {DemonsCore, kParts8},
                                               {DemonsBone, kParts8},
                                               {DemonsEmblem, Rising(250, 2)},
                                               {GoldenScroll, Rising(200, 1)},
                                               {ExperienceBook, Rising(200, 1)},
                                               {RedKey, Always(10000)},
                                               {TreasureOfDeath, Only(1, 1, 2500), true},
                                               {CupOfDeath, Only(2, 2, 2500), true},
                                               {BookOfDeath, Only(3, 3, 2500), true},
                                               {CrownOfDeath, Only(4, 4, 2500), true},
                                               {BloodCrystal, Only(5, 5, 2000), true},
                                               {EyeOfDeath, Only(6, 6, 2000), true},
                                               {RuneOfDeath, Only(7, 7, 2000), true},
                                               {FireEnergy, Rising(50)},
                                               {IceEnergy, Rising(50)},
                                               {LightningEnergy, Rising(50)},
                                               {SoulEnergy, Rising(50)},
                                               {JewelOfChaos, Rising(150)},
                                               {JewelOfEvolution, Rising(30)}};
// The three counted rows for difficulties 0 to 3 stand side by side at 15% each; from 4 on a
// single one replaces them, beginning with DragonsCore at 30%.
static const std::vector<DropRow> kDragonsHall{{DemonsFang, kParts9},
                                               {DemonsHorn, kParts9},
                                               {DemonsCore, kParts9},
                                               {DemonsBone, kParts9},
                                               {DemonsEmblem, kEmblems9},
                                               {DemonsBrightHorn, kEmblems9},
                                               {GoldenScroll, Rising(200, 1)},
                                               {ExperienceBook, Rising(200, 1)},
                                               {DragonsFang, Only(0, 3, 1500), true},
                                               {DragonsHorn, Only(0, 3, 1500), true},
                                               {DragonsScale, Only(0, 3, 1500), true},
                                               {DragonsCore, Only(4, 4, 3000), true},
                                               {BookOfSoul, Only(5, 5, 2000), true},
                                               {MagicBallOfDark, Only(6, 6, 2000), true},
                                               {EyeOfDemonDragon, Only(7, 7, 2000), true},
                                               {JewelOfFate, Rising(100)},
                                               {JewelOfPotential, Rising(100)},
                                               {JewelOfChaos, Rising(200)},
                                               {JewelOfAbyss, Rising(30)}};

// Rings and earrings, unique and legend: the goddess dungeons begin with them.
struct Goddess {
  // Matched by position with the local array in GetDropItemList: unique ring, legend ring, unique
  // earring, legend earring. Change both together.
  std::array<int, 4> jewellery;
  // Points at one of the static tables above, is not owned, and must not be null since it is
  // dereferenced unchecked.
  const std::vector<DropRow>* rest;
};
// The position is the world number less 6, so the order of these rows must follow the worlds 6 to
// 9.
static const Goddess kGoddess[] = {{{1000, 500, 500, 250}, &kStoneVault},
                                   {{1500, 1000, 750, 500}, &kDarkThrone},
                                   {{1500, 500, 500, 500}, &kRoomOfDeath},
                                   {{2000, 2000, 2000, 2000}, &kDragonsHall}};

MonsterDropItemInfo::List MonsterDropItemInfo::GetDropItemList(OtherWorldType type, int difficult) {
  int world = static_cast<int>(type);
  // Has to come first: the difficulty indexes the chance arrays and the share table of the slime
  // worlds without another check.
  if (difficult < 0 || difficult >= StageManager::DifficultLvMax) return {};
  if (world >= 11 && world <= 20) return SlimeWorldList(world, difficult);

  List list;
  int level = CompressLevel(the<StageManager>().GetOtherWorldLevel(type, difficult), 0.50001f);
  // Turns one table entry into a row. A negative chance returns before the item is made or the
  // counter is read. An empty counter name means a fixed chance; otherwise each counted miss is
  // worth one full per cent, so 2000 with 3 misses becomes 2300, or 23%.
  auto add = [&](Item item, int chance, const std::string& counter = "") {
    if (chance < 0) return;
    // Only equipment takes the level of the world; other items are made at level 1.
    bool worn = ItemInfo::GetItemType(item) == ItemType::Equipment;
    int missed = counter.empty() ? 0 : 100 * Preferences::GetInt(counter);
    list.push_back({ItemInfo::New(worn ? level : 1, item, 1), chance + missed, !counter.empty()});
  };
  auto addAll = [&](const std::vector<DropRow>& rows) {
    for (const DropRow& row : rows) add(row.item, row.chances[difficult], row.counts ? NameOf(row.item) : "");
  };
  // Worlds up to 4 share one table and 6 to 9 are the goddess's. Numbers between or beyond match
  // neither branch and leave the list empty.
  if (world <= 4) addAll(kTokenWorlds);
  else if (world >= 6 && world <= 9) {
    const Goddess& goddess = kGoddess[world - 6];
    const Item jewellery[] = {Last(Ring0000, Unique), Last(Ring0000, Legend), Last(Earring0000, Unique), Last(Earring0000, Legend)};
    for (int i = 0; i < 4; ++i) add(jewellery[i], goddess.jewellery[i]);
    // Difficulties 0 and 1 show the unique necklace of the last tower, 2 and 3 the legend one, and
    // from 4 on the necklace of this world itself.
    Item necklace = difficult >= 4 ? WorldGear(Necklace0000, world) : Last(Necklace0000, difficult <= 1 ? Unique : Legend);
    // Below difficulty 4 the counter belongs to a code shifted by towerNum for each difficulty, so
    // every difficulty counts by itself although the item shown is not shifted. From 4 on one
    // counter serves all difficulties of the world.
    add(necklace, 200, NameOf(difficult >= 4 ? necklace : necklace + StageManager::towerNum * difficult));
    addAll(*goddess.rest);
  }
  return list;
}

Item MonsterDropItemInfo::GetSlimeJellyEnum(int quality, int type) { return SlimeJelly(quality, type); }

MonsterDropItemInfo::List MonsterDropItemInfo::SlimeWorldList(int world, int difficult) {
  constexpr int kinds[] = {45, 30, 10, 10, 5}, better[] = {10, 40, 70};   // jellies of the better quality, per cent
  List list;
  // Three difficulties make one quality step, and within a step the share of the next quality
  // climbs. Difficulty 4 gives quality 1 with 40% of quality 2.
  int quality = difficult / 3, share = better[difficult % 3];
  // Multiplies everything before the one division, so little is lost to rounding. At difficulty 4
  // the total is 3800; type 0 has 45% of it, split 60 to 40, which makes 1026 and 684.
  for (int type = 0; type < 5; ++type)
    for (auto [q, part] : {std::pair{quality, 100 - share}, {quality + 1, share}})
      list.push_back({ItemInfo::New(1, GetSlimeJellyEnum(q, type), 1), (200 * difficult + 3000) * part * kinds[type] / 10000});
  // Read from the popup at the time of the call, so the same world and difficulty can give another
  // list once the boss there changes.
  int boss = the<SlimeDungeonPopupUI>().GetDungeonBossType();
  // Other boss values add no artifact. Worlds go in pairs, 11 with 12 up to 19 with 20, and each
  // pair costs 5%: world 15 at difficulty 3 gives (3 - 2) * 500 + 2000 = 2500. The lowest case,
  // world 19 or 20 at difficulty 0, comes to exactly 0 and never below.
  if (boss == 0 || boss == 1)
    list.push_back({ItemInfo::New(1, SlimeArtifact(world, boss), 1), (difficult - (world - 11) / 2) * 500 + 2000});
  return list;
}

COMPONENT(MonsterDropItemInfo, FIELDS(), OPERATIONS());
