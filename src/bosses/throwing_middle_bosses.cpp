/*
 * Lets middle bosses send out balls, frost, images, shocks, missiles or other monsters. Most of
 * them only fill in Release, and Gather where something must show beforehand; the teleporting one
 * writes its whole SkillRoutine. Objects come from the pools of SkilledMonsterAction, and
 * Stronger() raises damage, size or number. Shocks and volleys run as routines of their own beside
 * the skill, started by Release.
 */
#include "bosses/throwing_middle_bosses.h"
#include "bosses/enemy_bounce_ball.h"
#include "bosses/enemy_hit_area.h"
#include "bosses/enemy_illusion_attack.h"
#include "bosses/enemy_magic_missile.h"
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_attack.h"
#include "monsters/monster_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SpBounceBallMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SpIceDragonMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SpIllusionMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SpShockGroundMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SpMagicMissileMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SpTeleportAttackMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SpSummonerMonsterAction, FIELDS(), OPERATIONS());

static vec2 HeroPivot() { return the<PlayerInfo>().object().Find("Pivot")->Position(); }

void SpBounceBallMonsterAction::Release(vec2 way) {
  Object& ball = NextSkillObject(ThrowPlace(way, 1.5f));
  ball.SetScale(vec2(Stronger() ? 1.3f : 1));
  ball.Get<EnemyBounceBall>()->SetAttack(SkillDamage(Stronger() ? 1.72 : 1.62), way);
}
void SpIceDragonMonsterAction::Gather(vec2 way) {
  constexpr float lunges = 0.4f;   // until it breathes
  // Throw, unlike NextSkillObject, does not call LetGo, so the gathering animation goes on. The
  // place lies 0.4 further ahead to make up for the lunge still to come.
  Object& frost = Throw(skillObject.c_str(), ThrowPlace(way, 1 + lunges));
  frost.SetScale(vec2(Stronger() ? 1.2f : 1));
  frost.SetAngle(AngleOf(way));
  breath = frost.Get<EnemyHitArea>();
  breath->Foretell(0.49f * aniSpeedFixValue + breath->warn);
}
void SpIceDragonMonsterAction::Release(vec2 way) {
  // Set again from where it really stands now. breath comes from Gather, so Gather must have run
  // first.
  breath->object().SetPosition(ThrowPlace(way, 1));
  breath->SetAttack(SkillDamage(Stronger() ? 1.54 : 1.44), way * (Stronger() ? 2800.0f : 2400.0f));
}
void SpIllusionMonsterAction::Gather(vec2 way) {   // it is as wide as its image
  constexpr float runs = 29;
  // Announce takes a distance here, so there is no conversion through Flight as in Warn.
  mAttack->Get<Danger>()->Announce(0.56f * aniSpeedFixValue, way * runs);
}
void SpIllusionMonsterAction::Release(vec2 way) {
  Object& image = NextSkillObject(pivotTf->Position());
  // Copied at the moment of release, so the image shows the pose its owner has just then.
  image.GetInChildren<Figure>()->picture = GetInChildren<Figure>()->picture;
  image.Get<EnemyIllusionAttack>()->SetAttack(SkillDamage(1.2), way);
}

void SpShockGroundMonsterAction::Release(vec2 way) {
  AddForce(way * (1000 * mulMoveSpeed));
  ShockRoutine(way);
}
Routine SpShockGroundMonsterAction::ShockRoutine(vec2 way) {
  // One list for the whole line, made anew for each skill and handed to every shock; being shared,
  // it can outlive this routine.
  auto struck = std::make_shared<HitList>();
  vec2 place = object().Position() + way * 0.5f;
  for (int i = 0; i < skillObjectNum; ++i) {
    // The shocks stand 2.3, 4.1, 5.9 and so on from where he stood at the start; place is not
    // taken again while his own push carries him on.
    place += way * 1.8f;
    Object& shock = NextSkillObject(Danger::Above(place));
    shock.SetScale(vec2(Stronger() ? 1.15f : 1));
    shock.Get<EnemyHitArea>()->SetAttack(SkillDamage(Stronger() ? 1.56 : 1.5), way * 2200.0f, struck);
    co_await Seconds(0.06f);
  }
}

void SpMagicMissileMonsterAction::Release(vec2 way) {
  the<SoundEffectManager>().UseManyMagicMissileSound();
  VolleyRoutine(way);
}
Routine SpMagicMissileMonsterAction::VolleyRoutine(vec2 way) {
  for (int i = 0; i < 15; ++i) {
    // Recoil against the aim, from -410 at first to -214 at the end, or from -480 to -228 when
    // Stronger().
    AddForce(way * (((15 - i) * (Stronger() ? -18.0f : -14.0f) - (Stronger() ? 210 : 200)) * mulMoveSpeed));
    // True for i = 2, 5, 8, 11 and 14: five missiles, the last one in the last step.
    if (i % 3 == 2) NextSkillObject(ThrowPlace(way, 0)).Get<EnemyMagicMissile>()->SetAttack(SkillDamage(Stronger() ? 1.2 : 1.12));
    co_await Seconds(0.04f * aniSpeedFixValue);
  }
}

Routine SpTeleportAttackMonsterAction::SkillRoutine() {
  BeginSkill();
  co_await Seconds(0.3f + 0.1f * aniSpeedFixValue);
  object().SetPosition(the<MonsterManager>().GetRoomRandomPos(mInfo->nowRoom, HeroPivot()));
  if (auto effect = Find("CastingEffect")) effect->Restart();
  // The aim is taken only after this pause, so it follows a hero who has moved since the leap.
  co_await Seconds(0.3f);
  vec2 way = AimAndFace();
  for (int i = 0; i < skillObjectNum; ++i) {
    // Only the first four shots push him back, though one is fired for each pooled copy.
    if (i < 4) AddForce(way * (-450 * mulMoveSpeed));
    NextSkillObject(ThrowPlace(way, 0)).Get<EnemyMagicMissile>()->SetAttack(SkillDamage(Stronger() ? 1.15 : 1.1));
    co_await Seconds(0.03f * aniSpeedFixValue);
  }
  co_await Seconds(0.3f * aniSpeedFixValue);
  co_await EndSkill(1);
}

void SpSummonerMonsterAction::Release(vec2) {
  auto& monsters = the<MonsterManager>();
  int number = Stronger() ? 6 : 4, most = Stronger() ? 139 : 99;
  the<SoundEffectManager>().UseSummonSound();
  // The limit is checked before the group, not for each monster: at exactly 99 four more still
  // come, which makes 103. The sound is heard either way.
  if (monsters.GetNowAmountMonsterNum(mInfo->nowRoom) > most) return;
  // Counts from 1, so that i == number is true for the last one alone.
  for (int i = 1; i <= number; ++i)
    the<EffectManager>().CreateSummonMonsterEffect(monsters.CreateSpecialMonster(mInfo->nowRoom, HeroPivot(), i == number));
}
