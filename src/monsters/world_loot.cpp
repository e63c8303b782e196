// What the common monsters of other worlds and those of Christmas leave. No quest counts them, and nothing they leave was waited for.
#include <algorithm>
#include "core/reward_levels.h"
#include "hero/bag/duration_system.h"
#include "hero/effect_manager.h"
#include "monsters/christmas_monster_info.h"
#include "monsters/monster_loot.h"
#include "monsters/other_world_monster_info.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(OtherWorldMonsterInfo, FIELDS(), OPERATIONS());
COMPONENT(ChristmasMonsterInfo, FIELDS(), OPERATIONS());

using enum ItemCode;

void MonsterLoot::EitherPotion() {
  // Of a hundred draws 0 to 47 give health, 48 to 95 mana and 96 to 99 both, so something is sure
  // to come.
  int which = RandomInt(0, 100);
  if (which < 48 || which > 95) HealthPotion();
  if (which > 47) ManaPotion();
}

void MonsterLoot::OfOtherWorldMonster() {
  // Luck, item level, tier and potion tier are all set anew here, before the first roll that uses
  // them. An active duration makes luck 1.3, otherwise it is 1.
  luck = the<DurationSystem>().GetValueDuration(DurationSystem::CheckType::DropPotion) >= 1 ? 1.3 : 1;
  // In 70 of 100 cases the level is lowered by one before it is compressed.
  itemLevel = CompressLevel(Below(70) ? monster.level - 1 : monster.level);
  // Drawn from 0 to 12 for each monster instead of following the tower.
  tier = RandomInt(0, 13);
  potionTier = ::PotionTier(std::min(towerDifficulty, 5), tower);
  if (monster.Rank() == MonsterRank::Plain) {
    for (ItemCode family : {Bow0000, Armor0000, Head0000, Shoes0000}) RollGear(family, {{Normal, 0.05 * luck}, {Rare, 0.1 * luck}});
    OneOf({{HpPotion0 + potionTier, 0.035 * luck}, {MpPotion0 + potionTier, 0.07 * luck}});
  } else if (monster.Rank() == MonsterRank::Special) {
    static constexpr double elites[] = {6.5, 6, 5.5, 5, 4.5, 4};
    bool elite = monster.eliteMonster;
    double m = elite ? luck * elites[std::clamp(difficulty, 0, 5)] : luck;
    for (ItemCode family : {Bow0000, Armor0000, Head0000, Shoes0000}) {
      // The bounds are cumulative, so with m = 1 Unique owns just the sliver from 2.1 to 2.12.
      RollGear(family, {{Normal, 1.1 * m}, {Rare, 2.1 * m}, {Unique, 2.12 * m}});
      // Raised once, after the bow: an elite at difficulty 0 with luck 1 rolls the bow with 6.5
      // and the other three families with 8.125.
      if (elite && family == Bow0000) m *= 1.25;
    }
    if (elite) EitherPotion();
    else OneOf({{HpPotion0 + potionTier, 0.2 * m}, {MpPotion0 + potionTier, 0.4 * m}});
  } else if (monster.Rank() == MonsterRank::MiddleBoss) {
    // Falls as difficulty rises: 4 times luck at 0, then 3, 2, and 1 from difficulty 3 on.
    double chance = luck * std::max(4 - difficulty, 1);
    for (ItemCode family : {Bow0000, Armor0000, Head0000, Shoes0000, Ring0000}) RollGear(family, {{Unique, chance}});
    RollGear(Earring0000, {{Unique, 0.5 * chance}});
    HealthPotion();
    ManaPotion();
    for (int i = 0; i < 2; ++i) {
      Drop(HpPotion0 + potionTier, RandomInt(1, 3));
      Drop(MpPotion0 + potionTier, RandomInt(1, 3));
    }
  }
}
void OtherWorldMonsterInfo::DropRewards() {
  DropCarried();
  MonsterLoot(*this).OfOtherWorldMonster();
}

void MonsterLoot::OfChristmasMonster() {
  // Bosses get nothing from this method; their gifts are in OfChristmasBoss.
  if (monster.IsBoss()) return;
  potionTier = ::PotionTier(std::min(towerDifficulty, 5), tower);
  if (monster.eliteMonster) {
    EitherPotion();
  } else {
    if (Below(25 * luck)) HealthPotion();
    if (Below(25 * luck)) ManaPotion();
  }
  Drop(Snowflake);
  if (RandomInt(0, 100) < 5) Drop(Snowflake);
}
void MonsterLoot::EitherGear(ItemCode first, ItemCode second) {
  // One roll decides both the item and its grade. With luck 1, below 2 gives the first family with
  // the 2000 offset, 2 to 4 the second; 4 to 52 gives the first with 1000 and the rest the second.
  // So each family gets half, and one piece drops in any case.
  double roll = Roll();
  if (roll < 4 * luck) DropHere((roll < 2 * luck ? first : second) + (2000 + tier));
  else DropHere((roll < 52 ? first : second) + (1000 + tier));
}
void MonsterLoot::OfChristmasBoss() {
  int g = stageDifficulty;
  // Above difficulty 2 stones replace the bow or armour. With tower 2 that makes 38 at difficulty
  // 3, 90 at 4 and 238 at 6.
  if (g > 2) ReinforceStones(g > 5 ? 70 * g + 4 * tower - 190 : g == 5 ? 6 * tower + 150 : g == 4 ? 5 * tower + 80 : 4 * tower + 30);
  else EitherGear(Bow0000, Armor0000);
  EitherGear(Head0000, Shoes0000);
  EitherGear(Ring0000, Earring0000);
  static constexpr ItemCode gifts[] = {JewelOfFate,   JewelOfChaos,    JewelOfPotential,   SoulEnergy,         FireEnergy,
                                       IceEnergy,     LightningEnergy, DemonsFang,         DemonsHorn,         DemonsCore,
                                       DemonsBone,    DemonsEmblem,    GoldenCoinFragment, HaetaeMaskFragment, SturdyShield,
                                       GoldenCrystal, ManaBracelet,    LifeNecklace,       RecoveryLyre,       OddDice};
  // The bound must match the number of gifts, and the three jewels must stay in front, since the
  // next line gives the item level to indexes 0 to 2.
  int gift = RandomInt(0, 20);
  Drop(gifts[gift], 1, gift < 3 ? itemLevel : 1);   // jewels are of this place
  OneOf({{ExperienceBook, 10 * luck}, {GoldenScroll, 20 * luck}}, true);
  // The luck part is cut to a whole number: luck 1.3 adds 3, which makes 5 to 9 flakes, each
  // dropped by itself.
  for (int flakes = RandomInt(2, 7) + static_cast<int>(3 * luck); flakes > 0; --flakes) DropHere(Snowflake);
}
void ChristmasMonsterInfo::DropRewards() {
  DropCarried();
  // Three balls in 49 of 100 cases, otherwise two.
  for (int more = RandomInt(0, 100) > 50 ? 3 : 2; more > 0; --more) the<EffectManager>().CreateVyreBall(object().Position(), 1);
  MonsterLoot(*this).OfChristmasMonster();
}
