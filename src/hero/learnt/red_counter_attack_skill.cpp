/*
 * Stores the damage of the hit and a multiplier for the armour level, then starts the wave of the
 * base class, which asks Damage for each monster.
 */
#include "hero/learnt/red_counter_attack_skill.h"
#include "hero/body/player_info.h"
#include "hero/learnt/element_bonus.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(RedCounterAttackSkill, FIELDS(), OPERATIONS());

void RedCounterAttackSkill::SetManaWave(BigInt dam, int armorLevel) {
  static constexpr struct { double first, step; } bands[] = {{1, 0.04}, {5, 0.16}, {21, 0.8}, {101, 4.8}, {481, 28.8}};
  int band = std::clamp(armorLevel / 100, 0, 4);
  // Level 250 falls in band 2: 21 + 0.8 * 50 = 61. From 400 on the last band goes on.
  lvMul = bands[band].first + bands[band].step * (armorLevel - 100 * band);
  damage = std::move(dam);
  ManaWaveCharSkill::SetManaWave();
}
BigInt RedCounterAttackSkill::Damage() const {
  double factor = lvMul * ElementBonusWithEquipment(Element::Soul);
  // Without stored damage the share of skill power is left out too, so the wave strikes nobody.
  return damage <= 0 ? 0 : damage.Scaled(factor) + the<PlayerInfo>().GetAmountSkillPower(0).Scaled(factor * 0.01);
}
