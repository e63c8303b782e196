// Barrels in the corners, bones and rubble on the floor. Every floor has its own, but the game's source of chance stays untouched:
// a floor's plan and monsters don't depend on how it is decorated.
#include <algorithm>
#include <random>
#include "dungeon/dungeon_generation_system.h"
#include "platform/bodies/walls.h"

void DungeonGenerationSystem::SetClutter(Cells& cells) {
  if (otherWorld) return;
  std::minstd_rand chance(
      static_cast<unsigned>(firstPos.x * 7 + firstPos.y * 31 + bossPos.x * 101 + bossPos.y * 307 + treasurePos.x * 1009 + 1));
  auto below = [&](int end) { return static_cast<int>(chance() % static_cast<unsigned>(end)); };
  for (const Room& room : map) {
    ivec2 corner = ivec2{room.x, room.y} * roomSize, low = corner + ivec2{1, 0},
          high = corner + roomSize - ivec2{4, 5};   // its corner cells
    for (ivec2 place : {ivec2{low.x, high.y}, high, low, ivec2{high.x, low.y}}) {
      if (below(10) >= 4) continue;
      int inwards = place.x == low.x ? 1 : -1;
      for (int i = 0, barrels = 1 + below(2); i < barrels; ++i) {
        ivec2 cell = place + ivec2{i * inwards, 0};
        cells.solid[static_cast<size_t>(cell.y - cells.bottom) * cells.width + cell.x - cells.left] = 1;
        CopyAt("Prefabs/System/Barrel", *objectsTf, vec2(cell) + vec2{0.5f, 0.2f});
      }
    }
    vec2 from = vec2(low) + 1.f, size = vec2(high - low) - 2.f;
    for (int i = 0, pieces = 3 + below(4); i < pieces; ++i)
      CopyAt("Prefabs/System/Litter" + std::to_string(below(5)), *objectsTf, from + size * vec2{below(1000), below(1000)} * 0.001f);
  }
}
