// A pet's reach: takes what lies in it, by the rules of the player's drop settings.
#pragma once
#include "items/item_info.h"
#include "platform/collider.h"

class NearItemDropHelper : public Component {
 public:
  void ResetTriggerCollider() { Get<Collider>()->Rearm(); }
  static bool PetsTake(const ItemInfo& item);             // no chests, and no rarity that is switched off
  static bool Sells(const ItemInfo& item);

 private:
  void TriggerEnter(Collider& other) override;
  void TakeTime(Object& pickUp);
};
