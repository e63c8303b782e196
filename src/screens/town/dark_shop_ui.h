// The dark trader, who may come when a floor is cleared: better things at higher prices, and new stock up to three times.
#pragma once
#include "screens/town/shop_panel.h"

class DarkShopUI : public ShopPanel {
 public:
  DarkShopUI() : ShopPanel("Canvas/DarkShopPanel", 3, ItemOrder::ByType) {}

 private:
  void Roll() override;
  void RollEquipment(int level, int difficulty, int tower);
  void RollRareThings(int difficulty);
  Price StockPrice(const ItemInfo&, int count) const override;
  Price SalePrice(const ItemInfo&, int count) const override;
  void ShowMark(bool on) const override;
  void Traded(ItemCode item) const override;
};
