// What the big bosses leave.
#include <algorithm>
#include "core/stage_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/quest_manager.h"
#include "monsters/monster_loot.h"
#include "platform/objects/random.h"

using enum ItemCode;

// A difficulty beyond the table takes the last entry: with five entries, 8 reads entry 4. So
// tables needn't cover the higher difficulties.
template <size_t N> static double By(const double (&table)[N], int difficulty) { return table[std::clamp<int>(difficulty, 0, N - 1)]; }

// ---- groups
void MonsterLoot::Demons(double fangs, double emblem) {
  // The four parts are rolled one by one, so between none and all four can drop.
  for (ItemCode part : {DemonsFang, DemonsHorn, DemonsCore, DemonsBone})
    if (Below(luck * fangs)) DropHere(part);
  // Callers that pass 0 get no emblem from here; DarkWorld and DragonWorld do so and put it in a
  // list of their own.
  if (emblem > 0 && Below(luck * emblem)) DropHere(DemonsEmblem);
}
void MonsterLoot::Energies(double part) {
  // The + 1 keeps stage difficulty 0 from giving nothing. With part 0.5, stage difficulty 3 and
  // luck 1, g is 2 and the list reads 2, 4, 6, 8.
  double g = part * (stageDifficulty + 1) * luck;
  OneOf({{FireEnergy, g}, {IceEnergy, 2 * g}, {LightningEnergy, 3 * g}, {SoulEnergy, 4 * g}});
}

// ---- a tower's boss
void MonsterLoot::TowersGear(int step, int& legends) {
  // Step adds little here: at step 3 and luck 1 the second number is 61.2.
  RollGear(Bow0000, {{Rare, 60}, {Unique, 0.4 * step * luck + 60}});
  RollGear(Armor0000, {{Rare, 50 * luck}, {Unique, luck * (0.4 * step + 50)}});
  for (ItemCode family : {Head0000, Shoes0000, Ring0000}) RollGear(family, {{Rare, 50}, {Unique, luck * (0.4 * step + 50)}});
  // legends adds up what WaitForGear returns, here and for the necklace; TowerBossMaterials reads
  // the sum. The place counts 13 tiers to a difficulty: difficulty 2, tier 5 gives 31.
  for (ItemCode family : {Bow0000, Armor0000, Head0000, Shoes0000, Ring0000, Earring0000})
    legends += WaitForGear(family, Legend, step, 13 * difficulty + tier, family == Earring0000 ? 9 : 8);
  // No necklace at stage difficulty 0, a Unique from 1 to 3, a Legend from 4 on.
  if (stageDifficulty > 0) legends += WaitForGear(Necklace0000, stageDifficulty > 3 ? Legend : Unique, step, 13 * stageDifficulty + tier);
  EvilStone(RandomInt(2, 4));
  EvilStone(2);
  if (Below(50)) EvilStone(2);
  HealthPotion();
  ManaPotion();
  // One more potion comes in any case; the roll just picks its kind.
  if (Below(50)) ManaPotion();
  else HealthPotion();
}
void MonsterLoot::OfTowerBoss() {
  auto& stage = the<StageManager>();
  // step is 3 at difficulty 0, 2 from 1 to 4 and again from 10 on, and 1 from 5 to 9.
  int g = stageDifficulty, legends = 0, step = difficulty == 0 ? 3 : difficulty < 5 || difficulty > 9 ? 2 : 1;
  bool towersOwn = monster.monType < MonsterKind::BonusBoss;
  // In the other branch legends stays 0, and TowerBossMaterials then sees a boss without legends.
  if (towersOwn && (!stage.nowStatusInOtherWorld || stage.InOtherWay())) {
    TowersGear(step, legends);
  } else {
    double p = step * luck;
    // At difficulty 0 and luck 1, p is 3: a bow gets 3 and 5.4, a ring 3 and 6.3.
    for (ItemCode family : {Bow0000, Armor0000, Head0000, Shoes0000, Ring0000})
      RollGear(family, {{Legend, p}, {Unique, p * (family == Bow0000 || family == Armor0000 ? 1.8 : family == Ring0000 ? 2.1 : 2)}});
    HealthPotion();
    ManaPotion();
    HealthPotion();
    ManaPotion();
  }
  // Each stage difficulty from 3 on has its own line. For tower 5 they give 65 at 3, 154 at 4, 260
  // at 5 and 355 at 6.
  if (g > 2) ReinforceStones(g > 5 ? 5 * tower + 60 * g - 30 : g == 5 ? 10 * tower + 210 : g == 4 ? 8 * tower + 114 : 7 * tower + 30);
  if (towersOwn && (g > 0 || tier == 12)) {   // the key to an other world
    // Stage difficulty 2 gives key 2 at tier 12 and key 1 at the other tiers. The condition above
    // keeps g - 1 from falling below 0.
    int world = tier == 12 ? g : g - 1, chance = tier == 12 ? 12 : 7;
    Wait("GetLastBossKillAndGet" + std::to_string(world), chance, chance, OtherWorldItem + world);
  }
  if (towersOwn) TowerBossMaterials(legends, step);
  else DungeonMaterials();
  double d = (difficulty + 1) * luck;
  Jewels({{JewelOfPotential, 0.4 * d}, {JewelOfChaos, 0.9 * d}},
         {{JewelOfFate, 0.5 * d}, {JewelOfChance, 0.55 * d}, {JewelOfAbyss, 0.6 * d}});
}
void MonsterLoot::TowerBossMaterials(int legends, int step) {
  static constexpr double parts[] = {2, 4, 6, 9, 12};
  // k rises to 12 at difficulty 4 and stays there up to 9; from 10 on it is just 1.
  double k = difficulty > 9 ? 1 : By(parts, difficulty), g = (stageDifficulty + 1) * luck;
  Demons(k, 0.5 * k);
  if (difficulty >= 2) {
    // Before luck this gives 2, 4, 6, 8 for difficulties 2 to 5, then one more each up to 12 at 9.
    // From 10 on k holds it at 1.
    double rare = luck * std::min<double>(k, difficulty > 5 ? difficulty + 3 : 2 * (difficulty - 1));
    if (Below(rare)) DropHere(DemonsBrightHorn);
    OneOf({{GoldenScroll, rare}, {ExperienceBook, 2 * rare}}, true);
  }
  if (tier == 12) OneOf({{LightningEnergy, 0.15 * g}, {SoulEnergy, 0.3 * g}});
  else OneOf({{EnergyOfTower(std::clamp(tier, 0, 11)), 0.25 * g}});
  CountQuest(static_cast<int>(QuestType::killedBoss));
  ShowDropsIfNothingCame(legends < 2 || (tower == 12 && towerDifficulty == 3), 0);
  // Reached by every boss of the tower's own, also by those that got no TowersGear. The rarity
  // follows the same border as there, but this is a plain roll without a wait.
  if (stageDifficulty > 0) RollGear(Necklace0000, {{stageDifficulty > 3 ? Legend : Unique, step * luck}});
}
void MonsterLoot::DungeonMaterials() {
  int d = difficulty;
  bool hard = d > 5;
  // At difficulty 3, tier 10 and luck 1, chance(15, 6, 0.3, 50) is 15 + 18 + 3 = 36. Above
  // difficulty 5 it is 50 for all tiers.
  auto chance = [&](double base, double perDifficulty, double perTower, double most) {
    return luck * (hard ? most : base + perDifficulty * d + perTower * tier);
  };
  OneOf({{GoldenCoinFragment, chance(15, 6, 0.3, 50)}});
  OneOf({{RedClawFragment, chance(15, 6, 0.3, 50)}});
  OneOf({{HaetaeMaskFragment, chance(4, 4, 0.2, 28)}});
  OneOf({{SturdyShield, chance(3, 3, 0.1, 20)}, {GoldenCrystal, chance(6, 6, 0.2, 39)}});
  if (hard) {
    OneOf({{ManaBracelet, 20 * luck}});
    OneOf({{LifeNecklace, 20 * luck}});
  } else {
    // The zeros for `most` aren't read, as hard is false here.
    OneOf({{ManaBracelet, chance(3, 3, 0.1, 0)}, {LifeNecklace, chance(6, 6, 0.2, 0)}});
  }
  OneOf({{RecoveryLyre, chance(3, 3, 0.1, 20)}});
  // Reaches 8 at difficulty 5 and stays there. At 1 it would be 0 and at 0 negative, so the next
  // line asks for 2 or more.
  double scroll = hard ? 8 : 2 * (d - 1);
  if (d >= 2) OneOf({{GoldenScroll, scroll * luck}, {ExperienceBook, 2 * scroll * luck}}, true);
}

// ---- bosses of other worlds; tier tells the world
void MonsterLoot::OfOtherBoss() {
  int step = stageDifficulty < 10 ? 2 : 1, g = stageDifficulty;
  for (int i = 0; i < 3; ++i) {
    HealthPotion();
    ManaPotion();
  }
  // Tiers 5, 8 and those above 9 have no table here and leave the potions and what follows below.
  if (tier < 5) WorldBoss(step);
  else if (tier == 6) StoneWorld();
  else if (tier == 7) DarkWorld();
  else if (tier == 9) DragonWorld();
  Wait(NameOf(WorldGear(Earring0000, tier, g)), step, step, WorldGear(Earring0000, tier));
  ItemCode necklace = g > 3 ? WorldGear(Necklace0000, tier) : Gear(Necklace0000, g > 1 ? Legend : Unique, 12);
  // Up to stage difficulty 3 the necklace is one of two, Unique or Legend. Adding 13 * g to the
  // name keeps 2 and 3 apart, which would otherwise wait under the same one.
  Wait(NameOf(g > 3 ? necklace : necklace + 13 * g), step, step, necklace);
  if (difficulty > 0) OneOf({{GoldenScroll, 2 * difficulty * luck}, {ExperienceBook, 4 * difficulty * luck}}, true);
}
static ItemCode AnyTier(ItemCode family, int rarity) { return Gear(family, rarity, RandomInt(0, 13)); }
void MonsterLoot::WorldBoss(int step) {
  struct Slot {
    ItemCode family;
    int uniques;
    double chance;
  };
  static constexpr Slot slots[] = {{Bow0000, 98, 0.8},   {Armor0000, 97, 0.8}, {Head0000, 96, 0.8},
                                   {Shoes0000, 96, 0.8}, {Ring0000, 95, 0.8},  {Earring0000, 95, 0.4}};
  int g = stageDifficulty;
  for (const Slot& slot : slots) {
    // Tries the tiers from 0 up and stops at the first hit, so low tiers come more often. With
    // 0.8, step 2 and luck 1 each try has 1.6. A count of 13 means no hit: then a Rare one comes
    // instead, but no earring.
    int found = 0;
    while (found < 13 && !Below(slot.chance * step * luck)) ++found;
    if (found < 13) DropHere(Gear(slot.family, RandomInt(0, 100) < slot.uniques ? Unique : Legend, found));
    else if (slot.family != Earring0000) DropHere(AnyTier(slot.family, Rare));
  }
  Wait(NameOf(WorldGear(Bow0000, tier, g)), step, step, WorldGear(Bow0000, tier));
  // Ten codes in a row belong to each world: tier 3 with g 4 is offset 34.
  ItemCode treasure = OtherWorldItem00 + (10 * tier + g);
  Wait(NameOf(treasure), 5, 5, treasure, 100);
  if (the<EquipmentManager>().weaponNum <= 2 && !the<InventoryManager>().ExistsInventoryItem(BowEmblem))
    Wait("BowEmblem", g < 6 ? 3 : 0, g < 6 ? 3 : 0, BowEmblem);
  static constexpr double stones[] = {0, 0, 75, 200, 350, 500, 600};
  // Stage difficulty 2 gives 75, 4 gives 350, and everything from 6 on 600.
  if (g > 1) ReinforceStones(static_cast<int>(By(stones, g)));
  static constexpr ItemCode energies[] = {FireEnergy, LightningEnergy, IceEnergy, SoulEnergy};
  // The condition also keeps the index inside the four energies; tier 4 rolls over all of them.
  if (tier < 4) OneOf({{energies[tier], 1.5 * (g + 1) * luck}});
  else Energies(0.5);
  static constexpr double parts[] = {3, 6, 9, 12, 15};
  double k = difficulty > 9 ? 1 : By(parts, difficulty), d = (difficulty + 1) * luck;
  Demons(k, 0.5 * k);
  // The cap matters at low difficulties: at 2 it is 2.5 although k is 9. From 7 to 9 k's 15
  // decides, from 10 on its 1.
  if (difficulty >= 2 && Below(luck * std::min(k, 2.5 * (difficulty - 1)))) DropHere(DemonsBrightHorn);
  Jewels({{JewelOfPotential, 0.4 * d}, {JewelOfChaos, 1.4 * d}}, {{JewelOfFate, d}, {JewelOfChance, 1.1 * d}, {JewelOfAbyss, 1.2 * d}});
}

void MonsterLoot::Relics(std::initializer_list<ItemCode> relics, int step) {
  for (ItemCode relic : relics) Wait(NameOf(relic), step, step, relic);
}
// A ring and an earring, mostly rare ones; below: the chances of unique and legend rings, an earring's are half of them.
void MonsterLoot::Jewelry(double unique, double legend) {
  double ring = Roll(), earring = Roll() * 2;
  // The numbers are limits on one roll, so legend includes unique's part: Jewelry(15, 25) at luck
  // 1 leaves 10 for Legend. An earring's roll of 10 counts as 20 and makes a Legend.
  auto rarity = [&](double roll) { return roll < unique * luck ? Unique : roll < legend * luck ? Legend : Rare; };
  DropHere(AnyTier(Ring0000, rarity(ring)));
  DropHere(AnyTier(Earring0000, rarity(earring)));
}

void MonsterLoot::DragonWorld() {
  for (ItemCode family : {Ring0000, Earring0000})
    for (int rarity : {Unique, Legend})
      if (Below(20 * luck)) DropHere(AnyTier(family, rarity));
  // Everything above 7 shares the case of 7; below 3 there is no relic.
  switch (std::min(stageDifficulty, 7)) {
    case 7: Relics({EyeOfDemonDragon}, 20); break;
    case 6: Relics({MagicBallOfDark}, 20); break;
    case 5: Relics({BookOfSoul}, 20); break;
    case 4: Relics({DragonsCore}, 30); break;
    case 3: Relics({DragonsFang, DragonsHorn, DragonsScale}, 15); break;
    default: break;
  }
  static constexpr double parts[] = {0, 0, 0, 20, 40};
  // Luck comes after the minimum and so lifts the cap too. Without it, difficulty 3 gives 10, 4
  // gives 15, and from 9 on it is 40.
  double k = By(parts, difficulty), d = (difficulty + 1) * luck, rare = luck * std::min(k, 5.0 * (difficulty - 1));
  Demons(k, 0);
  if (difficulty >= 2) OneOf({{DemonsEmblem, rare}, {DemonsBrightHorn, 2 * rare}}, true);
  Jewels({{JewelOfPotential, d}, {JewelOfChaos, 3 * d}}, {{JewelOfFate, d}, {JewelOfAbyss, 1.3 * d}});
}
void MonsterLoot::DarkWorld() {
  Jewelry(15, 25);
  static constexpr ItemCode relics[] = {CoreOfDarkOverlord, CupOfDarkOverLord,  FeatherOfDarkOverLord,
                                        HornOfDarkOverlord, SoulOfDarkOverLord, EyeOfDarkOverLord};
  // Stage difficulty 2 reads the first relic, 7 and above the last. Below 2 the index would be
  // negative, hence the condition.
  if (stageDifficulty > 1) Relics({relics[std::min(stageDifficulty, 7) - 2]}, stageDifficulty > 4 ? 20 : 25);
  static constexpr double parts[] = {0, 0, 10, 20, 30};
  // Before luck: 4 at difficulty 2, 12 at 4, and 30 from 9 on.
  double k = By(parts, difficulty), d = (difficulty + 1) * luck, rare = luck * std::min(k, 4.0 * (difficulty - 1));
  Demons(k, 0);
  if (difficulty >= 2) OneOf({{DemonsEmblem, rare}, {DemonsBrightHorn, 2 * rare}}, true);
  Jewels({{JewelOfPotential, 0.3 * d}, {JewelOfChaos, 0.6 * d}}, {{JewelOfFate, 2.6 * d}, {JewelOfChance, 2.9 * d}});
}
void MonsterLoot::StoneWorld() {
  Jewelry(10, 15);
  static constexpr double steps[] = {3, 5, 8, 12, 16}, parts[] = {1, 2, 3, 5, 7};
  // All six relics share one number of steps, 8 at difficulty 2 and 16 from 4 on.
  Relics({GoldenCrystal, OddDice, ManaBracelet, LifeNecklace, SturdyShield, RecoveryLyre}, static_cast<int>(By(steps, difficulty)));
  double d = (difficulty + 1) * luck;
  if (stageDifficulty > 0) OneOf({{MagicGlasses, stageDifficulty > 5 ? 3 * luck : 0.5 * d}});
  switch (std::min(stageDifficulty, 7)) {
    case 7: Relics({AncientJewel}, 5); break;
    case 6: Relics({AncientOfMask}, 5); break;
    case 5: Relics({AncientTreasure}, 5); break;
    case 4: Relics({AncientTriangle}, 8); break;
    case 3: Relics({DarknessEye}, 8); break;
    case 2: Relics({MagicStone, DimensionCube, DragonShield}, 3); break;
    case 1: Relics({WingCrystal, MoonCrystal}, 4); break;
    default: break;
  }
  Energies(0.5);
  // Below difficulty 2 the emblem's chance is 0, which makes Demons skip its roll; at 3 it is 3.
  Demons(By(parts, difficulty), difficulty >= 2 ? 1.5 * (difficulty - 1) : 0);
  OneOf({{HaetaeMaskFragment, 2 * (stageDifficulty + 1) * luck}});
  Jewels({{JewelOfPotential, 0.5 * d}, {JewelOfChaos, d}}, {{JewelOfFate, 0.5 * d}, {JewelOfEvolution, 0.6 * d}});
}
