// The plan of a floor: a walk through all rooms that opens doors on its way, then who gets which room.
#include <algorithm>
#include "dungeon/dungeon_generation_system.h"
#include "dungeon/portal_object_script.h"
#include "platform/drawing/camera.h"
#include "platform/drawing/sprite_renderer.h"
#include "platform/objects/random.h"

void DungeonGenerationSystem::MapGenerationSetting(int h, int w) {
  height = std::max(h, 1), width = std::max(w, 1), mapSize = height * width;
  // Rooms point at each other through pastRoom and nextRoom, so the vector must not grow or move
  // once the walk has begun.
  map.assign(mapSize, {});
  // The same order as in RoomAt: with height 3, index 7 is room (2, 1).
  for (int i = 0; i < mapSize; ++i) map[i].x = i / height, map[i].y = i % height;
  while (!objectsTf->Children().empty()) objectsTf->Children().back()->Destroy();
  if (otherWorld) OtherWorldSetting();
  else MapStructRandomSetting();
}

void DungeonGenerationSystem::MapStructRandomSetting() {
  // The start lies on the border: 0 is the bottom row, 1 the top, 2 the left column, 3 the right.
  // With a single column or row only its two ends are allowed.
  int side = width == 1 ? RandomInt(0, 2) : height == 1 ? RandomInt(2, 4) : RandomInt(0, 4);
  if (side < 2) firstPos = {RandomInt(0, width), side == 0 ? 0 : height - 1};
  else firstPos.x = side == 2 ? 0 : width - 1, firstPos.y = RandomInt(0, height);
  // The walk has to come first: the choice of boss and treasure reads nextRoom, and the door sides
  // depend on the doors it opened.
  CreateRoom(RoomAt(firstPos));
  ChooseBossAndTreasure();
  firstDirec = GetDoorRoomDirec(firstPos);
  bossDirec = GetDoorRoomDirec(bossPos);

  // In a room of 28 by 20 the floor's middle is (13, 8). The carpet lies there, and the hero
  // stands half a unit higher.
  vec2 hero = vec2(firstPos * roomSize + roomSize / 2) - vec2{1, 1.5f};
  PlaceHero(hero, {-2, -2}, ivec2{width, height} * roomSize);
  SetCarpet("dungeon/carpet" + std::to_string(StageManager::towerStyle[stageManager->GetTowerType(false)]), hero - vec2{0, 0.5f}, 1.57f);
}

// Goes on to a random unvisited neighbour and, where there is none, back through pastRoom until it
// leaves the start, whose pastRoom is null. Each room is entered anew just once, so n rooms get n
// - 1 doors and no loops.
void DungeonGenerationSystem::CreateRoom(Room& start) {
  for (Room* room = &start; room;) {
    Direc side = SelectRandomDirec(*room);
    room->setting = true;
    if (side == none) {
      room = room->pastRoom;
      continue;
    }
    Room& next = RoomAt(ivec2{room->x, room->y} + Step(side));
    room->SetDirection(side);
    next.SetDirection(Opposite(side));
    // A room that branches again overwrites nextRoom with its latest branch. Only rooms the walk
    // never went on from keep null, and ChooseBossAndTreasure takes those as dead ends.
    next.pastRoom = room, room->nextRoom = &next;
    room = &next;
  }
}

DungeonGenerator::Direc DungeonGenerationSystem::SelectRandomDirec(const Room& room) {
  std::vector<Direc> open;
  for (Direc side : {left, right, top, bottom}) {
    ivec2 beside = ivec2{room.x, room.y} + Step(side);
    if (Inside(beside) && !RoomAt(beside).setting && !room.direc[side]) open.push_back(side);
  }
  // The answer none sends the walk back. RandomInt leaves out its upper end, so the index stays in
  // range.
  return open.empty() ? none : open[RandomInt(0, static_cast<int>(open.size()))];
}

void DungeonGenerationSystem::ChooseBossAndTreasure() {
  std::vector<ivec2> deadEnds;
  // With two rooms or more the start has always gone on somewhere, so it is never in this list.
  for (const Room& room : map)
    if (!room.nextRoom) deadEnds.push_back({room.x, room.y});
  if (deadEnds.size() == 1) {   // one path through all rooms: the boss guards its end
    // On a path of six rooms the sixth holds the treasure and the fifth the boss, so the way to
    // the treasure leads through the boss room.
    treasurePos = deadEnds[0];
    bossPos = GetPastRoom(treasurePos);
    return;
  }
  // Takes the room out of the list, so boss and treasure can't share one.
  auto take = [&] {
    auto one = deadEnds.begin() + RandomInt(0, static_cast<int>(deadEnds.size()));
    ivec2 room = *one;
    deadEnds.erase(one);
    return room;
  };
  bossPos = take();
  treasurePos = take();
}

// ---- doors of a room
int DungeonGenerationSystem::GetDirecNum(ivec2 pos) { return RoomAt(pos).Doors(); }
// 0 stands for left as well as for no door at all; check GetDirecNum where that matters.
int DungeonGenerationSystem::GetDirec(ivec2 pos) {
  auto& sides = RoomAt(pos).direc;
  auto first = std::find(sides.begin(), sides.end(), true);
  return first == sides.end() ? 0 : static_cast<int>(first - sides.begin());
}
// Prefers firstChk, else the first side without a door in the order of Direc; 0 if all four have
// one.
int DungeonGenerationSystem::GetNoneDirec(ivec2 pos, int firstChk) {
  auto& sides = RoomAt(pos).direc;
  if (!sides[firstChk]) return firstChk;
  auto first = std::find(sides.begin(), sides.end(), false);
  return first == sides.end() ? 0 : static_cast<int>(first - sides.begin());
}

// A dead end is left opposite to where it is entered; other rooms are left outwards.
int DungeonGenerationSystem::GetDoorRoomDirec(ivec2 pos) {
  if (GetDirecNum(pos) == 1) return Opposite(GetDirec(pos));
  // The outer columns always get their outward side, since no door leads off the grid. In between,
  // a room with doors left and bottom can't use the bottom and gets right.
  return GetNoneDirec(pos, pos.x == 0 ? left : pos.x > width - 2 ? right : bottom);
}
int DungeonGenerationSystem::GetRoomDirection(ivec2 pos) { return Inside(pos) ? GetDirec(pos) : 0; }
std::string DungeonGenerationSystem::GetRoomDirectionString(ivec2 pos) { return RoomAt(pos).GetDirectionString(); }

// Outside the grid the answer is kNoRoom too, so a result can be passed straight back in.
// GetPastRoom does the same and ends at the start.
ivec2 DungeonGenerationSystem::GetNextRoom(ivec2 now) {
  const Room* next = Inside(now) ? RoomAt(now).nextRoom : nullptr;
  return next ? ivec2{next->x, next->y} : kNoRoom;
}
ivec2 DungeonGenerationSystem::GetPastRoom(ivec2 now) {
  const Room* past = Inside(now) ? RoomAt(now).pastRoom : nullptr;
  return past ? ivec2{past->x, past->y} : kNoRoom;
}

// ---- other worlds: one room each
void DungeonGenerationSystem::OtherWorldSetting() {
  using World = OtherWorldType;
  World world = stageManager->other.type;
  firstPos = bossPos = {0, 0};
  RoomAt(firstPos).setting = true;

  // The middle of the floor, as in a tower room: (13, 8) for 28 by 20.
  vec2 size = roomSize, center{0.5f * size.x - 1, 0.5f * size.y - 2};
  vec2 hero{center.x, 4.5f}, low{-2, -2}, high = size;
  bool slimes = world >= World::SlimeWorld00 && world <= World::SlimeWorld09, portal = !slimes;
  // Added to the hero's place below, so the default puts the portal at y 1. OtherWorld7 subtracts
  // hero.y to get a fixed height of 21.
  float portalY = -3.5f;   // from the hero
  if (world == World::OtherWay) hero = {6, 0.5f * size.y - 1.5f}, portal = false;
  if (world == World::OtherWorld6) hero = {RandomInt(0, 2) == 0 ? 4.5f : size.x - 6.5f, size.y - 7.5f}, portalY = 1;
  if (world == World::OtherWorld7) hero = {0.5f * realRoomSize.x + 3, 2.5f}, portalY = 21 - hero.y;
  if (world == World::OtherWorld9) hero = {4.5f, 0.5f * size.y}, high.x += 3, portalY = -2;
  if (slimes) hero = center + vec2{0, 0.5f}, low = {0, 0}, high -= 2.f;

  PlaceHero(hero, low, high);
  bool goddess = world >= World::OtherWorld6 && world <= World::OtherWorld9;
  Ref<Object> exit;   // not kept: a token's portal takes another token's place, never this one's
  if (portal)
    MakePortal(exit, "Prefabs/System/OtherDungeonPortal", hero + vec2{0, portalY},
               goddess ? PortalObjectScript::OtherWorldExit : PortalObjectScript::FirstFloor);
  // SettingMap places no heal circle in other worlds, so one left from the last floor has to be
  // hidden here.
  DisableMagicCircle();
  for (auto* npc : {&knightNPC0, &knightNPC1, &darkShopNPC}) (*npc)->SetActive(false);

  // Worlds past the end of the list share its last style.
  int style = stageManager->otherStyle[std::min<size_t>(static_cast<size_t>(world), stageManager->otherStyle.size() - 1)];
  if (world == World::OtherWorld7) return SetCarpet("dungeon/carpet" + std::to_string(style), center, 1.7f);
  if (slimes || world == World::OtherWay || world == World::OtherWorld6 || world == World::OtherWorld9) return carpetObj->SetActive(false);
  // Has to come before the colours, because SetCarpet resets colour and material.
  SetCarpet("town/circle-White", center, 4);
  constexpr std::array<glm::vec4, 9> colors{{{},
                                             {0.0360745f, 0.1815259f, 0.3584906f, 0.6f},
                                             {0.1415094f, 0.02966653f, 0.01423993f, 0.6f},
                                             {},
                                             {0.08202901f, 0.01245993f, 0.1981132f, 0.6f},
                                             {0.4528302f, 0.4528302f, 0.03702382f, 0.6f}}};
  auto seal = carpetObj->Get<SpriteRenderer>();
  // Alpha 0 marks a style without a colour, which stays white. Styles 1, 2 and 4 get
  // MagicCircleMat, 5 YellowCircleMat, the others WhiteCircleMat. at() throws for a style above 8.
  if (colors.at(style).a > 0) seal->color = colors[style];
  seal->material = style == 5 ? "YellowCircleMat" : colors[style].a > 0 ? "MagicCircleMat" : "WhiteCircleMat";
}

// The jump comes last, when both the hero's place and the new bounds are set.
void DungeonGenerationSystem::PlaceHero(vec2 position, vec2 lowBound, vec2 highBound) {
  FindInScene("Player")->SetPosition(position);
  auto& camera = the<Camera>();
  camera.SetBounds(lowBound, highBound);
  camera.JumpToTarget();
}

// One carpet object serves all floors, so everything is set anew: a seal's colour and material, or
// being switched off, would otherwise carry over.
void DungeonGenerationSystem::SetCarpet(std::string picture, vec2 position, float scale) {
  auto sprite = carpetObj->Get<SpriteRenderer>();
  sprite->picture = std::move(picture), sprite->color = glm::vec4(1), sprite->material = "";
  carpetObj->SetScale(vec2(scale));
  carpetObj->SetPosition(position);
  carpetObj->SetActive(true);
}
