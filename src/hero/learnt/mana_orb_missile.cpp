/*
 * Flies a missile straight on, ever slower, until it strikes a living monster or its time is up.
 * Both ends go through AttackEndRoutine, which shows the end effect and then deactivates the
 * object, so that the orb can use it again.
 */
#include "hero/learnt/mana_orb_missile.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"

COMPONENT(ManaOrbMissile, FIELDS(), OPERATIONS());

void ManaOrbMissile::SetAttack(BigInt power, vec2 direction) {
  damage = std::move(power), direcVec = direction;
  Find("EndEffect")->SetActive(false);
  Find("Look")->SetActive(true);
  AttackRoutine();
}
Routine ManaOrbMissile::AttackRoutine() {
  attackIng = true;
  Get<Collider>()->SetOn(true);
  for (int k = 0; k < 10; ++k) {
    // The speed falls from 26 to 8 in ten steps, which makes a reach of about 13.6 units.
    Get<Body>()->SetVelocity(direcVec * (26.0f - 2 * k));
    co_await Seconds(0.08f);
  }
  AttackEndRoutine();
}
void ManaOrbMissile::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (!attackIng || !monster) return;
  monster->Strike(damage, direcVec, {.skill = true});
  // Otherwise the loop would set the velocity again and end the shot a second time.
  Stop("AttackRoutine");
  AttackEndRoutine();
}
Routine ManaOrbMissile::AttackEndRoutine() {
  attackIng = false;
  Get<Body>()->SetVelocity({0, 0});
  Get<Collider>()->SetOn(false);
  Find("Look")->SetActive(false);
  Find("EndEffect")->SetActive(true);
  co_await Seconds(0.7f);
  object().SetActive(false);
}
