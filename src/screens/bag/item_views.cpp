/*
 * Puts items in order, filters them and draws them as icons and option rows for the screens that
 * list them. The chosen order lives in a preference named by the caller: SavedOrder reads it,
 * StepOrder moves it on, and OrderItems sorts a list in place by it. FitIcons brings the number of
 * icon objects in line with a list, after which DrawItem can fill each one. ShowOptions fills ten
 * rows through OptionRow, which adds the difference to a compared item. Nothing is kept here
 * between calls; the state is in the preferences and in the objects passed in.
 */
#include "screens/bag/item_views.h"
#include <algorithm>
#include <utility>
#include "core/colored.h"
#include "hero/learnt/skill_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"

// ---- order
const char* OrderKey(ItemOrder order) {
  // Indexed by the enum's value, so the sequence must follow ItemOrder. ForSale has no entry and
  // must not be passed.
  static constexpr const char* keys[] = {"Inventory/GetOrder", "Inventory/RarityOrder", "Inventory/TypeOrder"};
  return keys[static_cast<int>(order)];
}
// The clamp keeps the cast and OrderKey's index in range: a stored 7 reads as 2, ByType. ForSale
// never comes out of a preference.
ItemOrder SavedOrder(const char* preference) { return static_cast<ItemOrder>(std::clamp(Preferences::GetInt(preference), 0, 2)); }
// Goes round 0, 1, 2 and back to 0, since (2 + 1) % 3 is 0.
void StepOrder(const char* preference) { Preferences::SetInt(preference, (static_cast<int>(SavedOrder(preference)) + 1) % 3); }

// Must be false for two equal items, so that OrderItems doesn't swap them when it compares them
// with each other.
static bool GoesBefore(const ItemInfo& a, const ItemInfo& b, ItemOrder order) {
  bool both = a.itemType == ItemType::Equipment && b.itemType == ItemType::Equipment;
  int rarityA = a.ThisItemRarity(), rarityB = b.ThisItemRarity();
  if (order == ItemOrder::ByRarity) {
    if (rarityA != rarityB) return rarityA > rarityB;
    // The item code isn't compared here: two swords of one rarity and equipType tie, whatever
    // their codes.
    return a.itemType != b.itemType ? a.itemType > b.itemType : both && a.equipType < b.equipType;
  }
  if (a.itemType != b.itemType) return a.itemType > b.itemType;
  if (both && a.equipType != b.equipType) return a.equipType < b.equipType;
  // For sale the last two keys turn round: rarity 1 stands before rarity 3, and the lower code
  // before the higher.
  if (order == ItemOrder::ForSale) return rarityA != rarityB ? rarityA < rarityB : both && a.item < b.item;
  if (rarityA != rarityB) return rarityA > rarityB;
  return both && a.item > b.item;
}
void OrderItems(std::vector<ItemPtr>& items, ItemOrder order) {
  if (order == ItemOrder::ByTime) return;
  // Equal items can change places through a third: with A1, A2, B, where B goes first, the swap of
  // A1 and B leaves B, A2, A1. Another sort would arrange them differently.
  for (size_t i = 0; i < items.size(); ++i)   // a plain exchange sort: it decides how equal items stand
    for (size_t k = i + 1; k < items.size(); ++k)
      if (GoesBefore(*items[k], *items[i], order)) std::swap(items[i], items[k]);
}

// ---- the filter
bool PassesFilter(const ItemInfo& item, int filter) {
  switch (filter) {
    case 1: return item.equipType == EquipmentType::Weapon;
    // Equipment passes either 1 or 2, never both. A filter outside 1 to 4 lets everything through.
    case 2: return item.itemType == ItemType::Equipment && item.equipType != EquipmentType::Weapon;
    case 3: return item.itemType == ItemType::UsingItem;
    case 4: return item.itemType == ItemType::Material;
    default: return true;
  }
}
void ShowFilter(Object& tabs, int filter) {
  for (Object* tab : tabs.Children()) tab->Get<Image>()->picture = tab->name == std::to_string(filter) ? "frame/tab-on" : "frame/tab-off";
}

// ---- icons
void FitIcons(std::vector<Ref<Object>>& icons, size_t count, Object& parent, const std::function<void(int)>& touch) {
  // Surplus icons go from the end, so those that stay keep the numbers their click handlers hold.
  for (; icons.size() > count; icons.pop_back()) icons.back()->Destroy();
  while (icons.size() < count) {
    Object& icon = Copy("Prefabs/UI/Item", parent);
    // The number is the icon's place in the vector: with three icons there, the next one gets 3.
    // Only new icons take this callback; older ones keep the one they were made with.
    icon.Get<Widget>()->onClick = [touch, n = static_cast<int>(icons.size())] { touch(n); };
    icons.push_back(&icon);
  }
}
// Icons are used again for other items, so every part is set each time, also when it is to be
// hidden or empty.
void DrawItem(Object& icon, const ItemInfo& item) {
  bool weapon = item.equipType == EquipmentType::Weapon;
  icon.Find("GradeFrame")->Get<Image>()->picture = the<InventoryUI>().iconFrame[item.ThisItemRarity()];
  icon.Find("GradeFrame/ItemIcon")->Get<Image>()->picture = item.GetItemPath();
  icon.Find("SkillImg")->SetActive(weapon);
  if (weapon) icon.Find("SkillImg")->Get<Image>()->picture = "UI/SkillIcon/WeaponSkill/" + item.GetSkillName();
  // Equipment counts as one piece; other items carry their count as an option. One or less shows
  // no number.
  int64_t count = item.itemType == ItemType::Equipment ? 1 : item.GetItemOptionValue(ItemOption::Number);
  icon.Find("Text")->Get<Text>()->text = count > 1 ? std::to_string(count) : "";
  icon.Find("Lock")->SetActive(item.GetLock());
}

// ---- options
std::string CountOf(int now, int room) {
  std::string counted = std::to_string(now) + " / " + std::to_string(room);
  // 29 / 30 stays plain, 30 / 30 and anything above turns red.
  return now < room ? counted : Colored("FD4949", counted);
}
static bool IsMainStat(ItemOption kind) { return kind == ItemOption::Attack || kind == ItemOption::Defence; }
static std::string Amount(int64_t value, ItemOption kind) {
  return IsMainStat(kind) ? ChangeLongToShortString::GetString(value) : std::to_string(value);
}

// It stands at the first option of each kind, for all of them.
static std::string Difference(const ItemInfo& item, const ItemPtr& compared, int n, ItemOption kind) {
  if (!compared || !item.FirstOptionCheck(n)) return "";
  // A negative amount on the compared item counts as none: 120 against -1 gives +120, not +121.
  int64_t now = item.GetAmountItemOptionValue(kind), then = std::max<int64_t>(0, compared->GetAmountItemOptionValue(kind));
  if (now > then) return " " + Colored("26C81C", "(+" + Amount(now - then, kind) + ")");
  return now < then ? " " + Colored("B70E0A", "(-" + Amount(then - now, kind) + ")") : "";
}
OptionText OptionRow(const ItemInfo& item, int n, const ItemPtr& compared) {
  // n runs through the basic options and then the plus options: with four basic ones, n = 5 is
  // plus option 1. The kind is asked for by the whole n, the plus value by the rest.
  bool plus = n >= item.itemOptionNum;
  ItemOption kind = item.GetItemOption(n);
  int64_t value = plus ? item.GetPlusOptionValue(n - item.itemOptionNum) : item.GetItemOptionValue(n);
  std::string name = ItemInfo::GetItemOptionName(kind);
  // A skill's value is the number of the skill, not an amount, so it returns before any
  // comparison. An item of level 25 gives 25 / 10 + 1, Lv.3.
  if (kind == ItemOption::Skill) {
    std::string skill =
        the<SkillManager>().GetSkillName(static_cast<SkillName>(value)) + " Lv." + std::to_string(item.GetItemLevel() / 10 + 1);
    return {Colored("934EE7", name), Colored("934EE7", skill)};
  }
  if (!item.FirstOptionCheck(n)) name = "+ " + name;   // once more: it adds to the one above
  std::string text = IsMainStat(kind) ? Amount(value, kind) : ItemInfo::GetItemOptionValueString(value, kind);
  // Coloured before the difference is appended, which brings its own colour.
  if (const char* color = plus ? "D56B80" : n == item.CheckSpecialOption() ? "E26829" : nullptr)
    name = Colored(color, name), text = Colored(color, text);
  return {name, text + Difference(item, compared, n, kind)};
}
void ShowOptions(Object& list, const ItemPtr& item, const ItemPtr& compared, bool secret) {
  int options = item && item->itemType == ItemType::Equipment ? item->itemOptionNum + item->plusOptionNum : 0;
  for (int n = 0; n < 10; ++n) {
    auto row = list.Find("Option" + std::to_string(n));
    row->SetActive(n < options);
    // Must come before the item is used: past this point it is known not to be null.
    if (n >= options) continue;
    const ItemOption kind = item->GetItemOption(n);
    const bool told = !secret || kind == ItemOption::Skill || IsMainStat(kind);
    auto [name, value] = told ? OptionRow(*item, n, compared) : OptionText{"?", "?"};
    auto left = row->Find("Text_Name")->Get<Text>(), right = row->Find("Text_Value")->Get<Text>();
    left->text = name, right->text = value;
    // Measured after both texts are set. A name 60 wide beside a value 40 wide divides the line at
    // 0.6.
    const float wide = left->TextWidth();   // each gets its share of the line, so that a long one isn't cut beside a short one
    left->anchorHigh.x = right->anchorLow.x = wide / (wide + right->TextWidth());
  }
}
