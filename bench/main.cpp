// build/benchmarks --benchmark_filter=FirstLook runs those with that name. Each shows its limit beside its time.
#include <benchmark/benchmark.h>
#include "platform/devices/large_pages.h"

int main(int argc, char** argv) {
  UseLargePages(argv);   // as the game does
  benchmark::Initialize(&argc, argv);
  benchmark::RunSpecifiedBenchmarks();
}
