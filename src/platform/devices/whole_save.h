// All of a save as it was after one step. Packed into one piece, it is the copy from which a damaged save comes back.
#pragma once
#include <cstdint>
#include <glm/vec2.hpp>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <variant>

using Setting = std::variant<int64_t, std::string, glm::vec2>;
struct WholeSave {
  int64_t step = 0;     // steps that were saved until then
  bool ended = false;   // the game had ended well
  std::map<std::string, Setting, std::less<>> settings;
  std::map<std::string, std::string> files;   // their content, by name
};
uint64_t SumOf(const std::map<std::string, Setting, std::less<>>& settings);
std::string Packed(const WholeSave&);
std::optional<WholeSave> Unpacked(std::string_view);   // none if anything in it is damaged
