// Builds a floor: lays out its rooms, paints them, and places everything that belongs to the building itself.
// One cell is one unit of the world. Room (x, y) begins at cell (x, y) * roomSize.
#pragma once
#include <array>
#include <glm/vec2.hpp>
#include <string>
#include <vector>
#include "core/stage_manager.h"
#include "dungeon/dungeon_generator.h"
#include "platform/objects/news.h"
#include "platform/objects/scene.h"

using glm::ivec2;
struct FloorStands {};   // with all of its objects
struct TownStands {
  Ref<Object> puppet, knights[2];
  ivec2 room;
};

class PortalObjectScript;
class TileMap;

class DungeonGenerationSystem : public Component, public DungeonGenerator {
 public:
  static constexpr ivec2 kNoRoom{-1, -1};

  // ---- the layout
  int height = 0, width = 0, mapSize = 0;   // in rooms
  ivec2 firstPos{0}, bossPos{0}, treasurePos{0};
  int firstDirec = 0, bossDirec = 0;    // the sides of the entrance door and of the exit door
  ivec2 roomSize{0}, realRoomSize{0};   // from room to room, and what the stage asked for
  bool otherWorld = false;
  Ref<Object> carpetObj;

  void SettingMap(int h, int w, ivec2 rSize, int towerSt, bool otherW);
  Room& RoomAt(ivec2 cell) { return map[cell.x * height + cell.y]; }
  bool Inside(ivec2 cell) const { return cell.x >= 0 && cell.y >= 0 && cell.x < width && cell.y < height; }
  int GetDoorRoomDirec(ivec2 pos);
  int GetDirec(ivec2 pos);   // the first side with a door
  int GetDirecNum(ivec2 pos);
  int GetNoneDirec(ivec2 pos, int firstChk);
  int GetRoomDirection(ivec2 pos);
  std::string GetRoomDirectionString(ivec2 pos);
  ivec2 GetNextRoom(ivec2 now);   // (-1, -1): there is none
  ivec2 GetPastRoom(ivec2 now);

  // ---- where a room lies in the world
  vec2 RoomOrigin(ivec2 room) const { return room * roomSize + ivec2{3, 1}; }
  vec2 RoomCenter(ivec2 room) const { return RoomOrigin(room) + 0.5f * vec2(realRoomSize); }
  vec2 GetRoomAreaMinPos(ivec2 room) const { return RoomOrigin(room) + 1.f; }
  vec2 GetRoomAreaMaxPos(ivec2 room) const { return RoomOrigin(room) + vec2(realRoomSize) - 1.f; }
  vec2 GetRoomAreaMinMonSummonPos(ivec2 room) const { return GetRoomAreaMinPos(room) + 0.15f * vec2(realRoomSize); }
  vec2 GetRoomAreaMaxMonSummonPos(ivec2 room) const { return GetRoomAreaMaxPos(room) - 0.15f * vec2(realRoomSize); }
  vec2 GetBossPosCenter() const { return RoomCenter(bossPos); }

  // ---- doors, boss room, path grid
  Ref<Object> firstDoor, bossDoor;
  std::vector<Ref<Object>> skullLightObj;
  bool bossRoomTurnOn = false;
  void SettingPortal(int t);   // 0 opens the entrance's portal, 1 the exit's with its clear effect
  void OnPortal(bool on, int t);
  void ActiveBossRoomLight();
  void SetAstarPath();

  // ---- torches
  void SetRoomLightAndObjects(ivec2 room, bool on);

  // ---- the town in the start room, heal circles
  ivec2 magicRoomPos = kNoRoom;   // (-1, -1): this floor has no heal circle
  int magicCircleType = 0;        // 0 health, 1 mana
  Ref<Object> redMagicCircle, blueMagicCircle, yellowMagicCircle;
  Ref<Object> shopNPC, questNPC, puppetNPC, blacksmithNPC, storageBoxNPC, goddessNPC, darkShopNPC, knightNPC0, knightNPC1;
  void SetMagicCircleRoom();
  void DisableMagicCircle();
  void SetActiveMagicCircle(ivec2 room, bool on);
  void TakeFromTown(Object& who);   // until the next floor
  void FirstSetRoom();              // lists the two knights among the start room's monsters
  void QuestNpcMarkOn(int t);       // 0 none, 1 offers wait, 2 a quest is complete
  void ShopNpcMarkOn(bool on);
  void DarkShopNpcMarkOn(bool on);
  void BlacksmithNpcMarkOn(bool on);
  void GoddessNpcMarkCheckAndSet();
  void DarkShopNpcOn(bool on);

  // ---- quick portals: pair i joins the start room with a far room, pair 4 with the boss room
  static constexpr int quickHomePortalMaxNum = 5;
  int amountQuickHomePortalNum = 0;                                                       // dead ends that have a pair
  std::array<Ref<Object>, quickHomePortalMaxNum> quickHomePortals, quickDungeonPortals;   // in the far room, in the start room
  bool CheckRoomSetOkQuickHomeProtal(ivec2 room);
  void CheckAndSetRoomActiveQuickHomePortal(ivec2 room);
  void CheckAndSetBossRoomActiveQuickHomePortal(ivec2 room);
  ivec2 GetQuickDungeonPortalPos(int n);
  ivec2 GetSetOkQuickDungeonPortalPos(int n);
  vec2 GetQuickPortalPositionAndPlayOnParticle(int n);   // (0, 0): it leads nowhere

  // ---- portals made during play; each kind once
  Ref<Object> otherWorldPortal, otherWayPortal, slimeDungeonPortal;
  void CreateOtherWorldPortal(vec2 pos, StageManager::OtherWorld other);
  void CreateOtherWayPortal(vec2 pos, StageManager::OtherWorld other);
  void CreateSlimeDungeonPortal(vec2 pos, StageManager::OtherWorld other);

 protected:
  void Wake() override;

 private:
  void MapGenerationSetting(int h, int w);   // floor_layout.cpp
  void MapStructRandomSetting();
  void CreateRoom(Room& start);
  Direc SelectRandomDirec(const Room& room);
  void ChooseBossAndTreasure();
  void OtherWorldSetting();
  void PlaceHero(vec2 position, vec2 lowBound, vec2 highBound);
  void SetCarpet(std::string picture, vec2 position, float scale);
  PortalObjectScript& MakePortal(Ref<Object>& slot, const char* path, vec2 position, int type);

  void QuickMapPaintingBlock();   // floor_build.cpp
  bool InSlimeWorld() const;
  int SlimeLand() const;   // 0 meadow, 1 desert, 2 glacier, 3 volcano
  void SetSlimeLand();
  void SetClutter();
  void SetOtherWorldClutter();
  void SetBossRoomObjects();
  Ref<Object> MakeDoor(int side, ivec2 room, int portalType, bool curtains);
  std::string GetDoorDirecStr(int dir) const;
  vec2 GetDoorDirecVec(int dir) const;
  Routine OneFrameLaterAstarPath();

  void SetFireTorchObjects();   // torches.cpp
  void SetTowerTorches();
  void SetSideFloorTorches();
  void SetOtherWorldTorches(int world);
  void MakeTorches(int number, const std::string& name);
  static void SetBurning(Object& lamp, bool on);
  void PlaceTorchPair(ivec2 room, int side);
  void PlaceTorch(ivec2 room, int side, vec2 position);   // side none: it stands free

  void PlaceHealCircle();   // town.cpp
  void PlaceTownsfolk();
  void ForceSetNpcMarkIconEffectDirec(Object& npc);

  void MakeQuickPortals(Object& parent);   // quick_portals.cpp
  void ResetPosQuickHomeDungeonPortal();
  void ShowQuickPortalPair(int i, ivec2 room, vec2 inStartRoom);

  std::vector<Room> map;   // column by column
  int saveTowerStyle = 0;
  bool deferenceStyle = false;                                                                  // another style than the floor before
  std::array<ivec2, quickHomePortalMaxNum> quickDungeonPortalPos, setOkQuickDungeonPortalPos;   // far rooms: chosen, and shown
  std::vector<Ref<Object>> torchObjs;                                                           // used again on the next floor
  std::vector<std::vector<Ref<Object>>> torchsRoomList;                                         // by room, as the map
  int torchesPlaced = 0;
  std::vector<Ref<Object>> townsfolk;   // who is in the start room of this floor
  Ref<Object> healCircle;               // the red or the blue one, where there is one
  Ref<TileMap> tilemap;
  Ref<Object> objectsTf;   // holds what belongs to this floor alone
  Ref<StageManager> stageManager;
};
