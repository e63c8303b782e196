// Follows the hero from room to room: keeps the room map, and only the rooms around him awake.
#pragma once
#include <glm/vec2.hpp>
#include <string>
#include <string_view>
#include <vector>
#include "platform/objects/news.h"
#include "platform/objects/scene.h"
using glm::ivec2;

struct TownEntered {};   // the start room

class DungeonGenerationSystem;

class MapCheckManager : public Component {
 public:
  enum State { Unseen, Here, Visited };
  int width = 0, height = 0;
  void CheckColliderSetting(int w, int h, int roomSizeX, int roomSizeY);   // makes the boxes and the icons
  void AllRoomCheckerRemove();
  void ChangeMapInfo(ivec2 pos, int stat, bool artifact);   // artifact: only the map changes
  bool CheckMapInStatus(ivec2 pos) const { return StateAt(pos) == Here; }

  void SetRoomColor(ivec2 room, bool first);
  void SetMapNameText();
  void MapPartialRoomView(int level);   // what the magic glasses show, by their level
  void MapAllRoomDirectionView();

  void RegisterQuestMonsterRoom(ivec2 room);
  void UnregisterQuestMonsterRoom(ivec2 room);
  void MoveQuestMonsterRoom(ivec2 oldRoom, ivec2 newRoom);
  void ClearQuestMonsterData() { questMonsterRooms.clear(); }

  void EnableRoomBasedMinimap();
  void EnableOpenWorldMinimap(int mode);
  void DisableAllMinimaps();

 protected:
  void Wake() override;
  void ShowFloor();

 private:
  struct Mark {   // a kind of room: its colours and the picture on its icon
    int row;
    std::string_view picture;
  };
  struct RoomOnMap {
    int state = Unseen;
    Ref<Object> icon, checker;
  };

  bool Inside(ivec2 room) const { return room.x >= 0 && room.y >= 0 && room.x < width && room.y < height; }
  int StateAt(ivec2 room) const { return Inside(room) ? rooms[room.x * height + room.y].state : -1; }
  RoomOnMap& At(ivec2 room) { return rooms[room.x * height + room.y]; }
  Mark MarkOf(ivec2 room, bool quests = true) const;
  void Draw(ivec2 room, Mark mark, bool withPicture);
  void SetDoorPicture(ivec2 room);
  void MoveActiveArea(ivec2 to);
  void SetRoomActive(ivec2 room, bool on);

  std::vector<RoomOnMap> rooms;   // column by column
  std::vector<ivec2> questMonsterRooms;
  ivec2 pastRoom{0};      // entered last; kNowhere before the first
  bool cleared = false;   // the boss's room is now the way up
  Ref<DungeonGenerationSystem> dungeon;
};
