// How much memory this program holds.
#pragma once
#include <fstream>
#include <unistd.h>

inline double MegaBytes() {
  long all, held = 0;
  std::ifstream("/proc/self/statm") >> all >> held;
  return static_cast<double>(held * sysconf(_SC_PAGESIZE)) / 1e6;
}
