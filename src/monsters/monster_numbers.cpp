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

// Of these kinds: level + raise = L; health, attack and experience are a x L + b.
struct MonsterKind {
  int first, last, raise;
  double health, healthBase, attack, attackBase, experience, experienceBase;
  bool carries = true;   // gold, Vyre, experience and items
};
constexpr MonsterKind kinds[] = {   // the first that fits
    {0, 0, 0, 10, 37, 1.3, 4, 0.45, 3},
    {1, 1, 0, 19, 69, 1.72, 6, 2, 10},
    {2, 2, 0, 16, 61, 1.58, 5, 2, 10},
    {3, 3, 0, 0, 1e22, 0, 999'900'000'000, 2, 10},
    {4, 4, 10, 42, 140, 6.1, 9, 0, 0, false},
    {5, 5, 10, 32, 100, 5.3, 7, 0, 0, false},
    {6, 99, 0, 17, 70, 1.7, 6, 0, 0, false},
    {100, 100, 0, 145, 510, 4.1, 12, 45, 140},
    {101, 101, 0, 140, 450, 3.6, 10, 45, 140},
    {102, 102, 0, 130, 420, 3.3, 8, 45, 140},
    {104, 104, 0, 140, 580, 3.8, 10, 50, 150},
    {103, 199, 0, 145, 510, 4.1, 12, 50, 150},
    {202, 202, 0, 290, 1050, 4.15, 18, 77, 320},
    {203, 203, 0, 150, 600, 3.3, 12, 66, 280},
    {204, 204, 0, 100, 400, 3, 10, 66, 280},
    {200, 201, 0, 320, 1200, 4.45, 22, 77, 320},
    {205, 299, 0, 320, 1200, 4.45, 22, 66, 280},
    {301, 301, 5, 435, 1600, 5.35, 22, 120, 600},
    {302, 302, 5, 420, 1500, 4.95, 19, 120, 600},
    {303, 303, 10, 640, 3200, 5.5, 24, 120, 600},
    {304, 304, 15, 1240, 9000, 6.5, 24, 120, 600},
    {305, 305, 15, 1160, 8600, 5.7, 22, 120, 600},
    {306, 306, 15, 1080, 8000, 4.8, 18, 120, 600},
    {333, 333, 25, 770, 6000, 6.66, 20, 120, 600},
    {340, 340, 30, 1100, 9000, 11.9, 30, 120, 600},
    {390, 390, 5, 160, 400, 3.6, 30, 70, 300},
    {300, 399, 5, 440, 1600, 5, 22, 120, 600}};

struct Difficulty {
  double health, attack, gold, experience;
};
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
  bool first, early;
  double level, towers;
  Growth(int level, StageTables::Tower at)
      : step(static_cast<int>(at.type) + at.difficult * kTowers),
        first(at.difficult < 1),
        early(first || level < StageTables::levelsPerDifficulty) {
    this->level = Slowed(level, 0.25);
    towers = first || early ? step : kTowers + (step - kTowers) * 0.4;
  }
  double Slowed(int at, double pace) const {
    constexpr int full = StageTables::levelsPerDifficulty;
    return early ? at : full + (at - full) * pace;
  }
};
}   // namespace

int MonsterInfo::Revive(bool elite, bool haveItem) {
  auto& stages = the<StageManager>();
  eliteMonster = elite, itemDrop = haveItem, isAlive = true;
  Stop("DeathRoutine");
  deathRoutineIng = deathCounted = false;
  difficultItem = stages.GetDifficultLevel();
  int stageLevel = stages.GetStageLevel();
  nowTowerStatus = StageManager::GetTowerTypeWithItemLevel(stageLevel);
  return stageLevel;
}
void MonsterInfo::SetMonster(bool elite, bool haveItem) {
  int stageLevel = Revive(elite, haveItem);   // which sets the difficulty
  auto raised = RaisedLevel(stageLevel, difficultItem);
  level = raised.level;
  if (monType < 100) {
    object().SetScale(vec2(elite ? 1.14f : 1));
    SetMaterial("");
  }
  if (monType < 400) {
    SetBaseNumbers();
    SetCarried();
  }
  ScaleNumbers(raised.experience);
  curHP = maxHP;
  bleeds = {};
  if (!mAction) return;
  if (monType < 200) mAction->SetAniPlaySpeed(AniSpeed());
  mAction->SetMonsterAction(true);
}

void MonsterInfo::SetBaseNumbers() {
  const MonsterKind& kind =
      *std::find_if(std::begin(kinds), std::end(kinds), [this](auto& k) { return monType >= k.first && monType <= k.last; });
  level += kind.raise;
  maxHP = BigInt(kind.health * level + kind.healthBase);
  amountPower = BigInt(kind.attack * level) + BigInt(kind.attackBase);
  haveExps = BigInt(kind.experience * level + kind.experienceBase);
  itemDrop = itemDrop && kind.carries;
  if (monType < 100 && !itemDrop) haveExps = 0;
  if (monType == 203 || monType == 204) monTower = the<StageManager>().GetTowerType(false);
  if (monType >= 304 && monType <= 306) difficultItem = std::max(difficultItem, 2);
  if (monType == 333 || monType == 340) difficultItem = std::max(difficultItem, 3);
}

void MonsterInfo::SetCarried() {
  int tower = static_cast<int>(nowTowerStatus.type), hard = nowTowerStatus.difficult, d = difficultItem;
  haveGolds = 0, haveVyres = 0;
  if (!itemDrop) return;
  if (monType == 0) {
    haveGolds = BigInt(0.4 * level) + 2;
    haveVyres = RandomFloat(0, 100) < 0.1f * d + 1.2f;
  } else if (monType < 100) {
    haveGolds = BigInt(2.2 * level) + 12;
    haveVyres = RandomInt(0, 100) < (eliteMonster ? 2 * d + 20 : d + 6);
  } else if (monType < 200) {
    haveGolds = monType <= 102 ? 75 * level + 225 : 85 * level + 255;
    haveVyres = MiddleBossVyres(tower, hard);
  } else if (monType < 300) {
    haveGolds = monType <= 202 ? 200 * level + 600 : 160 * level + 460;
    haveVyres = TowerBossVyres(tower, hard);
  } else if (monType == 390) {
    haveGolds = 130 * level + 250;
    haveVyres = 10 * d + 20;
  } else {
    static constexpr int vyres[] = {35, 50, 70, 85, 100};
    haveGolds = 220 * level + 750;
    haveVyres = d < 5 ? vyres[d] : 10 * d + 60;
  }
}

void MonsterInfo::ScaleNumbers(double experience) {
  Growth by(level, nowTowerStatus);
  if (monType < 400) {
    double factor = 1 + 0.005 * by.level + (monType < 200 ? 0.02 : 0.022) * by.towers;
    maxHP = maxHP.Scaled(factor);
    haveExps = haveExps.Scaled(factor);
  }
  double towerValue = ScalingTables::TowerValue(by.step), towers = (by.early ? 0.06 : 0.065) * by.towers;
  const Difficulty& hard = difficulties[std::clamp(difficultItem, 0, 9)];
  maxHP =
      maxHP.Scaled(towerValue * (1 + 0.016 * by.Slowed(level, 0.2)) * (1 + towers) * ScalingTables::LevelValue(level)).Scaled(hard.health);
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
BigInt ChestInfo::Gold() const {
  Growth by(level, nowTowerStatus);
  BigInt gold = BigInt(42 * level + 140).Scaled(1 + 0.005 * by.level + (by.first ? 0.022 : 0.02) * by.towers);
  return gold.Scaled(ScalingTables::TowerValue(by.step) * 0.9).Scaled(difficulties[std::clamp(nowTowerStatus.difficult, 0, 9)].gold);
}

float MonsterInfo::AniSpeed() const {
  int hard = nowTowerStatus.difficult, band = monType == 0 ? 0 : monType < 100 ? 1 : 2;
  static constexpr struct {
    float base, step, hardBase, elite;
  } speeds[] = {{1.1f, 0.08f, 1.6f, 1.2f}, {1.2f, 0.09f, 1.75f, 1.25f}, {1.25f, 0.09f, 1.8f, 1.2f}};
  auto& by = speeds[band];
  float speed = hard < 6 ? by.base + by.step * hard : by.hardBase + 0.03f * (hard - 5);
  return eliteMonster ? speed * (hard < 6 ? by.elite : 1.25f) : speed;
}
