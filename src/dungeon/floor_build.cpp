// From the plan to the floor: walls, doors, the boss room's lights, and the room map a step later.
#include "core/background_music_manager.h"
#include "core/light2d_twinkle.h"
#include "dungeon/dungeon_generation_system.h"
#include "dungeon/portal_object_script.h"
#include "platform/bodies/walls.h"
#include "platform/drawing/tile_map.h"
#include "platform/objects/random.h"

// The layout comes first: it sizes the map, destroys the last floor's objects and chooses the
// rooms that the later steps build on. The style is compared before it is overwritten.
void DungeonGenerationSystem::SettingMap(int h, int w, ivec2 rSize, int towerSt, bool otherW) {
  deferenceStyle = towerSt != saveTowerStyle, saveTowerStyle = towerSt;
  otherWorld = otherW;
  // A room asked for as 20 by 14 takes up 28 by 20. Of that, 26 by 18 cells are opened and 24 by
  // 16 become floor.
  roomSize = rSize + ivec2{8, 6}, realRoomSize = rSize;
  MapGenerationSetting(h, w);
  QuickMapPaintingBlock();
  SetBossRoomObjects();
  SetFireTorchObjects();
  ResetPosQuickHomeDungeonPortal();
  if (!otherWorld) SetMagicCircleRoom();
}

// ---- walls
struct Block {
  // One byte for each cell, row by row from low, which may be negative; 1 means open. At checks no
  // bounds, so callers must stay inside the block.
  ivec2 low, size;
  std::vector<uint8_t> open;
  Block(ivec2 low, ivec2 size) : low(low), size(size), open(static_cast<size_t>(size.x) * size.y) {}
  size_t At(int x, int y) const { return static_cast<size_t>(y - low.y) * size.x + x - low.x; }
  void Open(ivec2 from, ivec2 area) {
    for (int y = from.y; y < from.y + area.y; ++y) std::fill_n(open.begin() + At(from.x, y), area.x, 1);
  }
  // Walls are seen from the front: their faces cover two rows below their tops, and their sides one column.
  bool Floor(int x, int y) const {
    // A cell is floor only if the three columns around it are open in its own row and the two
    // above; beyond the block counts as closed. Opening 26 by 18 cells from (0, 0) gives floor in
    // columns 1 to 24 and rows 0 to 15.
    for (int row = y; row <= y + 2; ++row)
      for (int column = x - 1; column <= x + 1; ++column)
        if (row >= low.y + size.y || column < low.x || column >= low.x + size.x || !open[At(column, row)]) return false;
    return true;
  }
};

void DungeonGenerationSystem::QuickMapPaintingBlock() {
  // Two extra columns and rows at the left and the bottom close the map there. At the right and
  // the top the last rooms' own closed cells do it.
  Block block({-2, -2}, ivec2{width, height} * roomSize + 2);
  for (const Room& room : map) {
    ivec2 corner = ivec2{room.x, room.y} * roomSize, middle = corner + roomSize / 2, end = corner + roomSize - 2;
    block.Open(corner, roomSize - 2);
    // Top and right are enough, because each door is also noted in the room on its other side. The
    // strips are wider than the passage: 10 open columns leave 8 of floor, 8 open rows leave 6.
    if (room.direc[top]) block.Open({middle.x - 6, end.y}, {10, 2});
    if (room.direc[right]) block.Open({end.x, middle.y - 5}, {2, 8});
  }
  enum Tile : uint8_t { Ground = 1, Wall };
  // Everything starts as solid wall. Tiles and cells share one index, so what is seen and what
  // blocks the way change together.
  Cells cells{block.low.x, block.low.y, block.size.x, block.size.y, std::vector<uint8_t>(block.open.size(), 1)};
  std::vector<uint8_t> tiles(block.open.size(), Wall);
  for (int y = block.low.y; y < block.low.y + block.size.y; ++y)
    for (int x = block.low.x; x < block.low.x + block.size.x; ++x)
      if (block.Floor(x, y)) {
        tiles[block.At(x, y)] = Ground;
        cells.solid[block.At(x, y)] = 0;
      }
  tilemap->style = InSlimeWorld() ? 7 + SlimeLand() : saveTowerStyle % 100;
  tilemap->SetBlock(block.low.x, block.low.y, block.size.x, block.size.y, tiles);
  if (InSlimeWorld()) SetSlimeLand();
  SetClutter();
  SetWalls(std::move(cells));
}

// ---- slime worlds: two worlds share a land
static std::string SlimePath(int land, const char* kind, int variant) {
  // Only the ground pieces get two digits: land 1 with "_" and 5 ends in "SlimeWorld01_05", with
  // "Obj_" and 2 in "SlimeWorld01Obj_2".
  std::string path = "Prefabs/System/SlimeDungeon/SlimeWorld0" + std::to_string(land) + kind;
  if (*kind == '_' && variant < 10) path += '0';
  return path + std::to_string(variant);
}
// Every type from SlimeWorld00 on counts, so the order of the enum matters here and in SlimeLand,
// where an offset of 5 gives land 2.
bool DungeonGenerationSystem::InSlimeWorld() const { return otherWorld && stageManager->other.type >= OtherWorldType::SlimeWorld00; }
int DungeonGenerationSystem::SlimeLand() const {
  return (static_cast<int>(stageManager->other.type) - static_cast<int>(OtherWorldType::SlimeWorld00)) / 2;
}
void DungeonGenerationSystem::SetSlimeLand() {
  // Ground pieces lie 16 units apart, and <= covers the remainder too: a width of 40 takes three,
  // at 3.5, 19.5 and 35.5. RandomInt leaves out its upper end, so the variants are 0 to 11.
  for (int x = 0; x <= realRoomSize.x / 16; ++x)
    for (int y = 0; y <= realRoomSize.y / 16; ++y)
      CopyAt(SlimePath(SlimeLand(), "_", RandomInt(0, 12)), *objectsTf, {16 * x + 3.5f, 16 * y + 1.5f});
  vec2 size = realRoomSize;
  for (int i = 0; i < 11; ++i) {
    // Ten pieces of kind 0 or 1, then exactly one of kind 2.
    int kind = i < 10 ? RandomInt(0, 2) : 2;
    vec2 place{RandomFloat(0.1f * size.x, 0.9f * size.x), RandomFloat(0.37f * size.y, 0.9f * size.y)};
    CopyAt(SlimePath(SlimeLand(), "Obj_", kind), *objectsTf, place + vec2{3.5f, 1.5f});
  }
  Copy("Prefabs/System/SlimeDungeon/SlimeRegenManager", *objectsTf);   // StageBuilder starts it
}

// ---- doors
std::string DungeonGenerationSystem::GetDoorDirecStr(int dir) const {
  // In the order of Direc; at() throws for none. Levels 6 to 9 share one look, and a level past
  // the list gets the plain door.
  constexpr std::array sides{"LeftDoor", "RightDoor", "TopDoor", "DownDoor"};
  constexpr std::array looks{"", "Nightmare", "Hell", "Challenge", "Transcendence", "Hero", "Mythic", "Mythic", "Mythic", "Mythic"};
  size_t difficulty = stageManager->GetDifficultLevel();
  return std::string(sides.at(dir)) + (difficulty < looks.size() ? looks[difficulty] : "");
}

// Measured from the room's corner. In a room of 28 by 20, left is (1.5, 9), right (24.5, 9) and
// top (13, 16.5).
vec2 DungeonGenerationSystem::GetDoorDirecVec(int dir) const {
  vec2 size = roomSize;
  switch (dir) {
    case left: return {1.5f, 0.5f * size.y - 1};
    case right: return {size.x - 3.5f, 0.5f * size.y - 1};
    case top: return {0.5f * size.x - 1, size.y - 3.5f};
    case bottom: return {0.5f * size.x - 1, 0.5f};
    default: return {0, 0};
  }
}

// The template's name joins side, difficulty and tower style, so each combination in use needs
// one, with FloorPortal, Curtain0 and Curtain1 inside. The door belongs to objectsTf and goes with
// the floor.
Ref<Object> DungeonGenerationSystem::MakeDoor(int side, ivec2 room, int portalType, bool curtains) {
  std::string path =
      "Prefabs/System/" + GetDoorDirecStr(side) + std::to_string(StageManager::towerStyle[stageManager->GetTowerType(false)]);
  Object& door = CopyAt(path, *objectsTf, GetDoorDirecVec(side) + vec2(room * roomSize));
  door.Find("FloorPortal")->Get<PortalObjectScript>()->SetType(portalType);
  for (const char* curtain : {"Curtain0", "Curtain1"}) door.Find(curtain)->SetActive(curtains);
  return &door;
}

void DungeonGenerationSystem::SetBossRoomObjects() {
  // The old lamps were destroyed with their floor, so the list is emptied even where no new ones
  // follow.
  skullLightObj.clear();
  bossRoomTurnOn = false;
  const auto& home = stageManager->tower;
  bool sideFloor = stageManager->InOtherWay();
  if (otherWorld && !sideFloor) return;
  // A side floor is a single room without a random layout, so its sides are fixed here: in at the
  // left, out at the right.
  if (sideFloor) firstDirec = left, bossDirec = right;

  using Portal = PortalObjectScript;
  bool lastOfAll = home.type == TowerType::Tower12 && stageManager->IsTopFloor();
  bool firstOfAll = !sideFloor && home.type == TowerType::Tower0 && home.floor == 1;
  bossDoor = MakeDoor(bossDirec, bossPos, !lastOfAll ? Portal::Up : sideFloor ? Portal::FirstFloor : Portal::LastFloor, false);
  firstDoor = MakeDoor(firstDirec, firstPos, firstOfAll ? Portal::FirstFloor : Portal::Down, !sideFloor);
  if (sideFloor) return;

  // The offsets differ by one so that the lamps stand equally far from opposite walls: for 20 by
  // 14 they are at x 8.5 and 17.5, y 4.5 and 11.5.
  vec2 low = glm::floor(0.25f * vec2(realRoomSize)) + vec2{3.5f, 1.5f}, high = glm::ceil(0.75f * vec2(realRoomSize)) + vec2{2.5f, 0.5f};
  std::string path = "Prefabs/System/SkullLightObject" + std::to_string(saveTowerStyle);
  for (vec2 corner : {low, vec2{low.x, high.y}, vec2{high.x, low.y}, high})
    skullLightObj.push_back(&CopyAt(path, *objectsTf, vec2(bossPos * roomSize) + corner));
}

// Without a door, or with another t, nothing happens.
void DungeonGenerationSystem::OnPortal(bool on, int t) {
  Ref<Object> door = t == 0 ? firstDoor : t == 1 ? bossDoor : nullptr;
  if (door) door->Find("FloorPortal")->Get<PortalObjectScript>()->OnPortal(on, t == 1);
}
void DungeonGenerationSystem::SettingPortal(int t) { OnPortal(true, t); }   // the floor may have gone meanwhile

void DungeonGenerationSystem::ActiveBossRoomLight() {
  // Once a floor: SetBossRoomObjects resets the flag.
  if (otherWorld || bossRoomTurnOn) return;
  for (auto& skull : skullLightObj) {
    SetBurning(*skull, true);
    skull->Get<Light2dTwinkle>()->TurnOnLight(true);
  }
  bossRoomTurnOn = true;
  the<BackgroundMusicManager>().SetChangeBossBgm(true);
}

// ---- the room map comes when the floor's objects are all there
void DungeonGenerationSystem::SetAstarPath() {
  // A call still waiting is replaced, so several in one step lead to a single FloorStands. The
  // text must match the routine's name.
  Stop("OneFrameLaterAstarPath");
  OneFrameLaterAstarPath();
}

Routine DungeonGenerationSystem::OneFrameLaterAstarPath() {
  co_await NextStep();
  Tell(FloorStands{});
}
