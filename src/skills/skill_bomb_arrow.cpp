#include "skills/skill_bomb_arrow.h"
#include "core/directions.h"
#include "platform/registration.h"

COMPONENT(SkillBombArrow, FIELDS(skill, hold, drift, driftTime, speed, flightTime, delay, push, pushesAhead, freezes, needsLiving, tail),
          OPERATIONS());

void SkillBombArrow::Wake() {
  SkillBase::Wake();
  kind.skill = skill;
}
void SkillBombArrow::SetColliders(bool arrow, bool firstWall, bool secondWall) {
  Get<Collider>()->SetOn(arrow);
  Find("WallChk")->Get<Collider>()->SetOn(firstWall);
  Find("WallChk2")->Get<Collider>()->SetOn(secondWall);
}
void SkillBombArrow::Reset() {
  burst = false;
  SetColliders(false, false, false);
  Get<Body>()->SetVelocity({0, 0});
  Find("BaseEffect")->SetActive(false);
  Find("BombEffect")->SetActive(false);
}

Routine SkillBombArrow::AttackRoutine() {
  auto body = Get<Body>();
  Begin(0.52f, "ChargeShot");
  co_await NextStep();
  direcVec = Towards(ShotAngle());
  object().SetPosition(BowCenter() + direcVec * 0.1f);
  object().SetAngle(ShotAngle());
  Find("BaseEffect")->SetActive(true);
  co_await Seconds(hold);
  body->SetVelocity(direcVec * -drift);
  co_await Seconds(driftTime);
  body->SetVelocity(direcVec * speed);
  Recoil(-30, 0);
  SetColliders(true, true, false);
  co_await Seconds(flightTime);
  ArrowBombRoutine();
}

void SkillBombArrow::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (burst) {
    if (monster && attackedColList.Add(other)) Hit(other, *monster);
  } else if (other.Tagged("World") && !Runs("DoubleWallChkRoutine")) {
    DoubleWallChkRoutine();                               // grazing a wall once doesn't burst it
  } else if (other.Tagged("World") || monster || (other.Tagged("MonsterHitBox") && !needsLiving)) {
    ArrowBombRoutine();
  }
}
Routine SkillBombArrow::DoubleWallChkRoutine() {
  SetColliders(true, false, false);
  co_await PhysicsStep();
  co_await PhysicsStep();
  SetColliders(true, false, true);
  co_await Seconds(0.2f);
  SetColliders(true, true, false);
}

void SkillBombArrow::BeginBurst() {
  burst = true;
  Stop("AttackRoutine");
  Stop("DoubleWallChkRoutine");
  Shake(1);
  SetColliders(false, false, false);
  Get<Body>()->SetVelocity({0, 0});
  Find("BaseEffect")->SetActive(false);
  Find("BombEffect")->SetActive(true);
}
Routine SkillBombArrow::ArrowBombRoutine() {
  auto blast = Find("BombEffect")->Get<Collider>();
  BeginBurst();
  blast->SetOn(delay == 0);
  if (delay > 0) co_await Seconds(delay);
  blast->SetOn(true);
  co_await Seconds(0.2f);
  blast->SetOn(false);
  co_await Seconds(tail);
  object().SetActive(false);
}
void SkillBombArrow::Hit(Collider& hitBox, MonsterInfo& monster) {
  vec2 way = pushesAhead ? direcVec : Unit(hitBox.object().Position() - object().Position());
  Strike(monster, hitBox, damage, way * push, freezes, 0.5f);
}
