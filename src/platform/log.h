// What goes wrong without stopping the game. A test in which an error was logged fails.
#pragma once
#include <string_view>

void LogError(std::string_view what);
void LogNote(std::string_view what);

// Marks an operation that answers as if its feature were switched off, until the feature is built.
#define NOT_BUILT(what) static_assert(sizeof(what) > 1)
