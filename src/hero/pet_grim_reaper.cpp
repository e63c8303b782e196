/*
 * Runs a timed attack that picks a monster from the hero's radar and strikes it with a slash
 * effect of its own. Enable makes the effect before it starts the routine, since Strike uses it
 * unchecked, and Disable destroys it.
 */
#include "hero/pet_grim_reaper.h"
#include "core/directions.h"
#include "hero/player_info.h"
#include "hero/player_radar.h"
#include "monsters/monster_info.h"
#include "platform/registration.h"
#include "platform/scene.h"

COMPONENT(PetGrimReaper, FIELDS(), OPERATIONS());

void PetGrimReaper::Enable() {
  deathSlashEffect = &Copy("Prefabs/Pet/DeathSlashEffect", *FindInScene("Effects"));
  deathSlashEffect->SetActive(false);
  Find("OnEffect")->SetActive(false);
  SetAttack();
}
void PetGrimReaper::Disable() {
  if (deathSlashEffect) deathSlashEffect->Destroy();
}
void PetGrimReaper::SetAttack() {
  // Ends a routine that still runs, so that two never strike side by side.
  Stop("AttackRoutine");
  AttackRoutine();
}
Routine PetGrimReaper::AttackRoutine() {
  for (int ticks = 1;; ++ticks) {
    co_await Seconds(0.2f);
    // 25 waits of 0.2 s make 5 s. With no target the count stays above 25, so the radar is asked
    // again at each tick.
    auto target = ticks >= 25 ? the<PlayerRadar>().GetMonsterInRadar(0) : nullptr;
    if (!target) continue;
    Strike(*target);
    ticks = 0;
  }
}
void PetGrimReaper::Strike(Object& target) {
  auto monster = target.GetInParents<MonsterInfo>();
  if (!monster) return;
  Find("OnEffect")->Restart();
  auto hitBox = target.Find("HitBox");
  deathSlashEffect->SetPosition((hitBox ? *hitBox : target).Position());
  deathSlashEffect->Restart();
  auto& hero = the<PlayerInfo>();
  if (monster->monType > 2 || monster->eliteMonster) {
    // These take 15 times the attack power and are pushed away from the hero; others take their
    // full maxHP and no push.
    vec2 away = Unit(target.Position() - hero.object().Position());
    monster->TakenDamage(hero.GetAmountAttackPower(0) * 15, away * 2400.0f, true, false, nullptr);
  } else {
    monster->TakenDamage(monster->maxHP, {0, 0}, true, false, nullptr);
  }
}
