/*
 * Runs an enemy's skill from decision to recovery. Twice a second CheckPattern lets
 * DecideWithSkill choose between the skill and an ordinary strike, and UseSkill clears the ground
 * before it starts SkillRoutine. skillOn holds further decisions back from BeginSkill until the
 * wait returned by EndSkill is over, or until a push, death or disabling clears it. What is thrown
 * lives in pools keyed by template path and parented to "Effects", so it has to be switched off
 * and destroyed here by hand.
 */
#include "bosses/skilled_monster_action.h"
#include <algorithm>
#include "bosses/enemy_hit_area.h"
#include "hero/body/player_info.h"
#include "monsters/monster_attack.h"
#include "platform/drawing/danger.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SkilledMonsterAction, FIELDS(skillObject, skillObjectNum), OPERATIONS(UseSkill));

// ---- what its skill throws: made once, apart from it, so that it flies on when its owner turns or falls
void SkilledMonsterAction::Wake() {
  SuperArmorMonsterAction::Wake();
  if (skillObject.empty()) return;
  for (int i = 0; i < skillObjectNum; ++i) {
    // The copies wait inactive, and NextSkillObject counts on them: it needs skillObject set and
    // skillObjectNum at least 1, or its modulo would divide by zero.
    pools[skillObject].push_back(&Copy(skillObject, *FindInScene("Effects")));
    pools[skillObject].back()->SetActive(false);
  }
}
void SkilledMonsterAction::Destroyed() {
  for (auto& [path, pool] : pools)
    for (auto& one : pool)
      if (one) one->Destroy();
}
void SkilledMonsterAction::DisableSkill() {
  for (auto& [path, pool] : pools)
    for (auto& one : pool)
      if (one) one->SetActive(false);
  for (auto& area : object().AllInChildren<EnemyHitArea>()) area->object().SetActive(false);
}
void SkilledMonsterAction::LetGo() {
  if (ani->Plays("SkillAni") || ani->Plays("IdleAni")) ani->Play("ReleaseAni");
}
Object& SkilledMonsterAction::NextSkillObject(vec2 place) {
  LetGo();
  auto& thrown = pools[skillObject];
  // Goes round whether or not the copy is still in flight: with three copies the order is 1, 2, 0,
  // and a fourth throw takes back the first.
  turn = (turn + 1) % thrown.size();
  thrown[turn]->SetPosition(place);
  thrown[turn]->Restart();
  return *thrown[turn];
}
Object& SkilledMonsterAction::Throw(const char* path, vec2 place) {
  auto& pool = pools[path];
  // Unlike NextSkillObject this never takes a copy in use; the pool grows instead when none is
  // idle.
  auto free = std::ranges::find_if(pool, [](auto& copy) { return copy && !copy->Active(); });
  if (free == pool.end()) {
    pool.push_back(&Copy(path, *FindInScene("Effects")));
    // push_back may have moved the elements, so the iterator has to be taken anew.
    free = pool.end() - 1;
  }
  (*free)->SetPosition(place);
  (*free)->Restart();
  return **free;
}

void SkilledMonsterAction::Warn(const MonsterAttack& blow, float seconds, vec2 pushes) const {
  blow.Get<Danger>()->Announce(seconds, pushes * Flight(1));
}
// A force acts for one step and leaves a speed of pushes * kStepSeconds; damping wears that down
// over a distance of speed / damping.
float SkilledMonsterAction::Flight(float pushes) const { return pushes * kStepSeconds / rig->damping; }

int SkilledMonsterAction::Thrown(const char* path) const {
  auto pool = pools.find(path);
  return pool == pools.end() ? 0 : static_cast<int>(std::ranges::count_if(pool->second, [](auto& copy) { return copy && copy->Active(); }));
}

// ---- decisions
bool SkilledMonsterAction::SkillIsDue() const {
  // With the default rule nothing happens before 7, then each call succeeds in 40% of cases, and
  // from 11 on in 0.4 + 0.6 * 0.8 = 88%.
  SkillRule rule = Rule();
  return delayCnt >= rule.rest && (RandomInt(0, 10) < rule.chance || (delayCnt >= rule.late && RandomInt(0, 10) < rule.more));
}
Routine SkilledMonsterAction::CheckPattern() {
  patternOn = true;
  co_await NextStep();
  while (true) {
    if (Free() && !skillOn && !Busy()) DecideWithSkill();
    co_await Seconds(0.5f);
  }
}
void SkilledMonsterAction::DecideWithSkill() {
  // SkillIsDue comes last, so the dice are rolled only when the skill could really be used.
  if (TargetDistance() < SkillReach() && SkillServes() && SkillIsDue()) UseSkill();
  else Decide(StrikeReach());
}
void SkilledMonsterAction::UseSkill() {
  if (skillOn) return;
  if (attackOn) StopAttack();
  StopMoving();
  UpgradeScanDist();
  SkillRoutine();
}

// ---- the frame of every skill
static void ShowSkill(const Component& owner, bool on) {
  if (auto effect = owner.Find("SkillOnEffect")) {
    // Off and on again, so that an effect still showing starts over.
    effect->SetActive(false);
    effect->SetActive(on);
  }
}
void SkilledMonsterAction::BeginSkill(bool armored) {
  skillOn = true;
  ShowSkill(*this, true);
  ani->Replay("SkillAni");
  SetSuperArmor(armored);
}
SkilledMonsterAction::SkillEnd SkilledMonsterAction::EndSkill(float rest, int delay) {
  // Armour ends at once but skillOn only when the returned wait resumes, so the result must be
  // awaited, or the enemy would never decide again.
  delayCnt = delay;
  SetSuperArmor(false);
  // If LetGo has already switched to ReleaseAni, that is left to play out.
  if (ani->Plays("SkillAni")) SetAniIdle();
  return {Seconds(rest * aniSpeedFixValue), this};
}
void SkilledMonsterAction::PushPlusOffOption() {
  if (!skillOn) return;
  skillOn = false;
  // The stopped routine never gets to the end of EndSkill, which is why skillOn is cleared by hand
  // above.
  Stop("SkillRoutine");
  SetAniIdle();
  ShowSkill(*this, false);
}
void SkilledMonsterAction::SetAniDeath() {
  skillOn = false;
  for (auto& danger : object().AllInChildren<Danger>()) danger->Withdraw();
  SuperArmorMonsterAction::SetAniDeath();
}
void SkilledMonsterAction::Disable() {
  skillOn = false;
  SuperArmorMonsterAction::Disable();
  // Otherwise what is in flight goes on without its owner; the hero may already be gone here,
  // hence theOrNone.
  if (auto hero = theOrNone<PlayerInfo>(); hero && hero->IsDead()) DisableSkill();
}
