// The HUD's two potion slots. A found potion takes a free one, and an empty one takes the best that is left in the bag.
#pragma once
#include <array>
#include "items/item_info.h"
#include "platform/objects/component.h"

class QuickItems : public Component {
 public:
  void UseQuickItem(int slot);                   // 0 or 1
  bool CheckAndSetQuickItemNum(ItemCode item);   // false: it is in neither slot
  bool QuickSlotIsSetFull() const;
  void SetQuickItemWithDropItem(ItemCode item);
  bool ForceUsePotionType(int kind);   // 0 health, 1 mana, from its quick slot
  void KeyboardSet();

 protected:
  enum Kind { Health, Mana, Elixir, Other, None };   // as ItemInfo::IsPotionType; a slot counts an elixir as what it lacks
  struct QuickItem {
    ItemCode item{};
    int num = 0, kind = Health;
  };
  void Start() override { OneFrameLaterSet(); }
  Routine OneFrameLaterSet();
  bool Fill(int slot, ItemCode item);   // false: the bag has none, and the slot is empty
  void Empty(int slot, int kind = None);
  static bool IsEmpty(ItemCode item) { return item == ItemCode{}; }
  static std::string Counted(int num);
  std::array<QuickItem, 2> quick;

 private:
  void Refill(int slot);
  void AfterDrink(int slot);
  void Show(int slot, bool drunk = false) const;
};
