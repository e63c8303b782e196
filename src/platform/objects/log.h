// What goes wrong without stopping the game. A test in which an error was logged fails.
#pragma once
#include <string>
#include <string_view>

void LogError(std::string_view what);
void LogWarning(std::string_view what);
void LogNote(std::string_view what);
std::string CallStack();   // who is calling, a line each; empty where the system can't tell
