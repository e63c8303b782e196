/*
 * Registers the component and passes the name of its one method to NOT_BUILT.
 */
#include "monsters/hyper_armor_helper.h"
#include "platform/log.h"
#include "platform/registration.h"

void HyperArmorHelper::SetHyperArmor(bool) { NOT_BUILT("HyperArmorHelper::SetHyperArmor"); }
COMPONENT(HyperArmorHelper, FIELDS(), OPERATIONS());
