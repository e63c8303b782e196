/*
 * Lets CheckPattern choose twice a second between the boss's skill and the usual Decide, while
 * MoveToPlayer and AttackToPlayer carry out the chase and the strike. skillOn, attackOn and moveOn
 * show what is running. A new skill needs skillOn cleared, which EndSkill doesn't do; EndSkill
 * sets delayCnt back, from which ChoosesSkill reads the rest.
 */
#include "monsters/boss_monster_action.h"
#include "core/directions.h"
#include "monsters/monster_attack.h"
#include "platform/random.h"
#include "platform/registration.h"

COMPONENT(BossMonsterAction, FIELDS(attackDist), OPERATIONS(SetAttackBox));

// ---- decisions
bool BossMonsterAction::ChoosesSkill() const {
  SkillRule rule = Rule();
  if (delayCnt < rule.rest) return false;
  // With the default rule a count of 7 gives 4 in 10. From 11 on a failed roll gets a second one
  // of 8 in 10, together 1 - 0.6 * 0.2 = 0.88.
  return RandomInt(0, 10) < rule.chance || (delayCnt >= rule.late && RandomInt(0, 10) < rule.more);
}
Routine BossMonsterAction::CheckPattern() {
  patternOn = true;
  co_await Seconds(0);
  while (true) {
    if (Free() && !skillOn && !Busy()) {
      if (TargetDistance() < 2 * attackDist[1] && ChoosesSkill()) {
        StopMoving();
        UpgradeScanDist();
        UseSkill();
      } else {
        Decide(2 * attackDist[0]);
      }
    }
    co_await Seconds(0.5f);
  }
}
Routine BossMonsterAction::MoveToPlayer() {
  moveOn = true;
  while (true) {
    vec2 way = TargetPoint() - pivotTf->Position();
    if (glm::length(way) < attackDist[0]) break;
    FaceTowards(way.x, 1);
    AddForce(Unit(way) * (ChaseForce() * mulMoveSpeed));
    co_await Seconds(0.04f);
  }
  moveOn = false;
}

// ---- its strike
Routine BossMonsterAction::AttackToPlayer() {
  Strike strike = StrikeNumbers();
  attackOn = true;
  ani->Replay("AttackAni");
  SetSuperArmor(true);
  attackVec = AimAndFace();
  co_await Seconds(strike.windUp);
  SetSuperArmor(false);
  co_await Seconds(strike.rest);
  attackOn = false;
}
void BossMonsterAction::SetAttackBox() { AttackBoxRoutine(); }
Routine BossMonsterAction::AttackBoxRoutine() {
  Strike strike = StrikeNumbers();
  if (auto effect = Find("AttackEffect")) effect->Restart();
  for (int step = 0; step < 5; ++step) {
    AddForce(attackVec * (strike.lunge * mulMoveSpeed));
    // The blow starts with the fourth push, about 0.06 seconds in, and ends some 0.19 seconds
    // later.
    if (step == 3) mAttack->SetAttack(attackVec * strike.push);
    co_await Seconds(0.02f);
  }
  co_await Seconds(0.15f);
  mAttack->UnsetAttack();
}
void BossMonsterAction::StopAttack() {
  // This routine was started by SetAttackBox, apart from AttackToPlayer, so it is stopped by its
  // own name.
  Stop("AttackBoxRoutine");
  MonsterAction::StopAttack();
}

// ---- its skill
void BossMonsterAction::BeginSkill() {
  skillOn = true;
  if (auto effect = Find("SkillOnEffect")) effect->Restart();
  ani->Replay("SkillAni");
  SetSuperArmor(true);
}
void BossMonsterAction::EndSkill() {
  delayCnt = 0;
  SetSuperArmor(false);
}
void BossMonsterAction::PushPlusOffOption() {
  if (!skillOn) return;
  StopSkill();
  skillOn = false;
  if (auto effect = Find("SkillOnEffect")) effect->SetActive(false);
}

void BossMonsterAction::SetAniHit() {
  // While it walks, strikes or uses its skill, a hit doesn't change its animation.
  if (!moveOn && !attackOn && !skillOn) SuperArmorMonsterAction::SetAniHit();
}
void BossMonsterAction::SetAniDeath() {
  skillOn = false;
  SuperArmorMonsterAction::SetAniDeath();
}
void BossMonsterAction::Disable() {
  skillOn = false;
  SuperArmorMonsterAction::Disable();
}
