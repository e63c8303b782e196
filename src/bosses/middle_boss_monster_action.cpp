/*
 * Moves a middle boss: the run at its target, the dash through the hero, the common course of its
 * skill, and the flight from wall to wall. SkillRoutine takes its numbers from SkillNumbers and
 * calls Gather, Release and LeavesSkill at fixed points, so a boss fills these in and leaves the
 * course alone. The flight rests on moveVec: WarnThroughRoom works out the whole way beforehand,
 * and StayInRoom and ReboundFrom turn the body on it.
 */
#include "bosses/middle_boss_monster_action.h"
#include <algorithm>
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "monsters/monster_attack.h"
#include "monsters/monster_manager.h"
#include "platform/drawing/danger.h"
#include "platform/objects/random.h"
#include "platform/objects/scene.h"

// Rolled anew at each call, so the same distance can be in reach at one decision and out of it at
// the next.
float MiddleBossMonsterAction::StrikeReach() const { return RandomInt(0, 10) < 8 ? 3.5f * mulMoveSpeed : 0; }
// A force of 2800 gives 0.38 s; from 28000 on it stays at 0.56 s.
float MiddleBossMonsterAction::PushSeconds(float force) const { return 0.36f + 0.02f * std::min(force / 2800, 10.0f); }

Routine MiddleBossMonsterAction::MoveToPlayer() {
  moveOn = true;
  // Has no end of its own and leaves moveOn set: it runs until it is stopped from outside.
  while (true) {
    vec2 way = TargetPoint() - pivotTf->Position() + vec2{RandomFloat(-0.5f, 0.5f), RandomFloat(-0.5f, 0.5f)};
    FaceTowards(way.x, 1);
    AddForce(Unit(way) * (ChaseForce() * mulMoveSpeed * aniSpeed));
    co_await Seconds(0.04f);
  }
}

// Draws back, then dashes through the hero, also when it fights somebody else.
Routine MiddleBossMonsterAction::AttackToPlayer() {
  constexpr float kDashes = 4200;   // the pushes below, up to the moment when its box closes
  attackOn = true;
  ani->Replay("LongDelayAttackAni");
  SetSuperArmor(true);
  auto hero = [] { return the<PlayerInfo>().object().Find("Pivot")->Position(); };
  auto warn = [&](vec2 way, float seconds) { Warn(*mAttack, seconds * aniSpeedFixValue, way * (kDashes * mulMoveSpeed)); };
  warn(Unit(hero() - pivotTf->Position()), 0.56f);   // it still aims: who walks now comes out of its way
  co_await Seconds(0.1f * aniSpeedFixValue);
  const vec2 way = AimAndFace(hero());
  // The way is settled from here on. Both warnings end at the fourth push of the dash: 0.3 drawing
  // back, 0.1 waiting and 0.06 pushing make 0.46, and the 0.1 s before it makes the 0.56 above.
  warn(way, 0.46f);
  for (int i = 0; i < 10; ++i) {
    AddForce(way * ((17 - i) * -3.7f * mulMoveSpeed));
    co_await Seconds(0.03f * aniSpeedFixValue);
  }
  co_await Seconds(0.05f * aniSpeedFixValue);
  the<SoundEffectManager>().UseMonsterPowerDashSound();
  co_await Seconds(0.05f * aniSpeedFixValue);
  for (int i = 0; i < 12; ++i) {
    AddForce(way * (((12 - i) * 22 + 320) * mulMoveSpeed));
    if (i == 3) mAttack->SetAttack(way * 2800.0f);
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  mAttack->UnsetAttack();
  co_await Seconds(0.1f * aniSpeedFixValue);
  // The armour goes 0.5 s before attackOn does: in that time it can't begin another attack but is
  // open to pushes.
  SetSuperArmor(false);
  co_await Seconds(0.5f * aniSpeedFixValue);
  attackOn = false;
}

MiddleBossMonsterAction::Skill MiddleBossMonsterAction::ThrowsBall() {
  return {.opening = 0, .pushes = {{500, 0.03f}, {500, 0.03f}, {500, 0.03f}, {500, 0.1f}}, .hold = 0.7f};
}
Routine MiddleBossMonsterAction::SkillRoutine() {
  Skill skill = SkillNumbers();
  BeginSkill();
  co_await Seconds(skill.opening * aniSpeedFixValue);
  vec2 way = AimAndFace();
  Gather(way);
  for (int k = 0; k < 20; ++k) {
    // Back and forth in equal parts, 0.4 s in all. The velocity is cleared afterwards so that the
    // last push doesn't carry it on.
    AddForce(way * ((k % 2 ? 400 : -400) * mulMoveSpeed));
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  rig->SetVelocity(vec2(0));
  LetGo();
  // Runs one round past the last push, so releases may equal the number of pushes: with 4 pushes
  // and 4, it releases after all of them. A greater number would never release.
  for (size_t next = 0; next <= skill.pushes.size(); ++next) {
    if (next == skill.releases) {
      Release(way);
      if (skill.hold > 0) co_await Seconds(skill.hold);
      // Leaves out the remaining pushes and EndSkill too; who returns true has to end the skill
      // itself.
      if (LeavesSkill()) co_return;
    }
    if (next == skill.pushes.size()) break;
    Push push = skill.pushes[next];
    AddForce(way * (push.force * mulMoveSpeed));
    co_await Seconds(push.rest * aniSpeedFixValue);
  }
  co_await EndSkill();
}

// ---- through the room
float MiddleBossMonsterAction::Border(int axis) const {
  constexpr vec2 aside{2, 1};   // of the area where monsters walk: as near to the walls as it comes
  const auto& rooms = the<MonsterManager>();
  return moveVec[axis] < 0 ? (rooms.GetRoomMinPos(mInfo->nowRoom) - aside)[axis] : (rooms.GetRoomMaxPos(mInfo->nowRoom) + aside)[axis];
}
void MiddleBossMonsterAction::WarnThroughRoom(const MonsterAttack& blow, float seconds, float pushes) {
  const vec2 ahead = moveVec, above = blow.object().Position() - object().Position();
  vec2 at = object().Position();
  std::vector<vec2> turns;
  // Follows the way wall by wall: with 10 left and a wall 4 ahead it notes a turn there and goes
  // on with 6. In a corner x turns first, and y follows in a round of length 0. Border reads the
  // sign of moveVec, so moveVec is really turned here and put back at the end.
  for (float left = Flight(pushes); left > 0;) {
    int wall = -1;
    float next = left;
    for (int axis = 0; axis < 2; ++axis)
      if (const float far = moveVec[axis] == 0 ? left : std::max((Border(axis) - at[axis]) / moveVec[axis], 0.f); far < next)
        next = far, wall = axis;
    at += moveVec * next, left -= next;
    turns.push_back(at + above);
    if (wall >= 0) moveVec[wall] = -moveVec[wall];
  }
  moveVec = ahead;
  blow.Get<Danger>()->AnnounceTurns(seconds, std::move(turns));
}
void MiddleBossMonsterAction::StayInRoom(const MonsterAttack& blow) {
  for (int axis = 0; axis < 2; ++axis) {
    if (moveVec[axis] == 0) continue;
    const vec2 at = object().Position();
    // Measured along the way, not straight at the wall: with moveVec (0.6, 0.8) and 3 to the right
    // border this is 5. It's a distance only while moveVec has length 1.
    const float far = (Border(axis) - at[axis]) / moveVec[axis];
    if (far > glm::length(rig->Velocity()) * kStepSeconds * 1.5f) continue;   // not in the next step
    // just there, so that it goes on as it was shown
    object().SetPosition(at + moveVec * std::max(far, 0.f));
    Rebound(axis);
    blow.Get<Danger>()->Turned();
  }
}
void MiddleBossMonsterAction::ReboundFrom(const Collider& other, vec2 point) {
  if (!other.Tagged("World")) return;
  // The greater distance names the wall: met 0.9 to the side and 0.3 above, it turns in x.
  vec2 away = glm::abs(object().Position() + vec2(0, 0.4f) - point);
  Rebound(away.x > away.y ? 0 : 1);   // a wall at its side, or one above or below
}
void MiddleBossMonsterAction::Rebound(int axis) {
  vec2 speed = rig->Velocity();
  // Both turn together: with moveVec alone, the speed it still has would carry it on into the
  // wall.
  moveVec[axis] = -moveVec[axis], speed[axis] = -speed[axis];
  rig->SetVelocity(speed);
  FaceTowards(moveVec.x);
}
vec2 MiddleBossMonsterAction::ThrowPlace(vec2 way, float distance) const {
  auto box = Find("HitBox");
  return (box ? *box : object()).Position() + way * distance;
}
