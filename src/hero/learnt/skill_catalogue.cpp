// The weapon skills: their numbers, how these grow with the level, and their texts.
#include "core/numbers.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/learnt/skill_manager.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"

// Answers what a weapon skill does, costs and is called, from one constant table indexed by the
// enum value; what isn't a skill gets the row of None. Damage and mana for a level are the row's
// base number times a power of 1.06 or 1.09, read from tables built once. Equipment and artifacts
// are asked separately for their share by element, and the texts leave those shares out.
const SkillManager::SkillInfo& SkillManager::InfoOf(SkillName skill) {
  using enum ::SkillName;
  using enum Element;
  // The place of a row must equal its enum value, since that is the index. Columns left out at the
  // end of a row take their defaults, as in None.
  static constexpr SkillInfo skills[] = {
      {None, 0, 40},
      {DoubleShot, 7, 40, 3.2f, 1.25f, 6, 2, Soul, true},
      {MultiShot, 6, 30, 4.5f, 3.9f, 15, 1, Soul, false},
      {ThreeShot, 6, 30, 3.8f, 2.1f, 15, 1, Soul, true},
      {BounceArrow, 6, 30, 4.8f, 2.5f, 20, 4, Soul, false},
      {ShotgunShot, 6, 30, 5, 5.8f, 18, 1, Soul, false},
      {GreenBigShot, 6, 30, 5.5f, 6.5f, 24, 1, Soul, false},
      {PushBigShot, 6, 30, 6.5f, 9.8f, 36, 1, Soul, false},
      {PurpleWaveShot, 6, 40, 6, 6.6f, 26, 1, Soul, false},
      {GreenWaveShot, 6, 30, 6.5f, 9.2f, 36, 1, Soul, false},
      {FireArrowJr, 6, 30, 6, 8.2f, 31, 1, Fire, true},
      {FireArrow, 6, 30, 7, 12.2f, 45, 1, Fire, true},
      {IceArrowJr, 6, 30, 6, 7.6f, 31, 1, Ice, true},
      {IceArrow, 6, 30, 7, 11.2f, 45, 1, Ice, true},
      {ThreeMultiFireShot, 9, 30, 9, 3.2f, 34, 4, Fire, false},
      {FiveMultiFireShot, 9, 30, 11, 3.2f, 52, 6, Fire, false},
      {LightningStormShot, 6, 30, 7, 4.7f, 36, 2, Lightning, false},
      {LightningSniperShot, 5, 30, 8.5f, 16.5f, 50, 1, Lightning, false},
      {ChainLightningShotJr, 10, 30, 7, 4.6f, 34, 2, Lightning, true},
      {ChainLightningShot, 10, 30, 9, 4.6f, 52, 3, Lightning, true},
      {PowerBlueShot, 6, 30, 9, 11.5f, 42, 1, Ice, false},
      {PowerLightShot, 6, 40, 10.5f, 14.5f, 50, 1, Soul, false},
      {ThreeFireShot, 6, 30, 10, 10, 48, 5, Fire, false},
      {FlameFloorArrow, 6, 30, 11.5f, 8.6f, 50, 1, Fire, false},
      {BombFireArrow, 6, 30, 8.5f, 11, 41, 1, Fire, false},
      {IceFlowerArrow, 6, 30, 8.5f, 10, 41, 1, Ice, false},
      {FireRainShot, 6, 30, 11.5f, 6.6f, 48, 2, Fire, false},
      {IceRainShot, 6, 30, 11.5f, 6.3f, 48, 2, Ice, false},
      {LightImpactArrow, 6, 30, 12, 4.65f, 47, 3, Soul, false},
      {MultiBounceShot, 7, 30, 12.5f, 4.9f, 52, 3, Soul, false},
      {DragonLightningShot, 7, 30, 9.5f, 11, 44, 1, Lightning, true},
      {MirrorBowMan, 8, 50, 15, 5.1f, 52, 3, Soul, false},
      {FireDropShot, 7, 40, 17, 5.6f, 52, 3, Fire, false},
      {LightningFiveShot, 7, 40, 15, 3, 51, 3, Lightning, false},
      {BigIceThrowArrow, 9, 50, 19, 3, 50, 5, Ice, false},
      {StarDropShot, 8, 50, 19.5f, 4.5f, 52, 3, Soul, false},
      {PamaArrow, 6, 30, 18, 14, 52, 1, Soul, false},
      {ChristmasShot, 12, 30, 9.5f, 12, 50, 1, Ice, false},
  };
  // The search looks for a row whose skill isn't greater than the one before it. Finding none
  // proves a strictly rising order, so a doubled or swapped row stops the build.
  static_assert(std::size(skills) == skillMaxNum &&
                    std::ranges::adjacent_find(skills, std::ranges::greater_equal{}, &SkillInfo::skill) == std::end(skills),
                "a row for each SkillName, in their order");
  return skills[IsSkill(skill) ? static_cast<int>(skill) : 0];
}

// Multiplied up step by step in single precision: the players' numbers come from that.
template <size_t N> static std::array<float, N> PowersOf(float factor) {
  std::array<float, N> powers{1};
  // Entry i is the factor to the power i: 1, 1.06, 1.1236 and so on. A call of std::pow could
  // round differently and shift numbers that players know.
  for (size_t i = 1; i < N; ++i) powers[i] = powers[i - 1] * factor;
  return powers;
}
float SkillManager::DamageAt(SkillName skill, int skillLv) {
  static const auto growth = PowersOf<170>(1.06f);
  // A base of 2 at level 2 gives 2 * 1.1236 = 2.2472. The level is held within 0 to 169, so higher
  // ones add nothing more.
  return InfoOf(skill).damageMul * growth[std::clamp<int>(skillLv, 0, growth.size() - 1)];
}
int SkillManager::ManaAt(SkillName skill, int skillLv) {
  static const auto growth = PowersOf<150>(1.09f);
  // Mana grows faster than damage: a base of 20 at level 2 costs 20 * 1.1881 = 23.76, rounded to
  // 24. At the last entry, level 149, the factor is about 377,000, so a base of 52 still fits an
  // int.
  return static_cast<int>(RoundHalfEven(growth[std::clamp<int>(skillLv, 0, growth.size() - 1)] * InfoOf(skill).neadsMp));
}

std::string SkillManager::GetSkillElemental(SkillName skill) const {
  // The order is that of Element, as in the arrays of the next two methods; a new element needs an
  // entry in each.
  static constexpr const char* names[] = {"Soul", "Fire", "Ice", "Lightning"};
  return names[static_cast<int>(InfoOf(skill).element)];
}
int SkillManager::GetEquipmentSkUpWithElemental(SkillName skill) const {
  auto& equipment = the<EquipmentManager>();
  // Without a valid skill there is no element to look up, so only the general bonus counts. A fire
  // skill with fireSkUp 2 and allSkUp 1 gets 3.
  if (!IsSkill(skill)) return equipment.allSkUp;
  const int ups[] = {equipment.normalSkUp, equipment.fireSkUp, equipment.iceSkUp, equipment.lightningSkUp};
  return ups[static_cast<int>(InfoOf(skill).element)] + equipment.allSkUp;
}
float SkillManager::GetArtifactDamageMul(SkillName skill) const {
  auto& artifacts = the<ArtifactManager>();
  // 1 is the neutral factor. For a skill, a sum of 0.25 gives 1.25; pets and equipment aren't part
  // of it, unlike in ElementBonusWithEquipment.
  if (!IsSkill(skill)) return 1;
  const float sums[] = {artifacts.amountNormalSpDamagePlusPer, artifacts.amountFireSpDamagePlusPer, artifacts.amountIceSpDamagePlusPer,
                        artifacts.amountLightningSpDamagePlusPer};
  return 1 + sums[static_cast<int>(InfoOf(skill).element)];
}

std::string SkillManager::GetSkillName(SkillName skill) const {
  if (!IsSkill(skill)) return "???";
  return Say("Skill", NameOf(skill));
}
std::string SkillManager::GetSkillContents(SkillName skill, int skillLv) const {
  const SkillInfo& info = InfoOf(skill);
  // The multiplier is shown as a percentage of the attack: 1.25 reads 125%.
  std::string damage = Say("Informations", "ATK") + " : " + Grouped(RoundHalfEven(DamageAt(skill, skillLv) * 100)) + "%";
  // This case comes first, so this skill names its burning and never a number of hits.
  if (skill == SkillName::FlameFloorArrow) {
    damage += " + " + Say("Skill", "FireDot");
  } else if (info.attackCnt > 1) {
    // The translated text holds the mark TARGET0, which the count replaces. Skills with a single
    // hit show no count.
    damage += " x " + Filled(Say("Skill", "MaxTimes"), "TARGET0", std::to_string(info.attackCnt));
  }
  // Mana follows the level, while the cooldown is the base value with one decimal, whatever the
  // level.
  return damage + "\n" + Say("Skill", "UseMP") + " : " + std::to_string(ManaAt(skill, skillLv)) + "\n" + Say("Skill", "Cooldown") + " : " +
         Fixed(info.delayBase, 1);
}
