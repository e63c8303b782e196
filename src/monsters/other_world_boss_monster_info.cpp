/*
 * Keeps a boss pinned and unhurt while its shield has parts, frees it and starts its pattern when
 * DestroyShield breaks the last one, and from then on caps each hit.
 */
#include "monsters/other_world_boss_monster_info.h"
#include "core/damage_expression.h"
#include "core/stage_manager.h"
#include "monsters/monster_action.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(OtherWorldBossMonsterInfo, FIELDS(), OPERATIONS());

void OtherWorldBossMonsterInfo::ShowParts() {
  for (int part = 0; part < 4; ++part) Find("ShieldCircle/Eff" + std::to_string(part))->SetActive(part < shieldCount);
}
void OtherWorldBossMonsterInfo::SetShield(int parts) {
  shieldCount = parts;
  Get<Body>()->Pin(parts > 0);
  ShowParts();
}
// Calls after the last part do nothing, so the count can't fall below zero.
void OtherWorldBossMonsterInfo::DestroyShield() {
  if (shieldCount == 0) return;
  --shieldCount;
  ShowParts();
  Find("ShieldCircle/DestroyEffect")->Restart();
  if (shieldCount > 0) return;
  Get<Body>()->Pin(false);
  mAction->SetPattern(true);
}

void OtherWorldBossMonsterInfo::TakenDamage(BigInt dam, vec2 direc, bool skill, bool, Ref<Object>) {
  if (shieldCount > 0) {
    the<DamageExpression>().SettingNumbers(object().Position() + vec2(0, monTall), 0, DamageExpression::normal);
    return;
  }
  // With 10000 health at most 200 of a plain hit and 500 of a skill hit are passed on. Freezing
  // and the attacker are not passed on at all.
  BigInt most = maxHP.Scaled(skill ? 0.05 : 0.02);
  BossMonsterInfo::TakenDamage(std::min(dam, most), direc, skill, false, nullptr);
}
