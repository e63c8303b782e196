/*
 * The ball waits armed, rolls for about a second under 20 pushes, and bursts. While it rolls the
 * collider is switched on anew with each push, so TriggerEnter meets the same victim repeatedly,
 * and Hit lets the first meeting hurt and the others just push and freeze. attackStep tells Hit
 * which forces and times apply.
 */
#include "bosses/enemy_snow_ball.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "monsters/monster_info.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/danger.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(EnemySnowBall, FIELDS(), OPERATIONS());

void EnemySnowBall::SetAttack(BigInt dam, vec2 direction) {
  damage = std::move(dam), attackDir = direction, attackStep = Armed;
  attackedColList.Clear();
  Get<Collider>()->SetOn(false);
  Find("WallChk")->Get<Collider>()->SetOn(false);
  Find("Explosion")->SetActive(false);
  Find("Ball")->SetActive(true);
  AttackRoutine();
}
Routine EnemySnowBall::AttackRoutine() {
  auto ball = Get<Collider>();
  Get<SoundSource>()->Play();
  Get<Danger>()->Announce(0.7f, DangerKind::Freezes, attackDir * 5.9f);
  co_await Seconds(0.7f);
  attackStep = Rolling;
  ball->SetRadius(1.1f);
  Find("WallChk")->Get<Collider>()->SetOn(true);
  for (int step = 0; step < 20; ++step) {
    Get<Body>()->AddForce(attackDir * (step < 10 ? 90.0f : 30.0f));
    ball->SetOn(true);   // anew each time: who is still in its way is pushed on
    co_await Seconds(0.05f);
    ball->SetOn(false);
  }
  ExplosionRoutine();
}
Routine EnemySnowBall::ExplosionRoutine() {
  auto ball = Get<Collider>();
  // The burst counts its own first hits: a hero rolled over and then caught in it is dealt 1 + 1.3
  // = 2.3 times the damage.
  attackedColList.Clear();
  attackStep = Bursting;
  Get<SoundSource>()->Stop();
  Get<Body>()->SetVelocity(vec2(0));
  Find("WallChk")->Get<Collider>()->SetOn(false);
  // Off and on again with attackStep already set, so that those inside the ball enter once more
  // and are hit by the burst.
  ball->SetOn(false);
  ball->SetRadius(1.6f);
  ball->SetOn(true);
  Find("Ball")->SetActive(false);
  Find("Explosion")->SetPosition(Get<Danger>()->Floor());
  Find("Explosion")->Restart();
  co_await Seconds(0.2f);
  ball->SetOn(false);
  co_await Seconds(1.2f);
  object().SetActive(false);
}

void EnemySnowBall::TriggerEnter(Collider& other) {
  if (other.Tagged("PlayerHitBox") || other.Tagged("NpcHitBox")) return Hit(other);
  if (!other.Tagged("World") || attackStep != Rolling) return;
  // Its loop would otherwise switch the burst's collider off and start a second burst at its end.
  Stop("AttackRoutine");
  ExplosionRoutine();
}
void EnemySnowBall::Hit(Collider& other) {
  bool first = attackedColList.Add(other), burst = attackStep == Bursting, hero = other.Tagged("PlayerHitBox");
  if (attackStep == Armed || (burst && !first)) return;
  vec2 push = burst ? Unit(other.object().Position() - object().Position()) * 3000.0f : Get<Body>()->Velocity() * 100.0f;
  if (hero) {
    BigInt whole = burst ? damage.Scaled(1.3) : damage;
    the<PlayerInfo>().TakenDamage(first ? whole : BigInt(0), push, true, burst ? 2.4f : 1.6f);
  } else if (auto ally = other.GetInParents<MonsterInfo>()) {
    ally->Strike(first ? damage : BigInt(-1), push, {.freezes = true});   // below 0 it only pushes and freezes
  }
}
