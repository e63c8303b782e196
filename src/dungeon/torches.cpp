// Fire on the walls. Only the torches of the room the hero is in burn.
#include "core/light2d_on_off.h"
#include "dungeon/dungeon_generation_system.h"
#include "platform/drawing/effects.h"
#include "platform/objects/random.h"

using Direc = DungeonGenerator::Direc;
// Comes to -3.35, the same inset that the right wall uses from the next room's edge.
constexpr float kTopWall = 1.5f - 4.85f;   // from the next room's edge down to this room's upper wall

// Two torches on a wall, at a quarter and three quarters of it.
void DungeonGenerationSystem::PlaceTorchPair(ivec2 room, int side) {
  vec2 corner = room * roomSize, next = corner + vec2(roomSize);
  // For a realRoomSize of 18 by 10, low is {4, 2} and high is {14, 8}. The torches of a side wall
  // then stand 3.5 and 9.5 above the corner, those of an upper or lower wall 7.5 and 16.5 to the
  // right of it.
  vec2 low = glm::floor(0.25f * vec2(realRoomSize)), high = glm::ceil(0.75f * vec2(realRoomSize));
  if (side == left || side == right) {
    float x = side == left ? corner.x + 1.35f : next.x - 3.35f;
    for (float y : {low.y, high.y}) PlaceTorch(room, side, {x, corner.y + 1.5f + y});
  } else {
    float y = side == top ? next.y + kTopWall : corner.y + 0.5f;
    for (float x : {low.x, high.x - 1}) PlaceTorch(room, side, {corner.x + 3.5f + x, y});
  }
}

void DungeonGenerationSystem::PlaceTorch(ivec2 room, int side, vec2 position) {
  // Torches are handed out in order from the ones MakeTorches prepared. Placing more than were
  // made throws here, so the number given there must cover each layout.
  Object& torch = *torchObjs.at(torchesPlaced++);
  // Rooms are numbered column by column; SetRoomLightAndObjects must use the same formula to find
  // them again.
  torchsRoomList[room.x * height + room.y].push_back(&torch);
  torch.SetPosition(position);
  torch.SetActive(true);
  if (side == none) return;                                                          // stands by itself
  torch.Find("FireEffect")->SetLocalPosition({0, side == bottom ? -0.35f : 0.5f});   // the lower wall hides all but its fire
  torch.Find("Top")->SetActive(side == top);
  Ref<Object> bracket = torch.Find("Right");
  bracket->SetActive(side == left || side == right);
  // One bracket serves both side walls and is mirrored for the left one.
  bracket->SetScale({side == left ? -1 : 1, 1});
}

// The torches stay from floor to floor while their number and look do.
void DungeonGenerationSystem::MakeTorches(int number, const std::string& name) {
  torchesPlaced = 0;
  torchsRoomList.assign(mapSize, {});
  // deferenceStyle forces new torches even when the number is the same, since the old ones would
  // keep their former look.
  bool reuse = static_cast<int>(torchObjs.size()) == number && !deferenceStyle;
  if (!reuse) {
    for (auto& torch : torchObjs) torch->Destroy();
    torchObjs.clear();
    for (int i = 0; i < number; ++i) torchObjs.push_back(&Copy("Prefabs/System/" + name, *FindInScene("Town")));
  }
  // Reused torches still stand and may still burn where the last floor had them. All are put out
  // and hidden here, and PlaceTorch shows just those this floor needs.
  for (auto& torch : torchObjs) {
    SetBurning(*torch, false);
    torch->Get<Light2dOnOff>()->TurnOn(false);
    torch->SetActive(false);
  }
}

void DungeonGenerationSystem::SetBurning(Object& lamp, bool on) {
  Ref<Object> fire = lamp.Find("FireEffect");
  on ? fire->Get<Particles>()->Play() : fire->Get<Particles>()->Stop();
  fire->Find("Flame")->SetActive(on);
}

void DungeonGenerationSystem::SetRoomLightAndObjects(ivec2 room, bool on) {
  // Before the first MakeTorches there are no lists to index, and a room outside the map has none.
  if (!Inside(room) || torchsRoomList.empty()) return;
  for (auto& torch : torchsRoomList[room.x * height + room.y]) {
    SetBurning(*torch, on);
    torch->Get<Light2dOnOff>()->SmoothOn(on, 0.025f);
  }
}

void DungeonGenerationSystem::SetFireTorchObjects() {
  if (!otherWorld) return SetTowerTorches();
  // Styles from 100 up carry their look in the remainder: 102 gives the third flame and Brazier2.
  if (saveTowerStyle < 100) return SetSideFloorTorches();
  SetOtherWorldTorches(stageManager->GetTowerType(true));
}

void DungeonGenerationSystem::SetTowerTorches() {
  // Nine rooms make 66 torches. The number depends on the map's size alone, not on its doors, so
  // floors of equal size can share them; those left over stay hidden.
  MakeTorches(mapSize * 6 + 12, "TorchObj" + std::to_string(saveTowerStyle));
  for (const Room& room : map) {
    ivec2 cell{room.x, room.y};
    if (cell == bossPos) continue;
    // A wall with a door gets no torches, nor does the start room's entrance wall, which direc
    // does not show as a door.
    for (int side : {left, right, top, bottom})
      if (!room.direc[side] && !(cell == firstPos && side == firstDirec)) PlaceTorchPair(cell, side);
  }
}

void DungeonGenerationSystem::SetSideFloorTorches() {
  MakeTorches(18, "TorchObj" + std::to_string(saveTowerStyle));
  for (int i = 0; i < 18; ++i) {
    // Nine torches on each long wall, at tenths of the width: i / 2 + 1 runs from 1 to 9, odd i on
    // top and even i below. In a room 45 wide, i = 5 gives floor(13.5) + 3.5 = 16.5.
    float x = std::floor(static_cast<float>(i / 2 + 1) * 0.1f * static_cast<float>(realRoomSize.x)) + 3.5f;
    if (i % 2) PlaceTorch({0, 0}, top, {x, static_cast<float>(roomSize.y) + kTopWall});
    else PlaceTorch({0, 0}, bottom, {x, 0.5f});
  }
}

void DungeonGenerationSystem::SetOtherWorldTorches(int world) {
  constexpr std::array flames{"Lightning", "Snow", "Flame", "RedFlame", "PurpleFlame", "Lightning", "Flame"};
  vec2 room = realRoomSize, size = roomSize;
  if (world < 5) {
    // Two on the lower wall and five on each side wall make the twelve. The flame list is read
    // with at(), so a style whose remainder is past its end throws.
    MakeTorches(12, std::string(flames.at(saveTowerStyle % 100)) + "TorchObj");
    PlaceTorch({0, 0}, bottom, {std::floor(0.25f * room.x) + 3.5f, 0.5f});
    PlaceTorch({0, 0}, bottom, {std::ceil(0.75f * room.x) + 2.5f, 0.5f});
    for (int i = 2; i < 12; ++i) {
      // i / 2 runs from 1 to 5, so each pair shares a height, about a sixth of the room above the
      // last. With a room 30 high, the first pair stands at 6.48 and the last at 26.4.
      float y = 0.166f * room.y * static_cast<float>(i / 2) + 1.5f;
      PlaceTorch({0, 0}, i % 2 ? right : left, {i % 2 ? size.x - 3.35f : 1.35f, y});
    }
    // The braziers are not in torchsRoomList, so SetRoomLightAndObjects leaves them alone. The two
    // on the right are mirrored.
    std::string brazier = "Prefabs/System/Brazier" + std::to_string(saveTowerStyle % 100);
    for (vec2 corner : {vec2{0.4f, 1.05f}, vec2{0.4f, size.y - 2.35f}, vec2{size.x - 2.4f, 1.05f}, vec2{size.x - 2.4f, size.y - 2.35f}})
      if (Object& made = CopyAt(brazier, *objectsTf, corner); corner.x > 1) made.SetScale({-1, 1});
  } else if (world == 6 || world == 8) {
    // Two shares on four walls make eight.
    MakeTorches(8, world == 6 ? "PurpleFlameTorchObj" : "FlameTorchObj");
    for (float share : {0.25f, 0.75f}) {
      PlaceTorch({0, 0}, top, {share * room.x + 3, size.y + kTopWall});
      PlaceTorch({0, 0}, bottom, {share * room.x + 3, 0.5f});
      PlaceTorch({0, 0}, left, {1.35f, share * room.y + 2});
      PlaceTorch({0, 0}, right, {size.x - 3.35f, share * room.y + 2});
    }
  } else if (world == 7 || world == 9) {
    MakeTorches(4, "PurpleCircleTorch");
    // The side none makes PlaceTorch return before it touches the fire, top and bracket of a wall
    // torch.
    for (vec2 corner : {vec2{1.5f, 2.5f}, vec2{size.x - 3.5f, 2.5f}, vec2{1.5f, size.y - 3.5f}, size - 3.5f})
      PlaceTorch({0, 0}, none, corner);
  } else {
    // The call is still needed with no torches to make, because it clears away those of the last
    // floor and their room lists.
    MakeTorches(0, "");   // slimes glow by themselves
  }
}
