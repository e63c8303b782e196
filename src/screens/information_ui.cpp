/*
 * Registers the component; SetInfoPanel ignores its argument and only names itself to NOT_BUILT.
 */
#include "screens/information_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(InformationUI, FIELDS(), OPERATIONS());

void InformationUI::SetInfoPanel(bool) { NOT_BUILT("InformationUI::SetInfoPanel"); }
