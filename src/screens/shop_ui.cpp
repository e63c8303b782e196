#include "screens/shop_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

void ShopUI::ReloadOk() { NOT_BUILT("ShopUI::ReloadOk"); }
COMPONENT(ShopUI, FIELDS(), OPERATIONS());
