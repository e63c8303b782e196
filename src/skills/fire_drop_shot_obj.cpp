/*
 * Times one strike on an area. SetAttack stores the blow and starts AttackRoutine, which opens the
 * collider for a moment; TriggerEnter deals the damage to what is inside. A hit has to pass two
 * lists, the fire's own and the one it shares through colParent.
 */
#include "skills/fire_drop_shot_obj.h"
#include "core/environment_set.h"
#include "hero/effect_manager.h"
#include "items/skill_names.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(FireDropShotObj, FIELDS(), OPERATIONS());

void FireDropShotObj::SetAttack(BigInt dam, vec2 direc, Ref<SkillArrowAttackedColParent> shared) {
  damage = std::move(dam), direcVec = direc, colParent = shared;
  attackedColList.Clear();
  AttackRoutine();
}
Routine FireDropShotObj::AttackRoutine() {
  auto area = Get<Collider>();
  area->SetOn(false);
  // The collider stays off for 0.36 s, hurts for 0.12 s, and the object goes 1 s later, about 1.48
  // s in all.
  co_await Seconds(0.36f);
  EnvironmentSet::ShakeCamera(0);
  Find("Sound")->Get<SoundSource>()->Play();
  area->SetOn(true);
  co_await Seconds(0.12f);
  area->SetOn(false);
  co_await Seconds(1);
  object().SetActive(false);
}
void FireDropShotObj::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  // The own list is asked first, so a monster this fire has already hit isn't added to the shared
  // one again.
  if (!monster || !colParent || !attackedColList.Add(other) || !colParent->Add(other)) return;
  if (RandomInt(0, 2) == 0) the<EffectManager>().UseHitEffect(other.object().Position(), SkillName::FireDropShot);
  monster->Strike(damage, direcVec * 3500.0f, {.skill = true});
}
