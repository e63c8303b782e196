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
#include "platform/drawing/camera.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(RedHoodAxeMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SeStormMageMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(IceWizardMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(UnknownBeingMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(DarkKnightMonsterAction, FIELDS(), OPERATIONS());

static void Shake(int preset) {
  if (EnvironmentSet::shake == 1) the<Camera>().Shake(preset);
}

bool WorldBossMonsterAction::Busy() const {
  auto lord = Get<OtherWorldBossMonsterInfo>();
  return lord && lord->GetNowShieldOn();
}
Object& WorldBossMonsterAction::Area(vec2 place, double damage, vec2 push, float size, float angle) {
  Object& area = NextSkillObject(place);
  area.SetScale(vec2(size));
  area.SetAngle(angle);
  area.Get<EnemyHitArea>()->SetAttack(SkillDamage(damage), push, std::make_shared<HitList>());
  return area;
}

Routine RedHoodAxeMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  co_await Seconds(1.6f);
  for (int shot = 0; shot < 5; ++shot) {
    co_await Seconds(0.65f);
    AimAndFace();
    ani->Replay("CastAni");
    co_await Seconds(0.4f);
    float hand = shot % 2 ? 0.8f : -0.8f;
    NextSkillObject(Find("HitBox")->Position() + vec2(hand, 0.9f)).Get<EnemyFireBall>()->SetAttack(SkillDamage(1.99), 1.15f);
  }
  co_await Seconds(0.6f);
  co_await EndSkill();
  skillOn = false;
}

// ---- lightning
void SeStormMageMonsterAction::Bolt(vec2 place) {
  Area(place, 1.6, Unit(place - object().Position()) * 2700.0f, 1.25f);
  the<SoundEffectManager>().UseLightningAttackSound(0.23f);
}
Routine SeStormMageMonsterAction::AttackToPlayer() {
  attackOn = true;
  ani->Replay("CastAni");
  SetSuperArmor(true);
  vec2 way = AimAndFace(), aside(-way.y, way.x);
  co_await Seconds(1);
  for (int row = 0; row < 3; ++row) {   // two, three, four: a cone
    for (int i = 0; i < row + 2; ++i)
      Area(object().Position() + way * (1.6f + 1.3f * static_cast<float>(row)) +
               aside * (1.1f * (static_cast<float>(i) - 0.5f * static_cast<float>(row + 1))),
           1, way * 3200.0f);
    co_await Seconds(0.1f);
  }
  co_await Seconds(0.3f);
  the<SoundEffectManager>().UseLightningAttackSound(0.32f);
  Shake(0);
  SetSuperArmor(false);
  co_await Seconds(0.5f);
  attackOn = false;
}
Routine SeStormMageMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  co_await Seconds(2.3f);
  vec2 middle = object().Position() + vec2(0, 1.1f);
  for (int i = 0; i < 22; ++i) {
    bool aimed = i % 10 == 0;
    vec2 hero = TargetPoint(), far = hero - middle;
    if (glm::length(far) > 6.5f) hero = middle + Unit(far) * 6.5f;
    Bolt(aimed ? hero : middle + RandomInCircle() * 6.6f);
    if (aimed) Shake(2);
    co_await Seconds(0.04f);
  }
  co_await Seconds(1.9f);
  co_await EndSkill();
  skillOn = false;
}

// ---- ice
Routine IceWizardMonsterAction::AttackToPlayer() {
  attackOn = true;
  ani->Replay("CastAni");
  SetSuperArmor(true);
  AimAndFace();
  co_await Seconds(1);
  vec2 way = AimAndFace();
  Area(object().Position() + way, 1, way * 4000.0f, 1, AngleOf(way));
  for (int i = 0; i < 2; ++i) {
    AddForce(way * (700 * mulMoveSpeed));
    co_await Seconds(0.02f);
  }
  co_await Seconds(0.8f);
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
  field->Get<EnemyHitArea>()->SetAttack(SkillDamage(0.7), vec2(0), std::make_shared<HitList>());
  for (int strike = 0; strike < 5; ++strike) {
    co_await Seconds(0.6f);
    vec2 way = AimAndFace();
    ani->Replay("QuickAni");
    co_await Seconds(0.3f);
    Area(object().Position() + way * 1.2f, 1.7, way * 6400.0f, 1.25f, AngleOf(way));
    Shake(1);
  }
  co_await Seconds(1);
  co_await EndSkill();
  co_await Seconds(0.5f);
  skillOn = false;
}

void UnknownBeingMonsterAction::LeaveShooter() {
  constexpr size_t purpleShooterNum = 20;
  auto free = std::ranges::find_if(purpleShooterObjs, [](auto& shooter) { return shooter && !shooter->Active(); });
  if (free == purpleShooterObjs.end()) {
    if (purpleShooterObjs.size() == purpleShooterNum) return;
    purpleShooterObjs.push_back(&Copy("Prefabs/Monster/EnemyPurpleShooter", *FindInScene("Monsters")));
    the<MonsterManager>().PlusSummonMonsterObject(purpleShooterObjs.back());
    free = purpleShooterObjs.end() - 1;
  }
  (*free)->SetPosition(object().Position());
  (*free)->SetActive(true);
  auto shooter = (*free)->Get<PurpleShooterMonsterInfo>();
  shooter->SetNumbers(mInfo->maxHP.Scaled(0.03), mInfo->amountPower.Scaled(1.1));
  shooter->SetRoom(mInfo->nowRoom.x, mInfo->nowRoom.y);
}
Routine UnknownBeingMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  co_await Seconds(2.85f);
  Area(object().Position(), 1.35, vec2(0));
  Shake(1);
  co_await Seconds(0.4f);
  LeaveShooter();
  co_await Seconds(1.1f);
  co_await EndSkill();
  skillOn = false;
}

Routine DarkKnightMonsterAction::SkillRoutine() {
  static constexpr std::array<vec2, 6> places{{{-2.6f, 1.2f}, {2.6f, 1.2f}, {-1.7f, 2.3f}, {1.7f, 2.3f}, {-0.6f, 3}, {0.6f, 3}}};
  BeginSkill();
  AimAndFace();
  co_await Seconds(1.8f);
  for (int volley = 0; volley < 3; ++volley) {
    ani->Replay("QuickAni");
    for (int sword = 2 * volley; sword < 2 * volley + 2; ++sword) {
      Object& thrown = NextSkillObject(Find("HitBox")->Position() + places[sword]);
      thrown.Get<EnemyIllusionAttack>()->SetAttack(SkillDamage(2),
                                                   Unit(the<PlayerInfo>().object().Find("HitBox")->Position() - thrown.Position()));
    }
    Shake(1);
    co_await Seconds(1.5f);
  }
  co_await EndSkill();
  co_await Seconds(0.4f * aniSpeedFixValue);
  skillOn = false;
}
