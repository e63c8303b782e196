// 60 pictures a second at 1280 x 720, drawn by the processor: 16 ms for one, together with its steps.
#include <benchmark/benchmark.h>
#include <epoxy/gl.h>
#include <filesystem>
#include "platform/game.h"
#include "platform/input.h"
#include "platform/window.h"

static void Picture(benchmark::State& state) {
  auto saves = std::filesystem::temp_directory_path() / "quelvane-bench-pictures";
  std::filesystem::remove_all(saves);
  Window window({1280, 720}, true);
  Game game({.contentFolder = "content", .saveFolder = saves.string(), .seed = 1});
  auto step = [&] { game.Step(), window.StepDone(); };
  PressKey(Key::Space, true), PressKey(Key::RightArrow, true);
  for (int i = 0; i < 100; ++i) step(), window.Draw(1);
  for (auto _ : state) {
    step();
    window.Draw(1);
    glFinish();
  }
  state.counters["limit"] = 16;                    // ms
  std::filesystem::remove_all(saves);
}
BENCHMARK(Picture)->Unit(benchmark::kMillisecond)->UseRealTime();
