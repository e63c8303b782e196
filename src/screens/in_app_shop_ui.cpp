/*
 * Registers the store tab. Its three methods ignore their argument and only pass their own name to
 * NOT_BUILT.
 */
#include "screens/in_app_shop_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(InAppShopUI, FIELDS(), OPERATIONS());

void InAppShopUI::ClickShopButton(bool) { NOT_BUILT("InAppShopUI::ClickShopButton"); }
void InAppShopUI::SetPetInfoPopupPanel(bool) { NOT_BUILT("InAppShopUI::SetPetInfoPopupPanel"); }
void InAppShopUI::SetStartPotionPackPopupPanel(bool) { NOT_BUILT("InAppShopUI::SetStartPotionPackPopupPanel"); }
