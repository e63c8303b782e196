/*
 * Lets a wounded reaper split, and runs the skills of the scythe and the staff reaper. TakenDamage
 * compares the health left after a hit with the next share and has the manager create a reaper
 * before the base class takes the damage. The scythe's skill is one timed dash beside the hero.
 * The staff decides in DecideWithSkill whether to heal, stand or walk; delayCnt, which its skill
 * sets back to 0, keeps the heals apart. Its group is gathered at a decision, emptied in Disable,
 * and read by Weakest for both the ring and the heal.
 */
#include "bosses/grim_reapers.h"
#include "core/directions.h"
#include "core/stage_manager.h"
#include "monsters/monster_attack.h"
#include "monsters/monster_manager.h"
#include "platform/drawing/danger.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(RedGrimReaperMonsterInfo, FIELDS(girmReaperType), OPERATIONS());
COMPONENT(RedGrimReaperMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(RedGrimReaperBowMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(RedGrimReaperStaffMonsterAction, FIELDS(), OPERATIONS());

void RedGrimReaperMonsterInfo::SetMonster(bool elite, bool haveItem) {
  splitCnt = 0;
  BossMonsterInfo::SetMonster(elite, haveItem);
}
void RedGrimReaperMonsterInfo::TakenDamage(BigInt dam, vec2 direc, bool skill, bool, Ref<Object>) {
  static constexpr double shares[] = {0.75, 0.5, 0.25};
  // One hit splits off one reaper at most, however deep it goes. With 1000 health, a hit from 800
  // to 450 passes both 750 and 500 but counts one step; the next hit, to 440, is below 500 and
  // brings the second. A hit that kills splits nothing.
  if (isAlive && dam > 0 && splitCnt < 3 && curHP - dam > 0 && curHP - dam < maxHP.Scaled(shares[splitCnt])) {
    ++splitCnt;
    the<MonsterManager>().CreateGrimReaperBossMonster(nowRoom, object().Position(), object().Local().scale, girmReaperType);
  }
  BossMonsterInfo::TakenDamage(std::move(dam), direc, skill, false, nullptr);
}

Routine RedGrimReaperMonsterAction::SkillRoutine() {
  BeginSkill();
  co_await Seconds(0.73f);
  AppearBeside(RandomInt(0, 2) == 1);
  vec2 way = AimAndFace();
  // The warning ends when the box opens: 0.35 + 0.5 + 3 pushes of 0.02 make 0.91 s. Its length is
  // the five pushes of 700 summed up. Change either side together with the other.
  Warn(*mAttack, 0.91f, way * (3500 * mulMoveSpeed));
  co_await Seconds(0.35f);
  ani->Replay("QuickAni");
  co_await Seconds(0.5f);
  for (int i = 0; i < 5; ++i) {
    AddForce(way * (700 * mulMoveSpeed));
    if (i == 3) mAttack->SetAttack(way * 3200.0f);
    co_await Seconds(0.02f);
  }
  co_await Seconds(0.15f);
  mAttack->UnsetAttack();
  co_await Seconds(0.5f);
  co_await EndSkill(1.1f, delayCnt);
}

// ---- the healer: runs from a hero who is near, follows one who is far, and stands in between
bool RedGrimReaperStaffMonsterAction::WantsToHeal() const {
  // With attackDist[0] = 2: nearer than 2 it heals from a count of 12 on, if the roll allows; from
  // 2 up to 8 from 6 on, by a roll, and at 11 without one; from 8 on not at all.
  const float far = TargetDistance(), near = attackDist[0];
  if (far < near) return delayCnt >= 12 && RandomInt(0, 10) < 5;
  return far < 4 * near && delayCnt >= 6 && (RandomInt(0, 10) < 6 || delayCnt >= 11);
}
void RedGrimReaperStaffMonsterAction::DecideWithSkill() {
  if (group.empty())   // the three that were there first; what splits off doesn't belong to them
    for (auto& monster : the<MonsterManager>().GetActiveMonsters(mInfo->nowRoom))
      if (auto reaper = monster->Get<RedGrimReaperMonsterInfo>()) group.push_back(reaper);
  const float far = TargetDistance(), near = attackDist[0];
  if (WantsToHeal()) {
    UseSkill();
  } else if (far >= scanDist) {
    StopMoving();
  } else if (!moveOn && (far < near || far >= 4 * near)) {
    // Reached only when too near or too far; in between it stands where it is. moveOn keeps a
    // second walk from starting over the first.
    UpgradeScanDist();
    MoveToPlayer();
  }
}
void RedGrimReaperStaffMonsterAction::PushPlusOffOption() {
  DisableSkill();   // its ring
  BossMonsterAction::PushPlusOffOption();
}
void RedGrimReaperStaffMonsterAction::SetAniDeath() {
  DisableSkill();
  BossMonsterAction::SetAniDeath();
}
void RedGrimReaperStaffMonsterAction::Disable() {
  group.clear();
  BossMonsterAction::Disable();
}
Routine RedGrimReaperStaffMonsterAction::MoveToPlayer() {   // anywhere, but not to the hero
  moveOn = true;
  vec2 goal = InRoom();
  // After 20 new draws it takes the last place, even one near the hero, so a small room can't hold
  // it here. The walk ends within 1 of the goal or after 100 steps, 4 s.
  for (int tries = 0; tries < 20 && glm::distance(goal, TargetPoint()) < 2 * attackDist[0]; ++tries) goal = InRoom();
  for (int step = 0; step < 100 && glm::distance(goal, object().Position()) > 1; ++step) {
    vec2 way = Unit(goal - object().Position());
    FaceTowards(way.x, 0.3f);
    AddForce(way * (750 * mulMoveSpeed));
    co_await Seconds(0.04f);
  }
  moveOn = false;
  SetAniIdle();
}
Ref<MonsterInfo> RedGrimReaperStaffMonsterAction::Weakest() const {
  // Starting with itself means there is an answer even when the others are dead or gone. On equal
  // shares the earlier one stays.
  Ref<MonsterInfo> weakest = mInfo;
  for (auto& reaper : group)
    if (reaper && reaper->isAlive && reaper->GetCurHpPercent() < weakest->GetCurHpPercent()) weakest = reaper;
  return weakest;
}
// A push ends it as long as it wears no armour. A ring follows whom it will heal.
Routine RedGrimReaperStaffMonsterAction::SkillRoutine() {
  constexpr float heals = 3.9f, shown = 2, armored = 0.4f;
  BeginSkill(false);
  delayCnt = 0;   // also for the next one after a push
  co_await Seconds(heals - shown);
  Ref<Object> light = &Throw("Prefabs/HpHealBossMonster", Weakest()->object().Find("HitBox")->Position());
  light->Get<Collider>()->SetOn(false);
  light->Get<Danger>()->Announce(shown, DangerKind::Heals);
  // 20 rounds of 0.1 s. The armour comes on at 0.4 left, for the last four rounds; the extra 0.01
  // in both tests absorbs the rounding of the repeated subtraction.
  for (float left = shown; left > 0.01f; left -= 0.1f) {
    if (left < armored + 0.01f) SetSuperArmor(true);
    // Asked anew in each round: if another reaper drops lower meanwhile, the ring moves over to
    // it.
    light->SetPosition(Weakest()->object().Find("HitBox")->Position());
    co_await Seconds(0.1f);
  }
  Weakest()->HealMonster(0.3);
  light->Get<Collider>()->SetOn(true);
  light->Find("Heal")->Restart();
  co_await Seconds(0.8f);
  co_await EndSkill(1.1f);
  light->SetActive(false);
}
