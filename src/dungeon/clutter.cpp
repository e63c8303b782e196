// What lies, stands and hangs about. Each tower has its own pieces, each floor its own order. Nothing is solid, and the game's source
// of chance stays untouched: a floor's plan, its monsters and their ways don't depend on how it is decorated.
#include <array>
#include <random>
#include "dungeon/dungeon_generation_system.h"

void DungeonGenerationSystem::SetClutter() {
  if (otherWorld) {
    const int world = static_cast<int>(stageManager->other.type);
    if (world >= 6 && world <= 10) Copy("Prefabs/System/Hall" + std::to_string(world), *objectsTf);   // content/dungeon/halls.lua
    return;
  }
  std::minstd_rand chance(static_cast<unsigned>(firstPos.x * 7 + firstPos.y * 31 + bossPos.x * 101 + bossPos.y * 307 + treasurePos.x * 1009 + 1));
  auto below = [&](int end) { return static_cast<int>(chance() % static_cast<unsigned>(end)); };
  auto about = [&](float reach) { return reach * static_cast<float>(below(201) - 100) * 0.01f; };
  auto put = [&](const std::string& kind, vec2 at, bool turns = true) {
    Object& piece = CopyAt("Prefabs/Clutter/" + kind + std::to_string(static_cast<int>(stageManager->tower.type)), *objectsTf, at);
    if (turns && below(2)) piece.SetScale({-1, 1});
  };
  auto litter = [&](vec2 at) { put("Litter" + std::to_string(below(6)) + "-", at); };

  for (const Room& room : map) {
    const ivec2 cell{room.x, room.y};
    const vec2 low = vec2(cell * roomSize) + vec2{1, 0}, high = low + vec2(roomSize) - 4.f, middle = (low + high) * 0.5f;   // its floor
    const bool town = cell == firstPos, door = (town && firstDirec == top) || (cell == bossPos && bossDirec == top);

    for (float x : {low.x + 3.6f, high.x - 3.6f}) put("Hangs", {x, high.y + 0.75f}, false);
    if (!room.direc[top] && !door) put("Hangs", {middle.x, high.y + 0.75f}, false);

    // People, chests and portals keep 1.5 units away from the walls, doors lie in their middle: so the corners are free.
    const int full = below(2);                             // one upper corner always has its large piece
    for (int right : {0, 1})
      for (int up : {0, 1}) {
        const vec2 corner{right ? high.x : low.x, up ? high.y : low.y}, inwards{right ? -1 : 1, up ? -1 : 1};
        const bool stands = up && (right == full || below(2));
        if (stands) put("Corner", corner + vec2{1.1f, 0.1f} * inwards);
        else put("Ground", corner + vec2{1.6f, 1} * inwards);
        for (int i = 0, pieces = town ? 1 : 3 + below(2); i < pieces; ++i) {
          const float along = static_cast<float>(i / 2) * 1.3f + 0.7f + about(0.3f);
          litter(corner + inwards * (i % 2 ? vec2{0.6f, along + 1} : vec2{along + (stands ? 1.8f : 0), 0.5f}));
        }
      }
    if (town || cell == treasurePos) continue;
    for (int i = 0; i < 8; ++i) {                          // around the middle, clear of heal circles and of the boss's lamps
      if (i % 2 && cell == bossPos) continue;
      constexpr std::array ring{vec2{6, 0}, vec2{5.6f, 3.8f}, vec2{0, 5.8f}, vec2{-5.6f, 3.8f}};
      const vec2 at = middle + ring[i % 4] * (i < 4 ? 1.f : -1.f) + vec2{about(0.7f), about(0.7f)};
      if (below(3)) put("Ground", at);
      if (below(3)) litter(at + vec2{at.x < middle.x ? 1.6f : -1.6f, about(0.6f)});
    }
  }
}
