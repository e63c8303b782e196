// The stage's shop.
#pragma once
#include "platform/component.h"

class ShopUI : public Component {
 public:
  void ReloadOk();                                        // new stock
};
