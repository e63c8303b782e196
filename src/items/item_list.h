// The entries of the bag or of a warehouse tab, in the order of the screen. Equipment takes an entry each; everything else stands in
// stacks.
#pragma once
#include <optional>
#include <string>
#include <vector>
#include "items/item_info.h"

class ItemList {
 public:
  static constexpr int maxItemNum = 9999;   // the largest stack
  std::vector<ItemPtr> entries;

  int Count() const { return static_cast<int>(entries.size()); }
  ItemPtr At(int n) const { return n >= 0 && n < Count() ? entries[n] : nullptr; }
  int IndexOf(const ItemPtr& item) const;   // of that very item; -1
  static int Pieces(const ItemInfo& item) { return static_cast<int>(item.GetItemOptionValue(ItemOption::Number)); }
  int Amount(ItemCode) const;                               // an entry of less than two counts as one
  int Room(ItemCode) const;                                 // what stacks that are not full can take
  int EntriesFor(const std::vector<ItemPtr>& more) const;   // new ones; pieces of a kind fill its stacks together

  std::vector<int> AddStack(ItemCode, int count);   // fills stacks, then opens new ones: the places that changed
  int Take(ItemCode, int count);                    // from the first stacks on; what it could not give

  Json ToJson() const;
  bool Read(const Json& list);                           // false: something in it was no item, and is left out
  bool Load(const std::string& file, const char* key);   // false: the same; the file is kept aside, and has to be saved anew
  static std::optional<ItemList> FromCopy(const std::string& text, const char* key);   // whole, or not at all
};

// A record from a file or from elsewhere; null if it can't be read.
Json ParseRecord(const std::string& text);
// One file that holds one record. What can't be read is set aside, and the player is told.
Json ReadRecord(const std::string& file);
