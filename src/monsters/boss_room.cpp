// A boss before the exit, and its escorts.
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"

namespace {
constexpr int kHell = 2, kChallenge = 3, kTranscendence = 4, kHero = 5;   // difficulties

enum Side { Left, Right, Top, Bottom, NoSide };
// A point relative to the room's corner, near the middle of the given side. Right and Top count
// back from the whole size: a width of 30 puts the boss at x 23. Without a side it is the corner
// itself.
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
  // The first pair stands 4 to each side, level with the boss. Escorts 2 and 3 stand 3 into the
  // room, 4 and 5 stand 5 into it, all 2 to the side.
  float across = m < 2 ? 4 : 2, into = m < 2 ? 0 : 2 * (m / 2) + 1;
  if (m % 2) across = -across;
  // From these two sides the room lies towards smaller coordinates.
  if (side == Right || side == Top) into = -into;
  return side == Left || side == Right ? vec2(into, across) : vec2(across, into);
}
int EscortNumber(int difficulty, int tower) {
  constexpr int few[] = {2, 2, 4};
  if (difficulty <= kHell) return few[difficulty];
  if (difficulty == kChallenge) return tower <= 8 ? 6 : 8;
  // 10 from difficulty 4 to 9, and 6 above.
  return difficulty < 10 ? 10 : 6;
}
struct Escort {   // one of the special kinds, or a boss
  bool elite = false;
  int boss = -1;   // its kind
};
Escort EscortOf(int m, int all, int difficulty, int tower, bool top, int master) {
  const bool lastTower = tower == StageTables::towerNum - 1;
  if (difficulty <= kHell) {
    // At difficulty 0 six escorts have 3 elites in front, and two have none; above that all are
    // elite.
    if (lastTower) return {.elite = difficulty > 0 || (all >= 4 && m < all / 2)};
    return {.elite = top && difficulty > 0 && m < 2};
  }
  if (difficulty <= kTranscendence) {
    // In the last tower four bosses come, kinds 0, 0, 1, 1; in the others two, kinds 0 and 1.
    if (top && m < (lastTower ? 4 : 2)) return {.boss = lastTower ? m / 2 : m};
    return {.elite = lastTower || m < (difficulty == kChallenge && tower <= 8 ? 4 : 6)};
  }
  if (m >= 2 || (difficulty == kHero && !top)) return {.elite = true};
  // Only the first two get here: at kHero two of kind 0, above it two masters on the top floor and
  // kinds 0 and 1 elsewhere.
  return {.boss = difficulty == kHero ? 0 : top ? master : m};
}
}   // namespace

// moreOnTop: escorts that only a tower's last floor has
void MonsterManager::SetBossRoom(ivec2 room, int moreOnTop) {
  auto& stage = the<StageManager>();
  stage.SetTargetClearCondition(0, 0);
  const int difficulty = stage.GetDifficultLevel(), tower = stage.GetTowerType(false), floor = stage.GetTowerFloor();
  const int side = the<DungeonGenerationSystem>().bossDirec, master = bossMonTypeNum - 1;
  const bool top = stage.IsTopFloor(), pair = difficulty == kHero;
  const vec2 base = Corner(room) + BossPoint(side);
  const Placing asBoss{.counted = true, .waits = true, .boss = true};

  for (int i = 0; i < (pair ? 2 : 1); ++i) {
    // The master waits on the top floor, and everywhere above kHero. Otherwise floor 1 has kind 0
    // and floor 2 kind 1; higher up a pair is one of each.
    const int kind = top || difficulty > kHero ? master : floor == 1 ? 0 : floor == 2 ? 1 : pair ? i : RandomInt(0, master);
    auto boss = GetTowerBossMonsterObj(kind, false, false);
    const vec2 scale = boss->Local().scale;
    // abs comes first, so the sign that the object had before doesn't matter.
    if (side <= Right) boss->SetScale({side == Left ? -std::abs(scale.x) : std::abs(scale.x), scale.y});
    // A pair stands at 1 and -1 along the wall; a single boss stays on the point.
    const float apart = pair && side < NoSide ? 1 - 2 * i : 0;
    Place(boss, room, base + (side <= Right ? vec2(0, apart) : vec2(apart, 0)), asBoss);
  }

  const int escorts = EscortNumber(difficulty, tower) + (top ? moreOnTop : 0);
  for (int m = 0; m < escorts; ++m) {
    const Escort one = EscortOf(m, escorts, difficulty, tower, top, master);
    const vec2 place = base + EscortPoint(side, m);
    if (one.boss >= 0) {
      Place(GetTowerBossMonsterObj(one.boss, false, false), room, place, asBoss);
      continue;
    }
    // More than two escorts come in pairs of a kind: 0 and 1 share the first, 2 and 3 the next,
    // starting over after the last.
    const int kind = escorts == 2 ? RandomInt(0, specialMonTypeNum) : m / 2 % specialMonTypeNum;
    Place(GetTowerMonsterObj(normalMonTypeNum + kind, false), room, place, {.elite = one.elite});
  }
}
