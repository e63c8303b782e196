/*
 * Turns contact with a hit box into damage and a push. SetAttack forgets the earlier victims and
 * opens the box, TriggerEnter sends a first contact to Hurt and a repeated one to HitAgain, and
 * UnsetAttack closes the box. The subclasses change the push through PushOn, and one of them also
 * pushes again at repeated contact. SetMonsterInfo must have named the owner before a
 * MonsterAttack can hurt, since the damage is scaled from the owner's power.
 */
#include "monsters/monster_attack.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/danger.h"
#include "platform/drawing/effects.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(MonsterAttack, FIELDS(damPer, forcePush, forceFrozenTime), OPERATIONS());
COMPONENT(MonsterAttackInDirec, FIELDS(), OPERATIONS());
COMPONENT(MonsterAttackOutDirec, FIELDS(), OPERATIONS());
COMPONENT(MonsterAttackPushOutDirec, FIELDS(), OPERATIONS());
COMPONENT(TernOnOffPushAttack, FIELDS(), OPERATIONS());

bool IsVictim(const Collider& hurtBox) { return hurtBox.Tagged("PlayerHitBox") || hurtBox.Tagged("NpcHitBox"); }
void HurtVictim(Collider& hurtBox, const BigInt& damage, vec2 push, bool interrupts, float freezes, Ref<Object> attacker) {
  // The hero takes the blow through PlayerInfo. An ally is found by the MonsterInfo above its hurt
  // box, and without one nothing happens; for allies freezes counts just as yes or no.
  if (hurtBox.Tagged("PlayerHitBox")) the<PlayerInfo>().TakenDamage(damage, push, interrupts, freezes);
  else if (auto ally = hurtBox.GetInParents<MonsterInfo>()) ally->Strike(damage, push, {.freezes = freezes > 0, .by = attacker});
}

void MonsterAttack::Wake() {
  if (damPer < 0.1f) damPer = 1;
}
void MonsterAttack::SetAttack() {
  // Cleared before the collider opens, so that contacts of the new attack count as first ones.
  attackedColList.Clear();
  Get<Collider>()->SetOn(true);
  if (auto sound = Get<SoundSource>()) sound->Play();
}
void MonsterAttack::UnsetAttack() {
  // The push lasts for one attack, so each SetAttack without an argument starts from zero unless
  // SetAttackDirec is called.
  attackDir = vec2(0);
  Get<Collider>()->SetOn(false);
  if (auto danger = Get<Danger>()) danger->Withdraw();
}

void MonsterAttack::TriggerEnter(Collider& other) {
  if (!mInfo || !IsVictim(other)) return;
  if (attackedColList.Add(other)) Hurt(other, mInfo->amountPower.Scaled(damPer), PushOn(other.object()));
  else HitAgain(other);
}

static vec2 Away(const Object& from, const Object& victim) { return Unit(victim.Position() - from.Position()); }
vec2 MonsterAttackInDirec::PushOn(Object& victim) const { return Away(object(), victim) * -2600.0f; }
vec2 MonsterAttackOutDirec::PushOn(Object& victim) const { return Away(object(), victim) * 2600.0f; }
vec2 MonsterAttackPushOutDirec::PushOn(Object& victim) const {
  return Away(object(), victim) * (victim.Tagged("PlayerHitBox") ? 1000.0f : 800.0f);
}
// The hero gets -1, which pushes without harm; an ally gets a blow of 0 with its push.
void MonsterAttackPushOutDirec::HitAgain(Collider& other) { Hurt(other, other.Tagged("PlayerHitBox") ? -1 : 0, PushOn(other.object())); }

void MonsterAttackPushOutDirec::SetAttack() {
  attackedColList.Clear();
  Stop("LoopRoutine");
  LoopRoutine();
}
void MonsterAttackPushOutDirec::UnsetAttack() {
  Stop("LoopRoutine");
  Get<Collider>()->SetOn(false);
}
Routine MonsterAttackPushOutDirec::LoopRoutine() {
  Get<Collider>()->SetOn(true);
  while (true) {
    co_await PhysicsStep();
    // Rearming after each physics step reports whoever is still inside again, which leads to
    // HitAgain. The victim list isn't cleared here, so full damage falls once per SetAttack.
    Get<Collider>()->Rearm();
  }
}

void TernOnOffPushAttack::SetAttack(int64_t dam, vec2 dir) {
  damage = dam, direc = dir;
  attackedColList.Clear();
  if (auto effect = Get<Particles>()) effect->Play();
}
void TernOnOffPushAttack::TriggerEnter(Collider& other) {
  if (!IsVictim(other)) return;
  // Add has to stand first in the condition, because it also records the victim. The hero's second
  // contact costs him 0 but still pushes; an ally is hurt at each entry.
  const bool spared = !attackedColList.Add(other) && other.Tagged("PlayerHitBox");
  HurtVictim(other, spared ? 0 : damage, direc * 600.0f);
}
