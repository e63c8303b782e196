/*
 * Replaces the single jumping bolt of the base class with several parts that leap at the same
 * time. The bolt stays where it struck and looks around once; the number of monsters found fixes
 * how many parts take part. After that the parts' own colliders do the looking, TriggerEnter of
 * the base class gathers what they meet in radar, and Leap shares it out and empties it. This
 * repeats for a fixed number of cycles.
 */
#include "skills/skill_dragon_lightning_shot.h"
#include "core/directions.h"
#include "hero/effect_manager.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SkillDragonLightningShot, FIELDS(), OPERATIONS());

void SkillDragonLightningShot::Reset() {
  SkillChainLightningShot::Reset();
  charController->SetCharacterWeaponRotation();
  for (int i = 0; i < subNum; ++i) {
    Sub(i)->SetLocalPosition({0, 0});
    Sub(i)->SetActive(false);
  }
}

Routine SkillDragonLightningShot::CheckAndSetNextMonsterRoutine() {
  BeginChain();
  Get<Collider>()->SetOn(true);
  for (int step = 0; step < 4; ++step) co_await PhysicsStep();
  Get<Collider>()->SetOn(false);
  CheckRadar();
  // At most subNum, because TriggerEnter trims the radar to maxMonNumInRadar, so each index below
  // has its child.
  int parts = static_cast<int>(radar.size());
  for (int i = 0; i < parts; ++i) {
    Sub(i)->SetActive(true);
    // The parts start to look only in the cycles below, after their first leap.
    Sub(i)->Get<Collider>()->SetOn(false);
  }
  if (parts == 0) the<EffectManager>().UseHitEffect(object().Position(), skill);
  Leap(parts);
  for (int cycle = 0; parts > 0 && cycle < cycles; ++cycle) {
    for (int i = 0; i < parts; ++i) Sub(i)->Get<Collider>()->SetOn(true);
    for (int step = 0; step < 4; ++step) co_await PhysicsStep();
    for (int i = 0; i < parts; ++i) Sub(i)->Get<Collider>()->SetOn(false);
    // Distances are still taken from the bolt, not from the parts, so the monsters nearest to
    // where it split are served first.
    CheckRadar();
    Leap(parts);
  }
  AttackEndRoutine();
}

// Each monster found is struck by the part that is nearest to it and still free.
void SkillDragonLightningShot::Leap(int parts) {
  std::vector<bool> used(parts);
  for (auto& entry : radar) {
    auto monster = entry.hitBox ? LivingMonster(*entry.hitBox) : nullptr;   // another's fall may have taken it along
    if (!monster) continue;
    vec2 place = entry.hitBox->object().Position();
    int nearest = -1;
    for (int i = 0; i < parts; ++i)
      if (!used[i] && (nearest < 0 || glm::distance(Sub(i)->Position(), place) < glm::distance(Sub(nearest)->Position(), place)))
        nearest = i;
    // Later looks can find more monsters than there are parts. Those left over are dropped with
    // the radar and have to be found again.
    if (nearest < 0) break;
    used[nearest] = true;
    // Taken before the part is moved; afterwards the difference would be zero.
    vec2 way = Unit(place - Sub(nearest)->Position());
    Sub(nearest)->SetPosition(place);
    Sub(nearest)->Find("Look")->Restart();
    // With maxStrikes 1 this entry alone makes MayStrike refuse the hit box for the rest of the
    // shot.
    strikes.push_back({entry.hitBox, 1});
    Strike(*monster, *entry.hitBox, damage, way * push, false);
  }
  if (!radar.empty()) Find("Sound1")->Get<SoundSource>()->Play();
  radar.clear();
}
