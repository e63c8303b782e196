#include "bosses/boss_monster_action.h"
#include "core/directions.h"
#include "monsters/monster_attack.h"
#include "monsters/monster_manager.h"
#include "platform/bodies/walls.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(BossMonsterAction, FIELDS(attackDist, skillObject, skillObjectNum), OPERATIONS(SetAttackBox));

// ---- its way around walls
void BossMonsterAction::FindPath(vec2 to) {
  seeking = true;
  RequestPath(*this, pivotTf->Position(), to, [this](const Path& found) {
    seeking = false;
    if (!found.error) path = found.points, currentWaypoint = 0;   // else the last one still serves
  });
}
vec2 BossMonsterAction::FindPathAndGetDirec() {
  constexpr float reached = 3;
  if (path.empty()) return vec2(0);
  vec2 from = pivotTf->Position();
  while (glm::distance(path[currentWaypoint], from) < reached) {
    if (currentWaypoint + 1 == path.size()) {
      moveOn = false;   // it has arrived
      break;
    }
    ++currentWaypoint;
  }
  return path[currentWaypoint] - from;
}
Routine BossMonsterAction::MoveToPlayer() {
  moveOn = true;
  FindPath(TargetPoint());
  vec2 beside{FindPathAndGetDirec().x < 0 ? attackDist[0] : -attackDist[0], 0};
  for (int step = 0; moveOn; ++step) {
    if (step % 10 == 8 && !seeking) FindPath(TargetPoint() + beside);
    vec2 way = FindPathAndGetDirec();
    if (Unit(way) == vec2(0)) break;
    FaceTowards(way.x, 1);
    AddForce(Unit(way) * (ChaseForce() * mulMoveSpeed));
    co_await Seconds(0.04f);
  }
  moveOn = false;
  SetAniIdle();
}

vec2 BossMonsterAction::InRoom(float fromLeft, float fromRight) const {
  vec2 low = the<MonsterManager>().GetRoomMinPos(mInfo->nowRoom), high = the<MonsterManager>().GetRoomMaxPos(mInfo->nowRoom);
  return {RandomFloat(low.x + fromLeft, high.x - fromRight), RandomFloat(low.y, high.y)};
}

// ---- its strike
Routine BossMonsterAction::AttackToPlayer() {
  Strike strike = StrikeNumbers();
  attackOn = true;
  ani->Replay("AttackAni");
  SetSuperArmor(true);
  attackVec = AimAndFace();
  Warn(*mAttack, 1.11f, attackVec * (5 * strike.lunge * mulMoveSpeed));
  co_await Seconds(strike.windUp);
  SetSuperArmor(false);
  co_await Seconds(strike.rest);
  attackOn = false;
}
Routine BossMonsterAction::AttackBoxRoutine() {
  Strike strike = StrikeNumbers();
  if (auto effect = Find("AttackEffect")) effect->Restart();
  for (int step = 0; step < 5; ++step) {
    AddForce(attackVec * (strike.lunge * mulMoveSpeed));
    if (step == 3) mAttack->SetAttack(attackVec * strike.push);
    co_await Seconds(0.02f);
  }
  co_await Seconds(0.15f);
  mAttack->UnsetAttack();
}
void BossMonsterAction::StopAttack() {
  Stop("AttackBoxRoutine");
  SkilledMonsterAction::StopAttack();
}
void BossMonsterAction::SetAniHit() {
  if (!moveOn && !attackOn && !skillOn) SkilledMonsterAction::SetAniHit();
}
