/*
 * Each method ignores its argument, if it has one, and passes its own qualified name to NOT_BUILT;
 * the panel flags stay as they are. Renaming a method means changing its string too, and for
 * SetGoddessPanelOn the OPERATIONS list.
 */
#include "stages/goddess_ui.h"
#include "platform/log.h"

void GoddessUI::SetGoddessPanelOn(bool) { NOT_BUILT("GoddessUI::SetGoddessPanelOn"); }
void GoddessUI::ClickGoddessInfoPanelOn(bool) { NOT_BUILT("GoddessUI::ClickGoddessInfoPanelOn"); }
void GoddessUI::ClickChangeUnknownTokenBt(bool) { NOT_BUILT("GoddessUI::ClickChangeUnknownTokenBt"); }
void GoddessUI::CloseSelectTokenPanel() { NOT_BUILT("GoddessUI::CloseSelectTokenPanel"); }
void GoddessUI::SetDetailDungeonPanel(bool) { NOT_BUILT("GoddessUI::SetDetailDungeonPanel"); }
void GoddessUI::SetLatestOtherWorldPanelOn() { NOT_BUILT("GoddessUI::SetLatestOtherWorldPanelOn"); }
void GoddessUI::ClickExitButton() { NOT_BUILT("GoddessUI::ClickExitButton"); }
COMPONENT(GoddessUI, FIELDS(), OPERATIONS(SetGoddessPanelOn));
