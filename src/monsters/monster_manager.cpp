// Who lives, and in which room.
#include "monsters/monster_manager.h"
#include <algorithm>
#include "dungeon/dungeon_generation_system.h"
#include "monsters/boss_monster_info.h"
#include "monsters/map_check_manager.h"
#include "monsters/monster_action.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(MonsterManager, FIELDS(plainKinds), OPERATIONS(Meet));

void MonsterManager::Wake() { Listen<TownStands>(*this, &MonsterManager::TakeIn); }

// Keeps the order of the rest. The result tells ChangeRoom whether the monster really was in the
// list.
static bool Take(std::vector<Ref<Object>>& list, const Ref<Object>& obj) {
  auto found = std::ranges::find(list, obj);
  if (found == list.end()) return false;
  list.erase(found);
  return true;
}
// Null for whatever lies outside the floor, MonsterInfo::nowhere included, which is how callers
// pass over monsters without a room. Rooms lie column by column: with roomsHigh 5, room (2, 3) is
// entry 2 * 5 + 3 = 13.
MonsterManager::RoomList* MonsterManager::RoomAt(ivec2 room) {
  bool inside = room.x >= 0 && room.y >= 0 && room.x < roomsWide && room.y < roomsHigh;
  return inside ? &rooms[room.x * roomsHigh + room.y] : nullptr;
}

// ---- registries
void MonsterManager::RegisterMonster(Ref<Object> monster, bool isBoss) {
  if (!monster) return;
  allMonsters[monster->slot] = monster;
  if (isBoss) bossMonstersDict[monster->slot] = monster;
  // A hidden monster still counts as living in allMonsters; activeMonsters takes it in once its
  // room is switched on.
  if (monster->Active()) activeMonsters[monster->slot] = monster;
}
// Erasing what is not there does nothing, so a death may come through here twice: when it begins,
// from DeathRoutine, and when it ends, from DeadMonster.
void MonsterManager::UnregisterMonster(Ref<Object> monster) {
  if (!monster) return;
  for (Registry* registry : {&allMonsters, &bossMonstersDict, &activeMonsters}) registry->erase(monster->slot);
  UnregisterQuestMonster(monster);
}
void MonsterManager::UpdateMonsterActiveState(Ref<Object> monster, bool isActive) {
  if (!monster) return;
  if (!isActive) activeMonsters.erase(monster->slot);
  else if (allMonsters.contains(monster->slot)) activeMonsters[monster->slot] = monster;
}
void MonsterManager::ClearAllMonsterDictionaries() {
  allMonsters.clear();
  bossMonstersDict.clear();
  activeMonsters.clear();
  questMonsters.clear();
  the<MapCheckManager>().ClearQuestMonsterData();
}
// Registers the monster and keeps it in a pool, which lets the end of the stage hide it, but
// enters it in no room list.
void MonsterManager::PlusSummonMonsterObject(Ref<Object> obj) {
  if (!obj) return;
  plusSummonMonsters.push_back(obj);
  RegisterMonster(obj, bool(obj->Get<BossMonsterInfo>()));
}

// ---- quest targets show their room on the map
void MonsterManager::RegisterQuestMonster(Ref<Object> monster, ivec2 room) {
  if (!monster) return;
  questMonsters.emplace_back(monster, room);
  the<MapCheckManager>().RegisterQuestMonsterRoom(room);
}
void MonsterManager::UnregisterQuestMonster(Ref<Object> monster) {
  auto found = std::ranges::find(questMonsters, monster, &std::pair<Ref<Object>, ivec2>::first);
  if (found == questMonsters.end()) return;
  // The room kept with the monster says which mark to take off the map, so it has to follow each
  // move.
  the<MapCheckManager>().UnregisterQuestMonsterRoom(found->second);
  questMonsters.erase(found);
}

// ---- rooms
void MonsterManager::FirstSetRoom(int x, int y, Ref<Object> obj) {
  RoomList* room = RoomAt({x, y});
  if (!obj || !room) return;
  room->monsters.push_back(obj);
  RegisterMonster(obj, bool(obj->Get<BossMonsterInfo>()));
}
void MonsterManager::ChangeRoom(int cX, int cY, Ref<Object> obj) {
  RoomList* to = RoomAt({cX, cY});
  auto info = obj ? obj->Get<MonsterInfo>() : nullptr;
  if (!to || !info) return;
  // room is a reference into questMonsters: writing to it keeps the stored room in step with the
  // mark on the map.
  for (auto& [monster, room] : questMonsters)
    if (monster == obj && room != ivec2{cX, cY}) {
      the<MapCheckManager>().MoveQuestMonsterRoom(room, {cX, cY});
      room = {cX, cY};
    }
  RoomList* from = RoomAt(info->nowRoom);
  // The monster must really leave its old list before it enters the new one; one that is no longer
  // listed is not put into a room again.
  if (!from || from == to || !Take(from->monsters, obj)) return;
  to->monsters.push_back(obj);
  info->SetRoom(cX, cY);
  if (Take(from->waiting, obj)) to->waiting.push_back(obj);
}
// Safe to repeat: the registries ignore unknown monsters, and once nowRoom is nowhere there is no
// room list to search.
void MonsterManager::DeadMonster(ivec2 room, Ref<Object> obj) {
  UnregisterMonster(obj);
  if (RoomList* list = RoomAt(room)) {
    Take(list->monsters, obj);
    Take(list->waiting, obj);
  }
  if (auto info = obj ? obj->Get<MonsterInfo>() : nullptr) info->nowRoom = MonsterInfo::nowhere;
}
void MonsterManager::DeadMonster(Ref<Object> obj) {
  auto info = obj ? obj->Get<MonsterInfo>() : nullptr;
  if (info) DeadMonster(info->nowRoom, obj);
  else UnregisterMonster(obj);
}
void MonsterManager::SetActiveMonster(int w, int h, bool on) {
  RoomList* room = RoomAt({w, h});
  if (!room) return;
  for (auto& monster : Pool(room->monsters)) {   // a copy: one that was dying leaves the list when it is switched off
    if (!monster || monster->ActiveSelf() == on) continue;
    auto action = monster->Get<MonsterAction>();
    // Switched on before its pattern starts and switched off after its pattern ends, so that
    // SetPattern meets an active object both times.
    if (on) monster->SetActive(true);
    if (action) action->SetPattern(on);
    if (!on) monster->SetActive(false);
    UpdateMonsterActiveState(monster, on);
  }
}
// The size of the floor is read after the wait, so if the floor was cleared meanwhile the loops do
// nothing.
Routine MonsterManager::DelayAllDisableRoomCheck() {
  co_await NextStep();
  for (int x = 0; x < roomsWide; ++x)
    for (int y = 0; y < roomsHigh; ++y) SetActiveMonster(x, y, false);
}
void MonsterManager::SpecialMonsterRoomCheck(ivec2 room) {
  RoomList* list = RoomAt(room);
  if (!list) return;
  // Whoever is in this list needs a MonsterAction, which is used unchecked. They stay listed after
  // the hero enters, and GetActiveBossMonsters goes on reading them from here.
  for (auto& monster : list->waiting)
    if (monster && monster->Active()) monster->Get<MonsterAction>()->SpecialMonsterPatternOn();
}
int MonsterManager::GetNowAmountMonsterNum(ivec2 room) const {
  const RoomList* list = RoomAt(room);
  return list ? static_cast<int>(list->monsters.size()) : 0;
}
// Works on its own copy, so the room's list keeps its hidden monsters.
static std::vector<Ref<Object>> Active(std::vector<Ref<Object>> monsters) {
  std::erase_if(monsters, [](auto& monster) { return !monster || !monster->Active(); });
  return monsters;
}
std::vector<Ref<Object>> MonsterManager::GetActiveMonsters(ivec2 room) const {
  return RoomAt(room) ? Active(RoomAt(room)->monsters) : Pool{};
}
std::vector<Ref<Object>> MonsterManager::GetActiveBossMonsters(ivec2 room) const {
  return RoomAt(room) ? Active(RoomAt(room)->waiting) : Pool{};
}
// Up to 1 away on each axis, then mirrored at the room's edge. With a lowest x of 10 the edge is
// 9.5: 9.1 is 0.4 outside and becomes 9.9, while anything more than 2 outside lands on the edge
// itself. Without a valid room the bounds are -0.5 to 1.5, so the place ends up near the origin.
vec2 MonsterManager::PlaceNear(vec2 place, ivec2 room) const {
  vec2 low = GetRoomMinPos(room) - 0.5f, high = GetRoomMaxPos(room) + 1.5f;
  place += vec2{RandomFloat(-1, 1), RandomFloat(-1, 1)};
  for (int axis = 0; axis < 2; ++axis) {   // what falls out of the room comes off its wall
    float under = low[axis] - place[axis], over = place[axis] - high[axis];
    if (under > 0) place[axis] = low[axis] + (under <= 2 ? under : 0);
    else if (over > 0) place[axis] = high[axis] - (over <= 2 ? over : 0);
  }
  return place;
}
vec2 MonsterManager::GetRoomMinPos(ivec2 room) const {
  return RoomAt(room) ? the<DungeonGenerationSystem>().GetRoomAreaMinPos(room) : vec2(0);
}
vec2 MonsterManager::GetRoomMaxPos(ivec2 room) const {
  return RoomAt(room) ? the<DungeonGenerationSystem>().GetRoomAreaMaxPos(room) : vec2(0);
}

void MonsterManager::AllDisableMonstersWithStageEnd() {
  // Registries and rooms are emptied before anything is hidden. Hiding a dying monster ends its
  // death, which calls DeadMonster; by then there is no list left for it to change.
  ClearAllMonsterDictionaries();
  rooms.clear();
  roomsWide = roomsHigh = 0;
  auto hide = [](Pool& pool) {
    for (auto& monster : pool) {
      if (!monster) continue;
      if (auto action = monster->Get<MonsterAction>()) action->DisableSkill();   // also of those that have fallen
      monster->SetActive(false);
      if (auto info = monster->Get<MonsterInfo>()) info->nowRoom = MonsterInfo::nowhere;
    }
  };
  // The pools keep their objects, merely hidden and without a room, for later use.
  for (Pool& pool : towerMonsters) hide(pool);
  for (Pool& pool : bossMonsters) hide(pool);
  for (Pool* pool : {&treasureChests, &plusSummonMonsters, &bonusMonsters, &christmasMonsters}) hide(*pool);
}
