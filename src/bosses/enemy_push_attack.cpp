/*
 * After a warning of 0.6 s MoveRoutine drives the wave for about a second in 20 short pushes,
 * switching the collider on and off with each. The same victim thus enters again and again, and
 * TriggerEnter tells the first time from the rest by attackedColList.
 */
#include "bosses/enemy_push_attack.h"
#include "monsters/monster_attack.h"
#include "platform/bodies/body.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/danger.h"
#include "platform/objects/registration.h"

COMPONENT(EnemyPushAttack, FIELDS(), OPERATIONS());

void EnemyPushAttack::SetAttack(BigInt dam, vec2 direction) {
  damage = std::move(dam), attackDir = direction;
  attackedColList.Clear();
  Get<Collider>()->SetOn(false);
  Find("Wave")->SetActive(false);
  MoveRoutine();
}
Routine EnemyPushAttack::MoveRoutine() {
  auto body = Get<Body>();
  auto area = Get<Collider>();
  body->SetVelocity(vec2(0));
  Get<Danger>()->Announce(0.6f, attackDir * 17.0f);
  Get<SoundSource>()->Play();
  co_await Seconds(0.6f);
  Get<SoundSource>()->Play();
  Find("Wave")->SetActive(true);
  body->AddForce(attackDir * 500.0f);
  for (int step = 0; step < 20; ++step) {   // anew each time: who is in it is pushed on
    body->AddForce(attackDir * 50.0f);
    area->SetOn(true);
    co_await Seconds(0.05f);
    area->SetOn(false);
  }
  body->SetVelocity(vec2(0));
  Find("Wave")->SetActive(false);
  co_await Seconds(0.5f);
  object().SetActive(false);
}
void EnemyPushAttack::TriggerEnter(Collider& other) {
  // Add succeeds once per victim and cast, so of up to 20 entries one hurts and the others pass -1
  // with the same push.
  if (IsVictim(other)) HurtVictim(other, attackedColList.Add(other) ? damage : BigInt(-1), attackDir * 2000.0f);
}
