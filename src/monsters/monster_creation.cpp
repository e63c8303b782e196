// Monsters that join during play.
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/player_info.h"
#include "monsters/boss_monster_info.h"
#include "monsters/monster_action.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"

// Puts a copy into a room and gives it a life. Returns where it can be hit.
vec2 MonsterManager::Create(Ref<Object> copy, ivec2 room, vec2 position, Placing how) {
  // Without a copy or a room nothing is created and the answer is vec2(0), so callers that go on
  // to use the copy must repeat this check.
  if (!copy || !RoomAt(room)) return vec2(0);
  copy->SetActive(false);   // one that is used again starts anew
  Place(copy, room, position, how);
  copy->SetActive(true);
  UpdateMonsterActiveState(copy, true);
  // Comes after Place and the activation. It also resets scanDist to its base, so any change to
  // how far the monster notices belongs after Create.
  copy->Get<MonsterAction>()->SetMonsterAction(true);
  // The position of the whole object serves when there is no HitBox child.
  auto hitBox = copy->Find("HitBox");
  return hitBox ? hitBox->Position() : copy->Position();
}
// Enters the object in the room's lists and leaves it inactive, so the caller has to show it. The
// room must exist, as it isn't checked here.
void MonsterManager::Place(Ref<Object> obj, ivec2 room, vec2 position, Placing how) {
  obj->SetActive(false);
  obj->SetPosition(position);
  auto info = obj->Get<MonsterInfo>();
  info->SetMonster(how.elite, how.haveItem);
  info->SetRoom(room.x, room.y);
  RoomAt(room)->monsters.push_back(obj);
  if (how.counted) {
    // The mark on the monster and the raised target belong together: one counted monster adds one
    // to the target.
    info->SetClearConditionMon();
    the<StageManager>().UpTargetClearCondition(0, 1);
  }
  if (how.waits) {
    RoomAt(room)->waiting.push_back(obj);
    // Clears the flag that makes SpecialMonsterPatternOn work once, so that it can wake this
    // monster again.
    obj->Get<MonsterAction>()->SpecialMonsterPatternOff();
  }
  // A chest goes through the same placing but isn't registered as a monster.
  if (!how.chest) RegisterMonster(obj, how.boss);
}

// Picks a point up to 9 units from standPos on each axis and brings it back if it left the room. A
// standPos inside the room keeps the overshoot at 9 or less, so under + 1 stays below back.
vec2 MonsterManager::GetRoomRandomPos(ivec2 room, vec2 standPos) const {
  if (!RoomAt(room)) return vec2(0);
  constexpr float near = 9, back = 12;
  vec2 low = GetRoomMinPos(room), high = GetRoomMaxPos(room), p = standPos + vec2{RandomFloat(-near, near), RandomFloat(-near, near)};
  for (int axis = 0; axis < 2; ++axis) {   // one that fell out of the room comes back in
    float &value = p[axis], under = low[axis] - value, over = value - high[axis];
    // With low 0, high 30 and value -5, under is 5 and the point moves by 6 to 12, to somewhere
    // from 1 to 7. A room too narrow for a step of 12 puts it on the border instead.
    if (under > 0) value = value + back < high[axis] ? value + RandomFloat(under + 1, back) : low[axis];
    else if (over > 0) value = value - back > low[axis] ? value - RandomFloat(over + 1, back) : high[axis];
  }
  return p;
}
static vec2 SummonPoint(ivec2 room) {
  auto& dungeon = the<DungeonGenerationSystem>();
  vec2 low = dungeon.GetRoomAreaMinMonSummonPos(room), high = dungeon.GetRoomAreaMaxMonSummonPos(room);
  return RandomInBox(low, high);
}

Ref<Object> MonsterManager::AnyNormal() { return GetTowerMonsterObj(RandomInt(0, normalMonTypeNum), true); }
// The special kinds are numbered after the normal ones, hence the offset.
Ref<Object> MonsterManager::AnySpecial() { return GetTowerMonsterObj(normalMonTypeNum + RandomInt(0, specialMonTypeNum), true); }

// Without a standPos the monster appears in the room's summon area and is not elite; with one it
// appears near that point.
vec2 MonsterManager::CreateNormalMonster(ivec2 room) { return CreateNormalMonsterTargetPos(room, SummonPoint(room), false); }
vec2 MonsterManager::CreateNormalMonster(ivec2 room, vec2 standPos, bool elite) {
  return CreateNormalMonsterTargetPos(room, GetRoomRandomPos(room, standPos), elite);
}
vec2 MonsterManager::CreateNormalMonsterTargetPos(ivec2 room, vec2 targetPos, bool elite) {
  return Create(AnyNormal(), room, targetPos, {.elite = elite});
}
vec2 MonsterManager::CreateSpecialMonster(ivec2 room) { return CreateSpecialMonsterTargetPos(room, SummonPoint(room), false); }
vec2 MonsterManager::CreateSpecialMonster(ivec2 room, vec2 standPos, bool elite) {
  return CreateSpecialMonsterTargetPos(room, GetRoomRandomPos(room, standPos), elite);
}
vec2 MonsterManager::CreateSpecialMonsterTargetPos(ivec2 room, vec2 targetPos, bool elite) {
  return Create(AnySpecial(), room, targetPos, {.elite = elite});
}

vec2 MonsterManager::CreateBoss(Ref<Object> copy, ivec2 room, vec2 position, bool haveItem) {
  vec2 place = Create(copy, room, position, {.haveItem = haveItem, .counted = true, .boss = true});
  // Asks for decisions at once. In the base class this changes nothing when Create has already
  // started them; a kind that overrides SetPattern may act on it.
  if (copy && RoomAt(room)) copy->Get<MonsterAction>()->SetPattern(true);
  return place;
}
vec2 MonsterManager::CreateBossMonster(ivec2 room, vec2 standPos) {
  auto boss = GetTowerBossMonsterObj(RandomInt(0, bossMonTypeNum - 1), true, false);
  return CreateBoss(boss, room, GetRoomRandomPos(room, standPos), true);
}
vec2 MonsterManager::CreateGrimReaperBossMonster(ivec2 room, vec2 standPos, vec2 localScale, int type) {
  auto copy = GetTowerBossMonsterObj(type, false, false);
  // Scaled before Create shows it. The copy is used ahead of Create's own check, so it needs one
  // here.
  if (copy) copy->SetScale(localScale);
  // The boss appears almost exactly at standPos, and unlike in CreateBossMonster the point isn't
  // brought back into the room.
  return CreateBoss(copy, room, standPos + vec2{RandomFloat(-0.1f, 0.1f), RandomFloat(-0.1f, 0.1f)}, false);
}

void MonsterManager::CreateOtherWorldMonster(ivec2 room, vec2 pos, int monType) {
  auto copy = monType == 0 ? AnyNormal() : AnySpecial();
  // Kind 1 is elite in about 2 of 100 cases, the others never.
  Create(copy, room, pos, {.elite = monType == 1 && RandomInt(0, 100) < 2});
  // Makes it notice the hero from anywhere for 7 to 10 seconds. Done before Create, this would be
  // undone by SetMonsterAction.
  if (copy && RoomAt(room)) copy->Get<MonsterAction>()->UpgradeForceScanDistMaxUp();
}
void MonsterManager::CreateOtherWorldRandomBossMonster(ivec2 room, vec2 pos) {
  CreateBoss(GetTowerBossMonsterObj(0, true, true), room, pos, true);
}
void MonsterManager::SetSpecialTreasureChest() {
  if (!RoomAt({0, 0})) return;   // the hero has left while the last boss fell
  auto chest = GetTreasureChest();
  // Place is used directly because a chest needs no decisions, which Create would start; so it has
  // to be shown by hand afterwards.
  Place(chest, {0, 0}, {13.5f, 11.5f}, {.chest = true});
  chest->SetActive(true);
}

void MonsterManager::RespawnMonsters() {
  auto& dungeon = the<DungeonGenerationSystem>();
  int whole = normalMonNumInRoom + specialMonNumInRoom;
  for (int x = 0; x < roomsWide; ++x)
    for (int y = 0; y < roomsHigh; ++y) {
      ivec2 room{x, y};
      // The boss room, the first room and the one the hero is in are left as they are.
      if (room == dungeon.bossPos || room == dungeon.firstPos || room == the<PlayerInfo>().nowPos) continue;
      int there = GetNowAmountMonsterNum(room), more = RandomInt(-2, 3);
      if (there <= 3) {
        // With 8 normal and 2 special per room, 3 monsters there and more = 1, this adds 8 + 1 - 3
        // = 6 normal ones and the next loop 2 special ones, which makes 11. A negative more gives
        // a smaller room.
        for (int n = normalMonNumInRoom + more - there; n > 0; --n) CreateNormalMonster(room);
        for (int n = specialMonNumInRoom; n > 0; --n) CreateSpecialMonster(room);
      } else if (there < whole - 2) {
        // In the same room with 5 there, six are added to reach 11, each normal with a chance of 8
        // in 10. From 8 on the room counts as full enough and gets none.
        for (; there < whole + more; ++there) {
          if (RandomFloat(0, 1) * static_cast<float>(whole) < static_cast<float>(normalMonNumInRoom)) CreateNormalMonster(room);
          else CreateSpecialMonster(room);
        }
      }
    }
}
void MonsterManager::Meet(std::string name) {
  const vec2 place = the<PlayerInfo>().object().Position() + vec2(3, 0);
  // The monster is entered in the first room's lists, while its place is 3 units to the right of
  // the hero.
  Create(&Grow(plusSummonMonsters, "Prefabs/Monster/" + name), the<DungeonGenerationSystem>().firstPos, place, {});
}
