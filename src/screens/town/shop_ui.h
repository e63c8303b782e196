// The stage's shop: plain equipment a little below the stage, potions, and now and then something special.
#pragma once
#include "screens/town/shop_panel.h"

class ShopUI : public ShopPanel {
 public:
  ShopUI() : ShopPanel("Canvas/ShopPanel", 1, ItemOrder::ForSale) {}
  void ClickQuickShopButton();   // from anywhere, with the merchant fairy

 private:
  void Roll() override;
  void AddPiece(ItemCode family, int level, int rarePercent);
  void ShowMark(bool on) const override;
};
