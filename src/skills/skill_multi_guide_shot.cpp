/*
 * Shows a fan of arrows on the bow, then releases them in small groups a few hundredths of a
 * second apart. AttackRoutine stores the aim, places the arrows and walks through a table of
 * beats; Shoot sends off one arrow at the angle it was shown at. The arrows share one hit record,
 * and the object stays until none of them is active or the time is up.
 */
#include "skills/skill_multi_guide_shot.h"
#include "core/directions.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/registration.h"
#include "skills/skill_guide_arrow_obj.h"

COMPONENT(SkillMultiGuideShot, FIELDS(multiShotNum, maxHits, spread, gap), OPERATIONS());

struct Beat {   // arrows that leave together, and the seconds until the next
  std::vector<int> arrows;
  float pause;
};
// The numbers are the arrows' children. Three leave as middle, one side, other side; five leave
// from the middle outwards, in pairs.
static const std::vector<Beat> kThree{{{1}, 0.05f}, {{0}, 0.02f}, {{2}, 0.05f}}, kFive{{{2}, 0.035f}, {{1, 3}, 0.035f}, {{0, 4}, 0.03f}};

void SkillMultiGuideShot::Reset() {
  charController->SetCharacterWeaponRotation();
  auto hits = Get<SkillArrowAttackedColParent>();
  hits->SetAttack();
  hits->maxChainNum = maxHits;
  for (int i = 0; i < multiShotNum; ++i) Find(std::to_string(i))->SetActive(false);
  Find("StartEffect")->SetActive(false);
}
void SkillMultiGuideShot::Shoot(int i) {
  // The same angle as in AttackRoutine, so an arrow leaves the way it points. With five arrows and
  // a spread of 20 that is -40, -20, 0, 20 and 40 degrees from the aim; the whole division needs
  // an odd number to stay centred.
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
    arrow->SetPosition(charController->InRoom(BowCenter() + aside * (gap * place)));
    arrow->SetAngle(aim + spread * place);
    arrow->SetActive(true);
    // The arrow is prepared while it waits on the bow; SetAttack follows in Shoot.
    arrow->Get<SkillGuideArrowObj>()->SetInit();
  }
  co_await Seconds(0.08f);
  float pause = 0;
  // Any number but 3 takes the table for five, which names children up to "4", so multiShotNum has
  // to be 3 or 5.
  for (auto& beat : multiShotNum == 3 ? kThree : kFive) {
    if (pause > 0) co_await Seconds(pause);
    for (int i : beat.arrows) Shoot(i);
    // Waited for at the start of the next beat. The last one is left over for after the loop, so
    // the effect ends and the sounds start right with the last arrows.
    pause = beat.pause;
  }
  Find("StartEffect")->SetActive(false);
  for (auto sound : {"Sound", "Sound2"}) Find(sound)->Get<SoundSource>()->Play();
  co_await Seconds(pause);
  Recoil(-30, 0);
  // Homing arrows have no fixed time of flight, so it looks every half second whether one is still
  // active, for 5 s at most.
  for (int look = 0; look < 10; ++look) {
    co_await Seconds(0.5f);
    bool flying = false;
    for (int i = 0; i < multiShotNum; ++i) flying = flying || Find(std::to_string(i))->Active();
    if (!flying) break;
  }
  object().SetActive(false);
}
