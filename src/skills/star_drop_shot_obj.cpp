/*
 * Runs one strike on an area. SetAttack stores the damage and the skill, empties the hit list and
 * starts a routine that opens the collider for 0.12 s and hides the object half a second later.
 * Monsters that enter meanwhile pass through the checks in TriggerEnter before they are struck.
 */
#include "skills/star_drop_shot_obj.h"
#include "core/directions.h"
#include "hero/effect_manager.h"
#include "platform/bodies/collider.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(StarDropShotObj, FIELDS(), OPERATIONS());

void StarDropShotObj::SetAttack(BigInt dam, Ref<SkillStarDropShot> script) {
  damage = std::move(dam), skill = script;
  attackedColList.Clear();
  AttackRoutine();
}
Routine StarDropShotObj::AttackRoutine() {
  auto area = Get<Collider>();
  area->SetOn(false);
  co_await Seconds(0.28f);
  area->SetOn(true);
  co_await Seconds(0.12f);
  area->SetOn(false);
  co_await Seconds(0.5f);
  object().SetActive(false);
}
void StarDropShotObj::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  // The order matters: CountHit is asked only about a living monster this star has not hit yet,
  // and its refusal drops the strike. Without a skill that check falls away.
  if (!monster || !attackedColList.Add(other) || (skill && !skill->CountHit(other))) return;
  if (RandomInt(0, 2) == 0) the<EffectManager>().UseHitEffect(other.object().Position(), SkillName::StarDropShot);
  monster->Strike(damage, Unit(other.object().Position() - object().Position()) * 1200.0f, {.skill = true});
}
