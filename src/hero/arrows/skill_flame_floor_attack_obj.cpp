/*
 * Burns for a while and strikes living monsters that enter, as far as the hit list lets them in.
 * SetAttack stores the cast's damage and list, then starts the timed fading.
 */
#include "hero/arrows/skill_flame_floor_attack_obj.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "platform/bodies/collider.h"
#include "platform/drawing/effects.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SkillFlameFloorAttackObj, FIELDS(), OPERATIONS());

void SkillFlameFloorAttackObj::SetAttack(BigInt dam, int weapon, Ref<SkillArrowAttackedColParent> parent) {
  damage = std::move(dam), nowWeapon = weapon, colParent = parent;
  // Only its own list is cleared: the shared one may already hold hits of the same cast.
  attackedColList.Clear();
  AttackEndRoutine();
}
Routine SkillFlameFloorAttackObj::AttackEndRoutine() {
  auto flames = Get<Particles>();
  Get<Collider>()->SetOn(true);
  flames->Play();
  co_await Seconds(1.6f);
  flames->Stop();
  // The collider outlasts the flames' Stop by 0.5 s, so it hurts for 2.1 s and hides after 2.7 s.
  co_await Seconds(0.5f);
  Get<Collider>()->SetOn(false);
  co_await Seconds(0.6f);
  object().SetActive(false);
}
void SkillFlameFloorAttackObj::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (!monster || !(colParent ? colParent->Add(other) : attackedColList.Add(other))) return;
  // The push leads away from the hero, not from the middle of the spot.
  vec2 away = Unit(other.object().Position() - the<PlayerInfo>().object().Position());
  monster->Strike(damage, away * 1500.0f, {.skill = true});
}
