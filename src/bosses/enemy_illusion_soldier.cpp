/*
 * SetAttack starts a fixed course: the soldier stands, aims once at where the hero is, shows its
 * way, and lunges. AttackBoxRoutine drives the lunge and opens the weapon's collider while
 * AttackRoutine counts the time until the object goes. The ball, if content names one, is made
 * once and thrown again in later attacks.
 */
#include "bosses/enemy_illusion_soldier.h"
#include "bosses/enemy_fire_ball.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "monsters/monster_attack.h"
#include "platform/bodies/body.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/animator.h"
#include "platform/drawing/danger.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(EnemyIllusionSoldier, FIELDS(steps, force, tires, lingers, share, push, ball), OPERATIONS());

void EnemyIllusionSoldier::SetAttack(BigInt dam, float facing) {
  damage = std::move(dam);
  object().SetScale({facing, 1});
  Get<Collider>()->SetOn(false);
  AttackRoutine();
}
Routine EnemyIllusionSoldier::AttackRoutine() {
  co_await Seconds(0.45f);
  vec2 hero = the<PlayerInfo>().object().Position();
  attackVec = Unit(hero - object().Position());
  object().SetScale({attackVec.x >= 0 ? -1 : 1, 1});
  Find("Img")->Get<Animator>()->Replay("AttackAni");
  // Sum of the falling forces: 12 * (2800 - 180 * 11 / 2) = 21720. Times the step and over the
  // mass it is a speed, and over the damping the distance which that speed coasts.
  const float pushes = static_cast<float>(steps) * (force - tires * static_cast<float>(steps - 1) / 2);
  Get<Danger>()->Announce(0.37f, attackVec * (pushes * kStepSeconds / Get<Body>()->mass / Get<Body>()->damping));
  co_await Seconds(0.35f);
  // Not awaited: it runs beside this routine, and its pushes plus lingers must fit into the 2.2 s
  // below.
  AttackBoxRoutine();
  co_await Seconds(2.2f);
  object().SetActive(false);
}
Routine EnemyIllusionSoldier::AttackBoxRoutine() {
  attackedColList.Clear();
  Get<SoundSource>()->Play();
  for (int step = 0; step < steps; ++step) {
    Get<Body>()->AddForce(attackVec * (force - tires * static_cast<float>(step)));
    if (step == 1) {
      Get<Collider>()->SetOn(true);
      ThrowBall();
    }
    co_await Seconds(0.02f);
  }
  if (lingers > 0) co_await Seconds(lingers);
  Get<Collider>()->SetOn(false);
}
void EnemyIllusionSoldier::ThrowBall() {
  if (ball.empty()) return;
  if (!fireBallObj) fireBallObj = &Copy(ball, *FindInScene("Effects"));
  fireBallObj->SetPosition(object().Position() + vec2(0, 0.8f));
  fireBallObj->Restart();
  fireBallObj->Get<EnemyFireBall>()->SetAttack(damage, 1);
}
void EnemyIllusionSoldier::Destroyed() {
  // The ball lies under "Effects" and not under the soldier, so it would not go with him.
  if (fireBallObj) fireBallObj->Destroy();
}
void EnemyIllusionSoldier::TriggerEnter(Collider& other) {
  if (IsVictim(other) && attackedColList.Add(other))
    HurtVictim(other, damage.Scaled(share), Unit(other.object().Position() - object().Position()) * push);
}
