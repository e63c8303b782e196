/*
 * Passes the name of each call to NOT_BUILT and returns a fixed answer: nothing owned, no room in
 * stacks, nothing used. No method changes curInvenNum.
 */
#include "items/inventory_manager.h"
#include "platform/log.h"
#include "platform/registration.h"

void InventoryManager::GetItem(ItemPtr, bool) { NOT_BUILT("InventoryManager::GetItem"); }
// The slot counts are not compared, so the answer is false even when curInvenNum equals
// maxInvenNum.
bool InventoryManager::IsFull() const { NOT_BUILT("InventoryManager::IsFull"); return false; }
int InventoryManager::GetRemainPossibleItemNum(ItemCode) const { NOT_BUILT("InventoryManager::GetRemainPossibleItemNum"); return 0; }
int InventoryManager::GetItemAmountNum(ItemCode) const { NOT_BUILT("InventoryManager::GetItemAmountNum"); return 0; }
bool InventoryManager::ExistsInventoryItem(ItemCode) const { NOT_BUILT("InventoryManager::ExistsInventoryItem"); return false; }
bool InventoryManager::UseInventoryItem(ItemCode) { NOT_BUILT("InventoryManager::UseInventoryItem"); return false; }
void InventoryManager::QuickSellEquipmentItem(ItemPtr) { NOT_BUILT("InventoryManager::QuickSellEquipmentItem"); }
COMPONENT(InventoryManager, FIELDS(), OPERATIONS());
