// A boss before the exit, and its escorts.
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "monsters/boss_monster_info.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"

namespace {
constexpr int kHell = 2, kChallenge = 3, kTranscendence = 4, kHero = 5;   // difficulties

enum Side { Left, Right, Top, Bottom, NoSide };
vec2 BossPoint(int side) {
  auto& dungeon = the<DungeonGenerationSystem>();
  vec2 whole = dungeon.roomSize, floor = dungeon.realRoomSize;
  switch (side) {
    case Left: return {5, floor.y * 0.5f + 0.5f};
    case Right: return {whole.x - 7, floor.y * 0.5f + 0.5f};
    case Top: return {floor.x * 0.5f + 3, whole.y - 7};
    case Bottom: return {floor.x * 0.5f + 3, 2};
    default: return {0, 0};
  }
}
// Two beside the boss, the others in two rows into the room.
vec2 EscortPoint(int side, int m) {
  if (side >= NoSide) return {0, 0};
  float across = m < 2 ? 4 : 2, into = m < 2 ? 0 : 2 * (m / 2) + 1;
  if (m % 2) across = -across;
  if (side == Right || side == Top) into = -into;
  return side == Left || side == Right ? vec2(into, across) : vec2(across, into);
}
int EscortNumber(int difficulty, int tower) {
  constexpr int few[] = {2, 2, 4};
  if (difficulty <= kHell) return few[difficulty];
  if (difficulty == kChallenge) return tower <= 8 ? 6 : 8;
  return difficulty < 10 ? 10 : 6;
}
}   // namespace

// moreOnTop: escorts that only a tower's last floor has
void MonsterManager::SetBossRoom(ivec2 room, int moreOnTop) {
  auto& dungeon = the<DungeonGenerationSystem>();
  auto& stage = the<StageManager>();
  stage.SetTargetClearCondition(0, 0);
  int difficulty = stage.GetDifficultLevel(), tower = stage.GetTowerType(false), floor = stage.GetTowerFloor(), side = dungeon.bossDirec;
  int last = bossMonTypeNum - 1;
  bool top = stage.IsTopFloor(), master = top || difficulty > kHero, lastTower = tower == StageTables::towerNum - 1;
  vec2 base = Corner(room) + BossPoint(side);

  auto boss = [&](int type, vec2 place, bool main) {
    auto obj = GetTowerBossMonsterObj(type, false, false);
    vec2 scale = obj->Local().scale;
    if (main && side <= Right) obj->SetScale({side == Left ? -std::abs(scale.x) : std::abs(scale.x), scale.y});
    Place(obj, room, place, {.counted = true, .waits = true, .boss = true});
    if (auto info = obj->Get<BossMonsterInfo>(); info && main && master) info->SetBossName();
  };
  auto escort = [&](int m, int type, bool elite) {
    Place(GetTowerMonsterObj(type, false), room, base + EscortPoint(side, m), {.elite = elite});
  };

  const bool pair = difficulty == kHero;
  for (int i = 0; i < (pair ? 2 : 1); ++i) {
    int type = master ? last : floor == 1 ? 0 : floor == 2 ? 1 : pair ? i : RandomInt(0, last);
    float apart = pair && side < NoSide ? 1 - 2 * i : 0;
    boss(type, base + (side <= Right ? vec2(0, apart) : vec2(apart, 0)), true);
  }

  int escorts = EscortNumber(difficulty, tower) + (top ? moreOnTop : 0);
  for (int m = 0; m < escorts; ++m) {
    int half = m / 2, usual = normalMonTypeNum + half % specialMonTypeNum;
    vec2 place = base + EscortPoint(side, m);
    if (difficulty <= kHell) {
      bool elite = lastTower ? difficulty > 0 || (escorts >= 4 && m < escorts / 2) : top && difficulty > 0 && m < 2;
      escort(m, escorts == 2 ? normalMonTypeNum + RandomInt(0, specialMonTypeNum) : usual, elite);
    } else if (difficulty <= kTranscendence) {
      if (top && m < (lastTower ? 4 : 2)) boss(lastTower ? half : m, place, false);
      else escort(m, usual, lastTower || m < (difficulty == kChallenge && tower <= 8 ? 4 : 6));
    } else {
      if (m < 2 && master) boss(pair ? 0 : top ? last : m, place, false);
      else escort(m, usual, true);
    }
  }
}
