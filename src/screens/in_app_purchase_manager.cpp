/*
 * Registers the purchase record as a component without fields or operations.
 */
#include "screens/in_app_purchase_manager.h"
#include "platform/log.h"
#include "platform/registration.h"


COMPONENT(InAppPurchaseManager, FIELDS(), OPERATIONS());
