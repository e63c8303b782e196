/*
 * Packs a whole save into one string, unpacks it again, and sums up settings. The string begins
 * with a sum of all that follows, which Unpacked checks before it reads an entry. Numbers are
 * stored as they lie in memory.
 */
#include "platform/devices/whole_save.h"
#include <algorithm>
#include <cstring>
#include "platform/objects/sum.h"

// The view points into the setting, which must outlive it. A number and a point both take 8 bytes.
static std::string_view BytesOf(const Setting& setting) {
  if (auto text = std::get_if<std::string>(&setting)) return *text;
  auto number = std::get_if<int64_t>(&setting);
  return {number ? reinterpret_cast<const char*>(number) : reinterpret_cast<const char*>(&std::get<glm::vec2>(setting)), 8};
}
static Setting SettingOf(char kind, const std::string& bytes) {
  auto as = [&bytes](auto value) {
    std::memcpy(&value, bytes.data(), std::min(bytes.size(), sizeof value));
    return value;
  };
  if (kind == 1) return bytes;
  return kind == 0 ? Setting(as(int64_t())) : Setting(as(glm::vec2()));
}
// Each sum is the start of the next, in the map's key order, so the order of insertion doesn't
// matter. Adding the index tells apart equal bytes of different types.
uint64_t SumOf(const std::map<std::string, Setting, std::less<>>& settings) {
  uint64_t sum = 0;
  for (auto& [key, setting] : settings) sum = SumOf(BytesOf(setting), SumOf(key, sum + setting.index()));
  return sum;
}

// ---- the sum of what follows, then each entry: its kind, and its name and content with their sizes before them
static constexpr char kFile = 3, kStepCount = 4, kEnded = 5;   // a setting's kind is its place in the variant
std::string Packed(const WholeSave& save) {
  std::string packed(sizeof(uint64_t), 0);
  auto add = [&](char kind, std::string_view name, std::string_view content) {
    packed += kind;
    for (std::string_view part : {name, content}) {
      // A number under the key "hp" takes 1 + 4 + 2 + 4 + 8 = 19 bytes.
      const auto size = static_cast<uint32_t>(part.size());
      packed.append(reinterpret_cast<const char*>(&size), sizeof size).append(part);
    }
  };
  add(kStepCount, "", BytesOf(save.step));
  if (save.ended) add(kEnded, "", "");
  for (auto& [key, setting] : save.settings) add(static_cast<char>(setting.index()), key, BytesOf(setting));
  for (auto& [name, content] : save.files) add(kFile, name, content);
  // Comes last, as it covers every entry but not its own 8 bytes.
  const uint64_t sum = SumOf(std::string_view(packed).substr(sizeof sum));
  std::memcpy(packed.data(), &sum, sizeof sum);
  return packed;
}
std::optional<WholeSave> Unpacked(std::string_view packed) {
  uint64_t sum;
  // A sum alone is refused too: Packed always adds the step.
  if (packed.size() <= sizeof sum) return {};
  std::memcpy(&sum, packed.data(), sizeof sum);
  packed.remove_prefix(sizeof sum);
  if (SumOf(packed) != sum) return {};
  WholeSave save;
  auto next = [&packed] {
    uint32_t size;
    std::memcpy(&size, packed.data(), sizeof size);
    std::string part(packed.substr(sizeof size, size));
    packed.remove_prefix(sizeof size + size);
    return part;
  };
  while (!packed.empty()) {
    const char kind = packed[0];
    packed.remove_prefix(1);
    // Declared in this order, the name is read before the content, as `next` moves `packed` on.
    std::string name = next(), content = next();
    if (kind == kFile) save.files[name] = std::move(content);
    else if (kind == kStepCount) save.step = std::get<int64_t>(SettingOf(0, content));
    else if (kind == kEnded) save.ended = true;
    else save.settings[name] = SettingOf(kind, content);
  }
  return save;
}
