/*
 * Keeps a hidden weapon object while the pet is enabled, and runs the loop that counts its rest,
 * looks for a monster and calls Strike.
 */
#include "pets/attacking_pet.h"
#include "hero/body/player_radar.h"
#include "platform/objects/scene.h"

void AttackingPet::Enable() {
  weapon = &Copy(weaponPath, *FindInScene("Effects"));
  weapon->SetActive(false);
  SetAttack();
}
void AttackingPet::Disable() {
  if (weapon) weapon->Destroy();
}
void AttackingPet::SetAttack() {
  Stop("AttackRoutine");
  AttackRoutine();
}
Routine AttackingPet::AttackRoutine() {
  for (int ticks = 1;; ++ticks) {
    co_await Seconds(0.2f);
    // With rest 10 the radar is first asked after ten waits of 0.2 s, so after 2 s. Without a
    // target ticks is kept, and it is asked again 0.2 s later.
    auto target = ticks >= rest ? the<PlayerRadar>().GetMonsterInRadar(0) : nullptr;
    if (!target) continue;
    Strike(*target);
    ticks = 0;
  }
}
