// Quick portals between the start room and far rooms, and the portals that lead off a floor.
#include "dungeon/dungeon_generation_system.h"
#include "dungeon/portal_object_script.h"
#include "dungeon/quick_portal_object_script.h"
#include "platform/drawing/effects.h"

// Slots below kBossPair belong to dead-end rooms and slot kBossPair to the boss room. The start
// room's end of pair 2 therefore has the number 102.
constexpr int kBossPair = 4, kInStartRoom = 100;   // what a portal in the start room adds to its pair's number

void DungeonGenerationSystem::MakeQuickPortals(Object& parent) {
  for (int i = 0; i < quickHomePortalMaxNum; ++i)
    for (auto* end : {&quickHomePortals[i], &quickDungeonPortals[i]}) {
      *end = &Copy("Prefabs/System/QuickHomePortal" + std::to_string(i), parent);
      (*end)->SetActive(false);
    }
  // The first array holds the rooms chosen to have a portal, the second those whose pair is
  // already showing. kNoRoom marks a free slot in both.
  quickDungeonPortalPos.fill(kNoRoom);
  setOkQuickDungeonPortalPos.fill(kNoRoom);
}

// Chooses the rooms for a new floor but shows nothing yet; a pair appears when its room is passed
// to CheckAndSetRoomActiveQuickHomePortal.
void DungeonGenerationSystem::ResetPosQuickHomeDungeonPortal() {
  amountQuickHomePortalNum = 0;
  quickDungeonPortalPos.fill(kNoRoom);
  setOkQuickDungeonPortalPos.fill(kNoRoom);
  for (auto& portal : quickHomePortals) portal->SetActive(false);
  for (auto& portal : quickDungeonPortals) portal->SetActive(false);
  if (mapSize == 1) return;
  quickDungeonPortalPos[kBossPair] = bossPos;
  for (const Room& room : map) {
    ivec2 cell{room.x, room.y};
    // Only dead ends qualify, and not one that GetPastRoom traces back to the boss room.
    if (cell == bossPos || cell == firstPos || room.Doors() != 1 || GetPastRoom(cell) == bossPos) continue;
    // Dead ends beyond the fourth get no portal, which keeps the boss slot from being overwritten.
    if (amountQuickHomePortalNum < kBossPair) quickDungeonPortalPos[amountQuickHomePortalNum++] = cell;
  }
}

// Looks only at the dead-end pairs, so the boss room gives false even when its pair is showing.
bool DungeonGenerationSystem::CheckRoomSetOkQuickHomeProtal(ivec2 room) {
  for (int i = 0; i < amountQuickHomePortalNum; ++i)
    if (setOkQuickDungeonPortalPos[i] == room) return true;
  return false;
}

void DungeonGenerationSystem::CheckAndSetRoomActiveQuickHomePortal(ivec2 room) {
  if (room == quickDungeonPortalPos[kBossPair]) {
    // The boss room's pair stays hidden until the clear condition has no monsters left, and a
    // later call has to try again.
    if (stageManager->ClearConditionMonNumZero()) CheckAndSetBossRoomActiveQuickHomePortal(room);
    return;
  }
  constexpr std::array shifts{4.f, 6.5f, -4.f, -6.5f};   // along the wall opposite the entrance
  vec2 size = realRoomSize;
  for (int i = 0; i < amountQuickHomePortalNum; ++i) {
    if (quickDungeonPortalPos[i] != room) continue;
    float s = shifts[i];
    // With an entrance on the left and a room of 20 by 12, pair 0 stands at {18.5, 10} and pair 2
    // at {18.5, 2}, measured from the room's origin.
    vec2 place = firstDirec == left    ? vec2{size.x - 1.5f, size.y / 2 + s}
                 : firstDirec == right ? vec2{1.5f, size.y / 2 + s}
                 : firstDirec == top   ? vec2{size.x / 2 + s, 1.5f}
                                       : vec2{size.x / 2 + s, size.y - 1.5f};
    ShowQuickPortalPair(i, room, RoomOrigin(firstPos) + place);
  }
}

void DungeonGenerationSystem::CheckAndSetBossRoomActiveQuickHomePortal(ivec2 room) {
  if (room != quickDungeonPortalPos[kBossPair]) return;
  // Subtracting the step towards the entrance puts this end 4.8 units past the centre, on the side
  // away from the entrance.
  ShowQuickPortalPair(kBossPair, room, RoomCenter(firstPos) - 4.8f * vec2(Step(firstDirec)));
}

// The far end stands in the corner farthest from the room's door.
void DungeonGenerationSystem::ShowQuickPortalPair(int i, ivec2 room, vec2 inStartRoom) {
  vec2 size = realRoomSize;
  int door = GetDirec(room);
  vec2 corner = door == left ? vec2{size.x - 2.5f, 1.5f} : door == top ? vec2{size.x - 1.5f, 1.5f} : vec2{1.5f, size.y - 1.5f};
  auto show = [](Object& portal, vec2 position, int type) {
    portal.SetPosition(position);
    portal.SetActive(true);
    portal.Get<QuickPortalObjectScript>()->SetType(type);
  };
  // The names run crosswise: quickHomePortals stand in the far rooms and lead home,
  // quickDungeonPortals stand in the start room and lead out.
  show(*quickHomePortals[i], RoomOrigin(room) + corner, i);
  show(*quickDungeonPortals[i], inStartRoom, kInStartRoom + i);
  setOkQuickDungeonPortalPos[i] = room;
}

ivec2 DungeonGenerationSystem::GetQuickDungeonPortalPos(int n) {
  return n >= 0 && n < quickHomePortalMaxNum ? quickDungeonPortalPos[n] : kNoRoom;
}
ivec2 DungeonGenerationSystem::GetSetOkQuickDungeonPortalPos(int n) { return setOkQuickDungeonPortalPos.at(n); }

vec2 DungeonGenerationSystem::GetQuickPortalPositionAndPlayOnParticle(int n) {
  // Picks the array of the opposite end: 3 leads to quickDungeonPortals[3] in the start room, 103
  // to quickHomePortals[3] in the far room.
  auto& others = n < kInStartRoom ? quickDungeonPortals : quickHomePortals;
  int pair = n % kInStartRoom;
  // The range checks must come before the array is indexed. {0, 0} stands for no destination, and
  // QuickPortalManager then leaves the hero where he is.
  if (n < 0 || n >= 2 * kInStartRoom || pair >= quickHomePortalMaxNum || !others[pair]->ActiveSelf()) return {0, 0};
  others[pair]->Find("OnEffect")->Get<Particles>()->Play();
  return others[pair]->Position();
}

// ---- portals that lead off the floor
PortalObjectScript& DungeonGenerationSystem::MakePortal(Ref<Object>& slot, const char* path, vec2 position, int type) {
  // Each slot holds one portal, so making another replaces the one before it.
  if (slot) slot->Destroy();
  slot = &CopyAt(path, *objectsTf, position);
  PortalObjectScript& portal = *slot->Get<PortalObjectScript>();
  portal.SetType(type);
  // Has to follow SetType, which closes the portal and switches its effects off.
  portal.OnPortal(true, true);
  return portal;
}

void DungeonGenerationSystem::CreateOtherWorldPortal(vec2 pos, StageManager::OtherWorld other) {
  MakePortal(otherWorldPortal, "Prefabs/System/OtherDungeonPortal", pos, PortalObjectScript::ToOtherWorld).SetOtherWorldInfo(other);
}
// The same kind as CreateOtherWorldPortal makes, but in its own slot, so both can stand at once
// with different destinations.
void DungeonGenerationSystem::CreateOtherWayPortal(vec2 pos, StageManager::OtherWorld other) {
  MakePortal(otherWayPortal, "Prefabs/System/OtherWayPortal", pos, PortalObjectScript::ToOtherWorld).SetOtherWorldInfo(other);
}
void DungeonGenerationSystem::CreateSlimeDungeonPortal(vec2 pos, StageManager::OtherWorld other) {
  MakePortal(slimeDungeonPortal, "Prefabs/System/SlimeDungeonPortal", pos, PortalObjectScript::SlimeDungeon).SetOtherWorldInfo(other);
}
