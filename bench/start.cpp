// From the command to the first picture, which is the whole title: under 0.5 s. And what the program holds then: under 155 MB. Needs
// build/quelvane.
#include <benchmark/benchmark.h>
#include <cstdlib>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>
#include "bench_game.h"

static double RunProgram(const std::string& folder) {   // returns its megabytes, 0 if it failed
  pid_t child = fork();
  if (child == 0) {
    setenv("XDG_CACHE_HOME", folder.c_str(), 1);
    execl("build/quelvane", "quelvane", "--picture", "-", "--title", "--after", "0.02", nullptr);
    _exit(1);
  }
  int status;
  rusage used;
  wait4(child, &status, 0, &used);
  return status == 0 ? static_cast<double>(used.ru_maxrss) / 1000 : 0;
}

static void Start(benchmark::State& state) {
  const bool firstEver = state.range(0);   // else the drawings of the last time are still there
  BenchFolder own;
  const std::string& folder = own.folder;
  std::filesystem::create_directories(folder);
  RunProgram(folder);
  for (auto _ : state) {
    state.PauseTiming();
    if (firstEver) {
      std::filesystem::remove_all(folder);
      std::filesystem::create_directories(folder);
    }
    state.ResumeTiming();
    double held = RunProgram(folder);
    if (held == 0) return state.SkipWithError("build/quelvane did not run");
    state.counters["MB"] = held, state.counters["MBlimit"] = 155, state.counters["limit"] = 500;   // ms
  }
}
BENCHMARK(Start)->ArgName("firstEver")->Arg(1)->Arg(0)->Unit(benchmark::kMillisecond)->UseRealTime();
