// What the place where the hero stands offers on the HUD's button.
#pragma once
#include "platform/objects/news.h"

struct Offered {
  enum { Item, Talk, Portal, QuickPortal } what;
  bool on;
  int type = 0;   // of conversation or portal
};
