#include "skills/skill_multi_guide_shot.h"
#include "core/directions.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/registration.h"
#include "skills/skill_guide_arrow_obj.h"

COMPONENT(SkillMultiGuideShot, FIELDS(skill, multiShotNum, maxHits, spread, gap), OPERATIONS());

void SkillMultiGuideShot::Wake() {
  SkillBase::Wake();
  kind.skill = skill;
}
void SkillMultiGuideShot::Reset() {
  charController->SetCharacterWeaponRotation();
  auto hits = Get<SkillArrowAttackedColParent>();
  hits->SetAttack();
  hits->maxChainNum = maxHits;
  for (int i = 0; i < multiShotNum; ++i) Find(std::to_string(i))->SetActive(false);
  Find("StartEffect")->SetActive(false);
}
void SkillMultiGuideShot::Shoot(int i) {
  float angle = aim + spread * (i - multiShotNum / 2);
  Find(std::to_string(i))->Get<SkillGuideArrowObj>()->SetAttack(damage, Towards(angle), Get<SkillArrowAttackedColParent>());
}

Routine SkillMultiGuideShot::AttackRoutine() {
  charController->SkillDelay(0.52f);
  PlayAnimation("ChargeShot");
  co_await NextStep();
  aim = ShotAngle();
  vec2 ahead = Towards(aim), aside(-ahead.y, ahead.x);
  object().SetPosition(BowCenter());
  Find("StartEffect")->SetActive(true);
  for (int i = 0; i < multiShotNum; ++i) {
    int place = i - multiShotNum / 2;
    auto arrow = Find(std::to_string(i));
    arrow->SetPosition(BowCenter() + aside * (gap * place));
    arrow->SetAngle(aim + spread * place);
    arrow->SetActive(true);
    arrow->Get<SkillGuideArrowObj>()->SetInit();
  }
  co_await Seconds(0.08f);
  int middle = multiShotNum / 2;
  Shoot(middle);   // from the middle outwards
  for (int ring = 1; ring <= middle; ++ring) {
    co_await Seconds(0.035f);
    Shoot(middle - ring);
    Shoot(middle + ring);
  }
  Find("Sound")->Get<SoundSource>()->Play();
  co_await Seconds(0.04f);
  Recoil(-30, 0);
  for (int look = 0; look < 10; ++look) {
    co_await Seconds(0.5f);
    bool flying = false;
    for (int i = 0; i < multiShotNum; ++i) flying = flying || Find(std::to_string(i))->Active();
    if (!flying) break;
  }
  object().SetActive(false);
}
