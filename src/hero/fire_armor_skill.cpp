/*
 * Burns monsters that touch the hero's armor. FireArmorRoutine empties the list of struck
 * colliders and rearms the trigger every second, and TriggerEnter adds each collider it strikes,
 * so one collider is struck at most once per round.
 */
#include "hero/fire_armor_skill.h"
#include "core/directions.h"
#include "hero/element_bonus.h"
#include "hero/player_info.h"
#include "platform/physics_world.h"
#include "platform/registration.h"
#include "platform/scene.h"

COMPONENT(FireArmorSkill, FIELDS(), OPERATIONS());

void FireArmorSkill::SetFireArmor(int armorLevel) {
  level = armorLevel;
  FireArmorRoutine();
}
Routine FireArmorSkill::FireArmorRoutine() {
  while (true) {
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
  // Level 20 gives 1.2, which is then multiplied by the fire bonus.
  double factor = (1 + 0.01 * level) * ElementBonusWithEquipment(Element::Fire);
  monster->TakenDamage(hero.GetAmountSkillPower(0).Scaled(factor), away * 800.0f, true, false, nullptr);
}
