/*
 * Registers the component for the potion panel; its setter takes no notice of the value it is
 * given.
 */
#include "screens/auto_use_potion_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(AutoUsePotionUI, FIELDS(), OPERATIONS());

void AutoUsePotionUI::SetAutoUsePotionPanelOn(bool) { NOT_BUILT("AutoUsePotionUI::SetAutoUsePotionPanelOn"); }
