/*
 * Runs an enemy's decisions, movement and ramming attack as routines that are started by call and
 * stopped by name. CheckPattern loops and, while the monster is Free, thinks; Decide then starts
 * AttackToPlayer or MoveToPlayer, or stops the movement. The flags attackOn, moveOn, pushed and
 * patternOn tell the other methods what is running. A routine that is stopped doesn't reach its
 * last lines, so whoever stops one must also reset its flags and close the attack box.
 */
#include "monsters/monster_action.h"
#include <algorithm>
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "monsters/monster_attack.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(MonsterAction, FIELDS(baseScanDist, mulMoveSpeed, baseSpriteDirec), OPERATIONS());

void MonsterAction::Wake() {
  pivotTf = Find("Pivot");
  if (!pivotTf) pivotTf = &object();
  rig = Get<Body>();
  ani = GetInChildren<Animator>();
  mInfo = Get<MonsterInfo>();
  if (auto box = Find("AttackBox")) mAttack = box->Get<MonsterAttack>();
  if (rig) mulMoveMass = rig->mass;
}
void MonsterAction::Disable() {
  if (attackOn) StopAttack();
  attackOn = moveOn = pushed = patternOn = false;
}

// ---- switched on and off from outside
void MonsterAction::SetMonsterAction(bool on) {
  scanDist = baseScanDist;
  if (!on) {
    StopAll();
    attackOn = moveOn = pushed = patternOn = upScan = upScanMax = false;
    return;
  }
  // The attack box ignores everything it touches until it knows its owner.
  if (mAttack) mAttack->SetMonsterInfo(mInfo);
  SetAniIdle();
  // A loop left from before would think alongside the new one.
  Stop("CheckPattern");
  CheckPattern();
}
void MonsterAction::SetPattern(bool on) {
  if (on) {
    if (!patternOn && !mInfo->frozenStatus) CheckPattern();
    return;
  }
  if (moveOn || attackOn) {
    StopMoving();
    StopAttack();
    SetAniIdle();
  }
  pushed = false;
  Stop("CheckPattern");
  patternOn = false;
}
void MonsterAction::SpecialMonsterPatternOn() {
  if (specialMonsterFirstPatternOn) return;
  specialMonsterFirstPatternOn = true;
  if (!patternOn) SetPattern(true);
}
void MonsterAction::SetAniPlaySpeed(float speed) {
  if (speed <= 0) return;
  // At speed 2 the factor is 0.5, so the wait of 0.33 seconds before aiming becomes 0.165. Zero is
  // refused above because of this division.
  aniSpeed = speed, aniSpeedFixValue = 1 / speed;
  if (ani) ani->speed = speed;
}
void MonsterAction::SetAniDeath() {
  // isAlive must be cleared before this is called, or nothing happens.
  if (mInfo->isAlive) return;
  StopAttack();
  StopAll();
  // StopAll also cut the scan routines before they could restore these values.
  moveOn = pushed = patternOn = upScan = upScanMax = false;
  scanDist = baseScanDist;
  ani->Play("DeathAni");
}

// ---- its target
vec2 MonsterAction::TargetPoint() const {
  auto target = mInfo->GetTargetObj();
  return target ? target->Position() : the<PlayerInfo>().object().Find("Pivot")->Position();
}
float MonsterAction::TargetDistance() const { return glm::distance(object().Position(), TargetPoint()); }

// ---- decisions
Routine MonsterAction::CheckPattern() {
  patternOn = true;
  co_await Seconds(FirstThought());
  while (true) {
    if (Free()) Think();
    co_await Seconds(0.5f);
  }
}
void MonsterAction::Decide(float reach) {
  float distance = TargetDistance();
  // With reach 2 and scanDist 8, a target at 1.5 is attacked, one at 5 approached and one at 9
  // left alone. Starting to move raises scanDist to 12 for a while, so the target must get further
  // away to be lost than to be noticed.
  if (distance < reach) {
    Attack();
  } else if (distance >= scanDist && !Follows()) {
    StopMoving();
  } else if (!moveOn) {
    UpgradeScanDist();
    MoveToPlayer();
  }
}
void MonsterAction::Attack() {
  StopMoving();
  UpgradeScanDist();
  AttackToPlayer();
}
void MonsterAction::StopMoving() {
  Stop("MoveToPlayer");
  moveOn = false;
}
void MonsterAction::StopAttack() {
  Stop("AttackToPlayer");
  attackOn = false;
  // The stopped routine may have left the box open.
  if (mAttack) mAttack->UnsetAttack();
}

Routine MonsterAction::MoveToPlayer() {
  moveOn = true;
  while (true) {
    vec2 way = TargetPoint() - pivotTf->Position() + vec2{RandomFloat(-0.5f, 0.5f), RandomFloat(-0.5f, 0.5f)};
    // The dead zone of 1 keeps the random half unit in way from turning the sprite back and forth
    // when the target is nearly straight above or below.
    FaceTowards(way.x, 1);
    // A follower with scanDist 8 and its target at 58 gets 1 + 0.02 * 50 = 2, twice the force.
    float hurry = Follows() ? 1 + 0.02f * std::max(TargetDistance() - scanDist, 0.f) : 1;
    AddForce(Unit(way) * (150 * aniSpeed * aniSpeed * mulMoveSpeed * hurry));
    co_await Seconds(0.05f);
  }
}

Routine MonsterAction::AttackToPlayer() {
  attackOn = true;
  ani->Replay("AttackAni");
  co_await Seconds(0.33f * aniSpeedFixValue);
  // The direction is fixed here, 0.31 seconds before the dash at normal speed, so the target can
  // still step aside.
  vec2 way = AimAndFace();
  co_await Seconds(0.31f * aniSpeedFixValue);
  DashSound();
  for (int step = 0; step < 6; ++step) {
    AddForce(way * (385 * aniSpeed * mulMoveSpeed));
    // The box opens with the third of six pushes and closes after the last. This version needs an
    // AttackBox, as mAttack isn't checked here.
    if (step == 2) mAttack->SetAttack(way * (1300 * aniSpeed * mulMoveSpeed));
    co_await Seconds(0.03f * aniSpeedFixValue);
  }
  mAttack->UnsetAttack();
  // attackOn stays set during this rest, which keeps Free false and holds back the next decision.
  co_await Seconds(0.6f * aniSpeedFixValue);
  attackOn = false;
}
void MonsterAction::DashSound() {
  // Shared by all monsters, so several dashing within 0.05 seconds make one sound.
  static double soundAt = -1;
  if (std::abs(GameTime() - soundAt) > 0.05) {
    the<SoundEffectManager>().UseMonsterDashSound();
    soundAt = GameTime();
  }
}
vec2 MonsterAction::AimAndFace(vec2 at) {
  vec2 way = at - pivotTf->Position();
  if (Unit(way) == vec2(0)) return Unit({RandomFloat(-1, 1), RandomFloat(-1, 1)});
  FaceTowards(way.x);
  return Unit(way);
}

// ---- facing. bLeft: as it is drawn
void MonsterAction::FaceTowards(float x, float deadZone) {
  if (baseSpriteDirec == 0 || std::abs(x) <= deadZone) return;
  // Drawn facing left (-1) with x = -3, both sides are true and the sprite stays as drawn; x = 3
  // mirrors it.
  Flip((x < 0) == (baseSpriteDirec < 0));
}
void MonsterAction::Flip(bool bLeft) {
  vec2 scale = object().Local().scale;
  object().SetScale({bLeft ? std::abs(scale.x) : -std::abs(scale.x), scale.y});
  if (auto bar = Find("HealthBar")) {   // stays as it was
    vec2 place = bar->Local().position, size = bar->Local().scale;
    // The bar is mirrored along with its parent; the same sign on its own scale and the opposite
    // one on its x cancel that out.
    bar->SetScale({bLeft ? std::abs(size.x) : -std::abs(size.x), size.y});
    bar->SetLocalPosition({bLeft ? -std::abs(place.x) : std::abs(place.x), place.y});
  }
}

// ---- what is done to it
void MonsterAction::PushMonster(vec2 direc) {
  // The end of an earlier push would otherwise clear pushed in the middle of the new one.
  Stop("PushRoutine");
  PushRoutine(direc);
}
Routine MonsterAction::PushRoutine(vec2 force) {
  pushed = true;
  StopMoving();
  StopAttack();
  AddForce(force);
  co_await Seconds(0.25f);
  pushed = false;
}
void MonsterAction::FrozenMonster(bool on) {
  if (!mInfo->isAlive) return;
  if (!on) {
    // SetPattern refuses while frozenStatus is set, so the caller has to clear that first.
    SetPattern(true);
    return;
  }
  ani->Play("FrozenAni");
  StopAttack();
  StopMoving();
  Stop("CheckPattern");
  patternOn = false;
}

// ---- how far it notices
void MonsterAction::UpgradeScanDist() {
  // The shorter upgrade would pull scanDist down from 999 to 1.5 times the base.
  if (upScanMax) return;
  Stop("UpgradeScanDistCount");
  UpgradeScanDistCount();
}
Routine MonsterAction::UpgradeScanDistCount() {
  upScan = true;
  scanDist = baseScanDist * 1.5f;
  co_await Seconds(7.5f);
  upScan = false;
  scanDist = baseScanDist;
}
void MonsterAction::UpgradeForceScanDistMaxUp() {
  Stop("UpgradeScanDistMaxRoutine");
  // Left running, this count would reset scanDist to the base before the longer time is over.
  Stop("UpgradeScanDistCount");
  UpgradeScanDistMaxRoutine();
}
Routine MonsterAction::UpgradeScanDistMaxRoutine() {
  upScanMax = true;
  scanDist = 999;
  co_await Seconds(RandomFloat(7, 10));
  upScanMax = false;
  scanDist = baseScanDist;
}
