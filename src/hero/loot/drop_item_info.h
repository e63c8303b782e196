// An item on the floor of a room.
#pragma once
#include "items/item_info.h"
#include "platform/objects/news.h"
#include "platform/objects/object.h"

using glm::ivec2;

struct ItemTaken {   // into the bag
  ItemPtr item;
};
struct RewardTaken {   // of a slime run
  ItemPtr item;
};
struct ChestTouched {};

class DropItemInfo : public Component {
 public:
  ItemPtr itemInfo;               // none: it is free to be used again
  bool isDungeonReward = false;   // of the slime dungeon
  ivec2 roomPos{0};

  void Drop(ItemPtr item, ivec2 room, vec2 place, float dropDelay, bool isReward);   // dropDelay: seconds until it can be taken
  bool GetUsingThisObject() const { return itemInfo != nullptr; }
  bool BagHasRoom() const;
  void Collect(bool counts = true);      // into the bag, or sold at once if the player wants that; counts: in a slime run's result
  void DisableItem();                    // frees it
  void ReplayAnimator();                 // it can't be taken: it hops
  void MagnetItem(Ref<Object> target);   // flies there; to the hero once the target has gone
  bool SmartDropWants() const;           // by the player's settings; only equipment can be unwanted

 private:
  void Disable() override;
  ItemPtr Take(bool counts);
  Routine SetDropRoutine(float delay);
  Routine MagnetRoutine();
  Ref<Object> MagnetTargetTf;
};
