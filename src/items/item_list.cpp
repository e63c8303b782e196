/*
 * Keeps a list of item entries and does the arithmetic of stacks: pieces go into stacks with room
 * before new entries open, and come out of the first ones. Room, EntriesFor and AddStack all rest
 * on Free, so the forecast of new entries follows the same rule as the adding. Reading goes from
 * text through ParseRecord, which limits the nesting, to Read, which keeps the items it can make
 * and reports whether the list was whole.
 */
#include "items/item_list.h"
#include "platform/devices/storage.h"
#include "platform/objects/json.h"

int ItemList::IndexOf(const ItemPtr& item) const {
  auto found = std::find(entries.begin(), entries.end(), item);
  return item && found != entries.end() ? static_cast<int>(found - entries.begin()) : -1;
}
int ItemList::Amount(ItemCode code) const {
  int sum = 0;
  for (auto& e : entries) sum += e->item == code ? std::max(1, Pieces(*e)) : 0;
  return sum;
}
static int Free(const ItemInfo& item) {   // of a stack that is neither empty nor full
  const int count = ItemList::Pieces(item);
  // An empty stack offers no room, so new pieces don't go into it.
  return item.itemType != ItemType::Equipment && count > 0 ? ItemList::maxItemNum - count : 0;
}
int ItemList::Room(ItemCode code) const {
  int sum = 0;
  for (auto& e : entries) sum += e->item == code ? Free(*e) : 0;
  return sum;
}

int ItemList::EntriesFor(const std::vector<ItemPtr>& more) const {
  std::map<ItemCode, int> pieces;
  int count = 0;
  for (auto& item : more)
    if (item->itemType == ItemType::Equipment) ++count;
    else pieces[item->item] += Pieces(*item);
  // Pieces of a kind are summed first because they share its room: 10500 pieces with room for 300
  // leave 10200, and (10200 + 9998) / 9999 = 2 entries.
  for (auto& [code, n] : pieces) count += (std::max(0, n - Room(code)) + maxItemNum - 1) / maxItemNum;
  return count;
}

std::vector<int> ItemList::AddStack(ItemCode code, int count) {
  std::vector<int> changed;
  for (int i = 0; i < Count() && count > 0; ++i) {
    const int part = entries[i]->item == code ? std::min(Free(*entries[i]), count) : 0;
    if (!part) continue;
    entries[i]->PlusItemNumber(Pieces(*entries[i]), part);
    count -= part;
    changed.push_back(i);
  }
  // 25000 pieces open stacks of 9999, 9999 and 5002.
  for (; count > 0; count -= maxItemNum) {
    entries.push_back(ItemInfo::New(0, code, std::min(count, maxItemNum)));
    changed.push_back(Count() - 1);
  }
  return changed;
}
int ItemList::Take(ItemCode code, int count) {
  for (int i = 0; i < Count() && count > 0;) {
    const int pieces = entries[i]->item == code ? Pieces(*entries[i]) : 0;
    // Strictly more: a stack that holds exactly the count is erased, not left at 0. After an erase
    // the next entry moves to i, so i stays.
    if (pieces > count) {
      entries[i]->UseItemNumber(pieces, count);
      return 0;
    }
    count -= pieces;
    if (pieces) entries.erase(entries.begin() + i);
    else ++i;
  }
  return count;
}

Json ItemList::ToJson() const {
  Json list = Json::array();
  for (auto& e : entries) list.push_back(e->ToJson());
  return list;
}
bool ItemList::Read(const Json& list) {
  entries.clear();
  constexpr size_t most = 1000;   // three times what the largest bag holds
  bool whole = list.is_array() && list.size() <= most;
  for (auto& record : list) {
    if (entries.size() == most) break;
    // An empty record is skipped and does not count as damage.
    const bool empty = record.is_null() || (record.is_object() && record.value("item", Json(0)) == 0);
    if (ItemPtr item = ItemInfo::FromJson(record)) entries.push_back(item);
    else whole &= empty;
  }
  return whole;
}
bool ItemList::Load(const std::string& file, const char* key) {
  if (Read(ReadRecord(file).value(key, Json::array()))) return true;
  Files::SetAside(file, false);
  return false;
}

std::optional<ItemList> ItemList::FromCopy(const std::string& text, const char* key) {
  const Json record = ParseRecord(text);
  ItemList list;
  if (!record.is_object() || !record.contains(key) || !list.Read(record[key])) return std::nullopt;
  return list;
}

// No save is nested as deeply as that; whoever copied such a text would run out of stack.
Json ParseRecord(const std::string& text) {
  constexpr int deepest = 8;
  // Dropping a value that is too deep could still leave a readable record, so this remembers it
  // and the whole text is refused.
  bool sound = true;
  Json record = Json::parse(
      text, [&](int depth, Json::parse_event_t, Json&) { return sound = sound && depth <= deepest; }, false);
  return sound && !record.is_discarded() ? record : Json();
}
Json ReadRecord(const std::string& file) {
  auto text = Files::Read(file);
  if (!text) return Json::object();
  Json record = ParseRecord(*text);
  // Callers look up keys, so an array or a bare number is set aside as well.
  if (record.is_object()) return record;
  Files::SetAside(file);
  return Json::object();
}
