/*
 * Sets off a row of fires one after another, all of which share one hit list with this object, so
 * the limit holds for the whole row and not for each fire.
 */
#include "skills/skill_fire_drop_shot.h"
#include "platform/objects/registration.h"
#include "skills/fire_drop_shot_obj.h"

COMPONENT(SkillFireDropShot, FIELDS(), OPERATIONS());

void SkillFireDropShot::Reset() {
  SkillUpShot::Reset();
  auto hits = Get<SkillArrowAttackedColParent>();
  hits->SetAttack();
  hits->maxChainNum = 3;
  Get<Collider>()->SetOn(false);
  for (int i = 0; i < fireDropNum; ++i) Find("Drop" + std::to_string(i))->SetActive(false);
}
void SkillFireDropShot::Launched() {
  Get<Collider>()->SetOn(true);
  FireDropShotRoutine();
}
void SkillFireDropShot::TriggerEnter(Collider& other) {
  // Only enters the monster in the shared list and deals no damage, which uses up one of its three
  // hits.
  if (LivingMonster(other)) Get<SkillArrowAttackedColParent>()->Add(other);
}
Routine SkillFireDropShot::FireDropShotRoutine() {
  for (int i = 0; i < fireDropNum; ++i) {
    auto drop = Find("Drop" + std::to_string(i));
    // The fires stand 0, 4, 8, 12 and 16 units ahead, the last one 0.48 seconds after the first.
    drop->SetPosition(object().Position() + direcVec * (4.0f * i));
    drop->SetActive(true);
    drop->Get<FireDropShotObj>()->SetAttack(damage, direcVec, Get<SkillArrowAttackedColParent>());
    co_await Seconds(0.12f);
  }
}
Routine SkillFireDropShot::Fall() {
  co_await Seconds(2.65f);
  object().SetActive(false);
}
