/*
 * Steers arrows that use one collider for two purposes: wide, it gathers possible targets, and
 * narrow, it strikes. The searching flag tells TriggerEnter which of them holds, so no damage is
 * dealt during a search. SetInit has to come before SetAttack, because it empties the lists and
 * switches the colliders off for the time on the bow. The flight, the distance check and the walls
 * can each end the arrow, all through AttackEndRoutine.
 */
#include "skills/skill_guide_arrow_obj.h"
#include "core/directions.h"
#include "hero/effect_manager.h"
#include "platform/bodies/collider.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SkillGuideArrowObj, FIELDS(), OPERATIONS());
COMPONENT(SkillGuideArrowObj1, FIELDS(), OPERATIONS());

void SkillGuideArrowObj::SetColliders(bool arrow, bool firstWall, bool secondWall) {
  Get<Collider>()->SetOn(arrow);
  SetWallChecks(*this, firstWall, secondWall);
}
void SkillGuideArrowObj::SetInit() {
  SetColliders(false, false, false);
  attackedColList.Clear();
  findTargetList.clear();
  Find("HitEffect")->SetActive(false);
  Find("TopArrow")->SetActive(true);
}
void SkillGuideArrowObj::SetAttack(BigInt dam, vec2 direc, Ref<SkillArrowAttackedColParent> shared) {
  damage = std::move(dam), direcVec = direc, colParent = shared;
  // The random part lets arrows that are shot together drift apart.
  rotateSpeed = 680 + RandomFloat(0, 100);
  moveSpeed = 20 + RandomFloat(0, 2);
  MoveRoutine();
  CheckDistance();
}

Routine SkillGuideArrowObj::MoveRoutine() {
  auto body = Get<Body>();
  body->SetVelocity(direcVec * -1.96f);
  co_await Seconds(0.144f);
  SetColliders(true, true, false);
  searching = false;
  Get<Collider>()->SetRadius(attackRad);
  body->SetVelocity(direcVec * moveSpeed);
  co_await Seconds(0.08f);
  Ref<Collider> target;
  float hitsAgain = 1;   // from then on, every half second, it may hit everybody anew
  // Seconds of flight left, counted down by the steps waited: one in a pass that searches, two in
  // a pass that steers.
  for (float left = 2.1f; left > 0;) {
    if (!findTargetList.empty()) {
      // Chosen anew in each pass from the same list, so the target changes when another becomes
      // the farthest. Null when nobody in the list is alive, which starts a new search below.
      target = ChooseTarget();
      if (target) SetSearching(false);
    }
    if (!target) {
      findTargetList.clear();
      SetSearching(true);
      left -= kStepSeconds;
      co_await PhysicsStep();
      continue;
    }
    // Happens as left falls below 1 and again below 0.5. A shared list is not emptied here and can
    // still refuse the hit.
    if (left < hitsAgain) {
      attackedColList.Clear();
      hitsAgain -= 0.5f;
    }
    direcVec = TurnTowards(object(), target->object().Position(), rotateSpeed * kStepSeconds);
    body->SetVelocity(direcVec * moveSpeed);
    left -= 2 * kStepSeconds;
    co_await PhysicsStep();
    co_await PhysicsStep();
  }
  AttackEndRoutine();
}
void SkillGuideArrowObj::SetSearching(bool on) {
  searching = on;
  auto area = Get<Collider>();
  area->SetRadius(on ? findTargetRad : attackRad);
  // Monsters already inside the circle have to be reported anew, since a contact means something
  // else after the change.
  area->Rearm();
}
Ref<Collider> SkillGuideArrowObj::ChooseTarget() {
  std::erase_if(findTargetList, [](auto& hitBox) { return !hitBox || !LivingMonster(*hitBox); });
  Ref<Collider> farthest;
  float most = -1;
  for (auto& hitBox : findTargetList) {
    float distance = glm::distance(hitBox->object().Position(), object().Position());
    // Of two at the same distance the later one in the list wins.
    if (distance >= most) farthest = hitBox, most = distance;
  }
  return farthest;
}
Routine SkillGuideArrowObj::CheckDistance() {
  co_await PhysicsStep();
  // Measured in a straight line from the start, so an arrow that circles is ended by its time
  // instead.
  vec2 start = object().Position();
  while (glm::distance(object().Position(), start) <= 23.2f) co_await PhysicsStep();
  AttackEndRoutine();
}

void SkillGuideArrowObj::TriggerEnter(Collider& other) {
  if (other.Tagged("World")) {
    // A wall has to report again while the check runs; a single brief touch does not end the
    // arrow.
    if (Runs("DoubleWallChkRoutine")) AttackEndRoutine();
    else DoubleWallChkRoutine(*this);
    return;
  }
  auto monster = LivingMonster(other);
  if (!monster) return;
  if (searching) {
    findTargetList.push_back(&other);
  } else if (attackedColList.Add(other) && (!colParent || colParent->Add(other))) {
    the<EffectManager>().UseHitEffect(other.object().Position());
    monster->Strike(damage, direcVec * push, {.skill = true});
  }
}
Routine SkillGuideArrowObj::AttackEndRoutine() {
  // Any of these could otherwise call this routine again or set the arrow moving.
  for (auto routine : {"MoveRoutine", "CheckDistance", "DoubleWallChkRoutine"}) Stop(routine);
  SetColliders(false, false, false);
  LeaveWall(object(), direcVec);
  Get<Body>()->SetVelocity({0, 0});
  Find("TopArrow")->SetActive(false);
  Find("HitEffect")->SetActive(true);
  co_await Seconds(1.2f);
  object().SetActive(false);
}

// ---- the older one
void SkillGuideArrowObj1::SetAttack(BigInt dam, vec2 direc) {
  // Neither a shared list nor a distance check is set up here, so the flight ends after its passes
  // or at a wall.
  damage = std::move(dam), direcVec = direc;
  MoveRoutine();
}
Routine SkillGuideArrowObj1::MoveRoutine() {
  constexpr float speed = 18, turn = 12;   // turn: degrees
  auto body = Get<Body>();
  body->SetVelocity(direcVec * -1.7f);
  co_await Seconds(0.18f);
  SetColliders(true, true, false);
  SetSearching(true);
  Ref<Collider> target;
  int strikesFor = 0;                        // passes; then it looks around again
  // 55 passes of two physics steps each; the first five do not steer, though the search already
  // runs.
  for (int pass = -5; pass < 50; ++pass) {   // straight ahead at first
    if (searching && !findTargetList.empty()) {
      target = ChooseTarget();
      // It strikes for two passes: the count goes to 1 in the next pass and to 0 in the one after,
      // which opens the search again. The old target is kept meanwhile, so the arrow goes on
      // turning towards it.
      strikesFor = 2;
      SetSearching(false);
    } else if (!searching && --strikesFor == 0) {
      findTargetList.clear();
      attackedColList.Clear();
      SetSearching(true);
    }
    if (target && pass >= 0) direcVec = TurnTowards(object(), target->object().Position(), turn);
    body->SetVelocity(direcVec * speed);
    co_await PhysicsStep();
    co_await PhysicsStep();
  }
  AttackEndRoutine();
}
