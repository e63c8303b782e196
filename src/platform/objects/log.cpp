/*
 * Writes messages to stderr, a line each, with a prefix by kind. Errors are also counted and the
 * last one kept.
 */
#include "platform/objects/log.h"
#include <cstdio>
#include <cstdlib>
#include <string>
#ifdef __GLIBC__
#include <execinfo.h>
#endif
#include "platform/objects/log_state.h"

int loggedErrors = 0;
std::string lastError;

static void Print(const char* kind, std::string_view what) {
  // The length is passed because a string_view need not end in a zero.
  std::fprintf(stderr, "%s%.*s\n", kind, static_cast<int>(what.size()), what.data());
}
void LogError(std::string_view what) {
  ++loggedErrors;
  lastError = what;
  Print("error: ", what);
}
void LogWarning(std::string_view what) { Print("warning: ", what); }
void LogNote(std::string_view what) { Print("", what); }

std::string CallStack() {
  std::string lines;
#ifdef __GLIBC__
  void* calls[32];
  const int count = backtrace(calls, 32);
  char** names = backtrace_symbols(calls, count);
  // Entry 0 is CallStack itself. One free releases all the names.
  for (int i = 1; names && i < count; ++i) lines += std::string(names[i]) + "\n";
  std::free(names);
#endif
  return lines;
}
