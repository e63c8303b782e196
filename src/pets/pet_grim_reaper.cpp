/*
 * Places a slash on the target and deals either a multiple of the hero's attack power or the
 * monster's whole maxHP.
 */
#include "pets/pet_grim_reaper.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "monsters/monster_info.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(PetGrimReaper, FIELDS(), OPERATIONS());

void PetGrimReaper::Enable() {
  // The base creates the weapon and starts the attack loop; without this call the pet would never
  // strike.
  AttackingPet::Enable();
  Find("OnEffect")->SetActive(false);
}
void PetGrimReaper::Strike(Object& target) {
  auto monster = target.GetInParents<MonsterInfo>();
  // This costs a full rest too, since the loop zeroes its ticks after Strike whatever happened
  // here.
  if (!monster) return;
  Find("OnEffect")->Restart();
  auto hitBox = target.Find("HitBox");
  weapon->SetPosition((hitBox ? *hitBox : target).Position());
  weapon->Restart();
  auto& hero = the<PlayerInfo>();
  // Relies on the order of MonsterKind: Undying and every kind after it count as special.
  if (monster->monType >= MonsterKind::Undying || monster->eliteMonster) {
    vec2 away = Unit(target.Position() - hero.object().Position());
    monster->Strike(hero.GetAmountAttackPower(0) * 15, away * 2400.0f, {.skill = true});
  } else {
    monster->Strike(monster->maxHP, {0, 0}, {.skill = true});
  }
}
