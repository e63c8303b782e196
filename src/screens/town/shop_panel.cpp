/*
 * Runs the shop screen with its two halves, the shop's goods and the hero's bag. Each half keeps
 * its own filter, selection mode and list of shown items; drawing fills that list, and a touch
 * passes an index into it, so the list has to be set before the icons are drawn. Touching an item
 * either adds it to a selection or opens its details in InventoryUI, where this panel is the guest
 * while it is open.
 */
#include "screens/town/shop_panel.h"
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/objects/scene.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"
#include "screens/town/upgrade_item_ui.h"

static constexpr const char* kShopOrder = "ShopOrderType";

void ShopPanel::SetShopPanel(bool on) {
  auto& popup = the<InventoryUI>();
  panelOn = on;
  if (on) {
    popup.guest = this;
    // Both filters return to 0 before the icons are drawn, as drawing goes by itemType.
    for (Half* half : {&shop, &bag}) ShowFilter(*half->Part("TapMenu"), half->itemType = 0);
    SettingInventoryIconObjects();
    SettingShopIconObjects();
    // Takes the old value and clears the flag in one step, so the mark is removed only if it was
    // on.
    if (std::exchange(markOn, false)) ShowMark(false);
    the<SoundEffectManager>().UsePopupOnSound();
  } else {
    // Popups and selection modes are ended while this panel is still the guest; only then is it
    // signed off.
    popup.CloseItemPopups();
    SetMode(shop, false);
    SetMode(bag, false);
    popup.guest = nullptr;
    the<UpgradeItemUI>().StageStartCheckPossibleUpgrade();
    the<SoundEffectManager>().UseButtonSound();
  }
  PauseGame(on);
  FindInScene(path)->SetActive(on);
}

// ---- the two halves
void ShopPanel::SettingShopIconObjects() {
  shop.shown = ShopList().entries;
  auto passes = [this](const ItemInfo& item) {
    // Tab 3 holds whatever is not equipment. The list for buying back is shown unfiltered, and the
    // other tabs use the common filter.
    return shop.itemType == 3 ? item.itemType != ItemType::Equipment : BuysBack() || PassesFilter(item, shop.itemType);
  };
  shop.Draw(order, passes, [this](int n) { TouchIconWithShopPanel(n); });
  // The icon of tab 4 is dimmed to 0.4 while nothing has been sold.
  shop.Part("TapMenu/4/IconNormal")->Get<Image>()->alpha = selledItems.Count() ? 1 : 0.4f;
  ShowStatus();
}
void ShopPanel::SettingInventoryIconObjects() {
  auto& items = the<InventoryManager>();
  // The same key is used by ChangeInventoryItemSorting, so a changed order shows at the next
  // drawing and is still there later.
  ItemOrder by = SavedOrder(kShopOrder);
  bag.shown = BagItems();
  bag.Draw(
      by, [this](const ItemInfo& item) { return PassesFilter(item, bag.itemType); }, [this](int n) { TouchIcon(n); });
  bag.Part("Sort/Text")->Get<Text>()->key = OrderKey(by);
  bag.Part("Count/Text")->Get<Text>()->text = CountOf(items.GetCurInvenNum(), items.GetMaxInvenNum());
  ShowStatus();
}
void ShopPanel::ShowStatus() const {
  auto& hero = the<PlayerInfo>();
  shop.Part("Status/StatusGold/Text")->Get<Text>()->text = ChangeLongToShortString::GetString(hero.GetHaveGolds());
  shop.Part("Status/StatusVyre/Text")->Get<Text>()->text = Grouped(hero.GetHaveVyres());
}
void ShopPanel::ChangeInventoryItemSorting() {
  StepOrder(kShopOrder);
  SettingInventoryIconObjects();
  the<SoundEffectManager>().UseButtonSound();
}

void ShopPanel::Filter(Half& half, int type) {
  // Stores the new type and marks its tab in one go; drawing the items again is left to the
  // caller.
  ShowFilter(*half.Part("TapMenu"), half.itemType = type);
  the<SoundEffectManager>().UseButtonSound();
}
void ShopPanel::SetShopItemTypeView(int type) {
  if (type == shop.itemType) return;
  // Worked out before Filter changes the tab. With BuysBack false, going to tab 4 ends the
  // selection, since its items belong to the other list; going to tab 2 keeps it.
  bool otherList = (type == 4) != BuysBack();
  Filter(shop, type);
  if (otherList) SetMode(shop, false);
  SettingShopIconObjects();
}
void ShopPanel::SetInvenItemTypeView(int type) {
  if (type == bag.itemType) return;
  Filter(bag, type);
  SettingInventoryIconObjects();
}

// ---- one item
void ShopPanel::ShowPopup(const ItemPtr& item, bool ofBag) {
  selected = item, selectedOfBag = ofBag;
  the<InventoryUI>().ShowItem(item);
}
void ShopPanel::TouchIconWithShopPanel(int n) {
  // Slots past the end of the list are empty and do nothing.
  if (n >= static_cast<int>(shop.shown.size())) return;
  ItemPtr item = shop.shown[n];
  // Selecting comes first, so in that mode even the reload entry goes to Choose and does not open
  // its question.
  if (shop.selectedModeOn) Choose(shop, item);
  else if (item->item == ItemCode::ReloadAds) SetReloadPopup(true);
  else ShowPopup(item, false);
}
void ShopPanel::TouchIcon(int n) {
  if (n >= static_cast<int>(bag.shown.size())) return;
  if (bag.selectedModeOn) Choose(bag, bag.shown[n]);
  else ShowPopup(bag.shown[n], true);
}

// ---- keys
KeyedPanel::Answer ShopPanel::Keys(const PanelKeys& keys) {
  if (!panelOn) return Answer::Closed;
  if (FindInScene(path + "/ReloadCheckPanel")->ActiveSelf()) {
    if (!keys.back) return Answer::Alone;
    SetReloadPopup(false);
    return Answer::Acted;
  }
  if (LeaveKeys(keys)) return Answer::Acted;
  // Selecting all needs the selection mode. If both keys come together, selling wins; outside the
  // mode the sell key only turns the mode on, and a further press sells.
  bool sell = keys.right || keys.Pressed(NewInput::LetterS), all = bag.selectedModeOn && (keys.left || keys.Pressed(NewInput::LetterA));
  if (!sell && !all) return Answer::Free;
  if (the<InventoryUI>().itemDetailPopupOn) return Answer::Alone;   // it hides what they would do
  if (!sell) SetSelectNormalAndRareEquipment();
  else if (bag.selectedModeOn) ClickSellBt();
  else SetSelectedMode();
  return Answer::Acted;
}
bool ShopPanel::LeaveKeys(const PanelKeys& keys) {   // what is open in it first
  auto& popup = the<InventoryUI>();
  // Back closes one thing at a time: an item popup, then the grade panel, then the shop. The
  // interaction key leaves at once, but not while item details are open.
  if (keys.back && popup.CloseFront()) return true;
  if (!keys.back && (!keys.interaction || popup.itemDetailPopupOn)) return false;
  if (keys.back && bag.Part("SelectItemGradePanel")->ActiveSelf()) ClickSelectItemGradePanelOn(false);
  else Leave();
  return true;
}
