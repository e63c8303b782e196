// Files that are read and written in one piece. Where something fails, errno tells why.
#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

std::optional<std::string> ReadWhole(const std::filesystem::path& file);        // none if it can't be opened
bool WriteWhole(const std::filesystem::path& file, std::string_view content);   // else nothing of it is left
bool OnDisk(const std::filesystem::path& file);                                 // waits until it is
std::filesystem::path AsideOf(const std::filesystem::path& file);               // a free name for one that can't be used
