/*
 * SetAttack notes where the hero is, and AttackRoutine kicks the missile roughly away from that
 * point and then bends it back with small thrusts. The first hit or the last thrust leads to
 * AttackEndRoutine, which shows the end and puts the object away.
 */
#include "bosses/enemy_magic_missile.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "monsters/monster_attack.h"
#include "platform/bodies/body.h"
#include "platform/bodies/collider.h"
#include "platform/drawing/danger.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(EnemyMagicMissile, FIELDS(kick, rest, thrusts, keeps, thrust, push, strong), OPERATIONS());

void EnemyMagicMissile::SetAttack(BigInt dam) {
  damage = std::move(dam);
  targetPos = the<PlayerInfo>().object().Find("HitBox")->Position();
  Find("EndEffect")->SetActive(false);
  Find("Flight")->SetActive(true);
  Get<Danger>()->Announce(0);
  AttackRoutine();
}
Routine EnemyMagicMissile::AttackRoutine() {
  auto body = Get<Body>();
  attackIng = true;
  Get<Collider>()->SetOn(true);
  // Away from the hero, more or less: the further from the middle of the world, the more they scatter.
  vec2 way = Unit(object().Position() * vec2{RandomFloat(0.9f, 1.1f), RandomFloat(0.9f, 1.1f)} - targetPos);
  body->SetVelocity(vec2(0));
  body->AddForce(way * RandomFloat(kick.x, kick.y));
  co_await Seconds(rest);
  for (int i = 0; i < thrusts; ++i) {
    // Six thrusts steer; later ones keep the last heading, so it flies on past the spot instead of
    // turning back to it.
    if (i < 6) way = Unit(targetPos - object().Position());
    body->SetVelocity(body->Velocity() * keeps);
    body->AddForce(way * thrust);
    object().SetAngle(AngleOf(body->Velocity()));
    co_await Seconds(0.08f);
  }
  AttackEndRoutine();
}
Routine EnemyMagicMissile::AttackEndRoutine() {
  attackIng = false;
  Get<Body>()->SetVelocity(vec2(0));
  Find("Flight")->SetActive(false);
  Find("EndEffect")->SetActive(true);
  Get<Collider>()->SetOn(false);
  co_await Seconds(0.7f);
  object().SetActive(false);
}
void EnemyMagicMissile::TriggerEnter(Collider& other) {
  // attackIng falls with the first hit, so a second victim touched at the same moment is spared.
  if (!attackIng || !IsVictim(other)) return;
  // Comes before AttackEndRoutine, which sets to zero the speed that the push is made from.
  HurtVictim(other, damage, Get<Body>()->Velocity() * push, strong);
  Stop("AttackRoutine");
  AttackEndRoutine();
}
