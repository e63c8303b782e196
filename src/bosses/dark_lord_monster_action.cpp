/*
 * Chooses among six attacks by phase and by the hero's distance, and runs each as a timed routine.
 * SkillRoutine draws from ChoosePattern's table, while MoveToPlayer may turn a walk into a dash;
 * both call BeginSkill first, and each pattern closes with EndSkill. The patterns mostly aim at
 * the hero's hit box through Hero, and put up dark runes on the way. whirlBallOn outlives its
 * skill and steers later choices.
 */
#include "bosses/dark_lord_monster_action.h"
#include "bosses/dark_lord_whirl_ball.h"
#include "bosses/enemy_illusion_attack.h"
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "platform/bodies/collider.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(DarkLordMonsterAction, FIELDS(), OPERATIONS());

static vec2 Hero() { return the<PlayerInfo>().object().Find("HitBox")->Position(); }

// ---- what he does depends on his phase and on how far the hero is
int DarkLordMonsterAction::Band() const { return TargetDistance() < 7 ? 0 : TargetDistance() < 12 ? 1 : 2; }
DarkLordMonsterAction::Pattern DarkLordMonsterAction::ChoosePattern() const {
  // Each row must add up to 100, or the walk below would run past its sixth entry. The rows go by
  // phase, then by Band.
  static constexpr int chances[3][3][6] = {// percents: whirl, spears, arrows, dash, long swords, balls
                                           {{15, 29, 0, 0, 0, 56}, {35, 25, 0, 0, 0, 40}, {50, 50, 0, 0, 0, 0}},
                                           {{15, 25, 25, 15, 0, 20}, {15, 20, 20, 25, 0, 20}, {15, 30, 25, 30, 0, 0}},
                                           {{10, 15, 15, 25, 25, 10}, {10, 20, 20, 20, 20, 10}, {15, 20, 25, 25, 0, 15}}};
  const int* chance = chances[Phase()][Band()];
  int pattern = Whirl;
  // Takes chances off the roll until it fits: in phase 0 near the hero, 50 less 15 is 35, less 29
  // is 6, which passes the three zeros and lands on Balls.
  for (int roll = RandomInt(0, 100); roll >= chance[pattern]; ++pattern) roll -= chance[pattern];
  // A whirl drawn while whirlBallOn is set becomes spears, or a dash when the hero is not near;
  // phase 0 has no dash in its tables, so it keeps to spears.
  if (pattern == Whirl && whirlBallOn) return Phase() == 0 || Band() == 0 ? Spears : Dash;
  return static_cast<Pattern>(pattern);
}
Routine DarkLordMonsterAction::SkillRoutine() {
  BeginSkill();
  switch (ChoosePattern()) {
    case Whirl: WhirlBallPattern(); break;
    case Spears: ThrowSpearPattern(); break;
    case Arrows: ArrowRainPattern(); break;
    case Dash: DashAttackPattern(); break;
    case LongSwords: DoubleLongSwordsPattern(); break;
    case Balls: ManyBallPattern(); break;
  }
  co_return;
}

// ---- coming closer
int DarkLordMonsterAction::DashPercents() const {
  // In phase 1 a hero 9 away is in band 1, which gives 30 percent. From SkillReach up to scanDist
  // there is no dash, and beyond that the far table counts.
  static constexpr int near[3][3] = {{}, {20, 30, 60}, {40, 70, 90}}, far[3] = {0, 50, 75};
  if (TargetDistance() < SkillReach()) return near[Phase()][Band()];
  return TargetDistance() < scanDist ? 0 : far[Phase()];
}
Routine DarkLordMonsterAction::MoveToPlayer() {
  if (RandomInt(0, 100) < DashPercents()) {
    // SkillRoutine is passed by here, so the skill that DashAttackPattern ends has to be begun
    // first.
    BeginSkill();
    DashAttackPattern();
  } else {
    co_await FinalBossMonsterAction::MoveToPlayer();
    // Once the walk is over he strikes at once if the hero is within reach, without waiting for
    // another look.
    if (TargetDistance() >= StrikeReach()) co_return;
    UpgradeScanDist();
    AttackToPlayer();
  }
}
Routine DarkLordMonsterAction::PushRoutine(vec2 force) {   // hardly holds him
  pushed = true;
  StopMoving();
  StopAttack();
  AddForce(force);
  co_await Seconds(0.15f);
  pushed = false;
}
void DarkLordMonsterAction::Disable() {
  // The pattern clears this flag in its last line, which a routine cut short would not reach; left
  // set, it would bar the whirl for good.
  whirlBallOn = false;
  FinalBossMonsterAction::Disable();
}

// ---- spears: three times from all sides
Routine DarkLordMonsterAction::ThrowSpearPattern() {
  // Three volleys make 6, 9 or 15 spears by phase.
  const int phase = Phase(), spears = phase == 0 ? 2 : phase == 1 ? 3 : 5;
  ani->Replay("ThrowSpear");
  co_await Seconds(0.55f);
  SummonDarkRune();
  for (int volley = 0; volley < 3; ++volley) {
    the<SoundEffectManager>().UseManyMagicMissileSound();
    for (int i = 0; i < spears; ++i) {
      // A spear starts 6.8 from the hero in a random direction and flies back along it, to where
      // he stood at that moment.
      vec2 from = Towards(RandomFloat(0, 360));
      Throw("Prefabs/DarkLordSpear", Hero() + from * 6.8f).Get<EnemyIllusionAttack>()->SetAttack(SkillDamage(1.3 + 0.3 * phase), -from);
    }
    co_await Seconds(1.38f);
  }
  co_await Seconds(0.16f);
  co_await EndSkill(0);
}

// ---- a ball that whirls around him while he fights on
Routine DarkLordMonsterAction::WhirlBallPattern() {
  const int phase = Phase();
  whirlBallOn = true;
  ani->Replay("SummonAroundBall");
  co_await Seconds(1.05f);
  Throw("Prefabs/DarkLordWhirlBall", Find("HitBox")->Position())
      .Get<DarkLordWhirlBall>()
      ->SetAttack(SkillDamage(1.2 + 0.2 * phase), 4 + 3 * static_cast<float>(phase), Find("HitBox"));
  co_await Seconds(0.9f);
  SummonDarkRune();
  co_await EndSkill(0.5f);
  // The skill is over by now; the routine lives on just to hold whirlBallOn, which ChoosePattern
  // reads.
  co_await Seconds(8);
  whirlBallOn = false;
}

// ---- out of reach in the sky, while arrows fall where the hero walks
Routine DarkLordMonsterAction::ArrowRainPattern() {
  constexpr float rains = 3.4f;
  const int phase = Phase();
  auto hurt = Find("HitBox")->Get<Collider>();
  ani->Replay("WingSkyRain");
  co_await Seconds(1.6f);
  // Nothing can hit him from here until he lands, so a new way out of this routine has to turn the
  // collider on again.
  hurt->SetOn(false);
  co_await Seconds(3.1f);   // half a second before the first arrow lands, its place is seen
  float passed = 0;
  for (int arrow = 0; arrow < 50 && passed < rains; ++arrow) {
    StrikeAt("Prefabs/DarkLordArrow", Hero() + vec2{RandomFloat(-2, 2), RandomFloat(-1.6f, 1.2f)}, 0.88 + 0.11 * phase, {0, -2000});
    const float gap = RandomFloat(0.03f, 0.1f);
    passed += gap;
    co_await Seconds(gap);
  }
  // Fills up what the rain fell short of: fifty arrows in 3 seconds leave 0.4, so he waits 1.2. An
  // overshoot counts as 0.
  co_await Seconds(0.8f + std::max(rains - passed, 0.0f));
  ani->Replay("Land");
  hurt->SetOn(true);
  co_await Seconds(0.3f);
  co_await EndSkill(0.5f);
}

// ---- two fans of balls from his hands: they hang in the air, then fly in pairs
Routine DarkLordMonsterAction::ManyBallPattern() {
  const int phase = Phase(), pairs = 7 + 3 * phase;
  // The fan opens upwards by step: in phase 0 seven pairs go from -0.11 to 0.094, against 0.3
  // sideways, before the random factor.
  const float low = phase == 0 ? -0.11f : -0.15f, step = phase == 0 ? 0.034f : 0.026f, gap = phase == 0 ? 0.07f : 0.035f;
  ani->Replay("ManyBall");
  AimAndFace();
  co_await Seconds(1.05f);
  std::vector<Ref<Object>> balls;
  for (int i = 0; i < pairs; ++i) {
    for (float side : {-1.0f, 1.0f}) {
      const vec2 way = Unit({0.3f * side, (low + step * static_cast<float>(i)) * RandomFloat(0.8f, 1.2f)});
      balls.push_back(&Throw("Prefabs/DarkLordBullet", Find("HitBox")->Position() + vec2(side, 0.6f)));
      const float speed = 11 * RandomFloat(0.6f, 2), drift = 0.2f * RandomFloat(0.7f, 1.3f);
      balls.back()->Get<EnemyIllusionAttack>()->Drift(way * speed, drift);
    }
    co_await Seconds(gap);
  }
  co_await Seconds(0.9f);
  SummonDarkRune();
  const vec2 aim = Hero();
  for (size_t i = 0; i < balls.size(); ++i) {
    const vec2 at = aim + vec2{RandomFloat(-0.6f, 0.6f), RandomFloat(-0.6f, 0.6f)};
    // A ball may be gone or switched off after hanging in the air, and is then passed over.
    if (balls[i] && balls[i]->Active())
      balls[i]->Get<EnemyIllusionAttack>()->SetAttack(SkillDamage(0.95 + 0.11 * phase), Unit(at - balls[i]->Position()));
    // Left and right balls lie next to each other in the list, so a wait after odd places sends
    // them off two by two.
    if (i % 2 == 1) co_await Seconds(0.05f);
  }
  co_await Seconds(1.1f - 0.15f * static_cast<float>(phase));
  co_await EndSkill(0.5f);
}

// ---- a dash to the hero's side, and a blow
vec2 DarkLordMonsterAction::BesideHero() const {
  const vec2 hero = the<PlayerInfo>().object().Find("Pivot")->Position();
  // The goal is on his own side of the hero: from x 0 towards a hero at 10, an attackDist of 2
  // gives 8.
  return hero + vec2(hero.x > pivotTf->Position().x ? -attackDist[0] : attackDist[0], 0);
}
Routine DarkLordMonsterAction::DashAttackPattern() {
  const float more = 5 + 5 * static_cast<float>(Phase());   // how he gathers speed
  ani->Replay("Dash");
  AimAndFace(BesideHero());
  co_await Seconds(0.1f);
  const vec2 goal = BesideHero(), way = AimAndFace(goal);
  the<SoundEffectManager>().UseMonsterPowerDashSound();
  // The goal stays fixed during the dash. A hundred steps are the limit, so something in his way
  // cannot hold him forever.
  for (int step = 0; step < 100 && glm::distance(goal, pivotTf->Position()) > 0.6f * attackDist[0]; ++step) {
    // Quick to gather speed, then slower: in phase 0 the force goes 300, 315, 330, 345, 360, then
    // up by 5 a step.
    AddForce(way * ((300 + more * static_cast<float>(step < 4 ? 3 * step : 8 + step)) * mulMoveSpeed));
    co_await PhysicsStep();
  }
  attackVec = AimAndFace();
  ani->Replay("QuickAttack");
  // The warning and the wait before SetAttackBox are both 0.25 seconds and must change together.
  WarnOfStrike(0.25f);
  SummonDarkRune();
  co_await Seconds(0.25f);
  SetAttackBox();
  co_await Seconds(0.75f);
  co_await EndSkill(0.1f, delayCnt);
}

// ---- two blades that reach across half the room
Routine DarkLordMonsterAction::DoubleLongSwordsPattern() {
  ani->Replay("DoubleLongSwords");
  SummonDarkRune();
  AimAndFace();
  co_await Seconds(1.2f);
  // Aimed anew after the wind-up; an angle of 30 sends the blades along 16 and 44. They share one
  // hit list, so standing in both hurts once.
  vec2 way = AimAndFace();
  auto struck = std::make_shared<HitList>();
  for (float turn : {-14.0f, 14.0f}) {
    vec2 aim = Towards(AngleOf(way) + turn);
    StrikeAt("Prefabs/DarkLordLongSword", Find("HitBox")->Position() + aim * 3.4f, 2.2, aim * 4000.0f, AngleOf(aim), struck);
  }
  SummonDarkRune();
  co_await Seconds(0.6f);
  co_await EndSkill(0.6f);
}
