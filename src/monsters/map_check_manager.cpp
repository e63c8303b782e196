/*
 * Keeps the state of each room on the map and reacts when the hero changes rooms. ShowFloor builds
 * a checker box and an icon per room, then reveals as much as the magic glasses allow.
 * ChangeMapInfo is the centre: it marks the new room, moves the active area, switches lights and
 * redraws the old and new icons. MarkOf chooses what a room shows and Draw puts it on the icon.
 * pastRoom links one entry to the next, so it changes last.
 */
#include "monsters/map_check_manager.h"
#include <algorithm>
#include "dungeon/dungeon_generation_system.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/effect_manager.h"
#include "monsters/minimap_open_world.h"
#include "monsters/monster_manager.h"
#include "monsters/room_checker_info.h"
#include "platform/bodies/collider.h"
#include "platform/widgets/widget.h"

// Far enough out that Inside rejects it and no room counts as its neighbour, so the first entry
// has no old room to leave or switch off.
static constexpr ivec2 kNowhere{-100, -100};

// By kind of room: the hero is in it, and visited. Unseen rooms of every kind look the same.
enum Kind { Plain, StartRoom, Boss, HpCircle, MpCircle, QuestMonster, QuickPortal };
static constexpr glm::vec4 kUnseen{0.2470588f, 0.2117647f, 0.2f, 0.5f};
// The row is a Kind, the column the state less one. Rows from QuickPortal on belong to one quick
// portal each; there are four, so a fifth portal would need another row.
static constexpr glm::vec4 kColors[][2] = {
    {{1, 1, 1, 0.6f}, {0.5943396f, 0.5382698f, 0.5195799f, 0.5f}},
    {{1, 1, 0.6477987f, 0.6f}, {0.6874993f, 0.6981132f, 0.3929631f, 0.5f}},
    {{0.7161645f, 0.6666666f, 1, 0.6f}, {0.3646782f, 0.325976f, 0.6320754f, 0.5f}},
    {{1, 0.5254902f, 0.5510311f, 0.6f}, {0.6415094f, 0.3671531f, 0.3711879f, 0.5f}},
    {{0.5254902f, 0.6425052f, 1, 0.6f}, {0.3421739f, 0.4496696f, 0.745283f, 0.5f}},
    {{1, 0.6013896f, 0.1477987f, 0.6f}, {0.7044024f, 0.4797513f, 0.219295f, 0.5f}},
    {{0.4591194f, 1, 0.9011293f, 0.6f}, {0.1664886f, 0.5386633f, 0.5754717f, 0.5f}},
    {{0.5213544f, 1, 0.4119496f, 0.6f}, {0.2807591f, 0.5566038f, 0.2187907f, 0.5f}},
    {{1, 0.7374188f, 0.3553458f, 0.6f}, {0.6886792f, 0.4781086f, 0.1732526f, 0.5f}},
    {{0.8113208f, 0.3954551f, 0.7926302f, 0.6f}, {0.5471698f, 0.1995965f, 0.531563f, 0.5f}},
};

void MapCheckManager::Wake() {
  dungeon = Get<DungeonGenerationSystem>();
  Listen<FloorStands>(*this, &MapCheckManager::ShowFloor);
  Listen<FloorCleared>(*this, [](MapCheckManager& map) {
    // Must be set before the redraw, because MarkOf picks the boss room's picture by it.
    map.cleared = true;
    if (ivec2 boss = map.dungeon->bossPos; map.Inside(boss)) map.SetRoomColor(boss, false);
  });
}
void MapCheckManager::ShowFloor() {
  // Comes first because the reveals below write into the rooms it creates.
  CheckColliderSetting(dungeon->width, dungeon->height, dungeon->roomSize.x, dungeon->roomSize.y);
  int glasses = the<ArtifactManager>().GetMagicGlassesLevel();
  if (dungeon->otherWorld) EnableOpenWorldMinimap(glasses >= 4 ? 4 : 3);
  else {
    EnableRoomBasedMinimap();
    if (glasses >= 4) MapAllRoomDirectionView();
    else if (glasses >= 1) MapPartialRoomView(glasses);
    else ChangeMapInfo(dungeon->firstPos, Here, false);
  }
}

void MapCheckManager::CheckColliderSetting(int w, int h, int roomSizeX, int roomSizeY) {
  SetMapNameText();
  // The old boxes and icons are destroyed while rooms still refers to them; the assign below would
  // lose those references.
  AllRoomCheckerRemove();
  pastRoom = kNowhere, width = w, height = h, cleared = false;
  rooms.assign(static_cast<size_t>(w) * h, {});
  Ref<Object> panel = FindInScene("Canvas/NormalPanel/MapInfo");
  // The map is 240 wide whatever the floor, so 6 columns give cells of 40. Rows use the same size,
  // which keeps the cells square.
  float cell = 240.f / static_cast<float>(w);
  for (int y = h - 1; y >= 0; --y)
    for (int x = 0; x < w; ++x) {
      RoomOnMap& room = At({x, y});
      std::string number = std::to_string(x) + std::to_string(y);
      // Middle of the room, moved by (-1, -2): with rooms of 20 by 12, room (1, 2) gets (10, 6) +
      // (20, 24) - (1, 2) = (29, 28).
      vec2 center = 0.5f * vec2(roomSizeX, roomSizeY) + vec2(x * roomSizeX, y * roomSizeY) - vec2{1, 2};
      Object& box = CopyAt("Prefabs/System/RoomChecker", *FindInScene("Objects"), center);
      box.name = "RoomChecker" + number;
      // Smaller than the room, so neighbouring boxes leave a gap and the hero cannot touch two
      // across a doorway.
      box.Get<Collider>()->SetSize({roomSizeX - 7, roomSizeY - 5});
      box.Get<RoomCheckerInfo>()->InitCheckerInfo(x, y);
      room.checker = &box;
      // Without the panel the boxes still work; the icon stays empty and Draw skips it.
      if (!panel) continue;
      Object& icon = Copy("Prefabs/UI/RoomIconUI", *panel);
      icon.name = "RoomIcon" + number;
      auto place = icon.Get<Image>();
      place->size = vec2(cell), place->position = {cell * static_cast<float>(x), cell * static_cast<float>(y)};
      room.icon = &icon;
      Draw({x, y}, {Plain, ""}, false);
    }
}

void MapCheckManager::AllRoomCheckerRemove() {
  for (RoomOnMap& room : rooms) {
    if (room.checker) room.checker->Destroy();
    if (room.icon) room.icon->Destroy();
  }
  rooms.clear();
  width = height = 0;
}

void MapCheckManager::ChangeMapInfo(ivec2 pos, int stat, bool artifact) {
  // Entering the room he is already in changes nothing, so lights and news are not repeated.
  if (!Inside(pos) || At(pos).state == stat) return;
  // Read before the state is overwritten; it decides below whether pictures are shown and the
  // doors are drawn.
  bool first = At(pos).state == Unseen;
  At(pos).state = stat;
  // Any state other than Here is just stored, without a redraw.
  if (stat != Here) return;
  // Needs pastRoom as the place he comes from, so it must run before that is replaced. It runs for
  // an artifact too.
  MoveActiveArea(pos);
  if (Inside(pastRoom)) {
    if (!artifact && !dungeon->CheckRoomSetOkQuickHomeProtal(pos)) dungeon->CheckAndSetRoomActiveQuickHomePortal(pos);
    // The same room can be entered again after its state was set to something else; its light must
    // then not be put out.
    if (pastRoom != pos) {
      At(pastRoom).state = Visited;
      if (!artifact) dungeon->SetRoomLightAndObjects(pastRoom, false);
    }
    SetRoomColor(pastRoom, first);
  }
  if (!artifact) {
    if (pos == dungeon->bossPos) dungeon->ActiveBossRoomLight();
    dungeon->SetRoomLightAndObjects(pos, true);
    if (pos == dungeon->firstPos) Tell(TownEntered{});
  }
  pastRoom = pos;
  SetRoomColor(pos, first);
  if (first) SetDoorPicture(pos);
}

// ---- only the room and its eight neighbours are awake
void MapCheckManager::MoveActiveArea(ivec2 to) {
  ivec2 from = pastRoom;
  auto near = [](ivec2 a, ivec2 b) { return std::abs(a.x - b.x) <= 1 && std::abs(a.y - b.y) <= 1; };
  for (int x = 0; x < width; ++x)
    for (int y = 0; y < height; ++y) {
      ivec2 room{x, y};
      // Touches just the rooms whose nearness changes: from (2, 2) to (3, 2) column 1 goes to
      // sleep, column 4 wakes and the columns between are left alone.
      if (near(room, to) != near(room, from)) SetRoomActive(room, near(room, to));
    }
}

void MapCheckManager::SetRoomActive(ivec2 room, bool on) {
  the<EffectManager>().SetActiveItems(room.x, room.y, on);
  the<MonsterManager>().SetActiveMonster(room.x, room.y, on);
  dungeon->SetActiveMagicCircle(room, on);
}

// ---- icons
MapCheckManager::Mark MapCheckManager::MarkOf(ivec2 room, bool quests) const {
  // The order is the priority when a room is several things at once: start, quest monster, boss,
  // quick portal, circle. A quest monster in the boss room thus hides the boss mark until it is
  // unregistered.
  if (room == dungeon->firstPos) return {StartRoom, "map/start"};
  if (quests && std::ranges::find(questMonsterRooms, room) != questMonsterRooms.end()) return {QuestMonster, "map/quest"};
  // A floor of a single room gets no boss mark.
  if (room == dungeon->bossPos && rooms.size() > 1) return {Boss, cleared ? "map/way-up" : "map/boss"};
  for (int i = 0; i < dungeon->amountQuickHomePortalNum; ++i)
    if (dungeon->GetQuickDungeonPortalPos(i) == room) return {QuickPortal + i, "map/portal"};
  if (room == dungeon->magicRoomPos) return {dungeon->magicCircleType == 0 ? HpCircle : MpCircle, "map/heal"};
  return {Plain, ""};
}

void MapCheckManager::Draw(ivec2 room, Mark mark, bool withPicture) {
  RoomOnMap& on = At(room);
  if (!on.icon) return;
  // Here is 1 and Visited 2, which gives columns 0 and 1; Unseen would give -1 and is therefore
  // caught first.
  on.icon->Get<Image>()->color = on.state == Unseen ? kUnseen : kColors[mark.row][on.state - 1];
  Ref<Object> picture = on.icon->Find("PlusIcon");
  const bool here = on.state == Here;   // the hero counts more than what else is there
  picture->SetActive(here || (withPicture && !mark.picture.empty()));
  picture->Get<Image>()->picture = here ? "map/here" : mark.picture;
}

void MapCheckManager::SetRoomColor(ivec2 room, bool first) {
  // An unseen room gets its picture just when first is set; rooms already known show it in any
  // case.
  if (Inside(room)) Draw(room, MarkOf(room), first || At(room).state >= Here);
}

void MapCheckManager::SetDoorPicture(ivec2 room) {
  // The doors are the picture of the icon itself, the mark sits on its child PlusIcon, so neither
  // overwrites the other.
  if (Ref<Object> icon = At(room).icon) icon->Get<Image>()->picture = "map/" + dungeon->GetRoomDirectionString(room);
}

void MapCheckManager::SetMapNameText() {
  if (Ref<Object> title = FindInScene("Canvas/NormalPanel/MapTitle/Text"))
    title->Get<Text>()->text = the<StageManager>().GetStageName(false);
}

// ---- early reveals. Level 1 shows the doors and the boss room, 2 circles and quick portals, 3 quest monsters.
void MapCheckManager::MapPartialRoomView(int level) {
  for (int x = 0; x < width; ++x)
    for (int y = 0; y < height; ++y) {
      ivec2 room{x, y};
      // Must be read before the next line makes every room Visited.
      bool known = At(room).state != Unseen;
      At(room).state = Visited;
      SetDoorPicture(room);
      Mark mark = MarkOf(room, known || level >= 3);   // below that a quest monster hides nothing
      // ShowFloor passes levels 1 to 3, so an unknown plain or start room takes the last branch
      // below. An unknown quick portal at level 1 does too and looks like a plain room.
      const bool shown = mark.row == Plain || mark.row == StartRoom ? level >= 9 : level >= (mark.row == Boss ? 1 : 2);
      if (known || shown) Draw(room, mark, true);
      else Draw(room, {Plain, ""}, false);
    }
  // The loop left the start room Visited, so this call is not turned away and makes it the current
  // one.
  ChangeMapInfo(dungeon->firstPos, Here, false);
}

void MapCheckManager::MapAllRoomDirectionView() {
  for (int x = 0; x < width; ++x)
    for (int y = 0; y < height; ++y) ChangeMapInfo({x, y}, Here, true);
  if (dungeon->firstPos == ivec2{width - 1, height - 1}) ChangeMapInfo({0, 0}, Here, true);   // so that the start room is entered anew
  // No artifact this time, so the start room gets its light and TownEntered is told.
  ChangeMapInfo(dungeon->firstPos, Here, false);
}

// ---- rooms with quest monsters
void MapCheckManager::RegisterQuestMonsterRoom(ivec2 room) {
  // A room is listed once however many quest monsters are registered in it, so a single
  // unregistering removes the mark.
  if (std::ranges::find(questMonsterRooms, room) == questMonsterRooms.end()) questMonsterRooms.push_back(room);
  SetRoomColor(room, StateAt(room) > Unseen);
}
void MapCheckManager::UnregisterQuestMonsterRoom(ivec2 room) {
  // Redraws after the removal, so MarkOf finds what the quest mark had covered.
  if (std::erase(questMonsterRooms, room)) SetRoomColor(room, false);
}
void MapCheckManager::MoveQuestMonsterRoom(ivec2 oldRoom, ivec2 newRoom) {
  // If either room is off the map, the old mark stays where it was.
  if (!Inside(oldRoom) || !Inside(newRoom)) return;
  UnregisterQuestMonsterRoom(oldRoom);
  RegisterQuestMonsterRoom(newRoom);
}

// ---- which map is shown
using OpenWorld = MinimapOpenWorld::DisplayMode;
// Sets both maps in one call, so that switching one on also settles the other.
static void Show(bool rooms, OpenWorld world) {
  FindInScene("Canvas/NormalPanel/MapInfo")->SetActive(rooms);
  the<MinimapOpenWorld>().SetDisplayMode(world);
}
// A floor of one room has nothing to show, so its panel stays hidden.
void MapCheckManager::EnableRoomBasedMinimap() { Show(width > 1 || height > 1, OpenWorld::Disabled); }
void MapCheckManager::EnableOpenWorldMinimap(int mode) {
  the<MinimapOpenWorld>().Initialize();
  Show(false, static_cast<OpenWorld>(mode));
}
void MapCheckManager::DisableAllMinimaps() { Show(false, OpenWorld::Disabled); }

COMPONENT(MapCheckManager, FIELDS(), OPERATIONS());
