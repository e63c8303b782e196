/*
 * Registers the component, whose three methods each go to NOT_BUILT with their own name.
 */
#include "core/drop_item_info.h"
#include "platform/log.h"
#include "platform/registration.h"

void DropItemInfo::DisableItem() { NOT_BUILT("DropItemInfo::DisableItem"); }
void DropItemInfo::ReplayAnimator() { NOT_BUILT("DropItemInfo::ReplayAnimator"); }
void DropItemInfo::MagnetItem(Ref<Object>) { NOT_BUILT("DropItemInfo::MagnetItem"); }
COMPONENT(DropItemInfo, FIELDS(), OPERATIONS());
