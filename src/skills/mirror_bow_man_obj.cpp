/*
 * Lets a figure shoot its three child arrows one after another. SetAttack hides the arrows, tilts
 * the figure and starts AttackRoutine, which places, turns and launches each MirrorArrow with the
 * same damage and the same shared hit list.
 */
#include "skills/mirror_bow_man_obj.h"
#include "core/directions.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/animator.h"
#include "platform/drawing/sprite_renderer.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "skills/mirror_arrow.h"

COMPONENT(MirrorBowManObj, FIELDS(), OPERATIONS());

void MirrorBowManObj::SetAttack(BigInt dam, vec2 direc, Ref<SkillArrowAttackedColParent> shared) {
  damage = std::move(dam), colParent = shared;
  for (auto arrow : {"Arrow0", "Arrow1", "Arrow2"}) Find(arrow)->SetActive(false);
  // The clamp keeps a rounding error just past 1 from making asin return NaN. A direc.y of 0.5
  // gives an aim of 30 degrees, whether the shot goes left or right.
  GetInChildren<Figure>()->aim = glm::degrees(std::asin(std::clamp(direc.y, -1.0f, 1.0f)));
  AttackRoutine(direc);
}
Routine MirrorBowManObj::AttackRoutine(vec2 direc) {
  co_await Seconds(0.24f);
  for (int shot = 0; shot < 3; ++shot) {
    GetInChildren<Animator>()->Replay(shot % 2 == 0 ? "Attack" : "Attack2");
    co_await NextStep();
    auto arrow = Find("Arrow" + std::to_string(shot));
    vec2 bow = object().Position() + vec2(0, 0.45f) + direc * 0.5f;
    arrow->SetPosition(bow + vec2{RandomFloat(-0.05f, 0.05f), RandomFloat(-0.05f, 0.05f)});
    arrow->SetAngle(AngleOf(direc));
    arrow->SetActive(true);
    // The list goes in before SetAttack, since that launches the arrow.
    arrow->Get<MirrorArrow>()->SetColParent(colParent);
    arrow->Get<MirrorArrow>()->SetAttack(damage, direc);
    co_await Seconds(0.08f);
    Find("Sound")->Get<SoundSource>()->Play();
    co_await Seconds(0.42f);
  }
}
