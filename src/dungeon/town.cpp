#include "dungeon/dungeon_generation_system.h"
#include "platform/tile_map.h"

void DungeonGenerationSystem::Wake() {
  stageManager = Get<StageManager>();
  tilemap = FindInScene("Grid/TileMap_Base")->Get<TileMap>();
  objectsTf = FindInScene("Objects");
  MakeQuickPortals(*FindInScene("Town"));
}
void DungeonGenerationSystem::SetFireTorchObjects() {}
void DungeonGenerationSystem::SetRoomLightAndObjects(ivec2, bool) {}
void DungeonGenerationSystem::SetMagicCircleRoom() {}
void DungeonGenerationSystem::DisableMagicCircle() {}
void DungeonGenerationSystem::SetActiveMagicCircle(ivec2, bool) {}
void DungeonGenerationSystem::FirstSetRoom() {}
void DungeonGenerationSystem::QuestNpcMarkOn(int) {}
void DungeonGenerationSystem::ShopNpcMarkOn(bool) {}
void DungeonGenerationSystem::DarkShopNpcMarkOn(bool) {}
void DungeonGenerationSystem::BlacksmithNpcMarkOn(bool) {}
void DungeonGenerationSystem::GoddessNpcMarkCheckAndSet() {}
void DungeonGenerationSystem::DarkShopNpcOn(bool) {}
