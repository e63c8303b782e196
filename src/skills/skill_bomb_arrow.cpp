/*
 * Drives an arrow with two phases, split by burst. AttackRoutine holds, draws back and shoots it;
 * a contact or the end of the flight time starts ArrowBombRoutine, which stops the arrow and opens
 * the collider of "BombEffect". TriggerEnter takes contacts in both phases: before the burst they
 * set it off, after it they are hits.
 */
#include "skills/skill_bomb_arrow.h"
#include "core/directions.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"

COMPONENT(SkillBombArrow,
          FIELDS(hold, drift, driftTime, speed, flightTime, delay, push, pushesAhead, freezes, needsLiving, flashesLate, tail),
          OPERATIONS());

void SkillBombArrow::SetColliders(bool arrow, bool firstWall, bool secondWall) {
  Get<Collider>()->SetOn(arrow);
  SetWallChecks(*this, firstWall, secondWall);
}
void SkillBombArrow::Reset() {
  burst = false;
  SetColliders(false, false, false);
  Get<Body>()->SetVelocity({0, 0});
  Find("BaseEffect")->SetActive(false);
  Find("BombEffect")->SetActive(false);
  Find("StartEffect")->SetActive(false);
}

Routine SkillBombArrow::AttackRoutine() {
  auto body = Get<Body>();
  Begin(0.52f, "ChargeShot");
  co_await NextStep();
  direcVec = StandBeforeBow(0.1f);
  Find("BaseEffect")->SetActive(true);
  if (!flashesLate) Find("StartEffect")->SetActive(true);
  co_await Seconds(hold);
  // With the default values it slides back 0.19 units (2.4 for 0.08 s), then flies up to 6.9 (23
  // for 0.3 s).
  body->SetVelocity(direcVec * -drift);
  co_await Seconds(driftTime);
  body->SetVelocity(direcVec * speed);
  Recoil(-30, 0);
  SetColliders(true, true, false);
  if (flashesLate) Find("StartEffect")->SetActive(true);
  co_await Seconds(flightTime);
  ArrowBombRoutine();
}

void SkillBombArrow::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (burst) {
    if (monster && attackedColList.Add(other)) Hit(other, *monster);
  } else if (other.Tagged("World") && !Runs("DoubleWallChkRoutine")) {
    // While this check runs, a further wall contact falls to the next branch and bursts the arrow.
    DoubleWallChkRoutine(*this);   // grazing a wall once doesn't burst it
  } else if (other.Tagged("World") || monster || (other.Tagged("MonsterHitBox") && !needsLiving)) {
    // A hit box without a living monster also ends the flight, unless needsLiving is set.
    ArrowBombRoutine();
  }
}

void SkillBombArrow::BeginBurst() {
  // Set first, so that later contacts count as hits and can't start another burst.
  burst = true;
  // Left running, the flight time would run out and burst the arrow a second time.
  Stop("AttackRoutine");
  Stop("DoubleWallChkRoutine");
  Shake(1);
  SetColliders(false, false, false);
  LeaveWall(object(), direcVec);
  Get<Body>()->SetVelocity({0, 0});
  Find("BaseEffect")->SetActive(false);
  Find("BombEffect")->SetActive(true);
}
Routine SkillBombArrow::ArrowBombRoutine() {
  auto blast = Find("BombEffect")->Get<Collider>();
  BeginBurst();
  // Without a delay the blast hurts from the start; with one it is kept off until the delay is
  // over.
  blast->SetOn(delay == 0);
  if (delay > 0) co_await Seconds(delay);
  blast->SetOn(true);
  co_await Seconds(0.2f);
  blast->SetOn(false);
  co_await Seconds(tail);
  object().SetActive(false);
}
void SkillBombArrow::Hit(Collider& hitBox, Enemy& monster) {
  // Away from the burst means from its centre to the hit box: an offset of (3, 4) gives (0.6,
  // 0.8), so a push of 2600 becomes (1560, 2080).
  vec2 way = pushesAhead ? direcVec : Unit(hitBox.object().Position() - object().Position());
  Strike(monster, hitBox, damage, way * push, freezes, 0.5f);
}
