// What all artifacts give together, and whom it concerns.
#include "core/numbers.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/learnt/skill_manager.h"
#include "platform/objects/scene.h"

using M = ArtifactManager;
using Sum = float M::*;

// SetAbilitys() picks the member by the number of its Ability: HpRecoveryValue, number 20, leads
// to amountHpRecoveryPlusValue. A new Ability needs its entry at the same place.
static constexpr Sum sums[] = {   // in the order of Ability
    &M::amountMoveSpeedPlusPer,
    &M::amountPowerPlusValue,
    &M::amountPowerPlusPer,
    &M::amountNormalAttackPlusPer,
    &M::amountMagicAttackPlusPer,
    &M::amountGoldPlusPer,
    &M::amountDropPlusPer,
    &M::amountExpPlusPer,
    &M::amountHpPlusValue,
    &M::amountMpPlusValue,
    &M::amountCoolDownTimeMinusPer,
    &M::amountCriChancePlusPer,
    &M::amountCriDamagePlusPer,
    &M::amountDecreaseDamagePlusPer,
    &M::amountFireSpDamagePlusPer,
    &M::amountIceSpDamagePlusPer,
    &M::amountLightningSpDamagePlusPer,
    &M::amountNormalSpDamagePlusPer,
    &M::amountMagicResistanceIgnorePlusPer,
    &M::amountDefencePlusPer,
    &M::amountHpRecoveryPlusValue,
    &M::amountMpRecoveryPlusValue,
    &M::amountHpPlusPer,
    &M::amountMpPlusPer,
    &M::amountAttackSpeedPlusPer,
    &M::amountPlusAllSkillLevel,
    &M::amountDecreaseMpPer};
// Notices a missing entry, but not two that have changed places.
static_assert(std::size(sums) == static_cast<size_t>(M::Ability::End));

// What the hero's owners keep; all else is read when it is needed.
struct Follower {
  // One of these above 0.001, before or after the new sum, is enough for ask() to be called.
  std::vector<Sum> when;
  void (*ask)();
};
static const std::vector<Follower>& Followers() {
  static const std::vector<Follower> followers{
      {{&M::amountMoveSpeedPlusPer}, [] { the<CharController>().SetMoveSpeedMul(); }},
      {{&M::amountAttackSpeedPlusPer}, [] { the<CharController>().SetSpeedAttackEquipment(); }},
      {{&M::amountPowerPlusValue, &M::amountPowerPlusPer, &M::amountNormalAttackPlusPer, &M::amountMagicAttackPlusPer},
       [] { the<PlayerInfo>().SetAmountPower(); }},
      {{&M::amountCriChancePlusPer, &M::amountCriDamagePlusPer}, [] { the<PlayerInfo>().SetAmountCritical(); }},
      {{&M::amountDefencePlusPer}, [] { the<PlayerInfo>().SetAmountDefence(); }},
      {{&M::amountDecreaseDamagePlusPer}, [] { the<PlayerInfo>().SetAmountDecreaseDamagePer(); }},
      {{&M::amountGoldPlusPer}, [] { the<PlayerInfo>().SetMulGold(); }},
      {{&M::amountExpPlusPer}, [] { the<PlayerInfo>().SetMulExp(); }},
      {{&M::amountHpPlusValue, &M::amountHpPlusPer}, [] { the<PlayerInfo>().SetChangedHp(); }},
      {{&M::amountMpPlusValue, &M::amountMpPlusPer}, [] { the<PlayerInfo>().SetChangedMp(); }},
      {{&M::amountHpRecoveryPlusValue, &M::amountMpRecoveryPlusValue}, [] { the<PlayerInfo>().RecoverySet(); }},
      {{&M::amountCoolDownTimeMinusPer}, [] { the<PlayerInfo>().SetAmountSkillDelayDown(); }},
      {{&M::amountPlusAllSkillLevel}, [] { the<SkillManager>().AllResetSkillLevels(); }},
      {{&M::amountDecreaseMpPer}, [] { the<PlayerInfo>().SetDecreaseSkillMp(); }}};
  return followers;
}

// Three steps that can't change places: note which followers had something, build the sums from
// nothing, then tell. ask() has to wait until all sums are complete, or an owner could work with
// half of them.
void ArtifactManager::SetAbilitys() {
  std::vector<bool> had;   // what falls to nothing is told as well
  auto any = [this](const Follower& f) { return std::ranges::any_of(f.when, [this](Sum sum) { return this->*sum > 0.001f; }); };
  for (auto& follower : Followers()) had.push_back(any(follower));

  // Without this, each call would add everything on top of the last sums.
  for (Sum sum : sums) this->*sum = 0;
  // An artifact for which GetAbilityValue() has nothing adds nothing. The main one counts more:
  // 0.2 becomes 0.3, and 20 points become 30. With no main artifact the number is -1, which no n
  // equals.
  for (int n = 0; n < artifactNum; ++n)
    for (auto& [kind, value] : GetAbilityValue(static_cast<ArtifactName>(n), artifactLvs[n]).value_or(std::vector<ArtifactAbilInfo>()))
      this->*sums[static_cast<int>(kind)] += n == GetMainArtifactNum() ? value * 1.5f : value;

  // A follower is left out only if its sums were nothing and still are. If gold falls from 0.2 to
  // 0, had is true and SetMulGold() still runs; an unchanged 0.2 is told again too.
  for (size_t i = 0; i < had.size(); ++i)
    if (had[i] || any(Followers()[i])) Followers()[i].ask();
}
// The sum needn't be whole, as a main artifact's 1 counts as 1.5, which becomes 2 here.
int ArtifactManager::GetAmountPlusAllSkillLevel() const { return static_cast<int>(RoundHalfEven(amountPlusAllSkillLevel)); }
