/*
 * Runs a stationary gate that keeps sending monsters into its room. CheckPattern looks twice a
 * second whether the hero is in the room and within scanDist, and AttackToPlayer then casts and
 * creates one monster. When the gate falls, DeathRoutine puts a boss in its place and calls
 * DestroyShield on the linked lord, if there is one.
 */
#include "monsters/creation_object.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(CreationObjectMonsterInfo, FIELDS(), OPERATIONS());
COMPONENT(CreationObjectMonsterAction, FIELDS(), OPERATIONS());

void CreationObjectMonsterInfo::Enable() {
  if (isAlive) SetHealthBar();
}
Routine CreationObjectMonsterInfo::DeathRoutine() {
  deathRoutineIng = true;
  EndHitFlash();
  if (healthBar) healthBar->SetActive(false);
  mAction->SetAniDeath();
  // The place is kept across the waits, so the effects and the boss appear where the gate fell.
  vec2 here = object().Position();
  the<EffectManager>().CreateDeathBigMonEffect(here, vec2(1));
  the<MonsterManager>().UnregisterMonster(&object());
  co_await Seconds(0.4f);
  the<EffectManager>().CreateSummonMonsterEffect(here);
  co_await Seconds(0.1f);
  the<MonsterManager>().CreateOtherWorldRandomBossMonster(nowRoom, here);
  co_await Seconds(0.5f);
  if (targetOtherWorldBossMonsterInfo) targetOtherWorldBossMonsterInfo->DestroyShield();
  // Deactivation comes last, after the timed steps that this object's routine still has to run.
  object().SetActive(false);
}

Routine CreationObjectMonsterAction::CheckPattern() {
  patternOn = true;
  co_await Seconds(0.05f);
  while (true) {
    bool here = the<PlayerInfo>().nowPos == mInfo->nowRoom;
    // attackOn keeps a new cast from starting while the last one is still casting or cooling down.
    if (mInfo->isAlive && !attackOn && here && TargetDistance() < scanDist) {
      UpgradeScanDist();
      AttackToPlayer();
    }
    co_await Seconds(0.5f);
  }
}
Routine CreationObjectMonsterAction::AttackToPlayer() {
  constexpr int mostInRoom = 300;
  auto& monsters = the<MonsterManager>();
  attackOn = true;
  // Above 300 monsters the cast is skipped but the cooldown still runs, so the next try comes no
  // sooner.
  if (monsters.GetNowAmountMonsterNum(mInfo->nowRoom) <= mostInRoom) {
    Find("CastingEffect")->Restart();
    co_await Seconds(0.16f * aniSpeedFixValue);
    monsters.CreateOtherWorldMonster(mInfo->nowRoom, Find("Creation")->Position(), RandomInt(0, 100) > 89);
  }
  co_await Seconds(1.6f * aniSpeedFixValue);
  attackOn = false;
}
