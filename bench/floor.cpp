// A whole floor at play: the hero stands in its middle room, so that every monster of the 3 x 3 rooms is awake. Under 2 ms a step.
#include <benchmark/benchmark.h>
#include <filesystem>
#include "dungeon/dungeon_generation_system.h"
#include "hero/player_info.h"
#include "monsters/monster_info.h"
#include "platform/game.h"

static void Floor(benchmark::State& state) {
  auto saves = std::filesystem::temp_directory_path() / "quelvane-bench-floor";
  std::filesystem::remove_all(saves);
  Game game({.contentFolder = "content", .saveFolder = saves.string(), .seed = 1});
  for (int i = 0; i < 10; ++i) game.Step();
  the<PlayerInfo>().object().SetPosition(the<DungeonGenerationSystem>().RoomCenter({1, 1}));
  auto step = [&] {
    the<PlayerInfo>().RecoveryHP(1000, false);     // they do what they can
    game.Step();
  };
  for (int i = 0; i < 200; ++i) step();
  for (auto _ : state) step();
  int awake = 0;
  for (auto& monster : FindInScene("Monsters")->AllInChildren<MonsterInfo>()) awake += monster->isAlive && monster->object().Active();
  state.counters["monsters"] = awake, state.counters["limit"] = 2;   // ms
  std::filesystem::remove_all(saves);
}
BENCHMARK(Floor)->Unit(benchmark::kMillisecond);
