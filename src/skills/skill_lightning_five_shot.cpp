/*
 * Shows an arrow drawn back on the bow, hides it and lets five lightnings strike in turn along the
 * aim taken at the start. The lightnings share attackedColList, which AttackRoutine clears before
 * each of them and TriggerEnter fills.
 */
#include "skills/skill_lightning_five_shot.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"

COMPONENT(SkillLightningFiveShot, FIELDS(), OPERATIONS());

void SkillLightningFiveShot::Reset() {
  for (auto part : {"Arrow", "0", "1", "2", "3", "4"}) Find(part)->SetActive(false);
}
Routine SkillLightningFiveShot::AttackRoutine() {
  auto body = Get<Body>();
  Begin(0.52f, "ChargeShot");
  co_await NextStep();
  direcVec = StandBeforeBow(0.45f);
  Find("Arrow")->SetActive(true);
  co_await Seconds(0.08f);
  body->SetVelocity(direcVec * -2.0f);
  co_await Seconds(0.16f);
  body->SetVelocity({0, 0});
  co_await Seconds(0.03f);
  Find("Arrow")->SetActive(false);
  Shake(0);
  for (char strike = '0'; strike < '5'; ++strike) {
    // The name is one character long and has no terminator, so its length must be given.
    auto lightning = Find({&strike, 1});
    // Each lightning may hurt the same monster once, so one that stands in all five is struck five
    // times.
    attackedColList.Clear();
    lightning->SetActive(true);
    lightning->Get<Collider>()->SetOn(true);
    Recoil(-7, -1);
    co_await Seconds(0.06f);
    // Only the collider goes off after 0.06 s; the picture stays until the object is hidden, and
    // Reset clears it for the next cast.
    lightning->Get<Collider>()->SetOn(false);
  }
  co_await Seconds(1.5f);
  object().SetActive(false);
}
void SkillLightningFiveShot::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (monster && attackedColList.Add(other)) Strike(*monster, other, damage, direcVec * 520.0f, false, 1 / 3.0f);
}
