// 60 pictures a second at 1280 x 720, drawn by the processor: 16 ms for one, together with its step. CPU is the work of all its threads,
// which a busy machine hardly changes. Fight is a full room, drawn with the lines of each setting, and stretched over a larger display;
// the last one's monsters are elite.
// Limit is what the driver needs at best for such a picture: the floor once and 600 figures' parts over it, in one draw call.
#include <benchmark/benchmark.h>
#include <epoxy/gl.h>
#include "bench_game.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/player_info.h"
#include "monsters/monster_manager.h"
#include "platform/devices/input.h"
#include "platform/devices/window.h"
#include "platform/drawing/camera.h"

static void Fight(benchmark::State& state) {
  const int lines = static_cast<int>(state.range(0)), display = static_cast<int>(state.range(1));
  Window window({display * 16 / 9, display}, true);
  BenchGame game;
  auto step = [&] { the<PlayerInfo>().SetDivine(true), game.Step(), window.StepDone(); };
  step();
  window.SetResolution({lines * 16 / 9, lines});
  auto& floor = the<DungeonGenerationSystem>();
  for (int i = 0; i < 60; ++i)
    the<MonsterManager>().CreateNormalMonster(floor.firstPos, floor.RoomCenter(floor.firstPos) + vec2(i % 10 - 4.5f, i / 10 - 2.5f),
                                              state.range(2));
  PressKey(Key::Space, true);
  for (int i = 0; i < 100; ++i) {
    step();
    window.Draw(1);
  }
  for (auto _ : state) {
    step();
    window.Draw(1);
    glFinish();
  }
  state.counters["limit"] = 16;   // ms
}
BENCHMARK(Fight)
    ->ArgNames({"lines", "display", "elite"})
    ->Args({720, 720, false})
    ->Args({480, 720, false})
    ->Args({720, 1080, false})
    ->Args({1080, 1080, false})
    ->Args({720, 720, true})
    ->Unit(benchmark::kMillisecond)
    ->UseRealTime()
    ->MeasureProcessCPUTime();

static void Limit(benchmark::State& state) {
  Window window({1280, 720}, true);
  Painter painter;
  const uint32_t texture = NewTexture({2048, 2048});
  const Sprite floor{texture, {0, 0}, {1280, 720}}, part{texture, {0, 0}, {80, 80}};
  for (auto _ : state) {
    painter.Begin({1280, 720});
    painter.Quad(floor, {{0, 0}, {1280, 720}});
    for (int i = 0; i < 600; ++i) {
      const vec2 at{i * 37 % 1240, i * 91 % 680};
      painter.Quad(part, {at, at + 40.0f});
    }
    painter.Forget();
    painter.End();
    glFinish();
  }
  DeleteTexture(texture);
}
BENCHMARK(Limit)->Unit(benchmark::kMillisecond)->UseRealTime();
