/*
 * Drives an arrow forward in three bursts, each with a blast that lasts one physics step and a
 * stretch in which the arrow itself pushes what it touches. Both colliders report to TriggerEnter,
 * and bombOn tells it how hard to push. AttackRoutine runs the whole shot from start to end.
 */
#include "skills/skill_light_impact_arrow.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"

COMPONENT(SkillLightImpactArrow, FIELDS(), OPERATIONS());

void SkillLightImpactArrow::Reset() {
  for (auto part : {"StaticEffect", "Bomb0", "Bomb1", "Bomb2"}) Find(part)->SetActive(false);
  Get<Collider>()->SetOn(false);
  Find("BombCol")->Get<Collider>()->SetOn(false);
  bombOn = false;
}

Routine SkillLightImpactArrow::AttackRoutine() {
  auto arrow = Get<Collider>(), blast = Find("BombCol")->Get<Collider>();
  auto body = Get<Body>();
  Begin(0.52f, "ChargeShot");
  co_await NextStep();
  direcVec = StandBeforeBow(0.1f);
  Find("StaticEffect")->SetActive(true);
  co_await Seconds(0.08f);
  body->SetVelocity(direcVec * -1.96f);
  co_await Seconds(0.16f);
  body->SetVelocity({0, 0});
  co_await Seconds(0.12f);
  body->SetVelocity(direcVec * 30.0f);
  Recoil(-30, 1);
  co_await PhysicsStep();
  co_await PhysicsStep();
  arrow->SetOn(true);
  for (int n = 1; n <= 3; ++n) {
    // Emptied for each burst, so one hit box can take damage three times in a shot, once in each
    // burst.
    attackedColList.Clear();
    Find("Bomb" + std::to_string(n - 1))->SetActive(true);
    blast->SetOn(true);
    bombOn = true;
    // 38, 46 and 54: each burst is faster than the one before.
    body->SetVelocity(direcVec * (30.0f + 8 * n));
    co_await PhysicsStep();
    blast->SetOn(false);
    bombOn = false;
    for (int step = 0; step < 4; ++step) {
      // Renewed in each step, so that monsters still touching the arrow are reported again and
      // carried along.
      arrow->Rearm();
      co_await PhysicsStep();
    }
  }
  co_await Seconds(0.05f);
  body->SetVelocity({0, 0});
  arrow->SetOn(false);
  Find("StaticEffect")->SetActive(false);
  co_await Seconds(1.5f);
  object().SetActive(false);
}

void SkillLightImpactArrow::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (!monster) return;
  if (attackedColList.Add(other)) Strike(*monster, other, damage, direcVec * (bombOn ? 2700.0f : 1200.0f), false);
  else monster->Strike(-1, direcVec * 1200.0f, {.skill = true});
}
