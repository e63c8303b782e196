/*
 * Registers the bag's screen, with UseQuickItem as the one operation that can be reached by name.
 * The methods defined here ignore their arguments and only pass their own name to NOT_BUILT, so
 * calling them changes neither the popup flags nor the quick slots.
 */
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
void InventoryUI::SetWeaponIconNumber() { NOT_BUILT("InventoryUI::SetWeaponIconNumber"); }
