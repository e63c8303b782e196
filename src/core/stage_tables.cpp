#include "core/stage_tables.h"
#include <algorithm>

constexpr glm::ivec2 kShielded{24, 32}, kSquare{20, 20}, kSlime{384, 384};
const std::array<glm::ivec2, 19> StageTables::otherRoomSize{kShielded, kShielded,
                                                            kShielded, kShielded,
                                                            kShielded, glm::ivec2{108, 14},
                                                            kSquare,   kSquare,
                                                            kSquare,   glm::ivec2{26, 16},
                                                            kSquare,   kSlime,
                                                            kSlime,    kSlime,
                                                            kSlime,    kSlime,
                                                            kSlime,    kSlime,
                                                            kSlime};

StageTables::Tower StageTables::GetTowerTypeWithItemLevel(int lv) {
  int difficult = std::clamp((lv - 1) / levelsPerDifficulty, 0, DifficultLvMax - 1);
  int floor = lv - difficult * levelsPerDifficulty;
  for (int tower = 0; tower < towerNum; ++tower)
    if (floor <= towerAccumFloor[tower] + towerMaxFloor[tower])
      return {static_cast<TowerType>(tower), floor - towerAccumFloor[tower], difficult};
  return {TowerType::Tower12, towerMaxFloor[towerNum - 1], difficult};
}
