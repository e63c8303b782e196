/*
 * Carries a turning hit area along with the object it is given. SetAttack arms it and starts
 * AttackRoutine, which moves it step by step; time running out, the loss of that object or a wall
 * leads to AttackEndRoutine, which disarms it and switches it off.
 */
#include "bosses/dark_lord_whirl_ball.h"
#include "core/directions.h"
#include "monsters/monster_attack.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/danger.h"
#include "platform/objects/registration.h"

COMPONENT(DarkLordWhirlBall, FIELDS(), OPERATIONS());

void DarkLordWhirlBall::Arm(bool on) {
  Get<Collider>()->SetOn(on);
  Find("WallChk")->Get<Collider>()->SetOn(on);
  Find("Flight")->SetActive(on);
}
void DarkLordWhirlBall::SetAttack(BigInt dam, float seconds, Ref<Object> around) {
  damage = std::move(dam);
  Find("EndEffect")->SetActive(false);
  Get<Danger>()->Announce(0);
  Arm(true);
  AttackRoutine(seconds, around);
}
Routine DarkLordWhirlBall::AttackRoutine(float seconds, Ref<Object> around) {
  constexpr int round = 24;   // steps
  for (int step = 0; static_cast<float>(step) * kStepSeconds < seconds && around; ++step) {
    // A round is 24 steps of 15 degrees; emptying the list lets the next touch hurt again.
    if (step % round == 0) {
      attackedColList.Clear();
      Get<SoundSource>()->Play();
    }
    if (step % 2 == 0) Get<Collider>()->Rearm();
    object().SetPosition(around->Position());
    object().SetAngle(360.0f / round * static_cast<float>(step % round));
    co_await PhysicsStep();
  }
  AttackEndRoutine();
}
Routine DarkLordWhirlBall::AttackEndRoutine() {
  Arm(false);
  Find("EndEffect")->SetActive(true);
  co_await Seconds(0.7f);
  object().SetActive(false);
}

void DarkLordWhirlBall::TriggerEnter(Collider& other) {
  if (other.Tagged("World") && Runs("AttackRoutine")) {
    // Stopped first, or AttackRoutine would later start the ending a second time. Runs keeps a
    // second wall from doing so.
    Stop("AttackRoutine");
    AttackEndRoutine();
  }
  if (!IsVictim(other)) return;
  // Another touch in the same round passes -1 in place of the damage, but still pushes.
  const bool first = attackedColList.Add(other);
  const vec2 push = Unit(other.object().Position() - object().Position()) * 1500.0f;
  HurtVictim(other, first ? damage : BigInt(-1), push);
}
