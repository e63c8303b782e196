// A stage change must take less than 100 ms of work behind its cover, also to another tower, whose monsters are made anew.
#include <benchmark/benchmark.h>
#include "bench_game.h"
#include "core/stage_manager.h"

static void StageChange(benchmark::State& state) {
  BenchGame game;
  game.Step();
  int tower = static_cast<int>(state.range(0)), change = 0;
  for (auto _ : state) {
    the<StageManager>().ChangeStage(StageManager::Tower{static_cast<TowerType>(tower - ++change % 2), 1, 0});
    game.Step();
    game.Step();
  }
  state.counters["limit"] = 100;   // ms
}
BENCHMARK(StageChange)->Arg(1)->Arg(12)->Unit(benchmark::kMillisecond);
