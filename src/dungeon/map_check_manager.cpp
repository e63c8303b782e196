/*
 * Gives each MapCheckManager method a body that hands the method's own qualified name to NOT_BUILT
 * and does nothing else with its arguments. No room state is read or written here, so width and
 * height stay as they were and the calls have no order to keep among themselves. CheckMapInStatus
 * must still give its caller an answer, and after NOT_BUILT that answer is false for any position.
 * The last line names the component with empty lists of fields and operations.
 */
#include "dungeon/map_check_manager.h"
#include "platform/log.h"

void MapCheckManager::CheckColliderSetting(int, int, int, int) { NOT_BUILT("MapCheckManager::CheckColliderSetting"); }
void MapCheckManager::ChangeMapInfo(ivec2, int, bool) { NOT_BUILT("MapCheckManager::ChangeMapInfo"); }
void MapCheckManager::SetRoomColor(ivec2, bool) { NOT_BUILT("MapCheckManager::SetRoomColor"); }
void MapCheckManager::MapPartialRoomView(int) { NOT_BUILT("MapCheckManager::MapPartialRoomView"); }
void MapCheckManager::MapAllRoomDirectionView() { NOT_BUILT("MapCheckManager::MapAllRoomDirectionView"); }
void MapCheckManager::RegisterQuestMonsterRoom(ivec2) { NOT_BUILT("MapCheckManager::RegisterQuestMonsterRoom"); }
void MapCheckManager::UnregisterQuestMonsterRoom(ivec2) { NOT_BUILT("MapCheckManager::UnregisterQuestMonsterRoom"); }
void MapCheckManager::MoveQuestMonsterRoom(ivec2, ivec2) { NOT_BUILT("MapCheckManager::MoveQuestMonsterRoom"); }
void MapCheckManager::ClearQuestMonsterData() { NOT_BUILT("MapCheckManager::ClearQuestMonsterData"); }
bool MapCheckManager::CheckMapInStatus(ivec2) const { NOT_BUILT("MapCheckManager::CheckMapInStatus"); return false; }
void MapCheckManager::SetMapNameText() { NOT_BUILT("MapCheckManager::SetMapNameText"); }
void MapCheckManager::AllRoomCheckerRemove() { NOT_BUILT("MapCheckManager::AllRoomCheckerRemove"); }
void MapCheckManager::EnableRoomBasedMinimap() { NOT_BUILT("MapCheckManager::EnableRoomBasedMinimap"); }
void MapCheckManager::EnableOpenWorldMinimap(int) { NOT_BUILT("MapCheckManager::EnableOpenWorldMinimap"); }
void MapCheckManager::DisableAllMinimaps() { NOT_BUILT("MapCheckManager::DisableAllMinimaps"); }
COMPONENT(MapCheckManager, FIELDS(), OPERATIONS());
