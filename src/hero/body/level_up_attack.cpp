/*
 * Runs one shock wave as a timed hit box. SetAttack forgets the monsters of the last wave and
 * starts the routine, which opens the collider after 0.15 s, keeps it open for about 0.24 s and
 * hides the object a second later. TriggerEnter answers each contact and uses the hit list to tell
 * a first strike from a repeated push.
 */
#include "hero/body/level_up_attack.h"
#include "core/directions.h"
#include "core/environment_set.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(LevelUpAttack, FIELDS(), OPERATIONS());

void LevelUpAttack::SetAttack() {
  Get<Collider>()->SetOn(false);
  attackedColList.Clear();
  AttackRoutine();
}

Routine LevelUpAttack::AttackRoutine() {
  auto area = Get<Collider>();
  co_await Seconds(0.15f);
  EnvironmentSet::ShakeCamera(1);
  area->SetOn(true);
  for (int push = 0; push < 2; ++push) {   // whoever is still inside is pushed again
    co_await Seconds(0.08f);
    area->Rearm();
  }
  co_await Seconds(0.08f);
  area->SetOn(false);
  co_await Seconds(1.01f);
  object().SetActive(false);
}

void LevelUpAttack::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (!monster) return;
  auto& hero = the<PlayerInfo>();
  vec2 push = Unit(other.object().Position() - hero.object().Position()) * 2400.0f;
  bool first = attackedColList.Add(other);
  if (first) the<EffectManager>().CreateLevelUpHitEffect(other.object().Position());
  // The first contact deals nine times the attack power; later ones pass -1 in place of damage and
  // keep the push.
  monster->Strike(first ? hero.GetAmountAttackPower(0) * 9 : BigInt(-1), push, {.skill = true});
}
