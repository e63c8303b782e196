/*
 * Keeps the orb near the hero and fires from a fixed pool of ten missiles. Switching it on fills
 * the pool and starts three endless routines: one steers, one changes the place to hover at, one
 * shoots. The trigger events keep the list of hit boxes from which Shoot picks its target.
 */
#include "hero/learnt/mana_orb_char_skill.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "hero/learnt/element_bonus.h"
#include "hero/learnt/mana_orb_missile.h"
#include "platform/drawing/effects.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(ManaOrbCharSkill, FIELDS(), OPERATIONS());

void ManaOrbCharSkill::SetManaOrbCharSkill(bool on) {
  // Clearing up comes first in both cases, so a second call with true neither doubles the routines
  // nor leaves old missiles behind.
  StopAll();
  DestroyMissiles();
  if (!on) return;
  for (auto& missile : missiles) {
    missile = &Copy("Prefabs/CharSkill/ManaOrbMissile", *FindInScene("Effects"));
    missile->SetActive(false);
  }
  MoveRoutine();
  AutoChangeAroundPos();
  AttackDelay();
}
void ManaOrbCharSkill::DestroyMissiles() {
  for (auto& missile : missiles)
    if (missile) missile->Destroy();
}
// The missiles are handed to Effects, not to the orb, so it has to remove them itself.
void ManaOrbCharSkill::Destroyed() { DestroyMissiles(); }

// ---- hovering
void ManaOrbCharSkill::JumpTo(vec2 place) {
  // The glow pauses around the jump so that it draws no trail across the gap.
  auto glow = Get<Particles>();
  glow->Stop();
  object().SetPosition(place);
  glow->Play();
}
Routine ManaOrbCharSkill::MoveRoutine() {
  auto& hero = the<PlayerInfo>().object();
  aroundPos = {hero.Mirrored() ? 1.6f : -1.6f, 1.6f};
  JumpTo(hero.Position() + aroundPos);
  while (true) {
    co_await Seconds(0.025f);
    vec2 goal = the<PlayerInfo>().object().Position() + aroundPos, way = goal - object().Position();
    float distance = glm::length(way);
    if (distance > 10) JumpTo(goal);
    else if (distance > 1) Get<Body>()->AddForce(way * 4.5f * distance);
  }
}
Routine ManaOrbCharSkill::AutoChangeAroundPos() {
  while (true) {
    co_await Seconds(4);
    aroundPos = {RandomFloat(-1.6f, 1.6f), RandomFloat(-1.4f, 2.6f)};
  }
}
void ManaOrbCharSkill::SetAroundPos(vec2 offset) {
  aroundPos = offset;
  // Starting the routine anew lets the given offset hold for a full 4 s.
  Stop("AutoChangeAroundPos");
  AutoChangeAroundPos();
}

// ---- shooting
void ManaOrbCharSkill::TriggerEnter(Collider& other) {
  if (other.Tagged("MonsterHitBox")) around.push_back(&other);
}
void ManaOrbCharSkill::TriggerExit(Collider& other) { std::erase(around, Ref<Collider>(&other)); }

Routine ManaOrbCharSkill::AttackDelay() {
  while (true) {
    co_await Seconds(0.8f);
    Shoot();
  }
}
void ManaOrbCharSkill::Shoot() {
  vec2 here = object().Position(), aim(0);
  float nearest = 9999;
  for (auto& hitBox : around) {
    // A listed hit box may be gone or its monster dead by now, so each is tested again at every
    // shot.
    if (!hitBox || !LivingMonster(*hitBox)) continue;
    float distance = glm::distance(hitBox->object().Position(), here);
    if (distance >= nearest) continue;
    nearest = distance;
    aim = hitBox->object().Position();
  }
  // A missile is free once it has hidden itself. That takes at most about 0.8 + 0.7 = 1.5 s, so at
  // a shot every 0.8 s the pool of ten is ample. With none free the shot is dropped.
  auto free = std::find_if(missiles.begin(), missiles.end(), [](auto& missile) { return missile && !missile->Active(); });
  if (nearest == 9999 || free == missiles.end()) return;
  (*free)->SetPosition(here);
  (*free)->SetActive(true);
  BigInt damage = the<PlayerInfo>().GetAmountSkillPower(0).Scaled(2.5 * ElementBonus(Element::Soul));
  (*free)->Get<ManaOrbMissile>()->SetAttack(damage, Unit(aim - here));
}
