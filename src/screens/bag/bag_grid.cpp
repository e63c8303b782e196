// The bag's icons: how they are ordered, which are shown, and what each shows.
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/notify_manager.h"
#include "platform/drawing/animator.h"
#include "platform/objects/scene.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"
#include "screens/bag/item_half.h"
#include "screens/hud/main_center_ui.h"

static const std::string kPanel = "Canvas/OptionPanel/InvenPanel/Panel/";

// The rarity is used unchecked as an index into both iconBackColor and iconFrame, so it has to be
// valid for the two of them.
void InventoryUI::ShowItemBox(const Object& box, ItemCode item, int rarity) const {
  box.Get<Image>()->color = iconBackColor[rarity];
  box.Find("GradeFrame")->Get<Image>()->picture = iconFrame[rarity];
  box.Find("GradeFrame/Item")->Get<Image>()->picture = ItemInfo::GetItemPath(item);
}

void InventoryUI::SettingInventoryIconObjects() {
  if (Guest()) return Guest()->SettingInventoryIconObjects();   // this one is drawn when it is opened
  auto& bag = the<InventoryManager>();
  ItemOrder order = SavedOrder("InvenOrderType");
  FindInScene(kPanel + "Right_Bottom/Count/Text")->Get<Text>()->text = CountOf(bag.GetCurInvenNum(), bag.GetMaxInvenNum());
  FindInScene(kPanel + "Right_Bottom/Sort/Text")->Get<Text>()->key = OrderKey(order);
  // The plus sign moves only when more slots would help and can still be had: the bag is full and
  // the slot level is below maxPlusSlot.
  bool mayGrow = bag.IsFull() && bag.GetPlusSlotLv() < InventoryManager::maxPlusSlot;
  FindInScene(kPanel + "Right_Bottom/Button_Add/PlusIcon")->Get<Animator>()->SetBool("On", mayGrow);
  shown = BagItems();
  OrderItems(shown, order);
  // Has to come before the loop, which uses icons[n] for each entry of shown. The callback gets
  // the position and not the item, so after sorting the same icon leads to whatever item now
  // stands there.
  FitIcons(icons, shown.size(), *FindInScene(kPanel + "Right_Panel/ScrollRect/Contents"), [this](int n) { TouchIcon(n); });
  for (size_t n = 0; n < shown.size(); ++n) {
    // An item that the filter rejects is hidden but keeps its place, so that icons[n] and shown[n]
    // go on meaning the same item.
    icons[n]->SetActive(PassesFilter(*shown[n], invenItemType));
    DrawItem(*icons[n], *shown[n]);
    // News is kept by the item's place in the bag, which differs from n once the list is sorted.
    icons[n]->Find("Notify")->SetActive(the<NotifyManager>().ExistItemList(bag.GetItemInfoIndex(shown[n])));
  }
  SetNotifyBtWithArtifact();
  the<MainCenterUI>().SetNotifyInvenTab(false);
}
void InventoryUI::ChangeInventoryItemSorting() {
  StepOrder("InvenOrderType");
  SettingInventoryIconObjects();
  the<SoundEffectManager>().UseButtonSound();
}
void InventoryUI::SetInvenItemTypeView(int type) {
  if (type == invenItemType) return;
  ShowFilter(*FindInScene(kPanel + "Right_Panel/TapMenu"), invenItemType = type);
  SettingInventoryIconObjects();
  the<SoundEffectManager>().UseButtonSound();
}

void InventoryUI::TouchIcon(int n) {
  if (n >= static_cast<int>(shown.size())) return;
  ItemPtr item = shown[n];
  int place = the<InventoryManager>().GetItemInfoIndex(item);
  // The item may have left the bag since the icons were drawn; then there is nothing to show.
  if (place < 0) return;
  ShowItem(item);
  if (the<NotifyManager>().RemoveItemList(place)) {
    icons[n]->Find("Notify")->SetActive(false);
    the<MainCenterUI>().SetNotifyInvenTab(false);
  }
}
