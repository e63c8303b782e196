// How items look, stand in order and are filtered on every screen that shows them.
#pragma once
#include <functional>
#include <string>
#include <vector>
#include "items/item_info.h"
#include "platform/objects/ref.h"

class Object;

// ---- grids of "Prefabs/UI/Item"
enum class ItemOrder { ByTime, ByRarity, ByType, ForSale };   // ForSale: as ByType, with the plain ones first
ItemOrder SavedOrder(const char* preference);
void StepOrder(const char* preference);   // the player's next one
const char* OrderKey(ItemOrder);          // of its name, which follows the language
void OrderItems(std::vector<ItemPtr>& items, ItemOrder);
bool PassesFilter(const ItemInfo&, int filter);   // 0 all, 1 weapons, 2 other equipment, 3 to use, 4 materials
void ShowFilter(Object& tabs, int filter);        // "0", "1" ... in it
void FitIcons(std::vector<Ref<Object>>& icons, size_t count, Object& parent, const std::function<void(int)>& touch);
void DrawItem(Object& icon, const ItemInfo&);

// ---- one item
struct OptionText {
  std::string name, value;
};
OptionText OptionRow(const ItemInfo&, int n, const ItemPtr& compared);   // compared: also what is gained or lost against that item
// In "Option0" to "Option9"; no item: none. secret: only the skill and the main value are told.
void ShowOptions(Object& list, const ItemPtr&, const ItemPtr& compared, bool secret = false);
std::string CountOf(int now, int room);   // red when it is full
