/*
 * Drives one shot from launch to switch-off. SetAttack stores damage and direction, empties the
 * list of those already hit and starts AttackRoutine, which sets the velocity and waits 2.7 s.
 * That wait, a new victim or a wall leads to AttackEndRoutine, which halts the shot, plays the end
 * effect and deactivates the object a second later.
 */
#include "monsters/bullet_script.h"
#include "monsters/monster_attack.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(BulletScript, FIELDS(mulSpeed), OPERATIONS());
COMPONENT(IceBulletScript, FIELDS(frozenTime), OPERATIONS());

void BulletScript::Wake() {
  myCol = Get<Collider>();
  wallChkCol = Find("WallChk")->Get<Collider>();
}
void BulletScript::SetAttack(BigInt dam, vec2 direction) {
  damage = std::move(dam), direcVec = direction;
  Find("Effect/StaticEff")->SetActive(true);
  Find("EndEffect")->SetActive(false);
  attackedColList.Clear();
  AttackRoutine();
}
Routine BulletScript::AttackRoutine() {
  constexpr float speed = 8.3f, flight = 2.7f;
  attackIng = true;
  myCol->SetOn(true);
  wallChkCol->SetOn(true);
  Get<Body>()->SetVelocity(direcVec * (mulSpeed * speed));
  co_await Seconds(flight);
  AttackEndRoutine();
}
void BulletScript::AttackEndFunc() {
  if (!attackIng) return;
  // The waiting flight must be stopped first, or it would run AttackEndRoutine a second time when
  // its 2.7 s are over.
  Stop("AttackRoutine");
  AttackEndRoutine();
}
Routine BulletScript::AttackEndRoutine() {
  attackIng = false;
  Get<Body>()->SetVelocity(vec2(0));
  wallChkCol->SetOn(false);
  Find("Effect/StaticEff")->SetActive(false);
  Find("EndEffect")->Restart();
  co_await Seconds(0.3f);
  myCol->SetOn(false);
  co_await Seconds(0.7f);
  object().SetActive(false);
}

void BulletScript::TriggerEnter(Collider& other) {
  const bool victim = IsVictim(other);
  // A victim already in the list neither takes damage again nor ends the flight.
  if (victim && attackedColList.Add(other)) Hurt(other);
  else if (victim || !other.Tagged("World")) return;
  AttackEndFunc();
}
void BulletScript::Hurt(Collider& victim) { HurtVictim(victim, damage, direcVec * (mulSpeed * 900)); }
void IceBulletScript::Hurt(Collider& victim) { HurtVictim(victim, damage, direcVec * (mulSpeed * 700), true, frozenTime); }
