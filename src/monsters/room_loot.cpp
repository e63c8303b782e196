// What plain and special monsters and the middle bosses leave.
#include <algorithm>
#include "core/stage_manager.h"
#include "hero/quest_manager.h"
#include "monsters/monster_loot.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"

using enum ItemCode;

void MonsterLoot::OfPlainMonster() {
  static constexpr double normal[] = {0.1, 0.075, 0.06, 0.04, 0.025, 0.005}, rare[] = {0.15, 0.14, 0.125, 0.11, 0.1, 0.08};
  // Clamped to the six columns of both tables: a difficulty of 9 reads the last ones, 0.005 and
  // 0.08.
  int g = std::clamp(stageDifficulty, 0, 5);
  // The bounds are cumulative on one roll, so Rare owns just the gap above Normal: at g = 0 and
  // luck 1 that is 0.1 to 0.15, at g = 5 it is 0.005 to 0.08.
  for (ItemCode family : {Bow0000, Armor0000, Head0000, Shoes0000}) RollGear(family, {{Normal, luck * normal[g]}, {Rare, luck * rare[g]}});
  OneOf({{HpPotion0 + potionTier, 0.025 * luck}, {MpPotion0 + potionTier, 0.05 * luck}});
  if (Below(1.25 * luck)) EvilStone();
  CountQuest(static_cast<int>(QuestType::killedMonster));
}

void MonsterLoot::OfSpecialMonster() {
  static constexpr double elites[] = {6.5, 6, 5.5, 5, 4.5, 4, 3.8, 3.6};
  bool elite = monster.eliteMonster;
  // The elite factor falls from 6.5 at difficulty 0 or below to 3.6 at 7, then stays at 3.5; the
  // test against 8 keeps the index inside the table.
  double m = !elite ? luck : luck * (difficulty < 8 ? elites[std::max(difficulty, 0)] : 3.5);
  // Beyond the second difficulty a unique item is mostly a stone instead.
  auto gear = [&](ItemCode family, double normal, double rare, double unique, double luck) {
    // One roll serves both the stone test and RollGear, so a stone takes the place of exactly the
    // roll that would have been unique. The parameter luck hides the member, and callers pass the
    // scaled m.
    double roll = Roll();
    if (roll >= luck * rare && roll < luck * unique && difficulty > 2 && RandomInt(0, 10) < 7) Drop(ReinforceStone);
    else RollGear(family, roll, {{Normal, luck * normal}, {Rare, luck * rare}, {Unique, luck * unique}});
  };
  // The generous odds hold for item levels up to 2 and end once three rare bows have been counted.
  if (int bows = Preferences::GetInt("FirstBows"); itemLevel <= 2 && bows <= 2) {   // the first bows come soon
    double roll = Roll();
    // Just the rare band, 2.4m up to 10m, moves the counter; a normal bow leaves it alone. The
    // roll is drawn beforehand so that count and drop agree.
    if (roll >= 2.4 * m && roll < 10 * m) Preferences::SetInt("FirstBows", bows + 1);
    RollGear(Bow0000, roll, {{Normal, 2.4 * m}, {Rare, 10 * m}});
  } else {
    gear(Bow0000, 1.4, 2.6, 2.615, m);
  }
  // Raised after the bow was rolled, so the bow keeps the lower factor. An elite at difficulty 0
  // with luck 1 goes from 6.5 to 8.125, and its potions are then rolled with four times that.
  if (elite) m *= 1.25;
  gear(Armor0000, 1.4, 2.5, 2.513, m);
  gear(Head0000, 1.4, 2.6, 2.613, m);
  gear(Shoes0000, 1.4, 2.5, 2.513, m);
  gear(Ring0000, 0.4, 0.8, 0.804, m);
  gear(Earring0000, 0.25, 0.5, 0.504, m);
  SpecialPotions(elite ? 4 * m : m, elite);
  CountQuest(static_cast<int>(elite ? QuestType::killedEliteMonster : QuestType::killedSpMonster));
}
void MonsterLoot::SpecialPotions(double m, bool elite) {
  ItemCode health = HpPotion0 + potionTier, mana = MpPotion0 + potionTier;
  int given = Preferences::GetInt("FirstPotions");
  // The higher early odds need all three conditions; the counter rises when a potion really came,
  // so empty rolls don't use up the thirty.
  if (towerDifficulty <= 0 && tower < 3 && given < 30) {
    if (OneOf({{mana, 10 * m}, {health, 18 * m}})) Preferences::SetInt("FirstPotions", given + 1);
  } else {
    OneOf({{mana, 0.55 * m}, {health, 1.1 * m}});
  }
  // The chance grows with difficulty: m = 1 at difficulty 4 gives 0.015. The offset 0 to 2 picks
  // one of three neighbouring codes.
  if (Below(m * (difficulty + 1) * 0.003)) Drop(JewelOfPotential + RandomInt(0, 3));
  if (Below(22 * m)) EvilStone();
  if (!elite) return;
  if (Below(0.6 * m)) EvilStone();
  OneOf({{health, 0.075 * m}, {mana, 0.15 * m}});
}

// The first unique bow of all comes with one of the first two bosses, or nearly.
void MonsterLoot::FirstBow(int& uniques, int step) {
  int kills = Preferences::GetInt("FirstBossKill");
  // The special try needs tier 0, fewer than two earlier tries and no bow won this way yet;
  // otherwise the bow is handled by WaitForGear like the other gear.
  if (tier != 0 || kills > 1 || Preferences::GetInt("GetBossItem") != 0) {
    uniques += WaitForGear(Bow0000, Unique, step, 13 * difficulty + tier);
    return;
  }
  // Counted before the roll, so a miss uses up a try too.
  Preferences::SetInt("FirstBossKill", kills + 1);
  const ItemCode bow = Gear(Bow0000, Unique, tier);
  std::string counter = NameOf(bow);
  if (Below(50 * luck)) {
    DropHere(bow);
    Preferences::SetInt(counter, 0);
    Preferences::SetInt("GetBossItem", 1);
    ++uniques;
  } else {
    // A miss is credited to the count kept under the bow's own name: two misses add 100 in all.
    Preferences::SetInt(counter, Preferences::GetInt(counter) + 50);
  }
}
void MonsterLoot::OfMiddleBoss() {
  static constexpr int steps[] = {3, 2, 2};
  // Thirteen numbers per difficulty keep the counters of equal tiers apart: difficulty 2 with tier
  // 4 gives 30.
  int step = difficulty < 3 ? steps[std::max(difficulty, 0)] : 1, counterTier = 13 * difficulty + tier, uniques = 0;
  RollGear(Bow0000, {{Normal, 20}, {Rare, 70 * luck}});
  FirstBow(uniques, step);
  RollGear(Armor0000, {{Normal, 15 * luck}, {Rare, 50 * luck}});
  uniques += WaitForGear(Armor0000, Unique, step, counterTier);
  for (ItemCode family : {Head0000, Shoes0000, Ring0000}) {
    RollGear(family, {{Normal, 20 * luck}, {Rare, 50 * luck}});
    uniques += WaitForGear(family, Unique, step, counterTier);
  }
  uniques += WaitForGear(Earring0000, Unique, step, counterTier, 9);

  // At least one potion comes: both in 1 of 6 cases, health alone in 10 of 18 and mana alone in 5
  // of 18. The second draw is skipped when both is already true.
  bool both = RandomInt(0, 6) == 0, health = both || RandomInt(0, 3) > 0;
  if (health) HealthPotion();
  if (both || !health) ManaPotion();
  EvilStone();
  EvilStone(RandomInt(1, 3));
  if (monster.monType >= MonsterKind::StrongMiddleBoss) {
    EvilStone(2);
    HealthPotion();
  } else {
    EvilStone();
    ManaPotion();
  }

  auto& stage = the<StageManager>();
  // In the other world the stage's level counts, elsewhere the tower's. Up to 2 there are no
  // stones; with tower 2, level 3 gives 21 and level 6 gives 139.
  int hard = stage.nowStatusInOtherWorld ? stage.GetDifficultLevel() : towerDifficulty;
  if (hard > 2)
    ReinforceStones(hard > 5    ? 24 * hard + 2 * tower - 9
                    : hard == 5 ? 4 * tower + 99
                    : hard == 4 ? 4 * tower + 51
                                : 3 * tower + 15,
                    hard > 3);
  static constexpr double demons[] = {1, 2, 3, 3.5};
  double d = luck * (difficulty < 4 ? demons[std::max(difficulty, 0)] : 4);
  OneOf({{DemonsFang, d}, {DemonsHorn, 2 * d}}, true);
  OneOf({{DemonsCore, d}, {DemonsBone, 2 * d}}, true);
  OneOf({{JewelOfFate, 0.1 * luck}, {JewelOfChaos, 0.2 * luck}, {JewelOfPotential, 0.3 * luck}}, true);
  CountQuest(static_cast<int>(QuestType::killedMiddleBoss));
  ShowDropsIfNothingCame(uniques <= 1, 1);
}
