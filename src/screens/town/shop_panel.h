// What all shops have in common: one half shows what is for sale or can be bought back, the other the
// bag, and in each half several items can be chosen at once. Shops differ in their stock and its prices.
#pragma once
#include <vector>
#include "items/item_list.h"
#include "platform/objects/object.h"
#include "screens/bag/item_half.h"
#include "screens/bag/item_screen.h"
#include "screens/hud/panel_keys.h"
#include "stages/stage_builder.h"

class ShopPanel : public Component, public ItemScreen, public KeyedPanel {
 public:
  Answer Keys(const PanelKeys& keys) override;
  bool panelOn = false;
  struct Half : ItemHalf {   // of all that is chosen
    Price accumCost;
  };
  Half shop, bag;

  // ---- the screen (shop_panel.cpp)
  virtual void SetShopPanel(bool on);
  void SetShopItemTypeView(int type);   // 4: what was sold here and can be bought back
  void SetInvenItemTypeView(int type);
  void ChangeInventoryItemSorting();
  void SettingShopIconObjects();
  void SettingInventoryIconObjects() override;
  void TouchIconWithShopPanel(int n);   // n: its place as shown
  void TouchIcon(int n);

  // ---- choosing several (shop_selection.cpp)
  void SetSelectedModeWithShopPanel();
  void SetSelectedMode();
  void SetSelectNormalAndRareEquipment();      // all equipment of the rarities that the player ticked
  void ClickSelectItemGradePanelOn(bool on);   // the ticks
  void ClickSelectItemGrade(int rarity);

  // ---- trading (shop_trade.cpp)
  void ClickBuyBt();   // what is chosen in that half
  void ClickSellBt();
  void SetReloadPopup(bool on);
  void ReloadOk();   // new stock
  void ClickAdsButton();
  void SetStageShopItemsPlusSet();   // a new stage
  void SetStageShopItems();          // rolls the stock

  // ---- the item popup
  ItemPtr GetSelectItemInfo() const { return selected; }
  View Shows() const override { return {.toUse = selectedOfBag, .toLock = selectedOfBag, .compared = true}; }
  std::string TradeCaption() const override;
  int FirstCount() const override;
  std::optional<Price> GetPrice(int count) const override { return PriceOf(*selected, selectedOfBag, count); }
  void Trade(int count) override;
  void Leave() override { SetShopPanel(false); }

 protected:
  bool LeaveKeys(const PanelKeys& keys);
  void Wake() override { Listen<TradersCome>(*this, &ShopPanel::NewStock); }
  virtual void Roll() = 0;   // calls Add for each item
  ShopPanel(std::string path, int rerolls, ItemOrder order)
      : KeyedPanel(Rank::Traders), rerolls(rerolls), order(order), path(std::move(path)) {
    shop.path = this->path + "/PopupShop/Panel", bag.path = this->path + "/PopupInventory/Panel";
  }
  virtual Price StockPrice(const ItemInfo&, int count) const;         // count 0: the whole stack, everywhere here
  virtual Price SalePrice(const ItemInfo&, int count) const;          // what the hero gets
  virtual bool ByPopupOnly(const ItemInfo&) const { return false; }   // it can't be chosen among several
  virtual void Traded(ItemCode) const {}                              // some of it came or went
  virtual void ShowStatus() const;                                    // what the hero owns
  virtual void ShowMark(bool on) const = 0;                           // over the trader
  static Price BuyBackPrice(const ItemInfo&, int count);
  void Add(ItemCode, int level, int count = 1);   // to the stock
  int reloadOk = 0;                               // rerolls that are left

 private:
  void NewStock() { SetStageShopItemsPlusSet(), SetStageShopItems(); }

  // ---- the screen
  bool BuysBack() const { return shop.itemType == 4; }
  ItemList& ShopList() { return BuysBack() ? selledItems : shopItems; }
  void Filter(Half&, int type);
  void ShowPopup(const ItemPtr&, bool ofBag);

  // ---- choosing several
  void SetMode(Half&, bool on);
  void Choose(Half&, const ItemPtr&);
  bool Selects(int rarity) const;
  void ShowTicks() const;
  bool selectNormalAndRareOn = false;

  // ---- trading
  Price PriceOf(const ItemInfo&, bool ofBag, int count) const;
  bool Pay(const ItemInfo&, int count);   // false, and the player is told what is missing
  void Buy(const ItemPtr&, int count);
  void Sell(const ItemPtr&, int count);
  void Credit(const Price&) const;
  void KeepSold(const ItemPtr&, int count);
  void Refresh();

  int rerolls;       // for each stage
  ItemOrder order;   // of the stock
  std::string path;
  ItemList shopItems, selledItems;
  ItemPtr selected;   // in the popup
  bool selectedOfBag = false, markOn = false;
};
