/*
 * Lets a rain come down on the spot the base class has chosen. The rain is shown as the arrow
 * leaves the bow, but it hurts only in Fall, once the arrow is gone, when the collider opens for
 * two short pulses.
 */
#include "skills/skill_rain_shot.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/registration.h"

COMPONENT(SkillRainShot, FIELDS(push, freezes), OPERATIONS());

void SkillRainShot::Reset() {
  // The base hides the arrow and the start effect; without this call they would still show at the
  // next cast.
  SkillUpShot::Reset();
  Find("Rain")->SetActive(false);
  Get<Collider>()->SetOn(false);
}
Routine SkillRainShot::Fall() {
  auto area = Get<Collider>();
  co_await Seconds(0.12f);
  Find("ShotSound")->Get<SoundSource>()->Play();
  for (int pulse = 0; pulse < 2; ++pulse) {
    // Whoever stays in the rain is struck again by the second pulse, so twice at most.
    attackedColList.Clear();
    area->SetOn(true);
    Shake(0);
    co_await Seconds(0.1f);
    area->SetOn(false);
    co_await Seconds(0.06f);
  }
  co_await Seconds(1.34f);
  object().SetActive(false);
}
void SkillRainShot::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (monster && attackedColList.Add(other)) Strike(*monster, other, damage, direcVec * push, freezes, 0.5f);
}
