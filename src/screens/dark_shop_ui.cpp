#include "screens/dark_shop_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

void DarkShopUI::ReloadOk() { NOT_BUILT("DarkShopUI::ReloadOk"); }
COMPONENT(DarkShopUI, FIELDS(), OPERATIONS());
