/*
 * Gives FlyingArrow fixed launch values, so the reach doesn't depend on the hero's own arrows.
 * Each hit pushes the monster along the line of flight.
 */
#include "skills/skill_arrow_obj.h"
#include "hero/effect_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SkillArrowObj, FIELDS(), OPERATIONS());

void SkillArrowObj::SetAttack(BigInt dam, vec2 direc) {
  damage = std::move(dam);
  Launch(direc, {-1.96f, 22, 8, 1.2f});
}
void SkillArrowObj::Hit(Collider& hitBox, Enemy& monster) {
  the<EffectManager>().UseHitEffect(hitBox.object().Position());
  monster.Strike(damage, direcVec * 900.0f, {.skill = true});
}
