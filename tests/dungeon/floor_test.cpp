/*
 * Builds dungeon floors from known seeds and checks that they can be played: doors match, rooms
 * are joined, and portals and monsters can be reached. Build makes a floor, and WayFrom gives the
 * cells a walker gets to, against which the places are held. Plan draws a floor as text to compare
 * it with a stored one. Random numbers, stage manager and generator are shared, so a floor holds
 * only until the next Build.
 */
#include <fstream>
#include <set>
#include <sstream>
#include "dungeon/dungeon_generation_system.h"
#include "monsters/map_check_manager.h"
#include "monsters/monster_info.h"
#include "platform/bodies/walls.h"
#include "platform/drawing/tile_map.h"
#include "platform/objects/random.h"
#include "platform/widgets/widget.h"
#include "test_game.h"

using Tower = StageManager::Tower;

static DungeonGenerationSystem& Build(Tower stage, uint64_t seed) {
  // The seed must be set before SettingStage, or the floor would depend on what was drawn earlier.
  SeedRandom(seed);
  the<StageManager>().tower = stage;
  the<StageManager>().SettingStage();
  return the<DungeonGenerationSystem>();
}

// Every cell that can be walked to from a point.
static std::set<std::pair<int, int>> WayFrom(vec2 start) {
  std::set<std::pair<int, int>> reached;
  // Rounding down matters below zero: -0.5 lies in cell -1, while a plain cast would give 0.
  std::vector<std::pair<int, int>> open{{std::floor(start.x), std::floor(start.y)}};
  while (!open.empty()) {
    auto cell = open.back();
    open.pop_back();
    // A wall or a cell already reached ends this branch. The search has no other border, so it
    // finishes only where walls close the place in.
    if (Walls().Solid(cell.first, cell.second) || !reached.insert(cell).second) continue;
    for (auto [x, y] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) open.push_back({cell.first + x, cell.second + y});
  }
  return reached;
}

// Three towers with 200 seeds each make 600 floors. The checks are ASSERTs, so the first bad floor
// ends the test, and the trace names its tower and seed.
TEST(Floor, HoldsWhatItMustForEverySeed) {
  TestGame game;
  auto& ground = *FindInScene("Grid/TileMap_Base")->Get<TileMap>();
  for (TowerType tower : {TowerType::Tower0, TowerType::Tower6, TowerType::Tower12})   // each size of grid and room
    for (uint64_t seed = 1; seed <= 200; ++seed) {
      auto& floor = Build({tower, 1, 0}, seed);
      SCOPED_TRACE(NameOf(tower) + " seed " + std::to_string(seed));
      auto way = WayFrom(FindInScene("Player")->Position());
      auto reaches = [&](vec2 p) { return way.contains({std::floor(p.x), std::floor(p.y)}); };
      for (auto [x, y] : way) ASSERT_EQ(ground.TileAt(x, y), 1) << "he walks through what looks like a wall at " << x << ", " << y;
      int doors = 0;
      for (int x = 0; x < floor.width; ++x)
        for (int y = 0; y < floor.height; ++y) {
          ivec2 room{x, y};
          for (int side = 0; side < 4; ++side)
            if (floor.RoomAt(room).direc[side]) {
              ivec2 beside = room + DungeonGenerator::Step(side);
              // Inside comes first, so that no room beyond the grid is looked up. A door must be
              // open from both of its rooms.
              ASSERT_TRUE(floor.Inside(beside) && floor.RoomAt(beside).direc[DungeonGenerator::Opposite(side)]);
              ++doors;
              // The threshold lies halfway between the two room centres, and along runs across the
              // way through: upwards for the first two sides, sideways for the others.
              const vec2 threshold = (floor.RoomCenter(room) + floor.RoomCenter(beside)) * 0.5f, along = side < 2 ? vec2(0, 1) : vec2(1, 0);
              int wide = 0;
              // Eighteen cells in a row are tried, from 9 before the threshold to 8 behind it.
              // More or fewer than expected means a wall is missing or in the way.
              for (float away = -9; away < 9; ++away) wide += reaches(threshold + along * away);
              ASSERT_EQ(wide, side < 2 ? 6 : 8) << "cells of a doorway";
            }
          for (vec2 corner : {floor.GetRoomAreaMinPos(room), floor.GetRoomAreaMaxPos(room)}) ASSERT_TRUE(reaches(corner));
        }
      // Each doorway was counted from both of its rooms. Ten rooms in a tree have 9 doorways and
      // so 18 doors.
      ASSERT_EQ(doors, 2 * (floor.mapSize - 1)) << "a tree has one way to each room";
      // A set drops equal entries, so fewer than three means that two of these rooms are the same.
      ASSERT_EQ((std::set{std::pair{floor.firstPos.x, floor.firstPos.y},
                          {floor.bossPos.x, floor.bossPos.y},
                          {floor.treasurePos.x, floor.treasurePos.y}})
                    .size(),
                3u);
      // The entrance and the boss's door need a side of the room that leads to no other room.
      ASSERT_FALSE(floor.RoomAt(floor.firstPos).direc[floor.firstDirec]);
      ASSERT_FALSE(floor.RoomAt(floor.bossPos).direc[floor.bossDirec]);
      for (auto& door : {floor.firstDoor, floor.bossDoor}) ASSERT_TRUE(reaches(door->Position() - vec2{0, 1}) || reaches(door->Position()));
      for (int i = 0; i < DungeonGenerationSystem::quickHomePortalMaxNum; ++i) {
        ivec2 room = floor.GetQuickDungeonPortalPos(i);
        // Not every floor has a room for each portal.
        if (room == DungeonGenerationSystem::kNoRoom) continue;
        the<StageManager>().clearConditionMonNum = 0;
        floor.CheckAndSetRoomActiveQuickHomePortal(room);
        ASSERT_TRUE(reaches(floor.quickHomePortals[i]->Position()) && reaches(floor.quickDungeonPortals[i]->Position()));
      }
      int enemies = 0;
      for (auto& monster : FindInScene("Monsters")->Children()) {
        auto info = monster->Get<MonsterInfo>();
        // Children without monster data, and those not alive, are left out of the count.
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
  // Rows go from the highest y down, because y grows upwards and text downwards.
  for (int y = floor.height - 1; y >= 0; --y) {
    std::string rooms, below;
    for (int x = 0; x < floor.width; ++x) {
      ivec2 room{x, y};
      rooms += room == floor.firstPos ? 'S' : room == floor.bossPos ? 'B' : room == floor.treasurePos ? 'T' : 'o';
      // Only right and bottom doors are drawn, as the others are those of a neighbour. Each room
      // takes two characters, so "S-o B" is a start joined to a plain room, with a boss room
      // beside it that has no door to it.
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
  // The path is relative, so the tests must run from the folder that holds tests. If the file
  // cannot be opened, the stored text is empty and the comparison fails.
  std::ifstream file("tests/dungeon/floors.txt");
  std::stringstream stored;
  stored << file.rdbuf();
  EXPECT_EQ(now, stored.str()) << "if floors are meant to change, store the new plans";
}

TEST(Floor, AOnePathFloorHasItsTreasureBehindTheBoss) {
  TestGame game;
  for (uint64_t seed = 1;; ++seed) {
    auto& floor = Build({TowerType::Tower0, 1, 0}, seed);
    // Tries seeds until the boss's room has more than one door, since only then can another room
    // lie behind it. There is no upper limit to the seeds.
    if (floor.GetDirecNum(floor.bossPos) == 1) continue;
    EXPECT_EQ(floor.GetPastRoom(floor.treasurePos), floor.bossPos);
    EXPECT_EQ(floor.GetNextRoom(floor.treasurePos), DungeonGenerationSystem::kNoRoom);
    EXPECT_EQ(floor.GetQuickDungeonPortalPos(4), floor.bossPos);
    break;
  }
}

TEST(Floor, APartitionedMapJoinsAllItsRooms) {
  TestGame game;
  game.Run(0.1);
  auto& ground = *FindInScene("Grid/TileMap_Base")->Get<TileMap>();
  // The floor's own tiles would otherwise be counted among the corridors.
  ground.Clear();
  Object& map = Copy("Prefabs/System/PartitionedMap", *FindInScene("Objects"));
  EXPECT_EQ(map.Find("Lines")->Children().size(), 8u) << "the outline and seven cuts";
  std::set<std::pair<int, int>> left;
  for (int x = -30; x < 30; ++x)
    for (int y = -20; y < 20; ++y)
      if (ground.TileAt(x, y)) left.insert({x, y});
  // This also makes sure that there is a first tile to begin with below.
  ASSERT_GT(left.size(), 60u);
  std::vector<std::pair<int, int>> open{*left.begin()};
  while (!open.empty()) {
    auto [x, y] = open.back();
    open.pop_back();
    // Tiles are taken out as they are reached, so what remains at the end is cut off from the
    // first one.
    if (!left.erase({x, y})) continue;
    for (auto next : {std::pair{x + 1, y}, {x - 1, y}, {x, y + 1}, {x, y - 1}}) open.push_back(next);
  }
  EXPECT_TRUE(left.empty()) << "corridors that nobody reaches";
}

TEST(Floor, WeakGlassesShowTheBossRoomThoughAQuestMonsterIsInIt) {
  TestGame game;
  auto& floor = Build({TowerType::Tower6, 1, 0}, 3);
  game.Run(0.1);
  auto& map = the<MapCheckManager>();
  map.RegisterQuestMonsterRoom(floor.bossPos);
  auto mark = [&] {
    // The name ends in x and y without a gap: room 1, 2 has RoomIcon12.
    auto icon = FindInScene("Canvas/NormalPanel/MapInfo/RoomIcon" + std::to_string(floor.bossPos.x) + std::to_string(floor.bossPos.y));
    return icon->Find("PlusIcon")->Get<Image>()->picture;
  };
  // Levels 1 and 2 keep the boss's picture, and only level 3 gives way to the quest monster.
  for (auto [level, shown] : {std::pair{1, "map/boss"}, {2, "map/boss"}, {3, "map/quest"}}) {
    map.CheckColliderSetting(floor.width, floor.height, floor.roomSize.x, floor.roomSize.y);
    map.MapPartialRoomView(level);
    EXPECT_EQ(mark(), shown) << level;
  }
}
