/*
 * Runs ranged attacks as timed routines: aim, wait, then shoot through the virtual Fire, so a
 * stronger wizard swaps the projectile and keeps the timing. The summoner shares none of this: its
 * Think sometimes calls monsters into the room and otherwise leaves the choice to Decide, and its
 * own attack is a ram. attackOn is held from the start of each routine to the end of its rest.
 */
#include "monsters/wizard_monster_action.h"
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_attack.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(WizardMonsterAction, FIELDS(iceBullet), OPERATIONS());
COMPONENT(BigWizardMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SummonWizardMonsterAction, FIELDS(), OPERATIONS());

// ---- bullets
Routine WizardMonsterAction::AttackToPlayer() {
  attackOn = true;
  ani->Replay("AttackAni");
  co_await Seconds(0.33f * aniSpeedFixValue);
  FaceTowards((TargetPoint() - pivotTf->Position()).x);
  auto own = Find("HitBox");
  vec2 from = own ? own->Position() : object().Position();
  // Aimed from hit box to hit box before the second wait, so the hero can step aside during it.
  vec2 way = Unit(the<PlayerInfo>().object().Find("HitBox")->Position() - from);
  co_await Seconds(0.31f * aniSpeedFixValue);
  // The starting point is read again because the wizard may have been moved meanwhile; the
  // direction stays as aimed.
  from = (own ? own->Position() : object().Position()) + way * 0.8f;
  if (iceBullet) the<SoundEffectManager>().UseMonsterIceMissileSound();
  else the<SoundEffectManager>().UseMonsterMagicMissileSound();
  Fire(from, way);
  if (mInfo->eliteMonster) {   // a fan of three
    // Half a length at right angles: for way (1, 0) the side shots point along (1, -0.5) and (1,
    // 0.5), about 27 degrees off. Unit brings them back to length one.
    vec2 aside = vec2(way.y, -way.x) * 0.5f;
    Fire(from, Unit(way + aside));
    Fire(from, Unit(way - aside));
  }
  co_await Seconds(1.2f * aniSpeedFixValue);
  attackOn = false;
}
void WizardMonsterAction::Fire(vec2 place, vec2 way) {
  if (iceBullet) the<EffectManager>().CreateIceBullet(place, way, mInfo->amountPower.Scaled(0.95));
  else the<EffectManager>().CreateBullet(place, way, mInfo->amountPower);
}
void BigWizardMonsterAction::Fire(vec2 place, vec2 way) { the<EffectManager>().CreatePurpleBullet(place, way, mInfo->amountPower); }

// ---- calls for help, or rams
bool SummonWizardMonsterAction::CanSummon() const { return the<MonsterManager>().GetNowAmountMonsterNum(mInfo->nowRoom) < mostInRoom; }

void SummonWizardMonsterAction::Think() {
  constexpr float callsWithin = 7;
  // The dice come first, so the room is counted in just a quarter of the thoughts.
  bool calls = RandomInt(0, 100) < 25 && CanSummon();
  // A call works out to 7 even when the ram's reach is shorter.
  if (!calls || TargetDistance() >= std::max(Reach(), callsWithin)) return Decide(Reach());
  StopMoving();
  UpgradeScanDist();
  SummonRoutine();
}
Routine SummonWizardMonsterAction::SummonRoutine() {
  attackOn = true;
  co_await Seconds(0.8f * aniSpeedFixValue);
  ani->Replay("AttackAni");
  co_await Seconds(0.43f * aniSpeedFixValue);
  auto casting = Find("CastingEffect");
  if (casting) casting->Restart();
  co_await Seconds(0.2f * aniSpeedFixValue);
  Summon(mInfo->eliteMonster ? 5 : 2);
  co_await Seconds(aniSpeedFixValue);
  if (casting) casting->SetActive(false);
  co_await Seconds(aniSpeedFixValue);
  attackOn = false;
}
void SummonWizardMonsterAction::Summon(int number) {
  the<SoundEffectManager>().UseSummonSound();
  for (; number > 0; --number) the<EffectManager>().CreateSummonMonsterEffect(the<MonsterManager>().CreateNormalMonster(mInfo->nowRoom));
}
void SummonWizardMonsterAction::StopAttack() {
  // A stopped routine no longer gets to hide its casting effect, so that is done here.
  Stop("SummonRoutine");
  if (auto casting = Find("CastingEffect")) casting->SetActive(false);
  MonsterAction::StopAttack();
}

Routine SummonWizardMonsterAction::AttackToPlayer() {
  attackOn = true;
  ani->Replay("AttackAni");
  co_await Seconds(0.33f * aniSpeedFixValue);
  vec2 way = AimAndFace() * (aniSpeed * mulMoveSpeed);
  co_await Seconds(0.31f * aniSpeedFixValue);
  DashSound();
  for (int step = 0; step < 10; ++step) {
    AddForce(way * 340.0f);
    // Armed at the fourth step, with the same force and push for elites as for others.
    if (step == 3) mAttack->SetAttack(way * 1600.0f);
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  mAttack->UnsetAttack();
  co_await Seconds(0.6f * aniSpeedFixValue);
  attackOn = false;
}
