#include "platform/objects/log.h"
#include <cstdio>
#include <string>
#include "platform/objects/log_state.h"

int loggedErrors = 0;
std::string lastError;

static void Print(const char* kind, std::string_view what) {
  std::fprintf(stderr, "%s%.*s\n", kind, static_cast<int>(what.size()), what.data());
}
void LogError(std::string_view what) {
  ++loggedErrors;
  lastError = what;
  Print("error: ", what);
}
void LogNote(std::string_view what) { Print("", what); }
