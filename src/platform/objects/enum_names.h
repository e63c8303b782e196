// Enumerations whose member names occur in content, text keys, paths or saves: written once, known by number and name.
//
//   NAMED_ENUM(TowerType, Tower0, Tower1, None = 99);
//   NameOf(TowerType::Tower1)  "Tower1"; a value without a member gives its decimal digits
#pragma once
#include <string>
#include <string_view>
#include <unordered_map>

class EnumNames {
 public:
  explicit EnumNames(std::string_view members);   // as written in the source: "A, B = 5, C"
  std::string NameOf(int value) const;
  int ValueOf(std::string_view name) const;   // 0 and a logged error for an unknown one
  bool Has(std::string_view name) const { return values.contains(std::string(name)); }
  bool Has(int value) const { return names.contains(value); }
  const std::unordered_map<int, std::string>& All() const { return names; }

 private:
  std::unordered_map<int, std::string> names;
  std::unordered_map<std::string, int> values;
};

#define NAMED_ENUM(Name, ...)                   \
  enum class Name : int { __VA_ARGS__ };        \
  inline const EnumNames& NamesOf(Name) {       \
    static const EnumNames names(#__VA_ARGS__); \
    return names;                               \
  }

template <class E> std::string NameOf(E value) { return NamesOf(value).NameOf(static_cast<int>(value)); }
