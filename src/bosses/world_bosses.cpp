/*
 * Runs the special attacks of five bosses as coroutines. A SkillRoutine starts with BeginSkill,
 * turns to the hero, lets a windup pass, deals its hits on a fixed clock and finishes with
 * EndSkill. Area hits go through StrikeAt, which fits out a skill object with place, size, angle,
 * damage and push; fire balls, snow and swords set their own attack components instead. Where
 * several strikes must count as one, they are handed the same HitList.
 */
#include "bosses/world_bosses.h"
#include <algorithm>
#include <array>
#include "bosses/enemy_fire_ball.h"
#include "bosses/enemy_hit_area.h"
#include "bosses/enemy_illusion_attack.h"
#include "bosses/purple_shooter.h"
#include "core/directions.h"
#include "core/environment_set.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "monsters/monster_manager.h"
#include "monsters/other_world_boss_monster_info.h"
#include "platform/drawing/danger.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(RedHoodAxeMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SeStormMageMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(IceWizardMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(UnknownBeingMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(DarkKnightMonsterAction, FIELDS(), OPERATIONS());

// A boss without the info component never counts as busy here, so a missing one doesn't block its
// attacks.
bool WorldBossMonsterAction::Busy() const {
  auto lord = Get<OtherWorldBossMonsterInfo>();
  return lord && lord->GetNowShieldOn();
}
// The skill object must carry an EnemyHitArea. Scale and angle are written on each call, defaults
// included, so nothing stays from an earlier use. Without a list in area.struck the strike shares
// its victims with no other.
void WorldBossMonsterAction::StrikeAt(vec2 place, double damage, vec2 push, const StruckArea& area) {
  Object& strikes = NextSkillObject(Danger::Above(place));
  strikes.SetScale(vec2(area.size));
  strikes.SetAngle(area.angle);
  strikes.Get<EnemyHitArea>()->SetAttack(SkillDamage(damage), push, area.struck);
}

Routine RedHoodAxeMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  co_await Seconds(1.6f);
  // Each round takes 1.05 s, so the balls leave 2.65, 3.7, 4.75, 5.8 and 6.85 s after the start.
  // The aim is taken again each time, because the hero moves in between.
  for (int shot = 0; shot < 5; ++shot) {
    co_await Seconds(0.65f);
    AimAndFace();
    ani->Replay("CastAni");
    co_await Seconds(0.4f);
    // Shots 0, 2 and 4 leave from the left at -0.8, shots 1 and 3 from the right at 0.8.
    float hand = shot % 2 ? 0.8f : -0.8f;
    NextSkillObject(Find("HitBox")->Position() + vec2(hand, 0.4f)).Get<EnemyFireBall>()->SetAttack(SkillDamage(1.99), 1);
  }
  co_await Seconds(0.6f);
  co_await EndSkill(0.9f);
}

// ---- lightning
Routine SeStormMageMonsterAction::AttackBoxRoutine() {
  // The direction is copied once, so all rows, the push and the lunge keep to one line even if
  // attackVec changes during the waits. The second vector is the first turned a quarter
  // counter-clockwise.
  const vec2 way = attackVec, aside(-way.y, way.x);
  Strike strike = StrikeNumbers();
  ani->speed = aniSpeed;
  // A new list, not a cleared one: strikes of an earlier cone may still hold the old list, and
  // clearing that would let them hurt again.
  struck = std::make_shared<HitList>();
  for (int row = 0; row < 3; ++row) {   // two, three, four: a cone that hurts once
    // The rows lie 1.6, 2.9 and 4.2 ahead and are centred on the line: row 0 has its strikes at
    // -0.55 and 0.55, row 2 at -1.65, -0.55, 0.55 and 1.65.
    const float ahead = 1.6f + 1.3f * static_cast<float>(row), first = -0.5f * static_cast<float>(row + 1);
    for (int i = 0; i < row + 2; ++i) {
      const vec2 place = object().Position() + way * ahead + aside * (1.1f * (static_cast<float>(i) + first));
      StrikeAt(place, 1, way * strike.push, {.struck = struck});
    }
    co_await Seconds(0.1f);
  }
  co_await Seconds(0.1f);
  AddForce(way * (strike.lunge * mulMoveSpeed));
  co_await Seconds(0.02f);
  AddForce(way * (strike.lunge * mulMoveSpeed));
  co_await Seconds(0.08f);
  for (int thunder = 0; thunder < 3; ++thunder) {
    the<SoundEffectManager>().UseLightningAttackSound(0.32f + 0.01f * static_cast<float>(thunder));
    // Integer division gives presets 0, 0 and 1, so the last thunder shakes differently.
    EnvironmentSet::ShakeCamera(thunder / 2);
    co_await Seconds(0.1f);
  }
}
// All bolts hold this one list. Emptying it lets a new bolt hurt a hero whom an earlier one has
// hit; whoever is hit after the last Clear stays listed for all bolts still out.
void SeStormMageMonsterAction::Bolt(vec2 middle, vec2 away, float push) {
  struck->Clear();   // only the last ones share whom they have hurt
  StrikeAt(middle + away, 1.6, Unit(away) * push, {.size = 1.25f, .struck = struck});
  the<SoundEffectManager>().UseLightningAttackSound(0.23f);
}
void SeStormMageMonsterAction::AimedBolt(vec2 middle, float scatter, float reach, float push) {
  constexpr float most = 6.5f;
  // The range test below uses the hero's true distance, without the scatter, so chance doesn't
  // decide which case applies.
  const vec2 hero = TargetPoint() - middle, away = hero + vec2{RandomFloat(-scatter, scatter), RandomFloat(-scatter, scatter)};
  // A hero nearer than 6.5 gets the bolt on the spot, give or take the scatter. One 9 away, with a
  // reach of 6, sees it land 6 from the middle in his direction.
  Bolt(middle, glm::length(hero) < most ? away : Unit(away) * reach, push);
  EnvironmentSet::ShakeCamera(2);
}
Routine SeStormMageMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  co_await Seconds(1.5f);
  auto reach = Find("LightningSkillRange")->Get<Danger>();
  reach->Announce(1.3f);   // until the first bolt hurts; by then each shows its own place
  co_await Seconds(0.8f);
  reach->Withdraw();
  const vec2 middle = object().Position() + vec2(0, 1.1f);
  // Bolts 0, 10 and 21 are aimed and the other 19 fall at random; at 0.04 s each the storm lasts
  // 0.88 s.
  for (int i = 0; i < 22; ++i) {   // on the hero at first, in the middle and at last
    if (i == 0) AimedBolt(middle, 0.2f, 6, 2700);
    else if (i == 10) AimedBolt(middle, 0.2f, 6.5f, 2700);
    else if (i == 21) AimedBolt(middle, 0.15f, 6.5f, 3200);
    else Bolt(middle, RandomInCircle() * 6.6f + vec2(0, 1));
    co_await Seconds(0.04f);
  }
  co_await Seconds(1.9f);
  co_await EndSkill(0.5f);
}

// ---- ice
Routine IceWizardMonsterAction::AttackToPlayer() {
  // This replaces the whole attack, so it must itself take back what it sets: super armour after
  // 1.96 s, attackOn after 2.66 s. An early return in between would leave them on.
  attackOn = true;
  DrawBack(kCast, 1.35f);
  SetSuperArmor(true);
  AimAndFace();
  co_await Seconds(1);
  // Aimed again after the windup. Strike and lunge share this direction, so the wizard moves the
  // way it hits.
  vec2 way = AimAndFace();
  StrikeAt(object().Position() + way, 1, way * 4000.0f, {.angle = AngleOf(way)});
  co_await Seconds(0.12f);
  for (int i = 0; i < 2; ++i) {
    AddForce(way * (700 * mulMoveSpeed));
    co_await Seconds(0.02f);
  }
  co_await Seconds(0.19f);
  EnvironmentSet::ShakeCamera(1);   // it strikes
  co_await Seconds(0.61f);
  ani->speed = aniSpeed;
  SetSuperArmor(false);
  co_await Seconds(0.7f);
  attackOn = false;
}
Routine IceWizardMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  co_await Seconds(1.1f);
  auto field = Find("SnowField");
  field->Restart();
  // The snow has no push, so it hurts without moving the hero out of the field.
  field->Get<EnemyHitArea>()->SetAttack(SkillDamage(0.7), vec2(0));
  for (int strike = 0; strike < 5; ++strike) {
    co_await Seconds(0.6f);
    // Every one of the five strikes aims anew, and none passes a HitList, so a hit by one doesn't
    // spare the hero from the next.
    vec2 way = AimAndFace();
    ani->Replay("QuickAni");
    StrikeAt(object().Position() + way * 1.2f, 1.7, way * 6400.0f, {.size = 1.25f, .angle = AngleOf(way)});
    co_await Seconds(0.3f);
    EnvironmentSet::ShakeCamera(1);
  }
  co_await Seconds(1.1f);
  co_await EndSkill(1.1f);
}

// Reuses a shooter that lies inactive and makes a copy only if there is none. With 20 made and
// none free, the cast leaves no shooter.
void UnknownBeingMonsterAction::LeaveShooter() {
  constexpr size_t purpleShooterNum = 20;
  auto free = std::ranges::find_if(purpleShooterObjs, [](auto& shooter) { return shooter && !shooter->Active(); });
  if (free == purpleShooterObjs.end()) {
    if (purpleShooterObjs.size() == purpleShooterNum) return;
    purpleShooterObjs.push_back(&Copy("Prefabs/Monster/EnemyPurpleShooter", *FindInScene("Monsters")));
    the<MonsterManager>().PlusSummonMonsterObject(purpleShooterObjs.back());
    // push_back may move the vector's storage, which makes the old iterator invalid, so it is
    // taken again.
    free = purpleShooterObjs.end() - 1;
  }
  the<MonsterManager>().RegisterMonster(*free, false);   // its last death has taken it out
  (*free)->SetPosition(object().Position());
  (*free)->SetActive(true);
  auto shooter = (*free)->Get<PurpleShooterMonsterInfo>();
  // Set on every use, so a reused shooter follows the boss's present numbers: with 1000000 maxHP
  // it gets 30000, and 1.1 times the power.
  shooter->SetNumbers(mInfo->maxHP.Scaled(0.03), mInfo->amountPower.Scaled(1.1));
  shooter->SetRoom(mInfo->nowRoom.x, mInfo->nowRoom.y);
}
Routine UnknownBeingMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  co_await Seconds(2.85f);
  // The strike lies on the boss itself and has no push; the shooter appears at the same place 0.4
  // s later.
  StrikeAt(object().Position(), 1.35, vec2(0));
  EnvironmentSet::ShakeCamera(1);
  co_await Seconds(0.4f);
  LeaveShooter();
  co_await Seconds(1.1f);
  co_await EndSkill(0.7f);
}

// ---- six swords in a V above the knight. They fly in pairs, the outermost first.
void DarkKnightMonsterAction::ThrowSword(Object& sword) {
  // Read at the moment of the throw. Each sword aims from its own place, so the two of a pair
  // converge on the hero.
  const vec2 hero = the<PlayerInfo>().object().Find("HitBox")->Position();
  sword.Get<EnemyIllusionAttack>()->SetAttack(SkillDamage(2), Unit(hero - sword.Position()));
}
Routine DarkKnightMonsterAction::SkillRoutine() {
  // Listed from the inside out, left and right in turn. Taking swords from the back therefore
  // throws the outermost pair first.
  static constexpr std::array<vec2, 6> places{{{-1.2f, 0}, {1.2f, 0}, {-2.8f, -1.2f}, {2.8f, -1.2f}, {-4.4f, -2.4f}, {4.4f, -2.4f}}};
  BeginSkill();
  AimAndFace();
  co_await Seconds(1.2f);
  std::vector<Ref<Object>> swords;
  for (vec2 place : places) {
    swords.push_back(&Throw(skillObject.c_str(), Find("HitBox")->Position() + vec2(0, 3) + place));
    swords.back()->Get<EnemyIllusionAttack>()->SetTargeting();
    EnvironmentSet::ShakeCamera(0);
    co_await Seconds(0.05f);
  }
  co_await Seconds(1.1f);
  // Two swords are taken each round, 6, 4, 2, 0, so the number of places must stay even: an odd
  // one would call pop_back on an empty vector.
  while (!swords.empty()) {
    ani->Replay("QuickAni");
    for (int hand = 0; hand < 2; ++hand) {
      // A sword may be gone before its turn. Its empty Ref is still popped, which keeps the pairs
      // together.
      if (swords.back()) ThrowSword(*swords.back());
      swords.pop_back();
    }
    EnvironmentSet::ShakeCamera(1);
    co_await Seconds(1.4f);
  }
  co_await Seconds(0.2f);
  co_await EndSkill(1);
}
