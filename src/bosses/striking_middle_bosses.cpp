/*
 * Plays out skills that hit with the enemy's own "SkillBox". Each routine warns on the floor,
 * moves the body by a row of small pushes, and opens the blow with SetAttack for a part of that
 * time. The seconds given to Warn are the sum of the waits up to SetAttack, and its pushes are the
 * sum of the forces that follow, so a change to a wait or a force must be made in both places.
 * EndStrike closes the blow and is also called on a push, death and disabling, since a routine cut
 * short cannot do it.
 */
#include "bosses/striking_middle_bosses.h"
#include <array>
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "platform/bodies/collider.h"
#include "platform/bodies/walls.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/effects.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SpAroundSwingMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SpStampMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SpThreeTimesAttackMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SpBounceMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SpLightningTheifMonsterAction, FIELDS(), OPERATIONS());

void StrikingMonsterAction::Wake() {
  MiddleBossMonsterAction::Wake();
  // The child must exist in the content: every EndStrike goes through this reference.
  skillAttack = Find("SkillBox")->Get<MonsterAttack>();
  skillAttack->SetMonsterInfo(mInfo);
}
void StrikingMonsterAction::ShowStrike(bool on) {
  auto effect = Find("SkillBox/Effect")->Get<Particles>();
  if (on) effect->Play();
  else effect->Stop();
}
void StrikingMonsterAction::SoundStrike() { Find("SkillBox/Effect")->Get<SoundSource>()->Play(); }
void StrikingMonsterAction::EndStrike() {
  skillAttack->UnsetAttack();
  ShowStrike(false);
}
void StrikingMonsterAction::PushPlusOffOption() {
  // Has to be asked first, because SkilledMonsterAction's version clears skillOn.
  if (skillOn) EndStrike();
  MiddleBossMonsterAction::PushPlusOffOption();
}
void StrikingMonsterAction::SetAniDeath() {
  EndStrike();
  MiddleBossMonsterAction::SetAniDeath();
}
void StrikingMonsterAction::Disable() {
  EndStrike();
  MiddleBossMonsterAction::Disable();
}

Routine SpAroundSwingMonsterAction::SkillRoutine() {   // whoever sees its circle has just the time to get out
  // The last 0.2 is the wait in SwingRoutine before its SetAttack. This method is no coroutine
  // itself: it warns at once and hands back the base routine.
  Warn(*skillAttack, 0.6f * aniSpeedFixValue + 0.2f);
  return StrikingMonsterAction::SkillRoutine();
}
Routine SpAroundSwingMonsterAction::SwingRoutine() {
  ShowStrike(true);
  SoundStrike();
  co_await Seconds(0.2f);
  skillAttack->SetAttack();
  // The blow is open for 0.2 seconds only.
  co_await Seconds(0.2f);
  skillAttack->UnsetAttack();
}

// Drawn anew at each decision: in two cases of ten the reach is 0, which means no strike now.
float SpStampMonsterAction::StrikeReach() const { return RandomInt(0, 10) < 8 ? SkillReach() : 0; }
Routine SpStampMonsterAction::SkillRoutine() {
  BeginSkill();
  // 0.3 scaled by the animation speed, then 0.8 and 0.1 unscaled: the waits down to SetAttack.
  Warn(*skillAttack, 0.3f * aniSpeedFixValue + 0.9f);
  co_await Seconds(0.3f * aniSpeedFixValue);
  AimAndFace();
  rig->SetVelocity(vec2(0));
  co_await Seconds(0.8f);
  LetGo();
  SoundStrike();
  co_await Seconds(0.1f);
  ShowStrike(true);
  skillAttack->SetAttack();
  co_await Seconds(0.2f);
  skillAttack->UnsetAttack();
  co_await EndSkill(0.9f);
}

Routine SpThreeTimesAttackMonsterAction::SkillRoutine() {
  // Falls from 950 to 500, together 7250 for one rush.
  auto rush = [](int i) { return static_cast<float>((10 - i) * 50 + 450); };
  BeginSkill();
  co_await Seconds(0.1f * aniSpeedFixValue);
  vec2 way = AimAndFace();
  // Backs away for half a second, scaled, before the first rush.
  for (int i = 0; i < 25; ++i) {
    AddForce(way * (-55 * mulMoveSpeed));
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  for (int strike = 0; strike < 3; ++strike) {
    // The first rush keeps the aim taken before backing off.
    if (strike > 0) way = AimAndFace();
    ani->Replay("StrikeAni");
    // Ten waits of 0.02 and one of 0.05 make the 0.25.
    Warn(*skillAttack, 0.25f * aniSpeedFixValue, way * (Summed(10, rush) * mulMoveSpeed));
    for (int i = 0; i < 10; ++i) {
      AddForce(way * ((5 * i - 65) * mulMoveSpeed));
      co_await Seconds(0.02f * aniSpeedFixValue);
    }
    the<SoundEffectManager>().UseMonsterPowerDashSound();
    co_await Seconds(0.05f * aniSpeedFixValue);
    ShowStrike(true);
    skillAttack->SetAttack();
    for (int i = 0; i < 10; ++i) {
      AddForce(way * (rush(i) * mulMoveSpeed));
      skillAttack->SetAttackDirec(way * 2100.0f + rig->Velocity() * 100.0f);
      co_await Seconds(0.02f * aniSpeedFixValue);
    }
    co_await Seconds(0.3f * aniSpeedFixValue);
    EndStrike();
    // Stops what is left of the rush, so that the next starts from rest and goes as far as its
    // warning says.
    rig->SetVelocity(vec2(0));
  }
  co_await Seconds(0.2f * aniSpeedFixValue);
  co_await EndSkill();
}

// ---- through the room
Routine SpBounceMonsterAction::SkillRoutine() {
  constexpr int pushes = 70;
  // From 730 down to 40 over seventy pushes, so it slows but never pulls back.
  auto dash = [](int i) { return static_cast<float>((35 - i) * 10 + 380); };
  BeginSkill();
  ani->Replay("BounceDashAttackAni");
  co_await Seconds(0.1f * aniSpeedFixValue);
  moveVec = AimAndFace();
  // 35 crouching steps and five of the dash, 0.02 each, make 0.8: the blow opens at i == 5.
  WarnThroughRoom(*skillAttack, 0.8f * aniSpeedFixValue, Summed(pushes, dash) * mulMoveSpeed);
  ShowStrike(true);
  for (int i = 0; i < 35; ++i) {   // crouches
    AddForce(moveVec * ((3 * i - 90) * mulMoveSpeed));
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  SoundStrike();
  for (int i = 0; i < pushes; ++i) {
    StayInRoom(*skillAttack);
    // moveVec is a member and read afresh for each push, so a change of it on the way turns the
    // rest of the dash.
    AddForce(moveVec * (dash(i) * mulMoveSpeed));
    if (i == 5) skillAttack->SetAttack();
    skillAttack->SetAttackDirec(rig->Velocity() * 220.0f);
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  EndStrike();
  co_await Seconds(0.2f * aniSpeedFixValue);
  co_await EndSkill();
}

// ---- from side to side
int SpLightningTheifMonsterAction::FreeSide(vec2 target, int last) const {
  std::vector<int> free;
  for (int side = 0; side < 4; ++side) {
    vec2 place = target + Towards(90.0f * static_cast<float>(side)) * 3.0f;
    const Cells& walls = Walls();
    // The spot and four points 0.6 around it must be free, so that the body does not land in a
    // wall.
    const bool stands = walls.Free(place) && walls.Free(place + vec2(0.6f, 0)) && walls.Free(place - vec2(0.6f, 0)) &&
                        walls.Free(place + vec2(0, 0.6f)) && walls.Free(place - vec2(0, 0.6f));
    // Leaving out the last side makes each hop change place.
    if (stands && side != last) free.push_back(side);
  }
  return free.empty() ? -1 : free[RandomInt(0, static_cast<int>(free.size()))];
}
Routine SpLightningTheifMonsterAction::SkillRoutine() {
  BeginSkill();
  co_await Seconds(0.25f);
  int last = -1;
  vec2 way{0};
  for (int hop = 0; hop < 3; ++hop) {
    if (hop > 0) co_await Seconds(0.3f);
    int side = FreeSide(TargetPoint(), last);
    // With no room for even the first hop last stays -1, and the strike below is left out.
    if (side < 0) break;
    last = side;
    object().SetPosition(TargetPoint() + Towards(90.0f * static_cast<float>(side)) * 3.0f);
    if (auto effect = Find("CastingEffect")) effect->Restart();
    way = AimAndFace();   // he keeps to it
    co_await Seconds(0.1f);
    // One chance in four to strike early: one hop in 1/4 of cases, two in 3/16, all three in 9/16,
    // if there is room.
    if (RandomInt(0, 4) == 0) break;
  }
  if (last >= 0) {
    constexpr int pushes = 6;
    vec2 push = way * ((Stronger() ? 1400 : 1150) * mulMoveSpeed);
    ani->Replay("AttackAni");
    // 0.64 and three pushes of 0.03 make 0.73, when the blow opens at i == 3.
    Warn(*skillAttack, 0.73f * aniSpeedFixValue, push * static_cast<float>(pushes));
    co_await Seconds(0.64f * aniSpeedFixValue);
    DashSound();
    ShowStrike(true);
    for (int i = 0; i < pushes; ++i) {
      AddForce(push);
      // The direction is set once, from the speed reached by then, not followed push by push as in
      // the other dashes.
      if (i == 3) skillAttack->SetAttack(rig->Velocity() * (Stronger() ? 280.0f : 250.0f));
      co_await Seconds(0.03f * aniSpeedFixValue);
    }
    EndStrike();
    co_await Seconds(0.3f * aniSpeedFixValue);
  }
  co_await EndSkill(0.5f);
}
