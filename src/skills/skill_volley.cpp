/*
 * Four ways of shooting a handful of straight arrows, built on the same few steps. Wake ties the
 * arrows to one common hit record, Reset hides them, Place shows one on the bow and Shoot sends it
 * off. The attack routines differ in the places, angles and pauses they use, and they hide the
 * object when the flight time is over. An arrow has to be placed before it is shot, as Place is
 * what makes it active.
 */
#include "skills/skill_volley.h"
#include "core/directions.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "skills/skill_arrow_obj.h"

COMPONENT(SkillDoubleShot, FIELDS(), OPERATIONS());
COMPONENT(SkillMultiShot, FIELDS(), OPERATIONS());
COMPONENT(SkillThreeShot, FIELDS(), OPERATIONS());
COMPONENT(SkillThreeFireShot, FIELDS(), OPERATIONS());

void SkillVolley::Wake() {
  SkillBase::Wake();
  for (int i = 0; i < arrowNum; ++i) {
    auto arrow = Find(std::to_string(i));
    // Done once, as the arrows keep this link; Shoot therefore passes only damage and direction.
    arrow->Get<SkillArrowObj>()->SetColParent(Get<SkillArrowAttackedColParent>());
    arrow->SetActive(false);
  }
}
void SkillVolley::Reset() {
  for (int i = 0; i < arrowNum; ++i) Find(std::to_string(i))->SetActive(false);
  object().SetAngle(0);
  // Moved while the arrows are hidden; Place sets them one by one afterwards.
  object().SetPosition(BowCenter());
}
void SkillVolley::Place(int i, vec2 place, float angle) {
  auto arrow = Find(std::to_string(i));
  arrow->SetPosition(charController->InRoom(place));
  arrow->SetAngle(angle);
  arrow->SetActive(true);
}
void SkillVolley::Shoot(int i, vec2 direction) { Find(std::to_string(i))->Get<SkillArrowObj>()->SetAttack(damage, direction); }
void SkillVolley::PlaySound(float pitch) {
  auto sound = Find("Sound")->Get<SoundSource>();
  // The source keeps its pitch, so it is set at every call, also for the plain 1.
  sound->pitch = pitch;
  sound->Play();
}

Routine SkillDoubleShot::AttackRoutine() {
  Begin(0.5f);
  co_await NextStep();
  Find("StartEffect")->Restart();
  for (int i = 0; i < arrowNum; ++i) {   // the first one flies above the other
    // Raising the angle lifts an arrow that flies right but lowers one that flies left, hence the
    // sign. The first arrow aimed at 0 degrees flies at 2.1, aimed at 180 at 177.9: upwards both
    // times. The aim is read again for the second arrow.
    const float aim = ShotAngle(), up = Towards(aim).x < 0 ? -1.f : 1.f, angle = aim + up * (2.1f - 4.2f * i);
    vec2 ahead = Towards(angle);
    Place(i, BowCenter() + ahead * 0.1f + vec2{0.1f * i, 0.14f - 0.28f * i}, angle);
    Shoot(i, ahead);
    co_await Seconds(0.06f);
  }
  Recoil(-15, 0);
  PlaySound(RandomFloat(0.98f, 1.03f));
  co_await Seconds(0.07f);
  PlaySound(RandomFloat(0.98f, 1.03f));
  co_await Seconds(2.66f);
  object().SetActive(false);
}

Routine SkillMultiShot::AttackRoutine() {
  Begin(0.5f);
  co_await NextStep();
  float aim = ShotAngle();
  vec2 ahead = Towards(aim), aside(-ahead.y, ahead.x);
  // Arrows 0 to 4 stand from -0.2 to 0.2 units across the aim and point from -20 to 20 degrees off
  // it.
  for (int i = 0; i < arrowNum; ++i) Place(i, BowCenter() + aside * (0.1f * i - 0.2f), aim + 10 * i - 20);
  co_await Seconds(0.1f);
  // Uses the aim kept from before the pause, so the arrows fly as they were shown even if the hero
  // has turned since.
  for (int i = 0; i < arrowNum; ++i) Shoot(i, Towards(aim + 10 * i - 20));
  co_await Seconds(0.15f);
  PlaySound();
  Recoil(-30, 0);
  co_await Seconds(2.85f);
  object().SetActive(false);
}

Routine SkillThreeShot::AttackRoutine() {
  Begin(0.65f);
  for (int i = 0; i < arrowNum; ++i) {
    // The second and third arrow start the animation and the aiming over again, before the step
    // that the new angle is read after.
    if (i > 0) {
      PlayAnimation();
      Aim();
    }
    co_await NextStep();
    vec2 ahead = Towards(ShotAngle());
    Place(i, BowCenter() + ahead * 0.2f + vec2{RandomFloat(-0.1f, 0.1f), RandomFloat(-0.1f, 0.1f)}, ShotAngle());
    Shoot(i, ahead);
    co_await Seconds(0.1f);
    PlaySound(RandomFloat(0.98f, 1.04f));
    Recoil(-15, 0);
    co_await Seconds(0.05f);
  }
  co_await Seconds(2.5f);
  object().SetActive(false);
}

Routine SkillThreeFireShot::AttackRoutine() {
  Begin(0.52f, "ChargeShot");
  co_await NextStep();
  // First number along the aim, second across it: an arrowhead with arrow 0 in front and two pairs
  // behind, each pair 0.15 further back and 0.17 further out.
  static constexpr vec2 places[] = {{0.25f, 0}, {0.1f, 0.17f}, {0.1f, -0.17f}, {-0.05f, 0.34f}, {-0.05f, -0.34f}};
  float aim = ShotAngle();
  // Longer than the unit vectors the other volleys pass to Shoot.
  vec2 ahead = Towards(aim), aside(-ahead.y, ahead.x), way = ahead * 1.2f;
  for (int i = 0; i < arrowNum; ++i) {
    Place(i, BowCenter() + ahead * places[i].x + aside * places[i].y, aim);
    co_await Seconds(0.02f);
  }
  co_await Seconds(0.04f);
  Shoot(0, way);
  co_await Seconds(0.05f);
  Shoot(1, way);
  PlaySound();
  co_await Seconds(0.04f);
  Shoot(2, way);
  co_await Seconds(0.06f);
  Recoil(-30, 0);
  // The upper bound is left out, so this is 3 or 4, and 7 - next below is the other: the outer two
  // leave in random order.
  int next = RandomInt(3, 5);
  Shoot(next, way);
  co_await Seconds(0.05f);
  Shoot(7 - next, way);
  co_await Seconds(2.4f);
  object().SetActive(false);
}
