/*
 * Strikes each living monster in the aura at most once per round of one second. FireArmorRoutine
 * opens a round, and TriggerEnter notes in the hit list whom it has struck.
 */
#include "hero/learnt/fire_armor_skill.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "hero/learnt/element_bonus.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(FireArmorSkill, FIELDS(), OPERATIONS());

void FireArmorSkill::SetFireArmor(int armorLevel) {
  level = armorLevel;
  FireArmorRoutine();
}
Routine FireArmorSkill::FireArmorRoutine() {
  while (true) {
    // The list is emptied before the collider is rearmed, or monsters reported again would be
    // turned away as already hit.
    attackedColList.Clear();
    Get<Collider>()->Rearm();
    co_await Seconds(1);
  }
}
void FireArmorSkill::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (!monster || !attackedColList.Add(other)) return;
  auto& hero = the<PlayerInfo>();
  vec2 away = Unit(other.object().Position() - hero.object().Position());
  // Level 50 makes 1.5 times the skill power, before the fire bonus.
  double factor = (1 + 0.01 * level) * ElementBonusWithEquipment(Element::Fire);
  monster->Strike(hero.GetAmountSkillPower(0).Scaled(factor), away * 800.0f, {.skill = true});
}
