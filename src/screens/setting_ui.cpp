/*
 * Registers the settings component and defines its four operations, each of which passes its own
 * name to NOT_BUILT and changes no flag itself.
 */
#include "screens/setting_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(SettingUI, FIELDS(), OPERATIONS());

void SettingUI::SettingPanelOn(bool) { NOT_BUILT("SettingUI::SettingPanelOn"); }
void SettingUI::ClickSmartDropRatingPanel() { NOT_BUILT("SettingUI::ClickSmartDropRatingPanel"); }
void SettingUI::ClickContectButton() { NOT_BUILT("SettingUI::ClickContectButton"); }
void SettingUI::LightErrorForceFixedPopup() { NOT_BUILT("SettingUI::LightErrorForceFixedPopup"); }
