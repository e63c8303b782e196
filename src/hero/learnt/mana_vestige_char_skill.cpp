/*
 * Throws a vestige away from its target and then bends its way back with a force every 0.05 s.
 * SetManaVestige places and kicks it, MoveToTarget steers it, and a living monster or the world
 * ends the flight through EndRoutine. The colliders are on only between the launch and the hit.
 */
#include "hero/learnt/mana_vestige_char_skill.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "hero/body/player_radar.h"
#include "platform/bodies/collider.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(ManaVestigeCharSkill, FIELDS(), OPERATIONS());

void ManaVestigeCharSkill::SetColliders(bool on) {
  Get<Collider>()->SetOn(on);
  Find("WallChk")->Get<Collider>()->SetOn(on);
}

void ManaVestigeCharSkill::SetManaVestige() {
  auto target = the<PlayerRadar>().GetMonsterInRadar(0);
  if (!target) {
    object().SetActive(false);
    return;
  }
  if (auto hitBox = target->Find("HitBox")) target = hitBox;
  SetColliders(false);
  Find("AttackEffect")->SetActive(true);
  Find("BeAttackedEffect")->SetActive(false);

  vec2 hero = the<PlayerInfo>().object().Position(), ahead = Unit(target->Position() - hero);
  object().SetPosition(hero - ahead * 0.25f);
  // Each axis gets its own random blend of 0.1 and the way ahead, so the launches spread: ahead
  // (1, 0) with shares of 0.5 gives (0.55, 0.05) before Unit. The minus sign below turns the kick
  // away from the monster.
  vec2 kick = Unit(glm::mix(vec2(0.1f), ahead, vec2{RandomFloat(0, 1), RandomFloat(0, 1)}));
  Get<Body>()->AddForce(-kick * RandomFloat(550, 600));
  MoveToTarget(target);
}

Routine ManaVestigeCharSkill::MoveToTarget(Ref<Object> target) {
  auto body = Get<Body>();
  vec2 steering(0);
  co_await Seconds(0.1f);
  for (int step = 0;; ++step) {
    // That is 0.3 s after the launch; until then it can touch neither the world nor a monster
    // beside the hero.
    if (step == 4) SetColliders(true);
    // Without a target the last steering stays in force.
    if (target) {
      vec2 way = target->Position() - object().Position();
      if (glm::length(way) < 0.5f) target = nullptr;   // flies on the way it goes
      else steering = Unit(way) * 280.0f;
    }
    // The damping leaves about 46% of the old velocity after three steps, so the force can turn
    // the flight instead of sending it around the target.
    body->SetVelocity(body->Velocity() * 0.77f);
    body->AddForce(steering);
    co_await Seconds(0.05f);
  }
}

void ManaVestigeCharSkill::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  // This counts as a plain attack: attack power, no element bonus and no skill flag.
  if (monster) monster->Strike(the<PlayerInfo>().GetAmountAttackPower(0) * 2);
  if (monster || other.Tagged("World")) EndRoutine();
}
Routine ManaVestigeCharSkill::EndRoutine() {
  Stop("MoveToTarget");
  SetColliders(false);
  Get<Body>()->SetVelocity({0, 0});
  Find("AttackEffect")->SetActive(false);
  Find("BeAttackedEffect")->Restart();
  co_await Seconds(1.2f);
  object().SetActive(false);
}
