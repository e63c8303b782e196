/*
 * Draws an arrow on the bow, shoots it up out of sight and leaves the rest to the derived skill.
 * Launched is called as the arrow starts to climb, Fall once it is hidden; whatever Launched
 * starts runs alongside the climb.
 */
#include "skills/skill_up_shot.h"
#include "core/directions.h"
#include "platform/devices/sound_source.h"

void SkillUpShot::Reset() {
  Find("Arrow")->SetActive(false);
  Find("StartEffect")->SetActive(false);
}

Routine SkillUpShot::AttackRoutine() {
  Begin(lockOut, "UpShot");
  co_await NextStep();
  direcVec = Towards(ShotAngle());
  vec2 hero = pInfo->object().Position(), bow = BowCenter();
  charController->SetCharacterWeaponRotationZero();
  // The object goes to its spot first. The arrow and the start effect are its children, so they
  // are put back on the bow after the move.
  object().SetPosition(hero + direcVec * ahead);
  // The arrow leans towards the side aimed at: 80 degrees to the right, 100 to the left.
  float tilt = direcVec.x < 0 ? 10 : -10;
  vec2 up = Towards(90 + tilt);
  auto arrow = Find("Arrow");
  arrow->SetPosition(bow + up * 0.35f);
  arrow->SetAngle(90 + tilt);
  arrow->SetActive(true);
  Find("StartEffect")->SetPosition(bow);
  Find("StartEffect")->SetActive(true);
  co_await Seconds(0.08f);
  for (int step = 0; step < 9; ++step) {   // drawn back
    // Nine steps of 0.027 draw it back 0.243 units.
    arrow->SetPosition(arrow->Position() - up * 0.027f);
    co_await PhysicsStep();
  }
  co_await Seconds(pause);
  Find("Sound")->Get<SoundSource>()->Play();
  Recoil(-12, 0);
  Launched();
  for (int step = 0; step < 14; ++step) {
    // It gains speed: 0.396 units in the first step, 2.112 in the last, about 17.6 in all.
    arrow->SetPosition(arrow->Position() + up * (0.132f * (step + 3)));
    co_await PhysicsStep();
  }
  arrow->SetActive(false);
  Fall();
}
