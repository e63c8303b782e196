// The bag's screen and the two quick slots.
#pragma once
#include <array>
#include <string>
#include <glm/vec4.hpp>
#include "items/item_codes.h"
#include "platform/component.h"

class InventoryUI : public Component {
 public:
  bool jewelPopupOn = false, gradeInfoPanelOn = false, gradeResetPopupOn = false, plusSlotPopupOn = false, itemDetailPopupOn = false;
  void SetInventoryPanel(bool on);
  void SetInvenItemTypeView(int type);
  void ChangeEquipmentPreset(int preset);
  void CancelJewelPopup();
  void SetGradeInfoPanelOn(bool on);
  void SetItemGradeResetPopupOff();
  void SetPlusSlotPopupOn();                              // closes it when it is open
  void CancelItemDetailPopup();

  void KeyboardSet();

  // ---- the HUD's two potion slots (quick_items.cpp)
  void UseQuickItem(int slot);                            // 0 or 1
  void SetQuickThisItem(int slot);                        // to the item chosen in the bag
  bool CheckAndSetQuickItemNum(ItemCode item);            // false: it is in neither slot
  bool QuickSlotIsSetFull() const;
  void SetQuickItemWithDropItem(ItemCode item);
  bool ForceUsePotionType(int kind);                      // 0 health, 1 mana, from its quick slot

  void SetWeaponIconNumber();

  std::array<glm::vec4, 6> iconBackColor{glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1)};   // by grade
  std::array<std::string, 6> iconFrame{"frame/slot-normal", "frame/slot-rare", "frame/slot-unique", "frame/slot-legend", "frame/slot-legend", "frame/slot-legend"};

 private:
  enum Kind { Health, Mana, Elixir, Other, None };        // as ItemInfo::IsPotionType; a slot counts an elixir as what it lacks
  struct QuickItem { ItemCode item{}; int num = 0, kind = Health; };
  void Start() override { OneFrameLaterSet(); }
  Routine OneFrameLaterSet();
  bool Fill(int slot, ItemCode item);                     // false: the bag has none, and the slot is empty
  void Empty(int slot, int kind = None);
  void Refill(int slot);
  void AfterDrink(int slot);
  void Show(int slot, bool drunk = false) const;
  std::array<QuickItem, 2> quick;
};
