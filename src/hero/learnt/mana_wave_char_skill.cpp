/*
 * Opens the area for 0.2 s and strikes the living monsters that it reports in that time, pushing
 * them away from the hero. Timing, shake and push are the same code for all waves, while the
 * virtual Damage lets a derived one bring its own amount.
 */
#include "hero/learnt/mana_wave_char_skill.h"
#include "core/directions.h"
#include "core/environment_set.h"
#include "hero/body/player_info.h"
#include "hero/learnt/element_bonus.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(ManaWaveCharSkill, FIELDS(), OPERATIONS());

Routine ManaWaveCharSkill::ManaWaveRoutine() {
  auto area = Get<Collider>();
  area->SetOn(false);
  co_await Seconds(0.05f);
  EnvironmentSet::ShakeCamera(kind.shake);
  area->SetOn(true);
  co_await Seconds(0.2f);
  area->SetOn(false);
  // The object stays for the rest of its effect, 0.95 s in all.
  co_await Seconds(0.7f);
  object().SetActive(false);
}
void ManaWaveCharSkill::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  BigInt damage = Damage();
  // An amount of 0 or less means no strike and no push either.
  if (!monster || damage <= 0) return;
  vec2 away = Unit(other.object().Position() - the<PlayerInfo>().object().Position());
  monster->Strike(damage, away * kind.push, {.skill = true});
}
BigInt ManaWaveCharSkill::Damage() const { return the<PlayerInfo>().GetAmountSkillPower(0).Scaled(ElementBonus(Element::Soul) * 4); }
