/*
 * SetAttack warns, then AttackRoutine opens the collider for `hurts` seconds and TriggerEnter
 * deals the hits as victims enter. Hurting or pushing someone who stays inside therefore means
 * arming the collider anew, which the routine does at the times that again and pulse set.
 * attackedColList holds who has been hurt and may be shared between areas. Foretell shows the
 * warning alone and puts the area away unless SetAttack follows.
 */
#include "bosses/enemy_hit_area.h"
#include <algorithm>
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "monsters/monster_attack.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(EnemyHitArea, FIELDS(warn, hurts, fade, frozenTime, pushesAway, allyShare, again, rests, pulse, shoves, grows), OPERATIONS());
COMPONENT(EnemyPortalLazer, FIELDS(), OPERATIONS());

DangerKind EnemyHitArea::Kind() const {
  if (frozenTime > 0) return DangerKind::Freezes;
  return pushesAway < 0 ? DangerKind::Pulls : DangerKind::Hurts;
}
void EnemyHitArea::SetAttack(BigInt dam, vec2 push, std::shared_ptr<HitList> struck) {
  damage = std::move(dam), attackDir = push, attackedColList = struck ? std::move(struck) : std::make_shared<HitList>();
  Find("Strike")->SetPosition(Get<Danger>()->Floor());
  // A foretold area has its switch-off pending, which would cut this strike short.
  Stop("ForetoldRoutine");
  Warn(warn);
  AttackRoutine();
}
void EnemyHitArea::Warn(float seconds) {
  Get<Collider>()->SetOn(false);
  Grow(1);
  Find("Strike")->SetActive(false);
  Get<Danger>()->Announce(seconds, Kind(), Rear());
}
void EnemyHitArea::Foretell(float seconds) {
  Warn(seconds);
  ForetoldRoutine(seconds);
}
Routine EnemyHitArea::ForetoldRoutine(float seconds) {
  co_await Seconds(seconds + 0.1f);
  object().SetActive(false);   // whoever would have struck has fallen
}
Routine EnemyHitArea::AttackRoutine() {
  co_await Seconds(warn);
  Grow(0);
  Get<Collider>()->SetOn(true);
  Find("Strike")->SetActive(true);
  Sound();
  constexpr float never = 1e9f;
  const double began = GameTime();
  float hurtsAt = again > 0 ? again : never, pushesAt = pulse > 0 ? pulse : never;
  // The clock is read anew after each wait, so delays do not add up, and 0.01 s of slack lets a
  // wait that ends a little early count. With hurts 1.2 and again 0.5 the list is cleared at 0.5
  // and 1.0, and the area closes at 1.2.
  for (float passed = 0; passed < hurts - 0.01f; passed = static_cast<float>(GameTime() - began)) {
    if (passed > hurtsAt - 0.01f) {
      hurtsAt += again;
      attackedColList->Clear();
      Get<Collider>()->Rearm();
    }
    if (passed > pushesAt - 0.01f) {
      pushesAt += pulse;
      Get<Collider>()->Rearm();
    }
    Grow(passed / hurts);
    float next = std::min(hurts, std::min(hurtsAt, pushesAt));
    if (!grows.empty()) next = std::min(next, passed + kStepSeconds);
    co_await Seconds(next - passed);
  }
  Get<Collider>()->SetOn(false);
  co_await Seconds(fade);
  object().SetActive(false);
}
Routine EnemyHitArea::RestRoutine() {
  co_await Seconds(rests - kStepSeconds);   // who is still in it enters at the next step
  attackedColList->Clear();
  Get<Collider>()->Rearm();
}
void EnemyHitArea::Disable() { Get<Collider>()->SetOn(false); }
void EnemyHitArea::Grow(float share) {
  if (grows.empty()) return;
  auto area = Get<Collider>();
  // With three shapes a share of 0.75 gives 1.5, halfway between the second and the third. At
  // share 1 the next index would run off the end, hence the min below.
  const float at = share * static_cast<float>(grows.size() - 1);
  const auto before = static_cast<size_t>(at);
  const vec2 now = glm::mix(grows[before], grows[std::min(before + 1, grows.size() - 1)], at - static_cast<float>(before));
  if (area->size.x > 0) area->SetSize({now.x, area->size.y});
  else area->SetRadius(now.x);
  area->SetOffset({now.y, area->offset.y});
}
vec2 EnemyHitArea::Rear() const {
  if (grows.empty()) return vec2(0);
  const float half = Get<Collider>()->size.x > 0 ? 0.5f : 1;
  const vec2 first = grows.front(), last = grows.back();
  // How far the rear edge moves ahead, as a negative number: radius 1 at 0 becoming radius 1 at 4
  // gives -1 - 3 = -4. If the rear stays or goes back, the min below makes it 0.
  const float back = (first.y - half * first.x) - (last.y - half * last.x);
  return object().World() * vec2(std::min(back, 0.0f), 0) - object().Position();
}
void EnemyHitArea::Sound() {
  if (auto sound = Get<SoundSource>()) sound->Play();
}
void EnemyPortalLazer::Sound() { the<SoundEffectManager>().UsePortalLazerSound(RandomFloat(0.26f, 0.34f)); }

void EnemyHitArea::TriggerEnter(Collider& other) {
  if (!IsVictim(other)) return;
  const bool first = attackedColList->Add(other);
  // Someone hurt before gets past here just to be pushed; his damage is then -1.
  if (!first && !shoves && pulse <= 0) return;
  if (rests > 0 && !Runs("RestRoutine")) RestRoutine();
  vec2 push = pushesAway != 0 ? Unit(other.object().Position() - object().Position()) * pushesAway : attackDir;
  if (!other.Tagged("PlayerHitBox")) push *= allyShare;
  HurtVictim(other, first ? damage : BigInt(-1), push, true, frozenTime);
}
