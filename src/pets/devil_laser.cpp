/*
 * Runs one shot of a beam: SetAttack stores the blow and turns the object, the routine opens the
 * collider for 0.15 s, and TriggerEnter strikes.
 */
#include "pets/devil_laser.h"
#include "core/directions.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/effects.h"
#include "platform/objects/registration.h"

COMPONENT(DevilLaser, FIELDS(), OPERATIONS());

void DevilLaser::SetAttack(BigInt power, vec2 direction) {
  damage = std::move(power), direcVec = direction;
  object().SetAngle(AngleOf(direction));
  attackedColList.Clear();
  AttackRoutine();
}
Routine DevilLaser::AttackRoutine() {
  auto beam = Get<Collider>();
  // Off first, so that switching it on makes whatever already stands in the beam enter.
  beam->SetOn(false);
  Get<SoundSource>()->Play();
  co_await Seconds(0.15f);
  beam->SetOn(true);
  co_await Seconds(0.15f);
  beam->SetOn(false);
  co_await Seconds(0.6f);
  // Hidden 0.9 s after the start: 0.15 + 0.15 + 0.6.
  object().SetActive(false);
}
void DevilLaser::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (monster && attackedColList.Add(other)) monster->Strike(damage, direcVec * 2300.0f, {.skill = true});
}
