/*
 * Runs the warehouse screen, which moves items between the bag and the selected tab and sells
 * further tabs. A touched icon goes through Touch, which either marks the item for a move of many
 * or opens the item popup of InventoryUI, and from there Trade comes back here. Both ways end in
 * Move, after which both halves are drawn again. StorageManager holds the selected tab, and the
 * warehouse half is read from it, so a change of tab has to come before the drawing. A locked tab
 * opens the purchase popup, and both kinds of purchase end in SuccessBuyStorageCash.
 */
#include "screens/town/storage_ui.h"
#include "core/message_popup_ui.h"
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"
#include "screens/store/in_app_purchase_manager.h"

COMPONENT(StorageUI, FIELDS(),
          OPERATIONS(SetStoragePanel, SetInvenItemTypeView, ChangeInventoryItemSorting, ClickChangeStorageNumber, BuyStorageVyreOk,
                     BuyStorageCashOk, CancelBuyStoragePopup, SetSelectedModeWithStorage, SetSelectedModeWithInventory, ClickSelectAll,
                     ClickSelectItemTypePanelOn, ClickSelectItemType, ClickStoreItems, ClickRetrieveItems));

static constexpr const char* kBagOrder = "InvenOrderType";   // the bag tab's
// Indexed by tab, and its length also decides in ForMoney where real money begins: tab 1 costs
// 5000, tab 2 costs 25000, tab 3 is the first for money. Another entry here would move that
// border.
static constexpr int kPrices[] = {0, 5000, 25000};           // in Vyre; the tabs after these are bought for money

void StorageUI::SetStoragePanel(bool on) {
  auto& popup = the<InventoryUI>();
  panelOn = on;
  // The flag is assigned inside the call, here and below, so that it changes together with the
  // popup it stands for.
  FindInScene("Canvas/StoragePanel/BuyStoragePopup")->SetActive(buyStoragePopupOn = false);
  if (on) {
    popup.guest = this;
    ShowFilter(*bag.Part("TapMenu"), bag.itemType = 0);
    SettingInventoryIconObjects();
    SettingStorageIconObjects();
    ShowTabs();
    the<SoundEffectManager>().UsePopupOnSound();
  } else {
    // The item popups are closed while guest still points here. It is cleared afterwards, so that
    // InventoryUI doesn't go on serving a closed screen.
    popup.CloseItemPopups();
    SetMode(storage, false);
    SetMode(bag, false);
    popup.guest = nullptr;
    the<SoundEffectManager>().UseButtonSound();
  }
  PauseGame(on);
  FindInScene("Canvas/StoragePanel")->SetActive(on);
}

// ---- the two halves
void StorageUI::SettingInventoryIconObjects() {
  auto& items = the<InventoryManager>();
  // Refilled before each drawing, because a touched icon only reports its place and Touch looks
  // the item up in this list.
  bag.shown = BagItems();
  bag.Draw(
      SavedOrder(kBagOrder), [this](const ItemInfo& item) { return PassesFilter(item, bag.itemType); }, [this](int n) { TouchIcon(n); });
  bag.Part("Sort/Text")->Get<Text>()->key = OrderKey(SavedOrder(kBagOrder));
  bag.Part("Count/Text")->Get<Text>()->text = CountOf(items.GetCurInvenNum(), items.GetMaxInvenNum());
}
void StorageUI::SettingStorageIconObjects() {
  auto& tabs = the<StorageManager>();
  int tab = tabs.nowSelectStorageNum;
  storage.shown.clear();
  // GetItemInfo is given no tab and reads from the selected one, so the count has to be of that
  // same tab.
  for (int n = 0; n < tabs.GetCurInvenNum(tab); ++n) storage.shown.push_back(tabs.GetItemInfo(n));
  storage.Draw(
      ItemOrder::ByTime, [](const ItemInfo&) { return true; }, [this](int n) { TouchIconWithStoragePanel(n); });
  storage.Part("Count/Text")->Get<Text>()->text = CountOf(tabs.GetCurInvenNum(tab), tabs.GetMaxInvenNum(tab));
}
void StorageUI::SetInvenItemTypeView(int type) {
  if (type == bag.itemType) return;
  ShowFilter(*bag.Part("TapMenu"), bag.itemType = type);
  SettingInventoryIconObjects();
  the<SoundEffectManager>().UseButtonSound();
}
void StorageUI::ChangeInventoryItemSorting() {
  StepOrder(kBagOrder);
  SettingInventoryIconObjects();
  the<SoundEffectManager>().UseButtonSound();
}

// ---- tabs: five to begin with, all once five are owned
static bool ForMoney(int tab) { return tab >= static_cast<int>(std::size(kPrices)); }
static std::string NameOfTab(int tab) { return Say("ShopUI/StorageTitle") + " " + std::to_string(tab + 1); }

void StorageUI::ShowTabs() const {
  auto& tabs = the<StorageManager>();
  bool all = tabs.GetNowBuyStorageNum() >= 5;
  for (int tab = 0; tab < StorageManager::maxStorageNum; ++tab) {
    auto button = storage.Part("TapMenu/S" + std::to_string(tab));
    bool owned = tabs.GetStoragePossible(tab);
    // A tab past the fifth that is already owned shows even while fewer than five are owned. A
    // locked one is only faded and can still be clicked, which is the way to buy it.
    button->SetActive(owned || all || tab < 5);
    button->Get<Image>()->picture = tab == tabs.nowSelectStorageNum ? "frame/tab-on" : "frame/tab-off";
    button->Find("Text")->Get<Text>()->alpha = owned ? 1 : 0.35f;
  }
}
void StorageUI::SelectTab(int tab) {
  the<StorageManager>().ChangeNowSelectedStorageNum(tab);
  // Marks belong to items of the tab that was left, so the mode is set anew to drop them while it
  // stays on.
  if (storage.selectedModeOn) {
    storage.SetMode(true);
    ShowNumber(storage);
  }
  SettingStorageIconObjects();
  ShowTabs();
  storage.Part("ScrollRect")->Get<Scroll>()->SetOffset({0, 0});
  FindInScene("Canvas/StoragePanel/BuyStoragePopup")->SetActive(buyStoragePopupOn = false);
  the<SoundEffectManager>().UseButtonSound();
}
void StorageUI::ClickChangeStorageNumber(int tab) {
  auto& tabs = the<StorageManager>();
  auto& sounds = the<SoundEffectManager>();
  if (tab == tabs.nowSelectStorageNum) return sounds.UseErrorSound();
  if (tabs.GetStoragePossible(tab)) return SelectTab(tab);
  // Remembered for the two purchase buttons, which are not told the tab themselves.
  buyTargetNum = tab;
  auto popup = FindInScene("Canvas/StoragePanel/BuyStoragePopup");
  popup->SetActive(buyStoragePopupOn = true);
  std::string text = Filled(Say("ShopUI/StorageExpansion"), "{TARGET0}", Say("ShopUI/StorageTitle"));
  text = Filled(Filled(text, "{N}", std::to_string(tab + 1)), "{TARGET1}", std::to_string(tabs.GetMaxInvenNum(tab)));
  popup->Find("Popup/ContentsTx")->Get<Text>()->text = text;
  popup->Find("Popup/BuyItem")->SetActive(!ForMoney(tab));
  popup->Find("Popup/BuyCash")->SetActive(ForMoney(tab));
  const bool free = the<StoreService>().PriceOf(InAppPurchaseManager::TabProduct(tab)) == StoreService::Price::Free;
  popup->Find("Popup/BuyCash/Text")->Get<Text>()->text = free ? Say("CashShop/Free") : Say("ShopUI/Buy");
  if (!ForMoney(tab)) ShowPrice(*popup->Find("Popup/BuyItem"), {0, kPrices[tab]});
  sounds.UsePopupOnSound();
}
void StorageUI::BuyStorageVyreOk() {
  // The order matters: UseVyre comes last, so nothing is paid without an open popup, and ForMoney
  // keeps the index inside kPrices.
  if (!buyStoragePopupOn || ForMoney(buyTargetNum) || !the<PlayerInfo>().UseVyre(kPrices[buyTargetNum]))
    return the<SoundEffectManager>().UseErrorSound();
  std::string number = std::to_string(buyTargetNum);
  Preferences::SetInt("StorageNum" + number, 1);
  Preferences::SetBool("StorageSaveOn" + number, true);
  SuccessBuyStorageCash(buyTargetNum);
}
// Only starts the purchase. The tab is not unlocked here but in SuccessBuyStorageCash.
void StorageUI::BuyStorageCashOk() {
  if (!buyStoragePopupOn || !ForMoney(buyTargetNum)) return;
  Inform("CashShop/InitPurchaseMent", NameOfTab(buyTargetNum));
  the<InAppPurchaseManager>().BuyStorageExpansion(buyTargetNum);
}
// Vyre purchases end here too, despite the name. If the panel is closed by then, the tab still
// becomes owned and the player is told, but the selection stays as it was.
void StorageUI::SuccessBuyStorageCash(int tab) {
  the<StorageManager>().SetStoragePossible(tab);
  if (panelOn) SelectTab(tab);
  Praise("CashShop/BuyCompleteMent", NameOfTab(tab));
}
void StorageUI::CancelBuyStoragePopup() {
  FindInScene("Canvas/StoragePanel/BuyStoragePopup")->SetActive(buyStoragePopupOn = false);
  the<SoundEffectManager>().UseButtonSound();
}

// ---- one item
void StorageUI::Touch(ItemHalf& half, int n) {
  // An icon without an item behind it does nothing: with 8 items shown, place 8 is the first to be
  // ignored.
  if (n >= static_cast<int>(half.shown.size())) return;
  ItemPtr item = half.shown[n];
  if (!half.selectedModeOn) {
    // Set before the popup opens, because its caption, its count and Trade all work from these
    // two.
    selected = item, selectedOfBag = &half == &bag;
    return the<InventoryUI>().ShowItem(item);
  }
  bool on = !half.IsChosen(item);
  // Only a new mark needs room at the other side; taking one away is never refused.
  if (on && !Fits(half, item)) return the<SoundEffectManager>().UseErrorSound();
  half.Choose(item, on);
  ShowNumber(half);
  the<SoundEffectManager>().UseButtonSound();
}
void StorageUI::TouchIconWithStoragePanel(int n) { Touch(storage, n); }
void StorageUI::TouchIcon(int n) { Touch(bag, n); }
std::string StorageUI::TradeCaption() const { return Say("ShopUI", selectedOfBag ? "StorageSave" : "StorageLoad"); }
void StorageUI::SaveSelected() {
  // An item of the bag is saved by the base class, one of the warehouse with the tab it lies in.
  if (selectedOfBag) return ItemScreen::SaveSelected();
  SettingStorageIconObjects();
  the<StorageManager>().SaveStorage(the<StorageManager>().nowSelectStorageNum);
}

void StorageUI::Trade(int count) {
  // Without room the item popup stays open, so the player can try another count.
  if (!Move(selected, selectedOfBag, count)) {
    const char* full = selectedOfBag ? "ShopUI/StorageIsFull" : "Inventory/InventoryIsFull";
    return Refuse(full);
  }
  the<InventoryUI>().CancelItemDetailPopup();
  SettingInventoryIconObjects();
  SettingStorageIconObjects();
}
// A stack that doesn't fit whole fills up the stacks there.
bool StorageUI::Move(const ItemPtr& item, bool toStorage, int count) {
  auto& items = the<InventoryManager>();
  auto& tabs = the<StorageManager>();
  ItemCode code = item->item;
  // Full means that no new place is free. Equipment then can't go over, while a stack may still
  // join stacks of its own kind.
  bool stack = item->itemType != ItemType::Equipment, full = toStorage ? tabs.IsFull(tabs.nowSelectStorageNum) : items.IsFull();
  int room = ItemList::maxItemNum;
  if (full) room = toStorage ? tabs.GetRemainPossibleItemNum(code) : items.GetRemainPossibleItemNum(code);
  if (room < 1 || (full && !stack)) return false;
  // With 30 pieces of room in a full tab, 50 wanted from a stack of 80 become 30: a new stack of
  // 30 goes over and 50 stay behind. A whole stack or a piece of equipment goes over as the same
  // object, which keeps all its properties.
  count = std::min(count, room);
  ItemPtr moved = stack && count < ItemList::Pieces(*item) ? ItemInfo::New(1, code, count) : item;
  bool taken = moved == item ? (toStorage ? items.DeleteItem(item) : tabs.DeleteItem(item))
                             : (toStorage ? items.DeleteItem(item, count) : tabs.DeleteItem(item, count));
  // Nothing is added that was not taken away first, or the item would exist twice. The result is
  // still true, because false tells the callers that room is missing.
  if (!taken) return true;
  if (!toStorage) {
    items.GetItem(moved, false);
    return true;
  }
  tabs.GetItem(moved);
  if (moved->itemType == ItemType::UsingItem) the<InventoryUI>().CheckAndSetQuickItemNum(code);
  return true;
}

// ---- keys
KeyedPanel::Answer StorageUI::Keys(const PanelKeys& keys) {
  if (!panelOn) return Answer::Closed;
  auto& popup = the<InventoryUI>();
  // Back closes one layer for each press: the item popup, then the purchase popup, then the panel
  // of kinds, and last the warehouse.
  if (keys.back && popup.CloseFront()) return Answer::Acted;
  if (popup.itemDetailPopupOn || (buyStoragePopupOn && !keys.back)) return Answer::Free;   // what lies behind it hears nothing
  // Counted from 1 as on the keys, with a negative number for none: 1 means tab 0, west means tab
  // 4 and 0 means tab 9.
  int tab = keys.west ? 5 : keys.Digit();
  if (!FocusShown()) tab = keys.up ? 1 : keys.down ? 2 : keys.left ? 3 : keys.right ? 4 : tab;   // else the cross moves that
  // With the purchase popup open only back gets this far, since other keys have left above.
  if (buyStoragePopupOn) CancelBuyStoragePopup();
  else if (keys.back && bag.Part("SelectItemTypePanel")->ActiveSelf()) ClickSelectItemTypePanelOn(false);
  else if (keys.back || keys.interaction) SetStoragePanel(false);
  else if (tab >= 0) ClickChangeStorageNumber(tab == 0 ? 9 : tab - 1);
  else if (keys.Pressed(NewInput::LetterS)) bag.selectedModeOn ? ClickStoreItems() : SetSelectedModeWithInventory();
  else if (keys.Pressed(NewInput::LetterA) && bag.selectedModeOn) ClickSelectAll();
  else return Answer::Free;
  return Answer::Acted;
}
