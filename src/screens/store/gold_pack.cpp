/*
 * Turns a stage level into an amount of gold. The constructor finds tower, difficulty and floor
 * and from them the worth of a unit; Amount multiplies it by the tower's value and the pack's
 * units.
 */
#include "screens/store/gold_pack.h"
#include <algorithm>
#include "core/scaling_tables.h"
#include "core/stage_manager.h"
#include "platform/devices/storage.h"

GoldPack::GoldPack(bool granted) {
  using Tables = StageTables;
  int level = StageManager::StoredHighLevel() + 1;
  auto stage = StageManager::GetTowerTypeWithItemLevel(level);
  tower = static_cast<int>(stage.type), difficulty = stage.difficult;
  // Beyond the last tower's end the next difficulty begins at tower 0; at the highest one the
  // floor is capped instead.
  bool pastLastFloor = tower == Tables::towerNum - 1 && level > Tables::towerDifficultMax + Tables::levelsPerDifficulty * difficulty;
  if (pastLastFloor && difficulty + 1 < Tables::DifficultLvMax) tower = 0, ++difficulty;
  floor = std::min(level - Tables::levelsPerDifficulty * difficulty - Tables::towerAccumFloor[tower], Tables::towerMaxFloor[tower]);

  struct {
    double first, second;
  } static constexpr factors[] = {{1, 1}, {1.35, 1}, {2.025, 1}, {3.24, 1.1}, {5.508, 1.4}, {13.77, 1.7}, {24.786, 2.1}, {44.6148, 2.6}};
  static constexpr double announced[] = {20.655, 30.9825};
  // At difficulty 6 the factor is 20.655 when announced and 24.786 when granted.
  double first = difficulty > 5 && !granted ? announced[difficulty - 6] : factors[difficulty].first;
  // Level 1 in tower 0 at difficulty 0 gives 395, scaled by 1.005.
  worth = BigInt(95 * level + 300).Scaled(1 + 0.005 * level + 0.022 * (tower + 12 * difficulty));
  worth = BigInt(worth.AsDouble() * first * factors[difficulty].second);
}
BigInt GoldPack::Amount(int pack) const {
  return BigInt(ScalingTables::TowerValue(tower + StageTables::towerNum * difficulty) * worth.AsDouble() * units[pack]);
}
