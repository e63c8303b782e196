#include "hero/pet_devil.h"
#include "core/directions.h"
#include "hero/devil_laser.h"
#include "hero/player_info.h"
#include "hero/player_radar.h"
#include "platform/registration.h"
#include "platform/scene.h"
#include "skills/element_bonus.h"

COMPONENT(PetDevil, FIELDS(), OPERATIONS());

void PetDevil::Enable() {
  laser = &Copy("Prefabs/Pet/DevilLaser", *FindInScene("Effects"));
  laser->SetActive(false);
  SetAttack();
}
void PetDevil::Disable() {
  if (laser) laser->Destroy();
}
void PetDevil::SetAttack() {
  Stop("AttackRoutine");
  AttackRoutine();
}
Routine PetDevil::AttackRoutine() {
  for (int ticks = 1;; ++ticks) {
    co_await Seconds(0.2f);
    auto target = ticks >= 10 ? the<PlayerRadar>().GetMonsterInRadar(0) : nullptr;
    if (!target) continue;
    laser->Restart();
    vec2 from = Find("CenterEffect")->Position();
    laser->SetPosition(from);
    BigInt damage = the<PlayerInfo>().GetAmountSkillPower(0).Scaled(2 * ElementBonus(Element::Soul));
    laser->Get<DevilLaser>()->SetAttack(damage, Unit(target->Position() - from));
    ticks = 0;
  }
}
