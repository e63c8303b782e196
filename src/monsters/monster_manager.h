// The enemies of a floor: makes them, keeps them for the next floor, knows which room each is in, and wakes only the rooms
// around the hero.
#pragma once
#include <glm/vec2.hpp>
#include <string>
#include <unordered_map>
#include <vector>
#include "platform/objects/object.h"

using glm::ivec2;

class MonsterManager : public Component {
 public:
  std::vector<int> plainKinds;   // of each tower, from content
  // ---- filling a floor (floor_population.cpp, boss_room.cpp, other_world_population.cpp)
  void SetRoomMonster(int towerType, int roomMonNum, int roomSpMonNum, bool otherWorld);

  // ---- copies (monster_pools.cpp). plusSummon: for a fight that is going on
  Ref<Object> GetTowerMonsterObj(int t, bool plusSummon);
  Ref<Object> GetTowerBossMonsterObj(int t, bool plusSummon, bool forceCreate);
  Ref<Object> GetBonusMonsterObj(bool plusSummon, bool forceCreate);
  Ref<Object> GetChristmasMonsterObj(bool plusSummon, bool forceCreate);
  Ref<Object> GetTreasureChest();
  void ResetBossNames();

  // ---- who lives, and where (monster_manager.cpp)
  using Registry = std::unordered_map<uint32_t, Ref<Object>>;   // by the object's slot
  void RegisterMonster(Ref<Object> monster, bool isBoss);
  void UnregisterMonster(Ref<Object> monster);
  void UpdateMonsterActiveState(Ref<Object> monster, bool isActive);
  void FirstSetRoom(int x, int y, Ref<Object> obj);
  void ChangeRoom(int cX, int cY, Ref<Object> obj);
  void DeadMonster(ivec2 room, Ref<Object> obj);
  void DeadMonster(Ref<Object> obj);   // wherever it is
  void SetActiveMonster(int w, int h, bool on);
  Routine DelayAllDisableRoomCheck();         // every room, one step later
  void SpecialMonsterRoomCheck(ivec2 room);   // the hero enters: who waited there attacks
  void AllDisableMonstersWithStageEnd();
  void ClearAllMonsterDictionaries();
  void PlusSummonMonsterObject(Ref<Object> obj);
  void RegisterQuestMonster(Ref<Object> monster, ivec2 room);
  void UnregisterQuestMonster(Ref<Object> monster);
  void ClearQuestMonsters() { questMonsters.clear(); }
  const std::vector<std::pair<Ref<Object>, ivec2>>& GetQuestMonsterPositions() const { return questMonsters; }
  int GetNowAmountMonsterNum(ivec2 room) const;
  std::vector<Ref<Object>> GetActiveMonsters(ivec2 room) const;
  std::vector<Ref<Object>> GetActiveBossMonsters(ivec2 room) const;
  const Registry& GetAllMonstersDict() const { return allMonsters; }
  const Registry& GetBossMonstersDict() const { return bossMonstersDict; }
  const Registry& GetActiveMonstersDict() const { return activeMonsters; }
  bool IsBossMonster(Ref<Object> monster) const { return monster && bossMonstersDict.contains(monster->slot); }
  bool IsBossAlive() const { return !bossMonstersDict.empty(); }
  bool IsAllMonstersDead() const { return allMonsters.empty(); }
  int GetActiveMonsterCount() const { return static_cast<int>(activeMonsters.size()); }

  void Meet(std::string name);   // to look at it: "TowerMon0202" beside the hero

  // ---- during play (monster_creation.cpp); the place of the new one, (0, 0) when there is none
  vec2 CreateNormalMonster(ivec2 room);
  vec2 CreateNormalMonster(ivec2 room, vec2 standPos, bool elite);
  vec2 CreateNormalMonsterTargetPos(ivec2 room, vec2 targetPos, bool elite);
  vec2 CreateSpecialMonster(ivec2 room);
  vec2 CreateSpecialMonster(ivec2 room, vec2 standPos, bool elite);
  vec2 CreateSpecialMonsterTargetPos(ivec2 room, vec2 targetPos, bool elite);
  vec2 CreateBossMonster(ivec2 room, vec2 standPos);
  vec2 CreateGrimReaperBossMonster(ivec2 room, vec2 standPos, vec2 localScale, int type);
  void CreateOtherWorldMonster(ivec2 room, vec2 pos, int monType);
  void CreateOtherWorldRandomBossMonster(ivec2 room, vec2 pos);
  void SetSpecialTreasureChest();
  void RespawnMonsters();   // refills the rooms, but not the hero's
  vec2 GetRoomRandomPos(ivec2 room, vec2 standPos) const;
  vec2 PlaceNear(vec2 place, ivec2 room) const;   // a random one in that room, where something falls
  vec2 GetRoomMinPos(ivec2 room) const;
  vec2 GetRoomMaxPos(ivec2 room) const;

  int normalMonTypeNum = 0, specialMonTypeNum = 0, bossMonTypeNum = 0, gateMonTypeNum = 0;
  int normalMonNumInRoom = 0, specialMonNumInRoom = 0;

 private:
  void Wake() override;
  void TakeIn(const struct TownStands& town);
  using Pool = std::vector<Ref<Object>>;
  struct RoomList {   // waiting: until the hero enters
    Pool monsters, waiting;
  };

  RoomList* RoomAt(ivec2 room);
  const RoomList* RoomAt(ivec2 room) const { return const_cast<MonsterManager*>(this)->RoomAt(room); }
  Object& Grow(Pool& pool, const std::string& path);
  Ref<Object> FreeCopy(Pool& pool) const;
  std::string MonsterPath(const char* kind, int type) const;

  // ---- population
  void RebuildPools(int towerType);
  void DestroyPool(Pool& pool);
  struct Placing {
    bool elite = false, haveItem = true, counted = false, waits = false, boss = false, chest = false;
  };
  void Place(Ref<Object> obj, ivec2 room, vec2 position, Placing how);   // hidden: its room shows it
  vec2 Corner(ivec2 room) const;
  void CountTypes(int type, bool otherWorld);
  void FillTowerFloor();
  void FillOtherWorld(int world);
  void FillSideFloor();
  Ref<Object> PlaceWorldBoss(int type, vec2 place);
  void PlaceGates(Ref<Object> boss);
  void PlaceBonusBoss(ivec2 room);
  void PlaceChristmas(ivec2 room, bool beginning);   // beginning: of the game, without its boss
  void FillRoom(ivec2 room, int& elites);
  void SetBossRoom(ivec2 room, int moreOnTop);
  vec2 ChestPlace(ivec2 room) const;
  ivec2 RandomRoom() const;   // not the start room; (-1, -1) when luck runs out

  vec2 Create(Ref<Object> copy, ivec2 room, vec2 position, Placing how);
  vec2 CreateBoss(Ref<Object> copy, ivec2 room, vec2 position, bool haveItem);
  Ref<Object> AnyPlain();   // to fill a room
  Ref<Object> AnyNormal();
  Ref<Object> AnySpecial();

  Registry allMonsters, bossMonstersDict, activeMonsters;
  std::vector<std::pair<Ref<Object>, ivec2>> questMonsters;
  std::vector<Pool> towerMonsters, bossMonsters;   // by type: the normal ones, then the special ones, then gates
  Pool plusSummonMonsters, bonusMonsters, christmasMonsters, treasureChests;
  std::vector<RoomList> rooms;   // column by column
  int roomsWide = 0, roomsHigh = 0;
  int nowMonsterTowerType = -1;
  bool pastOtherWorld = true;
};
