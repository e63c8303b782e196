#include "screens/inventory_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(InventoryUI, FIELDS(), OPERATIONS(UseQuickItem));

void InventoryUI::SetInventoryPanel(bool) { NOT_BUILT("InventoryUI::SetInventoryPanel"); }
void InventoryUI::SetInvenItemTypeView(int) { NOT_BUILT("InventoryUI::SetInvenItemTypeView"); }
void InventoryUI::ChangeEquipmentPreset(int) { NOT_BUILT("InventoryUI::ChangeEquipmentPreset"); }
void InventoryUI::CancelJewelPopup() { NOT_BUILT("InventoryUI::CancelJewelPopup"); }
void InventoryUI::SetGradeInfoPanelOn(bool) { NOT_BUILT("InventoryUI::SetGradeInfoPanelOn"); }
void InventoryUI::SetItemGradeResetPopupOff() { NOT_BUILT("InventoryUI::SetItemGradeResetPopupOff"); }
void InventoryUI::SetPlusSlotPopupOn() { NOT_BUILT("InventoryUI::SetPlusSlotPopupOn"); }
void InventoryUI::CancelItemDetailPopup() { NOT_BUILT("InventoryUI::CancelItemDetailPopup"); }
void InventoryUI::KeyboardSet() { NOT_BUILT("InventoryUI::KeyboardSet"); }
void InventoryUI::UseQuickItem(int) { NOT_BUILT("InventoryUI::UseQuickItem"); }
void InventoryUI::SetQuickThisItem(int) { NOT_BUILT("InventoryUI::SetQuickThisItem"); }
bool InventoryUI::ForceUsePotionType(int) { NOT_BUILT("InventoryUI::ForceUsePotionType"); return false; }

bool InventoryUI::CheckAndSetQuickItemNum(ItemCode) { NOT_BUILT("InventoryUI::CheckAndSetQuickItemNum"); return false; }
bool InventoryUI::QuickSlotIsSetFull() const { NOT_BUILT("InventoryUI::QuickSlotIsSetFull"); return true; }
void InventoryUI::SetQuickItemWithDropItem(ItemCode) { NOT_BUILT("InventoryUI::SetQuickItemWithDropItem"); }
void InventoryUI::SetWeaponIconNumber() { NOT_BUILT("InventoryUI::SetWeaponIconNumber"); }
