#include "screens/inventory_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

bool InventoryUI::ForceUsePotionType(int) { NOT_BUILT("InventoryUI::ForceUsePotionType"); return false; }
COMPONENT(InventoryUI, FIELDS(), OPERATIONS());
