// The bag's screen and the two quick slots.
#pragma once
#include <array>
#include <string>
#include <glm/vec4.hpp>
#include "platform/component.h"

enum class ItemCode : int;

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
  void UseQuickItem(int slot);                            // 0 or 1
  void SetQuickThisItem(int slot);
  bool CheckAndSetQuickItemNum(ItemCode item);            // false: it is in no quick slot
  bool QuickSlotIsSetFull() const;
  void SetQuickItemWithDropItem(ItemCode item);
  void SetWeaponIconNumber();
  bool ForceUsePotionType(int kind);                      // 0 health, 1 mana, from its quick slot

  std::array<glm::vec4, 6> iconBackColor{glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1)};   // by grade
  std::array<std::string, 6> iconFrame{"frame/slot-normal", "frame/slot-rare", "frame/slot-unique", "frame/slot-legend", "frame/slot-legend", "frame/slot-legend"};
};
