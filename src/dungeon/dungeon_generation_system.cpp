#include "dungeon/dungeon_generation_system.h"
#include "platform/log.h"

void DungeonGenerationSystem::SettingMap(int, int, ivec2, int, bool) { NOT_BUILT("DungeonGenerationSystem::SettingMap"); }
int DungeonGenerationSystem::GetDoorRoomDirec(ivec2) { NOT_BUILT("DungeonGenerationSystem::GetDoorRoomDirec"); return 0; }
int DungeonGenerationSystem::GetDirec(ivec2) { NOT_BUILT("DungeonGenerationSystem::GetDirec"); return 0; }
int DungeonGenerationSystem::GetDirecNum(ivec2) { NOT_BUILT("DungeonGenerationSystem::GetDirecNum"); return 0; }
int DungeonGenerationSystem::GetNoneDirec(ivec2, int) { NOT_BUILT("DungeonGenerationSystem::GetNoneDirec"); return 0; }
int DungeonGenerationSystem::GetRoomDirection(ivec2) { NOT_BUILT("DungeonGenerationSystem::GetRoomDirection"); return 0; }
std::string DungeonGenerationSystem::GetRoomDirectionString(ivec2) { NOT_BUILT("DungeonGenerationSystem::GetRoomDirectionString"); return {}; }
ivec2 DungeonGenerationSystem::GetNextRoom(ivec2) { NOT_BUILT("DungeonGenerationSystem::GetNextRoom"); return {}; }
ivec2 DungeonGenerationSystem::GetPastRoom(ivec2) { NOT_BUILT("DungeonGenerationSystem::GetPastRoom"); return {}; }
void DungeonGenerationSystem::SettingPortal(int) { NOT_BUILT("DungeonGenerationSystem::SettingPortal"); }
void DungeonGenerationSystem::OnPortal(bool, int) { NOT_BUILT("DungeonGenerationSystem::OnPortal"); }
void DungeonGenerationSystem::ActiveBossRoomLight() { NOT_BUILT("DungeonGenerationSystem::ActiveBossRoomLight"); }
void DungeonGenerationSystem::SetAstarPath() { NOT_BUILT("DungeonGenerationSystem::SetAstarPath"); }
void DungeonGenerationSystem::SetRoomLightAndObjects(ivec2, bool) { NOT_BUILT("DungeonGenerationSystem::SetRoomLightAndObjects"); }
void DungeonGenerationSystem::SetMagicCircleRoom() { NOT_BUILT("DungeonGenerationSystem::SetMagicCircleRoom"); }
void DungeonGenerationSystem::DisableMagicCircle() { NOT_BUILT("DungeonGenerationSystem::DisableMagicCircle"); }
void DungeonGenerationSystem::SetActiveMagicCircle(ivec2, bool) { NOT_BUILT("DungeonGenerationSystem::SetActiveMagicCircle"); }
void DungeonGenerationSystem::FirstSetRoom() { NOT_BUILT("DungeonGenerationSystem::FirstSetRoom"); }
void DungeonGenerationSystem::QuestNpcMarkOn(int) { NOT_BUILT("DungeonGenerationSystem::QuestNpcMarkOn"); }
void DungeonGenerationSystem::ShopNpcMarkOn(bool) { NOT_BUILT("DungeonGenerationSystem::ShopNpcMarkOn"); }
void DungeonGenerationSystem::DarkShopNpcMarkOn(bool) { NOT_BUILT("DungeonGenerationSystem::DarkShopNpcMarkOn"); }
void DungeonGenerationSystem::BlacksmithNpcMarkOn(bool) { NOT_BUILT("DungeonGenerationSystem::BlacksmithNpcMarkOn"); }
void DungeonGenerationSystem::GoddessNpcMarkCheckAndSet() { NOT_BUILT("DungeonGenerationSystem::GoddessNpcMarkCheckAndSet"); }
void DungeonGenerationSystem::DarkShopNpcOn(bool) { NOT_BUILT("DungeonGenerationSystem::DarkShopNpcOn"); }
bool DungeonGenerationSystem::CheckRoomSetOkQuickHomeProtal(ivec2) { NOT_BUILT("DungeonGenerationSystem::CheckRoomSetOkQuickHomeProtal"); return false; }
void DungeonGenerationSystem::CheckAndSetRoomActiveQuickHomePortal(ivec2) { NOT_BUILT("DungeonGenerationSystem::CheckAndSetRoomActiveQuickHomePortal"); }
void DungeonGenerationSystem::CheckAndSetBossRoomActiveQuickHomePortal(ivec2) { NOT_BUILT("DungeonGenerationSystem::CheckAndSetBossRoomActiveQuickHomePortal"); }
ivec2 DungeonGenerationSystem::GetQuickDungeonPortalPos(int) { NOT_BUILT("DungeonGenerationSystem::GetQuickDungeonPortalPos"); return {}; }
ivec2 DungeonGenerationSystem::GetSetOkQuickDungeonPortalPos(int) { NOT_BUILT("DungeonGenerationSystem::GetSetOkQuickDungeonPortalPos"); return {}; }
vec2 DungeonGenerationSystem::GetQuickPortalPositionAndPlayOnParticle(int) { NOT_BUILT("DungeonGenerationSystem::GetQuickPortalPositionAndPlayOnParticle"); return {}; }
void DungeonGenerationSystem::CreateOtherWorldPortal(vec2, StageManager::OtherWorld) { NOT_BUILT("DungeonGenerationSystem::CreateOtherWorldPortal"); }
void DungeonGenerationSystem::CreateOtherWayPortal(vec2, StageManager::OtherWorld) { NOT_BUILT("DungeonGenerationSystem::CreateOtherWayPortal"); }
void DungeonGenerationSystem::CreateSlimeDungeonPortal(vec2, StageManager::OtherWorld) { NOT_BUILT("DungeonGenerationSystem::CreateSlimeDungeonPortal"); }
void DungeonGenerationSystem::Wake() {}
COMPONENT(DungeonGenerationSystem, FIELDS(), OPERATIONS());
