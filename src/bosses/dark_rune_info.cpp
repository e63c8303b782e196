/*
 * Gives runes and crystals a life counted in hits instead of damage. SetRune and SetSealMonster
 * revive the object through SetMonster and then add their own effect. Death and Disable both lead
 * to Fallen, where a crystal lifts its seal, and isAlive sees to it that this happens once per
 * life.
 */
#include "bosses/dark_rune_info.h"
#include "bosses/enemy_hit_area.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(CountedMonsterInfo, FIELDS(hits), OPERATIONS());
COMPONENT(DarkRuneInfo, FIELDS(life), OPERATIONS());
COMPONENT(DragonCrystalInfo, FIELDS(), OPERATIONS());

void CountedMonsterInfo::SetMonster(bool, bool) {
  isAlive = true, itemDrop = false;
  maxHP = curHP = hits;
  Find("body")->SetActive(true);
  Find("HitBox")->Get<Collider>()->SetOn(true);
}
void CountedMonsterInfo::TakenDamage(BigInt dam, vec2, bool, bool, Ref<Object>) {
  // Negative damage is no hit, but zero counts as one.
  if (!isAlive || dam < 0) return;
  the<SoundEffectManager>().UseMonsterHitSound();
  // The number shown is the full damage, though a hit of 500 takes one point like a hit of 1.
  ShowDamage(MaybeCritical(std::move(dam)));
  curHP -= 1;
  if (curHP < 1) return DeadMonster();
  SetHealthBar();
  ShowHit(false);
}
void CountedMonsterInfo::DeadMonster() {
  if (!isAlive) return;
  isAlive = false;
  Fallen();
  DeathRoutine();
}
Routine CountedMonsterInfo::DeathRoutine() {
  EndHitFlash();
  if (healthBar) healthBar->SetActive(false);
  Find("HitBox")->Get<Collider>()->SetOn(false);
  Find("body")->SetActive(false);
  if (auto effect = Find("OnEffect")) effect->SetActive(false);
  Find("OffEffect")->Restart();
  co_await Seconds(1.5f);
  object().SetActive(false);
}
void CountedMonsterInfo::Disable() {
  // Covers an object switched off while still standing; after a normal death the flag is already
  // false and Fallen is not repeated.
  if (std::exchange(isAlive, false)) Fallen();
  MonsterInfo::Disable();
}

void DarkRuneInfo::SetRune(const BigInt& power) {
  SetMonster(false, false);
  Find("OffEffect")->SetActive(false);
  Find("OnEffect")->Restart();
  Find("OnEffect")->Get<EnemyHitArea>()->SetAttack(power, vec2(0));
  if (life > 0) LifeRoutine();
}
Routine DarkRuneInfo::LifeRoutine() {
  co_await Seconds(life);
  // Does nothing if hits have already felled the rune, as DeadMonster checks isAlive.
  DeadMonster();
}

void DragonCrystalInfo::SetSealMonster(int type) {
  // Kept so that Fallen lifts the same seal that is set here.
  sealType = type;
  SetMonster(false, false);
  Find("OffEffect")->SetActive(false);
  for (int kind = 1; kind <= 3; ++kind) Find("ImpossibleUse/" + std::to_string(kind))->SetActive(kind == type);
  the<PlayerInfo>().SetSealStatus(type);
}
void DragonCrystalInfo::Fallen() {
  Find("ImpossibleUse")->SetActive(true);
  for (int kind = 1; kind <= 3; ++kind) Find("ImpossibleUse/" + std::to_string(kind))->SetActive(false);
  // Disable can lead here while the scene is ending, and then the hero is left alone.
  if (!SceneEnds()) the<PlayerInfo>().UnsetSealStatus(sealType);
}
