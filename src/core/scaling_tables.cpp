/*
 * Fills two growth tables at program start and reads them with the index clamped to their ends, so
 * a negative or too large one is harmless.
 */
#include "core/scaling_tables.h"
#include <algorithm>
#include <array>
#include <cmath>

static const auto levelValues = [] {
  std::array<double, ScalingTables::kLevels> values;
  double exact = 1;
  // exact is carried on unrounded, so the rounding errors don't add up. Entry 0 is already 1.02.
  for (double& value : values) exact *= 1.02, value = std::round(exact * 1e4) / 1e4;
  return values;
}();

static const auto towerValues = [] {
  std::array<double, ScalingTables::kTowerSteps> values;
  values[0] = 1;
  for (int i = 1; i < ScalingTables::kTowerSteps; ++i)
    values[i] = values[i - 1] * (i < 36 ? 1.25 : i < 38 ? 1.2 : i < 40 ? 1.15 : i < 42 ? 1.1 : 1.05);
  return values;
}();

double ScalingTables::LevelValue(int level) { return levelValues[std::clamp(level, 0, kLevels - 1)]; }
double ScalingTables::TowerValue(int step) { return towerValues[std::clamp(step, 0, kTowerSteps - 1)]; }
