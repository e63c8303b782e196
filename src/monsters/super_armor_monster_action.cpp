/*
 * Shields a monster from pushes and hit animations while its armour is on, and counts the seconds
 * its target spends in range. A push that gets through breaks the running pattern, holds the
 * monster briefly and then starts the pattern for good.
 */
#include "monsters/super_armor_monster_action.h"
#include <algorithm>
#include "core/armor_glow.h"
#include "platform/objects/registration.h"

COMPONENT(SuperArmorMonsterAction, FIELDS(), OPERATIONS());

void SuperArmorMonsterAction::SetSuperArmor(bool on) {
  nowSuperArmor = on;
  if (auto glow = Get<SuperArmorHelper>()) glow->SetSuperArmor(on);
}
void SuperArmorMonsterAction::SetPattern(bool on) {
  if (!on) {
    Stop("DelayCounterRoutine");
    delayCounterOn = false;
    MonsterAction::SetPattern(false);
    return;
  }
  // Without this check a second call would start another counter and the seconds would count
  // double.
  if (!delayCounterOn) DelayCounterRoutine();
  if (specialMonsterFirstPatternOn) MonsterAction::SetPattern(true);
}
Routine SuperArmorMonsterAction::DelayCounterRoutine() {
  delayCounterOn = true;
  delayCnt = 0;
  while (true) {
    // Time out of range pauses the count but doesn't reset it.
    if (TargetDistance() < scanDist) ++delayCnt;
    co_await Seconds(1);
  }
}

void SuperArmorMonsterAction::SetAniHit() {
  if (!nowSuperArmor) MonsterAction::SetAniHit();
}
void SuperArmorMonsterAction::SetAniDeath() {
  SetSuperArmor(false);
  delayCounterOn = false;
  MonsterAction::SetAniDeath();
}
void SuperArmorMonsterAction::Disable() {
  SetSuperArmor(false);
  delayCounterOn = false;
  MonsterAction::Disable();
}

void SuperArmorMonsterAction::PushMonster(vec2 direc) {
  if (!nowSuperArmor) MonsterAction::PushMonster(direc);
}
// A force of 3000 holds it 0.27 seconds; from 24000 on the cap gives 0.41.
float SuperArmorMonsterAction::PushSeconds(float force) const { return 0.25f + 0.02f * std::min(force / 3000, 8.0f); }
Routine SuperArmorMonsterAction::PushRoutine(vec2 force) {
  pushed = true;
  StopMoving();
  StopAttack();
  Stop("CheckPattern");
  patternOn = false;
  PushPlusOffOption();
  rig->SetVelocity(vec2(0));
  AddForce(force * 0.6f);
  co_await Seconds(PushSeconds(glm::length(force)));
  // Must come before SetPattern, which passes the call on to the base only when this is set.
  specialMonsterFirstPatternOn = true;   // a hit wakes it
  SetPattern(true);
  pushed = false;
}
Routine SuperArmorMonsterAction::UpgradeScanDistCount() {
  upScan = true;
  // Doubled from the base distance, so repeated calls don't add up.
  scanDist = baseScanDist * 2;
  co_await Seconds(9);
  upScan = false;
  scanDist = baseScanDist;
}
