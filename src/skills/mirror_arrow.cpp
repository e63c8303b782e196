/*
 * Launches a FlyingArrow with the speed and steps that ArrowAttack::Reach() gives at that moment,
 * and strikes what it hits with the stored damage. The damage is set before Launch because Hit
 * reads it.
 */
#include "skills/mirror_arrow.h"
#include "hero/arrows/arrow_attack.h"
#include "hero/effect_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(MirrorArrow, FIELDS(), OPERATIONS());

void MirrorArrow::SetAttack(BigInt dam, vec2 direc) {
  damage = std::move(dam);
  auto [speed, steps] = ArrowAttack::Reach();
  Launch(direc, {-2.16f, speed, steps, 0.7f, true});
}
void MirrorArrow::Hit(Collider& hitBox, Enemy& monster) {
  the<EffectManager>().UseHitEffect(hitBox.object().Position());
  monster.Strike(damage, direcVec * 1000.0f, {.skill = true});
}
