/*
 * Registers ControllerSettingUI as a component and defines its two methods, each of which passes
 * its name to NOT_BUILT.
 */
#include "screens/controller_setting_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(ControllerSettingUI, FIELDS(), OPERATIONS());

void ControllerSettingUI::SetControllerSettingPanel(bool) { NOT_BUILT("ControllerSettingUI::SetControllerSettingPanel"); }
void ControllerSettingUI::KeyboardSet() { NOT_BUILT("ControllerSettingUI::KeyboardSet"); }
