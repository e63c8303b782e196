// What belongs to a record of the save, told once for both ways: from the preferences into it, and back.
// The way back only collects what is to be written: the caller writes it once every record has been read and found whole.
#pragma once
#include <climits>
#include <functional>
#include <string>
#include "items/item_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/json.h"

using KeyOf = std::function<std::string(int)>;
inline KeyOf Numbered(std::string key, std::string after = "") {
  return [=](int i) { return key + std::to_string(i) + after; };
}
inline KeyOf ItemsFrom(ItemCode first) {   // counters are kept under the item's name
  return [=](int i) { return NameOf(first + i); };
}

class RecordLink {
 public:
  using Writes = std::vector<std::function<void()>>;
  explicit RecordLink(Json& record) : record(record) {}                           // saves into it
  RecordLink(Json& record, Writes& writes) : record(record), writes(&writes) {}   // loads from it
  bool Sound() const { return sound; }                                            // nothing in it was of another kind

  // ---- single values. One that is missing reads as 0.
  void Int(const std::string& member, int standard = 0) { Int(member, member, standard); }
  void Int(const std::string& member, const std::string& key, int standard) {
    if (!writes) record[member] = Preferences::GetInt(key, standard);
    else Write(key, Whole(Member(member), INT_MIN, INT_MAX));
  }
  void Ints(std::initializer_list<const char*> members) {
    for (const char* member : members) Int(member);
  }
  void Long(const std::string& member) {
    if (!writes) record[member] = Preferences::GetLong(member);
    else Later([member, value = Whole(Member(member), INT64_MIN, INT64_MAX)] { Preferences::SetLong(member, value); });
  }
  void Flag(const std::string& member) {
    if (!writes) record[member] = Preferences::GetBool(member, true);
    else Later([member, value = IsSet(Member(member))] { Preferences::SetBool(member, value); });
  }
  void Text(const std::string& member, const std::string& key) {   // null: there is none, and none is written
    if (!writes) {
      record[member] = Preferences::Has(key) ? Json(Preferences::GetText(key)) : Json();
      return;
    }
    const Json& value = Member(member);
    if (value.is_string()) Later([key, text = value.get<std::string>()] { Preferences::SetText(key, text); });
    else sound = sound && (value.is_null() || value.is_discarded());
  }
  void Remove(const std::string& key) {
    if (writes) Later([key] { Preferences::Delete(key); });
  }

  // ---- lists. A shorter one, from an earlier version, leaves the rest as it is; so does one that is missing.
  void List(const std::string& member, int count, const KeyOf& key, int standard = 0) {
    if (!writes) record[member] = Read(count, key, standard);
    else Take(Member(member), count, key);
  }
  void Array(const std::string& member, int count, const KeyOf& key, int standard = 0) {   // one that is missing is all 0
    if (writes && !record.contains(member)) record[member] = Json(std::vector<int>(count));
    List(member, count, key, standard);
  }
  void Flags(const std::string& member, int count, const KeyOf& key) {
    if (!writes) record[member] = Json::array();
    for (int i = 0; i < count && !writes; ++i) record[member].push_back(Preferences::GetBool(key(i), true));
    if (!writes) return;
    const Json& list = ListIn(Member(member));
    for (int i = 0; i < Size(list, count); ++i) Later([key = key(i), value = IsSet(list[i])] { Preferences::SetBool(key, value); });
  }
  void Table(const std::string& member, int rows, int count, const std::function<std::string(int, int)>& key) {
    if (!writes) record[member] = Json::array();
    const Json table = writes ? ListIn(Member(member)) : Json();
    for (int row = 0; row < rows; ++row) {
      KeyOf inRow = [&](int i) { return key(row, i); };
      if (!writes) record[member].push_back(Read(count, inRow, 0));
      else if (row < static_cast<int>(table.size())) Take(table[row], count, inRow);
    }
  }
  // Only read: the first entries of all of them, then the second ones. Where two name the same key, the later one stands.
  void Turns(const std::vector<std::string>& members, int count, const std::function<std::string(int, int)>& key) {
    for (int i = 0; i < count; ++i)
      for (size_t which = 0; which < members.size(); ++which) {
        const Json& list = ListIn(Member(members[which]));
        if (list.empty() || i < static_cast<int>(list.size())) Write(key(which, i), list.empty() ? 0 : Whole(list[i], INT_MIN, INT_MAX));
      }
  }
  // What to write for the entries that a list from an earlier version lacks.
  void Rest(const std::string& member, int count, const std::function<void(int)>& write) const {
    const Json& list = Member(member);
    for (size_t i = list.size(); writes && list.is_array() && i < static_cast<size_t>(count); ++i) write(static_cast<int>(i));
  }
  void Write(const std::string& key, int64_t value) const {
    Later([key, value] { Preferences::SetInt(key, static_cast<int>(value)); });
  }

 private:
  void Later(std::function<void()> write) const { writes->push_back(std::move(write)); }
  const Json& Member(const std::string& name) const {
    static const Json missing = Json(Json::value_t::discarded);
    auto found = record.find(name);
    return found == record.end() ? missing : *found;
  }
  int64_t Whole(const Json& value, int64_t least, int64_t most) {
    if (value.is_discarded()) return 0;
    const bool fits = value.is_number_integer() && !(value.is_number_unsigned() && value.get<uint64_t>() > INT64_MAX);
    const int64_t number = fits ? value.get<int64_t>() : 0;
    sound = sound && fits && number >= least && number <= most;
    return number;
  }
  bool IsSet(const Json& value) {
    sound = sound && (value.is_boolean() || value.is_discarded());
    return value.is_boolean() && value.get<bool>();
  }
  const Json& ListIn(const Json& value) {
    static const Json none = Json::array();
    sound = sound && (value.is_array() || value.is_discarded());
    return value.is_array() ? value : none;
  }
  static int Size(const Json& list, int usual) {   // a later version may write more, but not without end
    return static_cast<int>(std::min<size_t>(list.size(), 4 * usual));
  }
  static Json Read(int count, const KeyOf& key, int standard) {
    Json list = Json::array();
    for (int i = 0; i < count; ++i) list.push_back(Preferences::GetInt(key(i), standard));
    return list;
  }
  void Take(const Json& value, int count, const KeyOf& key) {
    const Json& list = ListIn(value);
    for (int i = 0; i < Size(list, count); ++i) Write(key(i), Whole(list[i], INT_MIN, INT_MAX));
  }

  Json& record;
  Writes* writes = nullptr;
  bool sound = true;
};
