// The dark trader's shop.
#pragma once
#include "screens/shop_panel.h"

class DarkShopUI : public ShopPanel {};
