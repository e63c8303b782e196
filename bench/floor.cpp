// A whole floor at play: the hero stands in its middle room, so that every monster of the 3 x 3 rooms is awake. Under 2 ms a step.
#include <benchmark/benchmark.h>
#include "bench_game.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/player_info.h"
#include "monsters/monster_info.h"

static void Floor(benchmark::State& state) {
  BenchGame game;
  for (int i = 0; i < 10; ++i) game.Step();
  the<PlayerInfo>().object().SetPosition(the<DungeonGenerationSystem>().RoomCenter({1, 1}));
  auto step = [&] {
    the<PlayerInfo>().RecoveryHP(1000, false);   // they do what they can
    game.Step();
  };
  for (int i = 0; i < 200; ++i) step();
  for (auto _ : state) step();
  int awake = 0;
  for (auto& monster : FindInScene("Monsters")->AllInChildren<MonsterInfo>()) awake += monster->isAlive && monster->object().Active();
  state.counters["monsters"] = awake, state.counters["limit"] = 2;   // ms
}
BENCHMARK(Floor)->Unit(benchmark::kMillisecond);
