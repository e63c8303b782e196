// For tests: how many errors were logged since the start, and the last of them.
#pragma once
#include <string>

extern int loggedErrors;
extern std::string lastError;
