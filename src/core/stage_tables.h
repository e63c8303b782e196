// Where the hero can be: 13 towers with 63 floors for each of 8 difficulties, and the other worlds. One number measures
// all progress, the stage level: the floors below + 68 for each difficulty. StageManager derives from this.
#pragma once
#include <array>
#include <glm/vec2.hpp>
#include "platform/objects/enum_names.h"

NAMED_ENUM(TowerType, Tower0, Tower1, Tower2, Tower3, Tower4, Tower5, Tower6, Tower7, Tower8, Tower9, Tower10, Tower11, Tower12, None);
// 0-4: opened by a token. OtherWay: the side floor behind a boss. 6-9: goddess dungeons.
NAMED_ENUM(OtherWorldType, OtherWorld0, OtherWorld1, OtherWorld2, OtherWorld3, OtherWorld4, OtherWay, OtherWorld6, OtherWorld7, OtherWorld8,
           OtherWorld9, OtherWorld10, SlimeWorld00, SlimeWorld01, SlimeWorld02, SlimeWorld03, SlimeWorld04, SlimeWorld05, SlimeWorld06,
           SlimeWorld07, SlimeWorld08, SlimeWorld09, None);

class StageTables {
 public:
  using TowerType = ::TowerType;
  using OtherWorldType = ::OtherWorldType;
  struct Tower {
    TowerType type = TowerType::Tower0;
    int floor = 0, difficult = 0;
    bool operator==(const Tower&) const = default;
  };
  struct OtherWorld {
    OtherWorldType type = OtherWorldType::OtherWorld0;
    int floor = 0, difficult = 0;
  };

  static constexpr int DifficultLvMax = 8, towerNum = 13, otherNum = 13;
  static constexpr int towerDifficultMax = 63;                        // floors of one difficulty
  static constexpr int levelsPerDifficulty = towerDifficultMax + 5;   // five levels that no floor has
  using PerTower = std::array<int, towerNum>;
  static constexpr PerTower towerMaxFloor{3, 3, 3, 5, 5, 5, 5, 5, 7, 5, 5, 5, 7};
  static constexpr PerTower towerAccumFloor{0, 3, 6, 9, 14, 19, 24, 29, 34, 41, 46, 51, 56};   // floors of the towers before
  static constexpr PerTower towerStyle{0, 0, 2, 1, 3, 0, 3, 3, 1, 0, 2, 1, 4};
  static constexpr PerTower towerRoomNum{3, 3, 3, 3, 3, 3, 3, 3, 3, 4, 4, 4, 4};
  static constexpr PerTower towerRoomSize{16, 16, 16, 16, 16, 16, 18, 18, 18, 16, 16, 16, 16};
  static constexpr PerTower towerNormalMonNum{45, 45, 45, 45, 45, 45, 49, 49, 49, 45, 45, 45, 45};
  static constexpr PerTower towerSpecialMonNum{3, 3, 4, 4, 4, 4, 5, 5, 5, 5, 5, 5, 6};

  static constexpr int otherRoomNum = 1;   // every other world is one room
  using PerOther = std::array<int, 19>;    // the last two slime worlds are never built
  static const std::array<glm::ivec2, 19> otherRoomSize;
  static constexpr int slimeWorldNum = 8;
  static constexpr PerOther otherStyle{2, 5, 1, 4, 4, 4, 4, 6, 4, 6, 6, 7, 8, 7, 8, 7, 8, 7, 8};
  static constexpr PerOther otherNormalMonNum{60, 60, 60, 50, 50, 290, 0, 0, 0, 30, 30, 120, 120, 120, 120, 120, 120, 120, 120};
  static constexpr PerOther otherSpecialMonNum{20, 20, 20, 30, 30, 70, 0, 0, 0, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30};

  static int LevelOf(Tower stage) {
    return towerAccumFloor[static_cast<int>(stage.type)] + stage.floor + stage.difficult * levelsPerDifficulty;
  }
  static Tower GetTowerTypeWithItemLevel(int lv);   // the stage with that level
};
