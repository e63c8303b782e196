#include "bosses/dark_lord_monster_action.h"
#include "bosses/enemy_illusion_attack.h"
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "platform/bodies/collider.h"
#include "platform/bodies/physics_world.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(DarkLordMonsterAction, FIELDS(), OPERATIONS());

static vec2 Hero() { return the<PlayerInfo>().object().Find("HitBox")->Position(); }

// What he does depends on his phase and on how far the hero is.
int DarkLordMonsterAction::Band() const { return TargetDistance() < 7 ? 0 : TargetDistance() < 12 ? 1 : 2; }
Routine DarkLordMonsterAction::SkillRoutine() {
  static constexpr int chances[3][3][6] = {// percents: whirl, spears, arrows, dash, long swords, balls
                                           {{15, 29, 0, 0, 0, 56}, {35, 25, 0, 0, 0, 40}, {50, 50, 0, 0, 0, 0}},
                                           {{15, 25, 25, 15, 0, 20}, {15, 20, 20, 25, 0, 20}, {15, 30, 25, 30, 0, 0}},
                                           {{10, 15, 15, 25, 25, 10}, {10, 20, 20, 20, 20, 10}, {15, 20, 25, 25, 0, 15}}};
  BeginSkill();
  const int* chance = chances[Phase()][Band()];
  int pattern = 0;
  for (int roll = RandomInt(0, 100); roll >= chance[pattern]; ++pattern) roll -= chance[pattern];
  switch (pattern) {
    case 0: WhirlBallPattern(); break;
    case 1: ThrowSpearPattern(); break;
    case 2: ArrowRainPattern(); break;
    case 3: DashAttackPattern(); break;
    case 4: DoubleLongSwordsPattern(); break;
    default: ManyBallPattern();
  }
  co_return;
}
Routine DarkLordMonsterAction::MoveToPlayer() {
  static constexpr int dashes[3][3] = {{}, {20, 30, 55}, {40, 70, 80}};   // percents, instead of walking
  if (RandomInt(0, 100) < dashes[Phase()][Band()]) BeginSkill(), DashAttackPattern();
  else FinalBossMonsterAction::MoveToPlayer();
  co_return;
}

Routine DarkLordMonsterAction::ThrowSpearPattern() {
  ani->Replay("ThrowSpear");
  int phase = Phase(), spears = phase == 0 ? 2 : phase == 1 ? 3 : 5;
  co_await Seconds(0.55f);
  SummonDarkRune();
  for (int volley = 0; volley < 3; ++volley) {
    for (int i = 0; i < spears; ++i) {
      vec2 from = Towards(RandomFloat(0, 360)), hero = Hero();
      Throw("Prefabs/DarkLordSpear", hero + from * 6.8f).Get<EnemyIllusionAttack>()->SetAttack(SkillDamage(1.3 + 0.3 * phase), -from);
    }
    co_await Seconds(1.4f);
  }
  co_await EndSkill();
  skillOn = false;
}

Routine DarkLordMonsterAction::WhirlBallPattern() {
  ani->Replay("SummonAroundBall");
  int phase = Phase();
  co_await Seconds(1);
  for (int turn = 0; turn < 4 + 2 * phase; ++turn) {
    StrikeAt("Prefabs/DarkLordWhirl", Find("HitBox")->Position(), 1.2 + 0.2 * phase, vec2(0));
    AddForce(AimAndFace() * (600 * mulMoveSpeed));
    co_await Seconds(0.5f);
  }
  SummonDarkRune();
  co_await EndSkill();
  skillOn = false;
}

Routine DarkLordMonsterAction::ArrowRainPattern() {
  ani->Replay("WingSkyRain");
  int phase = Phase();
  co_await Seconds(1.6f);
  auto hurt = Find("HitBox");   // he has risen into the sky
  hurt->Get<Collider>()->SetOn(false);
  co_await Seconds(1.2f);
  for (int arrow = 0; arrow < 45; ++arrow) {
    StrikeAt("Prefabs/DarkLordArrow", Hero() + vec2{RandomFloat(-2, 2), RandomFloat(-1.6f, 1.2f)}, 0.88 + 0.11 * phase, {0, -2000});
    co_await Seconds(RandomFloat(0.03f, 0.1f));
  }
  co_await Seconds(0.4f);
  ani->Replay("Land");
  hurt->Get<Collider>()->SetOn(true);
  co_await EndSkill();
  skillOn = false;
}

Routine DarkLordMonsterAction::ManyBallPattern() {
  ani->Replay("ManyBall");
  int phase = Phase(), pairs = 7 + 3 * phase;
  AimAndFace();
  co_await Seconds(1.05f);
  std::vector<Ref<Object>> balls;
  for (int i = 0; i < pairs; ++i) {
    for (float side : {-1.0f, 1.0f}) {
      float height = 0.3f + 1.9f * static_cast<float>(i) / static_cast<float>(pairs);
      balls.push_back(&Throw("Prefabs/DarkLordBullet",
                             Find("HitBox")->Position() + vec2(side * (1.4f + 0.8f * std::sin(height * 1.5f)), height - 0.6f)));
    }
    co_await Seconds(0.05f);
  }
  co_await Seconds(0.7f);
  SummonDarkRune();
  for (auto& ball : balls) {
    vec2 aim = Hero() + vec2{RandomFloat(-0.6f, 0.6f), RandomFloat(-0.6f, 0.6f)};
    if (ball && ball->Active()) ball->Get<EnemyIllusionAttack>()->SetAttack(SkillDamage(0.95 + 0.11 * phase), Unit(aim - ball->Position()));
    co_await Seconds(0.04f);
  }
  co_await Seconds(0.8f);
  co_await EndSkill();
  skillOn = false;
}

Routine DarkLordMonsterAction::DashAttackPattern() {
  ani->Replay("Dash");
  AimAndFace();
  co_await Seconds(0.2f);
  float more = 5 + 5 * static_cast<float>(Phase());
  for (int step = 0; step < 60 && TargetDistance() > attackDist[0]; ++step) {
    AddForce(Unit(TargetPoint() - pivotTf->Position()) * ((300 + 12 * more + more * static_cast<float>(step)) * mulMoveSpeed));
    co_await PhysicsStep();
  }
  attackVec = AimAndFace();
  ani->Replay("QuickAttack");
  co_await Seconds(0.25f);
  SetAttackBox();
  SummonDarkRune();
  co_await Seconds(0.8f);
  co_await EndSkill();
  skillOn = false;
}

Routine DarkLordMonsterAction::DoubleLongSwordsPattern() {
  ani->Replay("DoubleLongSwords");
  SummonDarkRune();
  AimAndFace();
  co_await Seconds(1.2f);
  vec2 way = AimAndFace();
  for (float turn : {-14.0f, 14.0f}) {
    vec2 aim = Towards(AngleOf(way) + turn);
    StrikeAt("Prefabs/DarkLordLongSword", Find("HitBox")->Position() + aim * 3.4f, 2.2, aim * 4000.0f, AngleOf(aim));
  }
  co_await Seconds(1.4f);
  co_await EndSkill();
  skillOn = false;
}
