/*
 * Each method ignores its argument, if it has one, and passes its own qualified name to NOT_BUILT,
 * so a call here changes none of the flags the class holds. portalType and playerDeathMode still
 * change, through the inline setters in the header. The names are plain strings, so a renamed
 * method needs its string changed by hand.
 */
#include "stages/portal_ui.h"
#include "platform/log.h"

void PortalUI::PortalPanelOn(bool) { NOT_BUILT("PortalUI::PortalPanelOn"); }
void PortalUI::ClickChangeTowerTypeButton(int) { NOT_BUILT("PortalUI::ClickChangeTowerTypeButton"); }
void PortalUI::ClickMovePortal(int) { NOT_BUILT("PortalUI::ClickMovePortal"); }
void PortalUI::ClickOtherTowerOk() { NOT_BUILT("PortalUI::ClickOtherTowerOk"); }
void PortalUI::ClickOtherTowerCancel() { NOT_BUILT("PortalUI::ClickOtherTowerCancel"); }
void PortalUI::ClickRetryBt() { NOT_BUILT("PortalUI::ClickRetryBt"); }
void PortalUI::SetQuickRetryBt(bool) { NOT_BUILT("PortalUI::SetQuickRetryBt"); }
void PortalUI::SetQuickRetryBottomBt(bool) { NOT_BUILT("PortalUI::SetQuickRetryBottomBt"); }
void PortalUI::ClickQuickRetryBt() { NOT_BUILT("PortalUI::ClickQuickRetryBt"); }
void PortalUI::MoveToHomeBeforeOtherWorld() { NOT_BUILT("PortalUI::MoveToHomeBeforeOtherWorld"); }
void PortalUI::SetThisDropInfoPopup(bool) { NOT_BUILT("PortalUI::SetThisDropInfoPopup"); }
void PortalUI::ClickDropInfoPopupOn(bool) { NOT_BUILT("PortalUI::ClickDropInfoPopupOn"); }
void PortalUI::SetItemInfoBox(int) { NOT_BUILT("PortalUI::SetItemInfoBox"); }
COMPONENT(PortalUI, FIELDS(), OPERATIONS());
