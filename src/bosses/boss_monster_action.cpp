/*
 * Moves a boss along found paths and lets it strike. MoveToPlayer asks for a path, follows its
 * points and keeps asking as the hero moves; each answer comes through a callback that replaces
 * the path. AttackToPlayer times the strike, but the hit comes from AttackBoxRoutine, which the
 * animation starts through SetAttackBox. Both use attackVec, while moveOn, attackOn and skillOn
 * tell what the boss is busy with.
 */
#include "bosses/boss_monster_action.h"
#include "core/directions.h"
#include "monsters/monster_attack.h"
#include "monsters/monster_manager.h"
#include "platform/bodies/walls.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(BossMonsterAction, FIELDS(attackDist), OPERATIONS(SetAttackBox));
COMPONENT(PlainBossMonsterAction, FIELDS(), OPERATIONS());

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
  // Skips points nearer than 3: with points 1, 2.5 and 4 away it heads for the third. Near the
  // last one it clears moveOn, which ends the loop of MoveToPlayer.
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
  // Aims for the side it comes from: when it heads left, the default 2.1 puts the goal to the
  // hero's right.
  vec2 beside{FindPathAndGetDirec().x < 0 ? attackDist[0] : -attackDist[0], 0};
  for (int step = 0; moveOn; ++step) {
    // Asks at steps 8, 18, 28, so about every 0.4 s, and not while an answer is pending.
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
bool BossMonsterAction::AppearBeside(bool right) {
  auto& rooms = the<MonsterManager>();
  const vec2 toItsWalls(2, 0);   // else it stands on a hero who is near one
  const vec2 low = rooms.GetRoomMinPos(mInfo->nowRoom) - toItsWalls, high = rooms.GetRoomMaxPos(mInfo->nowRoom) + toItsWalls;
  auto free = [&, at = TargetPoint()](bool side) {   // and in its room: a doorway leads out of it
    const vec2 there = at + vec2(side ? 3 : -3, 0);
    return there.x >= low.x && there.x <= high.x && !Walls().Solid(there);
  };
  // Takes the other side if only that is free; with neither free, a random side, just 1 to 2 away.
  if (!free(right)) right = free(!right) ? !right : RandomInt(0, 2) == 1;
  const float far = !free(right) ? RandomFloat(1, 2) : right ? 3 : RandomFloat(2, 3);
  const vec2 beside = TargetPoint() + vec2(right ? far : -far, RandomFloat(-0.5f, 0.5f));
  object().SetPosition(glm::clamp(beside, low, high));
  if (auto effect = Find("CastingEffect")) effect->Restart();
  return right;
}

// ---- its strike
void BossMonsterAction::DrawBack(Pose pose, float seconds) {
  ani->Replay(pose.name);
  // A wind-up of 1.3 s leaves 1.0 s until the blow, so 1.05 / 1.0 plays the strike 5 % faster.
  // seconds must be above 0.
  ani->speed = pose.blow / seconds;
}
Routine BossMonsterAction::AttackToPlayer() {
  Strike strike = StrikeNumbers();
  attackOn = true;
  DrawBack(kStrike, strike.windUp - 0.3f);
  SetSuperArmor(true);
  attackVec = AimAndFace();
  WarnOfStrike(strike.windUp - 0.3f);
  co_await Seconds(strike.windUp);
  SetSuperArmor(false);
  co_await Seconds(strike.rest);
  attackOn = false;
}
void BossMonsterAction::WarnOfStrike(float seconds) const {
  constexpr float lunges = 0.06f;   // before its box is open
  // The 5 stands for the pushes in AttackBoxRoutine, and 0.06 s for its three pauses before the
  // box opens; change them together.
  Warn(*mAttack, seconds + lunges, attackVec * (5 * StrikeNumbers().lunge * mulMoveSpeed));
}
Routine BossMonsterAction::AttackBoxRoutine() {
  Strike strike = StrikeNumbers();
  ani->speed = aniSpeed;
  for (int step = 0; step < 5; ++step) {
    AddForce(attackVec * (strike.lunge * mulMoveSpeed));
    // Opens with the fourth push and stays open for 2 * 0.02 + 0.15 = 0.19 s.
    if (step == 3) mAttack->SetAttack(attackVec * strike.push);
    co_await Seconds(0.02f);
  }
  co_await Seconds(0.15f);
  mAttack->UnsetAttack();
}
void BossMonsterAction::StopAttack() {
  Stop("AttackBoxRoutine");
  // A strike cut off before its blow would otherwise leave the speed of DrawBack behind.
  ani->speed = aniSpeed;
  SkilledMonsterAction::StopAttack();
}
void BossMonsterAction::SetAniHit() {
  // During a strike the hit animation would replace the one that calls SetAttackBox, and the blow
  // would not come.
  if (!moveOn && !attackOn && !skillOn) SkilledMonsterAction::SetAniHit();
}
