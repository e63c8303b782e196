// How strong a monster is, by its kind, the stage and the difficulty.
#include "core/reward_levels.h"
#include "core/scaling_tables.h"
#include "core/stage_manager.h"
#include "hero/body/player_info.h"
#include "monsters/chest_info.h"
#include "monsters/monster_action.h"
#include "platform/objects/random.h"
#include "platform/objects/scene.h"

namespace {
constexpr int kTowers = StageTables::towerNum;

using enum MonsterKind;

// Of these kinds: level + raise = L; health, attack and experience are a x L + b.
struct KindNumbers {
  MonsterKind kind;
  // Added to the level itself, so it also raises gold and the later scaling, not just the numbers
  // of this row.
  int raise;
  double health, healthBase, attack, attackBase, experience, experienceBase;
  // Lifts a lower difficulty to this one after the level has been worked out.
  int leastDifficulty = 0;
  bool carries = true;   // gold, Vyre, experience and items
};
// The order matters: a kind without a row falls back to the last row of its rank. Number 206 uses
// the row of 205, and a row added behind WorldBoss would become the new fallback for the bosses
// from 300 to 399.
constexpr KindNumbers kinds[] = {   // one without a row of its own has the last one of its rank
    {Plain, 0, 10, 37, 1.3, 4, 0.45, 3},
    {Special, 0, 19, 69, 1.72, 6, 2, 10},
    {LightSpecial, 0, 16, 61, 1.58, 5, 2, 10},
    {Undying, 0, 0, 1e22, 0, 999'900'000'000, 2, 10},
    {MonsterKind{4}, 10, 42, 140, 6.1, 9, 0, 0, 0, false},
    {MonsterKind{5}, 10, 32, 100, 5.3, 7, 0, 0, 0, false},
    {MonsterKind{6}, 0, 17, 70, 1.7, 6, 0, 0, 0, false},
    {MiddleBoss, 0, 145, 510, 4.1, 12, 45, 140},
    {MonsterKind{101}, 0, 140, 450, 3.6, 10, 45, 140},
    {ShieldGate, 0, 130, 420, 3.3, 8, 45, 140},
    {MonsterKind{104}, 0, 140, 580, 3.8, 10, 50, 150},
    {StrongMiddleBoss, 0, 145, 510, 4.1, 12, 50, 150},
    {MonsterKind{200}, 0, 320, 1200, 4.45, 22, 77, 320},
    {TowerBoss, 0, 320, 1200, 4.45, 22, 77, 320},
    {MonsterKind{202}, 0, 290, 1050, 4.15, 18, 77, 320},
    {BonusBoss, 0, 150, 600, 3.3, 12, 66, 280},
    {ChristmasBoss, 0, 100, 400, 3, 10, 66, 280},
    {MonsterKind{205}, 0, 320, 1200, 4.45, 22, 66, 280},
    {StormMage, 5, 435, 1600, 5.35, 22, 120, 600},
    {IceWizard, 5, 420, 1500, 4.95, 19, 120, 600},
    {StoneDevil, 10, 640, 3200, 5.5, 24, 120, 600},
    {ScytheReaper, 15, 1240, 9000, 6.5, 24, 120, 600, 2},
    {BowReaper, 15, 1160, 8600, 5.7, 22, 120, 600, 2},
    {StaffReaper, 15, 1080, 8000, 4.8, 18, 120, 600, 2},
    {DarkLord, 25, 770, 6000, 6.66, 20, 120, 600, 3},
    {DarkDragon, 30, 1100, 9000, 11.9, 30, 120, 600, 3},
    {SlimeBoss, 5, 160, 400, 3.6, 30, 70, 300},
    {WorldBoss, 5, 440, 1600, 5, 22, 120, 600}};
// An exact match wins; otherwise the last row of the same rank remains in usual. There is no row
// from 400 up, so kinds of the rank OwnNumbers must not get here: SetMonster keeps them out.
const KindNumbers& NumbersOf(MonsterKind kind) {
  const KindNumbers* usual = nullptr;
  for (const KindNumbers& row : kinds) {
    if (row.kind == kind) return row;
    if (RankOf(row.kind) == RankOf(kind)) usual = &row;
  }
  return *usual;
}

struct Difficulty {
  double health, attack, gold, experience;
};
// One row for each difficulty from 0 to 9, as factors on the base numbers. The clamps in
// ScaleNumbers and ChestInfo::Gold know this length and must change with it.
constexpr Difficulty difficulties[] = {{1, 1, 1, 1},
                                       {1.7, 1.5, 1.35, 1.56},
                                       {3.23, 1.9, 2.025, 2.808},
                                       {7.752, 2.8, 3.24, 6.7392},
                                       {25.5816, 5.6, 5.508, 21.5654},
                                       {89.5356, 11.2, 13.77, 86.26176},
                                       {134.3034, 15.68, 20.655, 172.5235},
                                       {201.4551, 21.952, 30.9825, 310.542},
                                       {302.18265, 30.7328, 46.47375, 558.9762},
                                       {453.273975, 43.02592, 69.710625, 1006.157}};

// The level grows faster than the stage from difficulty 3 on; each level more gives that much more experience.
struct Raised {
  int level;
  double experience;
};
// At difficulty 3, stage level 244 gives 244 + 10 + 5 = 259. That is 15 levels more, so experience
// is multiplied by 1 + 0.009 * 15 = 1.135. Below difficulty 3 nothing changes.
Raised RaisedLevel(int stageLevel, int difficulty) {
  int s = stageLevel, level = s;
  double share = 0.015;
  if (difficulty < 3) return {s, 1};
  if (difficulty == 3) level = s + static_cast<int>((s - 204) * 0.25) + 5, share = 0.009;
  else if (difficulty == 4) level = 2 * s - 249, share = 0.0115;
  else if (difficulty == 5) level = s + static_cast<int>((s - 340) * 1.8) + 96;
  else level = s + static_cast<int>(((difficulty - 12) * StageTables::levelsPerDifficulty + s) * 1.5) + 227;
  return {level, 1 + share * (level - s)};
}

// Each difficulty starts about where the one before stopped: the last tower of difficulty 0 gives
// kTowers + 11, the first of difficulty 1 kTowers + 12. Within difficulty 0 the two formulas meet
// at tower 6, with 18. Whoever changes one case should check its neighbours.
int MiddleBossVyres(int tower, int difficulty) {
  constexpr float n = kTowers;
  switch (difficulty) {
    case 0: return tower <= 6 ? 2 * tower + 6 : tower + 12;
    case 1: return tower + kTowers + 12;
    case 2: return static_cast<int>(0.5f * tower) + 2 * kTowers + 12;
    case 3: return static_cast<int>(0.25f * tower) + static_cast<int>(2.5f * n) + 12;
    case 4: return static_cast<int>(0.25f * tower) + static_cast<int>(2.75f * n) + 12;
    default: return static_cast<int>(0.2f * tower) + static_cast<int>((3 + 0.2f * (difficulty - 5)) * n) + 12;
  }
}
// Joined in the same way as the middle boss's amounts, but higher and steeper: difficulty 1 ends
// at 3 * kTowers + 11 and difficulty 2 begins at 3 * kTowers + 12.
int TowerBossVyres(int tower, int difficulty) {
  constexpr float n = kTowers;
  switch (difficulty) {
    case 0: return 2 * tower + 12;
    case 1: return tower + 2 * kTowers + 12;
    case 2: return static_cast<int>(0.5f * tower) + 3 * kTowers + 12;
    case 3: return static_cast<int>(0.5f * tower) + static_cast<int>(3.5f * n) + 12;
    case 4: return static_cast<int>(0.5f * tower) + 4 * kTowers + 12;
    default: return static_cast<int>(0.25f * tower) + static_cast<int>((4.5f + 0.25f * (difficulty - 5)) * n) + 12;
  }
}

// What grows with the tower. Beyond the first difficulty's levels everything grows more slowly.
struct Growth {
  int step;   // towers climbed
  // early is worked out from first, and members are initialised in the order of their declaration,
  // so first has to stand before it. early also holds on later difficulties while the level is
  // still below levelsPerDifficulty.
  bool first, early;
  double level, towers;
  Growth(int level, StageTables::Tower at)
      : step(static_cast<int>(at.type) + at.difficult * kTowers),
        first(at.difficult < 1),
        early(first || level < StageTables::levelsPerDifficulty) {
    this->level = Slowed(level, 0.25);
    // Past the first kTowers a tower counts for 0.4: a step of kTowers + 10 becomes kTowers + 4.
    towers = first || early ? step : kTowers + (step - kTowers) * 0.4;
  }
  // Levels above levelsPerDifficulty count only in part: 100 above it at pace 0.25 count as 25.
  double Slowed(int at, double pace) const {
    constexpr int full = StageTables::levelsPerDifficulty;
    return early ? at : full + (at - full) * pace;
  }
};
}   // namespace

// Begins a new life but sets no health or attack; the caller does that with the stage level it
// gets back.
int MonsterInfo::Revive(bool elite, bool haveItem) {
  auto& stages = the<StageManager>();
  eliteMonster = elite, itemDrop = haveItem, isAlive = true;
  // The old death may still be waiting to switch the object off, which would hide the revived
  // monster. The flags go back too, so that Disable doesn't end a death that is over.
  Stop("DeathRoutine");
  deathRoutineIng = deathCounted = false;
  difficultItem = stages.GetDifficultLevel();
  int stageLevel = stages.GetStageLevel();
  nowTowerStatus = StageManager::GetTowerTypeWithItemLevel(stageLevel);
  return stageLevel;
}
// The order is fixed: Revive, raised level, base numbers, what it carries, scaling, and health
// last. Each step reads what the ones before it have set.
void MonsterInfo::SetMonster(bool elite, bool haveItem) {
  int stageLevel = Revive(elite, haveItem);   // which sets the difficulty
  auto raised = RaisedLevel(stageLevel, difficultItem);
  level = raised.level;
  if (!IsBoss()) {
    object().SetScale(vec2(elite ? 1.14f : 1));
    // Only after Revive, since the elite's rim is drawn only while isAlive holds.
    SetMaterial("");
  }
  // Kinds with numbers of their own skip the table but are still scaled. ScaleNumbers multiplies
  // in place, so their numbers must be set afresh before each call.
  if (Rank() != MonsterRank::OwnNumbers) {
    SetBaseNumbers();
    SetCarried();
  }
  ScaleNumbers(raised.experience);
  curHP = maxHP;
  bleeds = {};
  if (!mAction) return;
  if (Rank() <= MonsterRank::MiddleBoss) mAction->SetAniPlaySpeed(AniSpeed());
  mAction->SetMonsterAction(true);
}

void MonsterInfo::SetBaseNumbers() {
  const KindNumbers& kind = NumbersOf(monType);
  level += kind.raise;
  // A plain monster at level 10 gets 10 * 10 + 37 = 137 health before any scaling.
  maxHP = BigInt(kind.health * level + kind.healthBase);
  amountPower = BigInt(kind.attack * level) + BigInt(kind.attackBase);
  haveExps = BigInt(kind.experience * level + kind.experienceBase);
  itemDrop = itemDrop && kind.carries;
  // Without items a lesser enemy gives no experience either; a boss keeps its own.
  if (!IsBoss() && !itemDrop) haveExps = 0;
  // These two have no fixed tower, so they take the stage's; MonsterLoot uses monTower as the tier
  // of its gear.
  if (monType == BonusBoss || monType == ChristmasBoss) monTower = the<StageManager>().GetTowerType(false);
  // A DarkLord met on difficulty 1 is scaled with row 3. Its level stays as difficulty 1 made it,
  // because RaisedLevel ran earlier.
  difficultItem = std::max(difficultItem, kind.leastDifficulty);
}

// Needs level and itemDrop as SetBaseNumbers leaves them. The amounts are cleared first, so
// nothing is carried over from an earlier life.
void MonsterInfo::SetCarried() {
  int tower = static_cast<int>(nowTowerStatus.type), hard = nowTowerStatus.difficult, d = difficultItem;
  haveGolds = 0, haveVyres = 0;
  if (!itemDrop) return;
  static constexpr int others[] = {35, 50, 70, 85, 100};
  switch (Rank()) {
    case MonsterRank::Plain:
      haveGolds = BigInt(0.4 * level) + 2;
      // The comparison gives 0 or 1 Vyre: on difficulty 3 the chance is 0.3 + 1.2 = 1.5 percent.
      haveVyres = RandomFloat(0, 100) < 0.1f * d + 1.2f;
      break;
    case MonsterRank::Special:
      haveGolds = BigInt(2.2 * level) + 12;
      haveVyres = RandomInt(0, 100) < (eliteMonster ? 2 * d + 20 : d + 6);
      break;
    case MonsterRank::MiddleBoss:
      // Compares the kinds by number: 100 to 102 get the smaller amount, 103 and above the larger.
      haveGolds = monType < StrongMiddleBoss ? 75 * level + 225 : 85 * level + 255;
      haveVyres = MiddleBossVyres(tower, hard);
      break;
    case MonsterRank::TowerBoss:
      haveGolds = monType < BonusBoss ? 200 * level + 600 : 160 * level + 460;
      haveVyres = TowerBossVyres(tower, hard);
      break;
    case MonsterRank::OtherBoss:
      haveGolds = monType == SlimeBoss ? 130 * level + 250 : 220 * level + 750;
      // The list covers difficulties 0 to 4, and the formula goes on from there: 100 at 4, then 10
      // * 5 + 60 = 110 at 5.
      haveVyres = monType == SlimeBoss ? 10 * d + 20 : d < 5 ? others[d] : 10 * d + 60;
      break;
    case MonsterRank::OwnNumbers: break;
  }
}

void MonsterInfo::ScaleNumbers(double experience) {
  Growth by(level, nowTowerStatus);
  if (Rank() != MonsterRank::OwnNumbers) {
    // A plain monster at level 100 on step 3, while growth is still early, gets 1 + 0.5 + 0.06 =
    // 1.56.
    double factor = 1 + 0.005 * by.level + (Rank() <= MonsterRank::MiddleBoss ? 0.02 : 0.022) * by.towers;
    maxHP = maxHP.Scaled(factor);
    haveExps = haveExps.Scaled(factor);
  }
  // The tower value follows the real step; only the factor beside it uses the slowed count.
  double towerValue = ScalingTables::TowerValue(by.step), towers = (by.early ? 0.06 : 0.065) * by.towers;
  const Difficulty& hard = difficulties[std::clamp(difficultItem, 0, 9)];
  maxHP =
      maxHP.Scaled(towerValue * (1 + 0.016 * by.Slowed(level, 0.2)) * (1 + towers) * ScalingTables::LevelValue(level)).Scaled(hard.health);
  // Attack takes the full level and step, without the slowing that health gets.
  amountPower = amountPower.Scaled(towerValue * (1 + 0.008 * level) * (1 + 0.03 * by.step)).Scaled(hard.attack);
  haveGolds = haveGolds.Scaled(towerValue * 0.9).Scaled(hard.gold);
  haveExps = haveExps.Scaled(towerValue * 0.88).Scaled(hard.experience);
  if (eliteMonster) maxHP *= 3, amountPower *= 2, haveGolds *= 6, haveExps *= 6;
  haveExps = haveExps.Scaled(experience);
}

// A chest has its own level and gold.
void ChestInfo::SetMonster(bool elite, bool haveItem) {
  int stageLevel = Revive(elite, haveItem), d = difficultItem;
  level = d < 6 ? StretchLevel(stageLevel, d)
                : stageLevel + 3 * (stageLevel + (special ? -d : d - 12) * StageTables::levelsPerDifficulty) + 232;
  amountPower = 0, haveExps = 0;
  maxHP = curHP = special ? 20 : 250;
  SetOpen(false);
}
// At level 100 the base is 42 * 100 + 140 = 4340. The difficulty factor comes from nowTowerStatus
// here, not from difficultItem as it does for monsters.
BigInt ChestInfo::Gold() const {
  Growth by(level, nowTowerStatus);
  BigInt gold = BigInt(42 * level + 140).Scaled(1 + 0.005 * by.level + (by.first ? 0.022 : 0.02) * by.towers);
  return gold.Scaled(ScalingTables::TowerValue(by.step) * 0.9).Scaled(difficulties[std::clamp(nowTowerStatus.difficult, 0, 9)].gold);
}

float MonsterInfo::AniSpeed() const {
  int hard = nowTowerStatus.difficult;
  static constexpr struct {
    float base, step, hardBase, elite;
  } speeds[] = {{1.1f, 0.08f, 1.6f, 1.2f}, {1.2f, 0.09f, 1.75f, 1.25f}, {1.25f, 0.09f, 1.8f, 1.2f}};
  // The three rows are for the ranks Plain, Special and MiddleBoss; higher ranks would share the
  // last one.
  auto& by = speeds[std::min(static_cast<int>(Rank()), 2)];
  // A plain monster reaches 1.1 + 0.08 * 5 = 1.5 at 5, then jumps to 1.6 + 0.03 = 1.63 at 6 and
  // grows more slowly. From 6 on, elites of each rank share the factor 1.25.
  float speed = hard < 6 ? by.base + by.step * hard : by.hardBase + 0.03f * (hard - 5);
  return eliteMonster ? speed * (hard < 6 ? by.elite : 1.25f) : speed;
}
