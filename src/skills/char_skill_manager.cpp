/*
 * Registers CharSkillManager, whose methods here each pass their own name to NOT_BUILT and touch
 * no state. Those that return something then give a fixed answer, whatever skill they are asked
 * about: 0, false or an empty text. A caller therefore sees level 0 and no points to spend.
 */
#include "skills/char_skill_manager.h"
#include "platform/log.h"
#include "platform/registration.h"

int CharSkillManager::GetCharSkillLv(CharSkill) const { NOT_BUILT("CharSkillManager::GetCharSkillLv"); return 0; }
int CharSkillManager::GetHaveCharSkillPoint() const { NOT_BUILT("CharSkillManager::GetHaveCharSkillPoint"); return 0; }
int CharSkillManager::GetNeadsSkillPoint(CharSkill) const { NOT_BUILT("CharSkillManager::GetNeadsSkillPoint"); return 0; }
bool CharSkillManager::SkillLevelIsMax(CharSkill) const { NOT_BUILT("CharSkillManager::SkillLevelIsMax"); return false; }
// By the header's scale, 0 reads as never: a screen that goes by this answer offers no skill to
// raise.
int CharSkillManager::CheckUpgradeSkillStatus(CharSkill) const { NOT_BUILT("CharSkillManager::CheckUpgradeSkillStatus"); return 0; }
bool CharSkillManager::UpgradeCharSkill(CharSkill) { NOT_BUILT("CharSkillManager::UpgradeCharSkill"); return false; }
// False comes back for any preset number, and nowCharSkillPreset keeps its value.
bool CharSkillManager::ChangePreset(int) { NOT_BUILT("CharSkillManager::ChangePreset"); return false; }
void CharSkillManager::ResetAllCharSkills() { NOT_BUILT("CharSkillManager::ResetAllCharSkills"); }
void CharSkillManager::LevelUpSetSkillPoint() { NOT_BUILT("CharSkillManager::LevelUpSetSkillPoint"); }
void CharSkillManager::SetInfoWithCloud() { NOT_BUILT("CharSkillManager::SetInfoWithCloud"); }
void CharSkillManager::ResetCharSkillAbility(CharSkill) { NOT_BUILT("CharSkillManager::ResetCharSkillAbility"); }
std::string CharSkillManager::GetCharSkillTitle(CharSkill, bool) const { NOT_BUILT("CharSkillManager::GetCharSkillTitle"); return ""; }
std::string CharSkillManager::GetCharSkillMent(CharSkill) const { NOT_BUILT("CharSkillManager::GetCharSkillMent"); return ""; }
COMPONENT(CharSkillManager, FIELDS(), OPERATIONS());
