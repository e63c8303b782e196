/*
 * Hands out pooled objects for arrows, hits, deaths, bullets and skills. Start fills the pools,
 * then a Create method asks Take for a hidden copy, which is placed, scaled and switched on, and
 * passes it its attack values if it needs them. Nothing is handed back by a call: a copy is free
 * again as soon as it is inactive. Pools grow when Take finds none free and lose copies only in
 * Empty. Hit pools differ: they are made on first use and shown through Show, which drops the
 * effect when all copies are busy.
 */
#include "hero/effect_manager.h"
#include "core/directions.h"
#include "hero/arrows/arrow_attack.h"
#include "hero/arrows/arrow_multi_attack.h"
#include "hero/arrows/skill_flame_floor_attack_obj.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/learnt/mana_vestige_char_skill.h"
#include "hero/learnt/skill_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(EffectManager, FIELDS(), OPERATIONS());

// ---- pools
EffectManager::EffectManager() : hits(SkillManager::skillMaxNum) {}
void EffectManager::Start() {
  for (Pool* pool : All()) Fill(*pool, pool->ahead);
  // The loot pools aren't part of All(), so they are filled here by name, and the stage end leaves
  // them to EndLoot.
  for (Pool* pool : {&goldBalls, &vyreBalls, &dropItems}) Fill(*pool, pool->ahead);
  CreateHitEffectPool(SkillName::None);
}
// Adds count copies to those already there instead of filling up to count:
// CreateFlameFloorMinTweny with 5 copies ends at 25. They start hidden, which marks them as free.
void EffectManager::Fill(Pool& pool, int count) {
  auto effects = FindInScene("Effects");
  for (int i = 0; i < count; ++i) {
    pool.copies.push_back(&Copy(pool.path, *effects));
    pool.copies.back()->SetActive(false);
  }
}
// Destroys busy copies too, so whatever is still on the field from this pool vanishes.
void EffectManager::Empty(Pool& pool) {
  for (auto& copy : pool.copies)
    if (copy) copy->Destroy();
  pool.copies.clear();
}
bool EffectManager::Show(Pool& pool, vec2 place) {
  for (auto& copy : pool.copies) {
    if (!copy || copy->Active()) continue;
    copy->SetPosition(place);
    copy->SetActive(true);
    return true;
  }
  return false;
}
Object& EffectManager::Take(Pool& pool, vec2 place, vec2 scale) {
  auto free = std::find_if(pool.copies.begin(), pool.copies.end(), [](auto& copy) { return copy && !copy->Active(); });
  if (free == pool.copies.end()) {
    Fill(pool, 1);
    // The new copy is the last one. The iterator must be taken after Fill, as push_back can move
    // the vector's storage.
    free = pool.copies.end() - 1;
  }
  Object& copy = **free;
  copy.SetPosition(place);
  copy.SetScale(scale);
  // Switched on last, so that the copy is already in place and scaled when it becomes active.
  copy.SetActive(true);
  return copy;
}

// Hides the copies but keeps them for the next stage. Dashes and the hero's own two hit effects
// are marked staysAtStageEnd and play on.
void EffectManager::AllDisableEffectsWithStageEnd() {
  EndLoot();
  auto hide = [](Pool& pool) {
    for (auto& copy : pool.copies)
      if (copy) copy->SetActive(false);
  };
  for (Pool* pool : All())
    if (!pool->staysAtStageEnd) hide(*pool);
  for (Pool& pool : hits) hide(pool);
}

// ---- hits
void EffectManager::CreateHitEffectPool(SkillName skill) {
  Pool& pool = hits.at(static_cast<size_t>(skill));
  // A filled pool is left alone, which lets UseHitEffect call this for each hit.
  if (!pool.copies.empty()) return;
  pool.path = "Prefabs/Skill/" + (skill == SkillName::None ? "Normal" : NameOf(skill)) + "Hit";
  Fill(pool, SkillManager::InfoOf(skill).hitNum);
}
void EffectManager::DestroyHitEffectPool(SkillName skill) {
  // The hits of plain arrows belong to no skill that could be dropped, so their pool stays.
  if (skill != SkillName::None) Empty(hits.at(static_cast<size_t>(skill)));
}
void EffectManager::UseHitEffect(vec2 place, SkillName skill) {
  CreateHitEffectPool(skill);
  // The plain index is in range here, as at() in CreateHitEffectPool has already thrown for one
  // that isn't.
  Show(hits[static_cast<size_t>(skill)], place);
}
void EffectManager::UsePlayerHitEffect(vec2 place) { Show(playerHits, place); }
void EffectManager::UsePlayerArmorHitEffect(vec2 place) { Show(armorHits, place); }
void EffectManager::CreateLevelUpHitEffect(vec2 place) { Take(levelUpHits, place); }

// ---- the hero
void EffectManager::ChangeNormalArrowType(int t) {
  // Without this, setting the same level again would destroy the arrows in flight. A step from 1
  // to 2 still rebuilds the pool, though both use the same prefab.
  if (t == normalArrowType) return;
  normalArrowType = t;
  arrows.path = t > 0 ? "Prefabs/NormalMultiArrow" : "Prefabs/NormalArrow";
  Empty(arrows);
  Fill(arrows, arrows.ahead);
}
void EffectManager::CreateNormalArrow(vec2 place, float angle) {
  Object& arrow = Take(arrows, place);
  arrow.SetAngle(angle);
  // The component on the copy decides between volley and single arrow, not normalArrowType.
  if (auto volley = arrow.Get<ArrowMultiAttack>()) volley->SetAttack(Towards(angle));
  else arrow.Get<ArrowAttack>()->SetAttack(Towards(angle));
}
void EffectManager::CreateDashEffect(vec2 place, bool bRight) { Take(dashes, place, {bRight ? 1 : -1, 1}); }

void EffectManager::CreateManaVestige() { Take(manaVestiges, {0, 0}).Get<ManaVestigeCharSkill>()->SetManaVestige(); }
void EffectManager::ResetCreateManaVestige() {
  // Level 0 drops the pool. Above 0 it is filled only when empty, so repeated calls don't add 20
  // more each time.
  if (the<CharSkillManager>().GetCharSkillLv(CharSkill::ManaVestige) == 0) ReleaseManaVestige();
  else if (manaVestiges.copies.empty()) Fill(manaVestiges, 20);
}
void EffectManager::ReleaseManaVestige() { Empty(manaVestiges); }

// ---- monsters
void EffectManager::CreateDeathMonEffect(vec2 place, vec2 scale) { Take(deaths, place, scale); }
void EffectManager::CreateDeathBigMonEffect(vec2 place, vec2 scale) { Take(bigDeaths, place, scale); }
void EffectManager::CreateDeathBigBigMonEffect(vec2 place, vec2 scale) { Take(bigBigDeaths, place, scale); }
void EffectManager::CreateSummonMonsterEffect(vec2 place) { Take(summons, place); }
void EffectManager::CreateBullet(vec2 place, vec2 direction, const BigInt& damage) {
  Take(bullets, place).Get<Launched<BigInt, vec2>>()->SetAttack(damage, direction);
}
void EffectManager::CreateIceBullet(vec2 place, vec2 direction, const BigInt& damage) {
  Take(iceBullets, place).Get<Launched<BigInt, vec2>>()->SetAttack(damage, direction);
}
void EffectManager::CreatePurpleBullet(vec2 place, vec2 direction, const BigInt& damage) {
  Take(purpleBullets, place).Get<Launched<BigInt, vec2>>()->SetAttack(damage, direction);
}

// ---- weapon skills
void EffectManager::CreateFlameFloorMinTweny() {
  if (flameFloors.copies.size() < 20) Fill(flameFloors, 20);
}
void EffectManager::CreateFlameFloor(vec2 place, BigInt dam, int wn, Ref<SkillArrowAttackedColParent> colParent) {
  Take(flameFloors, place).Get<SkillFlameFloorAttackObj>()->SetAttack(std::move(dam), wn, colParent);
}
// Touches just the burning spots laid by weapon wn; hidden ones and those of other weapons keep
// their state.
void EffectManager::FlameFloorResetCollider(int wn) {
  for (auto& spot : flameFloors.copies) {
    auto fire = spot->Get<SkillFlameFloorAttackObj>();
    if (spot->Active() && fire->nowWeapon == wn) fire->ResetCollider();
  }
}
void EffectManager::CreateStarDropShotObjMinTweny() {
  if (stars.copies.size() < 20) Fill(stars, 20);
}
void EffectManager::CreateStarDropShotObj(vec2 place, BigInt dam, Ref<SkillStarDropShot> dropShot) {
  Take(stars, place).Get<Launched<BigInt, Ref<SkillStarDropShot>>>()->SetAttack(std::move(dam), dropShot);
}
void EffectManager::CreateChristmasShotMinTweny() {
  if (gifts.copies.size() < 25) Fill(gifts, 25);
}
// Mirrored by a negative width; a dir.x of exactly 0 counts as left.
void EffectManager::CreateChristmasShotObj(vec2 place, vec2 dir) { Take(gifts, place, {dir.x > 0 ? 1 : -1, 1}); }
