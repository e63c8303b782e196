// The chest that waits when a goddess dungeon is cleared.
#include <algorithm>
#include "core/stage_manager.h"
#include "monsters/chest_info.h"
#include "monsters/monster_loot.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"

using enum ItemCode;

COMPONENT(SpecialTreasureChestInfo, FIELDS(), OPERATIONS());

void SpecialTreasureChestInfo::SetMonster(bool elite, bool haveItem) {
  // The base runs first. The list is emptied before it is filled, so a repeated call doesn't stack
  // rewards, and without haveItem it stays empty.
  ChestInfo::SetMonster(elite, haveItem);
  haveItems.clear();
  if (haveItem) SettingItem();
}

void SpecialTreasureChestInfo::SettingItem() {
  MonsterLoot loot(*this);
  double luck = loot.Luck();
  int d = difficultItem;
  auto add = [this](ItemCode item) { haveItems.push_back({item, 1}); };
  auto maybe = [&](ItemCode item, double chance) {
    if (MonsterLoot::Below(luck * chance)) add(item);
  };
  auto oneOf = [&](ItemCode rare, double rareChance, ItemCode good, double chance, ItemCode other) {
    double roll = MonsterLoot::Roll();
    // Both bounds are read against one roll: with luck 1 the ring is Legend below 10, Unique from
    // 10 to 15 and Rare above. None as the last choice adds nothing.
    if (ItemCode item = roll < luck * rareChance ? rare : roll < luck * chance ? good : other; item != None) add(item);
  };
  // Levels 1 to 4 give 5, 10, 15 and 20; 20 then holds up to level 10, and outside 1 to 10 the
  // parts get no chance.
  double parts = d < 1 || d > 10 ? 0 : std::min(5 * d, 20);
  for (ItemCode part : {DemonsFang, DemonsHorn, DemonsCore, DemonsBone}) maybe(part, parts);
  // Grows by 2.5 a level but not past the parts' chance: 2.5 at level 2, 20 at levels 9 and 10,
  // and 0 from level 11.
  if (d >= 2) maybe(DemonsEmblem, std::min(parts, (d - 1) * 2.5));
  add(RedKey);
  auto last = [](ItemCode family, int rarity) { return Gear(family, rarity, 12); };   // of the last tower
  oneOf(last(Ring0000, Legend), 10, last(Ring0000, Unique), 15, last(Ring0000, Rare));
  oneOf(last(Earring0000, Legend), 5, last(Earring0000, Unique), 10, last(Earring0000, Rare));
  for (ItemCode energy : {FireEnergy, IceEnergy, LightningEnergy, SoulEnergy}) maybe(energy, 0.5 * d + 0.5);
  if (d >= 1) {
    static constexpr ItemCode relics[] = {TreasureOfDeath, CupOfDeath, BookOfDeath, CrownOfDeath, BloodCrystal, EyeOfDeath, RuneOfDeath};
    // Level 1 takes the first relic and level 7 or more the last.
    ItemCode relic = relics[std::min(d, 7) - 1];
    int step = d < 5 ? 25 : 20;
    if (loot.Waited(NameOf(relic), step, step)) add(relic);
  }
  oneOf(JewelOfPotential, 1.5 * (d + 1), JewelOfEvolution, 1.8 * (d + 1), None);
  // The amount follows the tower status instead of d: at difficulty 3 the base is 200, so about
  // 190 to 210, with the fraction cut off.
  haveItems.push_back({VyreSet1, static_cast<int>(RandomFloat(0.95f, 1.05f) * (50 * nowTowerStatus.difficult + 50))});
}

void SpecialTreasureChestInfo::DropRewards() {
  MonsterLoot loot(*this);
  Give(loot, haveItems, 5, loot.ItemLevel(), 5);
  haveItems.clear();
  int d = the<StageManager>().GetDifficultLevel(), step = d > 10 ? 1 : 2;
  const int rarity = d < 2 ? Unique : Legend;
  ItemCode necklace = d < 4 ? Gear(Necklace0000, rarity, monTower) : WorldGear(Necklace0000, monTower);
  // Below level 4 the count is kept under another necklace than the one dropped, so each level
  // waits separately: monTower 3 at level 2 counts under 29 but drops tier 3.
  ItemCode counter = d < 4 ? Gear(Necklace0000, rarity, monTower + 13 * d) : necklace;
  if (loot.Waited(NameOf(counter), step, step)) loot.Drop(necklace, 1, loot.ItemLevel());
}
