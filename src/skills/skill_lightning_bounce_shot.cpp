/*
 * Two lightning attacks that charge on the bow, slide back a little and shoot forward. The first
 * runs on the chain lightning it derives from and changes only its timing and the order of its
 * targets. The second flies by itself: TriggerEnter strikes what it passes through, CollisionEnter
 * counts walls, and AttackEndRoutine ends it either after the flight time or at the last wall.
 */
#include "skills/skill_lightning_bounce_shot.h"
#include "core/directions.h"
#include "hero/learnt/element_bonus.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"

COMPONENT(SkillLightningBounceShot, FIELDS(), OPERATIONS());
COMPONENT(SkillLightningBounceShot1, FIELDS(), OPERATIONS());

Routine SkillLightningBounceShot::AttackRoutine() {
  Begin(0.6f, "ChargeShot");
  co_await NextStep();
  direcVec = StandBeforeBow(0.1f);
  Find("BaseEffect")->SetActive(true);
  co_await Seconds(0.35f);
  // A slide back of 0.2 units (2 a second for 0.1 s) before the launch.
  Get<Body>()->SetVelocity(direcVec * -2.0f);
  co_await Seconds(0.1f);
  Launch(100);
  co_await Seconds(1);
  AttackEndRoutine();
}
void SkillLightningBounceShot::CheckRadar() {
  SkillChainLightningShot::CheckRadar();
  // Only the order is changed, so this relies on the order in which the base leaves the radar.
  std::reverse(radar.begin(), radar.end());
}

void SkillLightningBounceShot1::Reset() {
  boundNum = 0;
  Get<Collider>()->SetOn(false);
  Find("HitEffect")->SetActive(false);
  Find("StaticEffect")->SetActive(false);
}
double SkillLightningBounceShot1::Bonus() const { return ElementBonus(Element::Soul); }
Routine SkillLightningBounceShot1::AttackRoutine() {
  auto body = Get<Body>();
  Begin(0.8f, "ChargeShot");
  co_await NextStep();
  vec2 ahead = StandBeforeBow(0.1f);
  co_await Seconds(0.05f);
  Get<Collider>()->SetOn(true);   // it strikes on the bow already
  co_await Seconds(0.3f);
  Find("StaticEffect")->SetActive(true);
  body->SetVelocity(ahead * -2.0f);
  co_await Seconds(0.1f);
  // At 120 a second for 0.6 s the ball covers at most 72 units, walls included; then the time ends
  // it.
  body->SetVelocity(ahead * 120.0f);
  Recoil(-30, 0);
  co_await Seconds(0.6f);
  AttackEndRoutine();
}
void SkillLightningBounceShot1::CollisionEnter(Collider& other, vec2) {
  if (!other.Tagged("World")) return;
  object().SetAngle(AngleOf(Get<Body>()->Velocity()));
  // Without this, whoever was struck before the wall would be passed over on the way back.
  attackedColList.Clear();
  if (++boundNum > 4) AttackEndRoutine();
}
void SkillLightningBounceShot1::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  // The push follows the velocity of the moment, so after a wall it points along the new way.
  if (monster && attackedColList.Add(other)) Strike(*monster, other, damage, Unit(Get<Body>()->Velocity()) * 1800.0f, false);
}
Routine SkillLightningBounceShot1::AttackEndRoutine() {
  // The last wall can come before the flight time is over; AttackRoutine would then run on and
  // start this ending a second time.
  Stop("AttackRoutine");
  Get<Collider>()->SetOn(false);
  Get<Body>()->SetVelocity({0, 0});
  Find("StaticEffect")->SetActive(false);
  Find("HitEffect")->SetActive(true);
  co_await Seconds(1.5f);
  object().SetActive(false);
}
