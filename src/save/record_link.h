// What belongs to a record of the save, told once for both ways: from the preferences into it, and back.
#pragma once
#include <functional>
#include <string>
#include "items/item_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/json.h"

using KeyOf = std::function<std::string(int)>;
inline KeyOf Numbered(std::string key, std::string after = "") {
  return [=](int i) { return key + std::to_string(i) + after; };
}
inline KeyOf ItemsFrom(int code) {   // counters are kept under the item's name
  return [=](int i) { return NameOf(static_cast<ItemCode>(code + i)); };
}

class RecordLink {
 public:
  RecordLink(Json& record, bool saving) : record(record), saving(saving) {}

  void Int(const char* member, int standard = 0) {
    if (saving) record[member] = Preferences::GetInt(member, standard);
    else Preferences::SetInt(member, record.value(member, 0));
  }
  void Ints(std::initializer_list<const char*> members) {
    for (const char* member : members) Int(member);
  }
  void Long(const char* member) {
    if (saving) record[member] = Preferences::GetLong(member);
    else Preferences::SetLong(member, record.value(member, int64_t{0}));
  }
  void Flag(const char* member) {
    if (saving) record[member] = Preferences::GetBool(member, true);
    else Preferences::SetBool(member, record.value(member, false));
  }
  void Text(const char* member, const char* key) {   // null: there is none, and none is written
    if (saving) record[member] = Preferences::Has(key) ? Json(Preferences::GetText(key)) : Json();
    else if (record.contains(member) && record[member].is_string()) Preferences::SetText(key, record[member].get<std::string>());
  }
  // A shorter list, from an earlier version, leaves the rest as it is.
  void List(const char* member, int count, const KeyOf& key, int standard = 0) {
    if (saving) record[member] = Read(count, key, standard);
    else if (record.contains(member)) Write(record[member], key);
  }
  void Flags(const char* member, int count, const KeyOf& key) {
    if (saving) record[member] = Json::array();
    for (int i = 0; i < count && saving; ++i) record[member].push_back(Preferences::GetBool(key(i), true));
    for (size_t i = 0; !saving && record.contains(member) && i < record[member].size(); ++i)
      Preferences::SetBool(key(static_cast<int>(i)), record[member][i].get<bool>());
  }
  void Table(const char* member, int rows, int count, const std::function<std::string(int, int)>& key) {
    if (saving) record[member] = Json::array();
    for (int row = 0; row < rows; ++row) {
      KeyOf inRow = [&](int i) { return key(row, i); };
      if (saving) record[member].push_back(Read(count, inRow, 0));
      else if (record.contains(member) && row < static_cast<int>(record[member].size())) Write(record[member][row], inRow);
    }
  }

 private:
  static Json Read(int count, const KeyOf& key, int standard) {
    Json list = Json::array();
    for (int i = 0; i < count; ++i) list.push_back(Preferences::GetInt(key(i), standard));
    return list;
  }
  static void Write(const Json& list, const KeyOf& key) {
    for (size_t i = 0; i < list.size(); ++i) Preferences::SetInt(key(static_cast<int>(i)), list[i].get<int>());
  }
  Json& record;
  bool saving;
};
