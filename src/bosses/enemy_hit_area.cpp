#include "bosses/enemy_hit_area.h"
#include <algorithm>
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "monsters/monster_info.h"
#include "platform/bodies/physics_world.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(EnemyHitArea, FIELDS(warn, hurts, fade, frozenTime, pushesAway, windows, pulse), OPERATIONS());
COMPONENT(EnemyPortalLazer, FIELDS(), OPERATIONS());

DangerKind EnemyHitArea::Kind() const {
  if (frozenTime > 0) return DangerKind::Freezes;
  return pushesAway < 0 ? DangerKind::Pulls : DangerKind::Hurts;
}
void EnemyHitArea::SetAttack(BigInt dam, vec2 push, std::shared_ptr<HitList> struck) {
  damage = std::move(dam), attackDir = push, attackedColList = std::move(struck);
  Get<Collider>()->SetOn(false);
  Find("Strike")->SetActive(false);
  Find("Strike")->SetPosition(Get<Danger>()->Floor());
  Get<Danger>()->Announce(warn, Kind());
  AttackRoutine();
}
Routine EnemyHitArea::AttackRoutine() {
  co_await Seconds(warn);
  Get<Collider>()->SetOn(true);
  Find("Strike")->SetActive(true);
  Sound();
  for (int window = 0; window < windows; ++window) {
    if (window > 0) attackedColList->Clear(), Get<Collider>()->Rearm();
    float step = pulse > 0 ? pulse : hurts;
    for (float left = hurts; left > 0.01f; left -= step) {
      if (left < hurts) Get<Collider>()->Rearm();
      co_await Seconds(std::min(step, left));
    }
  }
  Get<Collider>()->SetOn(false);
  co_await Seconds(fade);
  object().SetActive(false);
}
void EnemyHitArea::Sound() {
  if (auto sound = Get<SoundSource>()) sound->Play();
}
void EnemyPortalLazer::Sound() { the<SoundEffectManager>().UsePortalLazerSound(RandomFloat(0.26f, 0.34f)); }

void EnemyHitArea::TriggerEnter(Collider& other) {
  bool hero = other.Tagged("PlayerHitBox");
  if (!hero && !other.Tagged("NpcHitBox")) return;
  bool first = attackedColList->Add(other);
  vec2 push = pushesAway != 0 ? Unit(other.object().Position() - object().Position()) * pushesAway : attackDir;
  if (hero) the<PlayerInfo>().TakenDamage(first ? damage : BigInt(0), push, true, frozenTime);
  else if (auto ally = other.GetInParents<MonsterInfo>())
    ally->TakenDamage(first ? damage : BigInt(-1), push, false, frozenTime > 0, nullptr);
}
