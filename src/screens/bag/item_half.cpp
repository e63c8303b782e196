/*
 * Keeps a grid of items in step with its list: the icon at an index belongs to the item at the
 * same index in shown. That list must be filled before Draw, which sorts it, fits the icons to it
 * and marks what is chosen. Choose and SetMode then change only the marks, so a changed list needs
 * another Draw first. BagItems returns a separate list, which can be sorted without moving
 * anything in the bag.
 */
#include "screens/bag/item_half.h"
#include <algorithm>
#include "hero/bag/inventory_manager.h"
#include "platform/objects/scene.h"
#include "screens/hud/key_box_setter.h"

std::vector<ItemPtr> BagItems() {
  auto& bag = the<InventoryManager>();
  std::vector<ItemPtr> items;
  for (int place = 0; place < bag.GetCurInvenNum(); ++place) items.push_back(bag.GetItemInfo(place));
  return items;
}

Ref<Object> ItemHalf::Part(const std::string& name) const { return FindInScene(path + "/" + name); }
bool ItemHalf::IsChosen(const ItemPtr& item) const { return std::ranges::find(selectItems, item) != selectItems.end(); }

void ItemHalf::Draw(ItemOrder order, const std::function<bool(const ItemInfo&)>& passes, const std::function<void(int)>& touch) {
  OrderItems(shown, order);
  FitIcons(icons, shown.size(), *Part("ScrollRect/Contents"), touch);
  for (size_t n = 0; n < shown.size(); ++n) {
    icons[n]->SetActive(passes(*shown[n]));
    DrawItem(*icons[n], *shown[n]);
    icons[n]->Find("Focus")->SetActive(IsChosen(shown[n]));
  }
}
void ItemHalf::Choose(const ItemPtr& item, bool on) {
  if (on) selectItems.push_back(item);
  else std::erase(selectItems, item);
  // With three items and three icons, an item that isn't shown gets place 3, so no icon is
  // touched, though the choice itself still counts.
  auto place = std::ranges::find(shown, item) - shown.begin();
  if (place < static_cast<int>(icons.size())) icons[place]->Find("Focus")->SetActive(on);
}
void ItemHalf::SetMode(bool on) {
  selectedModeOn = on;
  selectItems.clear();
  for (auto& icon : icons) icon->Find("Focus")->SetActive(false);
  Part("ScrollRect")->Get<Widget>()->first = on;                               // keys begin where something is to be chosen
  if (auto cap = Part("Several/KeyBox")) cap->Get<KeyBoxSetter>()->Hide(on);   // now the key moves what is chosen
}
