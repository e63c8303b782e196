// Follows the hero from room to room: keeps the room map, and only the rooms around him awake.
#pragma once
#include <string>
#include <vector>
#include <glm/vec2.hpp>
#include "platform/scene.h"
using glm::ivec2;

class MapCheckManager : public Component {
 public:
  int width = 0, height = 0;
  void CheckColliderSetting(int w, int h, int roomSizeX, int roomSizeY);
  void ChangeMapInfo(ivec2 pos, int stat, bool artifact);          // 0 unseen, 1 the hero is here, 2 visited
  void SetRoomColor(ivec2 room, bool first);
  void MapPartialRoomView(int level);
  void MapAllRoomDirectionView();
  void RegisterQuestMonsterRoom(ivec2 room);
  void UnregisterQuestMonsterRoom(ivec2 room);
  void MoveQuestMonsterRoom(ivec2 oldRoom, ivec2 newRoom);
  void ClearQuestMonsterData();
  bool CheckMapInStatus(ivec2 pos) const;
  void SetMapNameText();
  void AllRoomCheckerRemove();
  void EnableRoomBasedMinimap();
  void EnableOpenWorldMinimap(int mode);
  void DisableAllMinimaps();
};
