/*
 * Runs a flight from launch to hiding. Launch resets what the last flight left and starts
 * MoveRoutine, which sets the speed in steps; TriggerEnter meanwhile passes new monsters to Hit
 * and counts wall touches. Time, walls or a subclass's EndFlight all lead to AttackEndRoutine.
 */
#include "hero/arrows/flying_arrow.h"
#include "platform/bodies/collider.h"

void FlyingArrow::SetColliders(bool hit, bool firstWall, bool secondWall) {
  Get<Collider>()->SetOn(hit);
  SetWallChecks(*this, firstWall, secondWall);
}

void FlyingArrow::Launch(vec2 direc, Flight how) {
  // Routines of an earlier flight would otherwise go on changing the speed or hide the arrow in
  // the middle of this one.
  StopAll();
  direcVec = direc, flight = how;
  colParent ? colParent->SetAttack() : attackedColList.Clear();
  SetColliders(false, !how.wallsLater, false);
  Find("HitEffect")->SetActive(false);
  Find("TopArrow")->SetActive(true);
  MoveRoutine();
}
Routine FlyingArrow::MoveRoutine() {
  auto body = Get<Body>();
  body->SetVelocity(direcVec * flight.drift);
  co_await Seconds(0.08f);
  Get<Collider>()->SetOn(true);
  if (flight.wallsLater) SetWallChecks(*this, true, false);
  co_await Seconds(0.02f);
  if (auto start = Find("StartEffect")) start->Restart();
  for (int k = 0; k < flight.steps; ++k) {
    body->SetVelocity(direcVec * (flight.speed - 0.5f * k));
    co_await Seconds(0.07f);
  }
  EndFlight(0);
}

void FlyingArrow::TriggerEnter(Collider& other) {
  if (other.Tagged("World")) {
    // The running routine is itself the memory of the first touch; once it is over, the next touch
    // counts as a first one again.
    if (Runs("DoubleWallChkRoutine")) EndFlight(0);
    else DoubleWallChkRoutine(*this);
    return;
  }
  auto monster = LivingMonster(other);
  // CanHit comes before Add, so a spent arrow doesn't use up a monster's place in a shared list.
  if (!monster || !CanHit()) return;
  if (colParent ? colParent->Add(other) : attackedColList.Add(other)) Hit(other, *monster);
}

Routine FlyingArrow::AttackEndRoutine(int effectDelay) {
  Stop("MoveRoutine");
  Stop("DoubleWallChkRoutine");
  SetColliders(false, false, false);
  LeaveWall(object(), direcVec);
  Get<Body>()->SetVelocity({0, 0});
  for (int i = 0; i < effectDelay; ++i) co_await PhysicsStep();
  Find("TopArrow")->SetActive(false);
  Find("HitEffect")->SetActive(true);
  co_await Seconds(flight.hidesAfter);
  object().SetActive(false);
}
