/*
 * Registers UpgradeItemUI with no fields or operations; its two methods here just hand their names
 * to NOT_BUILT.
 */
#include "screens/upgrade_item_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(UpgradeItemUI, FIELDS(), OPERATIONS());

void UpgradeItemUI::SetUpgradeItemPanel(bool) { NOT_BUILT("UpgradeItemUI::SetUpgradeItemPanel"); }
void UpgradeItemUI::StageStartCheckPossibleUpgrade() { NOT_BUILT("UpgradeItemUI::StageStartCheckPossibleUpgrade"); }
