/*
 * Gives five bosses their spells and skills. The shared AttackToPlayer winds up, calls the boss's
 * own Spell once and pushes the boss along its aim; each SkillRoutine runs between BeginSkill and
 * EndSkill and mostly repeats that same spell, stronger or in series. Spells take an object from
 * NextSkillObject, place and scale it, then arm it with SetAttack, while the Crayfish fires
 * bullets through EffectManager. Damage arguments are factors that go through SkillDamage.
 */
#include "bosses/casting_bosses.h"
#include "bosses/enemy_fire_ball.h"
#include "bosses/enemy_hit_area.h"
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_manager.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(FireWizardMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(WarlockMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(DruidMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(FireWitchMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(CrayfishMonsterAction, FIELDS(), OPERATIONS());

Routine CastingMonsterAction::AttackToPlayer() {
  Cast cast = CastNumbers();
  attackOn = true;
  DrawBack(kCast, cast.windUp);
  SetSuperArmor(true);
  AimAndFace();
  co_await Seconds(cast.windUp);
  ani->speed = aniSpeed;
  // Aims again, since the hero may have moved during the wind-up; the pushes below go this way.
  vec2 way = AimAndFace();
  Spell(1, 1);
  if (cast.later > 0) co_await Seconds(cast.later * aniSpeedFixValue);
  for (int i = 0; i < 2; ++i) {
    AddForce(way * (cast.force * mulMoveSpeed));
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  co_await Seconds(cast.rest * aniSpeedFixValue);
  // Its super armor ends here, but attackOn holds until the last pause is over, so it is open to
  // hits while still busy.
  SetSuperArmor(false);
  co_await Seconds(cast.after * aniSpeedFixValue);
  attackOn = false;
}

void FireWizardMonsterAction::ThrowBall(vec2 from, double damage, float size, float speed) {
  Object& ball = NextSkillObject(from);
  ball.SetScale(vec2(size));
  ball.Get<EnemyFireBall>()->SetAttack(SkillDamage(damage), speed);
  // SpellPos has to exist even for a boss that throws from elsewhere, as the Warlock does from its
  // hands; only the sound on it is optional.
  if (auto sound = Find("SpellPos")->Get<SoundSource>()) sound->Play();
}
// size serves as speed too, so the skill's balls of 1.3 also get the higher speed.
void FireWizardMonsterAction::Spell(double damage, float size) { ThrowBall(Find("SpellPos")->Position(), damage, size, size); }
Routine FireWizardMonsterAction::SkillRoutine() {
  BeginSkill();
  co_await Seconds(2.03f);
  for (int shot = 0; shot < 3; ++shot) {
    vec2 way = AimAndFace();
    ani->Replay("CastAni");
    co_await Seconds(0.33f);
    AddForce(way * (1200 * mulMoveSpeed));
    Spell(1.6, 1.3f);
    co_await Seconds(0.6f * aniSpeedFixValue);
  }
  co_await EndSkill(0.5f);
}
void WarlockMonsterAction::Spell(double damage, float size) {
  // Goes round Hand0 to Hand3, one further with each ball, and carries on from one attack to the
  // next.
  hand = (hand + 1) % 4;
  ThrowBall(Find("Hand" + std::to_string(hand))->Position(), damage, size, size > 1 ? 1.2f : 1.8f);   // the large ones are slower
}
Routine WarlockMonsterAction::SkillRoutine() {
  BeginSkill();
  vec2 way = AimAndFace();
  co_await Seconds(0.84f);
  AddForce(way * (1600 * mulMoveSpeed));
  for (int shot = 0; shot < 6; ++shot) {
    AimAndFace();
    // Shots 2 and 5 are the heavy ones, so the six add up to 4 * 1 + 2 * 1.5 = 7 in damage
    // factors.
    if (shot % 3 == 2) Spell(1.5, 1.4f);
    else Spell(1, 1);
    co_await Seconds(0.36f * aniSpeedFixValue);
  }
  co_await EndSkill();
}

void DruidMonsterAction::Spell(double damage, float size) {
  Object& light = NextSkillObject(Danger::Above(TargetPoint() + vec2{RandomFloat(-0.5f, 0.5f), RandomFloat(-0.5f, 0.5f)}));
  light.SetScale(vec2(size));
  light.Get<EnemyHitArea>()->SetAttack(SkillDamage(damage), vec2(0));
}
Routine DruidMonsterAction::SkillRoutine() {
  BeginSkill();
  vec2 way = AimAndFace();
  co_await Seconds(2.23f * aniSpeedFixValue);
  for (int i = 0; i < 4; ++i) {
    Spell(1.52, 1.3f);
    // way dates from the start of the skill, so this push goes to where the hero was then, while
    // each light falls near where he is now.
    if (i == 1) AddForce(way * (800 * mulMoveSpeed));
    co_await Seconds(0.4f * aniSpeedFixValue);
  }
  co_await EndSkill();
}

void FireWitchMonsterAction::Patch(vec2 place, double damage, float size) {
  Object& patch = NextSkillObject(Danger::Above(place));
  patch.SetScale(vec2(size));
  patch.Get<EnemyHitArea>()->SetAttack(SkillDamage(damage), vec2(0));
}
void FireWitchMonsterAction::Spell(double damage, float size) { Patch(TargetPoint(), damage, size); }
Routine FireWitchMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  co_await Seconds(3.5f);
  for (int i = 0; i < 13; ++i) {   // every fourth where the hero is
    vec2 target = TargetPoint(), beside = target + vec2{RandomFloat(-1, 1), RandomFloat(-1, 1)};
    // Rounds 0, 4, 8 and 12 land within 1 of the hero on each axis; the other nine ask for a
    // random place in the room.
    Patch(i % 4 == 0 ? beside : the<MonsterManager>().GetRoomRandomPos(mInfo->nowRoom, target), 1.2, 1.1f);
    co_await Seconds(0.1f);
  }
  co_await Seconds(1.3f);
  co_await EndSkill(0.8f);
}

void CrayfishMonsterAction::Shoot(vec2 way, float scatter) {
  // Scatter bends the way, and Unit brings it back to length 1, so the speed stays 3.4. For (1,
  // 0), a scatter of 0.25 straight across turns it by about 14 degrees.
  way = Unit(way + vec2{RandomFloat(-scatter, scatter), RandomFloat(-scatter, scatter)});
  the<EffectManager>().CreateBullet(Find("SpellPos")->Position(), way * 3.4f, SkillDamage(0.5));
}
Routine CrayfishMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  co_await Seconds(2.42f);
  AddForce(AimAndFace() * (1800 * mulMoveSpeed));
  co_await Seconds(0.04f * aniSpeedFixValue);
  // Declared outside the loop, as the last shot and its recoil reuse the way of the final burst.
  vec2 way(0);
  // Each burst is three bullets in 0.1 s, the first one unscattered; 14 * 3 and the one after the
  // loop make 43.
  for (int burst = 0; burst < 14; ++burst) {
    way = Unit(TargetPoint() - Find("SpellPos")->Position());
    if (burst % 2 == 0) FaceTowards(way.x);
    the<SoundEffectManager>().UseMonsterMagicMissileSound();
    Shoot(way, 0);
    co_await Seconds(0.03f);
    Shoot(way, 0.25f);
    co_await Seconds(0.03f);
    Shoot(way, 0.25f);
    Find("SpellPos")->Get<SoundSource>()->Play();   // its claw
    // Negative, so each burst pushes it back from the hero.
    AddForce(way * (-240 * mulMoveSpeed));
    co_await Seconds(0.04f);
  }
  Shoot(way, 0);
  AddForce(way * (-800 * mulMoveSpeed));
  co_await Seconds(0.3f);
  co_await EndSkill(0.7f);
}
