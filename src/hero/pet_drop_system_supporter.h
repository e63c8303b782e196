// On every pet: lets its magnet and its reach see again what already lies in them.
#pragma once
#include "platform/bodies/collider.h"
#include "platform/objects/object.h"

class PetDropSystemSupporter : public Component {
 public:
  void ResetColliders() {
    for (auto part : {"Magnet", "ItemDrop"})
      if (auto area = Find(part)) area->Get<Collider>()->Rearm();
  }
};
