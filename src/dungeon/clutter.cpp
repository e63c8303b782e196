// What lies, stands and hangs about. Each tower has its own pieces, each floor its own order. Nothing is solid, and the game's source
// of chance stays untouched: a floor's plan, its monsters and their ways don't depend on how it is decorated.
#include <array>
#include <random>
#include "dungeon/dungeon_generation_system.h"

// Puts the pieces of one tower, by the names in content/dungeon/clutter.lua.
class Decorator {
 public:
  Decorator(Object& parent, TowerType tower, unsigned floor)
      : all(parent), number(std::to_string(static_cast<int>(tower))), chance(floor) {}
  int Below(int end) { return static_cast<int>(chance() % static_cast<unsigned>(end)); }
  float About(float reach) { return reach * static_cast<float>(Below(201) - 100) * 0.01f; }

  Object& Put(const std::string& kind, vec2 at) { return CopyAt("Prefabs/Clutter/" + kind + number, all, at); }
  void PutEitherWay(const std::string& kind, vec2 at) {   // and no two alike
    const float size = 1 + About(0.2f);
    Put(kind, at).SetScale({Below(2) ? -size : size, size});
  }
  void Litter(vec2 at) { PutEitherWay("Litter" + std::to_string(Below(6)) + "-", at); }

  void Corners(vec2 low, vec2 high, bool tidy);
  void Passages(bool up, bool right, vec2 high, vec2 middle);
  void Middle(vec2 middle, bool boss);
  void Field(vec2 low, vec2 high);

 private:
  Object& all;
  std::string number;
  std::minstd_rand chance;
};

// People, chests and portals keep 1.5 units away from the walls, doors lie in their middle: so the corners are free.
void Decorator::Corners(vec2 low, vec2 high, bool tidy) {
  const int full = Below(2);   // one upper corner always has its large piece
  for (int right : {0, 1})
    for (int up : {0, 1}) {
      const vec2 corner{right ? high.x : low.x, up ? high.y : low.y}, inwards{right ? -1 : 1, up ? -1 : 1};
      const bool stands = up && (right == full || Below(2));
      if (stands) PutEitherWay("Corner", corner + vec2{1.1f, 0.1f} * inwards);
      else PutEitherWay("Ground", corner + vec2{1.6f, 1} * inwards);
      const int pieces = tidy ? 2 : 5 + Below(2);
      for (int i = 0; i < pieces; ++i) {   // along both walls in turn
        const float along = static_cast<float>(i / 2) * 1.3f + 0.7f + About(0.3f);
        const vec2 below{along + (stands ? 1.8f : 0), 0.5f}, beside{0.6f, along + 1};
        Litter(corner + inwards * (i % 2 ? beside : below));
      }
    }
}
// Their lamps stand before the walls that face the player, and lead from room to room.
void Decorator::Passages(bool up, bool right, vec2 high, vec2 middle) {
  constexpr float foot = -0.1f;
  if (up)
    for (float x : {-4.8f, 4.8f}) Put("Lamp", {middle.x + x, high.y + foot});
  if (right)
    for (float x : {0.55f, 3.45f}) Put("Lamp", {high.x + x, middle.y + 3 + foot});
}
// A ring, clear of heal circles and of a boss's lamps.
void Decorator::Middle(vec2 middle, bool boss) {
  constexpr std::array half{vec2{6, 0}, vec2{5.6f, 3.8f}, vec2{0, 5.8f}, vec2{-5.6f, 3.8f}};
  for (int i = 0; i < 8; ++i) {
    if (boss && i % 2) continue;
    const vec2 aside{About(0.7f), About(0.7f)};
    const vec2 at = middle + half[i % 4] * (i < 4 ? 1.f : -1.f) + aside;
    if (Below(4)) PutEitherWay("Ground", at);
    for (int left = Below(3); left > 0; --left)   // things lie in groups
      Litter(at + vec2{(at.x < middle.x ? 1.f : -1.f) * (0.8f + 0.9f * static_cast<float>(left)), About(0.7f)});
  }
}

// A room far larger than a tower's.
void Decorator::Field(vec2 low, vec2 high) {
  constexpr float apart = 5.5f;
  Corners(low, high, false);
  for (float x = low.x + 3.6f; x < high.x - 3; x += apart) Put("Hangs", {x, high.y + 0.75f});
  for (float y = low.y + 3; y < high.y - 2; y += apart)
    for (float x = low.x + 4; x < high.x - 3; x += apart) {
      const vec2 at{x + About(1.5f), y + About(1.5f)};
      if (Below(2)) PutEitherWay("Ground", at);
      if (Below(3)) Litter(at + vec2{1.6f, About(0.8f)});
    }
}

void DungeonGenerationSystem::SetOtherWorldClutter() {
  const int world = static_cast<int>(stageManager->other.type);
  // The great bosses' halls have furniture: content/dungeon/halls.lua
  if (const std::string hall = "Prefabs/System/Hall" + std::to_string(world); HasTemplate(hall)) return void(Copy(hall, *objectsTf));
  constexpr std::array like{TowerType::Tower2, TowerType::Tower11, TowerType::Tower3, TowerType::Tower1, TowerType::Tower12};
  if (world > static_cast<int>(OtherWorldType::OtherWay)) return;
  const TowerType tower = stageManager->InOtherWay() ? stageManager->tower.type : like[world];
  Decorator(*objectsTf, tower, 1).Field({1, 0}, vec2{1, 0} + vec2(roomSize) - 4.f);
}

void DungeonGenerationSystem::SetClutter() {
  if (otherWorld) return SetOtherWorldClutter();
  const int floor = firstPos.x * 7 + firstPos.y * 31 + bossPos.x * 101 + bossPos.y * 307 + treasurePos.x * 1009 + 1;
  Decorator decorator(*objectsTf, stageManager->tower.type, static_cast<unsigned>(floor));
  for (const Room& room : map) {
    const ivec2 cell{room.x, room.y};
    const vec2 low = vec2(cell * roomSize) + vec2{1, 0}, high = low + vec2(roomSize) - 4.f;   // its floor
    const vec2 middle = (low + high) * 0.5f;
    const bool town = cell == firstPos, boss = cell == bossPos;
    const bool door = room.direc[top] || (town && firstDirec == top) || (boss && bossDirec == top);

    for (float x : {low.x + 3.6f, high.x - 3.6f}) decorator.Put("Hangs", {x, high.y + 0.75f});
    if (!door)
      for (float x : {-2.2f, 2.2f}) decorator.Put("Hangs", {middle.x + x, high.y + 0.75f});
    decorator.Corners(low, high, town);
    decorator.Passages(door, room.direc[right], high, middle);
    if (!town && cell != treasurePos) decorator.Middle(middle, boss);
  }
}
