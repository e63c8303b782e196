/*
 * Records the room as the hero's own when he enters its collider, then marks it on the map as
 * occupied.
 */
#include "dungeon/room_checker_info.h"
#include "dungeon/map_check_manager.h"
#include "hero/player_info.h"
#include "platform/collider.h"

void RoomCheckerInfo::TriggerEnter(Collider& other) {
  if (other.Tagged("Player")) {
    other.GetInParents<PlayerInfo>()->nowPos = pos;
    the<MapCheckManager>().ChangeMapInfo(pos, 1, false);
  }
}

COMPONENT(RoomCheckerInfo, FIELDS(), OPERATIONS());
