/*
 * Turns a collider that enters a room's box into bookkeeping: the player's arrival updates his own
 * position, the room map and the special-monster check, while a monster is reassigned to this
 * room.
 */
#include "monsters/room_checker_info.h"
#include "hero/body/player_info.h"
#include "monsters/map_check_manager.h"
#include "monsters/monster_manager.h"
#include "platform/bodies/collider.h"

void RoomCheckerInfo::TriggerEnter(Collider& other) {
  if (other.Tagged("Player")) {
    other.GetInParents<PlayerInfo>()->nowPos = pos;
    the<MapCheckManager>().ChangeMapInfo(pos, MapCheckManager::Here, false);
    the<MonsterManager>().SpecialMonsterRoomCheck(pos);
  } else if (other.Tagged("Monster")) {
    the<MonsterManager>().ChangeRoom(pos.x, pos.y, &other.object());
  }
}

COMPONENT(RoomCheckerInfo, FIELDS(), OPERATIONS());
