// A stage change must take less than 100 ms of work behind its cover.
#include <benchmark/benchmark.h>
#include <filesystem>
#include "platform/game.h"
#include "stages/stage_manager.h"

static void StageChange(benchmark::State& state) {
  auto saves = std::filesystem::temp_directory_path() / "quelvane-bench";
  std::filesystem::remove_all(saves);
  Game game({.contentFolder = "content", .saveFolder = saves.string(), .seed = 1});
  game.Step();
  auto tower = static_cast<TowerType>(state.range(0));
  int floor = 0;
  for (auto _ : state) {
    the<StageManager>().ChangeStage(StageManager::Tower{tower, 1 + ++floor % 3, 0});
    game.Step(), game.Step();
  }
  state.counters["limit"] = 100;                   // ms
  std::filesystem::remove_all(saves);
}
BENCHMARK(StageChange)->Arg(0)->Arg(12)->Unit(benchmark::kMillisecond);
