#include "monsters/bullet_script.h"
#include <algorithm>
#include "hero/body/player_info.h"
#include "monsters/monster_info.h"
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
  attackedColList.clear();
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
  bool hero = other.Tagged("PlayerHitBox"), ally = other.Tagged("NpcHitBox");
  if (hero || ally) {
    Ref<Collider> hit = &other;
    if (std::ranges::find(attackedColList, hit) != attackedColList.end()) return;
    attackedColList.push_back(hit);
    if (hero) HitHero();
    else HitAlly(*other.GetInParents<MonsterInfo>());
    AttackEndFunc();
  } else if (other.Tagged("World")) {
    AttackEndFunc();
  }
}
void BulletScript::HitHero() { the<PlayerInfo>().TakenDamage(damage, direcVec * (mulSpeed * 900), true, -1); }
void BulletScript::HitAlly(MonsterInfo& ally) { ally.TakenDamage(damage, direcVec * (mulSpeed * 900), false, false, nullptr); }
void IceBulletScript::HitHero() { the<PlayerInfo>().TakenDamage(damage, direcVec * (mulSpeed * 700), true, frozenTime); }
void IceBulletScript::HitAlly(MonsterInfo& ally) { ally.TakenDamage(damage, direcVec * (mulSpeed * 700), false, true, nullptr); }
