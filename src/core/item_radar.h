// What lies on the floor near the hero, the nearest first.
#pragma once
#include "platform/object.h"

class ItemRadar : public Component {
 public:
  Ref<Object> GetItemTfInRadar(int n);
};
