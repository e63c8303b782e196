/*
 * Runs a shooter that stays in its place: CheckPattern looks for the hero once a second, and
 * AttackToPlayer fires one bullet at him. Health and power come from outside through SetNumbers,
 * and TakenDamage does the whole work of a hit itself.
 */
#include "bosses/purple_shooter.h"
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "platform/drawing/effects.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(PurpleShooterMonsterInfo, FIELDS(), OPERATIONS());
COMPONENT(PurpleShooterMonsterAction, FIELDS(), OPERATIONS());

void PurpleShooterMonsterInfo::SetNumbers(BigInt hp, BigInt attack) {
  Revive(false, false);
  // Written after Revive, so these numbers are the ones that stand when the action starts.
  maxHP = curHP = std::move(hp);
  amountPower = std::move(attack);
  mAction->SetMonsterAction(true);
}
void PurpleShooterMonsterInfo::TakenDamage(BigInt dam, vec2, bool, bool, Ref<Object> attacker) {
  if (!isAlive || dam < 0) return;
  targetObj = attacker;
  Find("HitEff")->Restart();
  the<SoundEffectManager>().UseMonsterHitSound();
  // Only a hit without an attacker can be critical and varies: 1000 becomes 980 to 1020, while 100
  // or less stays exact.
  if (!attacker) {
    dam = MaybeCritical(std::move(dam));
    if (dam > 100) dam = dam.Scaled(RandomFloat(0.98f, 1.02f));
  }
  ShowDamage(dam);
  curHP -= dam;
  if (curHP < 1) return DeadMonster();
  SetHealthBar();
  mAction->UpgradeScanDist();
}

Routine PurpleShooterMonsterAction::CheckPattern() {
  patternOn = true;
  co_await Seconds(0.15f);
  while (true) {
    bool here = the<PlayerInfo>().nowPos == mInfo->nowRoom;
    if (!attackOn && here && glm::distance(object().Position(), the<PlayerInfo>().object().Position()) < scanDist) {
      UpgradeScanDist();
      // Not awaited, so the look-out goes on meanwhile. With aniSpeedFixValue 1.5 a shot takes 1.5
      // s; attackOn makes the look after 1 s pass, and the next shot comes at 2 s.
      AttackToPlayer();
    }
    co_await Seconds(1);
  }
}
Routine PurpleShooterMonsterAction::AttackToPlayer() {
  attackOn = true;
  co_await Seconds(0.4f * aniSpeedFixValue);
  Find("AttackEff")->Restart();
  co_await Seconds(0.1f * aniSpeedFixValue);
  // Aimed only now, half a second into the attack, at where the hero is at this moment.
  vec2 from = Find("HitBox")->Position(), way = Unit(the<PlayerInfo>().object().Find("HitBox")->Position() - from);
  the<SoundEffectManager>().UseMonsterMagicMissileSound();
  the<EffectManager>().CreateBullet(from + way * 0.8f, way, mInfo->amountPower);
  co_await Seconds(0.5f * aniSpeedFixValue);
  attackOn = false;
}
