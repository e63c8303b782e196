// The hero's combat numbers, each computed from scratch from the level and what others own.
#include "core/numbers.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/duration_system.h"
#include "hero/bag/equipment_manager.h"
#include "hero/body/player_info.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/learnt/skill_manager.h"
#include "hero/owned.h"
#include "platform/objects/scene.h"

namespace {
struct Band {   // from this level on: its value there, and more for each further level
  int from;
  int64_t first, step;
};

// Bands must stand in rising order of their first level, as AtLevel stops at the first one that
// lies above the level.
constexpr Band healths[] = {{1, 150, 10},       {21, 350, 15},      {41, 650, 20},      {61, 1'050, 30},    {81, 1'650, 40},
                            {101, 2'850, 55},   {121, 3'950, 70},   {141, 5'350, 85},   {161, 7'050, 100},  {181, 9'050, 115},
                            {201, 11'350, 130}, {221, 13'950, 145}, {241, 16'850, 160}, {261, 20'050, 180}, {281, 23'650, 200},
                            {301, 27'650, 220}, {321, 32'050, 250}, {341, 37'050, 280}, {361, 48'850, 310}, {381, 55'050, 360},
                            {401, 62'250, 420}, {421, 70'650, 500}, {441, 80'650, 600}, {461, 92'650, 720}, {481, 107'050, 860}};
constexpr Band manas[] = {{1, 50, 3},
                          {41, 170, 5},
                          {81, 370, 10},
                          {121, 770, 20},
                          {161, 1'570, 40},
                          {201, 3'170, 80},
                          {241, 6'370, 160},
                          {281, 12'770, 320},
                          {321, 25'570, 640},
                          {361, 51'170, 1'280},
                          {401, 102'370, 2'500},
                          {441, 202'370, 5'000},
                          {481, 402'370, 10'000}};
// These begin at level 30. A lower level would count steps backwards from 45, so SetCharPower uses
// its own formula there.
constexpr Band powers[] = {{30, 45, 3},
                           {60, 135, 7},
                           {90, 345, 16},
                           {120, 825, 35},
                           {150, 1'875, 70},
                           {180, 3'975, 140},
                           {210, 8'175, 300},
                           {240, 17'175, 600},
                           {270, 35'175, 1'200},
                           {300, 71'175, 2'400},
                           {330, 143'175, 4'800},
                           {360, 287'175, 9'600},
                           {390, 575'175, 19'200},
                           {420, 1'151'175, 39'500},
                           {450, 2'336'175, 80'000},
                           {480, 4'736'175, 160'000}};

// Takes the last band that starts at or below the level. Health at level 25: the band from 21
// gives 350 + 15 x 4 = 410. The last band has no end and serves every level above its start. The
// bound is tested before band[1] is read.
template <size_t N> int64_t AtLevel(const Band (&bands)[N], int level) {
  const Band* band = bands;
  while (band + 1 < bands + N && band[1].from <= level) ++band;
  return band->first + band->step * (level - band->from);
}

int64_t Worn(ItemOption option) { return the<EquipmentManager>().GetEquipmentOption(option); }
int Learnt(CharSkill skill) { return the<CharSkillManager>().GetCharSkillLv(skill); }
// Skill levels other than 1 to 3, such as 0 for a skill not learnt, give zero.
template <class T> T ByLevel(int skillLevel, T first, T second, T third) {
  return skillLevel == 1 ? first : skillLevel == 2 ? second : skillLevel == 3 ? third : T{};
}
}   // namespace

// Flat bonuses join before the percentages, so they are multiplied too. Level 1 with 10 worn and
// HpPerUp at 2: 150 x 0.65 is cut to 97, plus 10 is 107, times 1.06 is cut to 113. Current health
// is not touched here; callers that want it full copy the maximum afterwards.
void PlayerInfo::SetAmountHP() {
  auto& artifacts = the<ArtifactManager>();
  maxHP = static_cast<int64_t>(AtLevel(healths, level) * 0.65);
  maxHP += Worn(ItemOption::HP) + RoundHalfEven(artifacts.amountHpPlusValue);
  maxHP = static_cast<int64_t>((1 + 0.03 * Learnt(CharSkill::HpPerUp) + artifacts.amountHpPlusPer) * maxHP);
}

void PlayerInfo::SetAmountMP() {
  auto& artifacts = the<ArtifactManager>();
  int manaUp = Learnt(CharSkill::MpUp);
  // The third value is 0 because skill level 3 replaces the flat gain with the factor 1.1 below.
  int64_t mana = static_cast<int64_t>(AtLevel(manas, level) * 1.25) + ByLevel(manaUp, 30, 70, 0);
  mana += Worn(ItemOption::MP) + RoundHalfEven(artifacts.amountMpPlusValue);
  float factor = (manaUp == 3 ? 1.1f : 1.0f) + 0.03f * Learnt(CharSkill::MpPerUp) + artifacts.amountMpPlusPer;
  // The limit is applied while the number is still a float, since casting a float beyond the range
  // of int is undefined.
  maxMP = static_cast<int>(std::min(factor * mana, 2e9f));
}

// The cast drops the fraction: level 29 gives 43 from 43.5029, and level 30 takes 45 from the
// table.
void PlayerInfo::SetCharPower() { charPower = level < 30 ? static_cast<int64_t>(1.5001 * level) : AtLevel(powers, level); }

// Reads charPower, so after a change of level SetCharPower has to run first.
void PlayerInfo::SetAmountPower() {
  auto& artifacts = the<ArtifactManager>();
  auto& equipment = the<EquipmentManager>();
  double factor = 1 + 0.03 * Learnt(CharSkill::DamagePerUp);
  if (artifacts.amountPowerPlusPer > 0.001f) factor += artifacts.amountPowerPlusPer;
  bool timeOfArcher = the<DurationSystem>().GetValueDuration(DurationSystem::CheckType::TimeOfArcher) > 0;
  // This multiplies the whole sum so far: DamagePerUp at 3 and TimeOfArcher at 2 give 1.09 x 1.4 =
  // 1.526.
  if (timeOfArcher) factor *= 1.2 + 0.1 * Learnt(CharSkill::TimeOfArcher);

  // The sources of skill damage add up: IncreaseSkillDamage at 2 and a worn option of 5 make 1.15,
  // so a power of 1000 becomes 1150 for skills.
  double skill = 1 + ByLevel(Learnt(CharSkill::IncreaseSkillDamage), 0.05, 0.1, 0.2) + (Owned::haveGoldArcher1 ? 0.2 : 0) +
                 artifacts.amountMagicAttackPlusPer + 0.01 * Worn(ItemOption::SkillAtacck);
  double normal = 1 + artifacts.amountNormalAttackPlusPer + 0.01 * Worn(ItemOption::NormalAttack);
  for (int slot = 0; slot < 3; ++slot) {
    BigInt power =
        BigInt(charPower) + equipment.GetEquipmentPower(ItemOption::Attack, slot) + RoundHalfEven(artifacts.amountPowerPlusValue);
    power = power.Scaled(factor);
    // Owning this one counts only while the TimeOfArcher duration runs, on top of its factor.
    if (timeOfArcher && Owned::haveHalfMaskArcher) power = power.Scaled(1.2);
    amountPower[slot] = power;
    // Both start from the finished power, so everything that raises it raises skills and normal
    // shots alike.
    amountSkillPower[slot] = power.Scaled(skill);
    amountAttackPower[slot] = power.Scaled(normal);
  }
}

// Adds the same four sources as the skill factor in SetAmountPower, but in whole percent; a change
// to one belongs in the other as well.
std::string PlayerInfo::GetSkillUpPer() const {
  int64_t percent = ByLevel(Learnt(CharSkill::IncreaseSkillDamage), 5, 10, 20) + (Owned::haveGoldArcher1 ? 20 : 0);
  percent += std::max<int64_t>(RoundHalfEven(the<ArtifactManager>().amountMagicAttackPlusPer * 100), 0) + Worn(ItemOption::SkillAtacck);
  return std::to_string(percent) + "%";
}

void PlayerInfo::SetAmountCritical() {
  auto& artifacts = the<ArtifactManager>();
  // Replaces the starting value of the field: with no source at all the chance is 0, not 0.05.
  criticalPer = ByLevel(Learnt(CharSkill::CriticalUp), 0.05f, 0.1f, 0.15f) + 0.01f * Worn(ItemOption::Critical) +
                (Owned::haveDarkArcher0 ? 0.15f : 0) + artifacts.amountCriChancePlusPer;
  criticalMul = 1.5f + (Owned::haveDarkArcher1 ? 0.2f : 0) + artifacts.amountCriDamagePlusPer;
}

// Capped at 0.9. A worn option of 20 and skill level 5 give 0.2 + 0.15 = 0.35, shown as 35%.
void PlayerInfo::SetAmountEvasion() { evation = std::min(0.01f * Worn(ItemOption::Evasion) + 0.03f * Learnt(CharSkill::Evasion), 0.9f); }

void PlayerInfo::SetAmountSkillDelayDown() {
  float sum = 0.05f * Learnt(CharSkill::DecreaseSkillDelay) + 0.01f * Worn(ItemOption::SkillDelay) +
              the<ArtifactManager>().amountCoolDownTimeMinusPer + (Owned::haveGoldArcher1 ? 0.1f : 0);
  // The limited sum is stored before SkillManager is called, so the new value is already in place
  // during that call.
  skillDelayDown = std::min(sum, 1.0f);
  the<SkillManager>().SetDecreaseSkillDelay();
}

void PlayerInfo::SetDecreaseSkillMp() {
  float sum =
      0.03f * Learnt(CharSkill::DecreaseSkillMp) + 0.01f * Worn(ItemOption::DecreaseMP) + the<ArtifactManager>().amountDecreaseMpPer;
  // The upper limit leaves at least a hundredth of the cost, and a negative sum counts as 0.
  decreaseSkillMP = std::clamp(sum, 0.0f, 0.99f);
}

void PlayerInfo::SetAmountHpStealChancePer() { hpStealChance = 0.01f * Worn(ItemOption::HpSteal); }
// Worn points raise only the chance; the share stays at 0.01 from the first point on. With 7
// points the chance is 0.07 and the share 0.01.
void PlayerInfo::SetAmountHpStealPercent() { hpStealPercent = Worn(ItemOption::HpSteal) >= 1 ? 0.01f : 0; }
void PlayerInfo::SetAmountMpStealChancePer() { mpStealChance = 0.01f * Worn(ItemOption::MpSteal); }
void PlayerInfo::SetAmountMpStealPercent() { mpStealPercent = Worn(ItemOption::MpSteal) >= 1 ? 0.01f : 0; }

void PlayerInfo::SetAmountDefence() {
  double factor = 1 + the<ArtifactManager>().amountDefencePlusPer + 0.03 * Learnt(CharSkill::DefencePerUp);
  // A negative worn total is raised to 0 before the factor is applied.
  amountDefence = std::max<int64_t>(Worn(ItemOption::Defence), 0);
  amountDefence = amountDefence.Scaled(factor);
}
void PlayerInfo::SetAmountDecreaseDamagePer() {
  double sum = the<ArtifactManager>().amountDecreaseDamagePlusPer + the<EquipmentManager>().decreaseDamagePer;
  amountDecreaseDamagePer = static_cast<float>(std::min(sum, 0.99));
}

void PlayerInfo::RecoverySet() {
  auto& artifacts = the<ArtifactManager>();
  // The 1 gives some recovery even with nothing worn or learnt.
  hpRecovery = static_cast<int>(1 + Worn(ItemOption::HpRecovery) + RoundHalfEven(artifacts.amountHpRecoveryPlusValue));
  mpRecovery = static_cast<int>(1 + ByLevel(Learnt(CharSkill::MpRecovery), 5, 15, 30) + Worn(ItemOption::MpRecovery) +
                                RoundHalfEven(artifacts.amountMpRecoveryPlusValue));
  // The routine serves both values, so it stops only when neither is at least 1. Otherwise it is
  // started only if none runs, because a second one beside it would recover twice.
  if (hpRecovery < 1 && mpRecovery < 1) Stop("RecoveryRoutine");
  else if (!Runs("RecoveryRoutine")) RecoveryRoutine();
}

// ---- as others show them
int PlayerInfo::GetMaxHpPer(float per) const { return static_cast<int>(std::clamp(static_cast<float>(maxHP) * per, -2e9f, 2e9f)); }
int PlayerInfo::GetMaxMpPer(float per) const { return static_cast<int>(std::clamp(static_cast<float>(maxMP) * per, -2e9f, 2e9f)); }
std::string PlayerInfo::GetHpString() const { return Grouped(curHP) + " / " + Grouped(maxHP); }
std::string PlayerInfo::GetMpString() const { return Grouped(curMP) + " / " + Grouped(maxMP); }
std::string PlayerInfo::GetEvasionString() const { return Grouped(RoundHalfEven(evation * 100)) + "%"; }
