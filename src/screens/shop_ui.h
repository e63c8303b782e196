// The stage's shop.
#pragma once
#include "screens/shop_panel.h"

class ShopUI : public ShopPanel {
 public:
  void ClickQuickShopButton();                            // from anywhere, with the merchant fairy
};
