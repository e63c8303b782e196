// Copies of monsters, kept from floor to floor of one tower.
#include <cstdio>
#include "core/event_check_manager.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "monsters/boss_monster_info.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"

// Pads each number to two digits, so (3, 12) becomes "0312"; the names of the prefabs are built on
// this.
static std::string Digits(int first, int second) {
  char text[16];
  std::snprintf(text, sizeof text, "%02d%02d", first, second);
  return text;
}
// kind: "Mon" or "Boss". A side floor shows its tower's.
std::string MonsterManager::MonsterPath(const char* kind, int type) const {
  auto& stage = the<StageManager>();
  bool other = pastOtherWorld && !stage.InOtherWay();
  // Types run in one row: normal, then special, then gates. With 5 normal and 3 special types,
  // type 8 is the first gate. Only the first letter of kind is tested, so a boss of the same
  // number never gets a gate's path.
  if (other && *kind == 'M' && type >= normalMonTypeNum + specialMonTypeNum && gateMonTypeNum > 0)
    return "Prefabs/Monster/OtherWorldLightObject" + std::to_string(StageTables::otherStyle[stage.GetTowerType(true)]);
  std::string path = other ? "Prefabs/Monster/Other" : "Prefabs/Monster/Tower";
  path += kind;
  // For tower type 3 and monster type 2 this gives "Prefabs/Monster/TowerMon0302".
  return path += Digits(stage.GetTowerType(other), type);
}

// The copy joins its pool at once and stays there for reuse. It is not switched off here:
// RebuildPools does that for its stock, while the getters hand a fresh copy straight to their
// caller.
Object& MonsterManager::Grow(Pool& pool, const std::string& path) {
  Object& copy = Copy(path, *FindInScene("Monsters"));
  pool.push_back(&copy);
  return copy;
}
Ref<Object> MonsterManager::FreeCopy(Pool& pool) const {   // those of rooms that are switched off are not free
  // Being inactive is not enough, because a monster waiting in a sleeping room is inactive too.
  // Without the test of nowRoom it would be handed out a second time and vanish from its room.
  for (auto& monster : pool)
    if (monster && !monster->Active() && monster->Get<MonsterInfo>()->nowRoom == MonsterInfo::nowhere) return monster;
  return nullptr;
}

Ref<Object> MonsterManager::GetTowerMonsterObj(int t, bool) {
  if (t < 0 || t >= static_cast<int>(towerMonsters.size())) return nullptr;
  auto free = FreeCopy(towerMonsters[t]);
  return free ? free : &Grow(towerMonsters[t], MonsterPath("Mon", t));
}
Ref<Object> MonsterManager::GetTowerBossMonsterObj(int t, bool plusSummon, bool forceCreate) {
  if (t < 0 || t >= static_cast<int>(bossMonsters.size())) return nullptr;
  // With forceCreate the search is skipped and the pool grows even if a free copy is there.
  if (auto free = forceCreate ? nullptr : FreeCopy(bossMonsters[t])) return free;
  bool other = pastOtherWorld && !the<StageManager>().InOtherWay();
  bool anyTower = other && plusSummon;   // other worlds call the last boss of some tower
  // The copy goes into pool t whichever tower was drawn, so a later call for t may get this same
  // boss again.
  return &Grow(bossMonsters[t],
               anyTower ? "Prefabs/Monster/TowerBoss" + Digits(RandomInt(0, StageTables::towerNum), 2) : MonsterPath("Boss", t));
}
Ref<Object> MonsterManager::GetBonusMonsterObj(bool, bool forceCreate) {
  auto free = forceCreate ? nullptr : FreeCopy(bonusMonsters);
  return free ? free : &Grow(bonusMonsters, "Prefabs/Monster/BonusBoss0000");
}
Ref<Object> MonsterManager::GetChristmasMonsterObj(bool, bool forceCreate) {
  // Outside the event the answer is null even if the pool holds a free copy, so callers have to
  // check.
  if (!the<EventCheckManager>().IsChristmasEventActive()) return nullptr;
  auto free = forceCreate ? nullptr : FreeCopy(christmasMonsters);
  return free ? free : &Grow(christmasMonsters, "Prefabs/Monster/ChristmasBoss0000");
}
Ref<Object> MonsterManager::GetTreasureChest() {
  if (auto free = FreeCopy(treasureChests)) return free;
  if (pastOtherWorld) return &Grow(treasureChests, "Prefabs/Monster/SpecialTreasureChest");
  char path[48];
  std::snprintf(path, sizeof path, "Prefabs/Monster/TreasureChest%02d", the<StageManager>().GetTowerType(false));
  return &Grow(treasureChests, path);
}

// Each monster is unregistered while it still exists, and only then destroyed. References that
// have already gone empty are skipped.
void MonsterManager::DestroyPool(Pool& pool) {
  for (auto& monster : pool)
    if (monster) {
      UnregisterMonster(monster);
      monster->Destroy();
    }
  pool.clear();
}
void MonsterManager::ResetBossNames() {
  for (Pool& pool : bossMonsters)
    for (auto& boss : pool)
      if (auto info = boss ? boss->Get<BossMonsterInfo>() : nullptr) info->SetBossName();
}

// Enough copies for a whole floor, so that the next floors of this tower make none.
void MonsterManager::RebuildPools(int towerType) {
  nowMonsterTowerType = towerType;
  DestroyPool(plusSummonMonsters);
  // The old copies must be destroyed before assign, which would only drop the references and leave
  // the objects behind. The bonus and Christmas pools stay, since their paths don't depend on the
  // tower.
  for (Pool& pool : towerMonsters) DestroyPool(pool);
  for (Pool& pool : bossMonsters) DestroyPool(pool);
  DestroyPool(treasureChests);
  towerMonsters.assign(normalMonTypeNum + specialMonTypeNum + gateMonTypeNum, {});
  bossMonsters.assign(bossMonTypeNum, {});

  auto& dungeon = the<DungeonGenerationSystem>();
  int roomNum = dungeon.width * dungeon.height;
  for (int t = 0; t < normalMonTypeNum + specialMonTypeNum; ++t) {
    // Integer division drops the rest: 10 rooms of 3 monsters over 4 types make 7 copies each, and
    // Grow adds more on demand. Neither divisor can be zero, because each branch is reached only
    // if its kind has at least one type.
    int copies = t < normalMonTypeNum ? roomNum * normalMonNumInRoom / normalMonTypeNum : roomNum * specialMonNumInRoom / specialMonTypeNum;
    for (int i = 0; i < copies; ++i) Grow(towerMonsters[t], MonsterPath("Mon", t)).SetActive(false);
  }
  // One copy of each boss will do. The gates' pools start empty and are filled when first asked
  // for.
  for (int t = 0; t < bossMonTypeNum; ++t) Grow(bossMonsters[t], MonsterPath("Boss", t)).SetActive(false);
}
