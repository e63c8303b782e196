/*
 * Registers DarkShopUI as a component; its behaviour comes from ShopPanel.
 */
#include "screens/dark_shop_ui.h"
#include "platform/registration.h"

COMPONENT(DarkShopUI, FIELDS(), OPERATIONS());
