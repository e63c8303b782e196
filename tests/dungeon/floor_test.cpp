#include <fstream>
#include <set>
#include <sstream>
#include "dungeon/dungeon_generation_system.h"
#include "monsters/map_check_manager.h"
#include "monsters/monster_info.h"
#include "platform/bodies/walls.h"
#include "platform/objects/random.h"
#include "test_game.h"

using Tower = StageManager::Tower;

static DungeonGenerationSystem& Build(Tower stage, uint64_t seed) {
  SeedRandom(seed);
  the<StageManager>().tower = stage;
  the<StageManager>().SettingStage();
  return the<DungeonGenerationSystem>();
}

// Every cell that can be walked to from a point.
static std::set<std::pair<int, int>> WayFrom(vec2 start) {
  std::set<std::pair<int, int>> reached;
  std::vector<std::pair<int, int>> open{{std::floor(start.x), std::floor(start.y)}};
  while (!open.empty()) {
    auto cell = open.back();
    open.pop_back();
    if (Walls().Solid(cell.first, cell.second) || !reached.insert(cell).second) continue;
    for (auto [x, y] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) open.push_back({cell.first + x, cell.second + y});
  }
  return reached;
}

TEST(Floor, HoldsWhatItMustForEverySeed) {
  TestGame game;
  for (TowerType tower : {TowerType::Tower0, TowerType::Tower6, TowerType::Tower12})   // each size of grid and room
    for (uint64_t seed = 1; seed <= 200; ++seed) {
      auto& floor = Build({tower, 1, 0}, seed);
      SCOPED_TRACE(NameOf(tower) + " seed " + std::to_string(seed));
      auto way = WayFrom(FindInScene("Player")->Position());
      auto reaches = [&](vec2 p) { return way.contains({std::floor(p.x), std::floor(p.y)}); };
      int doors = 0;
      for (int x = 0; x < floor.width; ++x)
        for (int y = 0; y < floor.height; ++y) {
          ivec2 room{x, y};
          for (int side = 0; side < 4; ++side)
            if (floor.RoomAt(room).direc[side]) {
              ivec2 beside = room + DungeonGenerator::Step(side);
              ASSERT_TRUE(floor.Inside(beside) && floor.RoomAt(beside).direc[DungeonGenerator::Opposite(side)]);
              ++doors;
            }
          for (vec2 corner : {floor.GetRoomAreaMinPos(room), floor.GetRoomAreaMaxPos(room)}) ASSERT_TRUE(reaches(corner));
        }
      ASSERT_EQ(doors, 2 * (floor.mapSize - 1)) << "a tree has one way to each room";
      ASSERT_EQ((std::set{std::pair{floor.firstPos.x, floor.firstPos.y},
                          {floor.bossPos.x, floor.bossPos.y},
                          {floor.treasurePos.x, floor.treasurePos.y}})
                    .size(),
                3u);
      ASSERT_FALSE(floor.RoomAt(floor.firstPos).direc[floor.firstDirec]);
      ASSERT_FALSE(floor.RoomAt(floor.bossPos).direc[floor.bossDirec]);
      for (auto& door : {floor.firstDoor, floor.bossDoor}) ASSERT_TRUE(reaches(door->Position() - vec2{0, 1}) || reaches(door->Position()));
      for (int i = 0; i < DungeonGenerationSystem::quickHomePortalMaxNum; ++i) {
        ivec2 room = floor.GetQuickDungeonPortalPos(i);
        if (room == DungeonGenerationSystem::kNoRoom) continue;
        the<StageManager>().clearConditionMonNum = 0;
        floor.CheckAndSetRoomActiveQuickHomePortal(room);
        ASSERT_TRUE(reaches(floor.quickHomePortals[i]->Position()) && reaches(floor.quickDungeonPortals[i]->Position()));
      }
      int enemies = 0;
      for (auto& monster : FindInScene("Monsters")->Children()) {
        auto info = monster->Get<MonsterInfo>();
        if (!info || !info->isAlive) continue;
        ASSERT_TRUE(reaches(monster->Position())) << monster->name << " in room " << info->nowRoom.x << " " << info->nowRoom.y;
        ++enemies;
      }
      ASSERT_GE(enemies, 20);
    }
}

// A letter a room: S start, B boss, T treasure; - and | are doors.
static std::string Plan(DungeonGenerationSystem& floor) {
  std::string plan;
  for (int y = floor.height - 1; y >= 0; --y) {
    std::string rooms, below;
    for (int x = 0; x < floor.width; ++x) {
      ivec2 room{x, y};
      rooms += room == floor.firstPos ? 'S' : room == floor.bossPos ? 'B' : room == floor.treasurePos ? 'T' : 'o';
      rooms += floor.RoomAt(room).direc[DungeonGenerator::right] ? '-' : ' ';
      below += floor.RoomAt(room).direc[DungeonGenerator::bottom] ? "| " : "  ";
    }
    plan += rooms + "\n" + (y > 0 ? below + "\n" : "");
  }
  return plan;
}

TEST(Floor, IsTheSameForTheSameSeed) {
  TestGame game;
  std::string now;
  for (uint64_t seed : {1, 2, 3})
    for (TowerType tower : {TowerType::Tower0, TowerType::Tower12})
      now += NameOf(tower) + " seed " + std::to_string(seed) + "\n" + Plan(Build({tower, 1, 0}, seed)) + "\n";
  std::ifstream file("tests/dungeon/floors.txt");
  std::stringstream stored;
  stored << file.rdbuf();
  EXPECT_EQ(now, stored.str()) << "if floors are meant to change, store the new plans";
}

TEST(Floor, AOnePathFloorHasItsTreasureBehindTheBoss) {
  TestGame game;
  for (uint64_t seed = 1;; ++seed) {
    auto& floor = Build({TowerType::Tower0, 1, 0}, seed);
    if (floor.GetDirecNum(floor.bossPos) == 1) continue;
    EXPECT_EQ(floor.GetPastRoom(floor.treasurePos), floor.bossPos);
    EXPECT_EQ(floor.GetNextRoom(floor.treasurePos), DungeonGenerationSystem::kNoRoom);
    EXPECT_EQ(floor.GetQuickDungeonPortalPos(4), floor.bossPos);
    break;
  }
}
