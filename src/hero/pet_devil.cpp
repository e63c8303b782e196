/*
 * Fires the pet's laser from its CenterEffect towards a target, with damage of twice the hero's
 * skill power times the bonus for the soul element.
 */
#include "hero/pet_devil.h"
#include "core/directions.h"
#include "hero/devil_laser.h"
#include "hero/player_info.h"
#include "platform/registration.h"
#include "platform/scene.h"
#include "skills/element_bonus.h"

COMPONENT(PetDevil, FIELDS(), OPERATIONS());

void PetDevil::Strike(Object& target) {
  vec2 from = Find("CenterEffect")->Position();
  weapon->Restart();
  weapon->SetPosition(from);
  BigInt damage = the<PlayerInfo>().GetAmountSkillPower(0).Scaled(2 * ElementBonus(Element::Soul));
  weapon->Get<DevilLaser>()->SetAttack(damage, Unit(target.Position() - from));
}
