#include "bosses/enemy_illusion_attack.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "monsters/monster_info.h"
#include "platform/bodies/body.h"
#include "platform/bodies/physics_world.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/danger.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(EnemyIllusionAttack, FIELDS(waits, speed, runs, turns), OPERATIONS());

void EnemyIllusionAttack::SetAttack(BigInt dam, vec2 direction) {
  damage = std::move(dam), direcVec = direction;
  attackedColList.Clear();
  if (turns) object().SetAngle(AngleOf(direction));
  else object().SetScale({direction.x > 0 ? -1 : 1, 1});
  Get<Danger>()->Announce(waits, direction * (speed * runs));
  AttackRoutine();
}
Routine EnemyIllusionAttack::AttackRoutine() {
  if (waits > 0) co_await Seconds(waits);
  Get<SoundSource>()->Play();
  Get<Collider>()->SetOn(true);
  for (float left = runs; left > 0.01f; left -= 0.08f) {
    Get<Body>()->SetVelocity(direcVec * speed);
    co_await Seconds(0.08f);
  }
  Get<Body>()->SetVelocity(vec2(0));
  Get<Collider>()->SetOn(false);
  object().SetActive(false);
}
void EnemyIllusionAttack::TriggerEnter(Collider& other) {
  bool hero = other.Tagged("PlayerHitBox");
  if ((!hero && !other.Tagged("NpcHitBox")) || !attackedColList.Add(other)) return;
  if (hero) the<PlayerInfo>().TakenDamage(damage, direcVec * 1800.0f, true, -1);
  else if (auto ally = other.GetInParents<MonsterInfo>()) ally->TakenDamage(damage, direcVec * 1200.0f, false, false, nullptr);
}
