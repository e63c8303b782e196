/*
 * Takes one sword through a cycle that can be repeated. Hang ties it to a parent with its collider
 * off and raises readyOk 0.2 s later; AttackOn lowers readyOk and dashes along dir, after which
 * the object is inactive until the next Hang. The collider is on only during the dash, and
 * attackedColList, emptied for each attack, limits every collider to one hit.
 */
#include "skills/soul_sword_script.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SoulSwordScript, FIELDS(), OPERATIONS());

void SoulSwordScript::Hang(Object& parent, vec2 place) {
  object().SetParent(parent);
  object().SetLocal({.position = place});
  Get<Collider>()->SetOn(false);
  Find("MoveLineEffect")->SetActive(false);
  object().SetActive(true);
  HangRoutine();
}
Routine SoulSwordScript::HangRoutine() {
  co_await Seconds(0.2f);
  readyOk = true;
}

void SoulSwordScript::AttackOn(vec2 start, vec2 dir) {
  // Lowered before the routine starts, so a caller that checks readyOk can't send the same sword
  // twice. direc is kept for the push in TriggerEnter.
  readyOk = false, direc = dir;
  attackedColList.Clear();
  AttackRoutine(start, dir);
}
Routine SoulSwordScript::AttackRoutine(vec2 start, vec2 dir) {
  auto body = Get<Body>();
  co_await Seconds(0.2f);
  // Away from the hanging parent, so the dash no longer follows its movement; start then counts as
  // local to Effects.
  object().SetParent(*FindInScene("Effects"));
  object().SetLocal({.position = start, .angle = AngleOf(dir) - 90});
  co_await Seconds(0.1f);
  Find("MoveLineEffect")->SetActive(true);
  body->SetVelocity(dir * -4.5f);   // a short pull back
  // Nine steps at 0.85 leave about 23 percent of the pull: 4.5 falls to about 1.04.
  for (int step = 0; step < 9; ++step) {
    co_await PhysicsStep();
    body->SetVelocity(body->Velocity() * 0.85f);
  }
  Get<Collider>()->SetOn(true);
  body->SetVelocity(dir * 9.0f);
  // Ten steps at 1.22 multiply the speed by about 7.3: 9 grows to about 66.
  for (int step = 0; step < 10; ++step) {
    co_await PhysicsStep();
    body->SetVelocity(body->Velocity() * 1.22f);
  }
  co_await Seconds(0.2f);
  body->SetVelocity(body->Velocity() * 0.1f);
  Get<Collider>()->SetOn(false);
  Find("MoveLineEffect")->SetActive(false);
  co_await Seconds(0.2f);
  body->SetVelocity({0, 0});
  co_await Seconds(0.4f);
  object().SetActive(false);
}
void SoulSwordScript::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (monster && attackedColList.Add(other))
    monster->Strike(the<PlayerInfo>().GetAmountAttackPower(0) * 7, direc * 2000.0f, {.skill = true});
}
