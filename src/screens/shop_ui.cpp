/*
 * Registers the stage's shop and offers ClickQuickShopButton as an operation by name.
 */
#include "screens/shop_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(ShopUI, FIELDS(), OPERATIONS(ClickQuickShopButton));

void ShopUI::ClickQuickShopButton() { NOT_BUILT("ShopUI::ClickQuickShopButton"); }
