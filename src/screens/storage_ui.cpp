/*
 * Registers the warehouse component and defines its operations, from opening the panel to
 * selecting items; each passes its own name to NOT_BUILT and changes none of the flags in the
 * class itself.
 */
#include "screens/storage_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(StorageUI, FIELDS(), OPERATIONS());

void StorageUI::SetStoragePanel(bool) { NOT_BUILT("StorageUI::SetStoragePanel"); }
void StorageUI::CancelBuyStoragePopup() { NOT_BUILT("StorageUI::CancelBuyStoragePopup"); }
void StorageUI::ClickChangeStorageNumber(int) { NOT_BUILT("StorageUI::ClickChangeStorageNumber"); }
void StorageUI::ClickStoreItems() { NOT_BUILT("StorageUI::ClickStoreItems"); }
void StorageUI::SetSelectedModeWithInventory() { NOT_BUILT("StorageUI::SetSelectedModeWithInventory"); }
void StorageUI::ClickSelectAll() { NOT_BUILT("StorageUI::ClickSelectAll"); }
