/*
 * Shoots an arrow that rebounds through the physics body. After the shot three things can end it:
 * its time, its distance from the start, or one wall too many. Each leads to AttackEndRoutine,
 * which stops the other routines. In between, every counted wall runs OneFrameLaterSet, which
 * turns the arrow and opens a new round of hits.
 */
#include "skills/skill_bounce_arrow.h"
#include "core/directions.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"

COMPONENT(SkillBounceArrow, FIELDS(), OPERATIONS());

void SkillBounceArrow::Reset() {
  boundNum = 0;
  Get<Collider>()->SetOn(false);
  Find("HitEffect")->SetActive(false);
  Find("StaticEffect")->SetActive(false);
  Get<Body>()->SetVelocity({0, 0});
}
Routine SkillBounceArrow::AttackRoutine() {
  auto body = Get<Body>();
  Begin(0.5f);
  co_await NextStep();
  direcVec = StandBeforeBow(0.1f);
  startPos = object().Position();
  Find("StaticEffect")->SetActive(true);
  // On before the shot, so walls and monsters touched while it is drawn back already count.
  Get<Collider>()->SetOn(true);
  body->SetVelocity(direcVec * -1.9f);
  co_await Seconds(0.08f);
  body->SetVelocity({0, 0});
  co_await Seconds(0.02f);
  Find("Sound")->Get<SoundSource>()->Play();
  body->SetVelocity(direcVec * 50.0f);
  Recoil(-30, 0);
  CheckDistance();
  // At speed 50 a straight flight passes the 22 units of CheckDistance after about 0.44 s. The
  // time limit is for an arrow that keeps bouncing near its start.
  co_await Seconds(1.35f);
  AttackEndRoutine();
}
Routine SkillBounceArrow::CheckDistance() {
  while (glm::distance(object().Position(), startPos) <= 22) co_await PhysicsStep();
  AttackEndRoutine();
}

void SkillBounceArrow::CollisionEnter(Collider& other, vec2) {
  if (!other.Tagged("World")) return;
  // Walls 1 to 3 send it on; the fourth ends it.
  if (++boundNum > 3) AttackEndRoutine();
  else OneFrameLaterSet();
}
void SkillBounceArrow::ReAim() {
  direcVec = Unit(Get<Body>()->Velocity());
  // Without speed there is no direction, so the arrow keeps its last angle.
  if (direcVec != vec2(0)) object().SetAngle(AngleOf(direcVec));
}
Routine SkillBounceArrow::OneFrameLaterSet() {   // the rebound shows in the speed after the step
  co_await PhysicsStep();
  ReAim();
  Get<Collider>()->Rearm();
  co_await PhysicsStep();
  ReAim();
  // Forgets the hits of the last leg, so the same monster can be struck again after the wall.
  attackedColList.Clear();
  auto sound = Find("ReflexionSound")->Get<SoundSource>();
  sound->pitch = RandomFloat(0.98f, 1.03f);
  sound->Play();
}
Routine SkillBounceArrow::AttackEndRoutine() {
  Stop("AttackRoutine");
  Stop("CheckDistance");
  // A rebound still waiting for its step would rearm the collider after the end.
  Stop("OneFrameLaterSet");
  Get<Collider>()->SetOn(false);
  Get<Body>()->SetVelocity({0, 0});
  Find("StaticEffect")->SetActive(false);
  Find("HitEffect")->SetActive(true);
  co_await Seconds(1.2f);
  object().SetActive(false);
}

void SkillBounceArrow::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  // The push weakens with each wall: 1500, 1300, 1100, then 900 after the third.
  if (monster && attackedColList.Add(other)) Strike(*monster, other, damage, direcVec * (1500.0f - 200 * boundNum), false);
}
