/*
 * Runs a strike whose course is set wholly by its fields: it charges through a list of moves, is
 * released, opens its collider in pulses and fades out. AttackRoutine drives the pictures and the
 * collider, and TriggerEnter decides whether a monster is hurt or just pushed, using the list that
 * the pulses may clear.
 */
#include "skills/skill_volume_shot.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"

COMPONENT(SkillVolumeShot,
          FIELDS(animation, lockOut, offset, charge, speed, recoil, shake, delay, pulses, open, closed, eachPulseHurts, pushesOn, push,
                 effectChance, freezes, upright, tail),
          OPERATIONS());

void SkillVolumeShot::Show(const char* part, bool on) {
  // A template may lack any of these parts; it is then passed over.
  if (auto found = Find(part)) found->SetActive(on);
}
void SkillVolumeShot::Reset() {
  Get<Collider>()->SetOn(false);
  Get<Body>()->SetVelocity({0, 0});
  for (auto part : {"Charge", "Effect", "End"}) Show(part, false);
}

Routine SkillVolumeShot::AttackRoutine() {
  auto area = Get<Collider>();
  auto body = Get<Body>();
  Begin(lockOut, animation.c_str());
  co_await NextStep();
  direcVec = StandBeforeBow(offset);
  // Turned to the left, the picture would stand on its head, so it is flipped across its length.
  object().SetScale({1, upright && direcVec.x < 0 ? -1 : 1});
  Show("Charge", true);
  for (vec2 step : charge) {
    body->SetVelocity(direcVec * step.x);
    // A step of (-2, 0.1) slides it back 0.2 units. With an empty list it is released at once.
    co_await Seconds(step.y);
  }

  Show("Charge", false);
  Show("Effect", true);
  Find("Sound")->Get<SoundSource>()->Play();
  body->SetVelocity(direcVec * speed);
  Recoil(recoil, shake);
  if (delay > 0) co_await Seconds(delay);
  for (int pulse = 0; pulse < pulses; ++pulse) {
    if (eachPulseHurts) attackedColList.Clear();
    area->Rearm();
    co_await Seconds(open);
    // Without a gap the collider stays on and Rearm alone begins the next pulse: three pulses of
    // 0.2 s last 0.6 s.
    if (closed == 0) continue;
    area->SetOn(false);
    co_await Seconds(closed);
  }

  area->SetOn(false);
  body->SetVelocity({0, 0});
  // A volume that flew is replaced by its end; one that stood still keeps its effect through the
  // tail.
  if (speed > 0) Show("Effect", false);
  Show("End", true);
  co_await Seconds(tail);
  object().SetActive(false);
}

void SkillVolumeShot::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (!monster) return;
  vec2 force = direcVec * push;
  // Add fails for whoever is on the list already. With eachPulseHurts the list is empty at each
  // pulse, so the push without damage is for those who come up again in between or when it isn't
  // cleared.
  if (attackedColList.Add(other)) Strike(*monster, other, damage, force, freezes, effectChance);
  else if (pushesOn) monster->Strike(-1, force, {.skill = true, .freezes = freezes});
}
