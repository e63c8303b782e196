/*
 * SetAttack resets the ball and starts a run through three steps: it waits, flies on a single
 * push, and bursts. attackStep decides what a contact means. In flight a touch or one wall too
 * many sets off ExplosionRoutine; the harm is done by the burst, once to each victim in
 * attackedColList.
 */
#include "bosses/enemy_bounce_ball.h"
#include "core/directions.h"
#include "monsters/monster_attack.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/danger.h"
#include "platform/objects/registration.h"

COMPONENT(EnemyBounceBall, FIELDS(bounceMax), OPERATIONS());

void EnemyBounceBall::SetAttack(BigInt dam, vec2 direction) {
  damage = std::move(dam), attackDir = direction, attackStep = Armed, bounceCnt = 0;
  attackedColList.Clear();
  Get<Collider>()->SetOn(false);
  Find("ExplosionEffect")->SetActive(false);
  Find("Ball")->SetActive(true);
  MoveRoutine();
}
Routine EnemyBounceBall::MoveRoutine() {
  Get<SoundSource>()->Play();
  Get<Danger>()->Announce(0.7f, DangerKind::Freezes, attackDir * 20.0f);
  Get<Body>()->SetVelocity(vec2(0));
  co_await Seconds(0.7f);
  attackStep = Flying;
  Get<Collider>()->SetRadius(0.6f);
  Get<Collider>()->SetOn(true);
  Get<Body>()->AddForce(attackDir * 570.0f);
}
void EnemyBounceBall::CollisionEnter(Collider& other, vec2) {
  // Contacts outside the flight are not counted, since the earlier tests fail first. With
  // bounceMax 12 the twelfth contact gives 12 > 12, and it flies on.
  if (attackStep == Flying && other.Tagged("World") && ++bounceCnt > bounceMax) ExplosionRoutine();
}
void EnemyBounceBall::TriggerEnter(Collider& other) {
  if (!IsVictim(other)) return;
  if (attackStep == Flying) return void(ExplosionRoutine());
  if (attackStep != Bursting || !attackedColList.Add(other)) return;
  vec2 away = Unit(other.object().Position() - object().Position());
  HurtVictim(other, damage, away * (other.Tagged("PlayerHitBox") ? 3200.0f : 3600.0f), true, 2.8f);
}
Routine EnemyBounceBall::ExplosionRoutine() {
  auto blast = Get<Collider>();
  // Must come before Rearm, so that whoever the wider collider then reports is hurt instead of
  // starting another burst.
  attackStep = Bursting;
  Get<Body>()->SetVelocity(vec2(0));
  blast->SetRadius(2);
  blast->Rearm();
  Find("Ball")->SetActive(false);
  Find("ExplosionEffect")->SetPosition(Get<Danger>()->Floor());
  Find("ExplosionEffect")->Restart();
  co_await Seconds(0.2f);
  blast->SetOn(false);
  co_await Seconds(1.5f);
  object().SetActive(false);
}
