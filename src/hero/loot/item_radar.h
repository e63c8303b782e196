// What lies on the floor near the hero. It is picked up by itself, or waits for the button, the nearest first.
#pragma once
#include <vector>
#include "items/item_info.h"
#include "platform/bodies/collider.h"

class DropItemInfo;

class ItemRadar : public Component {
 public:
  int maxItemNumInRadar = 20;
  bool autoGetDropItem = true;
  void ChangeSmartDrop();                // the setting has changed
  Ref<Object> GetItemTfInRadar(int n);   // n 0: what the next press takes
  int GetNowItemNumInRadar() const { return static_cast<int>(itemInRadars.size()); }
  void CheckMinDistanceWithItemArray();

 private:
  struct ItemDistInfo {
    Ref<DropItemInfo> drop;
    ItemPtr info;
    float dist;
  };
  void Wake() override { ItemDistCheckLoopRoutine(); }
  void Start() override { ChangeSmartDrop(); }
  void TriggerEnter(Collider& other) override;
  void TriggerExit(Collider& other) override;
  Routine ItemDistCheckLoopRoutine();
  void ListByHand(DropItemInfo& drop);
  void ListAndTake(DropItemInfo& drop);
  void TakeFirst();
  void ShowName(const ItemDistInfo&) const;
  float DistanceTo(const DropItemInfo&) const;
  static bool Lies(const ItemDistInfo&);
  static bool IsChest(const ItemDistInfo&);

  std::vector<ItemDistInfo> itemInRadars;
  int autoTimeChkCnt = 0;
};
