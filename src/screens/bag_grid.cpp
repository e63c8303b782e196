// The bag's icons: how they are ordered, which are shown, and what each shows.
#include <utility>
#include "core/notify_manager.h"
#include "core/sound_effect_manager.h"
#include "input_ui/main_center_ui.h"
#include "items/inventory_manager.h"
#include "platform/scene.h"
#include "platform/storage.h"
#include "platform/texts.h"
#include "platform/widget.h"
#include "screens/inventory_ui.h"

static const std::string kPanel = "Canvas/OptionPanel/InvenPanel/Panel/";
// OrderCount closes the round in ChangeInventoryItemSorting. The values also pick the name of the
// order, so both must be changed together.
enum Order { ByTime, ByRarity, ByType, OrderCount };

void InventoryUI::ShowItemBox(Object& box, ItemCode item, int rarity) const {
  // The rarity indexes both tables, so it must be within their range.
  box.Get<Image>()->color = iconBackColor[rarity];
  box.Find("GradeFrame")->Get<Image>()->picture = iconFrame[rarity];
  box.Find("GradeFrame/Item")->Get<Image>()->picture = ItemInfo::GetItemPath(item);
}

// ---- order
bool InventoryUI::GoesBefore(const Shown& a, const Shown& b) const {
  // Shown carries a place in the bag, not the item, so both places must still be valid when this
  // is called.
  auto& bag = the<InventoryManager>();
  const ItemInfo &x = *bag.GetItemInfo(a.place), &y = *bag.GetItemInfo(b.place);
  bool both = x.itemType == ItemType::Equipment && y.itemType == ItemType::Equipment;
  if (invenOrderType == ByRarity) {
    if (a.rarity != b.rarity) return a.rarity > b.rarity;
    // By rarity, the type comes second and the equipment type last. Item codes aren't compared, so
    // such items tie.
    return x.itemType != y.itemType ? x.itemType > y.itemType : both && x.equipType < y.equipType;
  }
  if (x.itemType != y.itemType) return x.itemType > y.itemType;
  if (both && x.equipType != y.equipType) return x.equipType < y.equipType;
  if (a.rarity != b.rarity) return a.rarity > b.rarity;
  // Only equipment is told apart by code, the higher one first. Other items of one type and rarity
  // tie.
  return both && x.item > y.item;
}
// Rebuilds the whole view: the counter, the order, the number of icons and then each icon. A new
// order or filter takes effect only through this call.
void InventoryUI::SettingInventoryIconObjects() {
  auto& bag = the<InventoryManager>();
  int count = bag.GetCurInvenNum(), room = bag.GetMaxInvenNum();
  std::string counted = std::to_string(count) + " / " + std::to_string(room);
  FindInScene(kPanel + "Right_Bottom/Count/Text")->Get<Text>()->text = count < room ? counted : "<color=#FD4949>" + counted + "</color>";

  order.clear();
  // Starts in the bag's own order, which is what ByTime shows. The rarity is kept beside the
  // place, so sorting and drawing needn't ask for it again.
  for (int place = 0; place < count; ++place) order.push_back({place, bag.GetItemRarity(place)});
  if (invenOrderType != ByTime)                            // a plain exchange sort: it decides how equal items stand
    for (int i = 0; i < count; ++i)
      for (int k = i + 1; k < count; ++k)
        if (GoesBefore(order[k], order[i])) std::swap(order[i], order[k]);
  static constexpr const char* names[] = {"GetOrder", "RarityOrder", "TypeOrder"};
  FindInScene(kPanel + "Right_Bottom/Sort/Text")->Get<Text>()->text = Say("Inventory", names[invenOrderType]);

  // Taken from the end, so the remaining icons keep the numbers in their click handlers.
  for (; icons.size() > order.size(); icons.pop_back()) icons.back()->Destroy();
  while (icons.size() < order.size()) {
    Object& icon = Copy("Prefabs/UI/Item", *FindInScene(kPanel + "Right_Panel/ScrollRect/Contents"));
    // n is the position in the grid, not in the bag. TouchIcon looks it up in order at the moment
    // of the click, so icons can stay when the sorting changes.
    icon.Get<Widget>()->onClick = [this, n = static_cast<int>(icons.size())] { TouchIcon(n); };
    icons.push_back(&icon);
  }
  for (int n = 0; n < count; ++n) {
    // Items that don't pass keep a hidden icon instead of being left out, so icons[n] and order[n]
    // go together under every filter.
    icons[n]->SetActive(Passes(*bag.GetItemInfo(order[n].place)));
    DrawIcon(*icons[n], order[n]);
  }
}
void InventoryUI::ChangeInventoryItemSorting() {
  // From ByType, (2 + 1) % 3 leads back to ByTime. The choice is saved at once.
  invenOrderType = (invenOrderType + 1) % OrderCount;
  Preferences::SetInt("InvenOrderType", invenOrderType);
  SettingInventoryIconObjects();
  the<SoundEffectManager>().UseButtonSound();
}

// ---- the filter
bool InventoryUI::Passes(const ItemInfo& item) const {
  switch (invenItemType) {
    // Weapons are told by equipType alone, and case 2 takes the rest of the equipment. Any other
    // number, such as 0, shows all.
    case 1: return item.equipType == EquipmentType::Weapon;
    case 2: return item.itemType == ItemType::Equipment && item.equipType != EquipmentType::Weapon;
    case 3: return item.itemType == ItemType::UsingItem;
    case 4: return item.itemType == ItemType::Material;
    default: return true;
  }
}
void InventoryUI::ShowFilter(int type, bool on) const {
  FindInScene(kPanel + "Right_Panel/TapMenu/" + std::to_string(type))->Get<Image>()->picture = on ? "frame/tab-on" : "frame/tab-off";
}
void InventoryUI::SetInvenItemTypeView(int type) {
  if (type == invenItemType) return;
  // The old tab is turned off while invenItemType still names it; the assignment inside the second
  // call then moves on to the new one. This must be done before the icons are built, as Passes
  // reads it.
  ShowFilter(invenItemType, false), ShowFilter(invenItemType = type, true);
  SettingInventoryIconObjects();
  the<SoundEffectManager>().UseButtonSound();
}

// ---- one icon
void InventoryUI::DrawIcon(Object& icon, const Shown& shown) const {
  // Sets every part each time, because the same icon shows another item after a new sorting.
  const ItemInfo& item = *the<InventoryManager>().GetItemInfo(shown.place);
  bool weapon = item.equipType == EquipmentType::Weapon;
  icon.Find("GradeFrame")->Get<Image>()->picture = iconFrame[shown.rarity];
  icon.Find("GradeFrame/ItemIcon")->Get<Image>()->picture = item.GetItemPath();
  icon.Find("SkillImg")->SetActive(weapon);
  if (weapon) icon.Find("SkillImg")->Get<Image>()->picture = "UI/SkillIcon/WeaponSkill/" + item.GetSkillName();
  // Equipment counts as one; for the others the count is an option, written only above 1.
  int64_t count = item.itemType == ItemType::Equipment ? 1 : item.GetItemOptionValue(ItemOption::Number);
  icon.Find("Text")->Get<Text>()->text = count > 1 ? std::to_string(count) : "";
  icon.Find("Lock")->SetActive(item.GetLock());
  // The mark belongs to the place in the bag, so it follows the item through any sorting.
  icon.Find("Notify")->SetActive(the<NotifyManager>().ExistItemList(shown.place));
}
void InventoryUI::TouchIcon(int n) {
  // A number beyond the current order gives no item, and the touch does nothing.
  ItemPtr item = n < static_cast<int>(order.size()) ? the<InventoryManager>().GetItemInfo(order[n].place) : nullptr;
  if (!item) return;
  touchInvenIcon = itemDetailPopupOn = true;
  // Both are kept, since they differ once sorted: icon 0 may show place 7.
  nowSelectItem = order[n].place, nowSelectItemSortNum = n;
  FindInScene("Canvas2/Popup_ItemDetail")->SetActive(true);
  SetEquipmentSlot(*item);
  SetDetailItemInfo(0, item, true);
  SubDetailItemInfoSet();
  // Only when there was a mark to remove are the icon and the tab updated. The icon's mark is
  // hidden directly, without building the grid again.
  if (the<NotifyManager>().RemoveItemList(nowSelectItem)) {
    icons[n]->Find("Notify")->SetActive(false);
    the<MainCenterUI>().SetNotifyInvenTab(false);
  }
  the<SoundEffectManager>().UseButtonSound();
}
