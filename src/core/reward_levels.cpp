/*
 * Works out item levels and potion tiers from stage level, difficulty and tower, by integer steps
 * without any state.
 */
#include "core/reward_levels.h"
#include <algorithm>
#include "core/stage_tables.h"

constexpr int M = StageTables::towerDifficultMax;

int StretchLevel(int level, int difficult) {
  if (difficult >= 5) return 3 * level - 10 * M + 46;
  if (difficult == 4) return 2 * level - 4 * M + 3;
  if (difficult == 3) return level + (level - 3 * M - 15) / 4 + 5;
  return level;
}

// Single precision and the odd last digit decide where a level tips over.
int CompressLevel(int level, float further) {
  // Level 500 has half = 150: 250 + 100 * 0.60001 gives 310, and the part above 300 shrinks again
  // to 306.
  auto above = [&](int floor, int value, float factor) { return floor + static_cast<int>(static_cast<float>(value) * factor); };
  if (level > 200) {
    int half = (level - 200) / 2;
    if (level <= 301) level = 200 + half;
    else {
      level = above(250, half - 50, 0.60001f);
      if (level > 300) level = above(300, level - 300, further);
      if (level > 350) level = above(350, level - 350, further);
    }
  }
  return std::clamp(level, 1, 400);
}

int PotionTier(int difficult, int tower) {
  struct {
    int low, mid, first, second, third;
  } static constexpr rows[] = {{3, 9, 0, 1, 2}, {2, 10, 2, 3, 4}, {6, 99, 4, 5, 5}, {6, 99, 5, 6, 6}, {6, 99, 6, 7, 7}, {6, 99, 7, 8, 8}};
  // Guards the table, which has rows for 0 to 5 only.
  if (difficult > 5) return 8;
  auto& row = rows[std::max(difficult, 0)];
  // Difficulty 1 and tower 5 lie between 2 and 10, so the tier is 3.
  return tower < row.low ? row.first : tower < row.mid ? row.second : row.third;
}
