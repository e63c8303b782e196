// Memory in pages of 2 MB where the system offers them. Textures are large: touching 4 MB for the first time takes 1024 small pages,
// which can cost a whole picture, and a third of the time until the first one.
#pragma once
#include <cstdlib>
#ifdef __GLIBC__   // on phones an app isn't a program of its own, and can't begin anew
#include <unistd.h>
#endif

// The C library reads its settings before main: so the program begins once more with them. Call it first.
inline void UseLargePages([[maybe_unused]] char** arguments) {
#ifdef __GLIBC__
  if (std::getenv("GLIBC_TUNABLES")) return;   // the player's own, or ours
  setenv("GLIBC_TUNABLES", "glibc.malloc.hugetlb=1", 1);
  execv("/proc/self/exe", arguments);   // goes on below if that fails
#endif
}
