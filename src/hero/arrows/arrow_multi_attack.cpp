/*
 * Fans out one volley from child arrows that share a hit list, then hides itself when they are
 * done.
 */
#include "hero/arrows/arrow_multi_attack.h"
#include "core/directions.h"
#include "hero/arrows/normal_multi_arrow_obj.h"
#include "platform/objects/registration.h"

COMPONENT(ArrowMultiAttack, FIELDS(multiShotNum), OPERATIONS());

void ArrowMultiAttack::Wake() {
  for (int i = 0; i < multiShotNum; ++i) {
    auto arrow = Find(std::to_string(i));
    arrow->Get<NormalMultiArrowObj>()->SetColParent(Get<SkillArrowAttackedColParent>());
    arrow->SetActive(false);
  }
}

void ArrowMultiAttack::SetAttack(vec2 dir) { AttackRoutine(dir); }
Routine ArrowMultiAttack::AttackRoutine(vec2 dir) {
  constexpr float spread = 13, gap = 0.13f;   // degrees and units from one arrow to the next
  for (int i = 0; i < multiShotNum; ++i) {
    // Three arrows get places -1, 0 and 1, so angles of -13, 0 and 13 degrees around dir. An even
    // number would lean to the negative side.
    int place = i - multiShotNum / 2;
    float angle = AngleOf(dir) + spread * place;
    auto arrow = Find(std::to_string(i));
    arrow->SetLocalPosition({0, gap * place});
    arrow->SetAngle(angle);
    arrow->SetActive(true);
    // Each launch clears the shared list, which loses no hit because no arrow's collider is on
    // yet.
    arrow->Get<NormalMultiArrowObj>()->SetAttack(Towards(angle));
  }
  co_await Seconds(3.02f);
  object().SetActive(false);
}
