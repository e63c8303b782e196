/*
 * Sets four images of the hero in a row across his aim, lets them attack and takes them away
 * again. AttackRoutine places the images and hands them the damage, the direction and one common
 * hit record; from then on MirrorBowManObj does the shooting, and the routine only waits to end
 * the show.
 */
#include "skills/skill_mirror_bow_man.h"
#include "core/directions.h"
#include "platform/drawing/sprite_renderer.h"
#include "platform/objects/registration.h"
#include "skills/mirror_bow_man_obj.h"

COMPONENT(SkillMirrorBowMan, FIELDS(), OPERATIONS());

void SkillMirrorBowMan::Reset() {
  charController->SetCharacterWeaponRotation();
  for (int i = 0; i < mirrorNum; ++i) Find("Mirror" + std::to_string(i))->SetActive(false);
}
Routine SkillMirrorBowMan::AttackRoutine() {
  Begin(0.75f, "QuickAttack");
  co_await NextStep();
  // The second vector is the aim turned a quarter to the left; the row is laid out along it.
  vec2 ahead = Towards(ShotAngle()), aside(-ahead.y, ahead.x);
  object().SetPosition(pInfo->object().Position() - ahead * 0.6f);
  co_await Seconds(0.2f);
  Recoil(45, -1);   // a step forward
  co_await Seconds(0.08f);
  auto hero = charController->modelTf->GetInChildren<Figure>();
  for (int i = 0; i < mirrorNum; ++i) {
    auto mirror = Find("Mirror" + std::to_string(i));
    // The row is centred on the object: the images stand at -2.25, -0.75, 0.75 and 2.25 units.
    // InRoom is applied to each place, as the row may reach past a wall.
    mirror->SetPosition(charController->InRoom(object().Position() + aside * (1.5f * (i - 1.5f))));
    mirror->SetActive(true);
    auto model = mirror->Find("Model");   // turned alone: his arrows have a way of their own
    model->SetScale({pInfo->object().Mirrored() ? -1 : 1, 1});
    model->SetActive(true);
    // The image takes over what the hero holds at this moment.
    mirror->GetInChildren<Figure>()->held = hero->held;
    mirror->Find("StartEffect")->Restart();
    mirror->Get<MirrorBowManObj>()->SetAttack(damage, ahead, Get<SkillArrowAttackedColParent>());
  }
  co_await Seconds(1.9f);
  // The effect starts again 0.1 s before the models go, so that it covers their vanishing.
  for (int i = 0; i < mirrorNum; ++i) Find("Mirror" + std::to_string(i) + "/StartEffect")->Restart();
  co_await Seconds(0.1f);
  // Only the model is hidden: the effect is a child of the same image and would vanish with it.
  // Reset hides the whole image before the next cast.
  for (int i = 0; i < mirrorNum; ++i) Find("Mirror" + std::to_string(i) + "/Model")->SetActive(false);
  co_await Seconds(1.4f);
  object().SetActive(false);
}
