/*
 * Registers the component; the lookup returns null whatever number is asked for.
 */
#include "core/item_radar.h"
#include "platform/log.h"
#include "platform/registration.h"

Ref<Object> ItemRadar::GetItemTfInRadar(int) { NOT_BUILT("ItemRadar::GetItemTfInRadar"); return nullptr; }
COMPONENT(ItemRadar, FIELDS(), OPERATIONS());
