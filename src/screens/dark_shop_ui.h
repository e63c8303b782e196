// The dark trader's shop.
#pragma once
#include "platform/component.h"

class DarkShopUI : public Component {
 public:
  void ReloadOk();                                        // new stock
};
