// The Christmas event's shop: a fixed stock for snowflakes. It buys nothing.
#pragma once
#include "screens/town/shop_panel.h"

class EventShopUI : public ShopPanel {
 public:
  EventShopUI() : ShopPanel("Canvas/EventShopPanel", 3, ItemOrder::ForSale) {}
  void SetShopPanel(bool on) override;   // each opening brings all of the stock again
  void OpenFromMenu();
  View Shows() const override;
  Answer Keys(const PanelKeys& keys) override {   // none to sell
    return !panelOn ? Answer::Closed : LeaveKeys(keys) ? Answer::Acted : Answer::Alone;
  }

 private:
  void Wake() override {}   // its stock comes when it opens
  void Roll() override;
  Price StockPrice(const ItemInfo&, int count) const override;
  bool ByPopupOnly(const ItemInfo& item) const override { return item.itemType == ItemType::Equipment; }
  void ShowStatus() const override;
  void ShowMark(bool) const override {}
  Routine UpdateEventTimerRoutine();
};
