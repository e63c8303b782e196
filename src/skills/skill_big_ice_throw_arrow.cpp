/*
 * Moves a slow arrow that strikes in repeated windows. AttackRoutine lays it before the bow, draws
 * it back and sends it off; the end of its time or a wall leads to AttackEndRoutine, which adds
 * one last strike on the spot. TriggerEnter serves both phases and tells them apart by flies.
 */
#include "skills/skill_big_ice_throw_arrow.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/registration.h"

COMPONENT(SkillBigIceThrowArrow, FIELDS(), OPERATIONS());

void SkillBigIceThrowArrow::Reset() {
  for (auto part : {"StartEffect", "StaticEffect", "MoveEffect", "EndEffect"}) Find(part)->SetActive(false);
  Get<Collider>()->SetOn(false);
  SetWallChecks(*this, false, false);
  auto hits = Get<SkillArrowAttackedColParent>();
  hits->SetAttack();
  hits->maxChainNum = 5;
}

Routine SkillBigIceThrowArrow::AttackRoutine() {
  auto area = Get<Collider>();
  auto body = Get<Body>();
  Begin(0.52f, "ChargeShot");
  co_await NextStep();
  direcVec = StandBeforeBow(0.4f);
  Find("StaticEffect")->SetActive(true);
  Find("StartEffect")->SetActive(true);
  co_await Seconds(0.2f);
  // Drawn back 0.16 units: speed 2 for 0.08 s.
  body->SetVelocity(direcVec * -2.0f);
  co_await Seconds(0.08f);
  body->SetVelocity({0, 0});
  co_await Seconds(0.08f);
  Find("MoveEffect")->SetActive(true);
  flies = true;
  SetWallChecks(*this, true, false);
  body->SetVelocity(direcVec * 3.2f);
  Recoil(-30, 0);
  // Five windows of 0.36 s make 1.8 s of flight, about 5.8 units at speed 3.2. Clearing the list
  // and rearming the collider lets a monster that is still inside be struck again in the next
  // window.
  for (int window = 0; window < 5; ++window) {
    attackedColList.Clear();
    area->Rearm();
    co_await Seconds(0.36f);
  }
  AttackEndRoutine();
}
Routine SkillBigIceThrowArrow::AttackEndRoutine() {
  auto area = Get<Collider>();
  // When a wall ends the flight early, the window loop would otherwise go on and start a second
  // ending.
  Stop("AttackRoutine");
  Stop("DoubleWallChkRoutine");
  flies = false;
  SetWallChecks(*this, false, false);
  LeaveWall(object(), direcVec);
  Get<Body>()->SetVelocity({0, 0});
  for (auto part : {"StaticEffect", "MoveEffect"}) Find(part)->SetActive(false);
  Find("EndEffect")->SetActive(true);
  Find("EndSound")->Get<SoundSource>()->Play();
  // The burst is a window of its own, 0.2 s long, so monsters hit in flight can be hit once more.
  attackedColList.Clear();
  area->Rearm();
  co_await Seconds(0.2f);
  area->SetOn(false);
  co_await Seconds(1.2f);
  object().SetActive(false);
}

void SkillBigIceThrowArrow::TriggerEnter(Collider& other) {
  if (other.Tagged("World") && flies) {
    // The first wall contact starts the check; another one while it runs ends the flight. Walls
    // met before flies is set fall through and are dropped, as they are no monster.
    if (Runs("DoubleWallChkRoutine")) AttackEndRoutine();
    else DoubleWallChkRoutine(*this);
    return;
  }
  auto monster = LivingMonster(other);
  if (!monster || !attackedColList.Add(other) || !Get<SkillArrowAttackedColParent>()->Add(other)) return;
  Strike(*monster, other, damage, direcVec * 880.0f, true, 0.5f);
}
