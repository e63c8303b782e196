/*
 * Every operation here reports its own name through NOT_BUILT and touches no state of the manager.
 * Those that have a result then return a fixed one, whatever slot or skill they are asked about:
 * false, 0 or an empty string.
 */
#include "skills/skill_manager.h"
#include "platform/log.h"
#include "platform/registration.h"

void SkillManager::SetSkill(int) { NOT_BUILT("SkillManager::SetSkill"); }
void SkillManager::UnsetSkillAndEffects(int, bool) { NOT_BUILT("SkillManager::UnsetSkillAndEffects"); }
void SkillManager::ResetSkillLevels(int) { NOT_BUILT("SkillManager::ResetSkillLevels"); }
void SkillManager::AllResetSkillLevels() { NOT_BUILT("SkillManager::AllResetSkillLevels"); }
void SkillManager::ResetTargetOn(int) { NOT_BUILT("SkillManager::ResetTargetOn"); }
void SkillManager::UseSkill(int) { NOT_BUILT("SkillManager::UseSkill"); }
// The fixed answer is false, so to a caller no slot counts as ready.
bool SkillManager::CheckSkillDelayZero(int) const { NOT_BUILT("SkillManager::CheckSkillDelayZero"); return false; }
bool SkillManager::GetSkillPossible(int) const { NOT_BUILT("SkillManager::GetSkillPossible"); return false; }
void SkillManager::SetDecreaseSkillDelay() { NOT_BUILT("SkillManager::SetDecreaseSkillDelay"); }
float SkillManager::GetDecreaseSkillDelay() const { NOT_BUILT("SkillManager::GetDecreaseSkillDelay"); return 0; }
void SkillManager::DisableSkills() { NOT_BUILT("SkillManager::DisableSkills"); }
void SkillManager::StageChangeDisableSkills() { NOT_BUILT("SkillManager::StageChangeDisableSkills"); }
void SkillManager::KeyboardSet() { NOT_BUILT("SkillManager::KeyboardSet"); }
void SkillManager::SetSkillImage(int) { NOT_BUILT("SkillManager::SetSkillImage"); }
// An empty string is none of the four element names that the header lists.
std::string SkillManager::GetSkillElemental(int) const { NOT_BUILT("SkillManager::GetSkillElemental"); return ""; }
int SkillManager::GetEquipmentSkUpWithElemental(int) const { NOT_BUILT("SkillManager::GetEquipmentSkUpWithElemental"); return 0; }
float SkillManager::GetArtifactDamageMul(int) const { NOT_BUILT("SkillManager::GetArtifactDamageMul"); return 0; }
std::string SkillManager::GetSkillName(int) const { NOT_BUILT("SkillManager::GetSkillName"); return ""; }
std::string SkillManager::GetSkillContents(int, int) const { NOT_BUILT("SkillManager::GetSkillContents"); return ""; }
// No fields or operations are listed, so the registration carries just the type.
COMPONENT(SkillManager, FIELDS(), OPERATIONS());
