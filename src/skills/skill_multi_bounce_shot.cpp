/*
 * Shoots seven arrows at once in a fan around the aim. All of them get the same
 * SkillArrowAttackedColParent, so their hits are counted together; the flight and the bouncing are
 * left to SkillBounceArrowObj.
 */
#include "skills/skill_multi_bounce_shot.h"
#include "core/directions.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/registration.h"
#include "skills/skill_bounce_arrow_obj.h"

COMPONENT(SkillMultiBounceShot, FIELDS(), OPERATIONS());

void SkillMultiBounceShot::Reset() {
  auto hits = Get<SkillArrowAttackedColParent>();
  hits->SetAttack();
  // The limit holds for the seven arrows together, not for one arrow.
  hits->maxChainNum = 3;
  for (int i = 0; i < multiShotNum; ++i) Find(std::to_string(i))->SetActive(false);
}
Routine SkillMultiBounceShot::AttackRoutine() {
  Begin(0.5f);
  co_await NextStep();
  float aim = ShotAngle();
  vec2 ahead = Towards(aim), aside(-ahead.y, ahead.x);
  object().SetPosition(BowCenter());
  for (int i = 0; i < multiShotNum; ++i) {
    // Runs from -3 to 3, so the arrows start up to 0.3 units to the side and fly up to 42 degrees
    // off the aim; number 3 flies straight along it.
    int place = i - multiShotNum / 2;
    auto arrow = Find(std::to_string(i));
    arrow->SetPosition(charController->InRoom(BowCenter() + ahead * 0.1f + aside * (0.1f * place)));
    arrow->SetAngle(aim + 14 * place);
    arrow->SetActive(true);
    arrow->Get<SkillBounceArrowObj>()->SetAttack(damage, Towards(aim + 14 * place), Get<SkillArrowAttackedColParent>());
  }
  co_await Seconds(0.17f);
  Find("ShotSound")->Get<SoundSource>()->Play();
  Recoil(-30, 0);
  // With the 0.17 s above, the arrows have 2.85 s before the object is hidden and they with it.
  co_await Seconds(2.68f);
  object().SetActive(false);
}
