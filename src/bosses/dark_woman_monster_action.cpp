/*
 * After a second of aiming, two pushes drive the boss forward; then hit areas rise one after
 * another along a bending path, sharing one hit list.
 */
#include "bosses/dark_woman_monster_action.h"
#include "bosses/enemy_hit_area.h"
#include "core/directions.h"
#include "platform/objects/registration.h"

COMPONENT(DarkWomanMonsterAction, FIELDS(), OPERATIONS());

Routine DarkWomanMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  co_await Seconds(1);
  vec2 way = AimAndFace();
  for (int i = 0; i < 2; ++i) {
    AddForce(way * (400 * mulMoveSpeed));
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  auto struck = std::make_shared<HitList>();
  vec2 place = object().Position() + way * 0.8f;
  for (int i = 0; i < skillObjectNum; ++i) {
    // Mixes 0.7 of the old heading with 0.3 of the new, so a hero at right angles turns this step
    // by about 23 degrees.
    way = Unit(way * 0.7f + Unit(TargetPoint() - place) * 0.3f);
    place += way * 1.8f;
    NextSkillObject(Danger::Above(place)).Get<EnemyHitArea>()->SetAttack(SkillDamage(1.82), way * 2400.0f, struck);
    co_await Seconds(0.08f);
  }
  co_await Seconds(0.2f * aniSpeedFixValue);
  co_await EndSkill();
}
