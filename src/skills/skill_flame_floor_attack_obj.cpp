/*
 * Gives a floor spot its two operations, each of which does nothing itself but pass its name to
 * NOT_BUILT.
 */
#include "skills/skill_flame_floor_attack_obj.h"
#include "platform/log.h"
#include "platform/registration.h"

void SkillFlameFloorAttackObj::SetAttack(BigInt, int, Ref<SkillArrowAttackedColParent>) { NOT_BUILT("SkillFlameFloorAttackObj::SetAttack"); }
void SkillFlameFloorAttackObj::ResetCollider() { NOT_BUILT("SkillFlameFloorAttackObj::ResetCollider"); }
COMPONENT(SkillFlameFloorAttackObj, FIELDS(), OPERATIONS());
