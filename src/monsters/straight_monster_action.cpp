/*
 * Drives a ram as a timed routine: aim, wind up, push in ten force steps, rest. The teleporting
 * variant lets Think choose between the ordinary decision and a jump that ends in the same ram.
 * teleportOn keeps Think out while a jump runs, and StopAttack, Disable and freezing go through
 * EndTeleport, so a broken jump leaves no flag or effect behind.
 */
#include "monsters/straight_monster_action.h"
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "monsters/monster_attack.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(StraightMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(TeleportAndStraightMonsterAction, FIELDS(), OPERATIONS());

Routine StraightMonsterAction::AttackToPlayer() {
  attackOn = true;
  ani->Replay("AttackAni");
  co_await Seconds(0.33f * aniSpeedFixValue);
  // The direction is fixed here, before the second wait, so a target that moves during the wind-up
  // isn't followed.
  vec2 way = AimAndFace() * (aniSpeed * mulMoveSpeed);
  co_await Seconds(0.31f * aniSpeedFixValue);
  the<SoundEffectManager>().UseMonsterPowerDashSound();
  Dash dash = Strength();
  bool elite = mInfo->eliteMonster;
  for (int step = 0; step < 10; ++step) {
    AddForce(way * (elite ? dash.eliteForce : dash.force));
    // The hit is armed at the third step, after the dash has gathered speed, and stays armed until
    // the loop is over.
    if (step == 2) mAttack->SetAttack(way * (elite ? dash.elitePush : dash.push));
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  mAttack->UnsetAttack();
  co_await Seconds(dash.rest * aniSpeedFixValue);
  attackOn = false;
}

// ---- teleporting
bool TeleportAndStraightMonsterAction::WantsToTeleport(float distance) const {
  if (mInfo->eliteMonster) return distance < mulMoveSpeed * 9;
  // Twelve in a hundred thoughts lead to a jump here; an elite in range needs no luck.
  return RandomInt(0, 100) < 12 && distance < mulMoveSpeed * 6.6f;
}
void TeleportAndStraightMonsterAction::Think() {
  if (teleportOn) return;
  if (float distance = TargetDistance(); distance < Reach() || !WantsToTeleport(distance)) return Decide(Reach());
  StopMoving();
  UpgradeScanDist();
  TeleportToPlayer();
}
Routine TeleportAndStraightMonsterAction::TeleportToPlayer() {
  auto& rooms = the<MonsterManager>();
  vec2 low = rooms.GetRoomMinPos(mInfo->nowRoom), high = rooms.GetRoomMaxPos(mInfo->nowRoom), target = TargetPoint();
  // A target more than 2 outside the room's bounds cancels the jump, before any state is set that
  // would need undoing.
  if (glm::clamp(target, low - 2.0f, high + 2.0f) != target) co_return;
  teleportOn = true;
  ani->Replay("SkillAni");
  co_await Seconds(0.5f * aniSpeedFixValue);
  if (auto effect = Find("CastingEffect")) effect->Restart();
  co_await Seconds(0.2f * aniSpeedFixValue);
  vec2 beside = Unit({RandomFloat(-1, 1), RandomFloat(-1, 1)});
  // The target's place is read again after the waits, and the clamp keeps the landing inside the
  // room even when the target stands at its edge.
  object().SetPosition(glm::clamp(TargetPoint() + beside * (mInfo->eliteMonster ? 3.1f : 2.3f), low, high));
  FaceTowards(-beside.x);
  co_await Seconds(0.12f * aniSpeedFixValue);
  // Cleared before the ram starts, so a later EndTeleport returns at once and leaves the ram to
  // the base class.
  teleportOn = false;
  AttackToPlayer();
}
void TeleportAndStraightMonsterAction::EndTeleport() {
  if (!teleportOn) return;
  Stop("TeleportToPlayer");
  if (ani->Plays("SkillAni")) SetAniIdle();
  if (auto effect = Find("CastingEffect")) effect->SetActive(false);
  teleportOn = false;
}
void TeleportAndStraightMonsterAction::StopAttack() {
  EndTeleport();
  MonsterAction::StopAttack();
}
void TeleportAndStraightMonsterAction::Disable() {
  EndTeleport();
  MonsterAction::Disable();
}
void TeleportAndStraightMonsterAction::FrozenMonster(bool on) {
  if (on) EndTeleport();
  MonsterAction::FrozenMonster(on);
}
