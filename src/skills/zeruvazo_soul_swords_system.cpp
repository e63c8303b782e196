/*
 * Keeps a fixed set of swords and runs two endless routines over them: one hangs an inactive
 * sword, the other sends a ready one at the monster the radar gives. The routines share nothing
 * but the swords' own state, active and readyOk. Enable fills every slot before it starts them,
 * because both use the slots without a null check.
 */
#include "skills/zeruvazo_soul_swords_system.h"
#include "core/directions.h"
#include "hero/body/player_radar.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "skills/soul_sword_script.h"

COMPONENT(ZeruvazoSoulSwordsSystem, FIELDS(), OPERATIONS());

static constexpr vec2 kPlaces[] = {{0, 0}, {-0.25f, -0.15f}, {0.25f, -0.15f}, {-0.5f, -0.3f}, {0.5f, -0.3f}};

void ZeruvazoSoulSwordsSystem::Enable() {
  for (auto& sword : soulSwords) {
    Object& copy = Copy("Prefabs/CharSkill/SoulSword", *Find("SoulSwords"));
    copy.SetActive(false);
    sword = copy.Get<SoulSwordScript>();
  }
  CreateSwordCheckRoutine();
  CheckAutoAttack();
}
void ZeruvazoSoulSwordsSystem::Disable() {   // also those in flight
  for (auto& sword : soulSwords)
    if (sword) sword->object().Destroy();
}
Routine ZeruvazoSoulSwordsSystem::CreateSwordCheckRoutine() {
  co_await Seconds(0.6f);
  while (true) {
    // 0.2 s until the next look when no sword is free, 0.8 s after hanging one. If none is sent,
    // the five hang at about 0.6, 1.4, 2.2, 3.0 and 3.8 s.
    float pause = 0.2f;
    for (int i = 0; i < soulSwordMaxNum; ++i) {
      if (soulSwords[i]->object().Active()) continue;
      soulSwords[i]->Hang(*Find("SoulSwords"), kPlaces[i]);
      pause = 0.8f;
      break;
    }
    co_await Seconds(pause);
  }
}
Routine ZeruvazoSoulSwordsSystem::CheckAutoAttack() {
  co_await Seconds(1);
  while (true) {
    auto monster = the<PlayerRadar>().GetMonsterInRadar(0);
    auto target = monster ? monster->Find("HitBox") : nullptr;
    // Counts down while hanging counts up, so the outermost places empty first and the middle one
    // last.
    for (int i = soulSwordMaxNum - 1; target && i >= 0; --i) {
      if (!soulSwords[i]->readyOk || !soulSwords[i]->object().Active()) continue;
      vec2 from = Find("SoulSwords")->Position() + vec2{RandomFloat(-0.5f, 0.5f), RandomFloat(-0.5f, 0.5f)};
      vec2 way = Unit(target->Position() - from);
      // Starts 3 units behind the random point, seen from the target, so the sword passes that
      // point on its way.
      soulSwords[i]->AttackOn(from - way * 3.0f, way);
      break;
    }
    co_await Seconds(0.2f);
  }
}
