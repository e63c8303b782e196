#include "bosses/dark_lord_monster_action.h"
#include "bosses/enemy_illusion_attack.h"
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/player_info.h"
#include "platform/collider.h"
#include "platform/random.h"
#include "platform/registration.h"
#include "platform/scene.h"

COMPONENT(DarkLordMonsterAction, FIELDS(), OPERATIONS());

static vec2 Hero() { return the<PlayerInfo>().object().Find("HitBox")->Position(); }

// The later the phase, the more he knows.
Routine DarkLordMonsterAction::SkillRoutine() {
  BeginSkill();
  int roll = RandomInt(0, 100), phase = Phase();
  if (roll < 25) ThrowSpearPattern();
  else if (roll < 40) WhirlBallPattern();
  else if (phase == 0 || roll < 58) ManyBallPattern();
  else if (roll < 74) ArrowRainPattern();
  else if (phase == 1 || roll < 87) DashAttackPattern();
  else DoubleLongSwordsPattern();
  co_return;
}

Routine DarkLordMonsterAction::ThrowSpearPattern() {
  int phase = Phase(), spears = phase == 0 ? 2 : phase == 1 ? 3 : 5;
  co_await Seconds(0.55f);
  SummonDarkRune(InRoom());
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
  int phase = Phase();
  co_await Seconds(1);
  for (int turn = 0; turn < 4 + 2 * phase; ++turn) {
    StrikeAt("Prefabs/DarkLordWhirl", Find("HitBox")->Position(), 1.2 + 0.2 * phase, vec2(0));
    AddForce(AimAndFace() * (600 * mulMoveSpeed));
    co_await Seconds(0.5f);
  }
  SummonDarkRune(InRoom());
  co_await EndSkill();
  skillOn = false;
}

Routine DarkLordMonsterAction::ArrowRainPattern() {
  int phase = Phase();
  co_await Seconds(1.6f);
  auto self = Find("body"), hurt = Find("HitBox");
  self->SetActive(false);                                 // he has risen into the sky
  hurt->Get<Collider>()->SetOn(false);
  co_await Seconds(1.2f);
  for (int arrow = 0; arrow < 45; ++arrow) {
    StrikeAt("Prefabs/DarkLordArrow", Hero() + vec2(RandomFloat(-2, 2), RandomFloat(-1.6f, 1.2f)), 0.88 + 0.11 * phase, {0, -2000});
    co_await Seconds(RandomFloat(0.03f, 0.1f));
  }
  co_await Seconds(0.4f);
  self->SetActive(true);
  hurt->Get<Collider>()->SetOn(true);
  co_await EndSkill();
  skillOn = false;
}

Routine DarkLordMonsterAction::ManyBallPattern() {
  int phase = Phase(), pairs = 7 + 3 * phase;
  AimAndFace();
  co_await Seconds(1.05f);
  std::vector<Ref<Object>> balls;
  for (int i = 0; i < pairs; ++i) {
    for (float side : {-1.0f, 1.0f}) {
      float height = 0.3f + 1.9f * static_cast<float>(i) / static_cast<float>(pairs);
      balls.push_back(&Throw("Prefabs/DarkLordBullet", Find("HitBox")->Position() + vec2(side * (1.4f + 0.8f * std::sin(height * 1.5f)), height - 0.6f)));
    }
    co_await Seconds(0.05f);
  }
  co_await Seconds(0.7f);
  SummonDarkRune(InRoom());
  for (auto& ball : balls) {
    vec2 aim = Hero() + vec2(RandomFloat(-0.6f, 0.6f), RandomFloat(-0.6f, 0.6f));
    if (ball && ball->Active()) ball->Get<EnemyIllusionAttack>()->SetAttack(SkillDamage(0.95 + 0.11 * phase), Unit(aim - ball->Position()));
    co_await Seconds(0.04f);
  }
  co_await Seconds(0.8f);
  co_await EndSkill();
  skillOn = false;
}

Routine DarkLordMonsterAction::DashAttackPattern() {
  AimAndFace();
  co_await Seconds(0.2f);
  float more = 5 + 5 * static_cast<float>(Phase());
  for (int step = 0; step < 60 && TargetDistance() > attackDist[0]; ++step) {
    AddForce(Unit(TargetPoint() - pivotTf->Position()) * ((300 + 12 * more + more * static_cast<float>(step)) * mulMoveSpeed));
    co_await PhysicsStep();
  }
  attackVec = AimAndFace();
  ani->Replay("QuickAni");
  co_await Seconds(0.25f);
  SetAttackBox();
  SummonDarkRune(InRoom());
  co_await Seconds(0.8f);
  co_await EndSkill();
  skillOn = false;
}

Routine DarkLordMonsterAction::DoubleLongSwordsPattern() {
  SummonDarkRune(InRoom());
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
