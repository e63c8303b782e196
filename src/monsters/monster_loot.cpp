/*
 * Rolls what a dead enemy leaves and puts it on the floor. DropRewards hands out the carried gold,
 * Vyre and experience, then builds one MonsterLoot from the enemy and lets its rank choose the set
 * of rolls. The constructor fixes luck, item level and tiers once, so the rolls for that death
 * share them. Some rolls pick from a list of thresholds; others keep a counter in Preferences that
 * raises the chance after each miss. The enemy must still have its room, because Drop looks for a
 * place inside it.
 */
#include "monsters/monster_loot.h"
#include <algorithm>
#include "core/reward_levels.h"
#include "core/stage_manager.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/duration_system.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/owned.h"
#include "hero/quest_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"

// The bonuses are added up, not multiplied: 0.2 and 0.15 together make 1.35, which turns a chance
// of 10 percent into 13.5.
static double HerosLuck() {
  return 1 + (the<DurationSystem>().GetValueDuration(DurationSystem::CheckType::DropPotion) >= 1 ? 0.2 : 0) +
         (Owned::haveHolyArcher0 ? 0.15 : 0) + (Owned::haveHolyArcher1 ? 0.2 : 0) + (Owned::haveGoldArcher0 ? 0.25 : 0) +
         (Owned::haveChristmasArcher ? 0.1 : 0) + the<ArtifactManager>().amountDropPlusPer;
}
MonsterLoot::MonsterLoot(const MonsterInfo& monster)
    : monster(monster), luck(HerosLuck()), tier(monster.monTower), difficulty(monster.difficultItem) {
  tower = static_cast<int>(monster.nowTowerStatus.type), towerDifficulty = monster.nowTowerStatus.difficult;
  // Four times in five the item is based on one level below the enemy's.
  itemLevel = CompressLevel(Below(80) ? monster.level - 1 : monster.level);
  potionTier = ::PotionTier(towerDifficulty, tower);
  stageDifficulty = the<StageManager>().GetDifficultLevel();
}

// Ends just short of 100, so Below(100) is certain, while Below(0) fails even on a roll of 0.
double MonsterLoot::Roll() { return RandomFloat(0, 99.9999f); }
void MonsterLoot::Drop(ItemCode item, int count, int level) {
  the<EffectManager>().CreateDropItem(monster.nowRoom, monster.RandomItemDropPosition(), level, item, count, false);
}
// One roll for the whole list, so the limits are cumulative and must rise: with 10 and 25, a roll
// of 12 gives the second item, whose real chance is 15 percent. A roll past the last limit leaves
// nothing.
bool MonsterLoot::OneOf(std::initializer_list<Choice> choices, bool here) {
  double roll = Roll();
  for (auto& choice : choices)
    if (roll < choice.below) {
      Drop(choice.item, 1, here ? itemLevel : 1);
      return true;
    }
  return false;
}
void MonsterLoot::RollGear(ItemCode family, double roll, std::initializer_list<Range> ranges) {
  for (auto& range : ranges)
    if (roll < range.below) return DropHere(Gear(family, range.rarity, tier));
}

// With luck 1, base 2 and step 1 the chance goes 2, 3, 4 percent until the item comes, and then
// starts again at 2. Luck multiplies the waiting part as well; most limits only the counter.
bool MonsterLoot::Waited(const std::string& counter, double base, int step, int most) {
  int waited = Preferences::GetInt(counter);
  bool came = Below(luck * (base + waited));
  Preferences::SetInt(counter, came ? 0 : std::min(waited + step, most));
  return came;
}
MonsterLoot::Pity MonsterLoot::Wait(const std::string& counter, double base, int step, ItemCode item, int most, int patience) {
  // Read before Waited, which sets the counter back on success. patience is compared with the
  // counter, not with the number of tries: at step 2 and patience 8 it takes five misses, 10 > 8.
  int waited = Preferences::GetInt(counter);
  bool came = Waited(counter, base, step, most);
  if (came) DropHere(item);
  return {came, waited > patience};
}
int MonsterLoot::WaitForGear(ItemCode family, int rarity, int step, int counterTier, int patience) {
  // The step is also the base chance. The counter is named after counterTier but the gear is of
  // the enemy's tier, so tiers that pass the same counterTier share one wait.
  Pity pity = Wait(NameOf(Gear(family, rarity, counterTier)), step, step, Gear(family, rarity, tier), 1 << 30, patience);
  return pity.came ? 1 : pity.longWaited ? -1 : 0;
}

// Every 100 points are a stone; what is left over counts for the next time.
void MonsterLoot::ReinforceStones(int points, bool pairs) {
  // chance pays for the stones and left is what gets saved. With 150 points and luck 1.2, chance
  // is 180: one stone is certain, then 80 and 50 remain. A miss saves 50; a second stone brings
  // left to -50, saved as 0.
  double left = Preferences::GetInt("ReinforceStone") + points, chance = luck * left;
  while (chance >= 0 && Below(chance)) {
    int count = pairs && chance > 199.9999 ? 2 : 1;
    Drop(ItemCode::ReinforceStone, count);
    chance -= 100 * count, left -= 100 * count;
  }
  Preferences::SetInt("ReinforceStone", std::max(static_cast<int>(left), 0));
}

void MonsterLoot::CountQuest(int type) { the<QuestManager>().PlusQuestCurNum(stageDifficulty, tier, static_cast<QuestType>(type), 1); }

// After bad luck the portal tells what this tower can drop.
void MonsterLoot::ShowDropsIfNothingCame(bool nothingCame, int floorsBelowTop) {
  auto& stage = the<StageManager>();
  auto home = stage.tower;
  if (nothingCame && !stage.nowStatusInOtherWorld && home.floor == StageTables::towerMaxFloor[static_cast<int>(home.type)] - floorsBelowTop)
    Tell(LittleCame{});
}

void MonsterInfo::DropCarried() {
  auto& effects = the<EffectManager>();
  vec2 here = object().Position();
  if (haveGolds > 0) effects.CreateGoldBall(here, haveGolds);
  if (haveVyres >= 1) effects.CreateVyreBall(here, haveVyres);
  if (haveExps > 0) the<PlayerInfo>().GetExps(haveExps);
}
void MonsterInfo::DropRewards() {
  DropCarried();
  switch (Rank()) {
    case MonsterRank::Plain: return MonsterLoot(*this).OfPlainMonster();
    case MonsterRank::Special: return MonsterLoot(*this).OfSpecialMonster();
    case MonsterRank::MiddleBoss: return MonsterLoot(*this).OfMiddleBoss();
    case MonsterRank::TowerBoss: return MonsterLoot(*this).OfTowerBoss();
    case MonsterRank::OtherBoss: return MonsterLoot(*this).OfOtherBoss();
    case MonsterRank::OwnNumbers: return;
  }
}
