/*
 * Flies one arrow of a group that shares a hit list. SetAttack resets it and starts MoveRoutine
 * and CheckDistance side by side; time, distance or the last wall then calls AttackEndRoutine,
 * which stops whatever still runs. Rebounds are handled a physics step late by OneFrameLaterSet,
 * once the body has its new speed.
 */
#include "skills/skill_bounce_arrow_obj.h"
#include "core/directions.h"
#include "hero/effect_manager.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SkillBounceArrowObj, FIELDS(), OPERATIONS());

void SkillBounceArrowObj::SetAttack(BigInt dam, vec2 direc, Ref<SkillArrowAttackedColParent> shared) {
  damage = std::move(dam), direcVec = direc, colParent = shared;
  // The count and the parts are set back here because the object is switched off at its end, not
  // destroyed, and can be launched again.
  bounceNum = 0;
  Get<Collider>()->SetOn(false);
  Find("HitEffect")->SetActive(false);
  Find("TopArrow")->SetActive(true);
  MoveRoutine();
  CheckDistance();
}
Routine SkillBounceArrowObj::MoveRoutine() {
  auto body = Get<Body>();
  body->SetVelocity(direcVec * -1.96f);
  co_await Seconds(0.14f);
  // Walls and monsters count from here on, 0.02 s before the arrow is shot.
  Get<Collider>()->SetOn(true);
  co_await Seconds(0.02f);
  body->SetVelocity(direcVec * 55.0f);
  // At speed 55 a straight flight covers 23.2 units in about 0.42 s, so this limit matters for
  // arrows that bounce back towards their start.
  co_await Seconds(0.8f);
  AttackEndRoutine();
}
Routine SkillBounceArrowObj::CheckDistance() {
  co_await PhysicsStep();
  // Measured from where the arrow is one physics step after the launch.
  vec2 start = object().Position();
  while (glm::distance(object().Position(), start) <= 23.2f) co_await PhysicsStep();
  AttackEndRoutine();
}

void SkillBounceArrowObj::CollisionEnter(Collider& other, vec2) {
  if (!other.Tagged("World")) return;
  // With maxBounceNum at 3, walls 1 and 2 send the arrow on and the third ends it.
  if (++bounceNum < maxBounceNum) OneFrameLaterSet();
  else AttackEndRoutine();
}
void SkillBounceArrowObj::ReAim() {
  direcVec = Unit(Get<Body>()->Velocity());
  if (direcVec != vec2(0)) object().SetAngle(AngleOf(direcVec));
}
Routine SkillBounceArrowObj::OneFrameLaterSet() {
  co_await PhysicsStep();
  ReAim();
  Get<Collider>()->Rearm();
  co_await PhysicsStep();
  ReAim();
  auto sound = Find("ReflexionSound")->Get<SoundSource>();
  sound->pitch = RandomFloat(1.03f, 1.07f);
  sound->Play();
}
Routine SkillBounceArrowObj::AttackEndRoutine() {
  // These are the method names as text, so renaming a routine means changing them here too.
  for (auto routine : {"MoveRoutine", "CheckDistance", "OneFrameLaterSet"}) Stop(routine);
  Get<Collider>()->SetOn(false);
  Get<Body>()->SetVelocity({0, 0});
  Find("TopArrow")->SetActive(false);
  Find("HitEffect")->Restart();
  co_await Seconds(1.2f);
  object().SetActive(false);
}

void SkillBounceArrowObj::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  // The arrow keeps no list of its own: colParent alone decides whether a monster may be hit
  // again, by this arrow or another that shares it. Without colParent nothing is struck.
  if (!monster || !colParent || !colParent->Add(other)) return;
  the<EffectManager>().UseHitEffect(other.object().Position());
  monster->Strike(damage, direcVec * 1000.0f, {.skill = true});
}
