// The warehouse: the selected tab on the left, the bag on the right, one item or many at a time between them.
#pragma once
#include "items/item_list.h"
#include "platform/objects/object.h"
#include "screens/bag/item_half.h"
#include "screens/bag/item_screen.h"
#include "screens/hud/panel_keys.h"

class StorageUI : public Component, public ItemScreen, public KeyedPanel {
 public:
  StorageUI() : KeyedPanel(Rank::Town) {}
  Answer Keys(const PanelKeys& keys) override;
  bool panelOn = false, buyStoragePopupOn = false;
  ItemHalf storage{"Canvas/StoragePanel/PopupStorage/Panel"}, bag{"Canvas/StoragePanel/PopupInventory/Panel"};

  void SetStoragePanel(bool on);
  void SetInvenItemTypeView(int type);
  void ChangeInventoryItemSorting();
  void TouchIconWithStoragePanel(int n);   // n: its place as shown
  void TouchIcon(int n);

  // ---- tabs; the second and third are bought for Vyre, the others for money
  void ClickChangeStorageNumber(int tab);
  void BuyStorageVyreOk();
  void BuyStorageCashOk();
  void SuccessBuyStorageCash(int tab);   // the tab is owned now, selects it
  void CancelBuyStoragePopup();

  // ---- many at a time
  void SetSelectedModeWithStorage();
  void SetSelectedModeWithInventory();
  void ClickSelectAll();   // of the kinds that the player ticked, as far as they fit
  void ClickSelectItemTypePanelOn(bool on);
  void ClickSelectItemType(int kind);
  void ClickStoreItems();
  void ClickRetrieveItems();

  // ---- the item popup
  ItemPtr GetSelectItemInfo() const { return selected; }
  View Shows() const override { return {.toUse = false, .toLock = selected->itemType == ItemType::Equipment, .compared = false}; }
  std::string TradeCaption() const override;
  int FirstCount() const override { return ItemList::Pieces(*selected); }
  std::optional<Price> GetPrice(int) const override { return {}; }
  void Trade(int count) override;
  void SettingInventoryIconObjects() override;
  void SaveSelected() override;
  void Leave() override { SetStoragePanel(false); }

 private:
  void SettingStorageIconObjects();
  void ShowTabs() const;
  void SelectTab(int tab);
  void Touch(ItemHalf&, int n);
  void SetMode(ItemHalf&, bool on);
  void ShowNumber(const ItemHalf&) const;   // of what is chosen
  void ShowTicks() const;
  bool Fits(const ItemHalf& from, const ItemPtr& more) const;
  void MoveAll(ItemHalf& from);
  bool Move(const ItemPtr&, bool toStorage, int count);   // false: there is no room

  ItemPtr selected;   // in the popup
  bool selectedOfBag = false, selectAllOn = false;
  int buyTargetNum = 0;
};
