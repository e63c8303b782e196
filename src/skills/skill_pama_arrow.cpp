/*
 * Changes the blast of a bomb arrow: one burst that hurts and pushes outwards, then five quick
 * pulls inwards. ArrowBombRoutine opens the collider and sets the flag pulls, by which Hit chooses
 * between the two.
 */
#include "skills/skill_pama_arrow.h"
#include "core/directions.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"

COMPONENT(SkillPamaArrow, FIELDS(), OPERATIONS());

Routine SkillPamaArrow::ArrowBombRoutine() {
  auto blast = Find("BombEffect")->Get<Collider>();
  // Left true by the last cast, so it must be put back before the collider opens.
  pulls = false;
  BeginBurst();
  blast->SetRadius(0.6f);
  blast->SetOn(true);
  co_await Seconds(0.25f);
  blast->SetOn(false);
  co_await Seconds(0.1f);
  pulls = true;
  blast->SetRadius(0.66f);
  for (int pulse = 0; pulse < 5; ++pulse) {
    // The cleared list and the rearmed collider belong together: they let the same monster be
    // pulled in all five pulses, 0.2 s in total.
    attackedColList.Clear();
    blast->Rearm();
    co_await Seconds(0.04f);
  }
  blast->SetOn(false);
  co_await Seconds(tail);
  object().SetActive(false);
}
void SkillPamaArrow::Hit(Collider& hitBox, Enemy& monster) {
  vec2 away = Unit(hitBox.object().Position() - object().Position());
  // The negative force turns the push towards the centre; -1 stands in place of the damage, for a
  // push that doesn't hurt.
  if (pulls) monster.Strike(-1, away * -1600.0f);
  else Strike(monster, hitBox, damage, away * push, false, 0.5f);
}
