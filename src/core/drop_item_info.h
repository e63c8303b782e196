// An item on the floor.
#pragma once
#include "items/item_info.h"
#include "platform/object.h"

class DropItemInfo : public Component {
 public:
  ItemPtr itemInfo;
  bool isDungeonReward = false;                           // of the slime dungeon
  void DisableItem();                                     // it was taken
  void ReplayAnimator();                                  // it can't be taken
  void MagnetItem(Ref<Object> target);
};
