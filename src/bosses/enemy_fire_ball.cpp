/*
 * AttackRoutine drives the ball after the hero with 30 pushes, about 2.4 s; a touch or the last
 * push leads to AttackEndRoutine, which swaps the flight for a wider burst. attackIng is true
 * while it flies and keeps the end from starting twice, and bursting tells TriggerEnter which kind
 * of hit it deals.
 */
#include "bosses/enemy_fire_ball.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "monsters/monster_info.h"
#include "platform/bodies/body.h"
#include "platform/bodies/collider.h"
#include "platform/drawing/danger.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(EnemyFireBall, FIELDS(frozenTime, thrust, burstPush), OPERATIONS());

void EnemyFireBall::SetAttack(BigInt dam, float speed) {
  damage = std::move(dam), mulSpeed = speed, direcVec = vec2(0);
  attackedColList.Clear();
  Find("EndEffect")->SetActive(false);
  Find("Flight")->SetActive(true);
  Get<Danger>()->Announce(0);
  AttackRoutine();
}
Routine EnemyFireBall::AttackRoutine() {
  attackIng = true, bursting = false;
  Get<Collider>()->SetRadius(0.3f);
  Get<Collider>()->SetOn(true);
  Find("WallChk")->Get<Collider>()->SetOn(true);
  for (int i = 0; i < 30; ++i) {
    vec2 hero = the<PlayerInfo>().object().Find("HitBox")->Position();
    // direcVec starts at zero, so the first heading is straight at the hero; later ones keep 0.4
    // of the old heading, so the ball turns with a lag.
    direcVec = Unit(direcVec * 0.4f + Unit(hero - object().Position()) * 0.6f);
    Get<Body>()->AddForce(direcVec * (mulSpeed * glm::mix(thrust.x, thrust.y, static_cast<float>(i) / 29)));
    co_await Seconds(0.08f);
  }
  AttackEndRoutine();
}
void EnemyFireBall::AttackEndFunc() {
  if (!attackIng) return;
  // Otherwise the pushes would go on, and their end would start a second burst.
  Stop("AttackRoutine");
  AttackEndRoutine();
}
Routine EnemyFireBall::AttackEndRoutine() {
  auto blast = Get<Collider>();
  attackIng = false;
  Find("WallChk")->Get<Collider>()->SetOn(false);
  Get<Body>()->SetVelocity(vec2(0));
  Find("Flight")->SetActive(false);
  Find("EndEffect")->SetPosition(Get<Danger>()->Floor());
  Find("EndEffect")->SetActive(true);
  co_await Seconds(0.1f);
  bursting = true;
  blast->SetRadius(1.25f);
  // Whoever is inside already would not enter again by himself; this makes the collider report him
  // to the burst.
  blast->Rearm();
  co_await Seconds(0.2f);
  blast->SetOn(false);
  co_await Seconds(1.3f);
  object().SetActive(false);
}

void EnemyFireBall::TriggerEnter(Collider& other) {
  if (other.Tagged("World")) return AttackEndFunc();
  const bool hero = other.Tagged("PlayerHitBox");
  if (!hero && !other.Tagged("NpcHitBox")) return;
  if (burstPush > 0) {
    if (bursting) Hit(other, direcVec * burstPush, -1);
    else if (hero) AttackEndFunc();
    return;
  }
  if (!bursting) Hit(other, direcVec * (mulSpeed * 1800), frozenTime);
  else Hit(other, Unit(other.object().Position() - object().Position()) * (mulSpeed * 2400), -1);
  AttackEndFunc();
}
void EnemyFireBall::Hit(Collider& other, vec2 push, float frozen) {
  // Flight and burst share the list, so whom the ball struck in flight the burst spares.
  if (!attackedColList.Add(other)) return;
  if (other.Tagged("PlayerHitBox")) the<PlayerInfo>().TakenDamage(damage, push, true, frozen);
  else if (auto ally = other.GetInParents<MonsterInfo>()) ally->Strike(damage, push, {.freezes = frozenTime > 0});
}
