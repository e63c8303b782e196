/*
 * Registers CharSkillUI as a component with empty field and operation lists.
 */
#include "screens/char_skill_ui.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(CharSkillUI, FIELDS(), OPERATIONS());

void CharSkillUI::CharSkillPanelOn(bool) { NOT_BUILT("CharSkillUI::CharSkillPanelOn"); }
