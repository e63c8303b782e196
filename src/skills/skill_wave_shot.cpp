/*
 * Runs one shot as a timed chain. AttackRoutine places and turns the arrow, moves it by setting
 * the body's velocity, then swaps it for the blast, whose collider is rearmed three times.
 * TriggerEnter works alongside the routine and uses attackedColList to tell the first contact with
 * a collider from a repeated one.
 */
#include "skills/skill_wave_shot.h"
#include "core/directions.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/registration.h"

COMPONENT(SkillWaveShot, FIELDS(push), OPERATIONS());

void SkillWaveShot::Reset() {
  Find("Arrow")->SetActive(false);
  Find("StartEffect")->SetActive(false);
  Find("BombEffect")->SetActive(false);
}
Routine SkillWaveShot::AttackRoutine() {
  auto body = Get<Body>();
  auto blast = Find("BombEffect")->Get<Collider>();
  charController->SkillDelay(0.52f);
  PlayAnimation("DownShot");
  charController->SetCharacterWeaponRotationZero();
  co_await NextStep();
  // Both angles lie 30 degrees off -90, so a mirrored hero shoots to the other side of straight
  // down.
  float angle = pInfo->object().Mirrored() ? -60 : -120;
  vec2 down = Towards(angle);
  object().SetPosition(BowCenter());
  Find("Arrow")->SetAngle(angle);
  Find("Arrow")->SetActive(true);
  co_await Seconds(0.04f);
  Find("StartEffect")->SetActive(true);
  co_await Seconds(0.04f);
  // Drawn back at 0.96 for 0.16 s, about 0.15 units; the thrust at 1.8 for 0.024 s regains about
  // 0.04.
  body->SetVelocity(down * -0.96f);
  co_await Seconds(0.16f);
  Find("ShotSound")->Get<SoundSource>()->Play();
  body->SetVelocity({0, 0});
  co_await Seconds(0.08f);
  body->SetVelocity(down * 1.8f);
  co_await Seconds(0.024f);
  body->SetVelocity({0, 0});
  Find("Arrow")->SetActive(false);
  Find("BombEffect")->SetActive(true);
  // The blast shows at once, but its collider waits for the loop, 0.09 s later.
  blast->SetOn(false);
  co_await Seconds(0.02f);
  Recoil(-15, 1);
  co_await Seconds(0.07f);
  for (int opening = 0; opening < 3; ++opening) {
    blast->Rearm();
    co_await Seconds(0.05f);
  }
  blast->SetOn(false);
  co_await Seconds(1.5f);
  object().SetActive(false);
}
void SkillWaveShot::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (!monster) return;
  // Unit drops the distance, so near and far monsters get the same push, away from the hero and
  // not from the blast.
  vec2 force = Unit(other.object().Position() - pInfo->object().Position()) * push;
  // Only the first contact carries damage; later openings pass -1 and still push.
  if (attackedColList.Add(other)) Strike(*monster, other, damage, force, false, 0.5f);
  else monster->Strike(-1, force, {.skill = true});
}
