/*
 * Fires the laser from the pet's CenterEffect towards the target, with damage taken from the
 * hero's skill power and the Soul bonus.
 */
#include "pets/pet_devil.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "hero/learnt/element_bonus.h"
#include "pets/devil_laser.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(PetDevil, FIELDS(), OPERATIONS());

void PetDevil::Strike(Object& target) {
  vec2 from = Find("CenterEffect")->Position();
  // DevilLaser hides the weapon at the end of a shot, so this comes before SetAttack starts the
  // next one.
  weapon->Restart();
  weapon->SetPosition(from);
  BigInt damage = the<PlayerInfo>().GetAmountSkillPower(0).Scaled(2 * ElementBonus(Element::Soul));
  weapon->Get<DevilLaser>()->SetAttack(damage, Unit(target.Position() - from));
}
