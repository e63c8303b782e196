// What an other world can drop at a difficulty, and how likely: for its screens. The drops themselves are rolled by the monsters.
#pragma once
#include <memory>
#include <vector>
#include "core/stage_manager.h"
#include "platform/objects/scene.h"

class ItemInfo;
enum class ItemCode : int;

class MonsterDropItemInfo : public Component {
 public:
  struct MonsterDropItem {
    std::shared_ptr<ItemInfo> item;
    int perMul100 = 0;         // in hundredths of a per cent
    bool accumPerOn = false;   // has grown with every time it did not drop
  };
  using List = std::vector<MonsterDropItem>;
  using OtherWorldType = StageManager::OtherWorldType;
  List GetDropItemList(OtherWorldType otherWorldType, int difficult);   // empty: this world has none
  static ItemCode GetSlimeJellyEnum(int quality, int type);

 private:
  List SlimeWorldList(int world, int difficult);
};
