// The one way in for damage to a monster.
#include "core/damage_expression.h"
#include "core/sound_effect_manager.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/body/player_info.h"
#include "hero/owned.h"
#include "hero/pet_manager.h"
#include "monsters/monster_action.h"
#include "platform/objects/random.h"
#include "platform/objects/scene.h"

// Without an attacker the blow is the hero's and goes through HeroHit; with one it comes from
// another fighter and is subtracted as it is. Damage below 0 pushes or freezes and leaves health
// alone.
void MonsterInfo::TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) {
  if (!isAlive) return;
  bool pushes = direc != vec2(0);
  frozen = frozen && !IsBoss();
  targetObj = attacker;
  if (dam < 0) {
    if (pushes && mAction) mAction->PushMonster(direc);
    if (pushes && mAction && Rank() <= MonsterRank::MiddleBoss) mAction->SetPattern(true);
    if (frozen) Freeze();
    return;
  }
  the<SoundEffectManager>().UseMonsterHitSound();
  if (attacker) {
    ShowDamage(dam);
    curHP -= dam;
  } else {
    HeroHit(std::move(dam), skill);
  }
  if (curHP < 1) {
    DeadMonster();
    if (monType >= MonsterKind::TowerBoss && monType != MonsterKind::SlimeBoss) SetHealthBar();
    return;
  }
  SetHealthBar();
  // Comes before the push, since a frozen monster leaves below and HitAni must not replace its
  // frozen animation.
  ShowHit(frozen);
  if (!mAction) return;
  if (pushes) mAction->PushMonster(direc);
  if (frozen) return;
  if (attacker && pushes) mAction->SetPattern(true);
  // A blow from another fighter shows the hit animation just when it pushes.
  if (!attacker || pushes) mAction->SetAniHit();
}

BigInt MonsterInfo::MaybeCritical(BigInt dam) {
  auto& hero = the<PlayerInfo>();
  // Kept in a member because ShowDamage picks the style of the number from it.
  criOn = RandomFloat(0, 1) < hero.GetCriticalPer();
  return criOn ? dam.Scaled(hero.GetCriticalMul()) : dam;
}
void MonsterInfo::ShowDamage(const BigInt& dam) const {
  auto style = criOn ? DamageExpression::critical : DamageExpression::normal;
  the<DamageExpression>().SettingNumbers(object().Position() + vec2(0, monTall), dam, style);
}

// Of the hero's side: it can be critical, meets resistance and may give the hero health and mana back.
void MonsterInfo::HeroHit(BigInt dam, bool skill) {
  auto& hero = the<PlayerInfo>();
  dam = MaybeCritical(std::move(dam));
  if (Rank() == MonsterRank::MiddleBoss) dam = dam.Scaled(1 + the<PetManager>().GetBossDamagePlusPer());
  if (skill) dam = dam.Scaled(ResistanceAgainstSkills());
  if (dam > 100) dam = dam.Scaled(RandomFloat(0.98f, 1.02f));
  // Shown after the last factor, so the number on screen is the one subtracted.
  ShowDamage(dam);
  curHP -= dam;
  auto steals = [](float chance) { return chance > 0.001f && RandomFloat(0, 1) < chance; };
  // The hero regains a share of his own maximum, whatever the damage was.
  if (steals(hero.GetAmountHpStealChancePer())) hero.RecoveryHP(hero.GetMaxHpPer(hero.GetAmountHpStealPercent()), true);
  if (steals(hero.GetAmountMpStealChancePer())) hero.RecoveryMP(hero.GetMaxMpPer(hero.GetAmountMpStealPercent()), true);
}

// From difficulty 5 on a skill does nothing, unless artifacts or a costume break the resistance.
double MonsterInfo::Resistance() const {
  static constexpr double resistance[] = {0.1, 0.3, 0.5, 0.7, 0.9};
  // Outside 0 to 10 there is no resistance at all.
  if (difficultItem < 0 || difficultItem > 10) return 0;
  return difficultItem < 5 ? resistance[difficultItem] : 1;
}
double MonsterInfo::ResistanceAgainstSkills() const {   // the factor that is left of its damage
  double left = 1 - the<ArtifactManager>().amountMagicResistanceIgnorePlusPer - (Owned::haveRangerArcher ? 0.1 : 0);
  // At difficulty 3 with 0.2 ignored by artifacts and 0.1 by the costume, left is 0.7 and the
  // factor 1 - 0.7 * 0.7 = 0.51. Once left falls to 0 the damage is whole; a negative value would
  // raise it above that.
  return left <= 0 ? 1 : 1 - Resistance() * left;
}

void MonsterInfo::ShowHit(bool frozen) {
  Stop("DamagedRoutine");
  DamagedRoutine();
  if (mAction) mAction->UpgradeScanDist();
  if (frozen) Freeze();
}
Routine MonsterInfo::DamagedRoutine() {
  damagIng = true;
  SetMaterial("HitMat");
  co_await Seconds(0.1f);
  // A freeze may have begun during the flash, so its material is put on here instead of the plain
  // one.
  SetMaterial(frozenStatus ? "FrozenMat" : "");
  damagIng = false;
}
void MonsterInfo::Freeze() {
  // A new freeze starts the full time again.
  Stop("FrozenRoutine");
  FrozenRoutine();
}
Routine MonsterInfo::FrozenRoutine() {
  frozenStatus = true;
  if (mAction) mAction->FrozenMonster(true);
  co_await Seconds(1.7f);
  if (mAction) mAction->FrozenShakeAni();
  co_await Seconds(0.7f);
  // Still for 1.7 seconds and shaking for 0.7. The status must be cleared before
  // FrozenMonster(false), because SetPattern starts nothing while it is set.
  frozenStatus = false;
  SetMaterial("");
  co_await Seconds(0.1f);
  if (mAction) mAction->FrozenMonster(false);
}
