// The plans of the other worlds, one room each.
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "monsters/boss_monster_info.h"
#include "monsters/creation_object.h"
#include "monsters/monster_manager.h"
#include "monsters/slime_run_choice.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"

COMPONENT(SlimeRunChoice, FIELDS(), OPERATIONS());

void MonsterManager::FillOtherWorld(int world) {
  using enum ::OtherWorldType;
  vec2 room = the<DungeonGenerationSystem>().realRoomSize;
  the<StageManager>().SetTargetClearCondition(0, 0);
  switch (static_cast<StageTables::OtherWorldType>(world)) {
    case OtherWay: return FillSideFloor();
    case OtherWorld6: PlaceWorldBoss(0, {room.x * 0.5f + 3, room.y * 0.5f + 1}); return;
    case OtherWorld7: PlaceWorldBoss(0, {room.x * 0.5f + 3, room.y * 0.45f + 1}); return;
    case OtherWorld9: PlaceWorldBoss(0, {room.x + 0.4f, room.y * 0.5f - 3.5f}); return;
    case OtherWorld8:
      // Types 0 and 1 stand 7 to the right and left of type 2, which is 4 higher up.
      // PlaceWorldBoss relies on this order when it turns them.
      PlaceWorldBoss(0, {room.x * 0.5f + 10, room.y * 0.5f + 7});
      PlaceWorldBoss(1, {room.x * 0.5f - 4, room.y * 0.5f + 7});
      PlaceWorldBoss(2, {room.x * 0.5f + 3, room.y * 0.5f + 11});
      return;
    default: break;
  }
  // This goes by the order of the enum: whatever comes after OtherWorld10 is taken for a slime
  // world.
  if (world > static_cast<int>(OtherWorld10)) {   // slimes: the others come one by one
    auto boss = GetTowerBossMonsterObj(the<SlimeRunChoice>().dungeonBossType, false, false);
    Place(boss, {0, 0}, vec2(3.5f, 1.5f) + RandomInBox(room * vec2(0.1f, 0.37f), room * vec2(0.9f, 0.8f)), {.waits = true, .boss = true});
    return;
  }
  // The upper end is left out: with 10 to a room, 8 to 10 are placed. A world without normal types
  // gets none.
  for (int n = normalMonTypeNum > 0 ? RandomInt(normalMonNumInRoom - 2, normalMonNumInRoom + 1) : 0; n > 0; --n) {
    auto monster = AnyPlain();
    // In a room of 40 by 20 this gives x from 7.5 to 39.5 and y from 8.9 to 17.5, which keeps the
    // lower part free.
    Place(monster, {0, 0}, vec2(3.5f, 1.5f) + RandomInBox(room * vec2(0.1f, 0.37f), room * vec2(0.9f, 0.8f)), {});
  }
  for (int n = specialMonTypeNum > 0 ? specialMonNumInRoom : 0; n > 0; --n) {
    auto monster = GetTowerMonsterObj(normalMonTypeNum + RandomInt(0, specialMonTypeNum), false);
    vec2 place = vec2(3.5f, 1.5f) + RandomInBox(room * vec2(0.15f, 0.48f), room * vec2(0.85f, 0.83f));
    // Two draws in a hundred, 0 and 1, make an elite.
    Place(monster, {0, 0}, place, {.elite = RandomInt(0, 100) < 2});
  }
  PlaceGates(PlaceWorldBoss(0, {room.x * 0.5f + 3, the<DungeonGenerationSystem>().roomSize.y - 7}));
}

// Four before the wall: each holds a part of the boss's shield.
void MonsterManager::PlaceGates(Ref<Object> boss) {
  auto lord = boss->Get<OtherWorldBossMonsterInfo>();
  // Without gates the shield must not go up, as nothing would be there to break it.
  if (!lord || gateMonTypeNum == 0) return;
  // The number has to match the four gates below and the four parts that ShowParts switches.
  lord->SetShield(4);
  vec2 room = the<DungeonGenerationSystem>().realRoomSize;
  for (float aside : {-3.5f, 2.5f, -8.5f, 7.5f}) {
    auto gate = GetTowerMonsterObj(normalMonTypeNum + specialMonTypeNum, false);
    // A room 41 wide puts the gates at x = 20, 26, 15 and 31, in pairs around 23.
    Place(gate, {0, 0}, {std::floor(room.x * 0.5f) + 3.5f + aside, room.y}, {.haveItem = false});
    // Each gate is told whose shield it belongs to.
    gate->Get<CreationObjectMonsterInfo>()->SetTargetMonsterInfo(lord);
  }
}

Ref<Object> MonsterManager::PlaceWorldBoss(int type, vec2 place) {
  bool reaper = the<StageManager>().other.type == StageTables::OtherWorldType::OtherWorld8;   // their chest has it all
  auto boss = GetTowerBossMonsterObj(type, false, false);
  // Type 0, on the right, keeps its facing; the other two are flipped.
  if (reaper) boss->Get<MonsterAction>()->Flip(type > 0);   // those at the sides look to the middle
  Place(boss, {0, 0}, place, {.haveItem = !reaper, .counted = true, .waits = true, .boss = true});
  return boss;
}

// A long hall full of the home tower's monsters, many of them elite.
void MonsterManager::FillSideFloor() {
  // Moves up to 20 monsters from plain to special and leaves the sum as it was: difficulty 3 moves
  // 15, and from 4 on it is 20.
  int difficulty = the<StageManager>().GetDifficultLevel(), more = 5 * std::min(difficulty, 4), elites = 0;
  normalMonNumInRoom -= more, specialMonNumInRoom += more;
  SetBossRoom({0, 0}, 2);
  vec2 room = the<DungeonGenerationSystem>().roomSize;
  for (int n = RandomInt(normalMonNumInRoom - 2, normalMonNumInRoom + 1); n > 0; --n) {
    auto monster = AnyPlain();
    // In a hall 60 long they stand between x = 14 and 44, so both ends stay clear.
    Place(monster, {0, 0}, RandomInBox({14, 2.75f}, room - vec2(16, 6.75f)), {});
  }
  // Rows go by difficulty: 0 to 2, 3 and 4, then 5 and up. Columns go by the elites placed so far.
  static constexpr int chances[3][4] = {{60, 30, 10, 5}, {70, 50, 25, 7}, {80, 60, 30, 9}};
  auto& chance = chances[difficulty < 3 ? 0 : difficulty < 5 ? 1 : 2];
  for (int n = 0; n < specialMonNumInRoom; ++n) {
    // The more elites there are, the rarer the next: at difficulty 0 the chance is 60 percent for
    // the first three, 30 up to six, 10 up to ten, then 5. This bounds their number loosely
    // without a fixed limit.
    bool elite = RandomInt(0, 100) < chance[elites < 3 ? 0 : elites < 6 ? 1 : elites < 10 ? 2 : 3];
    elites += elite;
    auto monster = GetTowerMonsterObj(normalMonTypeNum + RandomInt(0, specialMonTypeNum), false);
    Place(monster, {0, 0}, RandomInBox({17, 3.75f}, room - vec2(16, 7.75f)), {.elite = elite});
  }
}
