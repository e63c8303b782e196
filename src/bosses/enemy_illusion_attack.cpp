/*
 * Drift and SetTargeting are harmless preludes; SetAttack ends either, warns, and lets
 * AttackRoutine draw back, wait and run. A wall, a first hit where it does not pierce, or the end
 * of its time leads to AttackEndRoutine. Children are looked up by name, and without WallChk,
 * Flight or EndEffect the matching part is skipped.
 */
#include "bosses/enemy_illusion_attack.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "monsters/monster_attack.h"
#include "platform/bodies/body.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/danger.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(EnemyIllusionAttack, FIELDS(waits, back, speed, runs, hurries, push, allyShare, forcePush, pierces, turns), OPERATIONS());

void EnemyIllusionAttack::Arm(bool on) {
  Get<Collider>()->SetOn(on);
  if (auto walls = Find("WallChk")) walls->Get<Collider>()->SetOn(on);
}
void EnemyIllusionAttack::ShowFlight(bool flies) {
  if (auto flight = Find("Flight")) flight->SetActive(flies);
  if (auto burst = Find("EndEffect")) burst->SetActive(!flies);
}

void EnemyIllusionAttack::Drift(vec2 velocity, float seconds) {
  Arm(false);
  ShowFlight(true);
  DriftRoutine(velocity, seconds);
}
Routine EnemyIllusionAttack::DriftRoutine(vec2 velocity, float seconds) {
  Get<Body>()->SetVelocity(velocity);
  co_await Seconds(seconds);
  Get<Body>()->SetVelocity(vec2(0));
}

void EnemyIllusionAttack::SetTargeting() {
  Arm(false);
  Find("Aim")->SetActive(true);
  TargetingRoutine();
}
Routine EnemyIllusionAttack::TargetingRoutine() {
  while (true) {
    object().SetAngle(AngleOf(the<PlayerInfo>().object().Find("HitBox")->Position() - object().Position()));
    co_await NextStep();
  }
}

void EnemyIllusionAttack::SetAttack(BigInt dam, vec2 direction) {
  damage = std::move(dam), direcVec = direction;
  attackedColList.Clear();
  // A drift still under way would later set the speed to zero in mid-run, and the aiming loop,
  // which has no end of its own, would keep turning the object.
  Stop("DriftRoutine");
  Stop("TargetingRoutine");
  if (auto line = Find("Aim")) line->SetActive(false);
  Arm(false);
  ShowFlight(true);
  // Without turns, a way to the right mirrors it, while an x of 0 or less leaves it as it is.
  if (turns) object().SetAngle(AngleOf(direction));
  else object().SetScale({direction.x > 0 ? -1 : 1, 1});
  auto danger = Get<Danger>();
  danger->burstsInWalls = Find("WallChk") != nullptr;
  // At the default values the way shown is 24 * 1.2 = 28.8 cells long.
  danger->Announce(waits, direction * (speed * runs));
  AttackRoutine();
}
Routine EnemyIllusionAttack::AttackRoutine() {
  Get<Body>()->SetVelocity(direcVec * -back);
  if (waits > 0) co_await Seconds(waits);
  Get<SoundSource>()->Play();
  attackIng = true;
  Arm(true);
  Get<Body>()->SetVelocity(direcVec * (speed * RandomFloat(1, 1 + hurries)));
  co_await Seconds(runs);
  AttackEndRoutine();
}
void EnemyIllusionAttack::AttackEndFunc() {
  // Wall and victim can be touched close together; the first ends the run and later calls return
  // here.
  if (!attackIng) return;
  Stop("AttackRoutine");
  AttackEndRoutine();
}
Routine EnemyIllusionAttack::AttackEndRoutine() {
  attackIng = false;
  Arm(false);
  Get<Body>()->SetVelocity(vec2(0));
  if (Find("EndEffect")) {
    ShowFlight(false);
    co_await Seconds(0.7f);
  }
  object().SetActive(false);
}

void EnemyIllusionAttack::TriggerEnter(Collider& other) {
  if (other.Tagged("World")) return AttackEndFunc();
  if (!IsVictim(other) || !attackedColList.Add(other)) return;
  HurtVictim(other, damage, direcVec * (other.Tagged("PlayerHitBox") ? push : push * allyShare), forcePush);
  if (!pierces) AttackEndFunc();
}
