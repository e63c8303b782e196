// A pet's reach: takes what lies in it, by the rules of the player's drop settings.
#pragma once
#include "platform/bodies/collider.h"

class DropItemInfo;

class NearItemDropHelper : public Component {
 public:
  void ResetTriggerCollider() { Get<Collider>()->Rearm(); }
  static bool PetsTake(const DropItemInfo& drop);   // no chests, and no rarity that is switched off

 private:
  void TriggerEnter(Collider& other) override;
};
