// Fills a new floor: in a tower room by room, in an other world by its own plan.
#include "core/event_check_manager.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"

// Decides how many monsters each room gets, prepares the pools and fills the floor. SetRoomMonster
// sets the counts, the count of kinds and the empty room grid before FillTowerFloor or
// FillOtherWorld starts, since the filling draws its random rooms and monster numbers from them.
// FillTowerFloor walks the grid and leaves ordinary rooms to FillRoom, while a bonus boss and
// Christmas guests may join in rooms drawn beforehand.
void MonsterManager::SetRoomMonster(int towerType, int roomMonNum, int roomSpMonNum, bool otherWorld) {
  AllDisableMonstersWithStageEnd();
  auto& dungeon = the<DungeonGenerationSystem>();
  auto& stage = the<StageManager>();
  bool sideFloor = otherWorld && towerType == static_cast<int>(StageTables::OtherWorldType::OtherWay);
  int difficulty = stage.GetDifficultLevel();
  constexpr int moreSpecial[] = {0, 1, 2, 3, 4}, hardFloors = 12, mostDifficult = 10;
  // Special monsters replace normal ones, so the sum stays the same: at difficulty 3, 10 normal
  // and 2 special become 7 and 5. From 5 to 9 the shift is 12, from 10 on it is 5. If the normal
  // count falls below zero, FillRoom places no plain monsters.
  int swapped = otherWorld ? 0 : difficulty < 5 ? moreSpecial[difficulty] : difficulty < mostDifficult ? hardFloors : 5;
  normalMonNumInRoom = roomMonNum - swapped;
  specialMonNumInRoom = roomSpMonNum + swapped;

  bool homely = !otherWorld || sideFloor;   // the tower's own monsters
  // A side floor is populated from the tower, so its kind comes from the stage and not from the
  // type passed in.
  int kind = sideFloor ? stage.GetTowerType(false) : towerType;
  // This reads pastOtherWorld before the next line overwrites it. Pools survive just between two
  // floors of the same kind when the earlier one was no other world; even a side floor forces a
  // rebuild afterwards.
  bool keepsPools = homely && !pastOtherWorld && nowMonsterTowerType == kind;
  pastOtherWorld = otherWorld;
  if (!keepsPools) {
    CountTypes(kind, !homely);
    RebuildPools(kind);
  }
  roomsWide = dungeon.width, roomsHigh = dungeon.height;
  rooms.assign(roomsWide * roomsHigh, {});

  if (otherWorld) FillOtherWorld(towerType);
  else FillTowerFloor();
  if (!otherWorld) dungeon.FirstSetRoom();
}

void MonsterManager::CountTypes(int type, bool otherWorld) {
  struct Types {
    int normal, special, boss, gate;
  };
  bool slimes = otherWorld && type > 10;
  // Monster numbers run through the normal kinds first and the special ones after them. For a
  // tower the loop below tries one number after another until a template is missing, so there must
  // be no gap: with 4 normal kinds, Mon 4 and 5 present and 6 absent, it counts 2 special ones.
  Types count = !otherWorld ? Types{plainKinds[type], 0, 3, 0}   // as many special ones as content has
                : slimes    ? Types{2, 1, 2, 0}
                : type < 5  ? Types{2, 2, 1, 1}
                : type == 8 ? Types{0, 0, 3, 0}
                : type == 9 ? Types{2, 2, 1, 0}
                            : Types{0, 0, 1, 0};
  while (!otherWorld && HasTemplate(MonsterPath("Mon", count.normal + count.special))) ++count.special;
  normalMonTypeNum = count.normal, specialMonTypeNum = count.special, bossMonTypeNum = count.boss, gateMonTypeNum = count.gate;
}

// ---- places
vec2 MonsterManager::Corner(ivec2 room) const { return room * the<DungeonGenerationSystem>().roomSize; }
vec2 MonsterManager::ChestPlace(ivec2 room) const {
  // The two corners keep a margin to the walls: in a room of 30 by 20 the place lies between 5.5
  // and 22.5 across and between 3.5 and 12.5 up.
  return Corner(room) + RandomInBox({5.5f, 3.5f}, vec2(the<DungeonGenerationSystem>().roomSize) - 7.5f);
}
// Draws again when it hits the start room, at most 11 times. The fallback (-1, -1) equals no room
// of the grid, so the caller's guest is then left out.
ivec2 MonsterManager::RandomRoom() const {
  for (int tries = 0; tries < 11; ++tries) {
    ivec2 room{RandomInt(0, roomsWide), RandomInt(0, roomsHigh)};
    if (room != the<DungeonGenerationSystem>().firstPos) return room;
  }
  return {-1, -1};
}

// The first kind is twice as common as each other one.
Ref<Object> MonsterManager::AnyPlain() { return GetTowerMonsterObj(std::max(RandomInt(0, normalMonTypeNum + 1) - 1, 0), false); }

// ---- a tower's floor
void MonsterManager::FillTowerFloor() {
  auto& dungeon = the<DungeonGenerationSystem>();
  auto home = the<StageManager>().tower;
  bool beginning = home.type == StageTables::TowerType::Tower0 && home.difficult == 0;
  // About 15 floors in 100 get a bonus boss, but none on the first tower at difficulty 0.
  ivec2 bonusRoom = RandomInt(0, 100) >= 85 && !beginning ? RandomRoom() : ivec2{-1, -1};
  ivec2 christmasRoom = the<EventCheckManager>().IsChristmasEventActive() && RandomInt(0, 100) >= 21 ? RandomRoom() : ivec2{-1, -1};
  // Counted over the whole floor and passed by reference, because each elite lowers the chance in
  // later rooms.
  int elites = 0;
  for (int x = 0; x < roomsWide; ++x)
    for (int y = 0; y < roomsHigh; ++y) {
      ivec2 room{x, y};
      if (room == dungeon.bossPos) SetBossRoom(room, 3);
      else if (room != dungeon.firstPos) FillRoom(room, elites);
      if (room == bonusRoom) PlaceBonusBoss(room);
      if (room == christmasRoom) PlaceChristmas(room, beginning);
    }
}
void MonsterManager::PlaceChristmas(ivec2 room, bool beginning) {
  if (RandomInt(0, 100) < 90) {
    // One to three guests, with two separate small chances of one more, so at most five.
    for (int n = RandomInt(1, 4) + (RandomInt(0, 100) > 90) + (RandomInt(0, 100) > 95); n > 0; --n) {
      Object& guest = Copy("Prefabs/Monster/ChristmasMon000" + std::to_string(RandomInt(0, 3)), *FindInScene("Monsters"));
      PlusSummonMonsterObject(&guest);
      Place(&guest, room, ChestPlace(room), {});
    }
  } else if (auto boss = beginning ? nullptr : GetChristmasMonsterObj(false, false)) {
    Place(boss, room, ChestPlace(room), {.waits = true});
  }
}
void MonsterManager::PlaceBonusBoss(ivec2 room) {
  auto boss = GetBonusMonsterObj(false, false);
  Place(boss, room, ChestPlace(room), {.waits = true, .boss = true});
  RegisterQuestMonster(boss, room);
}

void MonsterManager::FillRoom(ivec2 room, int& elites) {
  auto& dungeon = the<DungeonGenerationSystem>();
  if (room == dungeon.treasurePos) Place(GetTreasureChest(), room, ChestPlace(room), {.chest = true});
  vec2 corner = Corner(room), size = dungeon.realRoomSize;
  // Gives from two below the count up to the count itself: 6 means 4, 5 or 6 monsters.
  for (int n = RandomInt(normalMonNumInRoom - 2, normalMonNumInRoom + 1); n > 0; --n) {
    auto monster = AnyPlain();
    Place(monster, room, corner + RandomInBox({4.75f, 2.75f}, vec2(dungeon.roomSize) - 6.75f), {});
  }

  // The more elites there are, the rarer the next one; a room seldom has two.
  static constexpr int chances[3][6] = {{2, 10, 6, 4, 2, 2}, {3, 12, 9, 6, 5, 4}, {5, 24, 18, 12, 10, 6}};
  int difficulty = the<StageManager>().GetDifficultLevel();
  auto& chance = chances[difficulty < 3 ? 0 : difficulty < 5 ? 1 : 2];
  bool hasElite = false;
  for (int n = 0; n < specialMonNumInRoom; ++n) {
    auto monster = GetTowerMonsterObj(normalMonTypeNum + RandomInt(0, specialMonTypeNum), false);
    vec2 place = corner + vec2(3.5f, 1.5f) + RandomInBox(0.18f * size, 0.82f * size);
    // Column 0 holds once the room has an elite, the others go by the elites on the floor so far.
    // At difficulty 4 with two elites the chance is 6 in 100, and 3 if one of them is in this
    // room.
    bool elite = RandomInt(0, 100) < (hasElite ? chance[0] : chance[1 + std::min(elites, 4)]);
    if (elite) hasElite = true, ++elites;
    Place(monster, room, place, {.elite = elite});
  }
}
