// How strength and wealth grow with progress. Monsters, items, shops and quests share these.
#pragma once

namespace ScalingTables {
constexpr int kLevels = 1600, kTowerSteps = 330;
double LevelValue(int level);   // about 1.02 times more per level; a level beyond the table counts as its last
double TowerValue(int step);    // by tower + difficulty x 13
}   // namespace ScalingTables
