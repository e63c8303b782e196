#include "pets/pet_devil.h"
#include "core/directions.h"
#include "hero/element_bonus.h"
#include "hero/player_info.h"
#include "pets/devil_laser.h"
#include "platform/registration.h"
#include "platform/scene.h"

COMPONENT(PetDevil, FIELDS(), OPERATIONS());

void PetDevil::Strike(Object& target) {
  vec2 from = Find("CenterEffect")->Position();
  weapon->Restart();
  weapon->SetPosition(from);
  BigInt damage = the<PlayerInfo>().GetAmountSkillPower(0).Scaled(2 * ElementBonus(Element::Soul));
  weapon->Get<DevilLaser>()->SetAttack(damage, Unit(target.Position() - from));
}
