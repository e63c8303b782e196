/*
 * Three methods of PortalUI, which ignore their arguments and pass their names to NOT_BUILT.
 */
#include "platform/log.h"
#include "stages/portal_ui.h"

void PortalUI::SetThisDropInfoPopup(bool) { NOT_BUILT("PortalUI::SetThisDropInfoPopup"); }
void PortalUI::ClickDropInfoPopupOn(bool) { NOT_BUILT("PortalUI::ClickDropInfoPopupOn"); }
void PortalUI::SetItemInfoBox(int) { NOT_BUILT("PortalUI::SetItemInfoBox"); }
