// The badge on the menu button: something new to look at. It lists the places of new items in the bag.
#pragma once
#include <algorithm>
#include <vector>
#include "platform/objects/news.h"
#include "platform/objects/object.h"

struct NewsCleared {};

class NotifyManager : public Component {
 public:
  bool equipSubWeaponPossible = false, equipSubWeaponPossible2 = false;   // a weapon in the bag could fill a free slot
  bool getSkillPoint = false;                                             // a passive skill can be raised
  bool artifactPossible = false;                                          // an artifact can be made or upgraded

  // ---- new items
  void SetItemList(int n);
  bool RemoveItemList(int n);                 // the player has looked at it
  bool RemoveItemListWithDeleteItem(int n);   // it left the bag: those behind it move up
  void ClearAllItemList();
  void ClearitemListWithoutHighRare();   // keeps unique equipment and better
  void CheckResetItemList();             // the player wants no marks at all
  bool ItemListCountNotZero() const { return !itemLists.empty(); }
  bool ExistItemList(int n) const { return std::ranges::find(itemLists, n) != itemLists.end(); }
  const std::vector<int>& GetItemList() const { return itemLists; }

  // ---- the other reasons
  void CheckSubWeapon();
  void CheckSubWeapon2();
  void CheckSkillPoint();
  void ForceSetSkillPointPossible(bool on);
  void CheckArtifact();

 private:
  void Start() override;
  Routine OneSecondLaterCheck();
  void CheckActiveMainNotifyObj();
  std::vector<int> itemLists;
};
