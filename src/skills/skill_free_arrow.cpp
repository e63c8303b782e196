/*
 * Holds what the free arrows have in common, the launch, the hit and the end, while each kind
 * brings its own flight. SetAttack of a kind stores what its flight needs and then calls Launch,
 * which starts MoveRoutine at once. Each flight draws the arrow back first, switches its collider
 * on only when it goes forward, and finishes through AttackEndRoutine.
 */
#include "skills/skill_free_arrow.h"
#include "core/directions.h"
#include "hero/effect_manager.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SkillThrowArrowObj, FIELDS(), OPERATIONS());
COMPONENT(SkillMoveToTargetArrow, FIELDS(), OPERATIONS());
COMPONENT(SkillMoveToVectorArrowObj, FIELDS(), OPERATIONS());

void SkillFreeArrow::Launch(BigInt dam, vec2 direc) {
  damage = std::move(dam), direcVec = direc;
  // An arrow that shares its hits uses the common list instead of its own, here and in
  // TriggerEnter.
  colParent ? colParent->SetAttack() : attackedColList.Clear();
  Get<Collider>()->SetOn(false);
  Find("HitEffect")->SetActive(false);
  Find(kind.glow)->SetActive(true);
  MoveRoutine();
}
void SkillFreeArrow::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (!monster || !(colParent ? colParent->Add(other) : attackedColList.Add(other))) return;
  the<EffectManager>().UseHitEffect(other.object().Position());
  monster->Strike(damage, direcVec * kind.push, {.skill = true});
}
Routine SkillFreeArrow::AttackEndRoutine() {
  Get<Collider>()->SetOn(false);
  Get<Body>()->SetVelocity({0, 0});
  Find(kind.glow)->SetActive(false);
  Find("HitEffect")->SetActive(true);
  co_await Seconds(kind.hidesAfter);
  object().SetActive(false);
}

Routine SkillThrowArrowObj::MoveRoutine() {
  auto body = Get<Body>();
  body->SetVelocity(direcVec * -1.96f);
  co_await Seconds(0.13f);
  Get<Collider>()->SetOn(true);
  co_await Seconds(0.02f);
  for (int k = 0; k < 10; ++k) {
    // The speed falls from 20 to 15.5 in ten passes, which carries the arrow about 12.4 units.
    body->SetVelocity(direcVec * (20 - 0.5f * k));
    co_await Seconds(0.07f);
  }
  AttackEndRoutine();
}

void SkillMoveToTargetArrow::SetAttack(BigInt dam, vec2 direc, Ref<Object> target) {
  // Set before Launch, which already starts the flight that reads it.
  targetTf = target;
  Launch(std::move(dam), direc);
}
Routine SkillMoveToTargetArrow::MoveRoutine() {
  constexpr float force = 300, turn = 25;   // degrees
  auto body = Get<Body>();
  body->SetVelocity(direcVec * -1.7f);
  co_await Seconds(0.18f);
  Get<Collider>()->SetOn(true);
  body->AddForce(direcVec * force);
  co_await Seconds(0.2f);
  for (int pass = 0; pass < 55; ++pass) {
    // Once the target is gone the last direction stays in force.
    if (targetTf) direcVec = TurnTowards(object(), targetTf->Position(), turn);
    // Losing 27 percent before each push makes the speed level off, and lets the old direction
    // fade so that the arrow curves instead of turning on the spot.
    body->SetVelocity(body->Velocity() * 0.73f);
    body->AddForce(direcVec * force);
    co_await PhysicsStep();
    co_await PhysicsStep();
  }
  AttackEndRoutine();
}

void SkillMoveToVectorArrowObj::SetAttack(BigInt dam, vec2 place, float speed) {
  // A speed of 5 becomes 0.5 units in each physics step. It must be above zero, or the arrow never
  // arrives.
  targetPos = place, moveSpeed = speed * 0.1f;
  Launch(std::move(dam), Unit(place - object().Position()));
}
Routine SkillMoveToVectorArrowObj::MoveRoutine() {
  auto body = Get<Body>();
  body->SetVelocity(direcVec * -1.7f);
  co_await Seconds(0.18f);
  body->SetVelocity({0, 0});
  Get<Collider>()->SetOn(true);
  // Stops one step short and then sets the exact place, so the arrow cannot overshoot. From 1.7
  // units away with steps of 0.5 it goes to 1.2, 0.7 and 0.2, then onto the target.
  while (glm::distance(object().Position(), targetPos) > moveSpeed) {
    object().SetPosition(object().Position() + direcVec * moveSpeed);
    co_await PhysicsStep();
  }
  object().SetPosition(targetPos);
  AttackEndRoutine();
}
