/*
 * Builds the tables between numbers and names from an enumeration's source text, numbering members
 * as the language does. The constructor fills both maps once, and the lookups only read them.
 */
#include "platform/objects/enum_names.h"
#include <charconv>
#include "platform/objects/log.h"

static std::string_view Trimmed(std::string_view s) {
  while (!s.empty() && s.front() == ' ') s.remove_prefix(1);
  while (!s.empty() && s.back() == ' ') s.remove_suffix(1);
  return s;
}

EnumNames::EnumNames(std::string_view members) {
  int value = 0;
  while (!members.empty()) {
    auto comma = members.find(',');
    auto member = members.substr(0, comma);
    members = comma == members.npos ? std::string_view() : members.substr(comma + 1);
    auto equals = member.find('=');
    auto name = Trimmed(member.substr(0, equals));
    if (name.empty()) continue;
    // The number has to be plain decimal. "A, B = 5, C" gives 0, 5 and 6, since the count goes on
    // from the last value.
    if (equals != member.npos) {
      auto number = Trimmed(member.substr(equals + 1));
      std::from_chars(number.data(), number.data() + number.size(), value);
    }
    // If two members share a number, the first keeps it in names, while values knows both.
    names.emplace(value, name);
    values.emplace(name, value++);
  }
}

std::string EnumNames::NameOf(int value) const {
  auto found = names.find(value);
  return found == names.end() ? std::to_string(value) : found->second;
}

int EnumNames::ValueOf(std::string_view name) const {
  auto found = values.find(std::string(name));
  if (found != values.end()) return found->second;
  LogError("no such name: " + std::string(name));
  // Also the value of a real member numbered 0, so Has is the way to tell them apart.
  return 0;
}
