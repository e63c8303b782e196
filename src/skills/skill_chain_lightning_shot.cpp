/*
 * Shoots a bolt that, on its first hit or at a wall, turns its own collider into a wide search
 * area. From then on TriggerEnter no longer strikes but fills radar, and
 * CheckAndSetNextMonsterRoutine reads radar after each look and moves the bolt; the chaining flag
 * decides which of the two a contact means. strikes counts the hits on each hit box through the
 * whole shot and so limits how often it is taken. The end of a shot leaves both lists filled, so
 * Reset has to run before the next one.
 */
#include "skills/skill_chain_lightning_shot.h"
#include "core/directions.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"

COMPONENT(SkillChainLightningShot, FIELDS(reach, firstPush, push, maxMonNumInRadar, maxChainNum, maxStrikes, lookSteps, pushesAlongJump),
          OPERATIONS());

void SkillChainLightningShot::Reset() {
  chaining = false;
  radar.clear();
  strikes.clear();
  Get<Collider>()->SetOn(false);
  Find("WallChk")->Get<Collider>()->SetOn(false);
  Find("BaseEffect")->SetActive(false);
  Find("StartEffect")->SetActive(false);
}

Routine SkillChainLightningShot::AttackRoutine() {
  auto body = Get<Body>();
  Begin(0.5f);
  co_await NextStep();
  direcVec = StandBeforeBow(0.1f);
  Find("BaseEffect")->SetActive(true);
  // Draws the bolt back for 0.1 seconds, about 0.17 units, before it is let go.
  body->SetVelocity(direcVec * -1.65f);
  co_await Seconds(0.1f);
  body->SetVelocity({0, 0});
  Find("WallChk")->Get<Collider>()->SetOn(true);
  co_await Seconds(0.05f);
  Launch(80);
  co_await Seconds(0.3f);
  // Reached only if nothing was struck in these 0.3 seconds, because BeginChain stops this
  // routine.
  AttackEndRoutine();
}
void SkillChainLightningShot::Launch(float speed) {
  Find("Sound0")->Get<SoundSource>()->Play();
  Find("StartEffect")->SetActive(true);
  Get<Collider>()->SetRadius(0.4f);
  Get<Collider>()->SetOn(true);
  Get<Body>()->SetVelocity(direcVec * speed);
  Recoil(-30, 0);
}

void SkillChainLightningShot::TriggerEnter(Collider& other) {
  if (other.Tagged("World") && !chaining) {   // a wall stops it only if it still touches it a moment later
    if (Runs("DoubleWallChkRoutine")) CheckAndSetNextMonsterRoutine();
    else DoubleWallChkRoutine();
    return;
  }
  auto monster = LivingMonster(other);
  if (!monster || !MayStrike(other)) return;
  if (!chaining) {
    CountStrike(other);
    Strike(*monster, other, damage, direcVec * firstPush, false);
    CheckAndSetNextMonsterRoutine();
    return;
  }
  // A monster with several hit boxes takes only one place in the radar.
  for (auto& known : radar)
    if (known.hitBox && LivingMonster(*known.hitBox) == monster) return;
  radar.push_back({&other, 0});
  CheckRadar();
  // CheckRadar has just sorted the list, so the last entry is the farthest. With monsters at 1, 2,
  // 3, 4 and 5 and a new one at 2.5, the one at 5 goes.
  if (static_cast<int>(radar.size()) > maxMonNumInRadar) radar.pop_back();
}
Routine SkillChainLightningShot::DoubleWallChkRoutine() {
  auto probe = Find("WallChk")->Get<Collider>();
  // Switching the probe off and on makes a wall that it still touches report again. The two steps
  // after that keep this routine running, which is how TriggerEnter knows the second report from
  // the first.
  probe->SetOn(false);
  co_await PhysicsStep();
  probe->SetOn(true);
  co_await PhysicsStep();
  co_await PhysicsStep();
}

void SkillChainLightningShot::CheckRadar() {
  // Must come first, since the next line reads the position of each hit box that is left.
  std::erase_if(radar, [](auto& entry) { return !entry.hitBox || !LivingMonster(*entry.hitBox); });
  for (auto& entry : radar) entry.distance = glm::distance(entry.hitBox->object().Position(), object().Position());
  std::stable_sort(radar.begin(), radar.end(), [](auto& a, auto& b) { return a.distance < b.distance; });
}
int SkillChainLightningShot::StrikesOn(Collider& hitBox) const {
  for (auto& [struck, count] : strikes)
    if (struck.get() == &hitBox) return count;
  return 0;
}
void SkillChainLightningShot::CountStrike(Collider& hitBox) {
  for (auto& [struck, count] : strikes)
    if (struck.get() == &hitBox) {
      ++count;
      return;
    }
  strikes.push_back({&hitBox, 1});
}

void SkillChainLightningShot::BeginChain() {
  // Otherwise its timer would run out and end the shot in the middle of the chain.
  Stop("AttackRoutine");
  Stop("DoubleWallChkRoutine");
  chaining = true;
  LeaveWall(object(), direcVec);
  Get<Body>()->SetVelocity({0, 0});
  Find("WallChk")->Get<Collider>()->SetOn(false);
  Get<Collider>()->SetOn(false);
  Get<Collider>()->SetRadius(reach);
}
Routine SkillChainLightningShot::CheckAndSetNextMonsterRoutine() {
  auto area = Get<Collider>();
  // Null when a wall began the chain, so the first jump then never waits.
  Ref<Collider> last = strikes.empty() ? nullptr : strikes.back().first;
  BeginChain();
  for (int jump = 0; jump < maxChainNum; ++jump) {
    area->SetOn(true);
    for (int step = 0; step < lookSteps; ++step) co_await PhysicsStep();
    area->SetOn(false);
    CheckRadar();
    if (radar.empty()) break;
    Ref<Collider> next = radar.back().hitBox;
    // The same monster twice running means that no other is farther away; the short wait keeps the
    // strikes apart. It may die meanwhile, so it is looked up again below.
    if (next == last) co_await Seconds(0.06f);
    last = next;
    auto monster = next ? LivingMonster(*next) : nullptr;
    if (!monster) continue;
    vec2 place = next->object().Position(), way = pushesAlongJump ? Unit(place - object().Position()) : direcVec;
    // The first strike leaves a monster in the radar, a later one removes it. It comes back only
    // through TriggerEnter, where MayStrike checks the count: with maxStrikes 3 it can return
    // after the second strike but not after the third.
    if (StrikesOn(*next) > 0) radar.pop_back();   // it must be found again
    CountStrike(*next);
    object().SetPosition(place);
    monster->Strike(damage, way * push, {.skill = true, .freezes = freezes});
    auto sound = Find("Sound1")->Get<SoundSource>();
    sound->pitch = RandomFloat(0.98f, 1.03f);
    sound->Play();
  }
  AttackEndRoutine();
}

Routine SkillChainLightningShot::AttackEndRoutine() {
  chaining = false;
  Get<Collider>()->SetOn(false);
  Get<Body>()->SetVelocity({0, 0});
  Find("BaseEffect")->SetActive(false);
  co_await Seconds(1.5f);
  object().SetActive(false);
}
