/*
 * Flies an arrow and, beside it, runs one routine that lays spots along its path and another that
 * renews the hits at intervals. The arrow and its spots share one hit list, so a monster touched
 * by one is not hit by the other until the timer renews the list. The flight ends by time, by
 * distance from the start or by the number of bounces, whichever comes first, and each of these
 * leads to AttackEndRoutine.
 */
#include "skills/skill_flame_floor_arrow.h"
#include "core/directions.h"
#include "hero/effect_manager.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SkillFlameFloorArrow, FIELDS(), OPERATIONS());

void SkillFlameFloorArrow::Reset() {
  boundNum = 0;
  // Kept from the start of the cast, so spots and resets go by the same slot even if the weapon is
  // changed in flight.
  nowWeapon = charController->nowWeaponSkillNum;
  Get<Collider>()->SetOn(false);
  Get<SkillArrowAttackedColParent>()->SetAttack();
  Find("HitEffect")->SetActive(false);
  Find("StaticEffect")->SetActive(false);
  the<EffectManager>().CreateFlameFloorMinTweny();
}
Routine SkillFlameFloorArrow::AttackRoutine() {
  auto body = Get<Body>();
  Begin(0.52f, "ChargeShot");
  co_await NextStep();
  vec2 ahead = StandBeforeBow(0.1f);
  startPos = object().Position();
  Find("StaticEffect")->SetActive(true);
  co_await Seconds(0.2f);
  body->SetVelocity(ahead * -2.0f);
  co_await Seconds(0.08f);
  body->SetVelocity({0, 0});
  co_await Seconds(0.08f);
  Find("ShotSound")->Get<SoundSource>()->Play();
  co_await Seconds(0.04f);
  Get<Collider>()->SetOn(true);
  setPos = object().Position();
  body->SetVelocity(ahead * 60.0f);
  Recoil(-30, 0);
  FlameFloorTimer();
  SetFireDotSpotRoutine();
  // At speed 60 a straight shot passes the 21 units after about 0.35 seconds, so this limit
  // matters for shots that bounce back and forth.
  co_await Seconds(0.8f);
  AttackEndRoutine();
}

void SkillFlameFloorArrow::SetSpot(vec2 place) {
  setPos = place;
  the<EffectManager>().CreateFlameFloor(place, damage.Scaled(0.4), nowWeapon, Get<SkillArrowAttackedColParent>());
}
// Fills the gap since the last spot however far the arrow moved in one step. With 3 units to go
// and a distance of 1.35, spots fall at 1.35 and 2.7, and the remaining 0.3 is carried over to the
// next call.
void SkillFlameFloorArrow::SetSpots(vec2 upTo, float distance) {
  while (glm::distance(setPos, upTo) > distance) SetSpot(setPos + Unit(upTo - setPos) * distance);
}
Routine SkillFlameFloorArrow::SetFireDotSpotRoutine() {
  SetSpot(setPos);
  while (glm::distance(object().Position(), startPos) <= 21) {
    co_await PhysicsStep();
    SetSpots(object().Position(), 1.35f);
  }
  AttackEndRoutine();
}
void SkillFlameFloorArrow::CollisionEnter(Collider& other, vec2) {
  if (!other.Tagged("World")) return;
  // Closes the gap up to the wall more tightly and puts a spot on the very place, so that the next
  // stretch starts from the corner instead of cutting across it.
  SetSpots(object().Position(), 0.6f);
  SetSpot(object().Position());
  vec2 way = Get<Body>()->Velocity();
  // The fifth bounce ends the flight.
  if (++boundNum > 4) AttackEndRoutine();
  else if (Unit(way) != vec2(0)) object().SetAngle(AngleOf(way));
}

Routine SkillFlameFloorArrow::FlameFloorTimer() {
  while (true) {
    co_await Seconds(0.5f);
    Get<SkillArrowAttackedColParent>()->SetAttack();
    the<EffectManager>().FlameFloorResetCollider(nowWeapon);
  }
}
void SkillFlameFloorArrow::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (!monster || !Get<SkillArrowAttackedColParent>()->Add(other)) return;
  vec2 away = Unit(other.object().Position() - pInfo->object().Position());
  monster->Strike(damage, away * 1500.0f, {.skill = true});
}
Routine SkillFlameFloorArrow::AttackEndRoutine() {
  // Stops whatever else could call this routine a second time.
  Stop("AttackRoutine");
  Stop("SetFireDotSpotRoutine");
  Get<Collider>()->SetOn(false);
  Get<Body>()->SetVelocity({0, 0});
  Find("StaticEffect")->SetActive(false);
  Find("HitEffect")->SetActive(true);
  co_await Seconds(1);
  // The timer runs one second longer than the flight, so the spots keep renewing their hits for
  // that time.
  Stop("FlameFloorTimer");
  co_await Seconds(0.2f);
  object().SetActive(false);
}
