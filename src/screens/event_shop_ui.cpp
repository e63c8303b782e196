/*
 * Registers EventShopUI as a component and defines its two methods, which pass their names to
 * NOT_BUILT.
 */
#include "screens/event_shop_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(EventShopUI, FIELDS(), OPERATIONS());

void EventShopUI::SetShopPanel(bool) { NOT_BUILT("EventShopUI::SetShopPanel"); }
void EventShopUI::CancelItemDetailPopup() { NOT_BUILT("EventShopUI::CancelItemDetailPopup"); }
