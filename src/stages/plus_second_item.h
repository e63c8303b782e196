// A pick-up that lengthens a slime run. It can be taken once, and goes by itself after a while.
#pragma once
#include "platform/scene.h"

class PlusSecondItem : public Component {
 public:
  struct ItemData { bool isValid = false; int seconds = 0; };
  void OfferTime();                                       // to the run; refused, it lies there as before
  ItemData TryGetItem();
  void DisableItem(bool hit);
  void RestoreItem();
  void MagnetItem(Ref<Object> target);
};
